/*
 * Lets the time of timed levels run by waiting, and checks what the label shows, when the game
 * ends and when the clock stands still. Most tests open a level up to the first turn, so the full
 * time is still left when they begin to wait.
 */
#include "Host/Play/TimeLimit.h"

#include "Host/Managers/Road/Paths.h"
#include "Host/Screen/NoteManager.h"
#include "Host/System/Settings.h"
#include "Tests/Pictures.h"
#include "Tests/Play/PlayTest.h"

using board::Phase;

class TimeLimitTest : public PlayTest {
 protected:
  static std::string Left() { return Find("TimeLimitLabels")["body"].text; }
};

TEST_F(TimeLimitTest, EndsTheLevelAtZero) {
  const AutoPlayer player = Open("TimeTest");
  EXPECT_EQ(Left(), "1:00");
  Wait(59'000);
  EXPECT_EQ(Left(), "0:01");
  EXPECT_EQ(player.Game().phase, Phase::Playing);
  // Together with the 59 seconds above this makes 60.5, just past the end of the minute.
  Wait(1500);
  EXPECT_EQ(player.Game().phase, Phase::Over);
  Wait(10'000);
  EXPECT_EQ(TopName(), "GameOverDialog_Level");
}

TEST_F(TimeLimitTest, WinsByTheScoreThatWasReachedInTime) {
  // A low bar for the first star lets the automatic player reach it within the minute.
  Config().Set("LevelDefs_TimeTest_stars1", 100);
  const AutoPlayer player = Open("TimeTest");
  while (player.Game().score < 100) player.PlayOne();
  // Reaching the score must not end the level by itself, or the win below would prove nothing
  // about the time.
  ASSERT_EQ(player.Game().phase, Phase::Playing);
  Wait(61'000);
  EXPECT_TRUE(player.Game().won);
}

TEST_F(TimeLimitTest, StandsStillWhileHeCannotPlay) {
  const AutoPlayer player = Open("TimeTest");
  // Compares the label before and after 20 seconds. The clock should run in just the last of the
  // four calls, so the minute isn't used up by the end.
  const auto passes = [] {
    const std::string before = Left();
    Wait(20'000);
    return Left() != before;
  };
  player.Click("MenuButton");
  EXPECT_FALSE(passes()) << "while the game is paused";
  CloseEndDialog();
  TellOnSheet("Hello");
  EXPECT_FALSE(passes()) << "under a dialog that pauses nothing";
  CloseEndDialog();
  NOTE_MGR().PointOutWithNext("Hello", {100, 100}, BUBBLE_POINT_NONE, BUBBLE_OKAY_BUTTON_ON, "AppNoteBubble");
  EXPECT_FALSE(passes()) << "behind a bubble";
  NOTE_MGR().HideNoteBubble();
  EXPECT_TRUE(passes());
}

// Otherwise a player could think as long as he likes.
TEST_F(TimeLimitTest, RunsOnWhileATrickIsAimedAndGivesItUpAtZero) {
  Give("Hammer", 1);
  SetSeen("UsePowerup", "Hammer", true);
  // The Hammer takes the place of the first trick while the level is opened; the former entry is
  // put back right after.
  const Value tricks = PlayRequest::For("TimeTest", 1).Definition()["tricks"], first = tricks[1];
  tricks.Set(1, Table{{"name", "Hammer"}});
  Debug_ReachLevel(300);
  const AutoPlayer player = Open("TimeTest");
  tricks.Set(1, first);
  player.PlayOne();
  ClickOn(Find("Trick1Container")["Trick"]);
  NOTE_MGR().HideNoteBubble();
  Wait(61'000);
  EXPECT_EQ(player.Game().phase, Phase::Over);
  // A trick that was aimed but not used is not spent.
  EXPECT_EQ(Owned("Hammer"), 1);
}

TEST_F(TimeLimitTest, ShowsThePanelsOfWhatLimitsTheLevel) {
  struct Case {
    const char* level;
    bool hasSpins, hasTime;
    const char* limit;
  };
  for (const Case& each :
       {Case{"TimeTest", false, true, "in 1:00 min"}, Case{"TimeAndSpinsTest", true, true, "in 20 spins · in 1:30 min"},
        Case{"FirstScore", true, false, "in 8 spins"}}) {
    Open(each.level);
    SavePicture(std::string("limits of ") + each.level);
    EXPECT_EQ(Find("RemainingSpinsContainer").visible, each.hasSpins) << each.level;
    EXPECT_EQ(Find("TimeLimitLabels").visible, each.hasTime) << each.level;
    EXPECT_EQ(Actor(CurrentScreenObject())["LevelGoalText2"], each.limit);
  }
}

TEST_F(TimeLimitTest, TurnsRedAndClicksInTheLastSeconds) {
  Open("TimeTest");
  const Actor labels = Find("TimeLimitLabels"), body = labels["body"];
  const auto show = [&](int seconds, bool showsEffects) {
    // Gives the pop of the call before time to end, since it would otherwise be taken for one of
    // this call.
    Wait(300);
    labels.Call("SetValue", {seconds, showsEffects});
    return ToText(body.fgColor) + (body.HasTaggedScript("Pop") ? ", pops" : "");
  };
  EXPECT_EQ(show(16, true), "White");
  EXPECT_EQ(show(15, false), "Red");
  EXPECT_EQ(show(15, true), "Red, pops");
  EXPECT_EQ(show(0, true), "Red, pops");
  EXPECT_EQ(show(-1, true), "Red");
  Config().Set("time_left_highlighting", true);
  EXPECT_EQ(show(15, true), "Red, pops");
  // A number moves the threshold: at 5, the 15 seconds that were red before are white again.
  Config().Set("time_left_highlighting", 5);
  EXPECT_EQ(show(15, true), "White");
}

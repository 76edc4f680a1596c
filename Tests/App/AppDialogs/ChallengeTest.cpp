/*
 * Tests the daily challenge from its welcome over the game to the medal, the streak and the
 * results of the day before. An AutoPlayer plays real games on the screen, while one test runs the
 * rules on a bare board. The tests compare what the dialogs and counters show with what
 * DailyChallenge and the player's own records say. Today() follows the device clock, so a test
 * gets to another hour or day by setting that clock.
 */
#include "App/Scripts/AppDialogs/Kit/Lists.h"
#include "Host/Board/SimplePlayer.h"
#include "Host/Board/Start.h"
#include "Host/Core/Format.h"
#include "Host/Guide/Actions.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Play/AutoPlayer.h"
#include "Host/Play/Outing.h"
#include "Host/System/Settings.h"
#include "Host/System/TimeOfDay.h"
#include "Tests/Map/OnMapTest.h"
#include "Tests/Pictures.h"

namespace {

class ChallengeTest : public OnMapTest {
 protected:
  ChallengeTest() { OpenAt(25); }

  // Waits after the last spin until the closing dialogs have come, and returns the game by value,
  // since the player that holds it ends here.
  static board::Game PlayToTheEnd() {
    const AutoPlayer player;
    player.AwaitTurn();
    SavePicture("challenge-board");
    player.PlayToTheEnd();
    Wait(9000);
    return player.Game();
  }
};

}  // namespace

TEST_F(ChallengeTest, IsPlayedToTheLastSpinWithTheSameDealAllDay) {
  const std::string stars = "LevelDefs_" + DailyChallenge::GameOf(Today()).rules->name + "_stars";
  // The first medal is made cheap, so that the game is won and there is a streak to pay for.
  Config().Set(stars + "1", 1000);
  RaiseStatistic("stars", 2);
  PerformAction("DailyChallenge");
  Wait(1200);
  EXPECT_EQ(TopName(), "WelcomeToDailyChallengeDialog");
  Click({"CancelButton", "okayButton", "OkayButton"});

  const board::Game first = PlayToTheEnd();
  SavePicture("challenge-end");
  EXPECT_EQ(TopName(), "GameOverDialog");
  EXPECT_EQ(DailyChallenge::ResultOf(Today()).score, first.score);
  // Still the 2 that were raised above: the medals of a challenge are not added to the stars.
  EXPECT_EQ(OnCounter("StarCardRankButton"), 2);
  const int streak = DailyChallenge::GoldForStreak(1);
  // The gold of the streak is already owned, but the counter holds it back until it is claimed.
  EXPECT_EQ(OnCounter("GoldButton"), Owned("Gold") - streak);
  EXPECT_EQ(first.spinsPaid, first.definition->spins);
  Click({"PlayAgainButton"});
  EXPECT_EQ(TopName(), "");
  // The same score again can only come from the same deal, played by the same rules.
  EXPECT_EQ(PlayToTheEnd().score, first.score);
  EXPECT_EQ(OnCounter("GoldButton"), Owned("Gold") - streak) << "its medals were paid before";

  Click({"okayButton"});
  Wait(1000);
  EXPECT_EQ(TopName(), "DailyChallengeStreakRewardDialog");
  EXPECT_EQ(OnCounter("GoldButton"), Owned("Gold") - streak);
  Click({"claimButton"});
  EXPECT_EQ(OnCounter("GoldButton"), Owned("Gold"));
  // The challenge borrows a level to play in, and must not leave a result there.
  EXPECT_EQ(ThePlayer().ResultOf(DailyChallenge::GameOf(Today()).level).score, 0);
}

TEST_F(ChallengeTest, NothingComesBetweenItsWelcomeAndItsDays) {
  // The award is owed before the challenge opens, so it could come at any moment. It has to wait
  // until the dialog with the days is closed.
  ShowLater("Award", "BigScore");
  SwitchToScreen("MapScreen");
  PerformAction("DailyChallenge");  // as from the menu
  Wait(1200);
  Click({"okayButton"});
  EXPECT_EQ(TopName(), "StreakDialog");
  Click({"CancelButton"});
  EXPECT_EQ(TopName(), "AwardDialog");
}

// On these days, the first deals leave the simple player no way to a medal.
TEST_F(ChallengeTest, EveryDayHasADealThatCanBeWon) {
  for (const int day : {20824, 21605}) {
    const DailyChallenge::Game challenge = DailyChallenge::GameOf(day);
    // The seed is the one that the challenge itself chose for the day, so a win shows that it went
    // past the deals without a medal.
    board::Game game = board::NewGame(challenge.rules, {.seed = challenge.seed});
    board::PlayToTheEnd(game);
    EXPECT_TRUE(game.won) << challenge.rules->name;
  }
}

TEST_F(ChallengeTest, ALostOneCostsNoLifeAndOffersNoMoreSpins) {
  const std::string stars = "LevelDefs_" + DailyChallenge::GameOf(Today()).rules->name + "_stars";
  // No score reaches this, so the game is sure to be lost.
  for (const char* star : {"1", "2", "3"}) Config().Set(stars + star, 1e9);
  SetOutForChallenge();
  Wait(500);
  AutoPlayer player;
  bool breaksHeart = false;
  // Looks at every tick, because a heart that breaks would be gone again by the end.
  player.everyTick = [&] { breaksHeart |= !!Find("Heart"); };
  while (player.PlayOne()) EXPECT_NE(player.Game().phase, board::Phase::OutOfSpins);
  EXPECT_FALSE(breaksHeart);
  EXPECT_EQ(Find("GoalContainer")["InnerScoreLabel"].score, 1e9);
  EXPECT_EQ(TopName(), "GameOverDialog");
  EXPECT_EQ(lives.Count(), 5);
}

TEST_F(ChallengeTest, TellsWhenItEnds) {
  // Leaves 4 hours and 1 second of the day. Opening the dialog uses up a little of that before the
  // label is read.
  SetDeviceTime(DeviceTime() + TimeToTomorrow() - 4 * 3600 - 1);
  Open("ChallengeDialog");
  EXPECT_EQ(TextOf("ChallengeDialog_TimeLeft"), "Ends in 3:59:59");
  // Now the day has changed while the dialog is open, and it must show the goal of the new
  // challenge.
  SetDeviceTime(DeviceTime() + 4 * 3600);
  Wait(100);
  EXPECT_EQ(TextOf("ChallengeDialog_ScoreText"), Int2Comma(DailyChallenge::GameOf(Today()).rules->stars[0]));
}

TEST_F(ChallengeTest, TheDaysOfAStreakShowAMedalEach) {
  // One star falls on the day before yesterday, two on yesterday and three on today.
  for (const int stars : {1, 2, 3}) DailyChallenge::Count(Today() - 3 + stars, {stars, 1000});
  Open("StreakDialog");
  std::set<std::string> medals;
  for (const Actor& row : ListedRows(Top())) {
    if (row["Medal"].visible) medals.insert(ToText(row["Medal"].image));
  }
  // A set keeps equal pictures once, so 3 means that each number of stars has a medal of its own.
  EXPECT_EQ(medals.size(), 3);
}

TEST_F(ChallengeTest, YesterdaysWinnerIsRevealedOnce) {
  DailyChallenge::Count(Today() - 1, {3, 900'000'000});
  for (const bool isNew : {true, false}) {
    PerformAction("ChallengeResults");
    Wait(1000);
    const Actor winner = Top().FindChild("ChallengeDialog_ResultsText_winner");
    // The first time, the winner is still hidden for the player to reveal. The second time the
    // name stands there from the start.
    EXPECT_EQ(winner.visible, !isNew);
    EXPECT_EQ(std::string(winner.text), "Player");
    Click({"CancelButton"});
  }
}

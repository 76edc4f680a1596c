// The timed events as a player meets them: by clicks, from the map.

#include "Host/Core/Format.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Events/EventGame.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Play/AutoPlayer.h"
#include "Host/Play/Outing.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Screen.h"
#include "Tests/EventDays.h"
#include "Tests/Map/OnMapTest.h"
#include "Tests/Pictures.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// The tests play whole rounds on a clock they move themselves. Join brings the player into a round
// and onto the map, EndGameWith or Win plays a game up to its claim dialog, and WaitDays ends the
// round, after which the results come on the map. The order matters: a score belongs to the round
// in which the game began, and the results show only once the clock has passed its end.
class TimedEventsTest : public OnMapTest {
 protected:
  TimedEventsTest() {
    SetDeviceTime(1'802'419'200);  // before a week of easy levels
    Debug_ReachLevel(37);
  }

  // The top dialog, or the screen if no dialog is open, so that one check covers both.
  static std::string Where() { return ToText(Top() ? Top().name : CurrentScreen().name); }
  // A label that is not seen gives a text of its own, which a failed check then prints.
  static std::string Text(const char* label) { return Seen(label) ? std::string(Seen(label).text) : "(hidden)"; }
  static int Gold() { return Owned("Gold"); }

  // The events' dialogs take their time.
  static void Click(const std::vector<const char*>& buttons) { ClickingTest::Click(buttons, 4000); }

  // The welcome is marked as seen so that it does not come in the way. The map is entered last,
  // when round, account and mark are settled, and cleared of dialogs so that the next click meets
  // the map.
  static void Join(const TimedEvent& event) {
    WaitForRoundOf(event);
    SignIn();
    Wait(1000);
    SetSeen("EventWelcome", event.kind.name, true);
    SwitchToScreen("MapScreen");
    DismissAll();
  }

  // It comes when the end dialog below it has nothing more to play.
  static void AwaitClaim() {
    // Gives up after 20 seconds, so that a claim that never comes fails the checks and does not
    // hang the test.
    for (int wait = 0; wait < 40 && !Where().ends_with("ClaimDialog"); ++wait) Wait(500);
    // The claim covers the end dialog, so nothing that presents the result may still be playing
    // below it.
    for (const DialogObject* dialog : CurrentScreenObject()->Dialogs()) {
      if (dialog == CurrentScreenObject()->TopDialog()) continue;
      for (const auto& script : dialog->scripts) EXPECT_FALSE(script->name.starts_with("Present_")) << script->name;
    }
    Wait(4000);
  }

  // From the start dialog to the claim dialog, with the developers' buttons.
  static void EndGameWith(
      const char* button, const std::function<void()>& meanwhile = [] {}) {
    Click({"OkayButton"});
    const AutoPlayer player;
    player.AwaitTurn();
    meanwhile();
    for (const char* name : {"DebugWinOptions", button}) player.Click(name);
    player.AwaitTurn();
    AwaitClaim();
  }

  // From the map and back, as the simple player, who may need a few tries.
  static void Win(const TimedEvent& event, const char* button) {
    // Compares addresses, so the event passed must be the global itself; the members below are
    // references and will do.
    const bool isMountain = &event == &kingOfTheMountain;
    for (int tries = 0; tries < 20 && event.Score() == 0; ++tries) {
      // One life and one ticket for each try, as lost games would use them up and stop the next.
      Trade({.gives = {{"Lives", 1}, {"Tickets", 1}}});
      Click({button});
      if (Where() == event.kind.welcomeDialog) Click({"PlayButton"});
      Click({"PlayButton"});
      if (isMountain) Click({"LevelButton1"});
      Click({"OkayButton"});
      AutoPlayer().PlayToTheEnd();
      AwaitClaim();
      // ASSERT leaves only this function, and twenty tries may all fail, so the caller has to
      // check the score itself.
      ASSERT_EQ(Where(), event.kind.name + std::string("ClaimDialog"));
      SavePicture(Where() + " after a game");
      Click({"OKButton"});
      // A game on the mountain offers no retry and leads back to the mountain's own screen, hence
      // one more button on the way to the map.
      EXPECT_NE(!!Seen("RetryButton"), isMountain);
      if (isMountain) Click({"MapButton_big"});
      Click({"MapButton"});
      DismissAll();
      EXPECT_TRUE(TheMap());
    }
  }

  // The rows from top to bottom, the player's own marked with " me", as in "#45 me".
  static std::vector<std::string> ListedRanks() {
    std::vector<std::string> ranks;
    for (const Actor& row : Seen("scrollableBackground").children()) {
      ranks.push_back(std::string(row["RankLabel"].text) + (row["HighlightBackground"] ? " me" : ""));
    }
    return ranks;
  }

  const TimedEvent &lab = levelLab, &burst = burstTournament, &mountain = kingOfTheMountain;
};

}  // namespace

TEST_F(TimedEventsTest, AWeekOfEventsIsPlayedAndItsPrizesAreClaimed) {
  // No Join here: it would mark the welcome as seen, and this test is to meet it on the map.
  WaitForRoundOf(lab);
  VisitUntil("WelcomeToLabEventsDialog");
  SavePicture("welcome on the map");
  Click({"PlayButton", "ConnectButton"});
  DismissAll();

  const std::pair<const TimedEvent*, const char*> week[] = {
      {&lab, "LabEventButton"}, {&burst, "BurstTournamentButton"}, {&mountain, "VadIButton"}};
  for (const auto& [event, button] : week) {
    SCOPED_TRACE(button);
    // Only the event whose round is on may have its button on the map.
    for (const auto& other : week) EXPECT_EQ(!!Seen(other.second), other.first == event);
    Win(*event, button);
    ASSERT_GT(event->Score(), 0);
    SavePicture(std::string("map with ") + button);

    // Adds the leader's score to the player's own, which is above zero, so the sum is higher than
    // the leader's and takes the first prize of 50 gold.
    event->AddScore(event->Standings(TimedEvent::Round())[0].score);
    WaitDays(event->kind.days);
    SwitchToScreen("MapScreen");
    EXPECT_TRUE(SkipTo(event->kind.name + std::string("ResultsDialog")));
    Wait(3000);
    const int gold = Gold();
    Click({"ClaimButton"});
    EXPECT_EQ(Gold(), gold + 50);
    DismissAll();
  }
}

TEST_F(TimedEventsTest, TheMountainOpensFlagByFlagAndTakesTickets) {
  Join(mountain);
  // The second flag is closed, so the click leaves the player on the mountain with a note.
  Click({"VadIButton", "PlayButton", "LevelButton2"});
  EXPECT_EQ(Where(), "VadIMapScreen");
  EXPECT_TRUE(NOTE_MGR().IsNoteBubbleVisible()) << "a closed flag tells what opens it";
  Click({"LevelButton1"});
  EndGameWith("DebugLoseButton");
  EXPECT_THAT(Text("LoadingLabel"), HasSubstr("Complete level"));
  Click({"OKButton", "MapButton_big", "LevelButton1"});
  SavePicture("start on the mountain");
  // The lost game has cost a ticket and no life. The two games won below cost none in the end:
  // taking 4 tickets then leaves nothing.
  EXPECT_EQ(tickets.Count(), 4);
  EXPECT_EQ(lives.Count(), 5);

  EndGameWith("Win2StarButton");
  EXPECT_EQ(Text("ScoreLabel"), "Crowns: 2");
  Click({"OKButton", "MapButton_big"});
  SavePicture("mountain");
  EXPECT_EQ(Value(Seen("LevelButton1").image), "Mountain_Flag_2star.png");
  EXPECT_EQ(Text("CrownsEarnedLabel"), "2");
  Click({"LevelButton3"});
  EXPECT_EQ(Where(), "VadIMapScreen");
  NOTE_MGR().HideNoteBubble();

  Click({"LevelButton1", "CancelButton", "PrizesButton", "CancelButton"});
  SavePicture("mountain after dialogs");
  Click({"LevelButton1"});
  // One crown is less than the two already won with this flag, so the game adds nothing.
  EndGameWith("Win1StarButton");
  EXPECT_THAT(Text("LoadingLabel"), HasSubstr("didn't score"));
  Click({"OKButton", "MapButton_big"});
  Trade({.takes = {{"Tickets", 4}}});
  // This flag is open since the first was won, so what stops the player now is the lack of
  // tickets.
  Click({"LevelButton2"});
  EXPECT_EQ(Where(), "NoMoreLivesDialog");
  SavePicture("no tickets");
  SwitchToScreen("VadIMapScreen");

  Click({"PrizesButton"});
  WaitDays(3);
  Wait(1000);
  EXPECT_EQ(Where(), "VadIPrizeDialog") << "an open dialog keeps him on the mountain";
  Click({"CancelButton"});
  EXPECT_TRUE(SkipTo("VadIResultsDialog"));
  // Both must be undone on leaving the mountain, or the games of the road would go on taking
  // tickets.
  EXPECT_FALSE(isTicketMode);
  EXPECT_FALSE((CurrentLevel().Kind() == GameKind::Mountain));
  const int gold = Gold();
  Click({"OkayButton"});
  // The player came too low for a prize. Closing the results still settles the round, so they do
  // not come again.
  EXPECT_EQ(Gold(), gold);
  EXPECT_FALSE(mountain.UnclaimedRound());
}

TEST_F(TimedEventsTest, TheDailyChallengeBeginsFromTheMountainWithoutTickets) {
  Join(mountain);
  SwitchToScreen("VadIMapScreen");
  // Begins from the mountain's screen, where tickets are in force, to show that the challenge
  // turns them off.
  SetOutForChallenge({});
  Wait(1000);
  EXPECT_TRUE(AutoPlayer().AwaitTurn());
  EXPECT_FALSE(isTicketMode);
}

TEST_F(TimedEventsTest, AGameCountsForTheRoundInWhichItBegan) {
  Join(lab);
  // Kept before the game, as Round() follows the clock and names the next round after the seven
  // days.
  const int64_t round = TimedEvent::Round();
  Click({"LabEventButton", "PlayButton"});
  EndGameWith("Win3StarButton", [] { WaitDays(7); });
  EXPECT_TRUE(Seen("LeaderboardBox"));
  EXPECT_GT(lab.ScoreIn(round), 0);
  EXPECT_EQ(lab.Score(), 0);
  Click({"OKButton"});
  EXPECT_FALSE(Seen("RetryButton")) << "that level belongs to the round that is over";
}

TEST_F(TimedEventsTest, WhoIsFarBehindIsListedTooAndEndsTheRoundWithoutAPrize) {
  Join(lab);
  // A single point puts the player far below the rows of the leaders, and the list must show him
  // all the same.
  lab.AddScore(1);
  Click({"LabEventButton"});
  EXPECT_THAT(TextsIn(Seen("LeaderboardArea")), HasSubstr(ThePlayer().Name()));
  WaitDays(7);
  SwitchToScreen("MapScreen");
  ASSERT_TRUE(SkipTo("LabEventResultsDialog"));
  Click({"LeadersButton", "MeButton"});
  EXPECT_THAT(TextsIn(Top()), HasSubstr(ThePlayer().Name()));
  Click({"CancelButton", "CancelButton"});
  EXPECT_FALSE(lab.UnclaimedRound());
}

TEST_F(TimedEventsTest, TheCrownsOfAGameThatPassesTheLastMidnightAreInTheBar) {
  Join(mountain);
  Click({"VadIButton", "PlayButton", "LevelButton1"});
  // The round ends while the game is played, but the two crowns won in it must still be counted in
  // the bar.
  EndGameWith("Win2StarButton", [] { WaitDays(3); });
  Click({"OKButton"});
  SavePicture("crowns after midnight");
  EXPECT_EQ(OnCounter("StarCardRankButton"), 2);
  EXPECT_FALSE(Seen("DialogCharacter").HasTaggedScript("DialogButtonGroove")) << "only a level's explorer dances";
  Click({"MapButton_big"});
}

TEST_F(TimedEventsTest, RivalsHaveTheScoresOfTheLabsStandingsAlsoBelowItsLevel) {
  Join(lab);
  Click({"LabEventButton", "PlayButton"});
  const std::vector<Standing> standings = lab.Standings(TimedEvent::Round());
  for (const char* row : {"Player1", "Player5"}) {
    const Actor rival = Top()["TopTenPanel"].FindChild(row);
    // Looks the rival up by the name on his row. The order of the rows is not relied on, and a
    // name that is not found stops the test before it is used.
    const auto standing = std::ranges::find(standings, std::string(rival["Name"].text), &Standing::name);
    ASSERT_NE(standing, standings.end());
    EXPECT_EQ(std::string(rival["Score"].text), Int2Comma(standing->score));
  }
}

TEST_F(TimedEventsTest, AfterItsRoundNoGameBeginsAndNothingIsTaken) {
  Join(lab);
  Click({"LabEventButton", "PlayButton"});
  // The start dialog is open when the round ends. Its button must then tell the player so and take
  // no life.
  WaitDays(2);
  Click({"OkayButton"});
  EXPECT_THAT(TextsIn(Top()), HasSubstr("This event is over."));
  EXPECT_EQ(lives.Count(), 5);
  Click({"OkayButton"});
  EXPECT_EQ(Where(), "MapScreen");

  Join(lab);
  Click({"LabEventButton", "PlayButton"});
  EndGameWith("Win3StarButton");
  Click({"OKButton"});
  WaitDays(2);
  // The round ended while the end dialog was open, so the retry leads to the results and not to a
  // new game.
  Click({"RetryButton"});
  EXPECT_EQ(Where(), "LabEventResultsDialog");
  Click({"ClaimButton"});
  DismissAll();
  EXPECT_EQ(Where(), "MapScreen");
  EXPECT_EQ(lives.Count(), 5);
}

TEST_F(TimedEventsTest, WhatCouldNotBePostedIsPostedBackOnTheMap) {
  Join(lab);
  Config().Set("StandIn_Scores", "Fail");
  Click({"LabEventButton"});
  EXPECT_THAT(Text("LoadingLabel"), HasSubstr("can't be loaded"));
  Click({"PlayButton"});
  EndGameWith("Win3StarButton");
  EXPECT_TRUE(Seen("ErrorLabel") && !Seen("LeaderboardBox"));
  // The scores can be posted again from here on. Nobody posts by hand: going back to the map must
  // do it, and a rank then appears there.
  Config().Set("StandIn_Scores", {});
  Click({"OKButton", "MapButton"});
  DismissAll();
  EXPECT_THAT(Text("rankLabel"), HasSubstr("#"));
}

TEST_F(TimedEventsTest, BurstsAtStakeAreAskedAboutOnceAGame) {
  // Plays until no turn comes or the phase changes. True only if the spins ran out; a game that is
  // won or stuck gives false and stops the test.
  const auto playUntilOutOfSpins = [](const AutoPlayer& player) {
    while (player.AwaitTurn() && player.Game().phase == board::Phase::Playing) player.PlayOne();
    return player.Game().phase == board::Phase::OutOfSpins;
  };
  Trade({.once = Once{"FirstToken"}});  // which would save him the gold
  Config().Set("LevelDefs_NotSoSafe_wilds", 1);
  const PlayRequest hard = PlayRequest::For("NotSoSafe", 1);  // dealt so that it makes bursts, and is not won
  // Goes on week by week until the first spot of the tournament is that of the chosen level, so
  // that the game begun with PlayLevel is one the tournament has set.
  for (int week = 0; week < 500 && burst.SpotOf(1) != hard.spot; ++week) WaitForWeekday(0);
  Join(burst);
  Click({"BurstTournamentButton", "PlayButton", "OkayButton"});
  PlayLevel(hard);
  const AutoPlayer player;
  ASSERT_TRUE(playUntilOutOfSpins(player));
  player.Click("LabGoalButton");
  Wait(700);
  SavePicture("goal of the tournament");
  EXPECT_EQ(Text("metricText"), Translated(burst.kind.metricDescription));
  const std::string made = Text("currentScoreText");
  Wait(5000);

  const int gold = Gold();
  Click({"EndGameButton"});
  SavePicture("bursts at stake");
  ASSERT_EQ(Where(), "BurstTournamentContinueDialog");
  // The text from the colon on, as ": 7", must be the same in the goal and in the question.
  EXPECT_EQ(Text("ScoreLabel"), "Bursts" + made.substr(made.find(':')));
  Click({"ContinueButton"});
  // Going on costs 10 gold. The next time the spins run out there is no question, the game is
  // over, and its bursts do not count.
  EXPECT_EQ(Gold(), gold - 10);
  ASSERT_TRUE(playUntilOutOfSpins(player));
  Click({"EndGameButton"});
  EXPECT_EQ(player.Game().phase, board::Phase::Over);
  EXPECT_EQ(burst.Score(), 0);
}

TEST_F(TimedEventsTest, TheLeaderboardListsATierOrThePlayersNeighbours) {
  WaitForRoundOf(lab);
  lab.ShowLeaderboardDialog(false);
  Wait(1000);
  EXPECT_THAT(ListedRanks(), ElementsAre("#1", "#2", "#3"));
  Click({"Tier2Button"});
  EXPECT_EQ(ListedRanks().front(), "#4");
  Click({"MeButton"});
  EXPECT_EQ(Text("LoadingLabel"), "Unranked");

  // Index 44 is rank 45. With the same score the player is placed before that rival, and six
  // others are listed above him.
  lab.AddScore(lab.Standings(TimedEvent::Round())[44].score);
  Click({"MeButton"});
  EXPECT_EQ(ListedRanks().at(6), "#45 me");

  // Adds only the difference, so the total is exactly the score of rank 30, which is the last one
  // listed.
  lab.AddScore(lab.Standings(TimedEvent::Round())[29].score - lab.Score());
  Click({"Tier2Button", "MeButton"});
  EXPECT_EQ(ListedRanks().back(), "#30 me");
  EXPECT_TRUE(Seen("ScrollableArea").CollidesWithGlobalPoint(Seen("HighlightBackground").GetGlobalCenterPoint()));
  EXPECT_EQ(std::pair(int(Seen("Tier2Button").frame), int(Seen("Tier3Button").frame)), std::pair(0, 1));
}

TEST_F(TimedEventsTest, AWinAlwaysComesToItsClaimButton) {
  // After two leading values come pairs of prize and amount. The first row has a fourth prize
  // without an amount, which does not count. In the second the Hammer has none, so the list ends
  // there and the Shifter is left out. The third has no prize at all, and the button must still
  // come.
  const struct {
    std::vector<Value> data;
    int prizes;
  } rows[] = {
      {{true, 3, "Gold", 5, "Hammer", 1, "Shifter", 2, "SpinSaver"}, 3},
      {{true, 1, "Gold", 5, "Hammer", {}, "Shifter", 2}, 1},
      {{true, 4}, 0},
  };
  for (const auto& row : rows) {
    SwitchToScreen("EmptyScreen");
    ShowDialog("VadIResultsDialog", row.data);
    Wait(2000);
    EXPECT_TRUE(Seen("ClaimButton"));
    for (int i = 1; i <= 5; ++i) EXPECT_EQ(!!Seen("RewardItem" + std::to_string(i)), i <= row.prizes) << i;
  }
}

TEST_F(TimedEventsTest, TheCrateIsAnnouncedFoundAndOpened) {
  WaitForWeekday(0);
  // Otherwise the lab's welcome could come on the map before the one of the crate.
  SetSeen("EventWelcome", lab.kind.name, true);
  VisitUntil("GoPEventWelcomeDialog");
  Click({"OKButton"});
  EXPECT_EQ(Where(), "StartQuestGameDialog");
  Click({"CancelButton"});
  TheMap()->ScrollTo({40});
  SavePicture("map with the crate");
  EXPECT_NEAR(Seen("PathCrate").GetGlobalCenterPoint().y, Find("Level_40").GetGlobalCenterPoint().y, 50);
  Click({"PathCrate"});
  EXPECT_THAT(Text("InstructionText"), HasSubstr("40"));
  Click({"CloseButton"});
  TheMap()->ScrollTo({1});
  Wait(1000);
  Click({"GoPSpotButton"});
  EXPECT_EQ(Where(), "GoPEventWelcomeDialog");

  // The crate stands at level 40, so reaching 41 has won it.
  Debug_ReachLevel(41);
  SwitchToScreen("MapScreen");
  EXPECT_TRUE(SkipTo("GoPEventClaimDialog"));
  const int gold = Gold();
  // The first press opens the crate and the second takes the 10 gold. Tap with a short wait is
  // used because Click would wait four seconds before the open crate is looked at.
  Tap(Seen("OKButton"));
  Wait(1000);
  EXPECT_TRUE(Seen("CrateOpen"));
  Click({"OKButton"});
  EXPECT_EQ(Gold(), gold + 10);
  EXPECT_NE(Where(), "GoPEventClaimDialog");
  EXPECT_FALSE(CurrentScreen().FindVisibleChild("PathCrate"));
}

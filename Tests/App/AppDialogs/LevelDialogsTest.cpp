// The dialogs before and after a level, and their leaderboards, by the clicks of a player.

#include <filesystem>

#include "App/Scripts/AppDialogs/Level/GoalPanel.h"
#include "App/Scripts/AppDialogs/Level/Panels.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Journey/Journey.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Caves.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Managers/Road/SpecialGems.h"
#include "Host/Play/Outing.h"
#include "Host/Play/Scripts.h"
#include "Host/System/Settings.h"
#include "Host/System/Sound.h"
#include "Host/System/SoundNames.h"
#include "Host/Widgets/Input.h"
#include "Tests/Pictures.h"
#include "Tests/Play/PlayTest.h"

namespace {

using testing::ElementsAre;

// Takes the dialogs around a level through their presentations and checks what they show, what
// they pay and where their buttons lead. The fixture brings the player to level 25 and starts on
// the menu. From there a test opens a start dialog with OpenStart, plays up to the end dialog with
// PlayFor, or starts an end dialog directly with made-up EndGameStats. The presentations run on
// while a test waits, so the lengths of the waits decide which moment a check sees.
class LevelDialogsTest : public PlayTest {
 protected:
  LevelDialogsTest() {
    Debug_ReachLevel(25);
    SwitchToScreen("MenuScreen");
  }

  // Unlike Seen, this does not ask for visible parts only, so a test can check that a part is
  // hidden.
  static Actor Part(const char* name) { return Top().FindChild(name); }
  static std::string Text(const char* name) { return Part(name).text; }
  static std::string StarImage(int star) { return ToText(StarGoalOf(Top(), star)["Star"].image); }

  static void OpenStart(LevelSpot spot) {
    ShowStartDialog(spot);
    Wait(1000);
  }

  // Gives an empty actor when the panel has no such boost, which the ASSERT in ClickOn then
  // reports.
  static Actor Slot(const std::string& boost) {
    for (const Actor& slot : Part("BoostPanel").children()) {
      if (slot["boostName"] == boost) return slot;
    }
    return {};
  }

  // Up to the moment in which the end dialog opens.
  static void PlayFor(int stars, LevelSpot spot) {
    // The ASSERT macros return from the function they stand in, so this helper has to be void, and
    // a failure here ends the helper but not the test that called it.
    ASSERT_TRUE(SetOut(spot));
    Wait(500);
    const AutoPlayer player;
    player.AwaitTurn();
    if (stars > 0) player.Click("DebugWinOptions");
    // Stars from 1 to 3 pick Win1StarButton to Win3StarButton, which need DebugWinOptions opened
    // first. With 0 the level is lost.
    player.Click(stars > 0 ? Format("Win%dStarButton", {stars}).c_str() : "DebugLoseButton");
    // No further turn comes once the game is over, so false is the expected answer.
    ASSERT_FALSE(player.AwaitTurn());
  }

  // Signing in may bring up dialogs of its own. They are closed here, so that Top() is the dialog
  // which the test opens next.
  static void Connect() {
    SignIn();
    Wait(3000);
    while (Top()) CloseEndDialog();
  }

  // The names in the visible rows of the strip.
  static std::vector<std::string> Listed(const char* holder = "scrollableBackground") {
    std::vector<std::string> names;
    for (const Actor& row : Part(holder).children()) {
      // Children of the holder that have no Name are not rows of players and are passed over.
      if (row.IsGloballyVisible() && row["Name"]) names.push_back(row["Name"].text);
    }
    return names;
  }
};

}  // namespace

TEST_F(LevelDialogsTest, MenuMapLevelAndItsEndHaveTheirMusic) {
  // Only the file name is compared, so the folder of the sounds does not matter.
  const auto heard = [] { return std::filesystem::path(PathOfSound(CurrentMusic())).filename().string(); };
  EXPECT_EQ(heard(), "menu.ogg");
  for (const int stars : {1, 0}) {
    SwitchToScreen("MapScreen");
    EXPECT_EQ(heard(), "map.ogg");
    PlayFor(stars, {22});
    EXPECT_EQ(heard(), "play.ogg");
    Wait(15000);
    EXPECT_EQ(heard(), "menu.ogg");
  }
}

TEST_F(LevelDialogsTest, TheStartDialogShowsWhatIsWonAndWhatIsStillToWin) {
  Config().Set("PlaceSpecialGem_Level22_4", "SpecialRed");
  Config().Set("MultiplySpecialGem_Level22", 3);
  OpenStart({22});
  SavePicture("start with a star");
  EXPECT_EQ(Text("LevelNumber"), "22");
  EXPECT_EQ(Text("specialGemMultiplier"), "3X");
  EXPECT_EQ(Value(Part("SpecialRed").image), "GemSpecialRed_Small.png");
  // The fixture's jump to level 25 has left level 22 with one star. A star already won promises no
  // more gold, so only the second one shows its Gold.
  EXPECT_EQ(StarImage(1), "StarBig_achieved.png");
  EXPECT_EQ(StarImage(2), "StarBig_off.png");
  EXPECT_FALSE(StarGoalOf(Top(), 1)["Gold"].visible);
  EXPECT_TRUE(StarGoalOf(Top(), 2)["Gold"].visible);

  const Actor star = StarGoalOf(Top(), 2)["Star"];
  // The second tap comes 300 ms after the first, while the text of the first may still float.
  // After the wait below none may be left.
  for (int tap = 0; tap < 2; ++tap) ClickOn(star, 300);
  EXPECT_EQ(std::string(Part("Requirement")["Text"].text), "Next Star: " + std::string(star["floatText"].text));
  Wait(3000);
  EXPECT_FALSE(star["floatText"]);
}

TEST_F(LevelDialogsTest, PlayPaysForTheTickedBoostsAndALifeOnce) {
  for (const char* boost : {"SpinSaver", "StartBurst", "MultiplierBonus"}) Give(boost, 2);
  ThePlayer().Set("BonusScore", 5000);  // from a star card
  OpenStart({25});
  // The second click on StartBurst takes its tick away again, so only SpinSaver goes along and
  // only SpinSaver is paid for.
  for (const char* boost : {"SpinSaver", "StartBurst", "StartBurst"}) ClickOn(Slot(boost), 200);
  SavePicture("start with a boost");
  // The second tap follows without any wait. It must neither begin another game nor take a second
  // life or boost: SpinSaver goes from 2 to 1 and the lives from 5 to 4.
  TapTwice(Part("OkayButton"));
  Wait(1000);
  EXPECT_THAT(Journey::BegunGame()->boosts, ElementsAre("SpinSaver"));
  // One SpinSaver of the player counts as three in the game.
  EXPECT_EQ(AutoPlayer().Game().spinSavers, 3);
  EXPECT_EQ(AutoPlayer().Game().rankBonus, 5000);
  EXPECT_EQ(ByKind(AutoPlayer().Game().gemYield).size(), 1u);
  EXPECT_EQ(ThePlayer().Owned("SpinSaver"), 1);
  EXPECT_EQ(ThePlayer().Owned("StartBurst"), 2);
  EXPECT_EQ(lives.Count(), 4);
}

TEST_F(LevelDialogsTest, ALockedBoostIsNotTickedAndAMissingOneIsOffered) {
  Give("MultiplierBonus", 2);
  OpenStart({25});
  const Actor locked = Slot("MultiplierBonus"), missing = Slot("SpinSaver");
  ClickOn(missing);
  EXPECT_EQ(TopName(), "BuyPowerupDialog");
  // Turning the offer down leaves the boost without a tick. Only the purchase below sets it.
  CloseEndDialog();
  EXPECT_FALSE(missing["CheckMark"].visible);
  ClickOn(missing);
  Click({"PriceButton", "YesButton"});
  EXPECT_TRUE(missing["CheckMark"].visible) << "he bought it to take it along";
  // He owns two of these, yet at level 25 he is below the level 31 which the text names, so owning
  // is not enough.
  ClickOn(locked);
  EXPECT_THAT(TextsIn(CurrentScreenObject()), testing::ContainsRegex("Multiplier Bonus.*level 31"));
  EXPECT_FALSE(locked["CheckMark"].visible);
}

TEST_F(LevelDialogsTest, WithoutALifeTheStartDialogStaysAndNothingIsPaid) {
  Give("SpinSaver", 1);
  Trade({.takes = {{"Lives", 5}}});
  OpenStart({25});
  // The handle is kept because the dialog for lives comes on top. It shows later that the start
  // dialog is still open beneath.
  const Actor dialog = Top();
  ClickOn(Slot("SpinSaver"));
  Click({"OkayButton"});
  EXPECT_EQ(TopName(), "NoMoreLivesDialog");
  EXPECT_TRUE(dialog);
  // The lack of lives has to be noticed before the ticked boost is taken, or he would lose it
  // without a game.
  EXPECT_EQ(ThePlayer().Owned("SpinSaver"), 1);
}

TEST_F(LevelDialogsTest, ClosingACaveLevelsDialogLeadsBackIntoItsCave) {
  OpenStart(CaveLevelsOf(5)[1]);
  SavePicture("start in a cave");
  // A cave level is named by its place in the cave, so index 1 reads "2" and not the number of a
  // level on the road.
  EXPECT_EQ(Text("LevelNumber"), "2");
  EXPECT_FALSE(StarGoalOf(Top(), 1)["Gold"].visible);
  Click({"CancelButton"});
  EXPECT_EQ(TopName(), "TreasureCaveDialog");
  // Just one dialog may be left, so the start dialog is gone and does not lie under the cave's.
  EXPECT_EQ(CurrentScreenObject()->Dialogs().size(), 1u);
}

TEST_F(LevelDialogsTest, TheCountersRiseFromTheOldTotalsToThoseOnTheCard) {
  const int gold = ThePlayer().Owned("Gold");
  PlayFor(2, {25});
  // Read after the game, this total already holds the two new stars. The counter must still begin
  // at stars - 2, while gold was read before the game and is itself the old total.
  const double stars = StatisticOf("stars");
  Wait(700);
  EXPECT_EQ(OnCounter("GoldButton"), gold);
  EXPECT_EQ(OnCounter("StarCardRankButton"), stars - 2);
  Wait(1130);
  SavePicture("end while gold flies");
  Wait(3600);
  SavePicture("end of a won level");
  // The two new stars pay 1 and 3 gold.
  EXPECT_EQ(OnCounter("GoldButton"), gold + 1 + 3);
  EXPECT_EQ(OnCounter("StarCardRankButton"), stars);
  EXPECT_EQ(StarImage(2), "StarBig_achieved.png");
  EXPECT_EQ(StarImage(3), "StarBig_off.png");
  EXPECT_TRUE(Part("bestStamp").visible);
  Give("Gold", 5);
  Wait(1000);
  EXPECT_EQ(OnCounter("GoldButton"), ThePlayer().Owned("Gold"));  // the counter is the bar's own again
}

TEST_F(LevelDialogsTest, NothingIsAskedBeforeTheResultHasBeenShown) {
  ThePlayer().Section("Statistics").Set("levels", 12);
  PlayFor(2, {25});
  // Asks every 100 ms and gives up after ten seconds, so the check comes soon after the prompt has
  // opened.
  for (int waited = 0; TopName() != "RatingsPromptDialog" && waited < 10000; waited += 100) Wait(100);
  SavePicture("end with the ratings prompt");
  EXPECT_EQ(TopName(), "RatingsPromptDialog");
  // Find searches the whole screen, which is needed here because the topmost dialog is now the
  // prompt and the stamp belongs to the one beneath.
  EXPECT_TRUE(Find("bestStamp").visible);
}

TEST_F(LevelDialogsTest, AWeakerWinPaysNothing) {
  const int gold = Owned("Gold");
  const double stars = StatisticOf("stars");
  for (const LevelSpot spot : {LevelSpot{25}, CaveLevelsOf(5)[0]}) {
    // Two stars are on record before one is played for, so nothing is new. A cave level is tried
    // as well, because it pays by chests.
    ThePlayer().KeepResult(spot, {.stars = 2});
    PlayFor(1, spot);
    Wait(700);
    // Looks every 100 ms for five seconds, so that a counter which rises and falls back is caught
    // too.
    for (int time = 0; time < 5000; time += 100, Wait(100)) {
      ASSERT_EQ(OnCounter("GoldButton"), gold);
      ASSERT_EQ(OnCounter("StarCardRankButton"), stars);
    }
    SwitchToScreen("MenuScreen");
  }
}

TEST_F(LevelDialogsTest, TheResultNamesAScoreOnceWhenItWasTheGoal) {
  for (const int level : {2, 25}) {
    PlayFor(1, {level});
    Wait(4000);
    // The goal of level 2 is itself a score, and a second line would only repeat it. Level 25 has
    // another goal, so its score gets a line of its own.
    EXPECT_EQ(Part("LevelObjective2").visible, level == 25);
    EXPECT_TRUE(Part("LevelObjective")["Check"].visible);
    SwitchToScreen("MenuScreen");
  }
}

TEST_F(LevelDialogsTest, TheResultTicksNoScoreThatWasNotReached) {
  Open(25);
  for (const int stars : {0, 1}) {
    // The first star needs 100 points, so 99 is just short of it and 100 just enough.
    for (const int score : {99, 100}) {
      const EndGameStats stats{
          .spot = {25}, .starScores = {100, 200, 300}, .score = score, .stars = stars, .newStars = stars};
      CurrentScreenObject()->StartDialog("RillaneEndGameDialog_Level", "GameOverDialog_Level", false, {Carried(stats)});
      Wait(3000);
      SavePicture(Format("end with %d stars and %d points", {stars, score}));
      // After a loss the line stands there with or without its tick. After a win it appears only
      // when it can be ticked, so one star with 99 points shows no line at all.
      EXPECT_EQ(Part("LevelObjective2").visible, stars == 0 || score == 100);
      EXPECT_EQ(Part("LevelObjective2")["Check"].visible, score == 100);
      CloseEndDialog();
    }
  }
}

TEST_F(LevelDialogsTest, TheLevelWaitsWhileItsGoalIsShownOrUntilATap) {
  OpenStart({25});
  Click({"OkayButton"});
  // The flash comes some time after the level has opened, so it is awaited for up to nine seconds.
  // It must then outlast three more, with the SpinButton hidden all the while.
  for (int time = 0; time < 9000 && !Find("GoalFlash"); time += 100) Wait(100);
  Wait(3000);
  ASSERT_TRUE(Find("GoalFlash"));
  EXPECT_FALSE(Find("SpinButton").visible);
  ClickAt(Find("GoalFlash").GetGlobalCenterPoint());
  Wait(1500);
  EXPECT_FALSE(Find("GoalFlash"));
  EXPECT_TRUE(Find("SpinButton").visible);
}

TEST_F(LevelDialogsTest, EachChestFliesToTheBarThatCountsItsReward) {
  const LevelSpot spot = CaveLevelsOf(5)[0];
  const std::string gem = Caves::InChest(spot, 2).thing;
  PlayFor(3, spot);
  const Actor goldBar = Find("TopBar"), gemsBar = Find("TopBar_SpecialGems");
  Wait(3000);
  SavePicture("end with a chest of gems");
  // The bars take turns: that of the gems stands in for the gold bar while its chest is opened,
  // and later gives the place back.
  EXPECT_TRUE(gemsBar.visible && !goldBar.visible);
  Wait(4000);
  SavePicture("end in a cave");
  EXPECT_TRUE(goldBar.visible && !gemsBar.visible);
  EXPECT_EQ(OnCounter("GoldButton"), ThePlayer().Owned("Gold"));
  // The buttons of this bar are told apart by their image, whose name is built from the gem in the
  // chest.
  const auto isOfGem = [&](const Actor& button) { return Value(button.image) == "HUD_Gems_" + gem + ".png"; };
  const std::vector<Actor> buttons = gemsBar.children();
  EXPECT_EQ((*std::ranges::find_if(buttons, isOfGem))["NewMarker"].score, 1.0 * ThePlayer().Owned(gem));
}

TEST_F(LevelDialogsTest, EachButtonLeadsWhereItSaysAlsoInTheMiddleOfThePresentation) {
  const LevelSpot level{25}, cave = CaveLevelsOf(5)[0];
  const struct {
    LevelSpot spot;
    int stars;
    const char* button;
    AfterGame then;
  } rows[] = {
      {level, 0, "MapButton", AfterGame::Back},         {level, 0, "RetryButton", AfterGame::Retry},
      {level, 1, "RetrySmallButton", AfterGame::Retry}, {level, 2, "CancelButton", AfterGame::Back},
      {level, 3, "MapButton_big", AfterGame::Onward},   {cave, 0, "MapButton", AfterGame::Onward},
      {cave, 3, "MapButton_big", AfterGame::Onward},
  };
  for (const auto& row : rows) {
    SCOPED_TRACE(row.button);
    // Each row uses up a life, and a retry takes another.
    Give("Lives", 2);
    SwitchToScreen("MenuScreen");
    PlayFor(row.stars, row.spot);
    // At 900 ms the presentation is still running, so the buttons must work before it is through.
    Wait(900);
    // Taken before the click, because the dialog may be gone after it. The click writes its choice
    // into these same stats, where it can still be read.
    const Carried<EndGameStats> stats(Top()["stats"]);
    Click({row.button});
    EXPECT_EQ(stats->then, row.then);
    EXPECT_EQ(IsOnMenu(), row.then != AfterGame::Retry);
    // A retry leads back into the level, so there is no homecoming to take.
    if (!IsOnMenu()) continue;
    const Homecoming home = TakeHomecoming().value();
    EXPECT_EQ(home.isWon, row.stars > 0);
    // Winning alone does not lead onward: CancelButton after two stars comes home as won but with
    // Back, while MapButton in a lost cave level gives Onward.
    EXPECT_EQ(home.goesOn, row.then == AfterGame::Onward);
  }
}

TEST_F(LevelDialogsTest, WhoBuysALifeForAnotherTryGetsIt) {
  PlayFor(0, {25});
  Wait(900);
  // Takes as many as are left after the game, so the retry finds none.
  Trade({.takes = {{"Lives", lives.Count()}}});
  Click({"RetryButton"});
  ASSERT_EQ(TopName(), "MoreLivesNowDialog");
  Give("Lives", 1);
  // No second click on RetryButton is needed: closing the offer with a life in hand begins the
  // game.
  CloseEndDialog();
  EXPECT_TRUE(Journey::BegunGame());
}

TEST_F(LevelDialogsTest, EnterPressesTheBigButton) {
  for (const int stars : {1, 0}) {
    PlayFor(stars, {25});
    Wait(900);
    const Carried<EndGameStats> stats(Top()["stats"]);
    SendKey(KeyNamed("Return"));
    Wait(1000);
    EXPECT_EQ(stats->then, stars > 0 ? AfterGame::Onward : AfterGame::Retry);
  }
}

TEST_F(LevelDialogsTest, AStarThatALostGameReachedFallsAwayAndPaysNothing) {
  Open(25);
  // The score of 250 passes the 200 of the second star, but the level is lost and only one star
  // was won before. So star 2 is first shown as achieved and then falls, while star 1 stays.
  const EndGameStats lost{
      .spot = {25},
      .starScores = {100, 200, 300},
      .score = 250,
      .oldStars = 1,
      .newStars = 1,
      .oldPersonalBest = 250,
      .oldGold = ThePlayer().Owned("Gold")};
  CurrentScreenObject()->StartDialog("RillaneEndGameDialog_Level", "GameOverDialog_Level", false, {Carried(lost)});
  Wait(1500);
  EXPECT_EQ(StarImage(2), "StarBig_achieved.png");
  EXPECT_EQ(OnCounter("GoldButton"), lost.oldGold);
  Wait(3000);
  EXPECT_EQ(StarImage(1), "StarBig_achieved.png");
  EXPECT_EQ(StarImage(2), "StarBig_off.png");
  // The two lines are judged apart: the goal was missed, the score was reached.
  EXPECT_TRUE(Part("LevelObjective")["X"].visible && Part("LevelObjective2")["Check"].visible);
  EXPECT_FALSE(Part("bestStamp").visible);  // an equal score is no new best
}

TEST_F(LevelDialogsTest, TheLeaderboardListsHimAmongTheOthersAndCanBeAskedAgainAfterAFailure) {
  Connect();
  // A score this high puts him in the first row, where his name is looked for below.
  ThePlayer().KeepResult({22}, {.stars = 3, .score = 99'000'000});
  Config().Set("StandIn_Scores", "Fail");
  OpenStart({22});
  SavePicture("leaderboard that failed");
  EXPECT_THAT(Listed(), testing::IsEmpty());
  EXPECT_TRUE(Part("LoadingLabel").visible);

  Config().Set("StandIn_Scores", "Yes");
  Click({"RefreshButton"});
  SavePicture("leaderboard");
  ASSERT_EQ(Listed().size(), kMostTopScores);
  EXPECT_EQ(Listed()[0], ThePlayer().Name());
  EXPECT_FALSE(Part("LoadingLabel").visible || Part("RefreshButton").visible);
  EXPECT_FALSE(Part("Player1")["MailButton"].visible);
  // His own row has no visible MailButton, so the first one seen belongs to a friend.
  ClickOn(Seen("MailButton"), 2000);
  EXPECT_TRUE(Seen("hasGiftedRecently")) << "that friend got a life";
}

TEST_F(LevelDialogsTest, AShowHasNoEmptyLeaderboard) {
  Config().Set("IsShowFloorDemo", true);
  for (const bool isSignedIn : {false, true}) {
    // The first round runs signed out and the second signed in, as the panel must stay away in
    // both cases.
    if (isSignedIn) Connect();
    OpenStart({22});
    EXPECT_FALSE(Seen("TopTenPanel.Panel"));
    // The class is named because PlayTest has an Open of its own, which takes a level and hides
    // this one.
    ClickingTest::Open("YesterdaysChallengeDialog");
    Wait(10'000);
    EXPECT_FALSE(Seen("TopTenPanel.Panel"));
    SwitchToScreen("MenuScreen");
  }
}

TEST_F(LevelDialogsTest, TheStripBeginsAtHisOwnRowAndScrollsToTheFirst) {
  Connect();
  // Ten points put him last, in the tenth row, so the strip has to scroll to reach him.
  ThePlayer().KeepResult({22}, {.stars = 1, .score = 10});
  OpenStart({22});
  SavePicture("leaderboard at its end");
  const Actor window = Part("ScrollableArea");
  // Rows outside the window are still part of the strip, so a row counts as seen only when its
  // centre lies within the window.
  const auto isSeen = [&](const char* row) { return window.CollidesWithGlobalPoint(Part(row).GetGlobalCenterPoint()); };
  EXPECT_TRUE(isSeen("Player10"));
  Click({"No1Button"});
  EXPECT_TRUE(isSeen("Player1"));
  Click({"MeButton"});
  EXPECT_TRUE(isSeen("Player10"));
}

TEST_F(LevelDialogsTest, TheChallengesTabsShowHisTeamAndTheBestTeams) {
  Connect();
  Define("DialogWithTabs", TwoPanelDialog({}, "TopTenPanel_Challenge"));
  ShowDialog("DialogWithTabs");
  ShowLeaderboard(Top(), {.name = "Today", .topScore = 500'000, .ownBest = 9'000'000});
  Wait(1000);
  Click({"MyTeamButton"});
  SavePicture("leaderboard of his team");
  EXPECT_THAT(Listed(), testing::IsEmpty());
  EXPECT_EQ(Listed("IndividualScoresArea").size(), 4u);
  // Four members are listed, so only the fifth place offers an invitation.
  EXPECT_TRUE(Part("Invite5").visible && !Part("Invite4").visible);
  Click({"TopTeamsButton"});
  SavePicture("leaderboard of teams");
  EXPECT_THAT(Listed(), testing::Each(testing::StartsWith("Team ")));
  // Each also holds for an empty list, so the number of rows is checked too.
  EXPECT_EQ(Listed().size(), 7u);
  // Going back must bring the members again and leave none of the teams in their area.
  Click({"MyTeamButton"});
  EXPECT_THAT(Listed("IndividualScoresArea"),
              testing::AllOf(testing::SizeIs(4), testing::Each(testing::Not(testing::StartsWith("Team ")))));
}

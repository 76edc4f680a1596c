/*
 * Plays whole levels on the game screen through an AutoPlayer and checks that the picture, the
 * sounds, the player's goods and the kept results agree with the board's model. An AutoPlayer taps
 * cells and clicks buttons by name, the screen's LevelFlow turns these into commands, and Game()
 * gives the model's state to compare with. Most tests open a level, play to a certain point, wait
 * for the telling to catch up and then look for actors by name. Level definitions, settings and
 * the player's goods are shared beyond one level, so settings go in before Open, and a definition
 * altered for a test is put back once the level has been built from it.
 */
#include <gmock/gmock.h>

#include "Host/Board/Goals.h"
#include "Host/Board/Levels.h"
#include "Host/Board/Plays.h"
#include "Host/Board/Start.h"
#include "Host/Board/Tricks.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Discoveries.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Play/GameScreenObject.h"
#include "Host/Play/Outing.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/NoteManager.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Settings.h"
#include "Host/System/Sound.h"
#include "Host/Widgets/Input.h"
#include "Tests/App/InLanguage.h"
#include "Tests/Pictures.h"
#include "Tests/Play/PlayTest.h"

using board::Cell;
using board::Phase;

namespace {

// Between them they have every kind of piece, coat and cell.
constexpr const char* kSample[] = {
    "ThingsThatYouSee", "CombiLock",   "RiddleChamber",  "ProtectedRings", "GemEaterDelayTest",  "Sunspot",
    "TrappedInTotems",  "SpareChange", "RicketyRafters", "PartyBlockers",  "CobwebCave_Updated", "ToweringFog",
    "WinterVortex",     "SunnyDay",    "BoomerangBoom1", "FullBorder",     "FrozenReels",        "TreasureInTheStars",
    "LaserPlate",       "ShiningPool", "HiddenGold",     "LiftedTreasure", "LanternLift",        "SafeInside",
    "TwinklingStars5",  "BossBattle"};

// Counts the actor itself and everything below it, so an actor without children gives 1 and one
// with two childless children gives 3.
int CountActors(const Actor& actor) {
  int count = 1;
  for (const Actor& child : actor.children()) count += CountActors(child);
  return count;
}

}  // namespace

// Opens levels whose course the tests steer through tricks, tokens and star scores. The
// constructor marks the free tokens as given, so a test about running out of spins finds just the
// tokens it gave itself; the test of the free tokens takes that mark away again.
class LevelFlowTest : public PlayTest {
 protected:
  LevelFlowTest() { SetFreeTokensGiven(true); }

  // Writes 1 under both gifts' names, or an empty Value, which makes the gifts due again.
  static void SetFreeTokensGiven(bool given) {
    for (const char* gift : {"FirstToken", "MoreTokens"}) {
      ThePlayer().Section("Trades").Set(gift, given ? Value(1) : Value());
    }
  }

  // Needs a level on the screen: the cast result is dereferenced at once, so a call from the menu
  // would have no game screen to read.
  static LevelFlow& Flow() { return *dynamic_cast<GameScreenObject&>(*CurrentScreenObject()).Flow(); }

  // Level 21 after its first spin, with that trick on the first button.
  static AutoPlayer OpenWith(const char* trick) {
    // The definition is shared with the level that Open builds, so the trick is exchanged in its
    // list for as long as the opening takes. The former entry is held in first, for other tests
    // open level 21 too.
    const Value tricks = PlayRequest::For(21, 1).Definition()["tricks"], first = tricks[1];
    tricks.Set(1, Table{{"name", trick}});
    Debug_ReachLevel(23);
    Give(trick, 2);
    // Marked as seen, the trick is taken up by the first tap; otherwise that tap would bring its
    // explanation.
    SetSeen("UsePowerup", trick, true);
    const AutoPlayer player = Open(21);
    tricks.Set(1, first);
    player.PlayOne();
    return player;
  }

  // Plays until the phase is no longer Playing and hands back the player in that state, before
  // anything is clicked on the panel. The callback runs while the player waits, which lets a test
  // notice notes that come and go on the way.
  static AutoPlayer RunOutOfSpins(const std::function<void()>& everyTick = {}) {
    // Set before Open and far above what the spins bring, so that the game isn't won before it
    // runs out.
    Config().Set("LevelDefs_ThingsThatYouSee_stars1", 2'500'000);  // which wins it
    AutoPlayer player = Open("ThingsThatYouSee");
    player.everyTick = everyTick;
    while (player.Game().phase == Phase::Playing) player.PlayOne();
    return player;
  }
};

class SampleLevelTest : public PlayTest, public testing::WithParamInterface<const char*> {};

// The same level is played twice, once through the screen and once by the model alone, and both
// must end with the same score and outcome. A difference means that the screen's timing or input
// has changed the course of the game.
TEST_P(SampleLevelTest, EndsOnTheScreenAsInTheModel) {
  const AutoPlayer player = Open(GetParam());
  for (int command = 0; command < 8; ++command) player.PlayOne();
  SavePicture(std::string("level ") + GetParam());
  player.PlayToTheEnd();
  // The reels follow the seed, so this must be the seed that Open takes by default, or the two
  // games couldn't be compared.
  board::Game alone = board::NewGame(board::FindLevel(GetParam()), {.seed = 1});
  board::PlayToTheEnd(alone);
  EXPECT_EQ(player.Game().score, alone.score);
  EXPECT_EQ(player.Game().won, alone.won);
  CloseEndDialog();
  EXPECT_TRUE(IsOnMenu());
}

// The level's name becomes part of the test's name, so names in kSample must be unique and made of
// letters, digits and underscores.
INSTANTIATE_TEST_SUITE_P(Play, SampleLevelTest, testing::ValuesIn(kSample), [](const auto& info) {
  return info.param;
});

TEST_F(LevelFlowTest, AWinOpensTheNextLevel) {
  const AutoPlayer player = Open(1);
  while (Flow().Teaching().IsOn()) player.PlayOne();
  // Taps by hand instead of using PlayToTheEnd, so that the loop ends right after the winning tap.
  // The checks below can then look at the moment when the model is over but the screen is not.
  while (player.Game().phase != Phase::Over) {
    player.AwaitTurn();
    if (const auto cell = board::BestMove(player.Game())) player.Tap(*cell);
    else player.Click("SpinButton");
  }
  ASSERT_TRUE(player.Game().won);
  EXPECT_EQ(ThePlayer().ReachedLevel(), 2);  // while the winning move is still shown
  EXPECT_FALSE(Find("MenuButton").active);
  // AwaitTurn lets the telling finish and gives false, since no further turn comes after the end.
  EXPECT_FALSE(player.AwaitTurn());
  EXPECT_EQ(std::string(Find("LevelGoalContainer")["InnerScoreLabel"].text), "0 Yellows");
  CloseEndDialog();
  EXPECT_TRUE(IsOnMenu());
}

TEST_F(LevelFlowTest, AScenesTimeIsTheFirstTryOrTheFirstWin) {
  const auto isTold = [] { return !!Actor(CurrentScreenObject()).FindVisibleChild("messageBox"); };
  // The rows build on each other as tries of one player: the first is lost and has only the
  // opening, the second is the first win and has only the farewell, the third is won again and has
  // neither. Their order can't be changed.
  const struct {
    bool wins, hasOpening, hasFarewell;
  } tries[] = {{false, true, false}, {true, false, true}, {true, false, false}};
  for (const auto& [wins, hasOpening, hasFarewell] : tries) {
    PlayLevel(PlayRequest::For("InTheWay", 1));
    Wait(1000);
    EXPECT_EQ(isTold(), hasOpening);
    // A player made without Open takes over the level that is already on the screen.
    const AutoPlayer player;
    player.AwaitTurn();
    if (wins) player.Click("DebugWinOptions");
    player.Click(wins ? "Win1StarButton" : "DebugLoseButton");
    // Waits at most 300 times 100 and stops as soon as a message or a dialog is up. Where no
    // farewell is due, the end dialog is what ends the wait.
    for (int tick = 0; tick < 300 && !isTold() && !CurrentScreenObject()->TopDialog(); ++tick) Wait(100);
    EXPECT_EQ(isTold(), hasFarewell);
  }
}

TEST_F(LevelFlowTest, SteelGlassAndPortalsAreSeenWhereTheyAre) {
  const auto cellView = [](Cell cell) { return Flow().Board().CellView(cell); };
  const board::Game glazed = Open("WindowRows").Game();
  EXPECT_FALSE(glazed.steelGlass.IsEmpty());
  for (const Cell cell : glazed.steelGlass) EXPECT_TRUE(cellView(cell)["SteelGlassDecoration"]);
  AutoPlayer player = Open("RainbowCycle");
  const auto& portals = player.Game().definition->portals;
  EXPECT_FALSE(portals.empty());
  for (const auto& [entrance, exit] : portals) {
    EXPECT_TRUE(cellView(entrance)["PortalEntrance_1"] && cellView(exit)["PortalExit_1"]);
  }
  bool passes = false;  // within the portal's cell, not across the board
  // Looks on each tick and keeps what it has once seen, because a view may be clipped just while
  // it passes and be whole again when the command is done.
  player.everyTick = [&] {
    for (const Actor& view : Find("AllGamePieces").children()) passes |= view.object().clipsChildren;
  };
  for (int command = 0; command < 8; ++command) player.PlayOne();
  EXPECT_TRUE(passes);
}

TEST_F(LevelFlowTest, TheGoalIsSaidInWords) {
  // Each row joins the task with what is left for 1 and for 2, so that both the singular and the
  // plural are checked, in German with their endings.
  const std::tuple<const char*, int, const char*> cases[] = {
      {"en", 1, "Collect 15 Yellows, 1 Yellow, 2 Yellows"},
      {"en", 21, "Drop 3 Chests, 1 Chest, 2 Chests"},
      {"de", 7, "Sammeln: alle gelben Juwelen, 1 gelbes Juwel, 2 gelbe Juwelen"}};
  for (const auto& [language, level, words] : cases) {
    // Needs a name: a temporary would be gone at the end of this line, before the texts are made.
    const InLanguage spoken(language);
    const PlayRequest request = PlayRequest::For(level, 1);
    const GoalText goal(request.Definition(), *request.Rules());
    EXPECT_EQ(goal.Task() + ", " + goal.Left(1) + ", " + goal.Left(2), words);
  }
}

TEST_F(LevelFlowTest, ATapOnTheGoalTellsItUntilTheNextTap) {
  Open(21).Click("TopScoresContainer");
  Wait(700);
  ASSERT_TRUE(Find("goalText1"));
  EXPECT_EQ(std::string(Find("goalText1").text), "Drop 3 Chests");
  Tap(Find("goalText1"));
  Wait(1500);
  EXPECT_FALSE(Find("GoalFlash"));
}

TEST_F(LevelFlowTest, AFreeSpinShowsItsMultiplier) {
  // Stops at a multiplier of 3 or when PlayOne can play no more, and tells which of the two it
  // was.
  const auto playToThird = [](const AutoPlayer& player) {
    while (player.Game().multiplier < 3 && player.PlayOne()) continue;
    return player.Game().multiplier == 3;
  };
  // A game need not reach the third multiplier, so seeds are tried from 1 on. The counter is
  // raised before it is compared, so 29 is the last seed played and reaching 30 fails the test.
  uint64_t seed = 1;
  while (!playToThird(Open(21, seed))) ASSERT_LT(++seed, 30);
  Wait(1000);
  for (const char* badge : {"FloatText", "MultiplierPanel"}) {
    EXPECT_THAT(std::string(Find(badge)["MultiplierLabel"].text), testing::HasSubstr("3")) << badge;
  }
  // Takes over the game that the search left open and plays on until the multiplier has fallen
  // back to 1, when the panel must be gone.
  const AutoPlayer player;
  while (player.Game().multiplier > 1) ASSERT_TRUE(player.PlayOne());
  EXPECT_FALSE(Find("MultiplierPanel").visible);
}

TEST_F(LevelFlowTest, TheMeterLightsTheStarsThatAreReachedAndTheGoalGetsItsTick) {
  // Low enough for three commands to reach the first star, while the second keeps its own score
  // and stays dark.
  Config().Set("LevelDefs_ThingsThatYouSee_stars1", 100);
  const AutoPlayer player = Open("ThingsThatYouSee");
  const auto picture = [](const char* star) { return Value(Find("StarMeter")[star].image); };
  // Taken before the first play, as the measure for both stars: a lit star is one whose image
  // differs from this.
  const Value dark = picture("Star1");
  EXPECT_EQ(picture("Star2"), dark);
  const Actor tick = Find("LevelGoalContainer")["InnerCheckMark"];
  EXPECT_FALSE(tick.visible);
  for (int command = 0; command < 3; ++command) player.PlayOne();
  EXPECT_TRUE(tick.visible);
  EXPECT_NE(picture("Star1"), dark);
  EXPECT_EQ(picture("Star2"), dark);
  EXPECT_GT(Find("meterBar").width, 0);
}

// Looks through the log after a whole game; when a word is found, the log itself is printed with
// the failure.
TEST_F(LevelFlowTest, AGameLogsNoWarningOfItsFlashingWords) {
  Open(21).PlayToTheEnd();
  const std::string log = Log();
  for (const char* word : {"FlashWord", "fault: "}) EXPECT_EQ(log.find(word), log.npos) << log;
}

TEST_F(LevelFlowTest, TheFirstStarShowsADiscoverysPieceUntilItIsWon) {
  const LevelSpot spot = Discovery::OfLand(3)->SpotOfPiece(2);
  // Opens the level anew at each call, so the second call shows what the sign looks like after the
  // result was kept.
  const auto shown = [&]() -> Value {
    Open(spot.Entry()["definitionName"]);
    return Find("ScoreContainer").FindChild("workerImage").image;
  };
  EXPECT_EQ(shown(), PieceImageAt(spot));
  SavePicture("level with a piece");
  ThePlayer().KeepResult(spot, {1, 100});
  EXPECT_NE(shown(), PieceImageAt(spot));
}

TEST_F(LevelFlowTest, StarsWhoseScoresAreCloseStandSideBySide) {
  // The three scores lie 10'000 apart near 1'000'000, a hundredth of the way. Placed by score
  // alone the stars would lie on each other, so each one's right edge must not pass the next one's
  // left edge, give or take 0.01 for rounding.
  const std::string key = "LevelDefs_ThingsThatYouSee_stars";
  for (const auto& [star, score] : {std::pair{"1", 980'000}, {"2", 990'000}, {"3", 1'000'000}}) {
    Config().Set(key + star, score);
  }
  Open("ThingsThatYouSee");
  const Actor meter = Find("StarMeter");
  for (const auto& [left, right] : {std::pair{"Star1", "Star2"}, {"Star2", "Star3"}}) {
    EXPECT_LE(meter[left].GetGlobalPoint(MidRight).x, meter[right].GetGlobalPoint(MidLeft).x + 0.01);
  }
}

TEST_F(LevelFlowTest, EveryLandsCharacterStandsOnTheGoalsSign) {
  Open(21);
  const Actor views = Find("AllGameViews");
  for (int land = 1; land <= 150; ++land) {
    const Value stats = Table{{"land", land}, {"levelName", "Driftwood"}, {"levelNumber", 1}};
    // Starts the sign's script directly with made-up stats, which spares opening a level for each
    // of the 150 lands.
    const Ref<ScriptObject> showing = StartScript(views, "ShowGoalDialog", {views, "", "", views, stats, true});
    EXPECT_TRUE(Find("characterImg")) << land;
    // Both the script and its sign must go before the next land's turn, or Find would come upon
    // the former land's character and the check would prove nothing.
    showing->Kill();
    Find("GoalFlash").Destroy();
  }
}

// Half transparent as they are, they would show where they lie on each other.
TEST_F(LevelFlowTest, TheBoardsOutlineIsClosedAndItsPiecesOnlyTouch) {
  for (const char* level : {"ShadowInTheWindow", "SeeingGhostsAgain"}) {
    const AutoPlayer player = Open(level);
    std::vector<Rect> pieces;
    for (const Actor& piece : Find("Outline").children()) pieces.push_back(piece.GlobalRect());
    for (size_t i = 0; i < pieces.size(); ++i) {
      // Compares each pair once. Pieces that merely touch share a strip without width or height,
      // so the product is 0; the 0.01 leaves room for rounding.
      for (size_t other = 0; other < i; ++other) {
        const Point shared = pieces[i].Common(pieces[other]).size;
        EXPECT_LT(shared.x * shared.y, 0.01) << level;
      }
    }
    const board::Cells present = player.Game().present;
    for (const Cell cell : present) {
      // Takes the middle of each of the cell's four edges. For the side {1, 0} the factors are (1
      // + 1) / 2 = 1 and (0 + 1) / 2 = 0.5, the middle of the edge towards the next column. An
      // outline piece must lie there exactly when the neighbour on that side is not present, so
      // the line has neither gaps nor pieces inside the board.
      for (const Cell side : {Cell{0, -1}, {1, 0}, {0, 1}, {-1, 0}}) {
        const Rect place = Flow().Board().CellView(cell).GlobalRect();
        const Point middle = place.position + place.size * Point{(side.x + 1) / 2.0, (side.y + 1) / 2.0};
        const auto lies = [&](const Rect& piece) { return piece.Contains(middle); };
        EXPECT_EQ(std::ranges::any_of(pieces, lies), !present.Has(cell + side)) << level << cell.x << cell.y;
      }
    }
  }
}

TEST_F(LevelFlowTest, TheDevelopersButtonsWinWithTheirStars) {
  const AutoPlayer player = Open(1);
  player.PlayOne();
  // The first button must come first, as it brings up the choice of stars that the second belongs
  // to.
  for (const char* button : {"DebugWinOptions", "Win2StarButton"}) player.Click(button);
  EXPECT_FALSE(player.AwaitTurn());
  EXPECT_EQ(ThePlayer().StarsOfLevel(1), 2);
}

TEST_F(LevelFlowTest, AShowBeginsSlowly) {
  Config().Set("IsShowFloorDemo", true);
  const AutoPlayer player = Open("FirstScore");
  player.PlayOne();
  // The global is read after one command and again after eight moves: the slowing holds at the
  // start and must be back at 1 by then.
  EXPECT_EQ(FindGlobal("DemoAnimationSlowingFactor"), 2.5);
  while (player.Game().moves < 8) player.PlayOne();
  EXPECT_EQ(FindGlobal("DemoAnimationSlowingFactor"), 1);
}

TEST_F(LevelFlowTest, ThePlayerCanBeSwitchedOnTheWayOut) {
  // Kept from before the sign-in, so that the last check can ask this player and not the one who
  // has taken his place. His ID must still be "mine": the switch may not write over the player who
  // leaves.
  const Player before = ThePlayer();
  before.Set("RemotePlayerID", "mine");
  Open(21);
  Config().Set("StandIn_SignIn", "Other");
  SignIn();
  Wait(1000);
  // Signing in during the level is followed by this way out, which makes the switch while it
  // returns to the menu.
  StartScript(CurrentScreenObject(), "ExitToReturnScreenViaPlayerSwitch", {"MenuScreen"});
  Wait(1000);
  EXPECT_TRUE(IsOnMenu());
  EXPECT_EQ(AccountOfPlayer(), "other");
  EXPECT_EQ(before.Get("RemotePlayerID"), "mine");
}

TEST_F(LevelFlowTest, NoButtonCoversACell) {
  for (const char* trick : {"Hammer", "SuperMatch", "Shifter"}) Give(trick, 1);
  const AutoPlayer player = Open("SafeLab2");
  player.PlayOne();
  for (const Cell cell : player.Game().present) {
    player.AwaitTurn();
    // A cell with a play would change the board, so only the others are tapped. Such a tap still
    // counts as a command, and if a button lay over the cell the count would stay as it was.
    if (board::Plays(player.Game()).Has(cell)) continue;
    const int commands = Flow().Commands();
    player.Tap(cell);
    EXPECT_EQ(Flow().Commands(), commands + 1) << cell.x << ", " << cell.y;
  }
}

TEST_F(LevelFlowTest, TheAuditTellsOfASpoiltViewAndMendsIt) {
  const AutoPlayer player = Open(21);
  // Moves the view without the model's knowledge, so that the audit after the next command finds
  // it away from column 0, row 6.
  Flow().Board().ViewAt({0, 6}).position = {0, 0};
  player.PlayOne();
  ExpectFault("at 0, 6 its view stands elsewhere");
  player.PlayOne();
}

TEST_F(LevelFlowTest, AnErrorWhileItIsToldCostsNoWin) {
  const AutoPlayer player = Open(21);
  // Without this entry the telling of a match fails, while the model plays on. The win and its
  // stars must be kept from the model, whatever became of the picture.
  GlobalRecord("Scripts").Set("MasterMatchAnimation", {});
  player.PlayToTheEnd();
  for (const char* fault : {"Telling a step failed", "The board's picture is wrong"}) ExpectFault(fault);
  ASSERT_TRUE(player.Game().won);
  EXPECT_EQ(ThePlayer().StarsOfLevel(21), board::Stars(player.Game()));
  CloseEndDialog();
  EXPECT_TRUE(IsOnMenu());
}

TEST_F(LevelFlowTest, ALevelThatCannotBeBuiltCostsNothing) {
  Give("StartBurst", 1);
  SwitchToScreen("MenuScreen");
  const int before = lives.Count();
  const Value definition = PlayRequest::For(21, 1).Definition(), tricks = definition["tricks"];
  // A number where a list of tricks belongs makes the building fail. It has to stay until the wait
  // is over, since the level is built after SetOut, and is then put back for later games.
  definition.Set("tricks", 5);
  SetOut({21}, {"StartBurst"});
  Wait(3000);
  definition.Set("tricks", tricks);
  ExpectFault("The level");
  EXPECT_TRUE(IsOnMenu());
  // Neither the life nor the StartBurst may be spent on a level that never began.
  EXPECT_EQ(lives.Count(), before);
  EXPECT_EQ(ThePlayer().Owned("StartBurst"), 1);
}

TEST_F(LevelFlowTest, AnEarlyTapIsPlayedOnlyWithTheGemThatWasSeen) {
  const AutoPlayer player = Open(21);
  player.Click("SpinButton");
  Wait(200);
  // The game already knows what the reels will bring, but the player has not seen it, so this tap
  // is dropped and the count of moves stays at 0.
  player.Tap(board::BestMove(player.Game()).value());  // the reels are still turning
  Wait(3000);
  EXPECT_EQ(player.Game().moves, 0);
  EXPECT_FALSE(Find("SpinButton").visible);

  // The two taps follow without a wait, and the second move is chosen from the game as it stands
  // after the first. Both count, though the first is still being shown when the second comes.
  player.Tap(board::BestMove(player.Game()).value());
  player.Tap(board::BestMove(player.Game()).value());
  Wait(5000);
  EXPECT_EQ(player.Game().moves, 2);
}

TEST_F(LevelFlowTest, TheHintComesWithWaitingAndGoesWithATap) {
  const AutoPlayer player = Open(21);
  player.PlayOne();
  // Nothing shows after 4500, and after 1500 more, 6000 in all, the hint is there. A change to the
  // hint's delay must stay between the two.
  Wait(4500);
  EXPECT_FALSE(Find("CurrentHintAnimation"));
  Wait(1500);
  const Actor hinted = Flow().Board().ViewAt(*board::BestMove(player.Game()));
  ASSERT_TRUE(Find("CurrentHintAnimation"));
  const Point off = Find("CurrentHintAnimation").GetGlobalCenterPoint() - hinted.GetGlobalCenterPoint();
  // The hint need not lie right on the gem, just within two cells' height of it.
  EXPECT_LT(std::hypot(off.x, off.y), 2 * Flow().Board().CellHeight());
  EXPECT_LT(hinted.alpha, 255.0);
  // A tap takes the hint away at once and gives the gem its full alpha back, with no wait between.
  player.Tap({0, board::kSlotRow});
  EXPECT_FALSE(Find("CurrentHintAnimation"));
  EXPECT_EQ(hinted.alpha, 255.0);
  Config().Set("showHint", false);
  Wait(6000);
  EXPECT_FALSE(Find("CurrentHintAnimation"));
}

TEST_F(LevelFlowTest, EveryTrickIsPaidOnceWhenItIsUsed) {
  // Tricks with taps need their cells chosen one by one; those with an empty list take effect
  // through the Use1Button instead. MakeWild stands twice because it can be used on a cell of the
  // board and in the slots.
  const struct {
    const char* name;
    std::vector<Cell> taps;
  } tricks[] = {
      {"Hammer", {{0, 0}}},   {"SuperMatch", {{0, 0}}}, {"Shifter", {{0, -1}, {2, -1}}},
      {"MakeWild", {{0, 0}}}, {"MakeWild", {{1, -1}}},  {"MegaMatch", {}},
      {"SpinNow", {}},        {"WildSpin", {}},
  };
  for (const auto& [name, taps] : tricks) {
    const AutoPlayer player = OpenWith(name);
    // Read before the trick is taken up, so that the check below finds exactly one spent, neither
    // none nor two.
    const int owned = ThePlayer().Owned(name);
    player.Click("Trick1Container");
    if (taps.empty()) {
      Wait(500);
      player.Click("Use1Button");
      Wait(500);
    }
    for (const Cell cell : taps) {
      Wait(900);
      SavePicture(std::string("trick ") + name);
      player.AwaitTurn();
      player.Tap(cell);
    }
    player.AwaitTurn();
    EXPECT_EQ(player.Game().tricksUsed, 1) << name;
    EXPECT_EQ(ThePlayer().Owned(name), owned - 1) << name;
    // The game must take a further command after the trick, and no sound of it may be left
    // looping.
    EXPECT_TRUE(player.PlayOne());
    EXPECT_THAT(LoopingSounds(), testing::IsEmpty()) << name;
  }
}

TEST_F(LevelFlowTest, TheSmallSpinButtonRestsWhenATrickBringsAMatch) {
  Config().Set("EnableSmallSpinButton", true);
  const AutoPlayer player = OpenWith("MakeWild");
  while (!board::Plays(player.Game()).IsEmpty()) player.PlayOne();
  player.AwaitTurn();
  EXPECT_TRUE(Find("SpinButton").active);
  // Finds the first slot that isn't empty, and relies on there being one. Made wild, its gem
  // matches something on the board, so plays exist again and the spin button has to rest.
  int column = 0;
  while (!player.Game().slots[column]) ++column;
  player.Click("Trick1Container");
  player.AwaitTurn();
  player.Tap({column, board::kSlotRow});
  player.AwaitTurn();
  ASSERT_FALSE(board::Plays(player.Game()).IsEmpty());
  EXPECT_FALSE(Find("SpinButton").active);
}

TEST_F(LevelFlowTest, ASwipeTakesTheCellsUnderTheFinger) {
  const AutoPlayer player = OpenWith("GemSwipe");
  player.Click("Trick1Container");
  // The finger jumps from column 0 to column 2 with no event over column 1. The score of 200 + 400
  // + 600 = 1200 has a part for each of three cells, so the one between was taken as well.
  const std::pair<PointerEvent::Kind, Cell> way[] = {
      {PointerEvent::Down, {0, 5}}, {PointerEvent::Move, {2, 5}}, {PointerEvent::Up, {2, 5}}};
  for (const auto& [kind, cell] : way) {
    SendPointer({kind, Flow().Board().CenterOf(cell), {}});
    Wait(100);
    if (kind == PointerEvent::Move) SavePicture("trick GemSwipe under way");
  }
  player.AwaitTurn();
  EXPECT_EQ(player.Game().score, 200 + 400 + 600);
}

TEST_F(LevelFlowTest, ATrickThatIsGivenUpCostsNothing) {
  const AutoPlayer player = OpenWith("Shifter");
  player.Click("Trick1Container");
  player.Tap({0, board::kSlotRow});
  player.AwaitTurn();
  // Escape has to be spent on giving up the trick and must not pause the game too. OpenWith gave
  // two Shifters, and both must still be there.
  SendKey(KeyNamed("Escape"));
  Wait(1000);
  EXPECT_FALSE(IsGamePaused());
  EXPECT_EQ(ThePlayer().Owned("Shifter"), 2);
  EXPECT_THAT(LoopingSounds(), testing::IsEmpty());
  EXPECT_TRUE(player.PlayOne());
}

TEST_F(LevelFlowTest, ASecondTapPutsTheShiftersGemBack) {
  const AutoPlayer player = OpenWith("Shifter");
  const board::Piece first = player.Game().slots[0];
  player.Click("Trick1Container");
  // The first tap lifts the gem of slot 0 and the second puts it back, so the trick works on slots
  // 1 and 2. Slot 0 keeps its gem and one trick is used, not two.
  for (const int slot : {0, 0, 1, 2}) {
    player.AwaitTurn();
    player.Tap({slot, board::kSlotRow});
  }
  player.AwaitTurn();
  EXPECT_EQ(player.Game().slots[0], first);
  EXPECT_EQ(player.Game().tricksUsed, 1);
}

TEST_F(LevelFlowTest, TheLastSpinIsAnnouncedOnce) {
  Config().Set("LevelDefs_ThingsThatYouSee_stars1", 2'500'000);
  Debug_ReachLevel(23);
  Give("Hammer", 1);
  SetSeen("UsePowerup", "Hammer", true);
  const AutoPlayer player = Open("ThingsThatYouSee");
  // A spin is due when no play is left. The loop below goes on until that is so with one spin
  // left, the moment of the announcement.
  const auto isSpinDue = [&] { return board::Plays(player.Game()).IsEmpty(); };
  while (player.Game().spinsLeft > 1 || !isSpinDue()) ASSERT_TRUE(player.PlayOne());
  EXPECT_TRUE(Find("AllGameViews").HasTaggedScript("GoodJobWord"));
  // Lets the announcement go, so that a word found at the end could only be a second one.
  Wait(2000);
  player.Click("Trick1Container");
  Wait(2000);  // the trick's own word has gone
  // The second click puts the trick down and brings the spin button back, the same state as when
  // the last spin was announced.
  player.Click("Trick1Container");
  Wait(100);
  player.AwaitTurn();
  EXPECT_TRUE(Find("SpinButton").visible);
  EXPECT_FALSE(Find("AllGameViews").HasTaggedScript("GoodJobWord"));
}

// There it is only a place in the land's list.
TEST_F(LevelFlowTest, ASideLevelsNumberUnlocksNoTrick) {
  Open(LevelSpot{30, 1}.Entry()["definitionName"]);
  EXPECT_TRUE(Find("Trick2Container")["Trick"]["Lock"].visible);
}

TEST_F(LevelFlowTest, BoostsAndSpecialGemsAreShownAndPlayed) {
  using enum board::Boost;
  PlayRequest request = PlayRequest::For(21, 3);
  request.start.boosts = {MultiplierBonus, StartBurst, SpinSaver, WildBoard};
  // The last entry has index 3, the one that specialGems[3] and SpecialGem2_2 are checked for
  // below.
  request.start.gemYield = {1, 0, 0, 2};
  request.start.rankBonus = 5000;
  const AutoPlayer player = Open(request);
  EXPECT_TRUE(Find("FairyToken3").visible);
  for (int command = 0; command < 12; ++command) player.PlayOne();
  Wait(2000);
  SavePicture("level with boosts");
  // The label must have caught up with the model, hence the wait before it.
  EXPECT_EQ(Seen("SpecialGem2_2")["SpecialGem_label"].score, player.Game().specialGems[3]);
  player.PlayToTheEnd();
  EXPECT_TRUE(player.Game().won);
  // After the win the gems counted in the game belong to the player, who had none of them before.
  EXPECT_EQ(ThePlayer().Owned("SpecialRed"), player.Game().specialGems[3]);
}

TEST_F(LevelFlowTest, ContinuingTakesATokenThenGoldAndTellsWhenBothAreMissing) {
  Give("ContinueToken", 1);
  // In the first round the one token pays, so the price in gold is 0; in the second no token is
  // left and 10 gold are taken.
  for (const int price : {0, 10}) {
    const AutoPlayer player = RunOutOfSpins();
    const int gold = ThePlayer().Owned("Gold");
    SavePicture("out of spins " + std::to_string(price));
    const Actor shown = Find("NoMoreSpinsPanel").FindChild("ContinueToken");
    EXPECT_EQ(Value(shown.image), price == 0 ? "ContinueToken_small.png" : "Gold_1bar_small.png");
    EXPECT_EQ(shown["QuantityLabel"].score, price == 0 ? 1 : price);
    EXPECT_EQ(TextOf("titlePanel"), Translated("Out Of Spins"));
    // Clicked twice on purpose: an impatient second click must not pay again, and the spins stay
    // at 5.
    for (int click = 0; click < 2; ++click) player.Click("PlayMoreButton");
    player.AwaitTurn();
    EXPECT_EQ(player.Game().spinsLeft, 5);
    EXPECT_EQ(ThePlayer().Owned("ContinueToken"), 0);
    EXPECT_EQ(ThePlayer().Owned("Gold"), gold - price);
  }
  // Leaves 9 gold, one less than the price of 10, with no token to fall back on.
  Trade({.takes = {{"Gold", ThePlayer().Owned("Gold") - 9}}});
  const AutoPlayer player = RunOutOfSpins();
  player.Click("PlayMoreButton");
  Wait(1000);
  SendKey(KeyNamed("Escape"));  // declines the video, which is offered once a game
  player.AwaitTurn();
  player.Click("PlayMoreButton");
  Wait(1000);
  // With the video declined, the second click can only offer gold. The game stays out of spins and
  // the 9 gold stay untouched.
  EXPECT_TRUE(Find("GoldDialog"));
  EXPECT_EQ(player.Game().phase, Phase::OutOfSpins);
  EXPECT_EQ(ThePlayer().Owned("Gold"), 9);
  EXPECT_EQ(Find("TopBar")["GoldButton"]["NewMarker"].score, 9.0);
}

TEST_F(LevelFlowTest, TheFirstTokenIsFreeAndBringsThreeMoreOnce) {
  SetFreeTokensGiven(false);
  const int gold = ThePlayer().Owned("Gold");
  std::string said;
  // Gathers the texts of the notes as they appear. A note stays up for many ticks, so a text that
  // said already ends with is not added again. The length of said goes into the picture's name and
  // grows with each new text, which keeps the names apart.
  const auto listen = [&] {
    if (!NOTE_MGR().IsNoteBubbleVisible()) return;
    const std::string text = Find("MainText").text;
    if (!said.ends_with(text)) SavePicture("free tokens " + std::to_string(said.size()));
    if (!said.ends_with(text)) said += text;
  };
  // Each pair is the number of tokens before and after continuing. The first use leaves 1 - 1 = 0
  // and brings three more, hence 3; after that each one just costs a token, and no new gift comes
  // at 0.
  for (const auto& [before, after] : {std::pair{1, 3}, {3, 2}, {2, 1}, {1, 0}}) {
    const AutoPlayer player = RunOutOfSpins(listen);
    EXPECT_EQ(ThePlayer().Owned("ContinueToken"), before);
    player.Click("PlayMoreButton");
    player.AwaitTurn();
    EXPECT_EQ(ThePlayer().Owned("ContinueToken"), after);
  }
  for (const char* text : {"Help.NoTokens", "Help.ThreeMoreTokens"})
    EXPECT_THAT(said, testing::HasSubstr(Translated(text)));
  RunOutOfSpins();
  EXPECT_EQ(ThePlayer().Owned("ContinueToken"), 0);
  EXPECT_EQ(ThePlayer().Owned("Gold"), gold);
}

TEST_F(LevelFlowTest, WhatATokenIsForIsToldOnce) {
  // One token serves both rounds, as neither of them continues; only the note must differ.
  Give("ContinueToken", 1);
  for (const bool isFirst : {true, false}) {
    bool isTold = false;
    RunOutOfSpins([&] { isTold |= NOTE_MGR().IsNoteBubbleVisible(); });
    EXPECT_EQ(isTold, isFirst);
  }
}

TEST_F(LevelFlowTest, TheSignThatSpeaksOfTricksPointsAtOneOfHis) {
  const std::tuple<int, const char*, const char*> rows[] = {
      {8, "Hammer", "Trick1Container"}, {15, "Shifter", "Trick3Container"}, {23, "SuperMatch", "Trick2Container"}};
  for (const auto& [level, trick, place] : rows) {
    Debug_ReachLevel(level);
    Give(trick, 1);
    RunOutOfSpins();
    SavePicture(std::string("out of spins with ") + trick);
    const Actor sign = Find("UseTrickSign");
    // The sign's tail is 29 from its centre, to the left, or to the right when the image is
    // flipped. With the centre at 300 it points at 271, or at 329 when flipped, and must meet the
    // trick within 16.
    const double tail = sign.GetGlobalCenterPoint().x + (sign.imageFlipX ? 29 : -29);
    EXPECT_NEAR(tail, Find(place)["Trick"].GetGlobalCenterPoint().x, 16) << trick;
    EXPECT_LE(sign.GetGlobalPoint(MidRight).x, ScreenSize().x) << trick;
    // Taken back, so that the next sign has no other trick to point at.
    Trade({.takes = {{trick, 1}}});
  }
}

TEST_F(LevelFlowTest, AVideoPaysAContinueForAPlayerWithoutGold) {
  Trade({.takes = {{"Gold", ThePlayer().Owned("Gold")}}});
  const AutoPlayer player = RunOutOfSpins();
  player.Click("PlayMoreButton");
  Wait(1000);
  // Accepts the video. Its token is spent at once on the continue, so there are 5 spins and no
  // token is left over.
  SendKey(KeyNamed("Return"));
  player.AwaitTurn();
  EXPECT_EQ(player.Game().spinsLeft, 5);
  EXPECT_EQ(ThePlayer().Owned("ContinueToken"), 0);
}

TEST_F(LevelFlowTest, SpinsThatWouldBringNoPlayAreNotForSale) {
  const Value properties = PlayRequest::For("ThingsThatYouSee", 1).Definition()["Properties"];
  properties.Set("reelPieceMix", new Record);  // no gem comes into the slots
  Debug_ReachLevel(23);
  for (const char* thing : {"ContinueToken", "Hammer"}) Give(thing, 1);
  // The level is opened in here, so the changed mix must still be in place; afterwards it is put
  // back. The game leaves the phase Playing with spins still left, which the first check confirms.
  const AutoPlayer player = RunOutOfSpins();
  properties.Set("reelPieceMix", Value());
  SavePicture("spins of no use");
  EXPECT_GT(player.Game().spinsLeft, 0) << "he needn't take them in vain";
  EXPECT_FALSE(Seen("PlayMoreButton"));
  EXPECT_EQ(TextOf("titlePanel"), "No more matches possible");
  EXPECT_EQ(std::string(Find("FlashWord")["localizedLabel"].text), "No more matches possible");
  // The note about tokens must not count as told, since this player could not use one here.
  EXPECT_FALSE(HasSeen("ContinueToken", "HasTokens"));
  EXPECT_FALSE(Seen("UseTrickSign"));
  player.Click("Trick1Container");
  player.AwaitTurn();
  EXPECT_EQ(ThePlayer().Owned("Hammer"), 1) << "it wouldn't have helped";
  player.Click("EndGameButton");
  player.AwaitTurn();
  EXPECT_EQ(player.Game().phase, Phase::Over);
  EXPECT_FALSE(Find("NoMoreSpinsPanel").visible);
}

TEST_F(LevelFlowTest, AnEmptyTrickSlotSellsItsTrickAndShowsWhatWasBought) {
  const AutoPlayer player = OpenWith("Hammer");
  // Takes both Hammers that OpenWith gave, so that the slot is empty and the 7 at the end comes
  // from the purchase alone.
  Trade({.takes = {{"Hammer", 2}}});
  for (const char* button : {"Trick1Container", "PriceButton_better", "YesButton"}) {
    player.Click(button);
    Wait(1000);
  }
  EXPECT_EQ(std::string(Find("Trick1Container")["Trick"]["QuantityLabel"].text), "7");
}

TEST_F(LevelFlowTest, ATrickIsExplainedAtItsFirstTapOnly) {
  const AutoPlayer player = OpenWith("Hammer");
  // Undoes the mark that OpenWith set, so that the first tap explains. Closing the explanation
  // must leave the trick untaken; the second tap then takes it up.
  SetSeen("UsePowerup", "Hammer", false);
  player.Click("Trick1Container");
  Wait(500);
  SavePicture("trick explained");
  SendKey(KeyNamed("Escape"));
  player.AwaitTurn();
  EXPECT_FALSE(Flow().Input().isTrickArmed);
  player.Click("Trick1Container");
  EXPECT_TRUE(Flow().Input().isTrickArmed);
}

TEST_F(LevelFlowTest, LeavingWorksAtAnyMoment) {
  // Leaves at 0, 700, 1400 and so on up to 11900, so that the way out is tried during the opening,
  // the reels and the matches alike.
  for (int moment = 0; moment < 12000; moment += 700) {
    PlayLevel(PlayRequest::For(21, 1));
    const AutoPlayer player;
    for (int time = 0; time < moment; time += 100) {
      if (const auto cell = board::BestMove(player.Game())) player.Tap(*cell);
      else if (Find("SpinButton").visible) player.Click("SpinButton");
      Wait(68);
    }
    Actor(CurrentScreenObject()).Call("GoMenu");
    Wait(700);
    player.Click("GoOnButton");
    Wait(1500);
    EXPECT_TRUE(IsOnMenu()) << moment;
    EXPECT_THAT(LoopingSounds(), testing::IsEmpty()) << moment;
  }
}

TEST_F(LevelFlowTest, TapsOnAnythingAtAnyTimeLeaveThePictureRight) {
  // A fixed seed repeats the same levels, places and waits, so that a failure can be played again.
  Random random(7);
  for (const char* trick : {"Hammer", "SuperMatch", "Shifter"}) Give(trick, 5);
  for (const char* level : kSample) {
    PlayLevel(PlayRequest::For(level, random.Below(1000)));
    const AutoPlayer player;
    const Actor screen = CurrentScreenObject();
    for (int tap = 0; tap < 300 && screen; ++tap) {
      const Point place = ScreenSize() * Point{random.Fraction(), random.Fraction()};
      Tap(place);
      Wait(random.Below(200));
      // Closes the dialogs one after another, since one may follow the other. The screen is asked
      // first each time, because a tap or a closed dialog may have ended the level, and then there
      // is nothing left to stop.
      while (DialogObject* dialog = screen ? CurrentScreenObject()->TopDialog() : nullptr) {
        Wait(random.Below(500));
        screen.StopDialog(dialog);
        Wait(500);
      }
    }
    player.AwaitTurn();
  }
}

TEST_F(LevelFlowTest, NothingPilesUpFromMoveToMoveOrFromLevelToLevel) {
  std::vector<int> scripts;
  for (int game = 0; game < 3; ++game) {
    const AutoPlayer player = Open(21);
    player.PlayOne();
    const int actors = CountActors(CurrentScreenObject());
    for (int command = 0; command < 30; ++command) player.PlayOne();
    Wait(4000);
    // Thirty commands may leave fewer than 30 further actors, less than one for each, after a wait
    // in which passing effects can end.
    EXPECT_LT(CountActors(CurrentScreenObject()), actors + 30);
    player.PlayToTheEnd();
    CloseEndDialog();
    scripts.push_back(ScriptObject::CountAlive());
  }
  // Compares the third game with the second, as the first may start scripts that stay for good.
  EXPECT_EQ(scripts[2], scripts[1]);
}

TEST_F(LevelFlowTest, AnUnknownLookIsAFaultAndTheLevelGoesOn) {
  const Value properties = PlayRequest::For(21, 1).Definition()["Properties"];
  properties.Set("patternSkin", "Nonesuch");
  const AutoPlayer player = Open(21);
  // Put back as soon as the level is built, so that the unknown name reaches this one game alone.
  properties.Set("patternSkin", Value());
  ExpectFault("BoardSpaceMatchedView_Nonesuch");
  EXPECT_TRUE(player.PlayOne());
}

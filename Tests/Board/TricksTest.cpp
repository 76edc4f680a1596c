/*
 * Uses tricks on laid boards and compares the board, the slots and the phase afterwards. UseTrick
 * takes the target cells, with kSlotRow standing for the slots, and answers with events; a trick
 * that can do nothing is refused. The tests also hold tricks apart from moves: they run no
 * countdown and cost no spin, yet they can win a game, or bring back one that ran out of spins or
 * lost to a bomb.
 */
#include "Host/Board/Tricks.h"

#include <gtest/gtest.h>

#include "Tests/Board/Boards.h"

namespace board {
namespace {

const Rows kBoard = {"......", "......", "......", "......", "......", "jBGBs#", "cBGRsP"};

TEST(BoardTricks, HitWhatTheyAim) {
  struct Case {
    Trick trick;
    std::vector<Cell> targets;
    std::string lowest;  // the last row afterwards
  };
  // The stone above the hammered one stays where it is, so that cell remains empty. The super
  // match takes just two blues, fewer than a play needs. The swipe removes the three gems on its
  // path, and B, G and B from the row above drop into their places.
  const Case cases[] = {
      {Trick::Hammer, {{4, 6}}, "cBGR.P"},  // through three hits
      {Trick::Hammer, {{5, 5}}, "cBGRsP"},  // not steel
      {Trick::SuperMatch, {{1, 5}}, "c.GRsP"},
      {Trick::SuperMatch, {{4, 6}}, "cBGRsP"},
      {Trick::GemSwipe, {{1, 6}, {2, 6}, {3, 6}}, "cBGBsP"},
      {Trick::GemSwipe, {{1, 6}, {3, 6}}, "cBGRsP"},  // not neighbours
      {Trick::GemSwipe, {}, "cBGRsP"},
      {Trick::MakeWild, {{3, 6}}, "cBGWsP"},
      {Trick::Hammer, {{9, 9}}, "cBGRsP"},
  };
  for (const Case& each : cases) {
    Definition level = StillLevel();
    level.gemsMoveDiagonally = false;
    level.portals = {{{0, 6}, {0, 0}}};  // keeps the chest from being collected
    Game game = Lay(level, kBoard, "");
    At(game, 4, 6).extraHits = 2;
    At(game, 0, 6).turnsToLoss = 3;
    const bool isRefused = !Of<Refused>(UseTrick(game, each.trick, each.targets)).empty();
    EXPECT_EQ(Picture(game)[6], each.lowest);
    // A refused trick must leave the lowest row as it was, and an accepted one must change it.
    EXPECT_EQ(isRefused, each.lowest == kBoard[6]);
    EXPECT_EQ(At(game, 0, 6).turnsToLoss, 3) << "a trick is no move";
  }
}

TEST(BoardTricks, AHammerFreesAChestAndDoesntWinIt) {
  Definition level = StillLevel();
  level.goal.filter = {{.fields = {.specials = kChest}}};
  level.gemsMoveDiagonally = false;
  Game game = Lay(level, {"c.....", "G.....", "P.....", "G.....", "P.....", "G.....", "P....."}, "");
  // The hit takes away the cancelled flags and adds the augmented one, which turns this mask into
  // exactly kChest. The second hammer finds a free chest and is refused.
  At(game, 0, 0).specials = (kChest | DontMoveDown | SpreadAdjacent) & ~SplashImmune;
  At(game, 0, 0).cancelSpecials = DontMoveDown | SpreadAdjacent;
  At(game, 0, 0).augmentSpecials = SplashImmune;
  UseTrick(game, Trick::Hammer, {{0, 0}});
  EXPECT_EQ(At(game, 0, 0).specials, kChest);
  EXPECT_FALSE(Of<Refused>(UseTrick(game, Trick::Hammer, {{0, 0}})).empty());
  // The full column below keeps the chest at the top, away from the floor where it would be
  // collected.
  EXPECT_EQ(game.collected, 0);
}

TEST(BoardTricks, ChangeTheSlots) {
  Definition level = StillLevel();
  level.spins = 2;
  Game game = Lay(level, kBoard, "BR....");
  game.multiplier = 3;
  UseTrick(game, Trick::Shifter, {{1, kSlotRow}, {4, kSlotRow}});
  // Slot 4 was empty, so the swap moves the red gem there. Two empty slots have nothing to swap,
  // hence the refusal below.
  EXPECT_FALSE(game.slots[1]);
  EXPECT_EQ(game.slots[4].matchFlags, Red);
  EXPECT_EQ(Of<Refused>(UseTrick(game, Trick::Shifter, {{2, kSlotRow}, {3, kSlotRow}})).size(), 1u);
  UseTrick(game, Trick::MakeWild, {{4, kSlotRow}});
  EXPECT_EQ(game.slots[4].matchFlags, kWild);
  UseTrick(game, Trick::WildSpin);
  for (int x = 0; x < 6; ++x) EXPECT_EQ(game.slots[x].matchFlags, kWild);
  // The wild spin replaces even the gems still in the slots, and leaves spins and multiplier
  // alone.
  EXPECT_EQ(game.spinsLeft, 2);
  EXPECT_EQ(game.multiplier, 3);
}

TEST(BoardTricks, AMegaMatchTakesTheWholeColorOnce) {
  Game game = Lay(StillLevel(), {"......", "......", "......", "......", "......", "B.....", "BBGBGB"}, "BB....");
  // The trick only sets a flag for the next match. The play then takes the three joined blues and
  // also those in columns 3 and 5, and clears the flag.
  UseTrick(game, Trick::MegaMatch);
  Play(game, {0, 6});
  EXPECT_EQ(Picture(game)[6], "..G.G.");
  EXPECT_FALSE(game.nextMatchIsMega);
}

TEST(BoardTricks, ASpinThatATrickBringsCostsNone) {
  Definition level = StillLevel();
  level.spins = 2;
  Game game = Lay(level, {"......", "......", "......", "......", "......", "......", "BBRRGG"}, "P.....");
  game.multiplier = 3;
  UseTrick(game, Trick::SpinNow);
  EXPECT_EQ(game.spinsLeft, 2);
  EXPECT_EQ(game.multiplier, 3);
}

TEST(BoardTricks, SaveAGameThatRanOutOfSpins) {
  Definition level = StillLevel();
  level.spins = 0;
  Game game = Lay(level, {"......", "......", "......", "......", "......", "P.....", "BRGBGB"}, "..R...");
  // The hammer makes the game look for plays again: red finds no match and no spin is left.
  UseTrick(game, Trick::Hammer, {{4, 6}});
  ASSERT_EQ(game.phase, Phase::OutOfSpins);
  // A wild here touches no cell that the red gem could cover to make three.
  UseTrick(game, Trick::MakeWild, {{0, 5}});
  EXPECT_EQ(game.phase, Phase::OutOfSpins);
  // Now the red gem from slot 2 can cover the G between the R in column 1 and the wild in column
  // 3.
  UseTrick(game, Trick::MakeWild, {{3, 6}});
  EXPECT_EQ(game.phase, Phase::Playing);
}

TEST(BoardTricks, WinAGameThatRanOutOfSpins) {
  Definition level = StillLevel();
  level.spins = 0;
  level.goal = {GoalKind::GemsRemain, 0, {{.fields = {.specials = kStone}}}};
  Game game = Lay(level, {"......", "......", "......", "......", "......", "......", "BBBGGs"}, "BR....");
  // The red gem left in slot 1 has no match, and there is no spin to replace it.
  Play(game, {0, 6});
  ASSERT_EQ(game.phase, Phase::OutOfSpins);
  UseTrick(game, Trick::Hammer, {{5, 6}});
  EXPECT_TRUE(game.won);
  // The win has already ended the game, so there is nothing left to finish.
  EXPECT_EQ(Of<Refused>(Finish(game)).size(), 1u);
}

// The move that let the bomb go off had earned a free spin, which is not lost.
TEST(BoardTricks, TakeAwayABombThatWentOff) {
  Definition level = StillLevel();
  level.spins = 0;
  Game game = Lay(level, {"......", "......", "......", "......", "......", "......", "BBBGGP"}, "B.....");
  At(game, 5, 6).turnsToLoss = 1;
  // The only slot gem was played, which earns a spin, but the bomb holds it back. Since the level
  // has no spins, the Spun after the hammer can only be that free one.
  EXPECT_TRUE(Of<Spun>(Play(game, {0, 6})).empty());
  ASSERT_EQ(game.phase, Phase::OutOfSpins);
  EXPECT_EQ(Of<Spun>(UseTrick(game, Trick::Hammer, {{5, 6}})).size(), 1u);
}

TEST(BoardTricks, HelpAgainstABombThatWentOffOnlyByAHit) {
  Game game = Lay(StillLevel(), {"......", "......", "......", "......", "......", "PPRRGG", "BBBGGP"}, "B.....");
  At(game, 5, 6).turnsToLoss = 1;
  Play(game, {0, 6});
  ASSERT_EQ(game.phase, Phase::OutOfSpins);
  // These three leave the bomb on the board, so the game would stay lost.
  for (const Trick trick : {Trick::SpinNow, Trick::WildSpin, Trick::MegaMatch}) EXPECT_FALSE(IsOfUse(game, trick));
  for (const Trick trick : {Trick::Hammer, Trick::GemSwipe}) EXPECT_TRUE(IsOfUse(game, trick));
}

TEST(BoardTricks, AHammeredSuperWildClearsOneColor) {
  Game game = Lay(StillLevel(), {"......", "......", "......", "......", "......", "......", "WBGGPG"}, "");
  At(game, 0, 6).specials = ClearKeyColorOnMatch;
  UseTrick(game, Trick::Hammer, {{0, 6}});
  // The three greens go, being the most frequent color here, while the B right beside the wild
  // stays.
  EXPECT_EQ(Picture(game)[6], ".B..P.");
}

TEST(BoardTricks, WithoutATargetAreRefusedAtNoCell) {
  Game game = Lay(StillLevel(), kBoard, "");
  // The refusal has no target to point at, so its cell must not be one of the board's.
  EXPECT_FALSE(game.present.Has(Of<Refused>(UseTrick(game, Trick::GemSwipe, {})).at(0).cell));
}

TEST(BoardTricks, WaitForTheFirstSpinAndWinWithoutAMove) {
  Definition level = StillLevel();
  level.goal = {.kind = GoalKind::GetGem, .count = 1};
  Game game = Lay(level, kBoard, "");
  game.spinsTaken = 0;
  // Before the first spin even a valid target is refused.
  EXPECT_EQ(Of<Refused>(UseTrick(game, Trick::Hammer, {{1, 6}})).at(0).reason, Refusal::SpinNeeded);
  game.spinsTaken = 1;
  // A win must not depend on a move having been made.
  game.moves = 0;
  UseTrick(game, Trick::Hammer, {{1, 6}});
  EXPECT_TRUE(game.won);
}

TEST(BoardTricks, AWaveRunsUpToTheStoneThatItBreaks) {
  Game game = Lay(StillLevel(), {"......", "......", "......", "......", "......", "......", "BGRsPY"}, "");
  At(game, 0, 6).specials = HorizontalSplash;
  // The wave covers columns 1, 2 and 3 and ends on the stone, so P and Y are out of its reach.
  EXPECT_EQ(Of<Match>(UseTrick(game, Trick::Hammer, {{0, 6}})).at(0).pieces[0].waves.right[0], 3);
}

}  // namespace
}  // namespace board

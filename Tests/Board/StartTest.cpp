/*
 * Starts games from a level and a Start, and checks what the boosts, the handed pieces and the
 * first fill leave on the board and in the slots. The last test reads the log instead: a level
 * that can't be won still starts, but leaves a line that tells why.
 */
#include <gmock/gmock.h>

#include <algorithm>

#include "Host/Board/Survey.h"
#include "Host/Core/Error.h"
#include "Host/Core/Log.h"
#include "Tests/Board/Boards.h"

namespace board {
namespace {

Game StartWith(const Definition& level, const Start& start) {
  return NewGame(std::make_shared<const Definition>(level), start);
}

TEST(BoardStart, BoostsChangeTheFirstBoard) {
  const Game game = StartWith(PlainLevel(5, false), {.boosts = {Boost::StartBurst, Boost::WildBoard}});
  EXPECT_EQ(PiecesWhere(game, [](const Piece& piece) { return piece.Is(kBursts); }).Count(), 3);
  EXPECT_EQ(PiecesWhere(game, [](const Piece& piece) { return piece.matchFlags == kWild; }).Count(), 4);
  // The first fill leaves none of the 42 cells empty, so 42 - 3 - 4 = 35 plain gems remain, and no
  // burst is also a wild.
  EXPECT_EQ(PlainGems(game).Count(), 6 * 7 - 3 - 4);
}

TEST(BoardStart, TheMultiplierBonusLastsOneSpin) {
  Game game = StartWith(StillLevel(), {.boosts = {Boost::MultiplierBonus}});
  EXPECT_EQ(Of<Spun>(Spin(game)).at(0).multiplier, 2);
  EXPECT_EQ(Of<Spun>(Spin(game)).at(0).multiplier, 1);
}

TEST(BoardStart, LuckyWildsComeThreeTimesAsOften) {
  Definition level = StillLevel();
  level.spins = 1000;
  Game game = StartWith(level, {.boosts = {Boost::LuckyWilds}});
  int wilds = 0;
  while (game.spinsLeft > 0) {
    Spin(game);
    wilds += std::ranges::count(game.slots, kWild, &Piece::matchFlags);
  }
  // 1000 spins of 6 slots give 6000 gems. A share of 6 in 61 makes 590 wilds, and a third of that
  // weight, 2 in 57, would make about 210, far outside the tolerance of 70.
  EXPECT_NEAR(wilds, 6000 * 6 / (55 + 6), 70);
}

TEST(BoardStart, NoChestOfTheFirstFillIsWonAtOnce) {
  Definition level = PlainLevel(4, false);
  // The weight makes chests common, so 50 seeds would show one that is collected during the fill.
  level.boardMix.elements.push_back({.weight = 10, .piece = {.specials = kChest}});
  level.goal = {GoalKind::GetGem, 100, {{.fields = {.specials = kChest}}}};
  for (uint64_t seed = 0; seed < 50; ++seed) EXPECT_EQ(StartWith(level, {.seed = seed}).collected, 0) << seed;
}

TEST(BoardStart, ATutorialsPiecesOutlastTheFirstSpin) {
  const Piece orange = {.matchFlags = Orange};
  Game game = StartWith(PlainLevel(4, false), {.handedPieces = {{{2, 3}, orange}, {{1, kSlotRow}, orange}}});
  Spin(game);
  EXPECT_EQ(At(game, 2, 3).matchFlags, Orange);
  EXPECT_EQ(game.slots[1].matchFlags, Orange);
  // Columns run from 0 to 5, so a piece handed to slot 6 is an error and is not dropped silently.
  EXPECT_THROW(StartWith(PlainLevel(4, false), {.handedPieces = {{{6, kSlotRow}, orange}}}), Error);
}

TEST(BoardStart, LogsWhatKeepsALevelFromBeingWon) {
  Definition level = PlainLevel(5, false);
  level.name = "Faulty";
  level.goal = {GoalKind::Patterns};
  // The two pieces spawn each other, so the mixes form a ring that the survey has to leave again.
  // Each of the three stones laid from "Wrong" can bring one piece with the icon "Right", which is
  // enough for the 3 that "Driver" counts.
  const Piece wrong = {.specials = kStone, .spawnTypes = {"Right"}};
  const Piece right = {.specials = kStone, .spawnTypes = {"Wrong"}, .icon = "Right"};
  level.mixes = {
      {.name = "Wrong", .elements = {{.piece = wrong}}},
      {.name = "Right", .elements = {{.piece = right}}},
      {.name = "Driver", .events = {{.count = 3, .gemType = {{.fields = {.icon = "Right"}}}, .rearms = true}}}};
  level.initialPatterns = {{.pattern = {Cells{{0, 0}, {1, 0}, {2, 0}}}, .replacePieces = {"Wrong"}}};
  // Empties the log, so that the exact lists below hold only lines of these starts.
  TakeLogLines();
  StartWith(level, {});
  EXPECT_THAT(TakeLogLines(), testing::ElementsAre("fault: Level Faulty has nothing to clear at its start."));
  // The gem replaces the third stone, which leaves two sources for the three pieces awaited.
  level.initialPatterns.push_back({.pattern = {Cells{{2, 0}}}, .replaceByGems = true});
  StartWith(level, {});
  EXPECT_THAT(TakeLogLines(),
              testing::ElementsAre("fault: Level Faulty has only 2 of the 3 pieces that \"Driver\" waits for."));
}

}  // namespace
}  // namespace board

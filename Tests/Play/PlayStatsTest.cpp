/*
 * Lays a board, plays one spin and tallies its events into a fresh report, whose counts are then
 * compared.
 */
#include "Host/Play/PlayStats.h"

#include <gtest/gtest.h>

#include "Tests/Board/Boards.h"

using namespace board;

TEST(PlayStats, CountWhatIsMatchedNotWhatIsMadeOrDropsOut) {
  Game game = Lay(StillLevel(), {"......", "......", "......", "......", "......", "cWG...", "BWPRYO"}, "B.....");
  At(game, 1, 6).specials = ClearKeyColorOnMatch;
  GameReport report;
  Tally(report, Play(game, {0, 6}));
  EXPECT_EQ(game.collected, 4 + 1) << "the chest fell out";
  EXPECT_EQ(report.matches, 1);
  EXPECT_EQ(report.superWilds, 1);
  EXPECT_EQ(report.gems, 3);
}

TEST(PlayStats, TheBestMultiplierIsThatOfTheBonusForSpinsLeft) {
  board::Definition level = StillLevel();
  level.spins = 6;
  // The goal is a single piece, so the first of the six spins reaches it and the others are left
  // for the bonus.
  level.goal = {GoalKind::GetGem, 1, {{.fields = {.matchFlags = Blue}}}};
  Game game = Lay(level, {"......", "......", "......", "......", "......", "......", "BBBGPG"}, "BR....");
  GameReport report;
  Tally(report, Play(game, {0, 6}));
  EXPECT_EQ(report.bestMultiplier, 7);
}

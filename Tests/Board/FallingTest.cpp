/*
 * Lets drawn boards settle and checks where the pieces come to rest: falling straight or aslant,
 * going through portals, rising as elevators, being collected at their end or coming new from a
 * maker. Lay does not move anything, so a board can still be altered before Settle is called.
 * Unless a test fills boardMix or sets up a maker, no new gems come.
 */
#include "Host/Board/Falling.h"

#include <gtest/gtest.h>

#include "Tests/Board/Boards.h"

namespace board {
namespace {

// The board as it is drawn, and after it settled. Nothing new falls in.
TEST(BoardFalling, ComesToRest) {
  struct Case {
    const char* name;
    Rows before;
    Rows after;
    bool aslant = false;
    std::vector<Portal> portals = {};
  };
  // Order is kept on the way: in the first case R, which was below B, still is below it after both
  // crossed the missing square. In the last one R enters the portal first and so ends lowest in
  // column 2, while the cell under the entrance stays empty.
  const Case cases[] = {
      {"over missing squares",
       {"BG....", "R.....", "......", "......", "  ....", "......", "......"},
       {"......", "......", "......", "......", "  ....", "B.....", "RG...."}},
      {"not past what is fixed",
       {"BG....", "s.....", "......", "......", "......", "......", "......"},
       {"B.....", "s.....", "......", "......", "......", "......", ".G...."}},
      {"from the side, where nothing else comes",
       {"#BGPRY", ".GPRYB", "GPRYBG", "PRYBGP", "RYBGPR", "YBGPRY", "BGPRYB"},
       {"#.GPRY", "BGPRYB", "GPRYBG", "PRYBGP", "RYBGPR", "YBGPRY", "BGPRYB"},
       true},
      {"through a portal, not past its entrance",
       {"......", "......", "......", "B.....", "G.....", "R.....", "......"},
       {"......", "......", "......", "......", "..B...", "..G...", "..R..."},
       false,
       {{{0, 5}, {2, 0}}}},
  };
  for (const Case& each : cases) {
    SCOPED_TRACE(each.name);
    Definition level = StillLevel();
    level.gemsMoveDiagonally = each.aslant;
    level.portals = each.portals;
    Game game = Lay(level, each.before, "");
    Settle(game);
    EXPECT_EQ(Picture(game), each.after);
  }
}

TEST(BoardFalling, NewGemsFillWhatIsOpenAbove) {
  Definition level = StillLevel();
  level.boardMix.elements = {{.piece = {.matchFlags = Red}}};
  level.gemsMoveDiagonally = false;
  level.portals = {{{0, 6}, {5, 0}}};
  Game game = Lay(level, {"......", "......", ".s....", "......", "  ....", "......", "......"}, "");
  Settle(game);
  // A missing square does not stop the gems in column 0. The stone in column 1 does, so the cells
  // below it stay empty.
  EXPECT_EQ(Picture(game), (Rows{"RRRRRR", "RRRRRR", "RsRRRR", "R.RRRR", "  RRRR", "R.RRRR", "R.RRRR"}));
}

// Pieces slide back from the exit to the entrance here. They must not go round for ever.
TEST(BoardFalling, APortalUpwardsComesToRest) {
  Definition level = StillLevel();
  level.portals = {{{0, 6}, {5, 0}}};
  Game game = Lay(level, {"......", "......", "......", "......", "......", "GP....", "BRYBGR"}, "");
  Events events;
  // Settle reports to this list, and its length shows how much moved before the board came to
  // rest.
  game.events = &events;
  Settle(game);
  EXPECT_LT(events.size(), 100u);
}

TEST(BoardFalling, ElevatorsRiseOnlyIntoEmptyCells) {
  Definition level = StillLevel();
  level.boardMix.elements = {{.piece = {.matchFlags = Red}}};
  Game game = Lay(level, {"BBBBBB", "BBBBBB", "......", "BBBBBB", "BBBBBB", "BBBBBB", "BBBBBB"}, "");
  // The first has a gem above it and stays. The second has the empty row 2 above it and climbs one
  // cell, before the gems overhead come down into it.
  At(game, 0, 4).specials = At(game, 1, 3).specials = kElevator;
  const uint32_t stuck = At(game, 0, 4).id;
  const uint32_t rising = At(game, 1, 3).id;
  Settle(game);
  EXPECT_EQ(At(game, 0, 4).id, stuck);
  EXPECT_EQ(At(game, 1, 2).id, rising);
  EXPECT_EQ(game.collected, 0);
}

TEST(BoardFalling, CargoCountsAtItsEnd) {
  Definition level = StillLevel();
  level.gemsMoveDiagonally = false;
  level.portals = {{{0, 6}, {2, 0}}};
  level.mixes = {{.name = "Bomb", .elements = {{.piece = {.specials = kSteel}}}}};
  Game game = Lay(level, {"c..B..", "......", "......", "......", "......", "......", "...BcB"}, "");
  Piece& wingedChest = At(game, 4, 6);
  // The coat is in cancelSpecials alone. The specials are still those of a chest, so the picture
  // shows a c.
  wingedChest.cancelSpecials = kWinged;
  At(game, 5, 6).specials = kElevator;
  At(game, 5, 6).spawnTypes = {"Bomb"};
  Settle(game);
  // The first chest only passed the portal at the bottom; the one with a coat waits; the elevator
  // left its bomb behind.
  EXPECT_EQ(game.collected, 2);
  EXPECT_EQ(Picture(game), (Rows{".....#", "......", "......", "......", "......", "...B..", "...Bc."}));
}

// One elevator is the dose of a move; the maker gives gems meanwhile.
TEST(BoardFalling, AFlippedMakerFeedsTheCellAboveIt) {
  Definition level = StillLevel();
  level.gemsMoveDiagonally = false;
  level.mixes = {{.name = "Lift",
                  .elements = {{.piece = {.specials = kElevator}}},
                  .events = {{.eventType = EventType::EmitCount, .count = 1, .newDelay = 1, .reset = true}}},
                 {.name = "Gems", .elements = {{.piece = {.matchFlags = Red}}}}};
  Game game = Lay(level, {"......", "......", "......", "......", "......", "......", "#....."}, "");
  // With FallUp the steel gives out its spawnBelowTypes above itself, at {0, 5}.
  At(game, 0, 6).specials |= FallUp;
  At(game, 0, 6).spawnBelowTypes = {"Gems", "Lift"};
  for (const int elevators : {1, 2}) {
    // The gem from the last round would block the maker, so its cell is opened again.
    At(game, 0, 5) = {};
    Settle(game);
    EXPECT_EQ(game.collected, elevators);
    EXPECT_EQ(Picture(game)[5], "R.....");
    // The one elevator put its mix off by a delay of 1. Counting that down, as between moves, lets
    // the second round have its own.
    CountDownDelays(game);
  }
}

}  // namespace
}  // namespace board

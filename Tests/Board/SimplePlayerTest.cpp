/*
 * Asks BestMove for its choice on boards laid by hand, and plays whole games from seeds. A move is
 * the cell that a slot gem of the same column is played on, and nullopt means there is nothing to
 * play. The expected cells show that the goal, and pieces in its way, outweigh a bigger match.
 */
#include "Host/Board/SimplePlayer.h"

#include <gtest/gtest.h>

#include "Tests/Board/Boards.h"

namespace board {
namespace {

TEST(BoardPlayer, TheSameSeedGivesTheSameGame) {
  const auto level = std::make_shared<const Definition>(PlainLevel(5, true));
  std::vector<int64_t> scores;
  std::vector<Rows> boards;
  // Both games of seed 1 must agree; the game of seed 2 fails a player whose games ignore the
  // seed.
  for (const uint64_t seed : {1, 1, 2}) {
    Game game = NewGame(level, {.seed = seed});
    PlayToTheEnd(game);
    scores.push_back(game.score);
    boards.push_back(Picture(game));
  }
  EXPECT_EQ(scores[0], scores[1]);
  EXPECT_EQ(boards[0], boards[1]);
  EXPECT_NE(boards[0], boards[2]);
}

// Six blues could be had, but the stone beside three reds is what the level asks for.
TEST(BoardPlayer, SeesTheMoveThatWins) {
  Definition level = StillLevel();
  level.goal = {GoalKind::GemsRemain, 0, {{.fields = {.specials = kStone}}}};
  const Rows rows = {"......", "......", "......", "......", "......", "BBB...", "BBRRRs"};
  const Game game = Lay(level, rows, "B..R..");
  EXPECT_EQ(BestMove(game), (Cell{3, 6}));
  EXPECT_EQ(Picture(game), rows);
  EXPECT_EQ(BestMove(Lay(level, rows, "G.....")), std::nullopt);
}

// The five blues score more than the three reds, and the goal asks for neither.
TEST(BoardPlayer, WorksOnWhatStandsInTheWay) {
  struct Case {
    const char* what;
    Piece piece;  // beside the reds
  };
  Piece unlit = PieceOf('s');
  unlit.icon = "Icon_TotemWrong";
  const Case cases[] = {
      {"safe", {.id = 100, .matchFlags = Red, .specials = kSafe, .extraSpawns = 1, .totalSpawns = 3}},
      {"torch", unlit},
      {"bomb", {.id = 100, .matchFlags = Red, .specials = CantCover, .turnsToLoss = 3}},
  };
  Definition level = StillLevel();
  level.goal.filter = {{.fields = {.specials = kChest}}};
  const Game plain = Lay(level, {"......", "......", "......", "......", "B.....", "BB....", "BBRRRs"}, "B..R..");
  // Without a piece beside the reds, column 0 wins, so the switch to column 3 below is due to that
  // piece alone.
  ASSERT_EQ(BestMove(plain)->x, 0);
  for (const Case& each : cases) {
    Game game = plain;
    At(game, 5, 6) = each.piece;
    EXPECT_EQ(BestMove(game), (Cell{3, 6})) << each.what;
  }
}

TEST(BoardPlayer, GivesNoHintWhileABombHasEndedThePlay) {
  Game game = Lay(StillLevel(), {"......", "......", "......", "......", "......", "......", "BBBRRR"}, "B..R..");
  // The blue play misses the bomb, whose count goes from 1 to 0. Slot 3 could still match the
  // reds, so the nullopt comes from the ended play.
  At(game, 5, 6).turnsToLoss = 1;
  Play(game, {0, 6});
  EXPECT_EQ(BestMove(game), std::nullopt);
  Continue(game);
  EXPECT_EQ(BestMove(game), (Cell{3, 6}));
}

}  // namespace
}  // namespace board

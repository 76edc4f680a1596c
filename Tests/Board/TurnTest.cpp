/*
 * Runs the part of a move that belongs to the board: ice, vines, lava and cobwebs spread, gem
 * eaters bite, winged pieces rise, and countdowns and vanishing pieces run down. Most tests lay a
 * board, set flags on single pieces and call TakeTurn, which stands for a move without a match.
 * State carries over from turn to turn in the Game, so a series of calls shows pace, cooldown and
 * limits.
 */
#include "Host/Board/Turn.h"

#include <gtest/gtest.h>

#include <algorithm>

#include "Host/Board/Spins.h"
#include "Host/Board/Tricks.h"
#include "Tests/Board/Boards.h"

namespace board {
namespace {

// What the board does after a move that changed nothing.
Events TakeTurn(Game& game, Taken taken = {}) {
  BeginMove(game);
  // Tells the board what the move is supposed to have removed. It is set between the start of the
  // move and the board's turn, which reads it to decide whether something may spread.
  game.taken = taken;
  // Told gathers the events of both steps. CheckPlays comes last, because the turn can change
  // which plays are left.
  return Told(game, [&] {
    TakeBoardTurn(game);
    CheckPlays(game);
  });
}

TEST(BoardTurn, SpreadingStopsForAMoveThatTookSomeAway) {
  struct Case {
    const char* name;
    Piece source;
    Taken taken;
    bool (*isTaken)(const Piece& piece);
  };
  const Case cases[] = {
      {"an ice maker",
       {.specials = kSteel, .spreadSpecials = kIce},
       {.ice = true},
       [](const Piece& piece) { return piece.iced && piece.HasOneColor(); }},
      {"vines",
       {.matchFlags = Blue, .specials = kVines, .cancelSpecials = kVines},
       {.vines = true},
       [](const Piece& piece) { return piece.cancelSpecials == kVines && piece.HasOneColor(); }},
      {"lava",
       {.specials = kLava},
       {.lava = true},
       [](const Piece& piece) { return piece.specials == kLava && piece.matchFlags == 0; }},
  };
  for (const Case& each : cases) {
    SCOPED_TRACE(each.name);
    Definition level = StillLevel();
    level.gemsMoveDiagonally = false;
    // Only the gem above can be taken: the others are a chest, a torch and a starstone.
    Game game = Lay(level, {"......", "......", "......", "......", "..G...", ".c.s..", "GPBPGP"}, "");
    At(game, 2, 6).specials = kFreeStarstone;
    Piece& source = At(game, 2, 5);
    source = each.source;
    source.id = 1;
    // Counts taken gems over the whole board. The vine and lava sources match their own test and
    // the ice maker doesn't, so the checks compare with the count before and not with fixed
    // numbers.
    const auto count = [&] {
      return std::count_if(
          game.present.begin(), game.present.end(), [&](Cell cell) { return each.isTaken(game.pieces[cell]); });
    };
    const auto before = count();
    TakeTurn(game, each.taken);
    EXPECT_EQ(count(), before);
    TakeTurn(game);
    EXPECT_EQ(count(), before + 1);
    EXPECT_TRUE(each.isTaken(At(game, 2, 4)));
    // The gem just taken has only empty cells around it apart from the source, so nothing more can
    // be taken.
    TakeTurn(game);
    EXPECT_EQ(count(), before + 1);
    EXPECT_EQ(At(game, 1, 5).specials, kChest);
  }
}

TEST(BoardTurn, SpreadingLeavesNewGemsAWayOntoTheBoard) {
  Game game = Lay(StillLevel(), {"lGPGPG", "GPGPGP", "GPGPGP", "PGPGPG", "GPGPGP", "PGPGPG", "GPGPGP"}, "");
  // Taking one gem a move, 40 moves turn 42 cells into 41 of lava. The further moves show that the
  // last gem of the top row is spared for good.
  for (int move = 0; move < 50; ++move) TakeTurn(game);
  const Rows picture = Picture(game);
  EXPECT_EQ(std::ranges::count(picture[0], 'l'), 5);
  for (size_t row = 1; row < picture.size(); ++row) EXPECT_EQ(picture[row], "llllll");
}

TEST(BoardTurn, SpreadingFollowsTheLevelsPace) {
  Definition level = StillLevel();
  level.iceSpeed = {2, 0, 1};
  Game game = Lay(level, {"GPGPGP", "PGPGPG", "GPGPGP", "PGPGPG", "GPGPGP", "PGPGPG", "GPGPGP"}, "");
  At(game, 3, 3).spreadSpecials = kIce;
  std::vector<size_t> gains;
  for (int move = 0; move < 5; ++move) gains.push_back(Of<Changed>(TakeTurn(game)).size());
  // The speeds repeat after their last entry: 2, 0 and 1 for the first three moves, then 2 and 0
  // again.
  EXPECT_EQ(gains, (std::vector<size_t>{2, 0, 1, 2, 0}));
}

TEST(BoardTurn, VinesNeverTakeTheSameGemTwice) {
  Game game = Lay(StillLevel(), {"......", "......", "......", "......", "......", "......", "BG...."}, "");
  At(game, 0, 6).specials = At(game, 0, 6).cancelSpecials = kVines;
  // The mark stays on a gem that vines once held, and it alone stops the vine beside it here.
  At(game, 1, 6).hadVines = true;
  EXPECT_TRUE(Of<Changed>(TakeTurn(game)).empty());
}

TEST(BoardTurn, VinesLeaveAGemAsItWas) {
  Game game = Lay(StillLevel(), {"......", "......", "......", "......", "......", "......", "BG...."}, "");
  At(game, 0, 6).specials = At(game, 0, 6).cancelSpecials = kVines;
  At(game, 1, 6).specials = CantCover;  // as a key has it, which would open nothing when a gem covered it
  TakeTurn(game);
  ASSERT_EQ(At(game, 1, 6).specials, kVines);
  // Hitting the vines frees the gem instead of removing it, and its flags from before must come
  // back.
  UseTrick(game, Trick::GemSwipe, {{1, 6}});
  EXPECT_EQ(At(game, 1, 6).specials, CantCover);
}

// Lava keeps the icon, countdown and floor bomb of the gem; where nothing is left to take it grows stronger.
TEST(BoardTurn, MultiLavaGrowsWhenItIsShutIn) {
  Game game = Lay(StillLevel(), {"......", "......", "......", "......", "......", "......", "lG...."}, "");
  At(game, 0, 6).specials |= Valuable;
  At(game, 1, 6).icon = "Icon_Marked";
  At(game, 1, 6).specials = ExplodeAtBottom;
  // High enough to outlast the test: seven turns bring it from 9 to 2, so no bomb ends the game
  // meanwhile.
  At(game, 1, 6).turnsToLoss = 9;
  TakeTurn(game);
  EXPECT_EQ(At(game, 1, 6).specials, kLava | Valuable | ExplodeAtBottom);
  EXPECT_EQ(At(game, 1, 6).icon, Name("Icon_Marked"));
  EXPECT_EQ(At(game, 1, 6).turnsToLoss, 8);
  for (int i = 0; i < 6; ++i) TakeTurn(game);
  // Six turns add only four extra hits to the two pieces together, so the growth has a limit.
  EXPECT_EQ(At(game, 0, 6).extraHits + At(game, 1, 6).extraHits, 4);
}

TEST(BoardTurn, CobwebsKeepOutOfDeadZones) {
  Definition level = StillLevel();
  level.coverageSpreads = true;
  // The web starts on a cell that is itself in the dead zone. The zone only keeps new webs out and
  // doesn't clear the one laid there.
  level.initialPatterns = {{.pattern = {Cells{{0, 0}}}, .matchRequirement = 1},
                           {.pattern = {Cells{{0, 0}, {1, 0}}}, .spreadingPatternsDeadzones = true}};
  Game game = Lay(level, {"BG....", "#.....", "PG....", "......", "......", "......", "......"}, "");
  TakeTurn(game);
  // The cell to the right is in the dead zone and the one below holds steel, so the web has
  // nowhere to go.
  EXPECT_EQ(game.coverage[Cell(1, 0)].needed + game.coverage[Cell(0, 1)].needed, 0);
  At(game, 0, 1) = PieceOf('B');
  // The gem now in place of the steel could be covered, but webs rest after a move that took some
  // away. The next turn covers it.
  TakeTurn(game, {.coverage = true});
  EXPECT_EQ(game.coverage[Cell(0, 1)].needed, 0);
  TakeTurn(game);
  EXPECT_EQ(game.coverage[Cell(0, 1)].needed, 1);
}

// Which eater bites in which move. The second opens one move later; both rest for one move.
TEST(BoardTurn, GemEatersTakeTurns) {
  Definition level = StillLevel();
  level.gemsMoveDiagonally = false;
  level.goal = {GoalKind::EatGem, 100, {{.fields = {.matchFlags = Blue}}}};
  for (int x : {0, 1, 2}) {
    level.initialPatterns.push_back(
        {.pattern = {Cells{{x, 6}}}, .gemEater = true, .gemEaterCooldown = 1, .gemEaterDelay = x == 1 ? 1 : 0});
  }
  Game game = Lay(level, {"BG....", "BB....", "BB....", "BB....", "BB....", "BB....", "BBs..."}, "");
  std::vector<std::string> bites;
  for (int move = 0; move < 4; ++move) {
    std::string cells;
    for (const Bitten& bitten : Of<Bitten>(TakeTurn(game))) {
      // The digit is the eater's column, and a minus means that it got nothing.
      cells += std::to_string(bitten.cell.x) + (bitten.piece ? "" : "-");
    }
    bites.push_back(cells);
  }
  // The eater in column 2 sits under a stone and snaps in vain in every move, since only a real
  // bite makes an eater rest. The other two alternate, one blue a move, which makes the 4 eaten.
  EXPECT_EQ(bites, (std::vector<std::string>{"02-", "12-", "02-", "12-"}));
  EXPECT_EQ(game.eaten, 4);
}

TEST(BoardTurn, WingedPiecesRiseOneCellAMove) {
  Definition level = StillLevel();
  level.gemsMoveDiagonally = false;
  Game game = Lay(level, {"......", "......", "......", "......", "#P....", "BG....", "GPGPGP"}, "");
  // The two winged pieces in column 1 lie one above the other. The upper one must change places
  // first, or the lower one would push it down instead of following it.
  At(game, 0, 5).specials = At(game, 1, 6).specials = At(game, 1, 5).specials = kWinged;
  TakeTurn(game);
  // One waits below steel, one flew up, and the one below it followed.
  EXPECT_EQ(Picture(game), (Rows{"......", "......", "......", "......", "#G....", "BP....", "GPGPGP"}));
  TakeTurn(game);
  EXPECT_EQ(At(game, 1, 4).matchFlags, Green) << "nothing to change places with: it fell back";
}

TEST(BoardTurn, CountdownsEndTheGameUnlessTheGoalIsMet) {
  for (const bool isMet : {false, true}) {
    Definition level = StillLevel();
    level.goal = {GoalKind::GetGem, 1};
    Game game = Lay(level, {"......", "......", "......", "......", "......", "......", "BG...."}, "");
    At(game, 0, 6).turnsToLoss = 2;
    TakeTurn(game);
    EXPECT_EQ(game.phase, Phase::Playing);
    game.collected = isMet ? 1 : 0;
    const Events events = TakeTurn(game);
    EXPECT_EQ(game.won, isMet);
    // With the goal met the bomb no longer matters, and -1 says that there is none; otherwise 0
    // names the one that went off.
    EXPECT_EQ(Of<PhaseChanged>(events)[0].soonestBomb, isMet ? -1 : 0);
    if (isMet) continue;
    Continue(game);
    EXPECT_EQ(game.phase, Phase::Playing);
    // Continuing sets the bomb that went off to 5, or it would end the game again at once.
    EXPECT_EQ(At(game, 0, 6).turnsToLoss, 5);
  }
}

TEST(BoardTurn, AFloorBombCountsFromTheFloor) {
  Definition level = StillLevel();
  level.gemsMoveDiagonally = false;
  Game game = Lay(level, {"......", "......", "......", "......", "......", "G.....", "B....."}, "");
  At(game, 0, 5).specials = ExplodeAtBottom | CantCover;
  TakeTurn(game);
  // Takes the support away, so that the bomb drops to the floor and its countdown can begin.
  At(game, 0, 6) = {};
  std::vector<int> turns;
  while (game.phase == Phase::Playing) {
    for (const CountedDown& counted : Of<CountedDown>(TakeTurn(game))) turns.push_back(counted.turns);
  }
  // The count begins with 3 although a turn was already spent one cell above the floor, so the
  // time up there costs nothing.
  EXPECT_EQ(turns, (std::vector{3, 2, 1, 0}));
  EXPECT_EQ(game.moves, 6);
}

TEST(BoardTurn, AFloorBombArmedBetweenMovesCountsWithTheNextOne) {
  Game game = Lay(StillLevel(), {"......", "......", "......", "......", "......", "G.....", "B....."}, "");
  At(game, 0, 5).specials = ExplodeAtBottom | CantCover;
  // The hammer removes the gem below, and the bomb lands and is armed without a move. The next
  // turn then counts it down at once.
  EXPECT_EQ(Of<Armed>(UseTrick(game, Trick::Hammer, {{0, 6}})).size(), 1u);
  EXPECT_EQ(Of<CountedDown>(TakeTurn(game)).at(0).turns, 3);
}

TEST(BoardTurn, WingedPiecesPassMissingSquares) {
  Game game = Lay(StillLevel(), {"......", "......", "......", "......", "G.....", "      ", "B....."}, "");
  At(game, 0, 6).specials = kWinged;
  TakeTurn(game);
  // The blank row is made of missing squares, not empty ones. The piece changes places with the G
  // two rows up, as if they were neighbours.
  EXPECT_EQ(At(game, 0, 4).specials, kWinged);
}

TEST(BoardTurn, ATornadoTakesItsPieceUncounted) {
  Game game = Lay(StillLevel(), {"......", "......", "......", "......", "......", "c.....", "ss...."}, "");
  At(game, 0, 5).turnsToVanish = 2;
  // Gives the chest something to leave behind when it is opened. Vanishing is no opening, so its
  // cell has to end up empty.
  At(game, 0, 5).spawnTypes = {Definition::kReelDefaultMix};
  EXPECT_TRUE(Of<Vanished>(TakeTurn(game)).empty());
  EXPECT_EQ(Of<Vanished>(TakeTurn(game)).size(), 1u);
  EXPECT_EQ(game.collected, 0);
  // The stones kept the chest off the floor, so it could not have been collected before its time
  // ran out.
  EXPECT_EQ(Picture(game)[5] + Picture(game)[6], "......ss....");
}

}  // namespace
}  // namespace board

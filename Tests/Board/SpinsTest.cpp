/*
 * Lays small boards and slots, then spins or plays and reads the returned events together with the
 * game's state. A slot gem covers a cell of its own column and needs three of a color, so most
 * layouts are built to leave a known number of slots playable. The cases cover when a spin is
 * free, what it may bring to help, and how a game runs out of spins and goes on.
 */
#include "Host/Board/Spins.h"

#include <gtest/gtest.h>

#include "Host/Board/Plays.h"
#include "Host/Board/Tricks.h"
#include "Tests/Board/Boards.h"

namespace board {
namespace {

// No two neighbours in the upper rows share a color. When the blue floor goes, they drop without a
// second match, so a play of blue gives exactly one Match.
const Rows kBlueFloor = {"......", "......", "......", "......", "GPGPGP", "PGPGPG", "BBBBBB"};

// What follows when the last gem that can be played has been played.
TEST(BoardSpins, AreFreeWhenEveryGemWasPlayed) {
  struct Case {
    const char* name;
    std::string slots;
    int savers;
    bool vanishes;  // the second gem
    bool isFree;
  };
  const Case cases[] = {
      {"all played", "B.....", 0, false, true},
      {"one left", "BR....", 0, false, false},
      {"one left, and a saver", "BR....", 1, false, true},
      {"two left, and a saver", "BRR...", 1, false, false},
      {"one vanished", "BR....", 0, true, false},
      {"one vanished, and a saver", "BR....", 1, true, false},
  };
  for (const Case& each : cases) {
    SCOPED_TRACE(each.name);
    Definition level = StillLevel();
    level.spins = 3;
    Game game = Lay(level, kBlueFloor, each.slots);
    game.spinSavers = each.savers;
    // The red gem vanishes with this very move. The slots are then empty, but since it was not
    // played, the spin is not free even with a saver.
    if (each.vanishes) game.slots[1].turnsToVanish = 1;
    const Events events = Play(game, {0, 6});
    ASSERT_EQ(Of<Match>(events).size(), 1u);
    EXPECT_EQ(Of<Spun>(events).size(), each.isFree ? 1u : 0u);
    EXPECT_EQ(game.multiplier, each.isFree ? 2 : 1);
    // Holds in every case: a free spin costs nothing, and otherwise no spin is taken.
    EXPECT_EQ(game.spinsLeft, 3);
  }
}

TEST(BoardSpins, AreNotInVainTwiceInARow) {
  Definition level = StillLevel();
  // The board has no green, so a spin of greens can't be played, and the weight makes blue all but
  // impossible by chance. The one playable slot after the second spin must therefore come from the
  // help against a second spin in vain.
  level.reelMix.elements = {{.weight = 1e6, .piece = {.matchFlags = Green}}, {.piece = {.matchFlags = Blue}}};
  Game game = Lay(level, {"......", "......", "......", "......", "RPRPRP", "PRPRPR", "BBBBBB"}, "");
  Spin(game);
  EXPECT_EQ(PlayableSlots(game), 0);
  Spin(game);
  EXPECT_EQ(PlayableSlots(game), 1);
}

TEST(BoardSpins, TurnAGemWildWhereNoColorOfTheSlotsHelps) {
  Definition level = StillLevel();
  // Covering the G between the two blues would take a blue, and the checkered rows would take red
  // or purple. The slots know only green, and the board has a single one, so just a wild can help.
  level.reelMix.elements = {{.piece = {.matchFlags = Green}}};
  Game game = Lay(level, {"......", "......", "......", "......", "RPRPRP", "PRPRPR", "BGBPRP"}, "");
  Spin(game);
  const Events events = Spin(game);
  EXPECT_EQ(PlayableSlots(game), 1);
  ASSERT_EQ(Of<Changed>(events).size(), 1u);
  EXPECT_EQ(Of<Changed>(events)[0].piece.matchFlags, kWild);
}

// Only from the mix that fills the slots.
TEST(BoardSpins, BringNoColorThatTheSlotsNeverHave) {
  Definition level = StillLevel();
  level.mixes = {{.name = "Greens", .elements = {{.piece = {.matchFlags = Green}}}}};
  level.reelMixes = {"Greens"};
  Game game = Lay(level, {"......", "......", "......", "......", "RPRPRP", "PRPRPR", "BBBBBB"}, "");
  Spin(game);
  Spin(game);
  // A blue would match the floor, but the mix has none. An empty slot passes too, while a blue or
  // a wild would fail.
  for (const Piece& gem : game.slots) EXPECT_TRUE(!gem || gem.matchFlags == Green);
}

TEST(BoardSpins, TheLastOneAsksForMore) {
  Definition level = StillLevel();
  level.spins = 1;
  level.goal = {GoalKind::GetGem, 12};
  Game game = Lay(level, Rows(7, "......"), "");
  // Two short of the 12 counts as a near miss.
  game.collected = 10;
  const Events last = Spin(game);
  ASSERT_EQ(Of<PhaseChanged>(last).size(), 1u);
  EXPECT_EQ(Of<PhaseChanged>(last)[0].phase, Phase::OutOfSpins);
  EXPECT_TRUE(Of<PhaseChanged>(last)[0].nearMiss);
  EXPECT_FALSE(IsContinueOfUse(game));  // on an empty board
  EXPECT_EQ(Of<Refused>(Spin(game)).size(), 1u);
  Continue(game);
  EXPECT_EQ(game.phase, Phase::Playing);
  EXPECT_EQ(game.spinsLeft, 5);
  // Refused because the game is being played again; the first Continue has already raised the
  // spins from 0 to 5.
  EXPECT_EQ(Of<Refused>(Continue(game)).size(), 1u);
  Finish(game);
  EXPECT_EQ(game.phase, Phase::Over);
  EXPECT_FALSE(game.won);
}

TEST(BoardSpins, OfALevelWithoutLimitNeverEndAndPayNoBonus) {
  Definition level = StillLevel();
  level.spins = kEndlessSpins;
  level.goal = {GoalKind::GetGem, 3};
  Game game = Lay(level, Rows(7, "......"), "");
  for (int spin = 0; spin < 100; ++spin) EXPECT_EQ(Of<Spun>(Spin(game)).size(), 1u);
  EXPECT_EQ(game.phase, Phase::Playing);
  EXPECT_TRUE(CanGoOn(game));
  // The three blues meet the goal of 3, so the play wins while the spins are still endless, and no
  // multiplier may change for spins left over.
  for (const int x : {0, 1, 2}) At(game, x, 6) = PieceOf('B');
  Deal(game, "B.....");
  EXPECT_TRUE(Of<MultiplierChanged>(Play(game, {0, 6})).empty());
  EXPECT_TRUE(game.won);
}

// Only the red gem, once it lies between the blue ones, can be played on.
TEST(BoardSpins, NeedNotBeTakenWhereNoneBringsAPlay) {
  Definition level = StillLevel();
  level.gemsMoveDiagonally = false;
  // The red gem rests on the stone, and without diagonal moves it can't slide off. Once the hammer
  // takes the stone, it drops between the blues, where a blue gem can cover it and make three.
  Game game = Lay(level, {"......", "......", "......", "......", "......", ".R....", "BsB..."}, "");
  const int spins = game.spinsLeft;
  ASSERT_FALSE(CanGoOn(game));
  ForgoSpins(game);
  EXPECT_EQ(game.phase, Phase::OutOfSpins);
  EXPECT_FALSE(IsOfUse(game, Trick::SpinNow));
  EXPECT_FALSE(IsOfUse(game, Trick::SuperMatch));
  EXPECT_TRUE(IsOfUse(game, Trick::Hammer));
  UseTrick(game, Trick::Hammer, {{1, 6}});
  EXPECT_EQ(game.phase, Phase::Playing);
  // ForgoSpins changed the phase but spent nothing, so the spins are all there when play resumes.
  EXPECT_EQ(game.spinsLeft, spins);
  EXPECT_TRUE(CanGoOn(game));
}

TEST(BoardSpins, TheButtonStaysAwayWhileThereIsAPlay) {
  Game game = Lay(StillLevel(), kBlueFloor, "B.....");
  EXPECT_EQ(Of<Refused>(Spin(game))[0].reason, Refusal::PlayLeft);
  EXPECT_TRUE(game.slots[0]);
}

}  // namespace
}  // namespace board

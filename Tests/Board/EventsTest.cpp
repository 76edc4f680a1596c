/*
 * Builds sixty crowded levels from seeds, with obstacles, coats, lasers, portals, timed pieces and
 * spreading coverage, hands each game to PlayAndFollow and expects it to be over afterwards. One
 * seed makes both the level and its game, and the trace names it, so a failure can be repeated
 * from that number. The loop ends at the first seed that fails.
 */
#include <gtest/gtest.h>

#include "Tests/Board/Boards.h"
#include "Tests/Board/Follower.h"

namespace board {
namespace {

// Something of everything.
Definition BusyLevel(uint64_t seed) {
  Random random(seed);
  Definition level = PlainLevel(4, true);
  level.spins = 8;
  // Braces fix the order of the two draws, x before y. Spots may coincide, so a later change can
  // fall on the cell of an earlier one or on the missing square.
  const auto spot = [&] { return Pattern{Cells{{random.Below(7), random.Below(8)}}}; };
  const auto change = [&](PieceFields piece) { level.initialPatterns.push_back({.pattern = spot(), .piece = piece}); };
  level.missingSquares = spot();
  level.reelMix.elements.push_back({.piece = {.specials = StealOnCover | SinglePieceMove}});
  level.portals = {{{0, 7}, {6, 0}}};
  // Driver has no elements. It is there for its event, which sets off the pattern Wing and so
  // brings winged pieces to {3, 3}.
  level.mixes = {
      {.name = "Chest", .elements = {{.piece = {.specials = kChest}}}},
      {.name = "Lift", .elements = {{.piece = {.specials = kElevator}}}},
      {.name = "Laser",
       .elements = {{.anyOneMatchFlag = true,
                     .piece = {.matchFlags = 15, .specials = kLaser | HorizontalSplash, .spawnTypes = {"Laser"}}}}},
      {.name = "Bombs",
       .elements = {{.piece = {.matchFlags = Red, .turnsToLoss = 20}},
                    {.piece = {.matchFlags = Blue, .specials = AreaSplash}}}},
      {.name = "Winged",
       .elements = {{.piece = {.matchFlags = Green, .specials = kWinged, .cancelSpecials = kWinged}}}},
      {.name = "Driver",
       .delay = -1,
       .events = {{.eventType = EventType::GetGem, .patterns = {"Wing"}, .cooldown = 2}}},
  };
  level.namedPatterns = {
      {.entryName = "Wing", .pattern = {Cells{{3, 3}}}, .replacePieces = {"Winged"}},
      {.entryName = "Clear", .pattern = {Cells::Row(4)}, .clearPieces = true, .matchRequirement = 1}};
  for (int i = 0; i < 3; ++i) {
    change({.matchFlags = 0, .specials = kStone, .spawnTypes = Names{"Chest"}});
    // The jails of the three rounds have 0, 1 and 2 extra hits.
    change({.specials = kJail, .cancelSpecials = kJail, .extraHits = i});
    change({.spreadSpecials = kIce});
    change({.specials = kVines, .cancelSpecials = kVines});
  }
  change({.matchFlags = 0, .specials = kLava});
  change({.matchFlags = 0, .specials = kSteel, .spawnBelowTypes = Names{"Bombs", "Lift"}});
  change({.matchFlags = 0, .specials = kStone, .matchPatterns = Names{"Clear"}});
  change({.matchFlags = 0, .specials = kLockedGift, .spawnTypes = Names{"Chest"}, .extraHits = 1});
  change({.specials = Valuable | CantCover, .turnsToVanish = 4});
  change({.matchFlags = 0, .specials = ExplodeAtBottom | CantCover});
  // All spots come from one generator, so a change put in further up moves those drawn after it,
  // for every seed.
  level.initialPatterns.push_back({.pattern = spot(), .replacePieces = {"Laser"}});
  level.initialPatterns.push_back({.pattern = spot(), .gemEater = true, .gemEaterCooldown = 1});
  level.initialPatterns.push_back({.pattern = {Cells::Row(2)}, .matchRequirement = 2});
  level.coverageSpreads = true;
  level.goal = {GoalKind::GetGem, 40, {{.fields = {.matchFlags = Blue}}}};
  return level;
}

TEST(BoardEvents, TellEverythingThatAViewNeeds) {
  for (uint64_t seed = 0; seed < 60 && !HasFailure(); ++seed) {
    SCOPED_TRACE(seed);
    Game game = NewGame(std::make_shared<const Definition>(BusyLevel(seed)), {.seed = seed});
    game.spinSavers = 2;
    PlayAndFollow(game, 1000);
    EXPECT_EQ(game.phase, Phase::Over);
  }
}

}  // namespace
}  // namespace board

/*
 * Checks how mixes deliver pieces and how their events switch mixes, count and lay patterns. Some
 * tests start a whole game and read its first fill or its slots; others lay a board, run single
 * passes of events and watch eventsCounted. In the definitions here a delay of 0 lets a mix
 * deliver and -1 switches it off, though its events still run. A list of cooldowns has one value
 * for each event of the mix, where 0 means ready and -1 out of use.
 */
#include "Host/Board/Mixes.h"

#include <gmock/gmock.h>

#include <algorithm>
#include <cctype>

#include "Host/Board/Falling.h"
#include "Host/Core/Log.h"
#include "Tests/Board/Boards.h"

namespace board {
namespace {

const Rows kEmptyBoard(7, "......");

// An event that fires once the mix has delivered so many pieces. Without a target it sets the
// delay of its own mix.
MixEvent AfterPieces(int count, int newDelay, Name targetMix, bool reset) {
  return {
      .eventType = EventType::EmitCount, .count = count, .newDelay = newDelay, .targetMix = targetMix, .reset = reset};
}

TEST(BoardMixes, HandOverInARing) {
  Definition level = StillLevel();
  std::vector<Name> ring;
  for (int i = 0; i < 5; ++i) ring.push_back("Alternator" + std::to_string(i));
  // Each mix delivers one piece, switches itself off and the next one on; the remainder leads the
  // last back to the first. The fill goes along the rows from the top: B, G, P, R, Y and another B
  // make the first row, so the second starts with G. A mix has to be ready again five pieces
  // later, hence the reset.
  for (int i = 0; i < 5; ++i) {
    level.mixes.push_back({.name = ring[i],
                           .elements = {{.piece = {.matchFlags = 1u << i}}},
                           .delay = i == 0 ? 0 : -1,
                           .events = {AfterPieces(1, -1, {}, false), AfterPieces(1, 0, ring[(i + 1) % 5], true)}});
  }
  level.boardMixes = Names(ring);
  const Game game = NewGame(std::make_shared<const Definition>(level), {});
  EXPECT_EQ(Picture(game), (Rows{"BGPRYB", "GPRYBG", "PRYBGP", "RYBGPR", "YBGPRY", "BGPRYB", "GPRYBG"}));
}

// Each of its pieces brings two more.
TEST(BoardMixes, AnAvalancheOfPiecesIsStoppedAndTold) {
  Definition level = StillLevel();
  level.name = "Avalanche";
  MixEvent event = AfterPieces(1, 0, {}, false);
  event.patterns = {"Two"};
  level.mixes = {{.name = "Stones", .elements = {{.piece = {.specials = kStone}}}, .events = {event}}};
  level.namedPatterns = {
      {.entryName = "Two", .pattern = {Cells{{0, 0}, {1, 0}}}, .replacePieces = {"Stones"}, .addPieces = true}};
  level.initialPatterns = {{.pattern = {Cells{{5, 0}}}, .replacePieces = {"Stones"}, .addPieces = true}};
  // Drops the lines that earlier code logged, so that the next call returns those of this game
  // alone.
  TakeLogLines();
  const Game game = NewGame(std::make_shared<const Definition>(level), {});
  EXPECT_THAT(TakeLogLines(), testing::ElementsAre(testing::HasSubstr("Avalanche never comes to rest")));
  EXPECT_TRUE(game.waitingPatterns.empty());
}

// Six wild gems, then three spins without any. The chain of events winds itself up again.
TEST(BoardMixes, PauseForSomeSpins) {
  const auto spin = [](std::vector<int> cooldowns) {
    return MixEvent{.eventType = EventType::Spin, .setCooldowns = std::move(cooldowns)};
  };
  Definition level = StillLevel();
  MixEvent off = AfterPieces(6, -1, {}, true);
  // Only the first event is armed at the start. After six wilds it switches the mix off and gives
  // the second a cooldown of 1. That 1 is handed on from event to event, spin by spin, until the
  // last switches the mix on and leaves the cooldowns as they were at the start.
  off.setCooldowns = {0, 1, -1, -1};
  MixEvent on = spin({0, -1, -1, -1});
  on.newDelay = 0;
  level.mixes = {{.name = "Wilds",
                  .elements = {{.piece = {.matchFlags = kWild}}},
                  .events = {off, spin({0, -1, 1, -1}), spin({0, -1, -1, 1}), on},
                  .cooldowns = {0, -1, -1, -1}},
                 {.name = "Gems", .elements = {{.piece = {.matchFlags = Blue}}}}};
  level.reelMixes = {"Wilds", "Gems"};
  level.spins = 9;
  Game game = NewGame(std::make_shared<const Definition>(level), {});
  std::vector<int> wilds;
  for (int i = 0; i < 9; ++i) {
    const std::array slots = Of<Spun>(Spin(game))[0].slots;
    wilds.push_back(static_cast<int>(std::ranges::count(slots, kWild, &Piece::matchFlags)));
  }
  EXPECT_EQ(wilds, (std::vector{6, 0, 0, 0, 6, 0, 0, 0, 6}));
}

// Passes after moves (m) and spins (s); a capital where the event fires.
TEST(BoardMixes, CooldownsWearOffByTheirOwnClock) {
  struct Case {
    EventType type;
    int cooldown;
    std::string passes;
  };
  // Once fired, a getGem event with 2 lets two moves pass and fires on the third, whatever spins
  // lie between. A population event with 3 waits for three spins and ignores the moves. With -1 it
  // fires once, with 0 at every pass.
  const Case cases[] = {
      {EventType::GetGem, 2, "MsssmmMssmm"},
      {EventType::Population, 3, "MmmmsssMmsss"},
      {EventType::Population, -1, "Mmmssss"},
      {EventType::Population, 0, "MMSS"},
  };
  for (const Case& each : cases) {
    Definition level = StillLevel();
    level.mixes = {{.name = "Driver",
                    .delay = -1,
                    .events = {{.eventType = each.type,
                                .count = 1,
                                .gemType = {{.fields = {.specials = kStone}}},
                                .incrementGoal = true,
                                .cooldown = each.cooldown}}}};
    Game game = Lay(level, kEmptyBoard, "");
    At(game, 2, 2) = PieceOf('s');
    std::string passes;
    // The expected string is the script too: the letter picks the pass, and its capital is only
    // compared at the end. Every move notes a fresh hit, as getGem needs one to count; the stone
    // at (2, 2) keeps the population's condition true.
    for (const char pass : each.passes) {
      const bool isMove = std::tolower(pass) == 'm';
      if (isMove) NoteHit(game, PieceOf('s'), {});
      const int before = game.eventsCounted;
      RunMixEvents(game, isMove ? EventPass::Move : EventPass::Spin);
      const char letter = isMove ? 'm' : 's';
      passes += static_cast<char>(game.eventsCounted > before ? std::toupper(letter) : letter);
    }
    EXPECT_EQ(passes, each.passes);
  }
}

// A chest may reach the bottom in the board's own turn, after the pass of its move.
TEST(BoardMixes, WhatIsCollectedLateWaitsForTheNextMove) {
  Definition level = StillLevel();
  level.mixes = {{.name = "Driver", .events = {{.eventType = EventType::GetGem, .incrementGoal = true}}}};
  Game game = Lay(level, kEmptyBoard, "");
  NoteHit(game, PieceOf('c'), {});
  RunMixEvents(game, EventPass::Spin);
  EXPECT_EQ(game.eventsCounted, 0);
  RunMixEvents(game, EventPass::Move);
  EXPECT_EQ(game.eventsCounted, 1);
}

// Two groups of totems, and a third one that comes when both are solved, whichever was first. The
// conditions of a pass see the board as it was before any group was taken away.
TEST(BoardMixes, AnEventSeesTheBoardOfTheBeginning) {
  const auto right = [](const char* icon) { return Filters{{.fields = {.icon = Name(icon)}}}; };
  // The first event removes the driver's own group, disarms itself and arms the second, which
  // waits for the other group. If group 1 is solved first, driver 1 waits for R2, and the pass
  // that removes R2 still lets it see both totems and add the third. Driver 2 arms its second
  // event only then, when R1 is gone.
  const auto driver = [&](const char* own, int count, const char* other, int otherCount, const char* remove) {
    return std::vector<MixEvent>{
        {.count = count, .gemType = right(own), .patterns = {remove}, .incrementGoal = true, .setCooldowns = {-1, 0}},
        {.count = otherCount, .gemType = right(other), .patterns = {"Add3"}, .cooldown = -1}};
  };
  Definition level = StillLevel();
  level.mixes = {{.name = "1", .events = driver("R1", 4, "R2", 2, "Remove1"), .cooldowns = {0, -1}},
                 {.name = "2", .events = driver("R2", 2, "R1", 4, "Remove2"), .cooldowns = {0, -1}},
                 {.name = "Stone", .elements = {{.piece = {.specials = kStone}}}}};
  const Pattern board = {Cells::Rectangle(6, 7)};
  level.namedPatterns = {
      {.entryName = "Remove1", .pattern = board, .filter = right("R1"), .clearPieces = true},
      {.entryName = "Remove2", .pattern = board, .filter = right("R2"), .clearPieces = true},
      {.entryName = "Add3",
       .pattern = {Cells{{3, 3}}},
       .replacePieces = {"Stone"},
       .addPieces = true,
       .piece = {.icon = "R3"}}};
  for (const std::vector<int>& order : {std::vector{1, 2}, std::vector{2, 1}}) {
    Game game = Lay(level, {"ssss..", "ss....", "......", "......", "......", "......", "......"}, "");
    for (const int group : order) {
      EXPECT_FALSE(At(game, 3, 3));
      const Name icon = group == 1 ? "R1" : "R2";
      for (int x = 0; x < (group == 1 ? 4 : 2); ++x) At(game, x, group - 1).icon = icon;
      SettleAndRunEvents(game, EventPass::Move);
    }
    EXPECT_EQ(At(game, 3, 3).icon, Name("R3"));
    EXPECT_EQ(Picture(game)[0] + Picture(game)[1], "............");
    // The two removals count towards the goal, the added piece doesn't.
    EXPECT_EQ(game.eventsCounted, 2);
  }
}

TEST(BoardMixes, ADriverThatRearmsFiresOnceForEachRound) {
  Definition level = StillLevel();
  level.mixes = {{.name = "Driver",
                  .events = {{.count = 1,
                              .gemType = {{.fields = {.specials = kStone}}},
                              .incrementGoal = true,
                              .cooldown = -1,
                              .rearms = true}}}};
  Game game = Lay(level, kEmptyBoard, "");
  std::vector<int> counted;
  // With a cooldown of -1 alone the event would fire once for good. The pass that finds no stone
  // arms it again, so the fourth pass fires.
  for (const bool isThere : {true, true, false, true}) {
    At(game, 2, 2) = isThere ? PieceOf('s') : Piece();
    RunMixEvents(game, EventPass::Move);
    counted.push_back(game.eventsCounted);
  }
  EXPECT_EQ(counted, (std::vector{1, 1, 1, 2}));
}

TEST(BoardMixes, AMakerServesAMeasuredDoseFirst) {
  Definition level = StillLevel();
  const auto mix = [](const char* name, Colors color, double weight) {
    return Mix{.name = name, .elements = {{.weight = weight, .piece = {.matchFlags = color}}}};
  };
  level.mixes = {mix("Blues", Blue, 3), mix("Reds", Red, 1), mix("Dose", Green, 1)};
  // The dose is two pieces, after which its mix is off. The other two then share the draws by
  // weight, 3 to 1: about 3000 of 4000 are blue, and the tolerance of 150 is more than five
  // standard deviations of about 27.
  level.mixes[2].events = {AfterPieces(2, -1, {}, true)};
  Game game = Lay(level, kEmptyBoard, "");
  const Piece maker = {.spawnBelowTypes = {"Nothing", "Blues", "Reds", "Dose"}};
  EXPECT_EQ(DrawFromMaker(game, maker).matchFlags, Green);
  EXPECT_EQ(DrawFromMaker(game, maker).matchFlags, Green);
  int blues = 0;
  for (int i = 0; i < 4000; ++i) blues += DrawFromMaker(game, maker).matchFlags == Blue;
  EXPECT_NEAR(blues, 3000, 150);
}

TEST(BoardMixes, AnUnshuffledMixFillsTheFirstSlots) {
  Definition level = StillLevel();
  const auto first = [](const char* name, Colors color) {
    return Mix{.name = name,
               .elements = {{.piece = {.matchFlags = color}}},
               .events = {AfterPieces(1, -1, {}, true)},
               .shuffle = false};
  };
  level.mixes = {first("1", Red), first("2", Green)};
  level.reelMix.elements = {{.piece = {.matchFlags = Blue}}};
  level.reelMixes = {"1", "2", Definition::kReelDefaultMix};
  // The missing reel stays empty, which reads as 0, and uses up no piece: red (8) goes to column
  // 0, green (2) to column 2, and blue (1) fills the rest.
  level.missingReels = {Cells{{1, 0}}};
  Game game = NewGame(std::make_shared<const Definition>(level), {});
  Spin(game);
  std::string slots;
  for (int x = 0; x < 6; ++x) slots += std::to_string(game.slots[x].matchFlags);
  EXPECT_EQ(slots, "802111");
}

}  // namespace
}  // namespace board

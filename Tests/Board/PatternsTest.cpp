/*
 * Checks what pattern entries do to the cells they name, be it by name in the middle of a game or
 * at its start. Several tests lay a board, apply an entry and compare the letters of the board;
 * others go down to SetFields and the rules for one piece laid over another. Regular placements
 * are checked by counting the chests that come with each spin.
 */
#include "Host/Board/Patterns.h"

#include <gtest/gtest.h>

#include <algorithm>

#include "Host/Board/Spins.h"
#include "Tests/Board/Boards.h"

namespace board {
namespace {

// What an entry makes of a gem, of a chest and of an empty cell.
TEST(BoardPatterns, EntriesActOnTheirCells) {
  struct Case {
    const char* name;
    PatternEntry entry;
    std::string after;
  };
  const Filters plain = {{.fields = {.specials = 0}}};
  // The chest withstands every entry but the one whose filter asks for it, and the empty cell is
  // filled only with addPieces. Clearing wins over adding. A mix that is off or unknown is passed
  // over as a replacement, and if none is left the gem stays.
  const Case cases[] = {
      {"change", {.piece = {.matchFlags = Red}}, "Rc."},
      {"replace", {.replacePieces = {"Off", "Stones"}}, "sc."},
      {"replace by nothing that is on", {.replacePieces = {"Off", "Unknown"}}, "Bc."},
      {"clear", {.clearPieces = true}, ".c."},
      {"replace and add", {.replacePieces = {"Stones"}, .addPieces = true}, "scs"},
      {"add changed gems", {.addPieces = true, .piece = {.matchFlags = Red}}, "RcR"},
      {"fresh gems", {.replaceByGems = true, .addPieces = true}, "GcG"},
      {"filter", {.filter = plain, .addPieces = true, .clearPieces = true}, ".c."},
      {"a filter that wants the chest", {.filter = {{.fields = {.specials = kChest}}}, .clearPieces = true}, "B.."},
  };
  for (const Case& each : cases) {
    SCOPED_TRACE(each.name);
    Definition level = StillLevel();
    level.mixes = {{.name = "Off", .elements = {{.piece = {.matchFlags = Red}}}, .delay = -1},
                   {.name = "Stones", .elements = {{.piece = {.specials = kStone}}}}};
    level.boardMix.elements = {{.piece = {.matchFlags = Green}}};
    PatternEntry entry = each.entry;
    entry.entryName = "Entry";
    // The last cell lies off the board of 6 by 7 and must have no effect.
    entry.pattern = {Cells{{0, 0}, {1, 0}, {2, 0}, {6, 7}}};
    level.namedPatterns = {entry};
    Game game = Lay(level, {"Bc.BBB", "BBBBBB", "BBBBBB", "BBBBBB", "BBBBBB", "BBBBBB", "BBBBBB"}, "");
    ApplyPatterns(game, {"Unknown", "Entry"});
    EXPECT_EQ(Picture(game), (Rows{each.after + "BBB", "BBBBBB", "BBBBBB", "BBBBBB", "BBBBBB", "BBBBBB", "BBBBBB"}));
  }
}

TEST(BoardPatterns, RandomSpotsEndWhenNoneFits) {
  Definition level = StillLevel();
  Pattern bottom;
  // Seven spots for six columns: the last one is off the board and never fits.
  for (int x = 0; x < 7; ++x) bottom.push_back(Cells{{x, 6}});
  // One spot and one more, so at most two gems turn red. With retry, a draw that hits a stone is
  // repeated, which has to end even when fewer gems than that are left.
  PatternEntry entry = {
      .entryName = "Entry",
      .pattern = bottom,
      .filter = {{.fields = {.specials = 0}}},
      .retry = true,
      .randomAdditionalPositions = 1,
      .piece = {.matchFlags = Red}};
  level.namedPatterns = {entry};
  const std::pair<std::string, int> cases[] = {{"BsBscB", 2}, {"ssBssc", 1}, {"sssscs", 0}};
  for (const auto& [row, reds] : cases) {
    Rows rows(7, "......");
    rows[6] = row;
    Game game = Lay(level, rows, "");
    ApplyPatterns(game, {"Entry"});
    EXPECT_EQ(std::ranges::count(Picture(game)[6], 'R'), reds) << row;
  }
}

// The number of chests that came with the first fill and each spin.
TEST(BoardPatterns, PlacementsFollowTheirNumbers) {
  struct Case {
    std::vector<int> frequencies;
    bool inactiveAtFirst;
    std::vector<int> came;
  };
  // In the first two cases the numbers tell how many chests come each time, over and over; held
  // back at the first fill, the row begins with the first spin. In the third they name the spins:
  // one chest comes at the 3rd and one at the 8th, and the two due at 13 and 15 come with the
  // last.
  const Case cases[] = {
      {{2, 0, 1}, false, {2, 0, 1, 2, 0, 1, 2, 0, 1, 2, 0}},
      {{2, 0, 1}, true, {0, 2, 0, 1, 2, 0, 1, 2, 0, 1, 2}},
      {{3, 8, 13, 15}, false, {0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 2}},  // spins; the last is the tenth
      {{}, false, std::vector<int>(11)},
  };
  for (const Case& each : cases) {
    Definition level = PlainLevel(5, false);
    level.spins = 10;
    level.goal = {GoalKind::GetGem, 4, {{.fields = {.specials = kChest}}}};
    level.placements = {{.element = {.piece = {.specials = kChest}},
                         .frequencies = each.frequencies,
                         .inactiveForInitialPlacement = each.inactiveAtFirst}};
    Game game = NewGame(std::make_shared<const Definition>(level), {.seed = 5});
    std::vector<int> came;
    for (int spin = 0; spin <= 10; ++spin) {
      Rows rows = Picture(game);
      if (spin > 0) {
        // The board is filled with plain gems before each placement, so that the count holds only
        // new chests. No spin is really taken; its number is set by hand.
        for (Cell cell : game.present) game.pieces[cell] = PieceOf('B');
        game.spinsTaken = spin;
        PlaceRegularPieces(game);
        rows = Picture(game);
      }
      int chests = 0;
      for (const std::string& row : rows) chests += std::ranges::count(row, 'c');
      came.push_back(chests);
      EXPECT_EQ(std::ranges::count(rows.back(), 'c'), 0) << "it would be collected at once";
    }
    EXPECT_EQ(came, each.came);
  }
}

TEST(BoardPatterns, SteelLaidOnceMoreMakesAnIceMaker) {
  Definition level = StillLevel();
  level.boardMix.elements = {{.piece = {.matchFlags = Green}}};
  const Pattern spot = {Cells{{2, 2}}};
  const PatternEntry steelWithIce = {
      .pattern = spot, .piece = {.matchFlags = 0, .specials = kSteel, .spreadSpecials = kIce}};
  const PatternEntry steel = {.pattern = spot, .piece = {.specials = kSteel}};
  level.initialPatterns = {steelWithIce};
  EXPECT_TRUE(Lay(level, Rows(7, "??????"), "").pieces[Cell(2, 2)].iced);
  level.initialPatterns = {steelWithIce, steel};
  const Piece maker = Lay(level, Rows(7, "??????"), "").pieces[Cell(2, 2)];
  // The second steel takes the ice off the piece itself but leaves what it spreads.
  EXPECT_FALSE(maker.iced);
  EXPECT_EQ(maker.spreadSpecials, kIce);
}

TEST(BoardPatterns, OnlySteelOverIceMakesIce) {
  for (const Specials specials : {kSteel, kStone, kChest, kJail}) {
    Piece piece{.id = 1, .matchFlags = Blue, .spreadSpecials = kIce, .iced = true};
    SetFields(piece, {.specials = specials});
    EXPECT_EQ(piece.spreadSpecials != 0, specials == kSteel);
  }
}

TEST(BoardPatterns, AStoneOverAJailedGemIsAPlainStone) {
  Piece piece{.id = 1, .matchFlags = Blue, .specials = kJail, .cancelSpecials = kJail};
  // The fields don't mention cancelSpecials, so SetFields has to drop the jail's coat of its own
  // accord.
  SetFields(piece, {.matchFlags = 0, .specials = kStone});
  EXPECT_FALSE(piece.HasCoat());
}

TEST(BoardPatterns, ACoatOverAStoneHoldsAGem) {
  Definition level = StillLevel();
  level.namedPatterns = {
      {.entryName = "Jail", .pattern = {{{0, 6}}}, .piece = {.specials = kJail, .cancelSpecials = kJail}}};
  Game game = Lay(level, {"......", "......", "......", "......", "......", "......", "s....."}, "");
  // The entry names no color, so applying the jail has to give the piece one.
  ApplyPatterns(game, {"Jail"});
  EXPECT_TRUE(At(game, 0, 6).HasOneColor());
}

}  // namespace
}  // namespace board

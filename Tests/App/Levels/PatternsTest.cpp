/*
 * Looks up board patterns by name and compares the cells they cover. Names of the common library
 * are worked out from their parts or found in it, while a level's own patterns get cells drawn for
 * them unless the level gives the cells itself. To be drawn, a pattern must be used by a level
 * that was added before the lookup. The tests check that such cells avoid the level's other
 * pieces, repeat for the same name and drawing, and aren't made up for misspelt library names.
 */
#include "App/Scripts/Levels/RillanePatterns.h"

#include <ranges>
#include <set>

#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Patterns/LevelPatterns.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Tests/GameTest.h"

using board::Cells;

constexpr LevelHead kHead = {.land = 5, .spins = 5, .gems = 5, .stars = {1, 2, 3}};

class PatternsTest : public GameTest {
 protected:
  ~PatternsTest() override {
    // These are the levels that the tests add to the global record. "Slip" isn't among them,
    // because that test builds a Level directly and never adds it.
    for (const char* level : {"Drawn", "Full", "First", "Second", "Misspelt", "Lender", "Borrower", "Pictured"}) {
      GlobalRecord("LevelDefs_Original").Set(level, {});
    }
  }
};

TEST_F(PatternsTest, CommonPatternsMarkWhatTheirNamesSay) {
  struct Case {
    const char* name;
    Cells cells;
    bool isLarge;
  };
  // The regular board is 6 wide and 7 high, the large one 7 by 8. Cells::Row and Cells::Column
  // span the large board, so expected regular patterns are cut down with this mask.
  const Cells regular = kRegularBoard.All(), large = kLargeBoard.All();
  for (const Case& c : {
           Case{"Spot_5_6", {{5, 6}}, false},
           Case{"Spot_6_7_Large", {{6, 7}}, true},
           Case{"Row_0_6", (Cells::Row(0) | Cells::Row(6)) & regular, false},
           Case{"Column_0_6_Large", Cells::Column(0) | Cells::Column(6), true},
           Case{"Fill_Bottom_7", regular, false},
           Case{"Fill_Right_7_Large", large, true},
           Case{"Fill_Top_2_Large", Cells::Row(0) | Cells::Row(1), true},
           Case{"Reel_0_1_5_6_Large", Cells::Column(0) | Cells::Column(1) | Cells::Column(5) | Cells::Column(6), true},
           Case{"Fill_Reel_Right_2_Large", Cells::Column(5) | Cells::Column(6), true},
           Case{"Corners_All", {{0, 0}, {5, 0}, {0, 6}, {5, 6}}, false},
           Case{"Corners_Bottom_Large", {{0, 7}, {6, 7}}, true},
           Case{"FullBoardSmall", regular, false},
           Case{"FallOfAcorns5_Pattern", {{2, 0}, {3, 0}, {4, 0}, {2, 1}, {3, 1}, {4, 1}}, true},
       }) {
    SCOPED_TRACE(c.name);
    const auto pattern = FindPattern(c.name);
    ASSERT_TRUE(pattern);
    EXPECT_EQ(pattern->cells, c.cells);
    EXPECT_EQ(pattern->isLarge, c.isLarge);
  }
  // The edge of a 6 by 7 board has 2 * 6 + 2 * 7 - 4 = 22 cells, as the corners would count twice.
  // For 7 by 8 it is 26.
  EXPECT_EQ(FindPattern("Border")->cells.Count(), 22);
  EXPECT_EQ(FindPattern("Border_Large")->cells.Count(), 26);
  // A name is refused when it leaves its board (Spot_6_0, Row_7), lacks a part, lists its rows out
  // of order, fills nothing or writes a number with a leading zero.
  for (const char* name : {"Spot_6_0", "Spot_1", "Row_6_0", "Row_7", "Fill_Top_0", "Spot_01_2", "Row_Top_1", "Corners",
                           "Corners_All_1", "Nowhere_Stones", ""}) {
    EXPECT_FALSE(FindPattern(name)) << name;
  }
}

TEST_F(PatternsTest, SetsHaveMembersOnTheirBoards) {
  // A count covers both boards, hence the sums below. Without the middle, the bottom row of 6
  // loses two cells and that of 7 only one. Three of seven columns can be chosen in 7 * 6 * 5 / 6
  // = 35 ways.
  const auto count = [](const char* set) { return FindPatterns(set, true).size(); };
  EXPECT_EQ(GlobalRecord("PatternSetNames").Length(), 106u);
  EXPECT_EQ(count("FullPatterns"), 2u);
  EXPECT_EQ(count("PatternSet_RandomSpot_Bottom"), 6u + 7u);
  EXPECT_EQ(count("PatternSet_RandomSpot_Bottom_NoMiddle"), 4u + 6u);
  EXPECT_EQ(count("PatternSet_RandomSpot_FullBoard"), 42u + 56u);
  EXPECT_EQ(count("PatternSet_RandomThreeOfSeven"), 35u);
  for (const Value& name : GlobalRecord("PatternSetNames").List()) {
    EXPECT_GT(FindPatterns(name.View(), true).size(), 0u) << name.View();
  }
}

// Patterns of a level's own, which nobody drew.
TEST_F(PatternsTest, LevelsGetCellsThatLeaveTheirOtherPiecesAlone) {
  // Only the totems have cells here. The other patterns are known by name alone, so their cells
  // must be drawn.
  const auto body = [](Level& level) {
    level.MissingSquares("_Missing");
    level.Totems({{{2, 3}, "End", 3, 2}, {{3, 3}, "End", 1, 2}});
    level.Put("_Stones", Stone());
    level.Put("_Chests", Chest());
    level.Starstones("Blue Link", Blue, "_Blue");
    level.GetGem(4, "Chest");
  };
  AddLevel("Drawn", kHead, body);
  const Cells totems = {{2, 3}, {3, 3}};
  const Cells missing = FindPattern("Drawn_Missing")->cells;
  const Cells stones = FindPattern("Drawn_Stones")->cells;
  const Cells chests = FindPattern("Drawn_Chests")->cells;
  const Cells stars = FindPattern("Drawn_Blue")->cells;
  for (const Cells cells : {missing, stones, chests, stars}) {
    EXPECT_FALSE(cells.IsEmpty());
    EXPECT_TRUE((cells & totems).IsEmpty());
  }
  // Missing squares keep clear of the other pieces and also of the cells beside the totems.
  EXPECT_TRUE((missing & (stones | chests | stars | totems.Beside())).IsEmpty());
  EXPECT_TRUE((chests & (Cells::Column(2) | Cells::Column(3))).IsEmpty());  // no totem bars their way
  EXPECT_EQ(chests.Count(), 4);                                             // as many as the goal asks for
  EXPECT_EQ(stars.ConnectedTo(stars.First()), stars);                       // one match can take them all
  EXPECT_FALSE(FindPattern("Drawn_Nothing"));

  // A board that is full already.
  AddLevel("Full", kHead, [](Level& level) {
    // Four rows from the top and four from the bottom cover all 8 rows. The stones must get cells
    // even so, since an empty pattern would leave the level without them.
    for (const char* rows : {"Fill_Top_4_Large", "Fill_Bottom_4_Large"}) level.Put(rows, Steel());
    level.Put("_Stones", Stone());
  });
  EXPECT_FALSE(FindPattern("Full_Stones")->cells.IsEmpty());
}

TEST_F(PatternsTest, CellsFollowFromTheLevelsNameAndTheDrawing) {
  for (const char* name : {"First", "Second"}) {
    AddLevel(name, kHead, [](Level& level) { level.Put("_Stones", Stone()); });
  }
  const Cells first = FindPattern("First_Stones")->cells;
  const auto drawAgain = [](int drawing) {
    // Drawing 0 is the one that FindPattern uses. Another number must give other cells for the
    // same level, and so must another level name.
    return DrawLevelPatterns("First", GlobalRecord("LevelDefs_Original").Get("First"), drawing)["First_Stones"].cells;
  };
  EXPECT_EQ(drawAgain(0), first);
  EXPECT_NE(drawAgain(1), first);
  EXPECT_NE(FindPattern("Second_Stones")->cells, first);
}

TEST_F(PatternsTest, ALevelDrawsAroundWhatItBorrows) {
  AddLevel("Lender", kHead, [](Level& level) { level.Put("_Stones", Stone()); });
  AddLevel("Borrower", kHead, [](Level& level) {
    level.Put("Lender_Stones", Stone());
    level.Put("_Crates", Crate());
    // A goal of 24 takes nearly half of the 56 cells, so crates drawn without regard to the
    // borrowed stones would hardly miss them all.
    level.GetGem(24, "Crate");
  });
  EXPECT_TRUE((FindPattern("Borrower_Crates")->cells & FindPattern("Lender_Stones")->cells).IsEmpty());
}

TEST_F(PatternsTest, ALevelGivesCellsAndTheRestIsDrawnAroundThem) {
  AddLevel("Pictured", kHead, [](Level& level) {
    // Each character of a row is a column, and rows that aren't given stay empty. The "#" fills
    // columns 0 to 5 of row 1. "_Clear" takes the cells of both characters, which adds (2, 0), and
    // puts no piece there.
    level.Picture({"..o....", "######."}, {{"#", "_Steel", Steel()}, {"#o", "_Clear"}});
    // The picture has to come first, as it gives "_Steel" its cells. Row 1 without them leaves
    // only (6, 1).
    level.Pattern("_Rest", level.CellsOf("Row_1_Large") & ~level.CellsOf("_Steel"));
    level.Put("_Crates", Crate());
    // Patterns that only the end game uses must be drawn too.
    level.EndGame().Entry("Last", "_Last", Stone());
    level.GetGem(24, "Crate");
  });
  const auto cellsOf = [](const std::string& name) { return FindPattern("Pictured_" + name).value().cells; };
  EXPECT_EQ(cellsOf("Steel"), Cells::Row(1) & ~Cells::Column(6));
  EXPECT_EQ(cellsOf("Clear"), (cellsOf("Steel") | Cells{{2, 0}}));
  EXPECT_EQ(cellsOf("Rest"), (Cells{{6, 1}}));
  EXPECT_TRUE((cellsOf("Crates") & cellsOf("Steel")).IsEmpty());
  EXPECT_FALSE(cellsOf("Last").IsEmpty());
}

TEST_F(PatternsTest, APictureMustFitItsBoardAndItsLegend) {
  // The large board is 7 wide, so the first row is too short and the second too long. The third
  // fits but has an "o", which means nothing when a single pattern is pictured.
  for (const char* row : {"XXXXXX", "XXXXXXXX", "XXXoXXX"}) {
    Level level("Slip", kHead);
    EXPECT_THROW(level.Picture("_Stones", {row}), Error) << row;
  }
}

TEST_F(PatternsTest, MisspeltNamesOfTheLibraryAreNotDrawn) {
  AddLevel("Misspelt", kHead, [](Level& level) {
    // None of these begins with an underscore, so they count as names of the library. The spot (7,
    // 0) lies outside the 7 columns. Drawing cells for them would hide the mistake.
    for (const char* name : {"Row_8_Large", "PatternSet_RandomSpot_Botom", "FullBoard"}) level.Put(name, Stone());
    level.Put({7, 0}, Stone());
  });
  EXPECT_TRUE(DrawLevelPatterns("Misspelt", GlobalRecord("LevelDefs_Original").Get("Misspelt"), 0).empty());
}

// Tools walk the library as a table.
TEST_F(PatternsTest, TheTableHoldsEachPatternOnce) {
  std::set<std::string> names;
  const std::vector<Value>& patterns = GlobalRecord("Patterns").List();
  // The first entry has 4 rows of 6 and fits neither board, so the loop below skips it.
  EXPECT_EQ(Literal(patterns[0]), R"({name = "TestPattern1", filledCells = {"      ", "      ", "      ", "  X   "}})");
  for (const Value& pattern : patterns | std::views::drop(1)) {
    const std::string name = pattern["name"].String();
    EXPECT_TRUE(names.insert(name).second) << name;
    const std::vector<Value>& rows = pattern["filledCells"].AsRecord().List();
    // Both boards are one row higher than they are wide, 6 by 7 and 7 by 8, so this one check
    // suits either.
    for (const Value& row : rows) ASSERT_EQ(row.View().size() + 1, rows.size()) << name;
  }
  EXPECT_TRUE(names.contains("LaserStack_Lasers"));
}

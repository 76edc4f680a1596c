/*
 * Looks up patterns that several levels share and works out the members of pattern sets. A single
 * pattern comes from a small table here or from the common and mountain patterns, by name. A set
 * is stored only as a rule in kSets: a region or a pattern, the boards it is for, and how many
 * cells to pick. MembersOfPatternSet turns that rule into finished rows at each call, with CellsOf
 * finding the cells and Choose going through their combinations. The tables are constant, so no
 * call depends on an earlier one.
 */
#include "App/Scripts/Levels/Patterns/SharedPatterns.h"

#include <algorithm>

#include "App/Scripts/Levels/Patterns/KOM_Patterns.h"
#include "App/Scripts/Levels/Patterns/RillanePatterns_Common.h"
#include "Host/Core/Record.h"

using board::Cell;
using board::Cells;

namespace {

// A name with its finished pattern, for those that follow no naming scheme. The table is
// constexpr, so BoardPattern has to stay a type that can be built at compile time.
struct SinglePattern {
  const char* name;
  BoardPattern pattern;
};
constexpr SinglePattern kSinglePatterns[] = {
    {"TestPattern1", {.cells = {{2, 3}}, .rows = 4}},
    {"BigEmptyPattern", {{}, true}},
    {"Decoy_Switches", {{{1, 2}, {5, 2}, {1, 5}, {5, 5}}, true}},
    {"MissingLargeSideReels", {Cells::Column(0) | Cells::Column(6), true}},
};

}  // namespace

// The first source that knows the name wins: the table above, then the common patterns, then the
// mountain ones. A new single pattern with a name that a later source also has would therefore
// hide that one. The caller gets its own copy, and an empty optional if no source has the name.
std::optional<BoardPattern> FindSharedPattern(std::string_view name) {
  const auto* const single = std::ranges::find(kSinglePatterns, name, &SinglePattern::name);
  if (single != std::end(kSinglePatterns)) return single->pattern;
  if (const auto common = CommonPattern(name)) return common;
  return MountainPattern(name);
}

// Lists the names in the order in which FindSharedPattern searches. AllPatterns looks up each of
// these names and uses the result without checking it, so a name may only be listed here if
// FindSharedPattern finds it.
std::vector<std::string> SharedPatternNames() {
  std::vector<std::string> names;
  for (const SinglePattern& single : kSinglePatterns) names.emplace_back(single.name);
  std::ranges::move(CommonPatternNames(), std::back_inserter(names));
  std::ranges::move(MountainPatternNames(), std::back_inserter(names));
  return names;
}

// Sets

namespace {

// An even number of columns has two in the centre, an odd number one. Of 6 columns these are 6 / 2
// = 3 and 5 / 2 = 2; of 7 both divisions give 3.
bool IsCenter(int x, int columns) { return x == columns / 2 || x == (columns - 1) / 2; }
// True for all columns but the first and the last. As the test says what to leave out, a region
// that uses it keeps just its two edge columns.
bool IsInner(int x, int columns) { return x > 0 && x < columns - 1; }
// Columns count from 0, so leaving out the odd ones keeps 0, 2 and 4 of six. The second parameter
// is there only to fit the pointer in Region.
bool IsOdd(int x, int) { return x % 2 == 1; }

// A part of the board. Negative numbers count from the right and the bottom edge.
struct Region {
  // Both ends belong to the region, and -1 is the last column or row. If an end comes out before
  // its start, the region has no cells.
  int left, right, top, bottom;
  // Columns for which this returns true are dropped from within the bounds; null drops none.
  bool (*leavesOutColumn)(int x, int columns) = nullptr;
};
constexpr Region kAll = {0, -1, 0, -1};
constexpr Region kTop = {0, -1, 0, 0};
constexpr Region kBottom = {0, -1, -1, -1};
// Leaves out two rows at the top and two at the bottom: of 6 rows it keeps 2 and 3, of 8 rows 2 to
// 5.
constexpr Region kMiddle = {0, -1, 2, -3};
constexpr Region kNotTop = {0, -1, 1, -1};

enum class Boards { Both, Regular, Large };

// A set holds every choice of so many cells out of a region, or out of a pattern.
constexpr int kWholeRegion = -1;
// The defaults make a row with nothing but a name mean any one cell of either board. Fields are
// given by position, so a new one belongs at the end, or the rows below would fill the wrong
// fields.
struct SetRow {
  const char* name;
  Region region = kAll;
  Boards boards = Boards::Both;
  // How many cells a member has. 0 gives one empty member for each board, while kWholeRegion gives
  // one member with all the cells.
  int cells = 1;
  // Name of a shared pattern whose cells take the place of the region. They are the same cells on
  // whichever board is asked for, so `boards` should name the board the pattern was drawn for.
  const char* pattern = nullptr;
};

// Several names share one rule but stay separate sets, since level data asks for them by name. The
// number of members grows fast with `cells`: picking 2 of 16 cells gives 120 members, 5 of 12
// already 792. PatternSet_RandomThreeOfSeven picks 3 cells of one row, which makes 35 members on 7
// columns.
constexpr SetRow kSets[] = {
    {"PatternSet_Few", {1, -2, 1, -2}, Boards::Both, 2},
    {"PatternSet_Some", {2, -3, 2, -3}, Boards::Both, 3},
    {"PatternSet_Lots", {2, -3, 2, -3}, Boards::Both, 5},
    {"PatternSet_PatternMode", {2, -3, 2, -3}, Boards::Both, 4},
    {"EmptyPatterns", kAll, Boards::Both, 0},
    {"FullPatterns", kAll, Boards::Both, kWholeRegion},
    {"PatternSet_RandomSpot_Bottom", kBottom},
    {"PatternSet_RandomSpot_Bottom_MiniRillane", kBottom},
    {"PatternSet_RandomSpot_Bottom_NoRight2", {0, -3, -1, -1}},
    {"PatternSet_RandomSpot_Middle_NoCenter", {0, -1, 2, -3, IsCenter}},
    {"PatternSet_RandomSpot_Middle_NoLeft", {1, -1, 2, -3}},
    {"PatternSet_RandomSpot_Middle_NoRight2", {0, -3, 2, -3}},
    {"PatternSet_RandomSpot_High_NoEdge", {1, -2, 0, 2}},
    {"PatternSet_RandomSpot_Top", kTop},
    {"PatternSet_RandomSpot_Top_NoEdge", {1, -2, 0, 0}},
    {"PatternSet_RandomSpot_Middle_Plus_2Left", {0, -3, 2, -3}},
    {"PatternSet_RandomSpot_Middle_Plus_2Right", {2, -1, 2, -3}},
    {"PatternSet_Spot_Bottom_Left_Inside", {1, 1, -1, -1}},
    {"PatternSet_Spot_Bottom_Right_Inside", {-2, -2, -1, -1}},
    {"PatternSet_RandomSpot_DiamondShaft", kMiddle},
    {"PatternSet_DontBlink", kMiddle},
    {"PatternSet_RandomSpot_OpeningTheVault", kBottom},
    {"PatternSet_RandomSpot_NotTop", kNotTop},
    {"PatternSet_RandomSpot_FullBoard"},
    {"PatternSet_RandomSpot_ButterflyPath", kBottom},
    {"PatternSet_RandomSpot_Bottom_Left", {0, 1, -1, -1}},
    {"PatternSet_RandomSpot_Bottom_Center", {2, -3, -1, -1}},
    {"PatternSet_RandomSpot_Bottom_Right", {-2, -1, -1, -1}},
    {"PatternSet_RandomSpot_BurstCelebration"},
    {"PatternSet_RandomSpot_Dumptruck1", {0, 1, 0, -1}},
    {"PatternSet_RandomSpot_Dumptruck2", {2, -3, 0, -1}},
    {"PatternSet_RandomSpot_Dumptruck3", {-2, -1, 0, -1}},
    {"PatternSet_RandomSpot_GoldLever", kMiddle},
    {"PatternSet_RandomSpot_SafetyLift", kBottom},
    {"PatternSet_RandomSpot_Top2", {0, -1, 0, 1}},
    {"PatternSet_RandomSpot_LowerLeftHalf", {0, 2, 3, -1}},
    {"PatternSet_RandomSpot_LowerRightHalf", {-3, -1, 3, -1}},
    {"PatternSet_Mirror_NotTop", kNotTop},
    {"PatternSet_RandomSpot_BottomNotCenter", {0, -1, -1, -1, IsCenter}},
    {"PatternSet_RandomSpot_FreeFalling", kTop},
    {"PatternSet_LaserPop"},
    {"PatternSet_LaserTargeting"},
    {"PatternSet_RandomSpot_LockBoxes", kMiddle},
    {"PatternSet_RandomSpot_Top_NoEdge2", {2, -3, 0, 0}},
    {"PatternSet_Decoy_RealSwitch", kAll, Boards::Large, 1, "Decoy_Switches"},
    {"PatternSet_RandomSpot_SwitchBurster", kMiddle},
    {"PatternSet_RandomSpot_TorchFishing", {0, -1, 1, -3, IsOdd}, Boards::Regular},
    {"PatternSet_RandomSpot_LockedIn", kMiddle},
    {"PatternSet_RandomSpot_NearBottomMiddle", {1, -2, -2, -2}},
    {"PatternSet_RandomSpot_PickAHand", kMiddle},
    {"PatternSet_RandomSpot_Switchboard", kMiddle},
    {"PatternSet_RandomThreeOfSeven", {0, -1, 5, 5}, Boards::Large, 3},
    {"PatternSet_RandomOddOneOut"},
    {"PatternSet_RandomSpot_DropDown", kTop},
    {"PatternSet_RandomSpot_BlazingBoard"},
    {"PatternSet_RandomSpot_BarrierSwitch", kMiddle},
    {"PatternSet_RandomSpot_PlayingFetch", kBottom},
    {"PatternSet_RandomSpot_RaiseMeUp", kBottom},
    {"PatternSet_RandomSpot_FrozenSolid"},
    {"PatternSet_RandomSpot_FrostyDrop", kTop},
    {"PatternSet_RandomSpot_RiseAbove", kBottom},
    {"PatternSet_RandomSpot_RockyRide", kBottom},
    {"PatternSet_RandomSpot_1617", kMiddle},
    {"PatternSet_RandomSpot_SecretTreasure", kTop},
    {"PatternSet_RandomSpot_Fencing", kMiddle},
    {"PatternSet_RandomSpot_BothersomeGusts", kMiddle},
    {"PatternSet_RandomSpot_OutOfTheWoods", kMiddle},
    {"PatternSet_RandomSpot_AncientLift", {1, -2, -3, -1}, Boards::Large},
    {"PatternSet_RandomSpot_Row_0", {0, -1, 0, 0}, Boards::Regular},
    {"PatternSet_RandomSpot_Row_1", {0, -1, 1, 1}, Boards::Regular},
    {"PatternSet_RandomSpot_Row_2", {0, -1, 2, 2}, Boards::Regular},
    {"PatternSet_RandomSpot_Row_3", {0, -1, 3, 3}, Boards::Regular},
    {"PatternSet_RandomSpot_Row_4", {0, -1, 4, 4}, Boards::Regular},
    {"PatternSet_RandomSpot_Row_5", {0, -1, 5, 5}, Boards::Regular},
    {"PatternSet_RandomSpot_Row_0_Large", {0, -1, 0, 0}, Boards::Large},
    {"PatternSet_RandomSpot_Row_1_Large", {0, -1, 1, 1}, Boards::Large},
    {"PatternSet_RandomSpot_Row_2_Large", {0, -1, 2, 2}, Boards::Large},
    {"PatternSet_RandomSpot_Row_3_Large", {0, -1, 3, 3}, Boards::Large},
    {"PatternSet_RandomSpot_Row_4_Large", {0, -1, 4, 4}, Boards::Large},
    {"PatternSet_RandomSpot_Row_5_Large", {0, -1, 5, 5}, Boards::Large},
    {"PatternSet_RandomSpot_Row_6_Large", {0, -1, 6, 6}, Boards::Large},
    {"PatternSet_RandomSpot_Row_7_Large", {0, -1, 7, 7}, Boards::Large},
    {"PatternSet_RandomSpot_WebchainBarrels", kTop},
    {"PatternSet_RandomSpot_LostInTheElevators", kBottom},
    {"PatternSet_RandomSpot_SteelTransport", kMiddle},
    {"PatternSet_RandomSpot_LongReach", kMiddle},
    {"PatternSet_RandomSpot_WhichSwitch", kMiddle},
    {"PatternSet_RandomSpot_HydraPlant", kMiddle},
    {"PatternSet_RandomSpot_BurstsAndBombs", kMiddle},
    {"PatternSet_RandomSpot_Bottom_NoSides", {1, -2, -1, -1}},
    {"PatternSet_RandomSpot_Bottom_NoMiddle", {0, -1, -1, -1, IsCenter}},
    {"PatternSet_RandomSpot_Row_6_Center_Large", {2, -3, 6, 6}, Boards::Large},
    {"PatternSet_RandomSpot_EscapingAway", kBottom},
    {"PatternSet_RandomSpot_StoneBreaker", kMiddle},
    {"PatternSet_RandomSpot_CategoryFive", kMiddle},
    {"PatternSet_RandomSpot_Butterflies", kBottom},
    {"PatternSet_BlockedButterflies", {1, -2, -4, -2}},
    {"PatternSet_RandomSpot_Bottom_CenterThree", {2, -3, -1, -1}},
    {"PatternSet_RandomSpot_Bottom_Corners", {0, -1, -1, -1, IsInner}},
    {"PatternSet_RandomSpot_Bottom_EveryOtherEven", {0, -1, -1, -1, IsOdd}},
    {"PatternSet_RandomSpot_Bottom_RisingBalloons", kBottom},
    {"PatternSet_RandomSpot_Bottom_MetalTopper", kBottom},
    {"PatternSet_RandomSpot_Bottom_FlipAndFlutter", kBottom},
    {"PatternSet_FlyingUp", kBottom},
    {"PatternSet_NatureAndSteel", kMiddle},
    {"PatternSet_SafetySwitch", kMiddle},
};

// Resolves the region for one board size, which is why the same row of kSets can serve both
// boards.
Cells CellsOf(const Region& region, BoardSize size) {
  // Turns an edge number into a real index: with 8 rows, -3 becomes 5 and 2 stays 2.
  const auto place = [](int n, int count) { return n < 0 ? count + n : n; };
  Cells cells;
  for (const Cell cell : size.All()) {
    // The test gets the column counted from the left edge of the board, not of the region, so
    // IsCenter means the centre of the board even in a narrower region.
    if (region.leavesOutColumn && region.leavesOutColumn(cell.x, size.columns)) continue;
    if (cell.x >= place(region.left, size.columns) && cell.x <= place(region.right, size.columns) &&
        cell.y >= place(region.top, size.rows) && cell.y <= place(region.bottom, size.rows)) {
      cells.Add(cell);
    }
  }
  return cells;
}

// Every choice of `count` of the cells from the n-th on, beside those already chosen.
void Choose(Cells cells, int n, int count, BoardPattern chosen, std::vector<Value>& choices) {
  if (count == 0) return choices.push_back(chosen.FilledCells());
  for (; n < cells.Count(); ++n) {
    // A fresh copy for each turn of the loop; adding to `chosen` itself would carry this cell over
    // into the next choices.
    BoardPattern more = chosen;
    more.cells.Add(cells.At(n));
    Choose(cells, n + 1, count - 1, more, choices);
  }
}

}  // namespace

bool IsPatternSet(std::string_view name) { return std::ranges::find(kSets, name, &SetRow::name) != std::end(kSets); }

// In the order of the table. The pointers lead to string literals and so stay valid for the whole
// run.
std::vector<const char*> PatternSetNames() {
  std::vector<const char*> names;
  for (const SetRow& set : kSets) names.push_back(set.name);
  return names;
}

// Members for the regular board come first, then those for the large one, all in one list. It is
// worked out anew at each call.
std::vector<Value> MembersOfPatternSet(std::string_view name) {
  std::vector<Value> members;
  const auto* const found = std::ranges::find(kSets, name, &SetRow::name);
  if (found == std::end(kSets)) return members;
  const SetRow& set = *found;
  for (const bool isLarge : {false, true}) {
    // Skips the board that the set is not for. Boards::Both equals neither value, so such a set
    // goes through both turns.
    if (set.boards == (isLarge ? Boards::Regular : Boards::Large)) continue;
    const auto pattern = set.pattern ? FindSharedPattern(set.pattern) : std::nullopt;
    // Without a pattern, or if its name is not found, the region decides.
    const Cells cells = pattern ? pattern->cells : CellsOf(set.region, SizeOf(isLarge));
    // Has to be handled before Choose, which counts down to 0 and would add no member when started
    // with -1.
    if (set.cells == kWholeRegion) members.push_back(BoardPattern{cells, isLarge}.FilledCells());
    else Choose(cells, 0, set.cells, {.isLarge = isLarge}, members);
  }
  return members;
}

/*
 * Resolves names from level data to patterns, or to all members of a set, and hands them to the
 * board as lists of text rows. A set is computed from its row in a table each time it is asked
 * for. A single name is tried among the shared patterns first, then in the level whose name it
 * begins with, then in level after level. The patterns of a level are drawn on first need and kept
 * for the rest of the run, so pointers into them stay good. The global functions published on
 * loading go through the same lookups, but try the asking level first.
 */
#include "App/Scripts/Levels/Patterns/RillanePatterns.h"

#include <algorithm>
#include <map>
#include <optional>
#include <string>

#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Patterns/KOM_Patterns.h"
#include "App/Scripts/Levels/Patterns/LevelDrawings.h"
#include "App/Scripts/Levels/Patterns/LevelPatterns.h"
#include "App/Scripts/Levels/Patterns/RillanePatterns_Common.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Record.h"
#include "Host/Core/Table.h"
#include "Host/System/Module.h"

using board::Cell;
using board::Cells;

MODULE(RillanePatterns)

Value BoardPattern::FilledCells() const {
  // The number of rows is the pattern's own, the width that of the board size. A pattern with 4
  // rows thus gives 4 texts, and a cell below them would not show.
  const Value texts = new Record;
  for (int y = 0; y < rows; ++y) {
    std::string row;
    for (int x = 0; x < SizeOf(isLarge).columns; ++x) row += cells.Has({x, y}) ? 'X' : ' ';
    texts.AsRecord().Append(row);
  }
  return texts;
}

// Each character is looked up in `marks`, so several different characters may count as marked in
// one drawing. Rows may differ in length, since each is read only to its own end.
Cells MarkedCells(std::span<const std::string_view> rows, std::string_view marks) {
  Cells cells;
  for (int y = 0; y < std::ssize(rows); ++y) {
    for (int x = 0; x < std::ssize(rows[y]); ++x) {
      if (marks.find(rows[y][x]) != marks.npos) cells.Add({x, y});
    }
  }
  return cells;
}

// Sets

namespace {

// An odd number of columns has one center, an even number two: of 5 columns it is 2, of 6 it is 2
// and 3.
bool IsCenter(int x, int columns) { return x == columns / 2 || x == (columns - 1) / 2; }
bool IsInner(int x, int columns) { return x > 0 && x < columns - 1; }
bool IsOdd(int x, int) { return x % 2 == 1; }

// A part of the board. Negative numbers count from the right and the bottom edge.
struct Region {
  // Both ends belong to the region. On 6 rows, top 2 and bottom -3 mean rows 2 to 3, since -3
  // stands for 6 - 3.
  int left, right, top, bottom;
  // True for a column that is to be skipped, so IsInner leaves just the two edge columns and IsOdd
  // the even ones.
  bool (*leavesOutColumn)(int x, int columns) = nullptr;
};
constexpr Region kAll = {0, -1, 0, -1};
constexpr Region kTop = {0, -1, 0, 0};
constexpr Region kBottom = {0, -1, -1, -1};
constexpr Region kMiddle = {0, -1, 2, -3};
constexpr Region kNotTop = {0, -1, 1, -1};

enum class Boards { Both, Regular, Large };

// A set holds every choice of so many cells out of a region, or out of a pattern.
constexpr int kWholeRegion = -1;
// Where `pattern` is given and found, its cells replace the region. The defaults make a row with
// nothing but a name a set of single cells from anywhere on either board.
struct SetRow {
  const char* name;
  Region region = kAll;
  Boards boards = Boards::Both;
  int cells = 1;
  const char* pattern = nullptr;
};

// The names go out to the global list in this order, and a lookup takes the first row that
// matches, so a name should stand here once.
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

// A region whose left end comes to lie right of its right end, or its top below its bottom, has no
// cells; this is no error.
Cells CellsOf(const Region& region, BoardSize size) {
  // Resolved against the size at hand, which lets one region serve both boards: -1 is the last row
  // of each.
  const auto place = [](int n, int count) { return n < 0 ? count + n : n; };
  Cells cells;
  for (const Cell cell : size.All()) {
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
  // Reached once for each finished choice. With a count of 0 from the start it adds one pattern
  // without cells, so "EmptyPatterns" has one member for each board size, not none.
  if (count == 0) return choices.push_back(chosen.FilledCells());
  for (; n < cells.Count(); ++n) {
    // Copied for each branch, so that a cell added here doesn't remain in the choices that follow.
    // Going on from n + 1 keeps the cells in order and gives each combination once: 2 out of 3
    // cells are 0 1, 0 2 and 1 2. If too few cells are left, the branch ends without adding any.
    BoardPattern more = chosen;
    more.cells.Add(cells.At(n));
    Choose(cells, n + 1, count - 1, more, choices);
  }
}

// The members for the regular board come before those for the large one. Their number grows fast
// with the count: 3 out of 7 cells already make 35.
std::vector<Value> MembersOf(const SetRow& set) {
  std::vector<Value> members;
  for (const bool isLarge : {false, true}) {
    if (set.boards == (isLarge ? Boards::Regular : Boards::Large)) continue;
    // This may go as far as searching the levels, and so draw their patterns.
    const auto pattern = set.pattern ? FindPattern(set.pattern) : std::nullopt;
    const Cells cells = pattern ? pattern->cells : CellsOf(set.region, SizeOf(isLarge));
    // Must be told apart before Choose, which counts down to 0 and would never get there from -1.
    if (set.cells == kWholeRegion) members.push_back(BoardPattern{cells, isLarge}.FilledCells());
    else Choose(cells, 0, set.cells, {.isLarge = isLarge}, members);
  }
  return members;
}

}  // namespace

// The names are compared as text, not as pointers, because `name` is a string_view.
bool IsPatternSet(std::string_view name) { return std::ranges::find(kSets, name, &SetRow::name) != std::end(kSets); }

// Patterns

namespace {

struct SinglePattern {
  const char* name;
  BoardPattern pattern;
};
// Patterns that follow from no rule. They are tried before all others, so a name given here hides
// the same name elsewhere.
constexpr SinglePattern kSinglePatterns[] = {
    {"TestPattern1", {.cells = {{2, 3}}, .rows = 4}},
    {"BigEmptyPattern", {{}, true}},
    {"MissingLargeSideReels", {Cells::Column(0) | Cells::Column(6), true}},
};

// A level's own patterns are drawn together, when one of them is first asked for.
const LevelPatterns& PatternsOfLevel(const std::string& level) {
  // Never destroyed, and a std::map doesn't move its entries when others are added. The references
  // and pointers handed out from here therefore outlast the drawing of further levels.
  static auto& drawn = *new std::map<std::string, LevelPatterns>;
  // It stands there empty meanwhile, so that two levels that borrow from each other come to an end.
  const auto [place, isNew] = drawn.try_emplace(level);
  if (isNew) place->second = DrawLevelPatterns(level, GlobalRecord("LevelDefs_Original").Get(level), DrawingOf(level));
  return place->second;
}

// The pointer leads into the kept patterns and is not the caller's to delete. Asking for a name
// draws the whole level if that hasn't happened yet.
const BoardPattern* FindIn(const std::string& level, std::string_view name) {
  const LevelPatterns& patterns = PatternsOfLevel(level);
  const auto found = patterns.find(name);
  return found == patterns.end() ? nullptr : &found->second;
}

// Of the level with whose name the pattern's begins, unless that is the one left out.
const BoardPattern* FindInNamesake(std::string_view name, std::string_view leftOut = {}) {
  // Longest beginning first: for "A_B_C" it tries "A_B", then "A". Stopping at an underscore in
  // front avoids an empty level name and keeps `end - 1` from wrapping around.
  for (size_t end = name.rfind('_'); end != name.npos && end > 0; end = name.rfind('_', end - 1)) {
    const std::string level(name.substr(0, end));
    // Ends the search altogether, so that shorter beginnings aren't tried either. The default, an
    // empty name, never matches, as `level` has at least one character here.
    if (level == leftOut) break;
    // Checked first, since FindIn would make an entry for whatever name it is given. A level that
    // lacks the pattern doesn't end the search.
    if (const BoardPattern* pattern = FindLevelHead(level) ? FindIn(level, name) : nullptr) return pattern;
  }
  return nullptr;
}

// A pattern that is not named after a level belongs to the first that names it.
const BoardPattern* FindLevelPattern(std::string_view name) {
  if (const BoardPattern* pattern = FindInNamesake(name)) return pattern;
  // Draws each level on the way until one has the name; a name that nobody has costs the drawing
  // of all these levels.
  for (const std::string& level : WrittenLevels()) {
    if (const BoardPattern* pattern = FindIn(level, name)) return pattern;
  }
  return nullptr;
}

// Turns "not found" from a null pointer into an empty optional, and gives callers a copy of their
// own.
std::optional<BoardPattern> CopyOf(const BoardPattern* pattern) {
  return pattern ? std::optional(*pattern) : std::nullopt;
}

// The whole library as a table. It is made for developers' tools only, since it takes all levels.
Value AllPatterns() {
  const Value patterns = new Record;
  const auto add = [&](const std::string& name, const BoardPattern& pattern) {
    patterns.AsRecord().Append(Table{{"name", name}, {"filledCells", pattern.FilledCells()}});
  };
  for (const SinglePattern& single : kSinglePatterns) add(single.name, single.pattern);
  GlobalRecord("LevelDefs_Original").VisitKeyed([&](const Value& level, const Value&) {
    if (!FindLevelHead(level.View())) return;  // a copy has the patterns of its source
    for (const auto& [name, pattern] : PatternsOfLevel(level.String())) {
      // Several levels may have a pattern of the same name. Comparing addresses lists just the one
      // that a lookup by name would find, even if the cells of the others are equal.
      if (FindLevelPattern(name) == &pattern) add(name, pattern);
    }
  });
  // The optional may be opened unchecked: CommonPatternNames gives only names that pass the same
  // test as in CommonPattern.
  for (const std::string& name : CommonPatternNames()) add(name, *CommonPattern(name));
  for (const std::string& name : MountainPatternNames()) add(name, *MountainPattern(name));
  return patterns;
}

// A copy bears the name of its source and an ending.
const BoardPattern* FindOwnPattern(const std::string& level, std::string_view name) {
  // For a copy, the last underscore and what follows are cut off, once. A name without an
  // underscore stays whole, fails the next check and finds nothing.
  const std::string source = FindLevelHead(level) ? level : level.substr(0, level.rfind('_'));
  return FindLevelHead(source) ? FindIn(source, name) : nullptr;
}

// What the level that asks has itself comes first, which spares the search through all others.
Value ListPatterns(const std::string& name, bool isPatternSet, Value level) {
  // Here the level's own pattern wins even over a shared one of the same name, unlike in
  // FindPattern. Sets belong to no level, so for them the level is ignored, as it may be absent.
  const BoardPattern* own = level && !isPatternSet ? FindOwnPattern(level.String(), name) : nullptr;
  if (own) return List{own->FilledCells()};
  const Value list = new Record;
  for (const Value& rows : FindPatterns(name, isPatternSet)) list.AsRecord().Append(rows);
  return list;
}

}  // namespace

// Order decides between equal names: the single patterns, then those built from their name, then
// the mountain ones.
std::optional<BoardPattern> FindSharedPattern(std::string_view name) {
  const auto* const single = std::ranges::find(kSinglePatterns, name, &SinglePattern::name);
  if (single != std::end(kSinglePatterns)) return single->pattern;
  if (const auto common = CommonPattern(name)) return common;
  return MountainPattern(name);
}

// Shared patterns first, as they need no level to be drawn.
std::optional<BoardPattern> FindPattern(std::string_view name) {
  const auto shared = FindSharedPattern(name);
  return shared ? shared : CopyOf(FindLevelPattern(name));
}

// Doesn't go through the levels one by one. A name that is neither shared nor begins with the name
// of another level finds nothing, even if some level has it.
std::optional<BoardPattern> FindForeignPattern(std::string_view name, std::string_view level) {
  const auto shared = FindSharedPattern(name);
  return shared ? shared : CopyOf(FindInNamesake(name, level));
}

std::vector<Value> FindPatterns(std::string_view name, bool isPatternSet) {
  if (isPatternSet) {
    const auto* const set = std::ranges::find(kSets, name, &SetRow::name);
    return set == std::end(kSets) ? std::vector<Value>() : MembersOf(*set);
  }
  // A known pattern without cells still gives one list, of blank rows; only an unknown name gives
  // an empty vector.
  const auto pattern = FindPattern(name);
  return pattern ? std::vector{pattern->FilledCells()} : std::vector<Value>();
}

// Only the names of the sets are put together at once. `Patterns` gets its maker instead of its
// content, since filling it draws every level. The global `FindPatterns` is ListPatterns, which
// takes the asking level as a third argument, and not the C++ function of that name.
ON_LOAD {
  const Value names = new Record;
  for (const SetRow& set : kSets) names.AsRecord().Append(set.name);
  SetGlobal("PatternSetNames", names);
  SetGlobal("Patterns", Record::MadeLater(AllPatterns).get());
  SetGlobal("FindPatterns", MakeFunction(ListPatterns));  // how the board reaches the library
}

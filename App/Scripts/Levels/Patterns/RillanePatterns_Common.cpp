/*
 * Builds patterns straight from their names, such as "Fill_Top_2" or "Row_1_3_Large", so that none
 * of them has to be stored. A name is split into words and numbers, the words choose a family, and
 * the family draws the cells once the numbers have passed its test. The list of all names comes
 * from trying numbers against that same test, so whatever is listed can also be drawn.
 */
#include "App/Scripts/Levels/Patterns/RillanePatterns_Common.h"

#include <algorithm>
#include <charconv>

#include "Host/System/Module.h"

using board::Cells;

MODULE(RillanePatterns_Common)

namespace {

constexpr std::string_view kLarge = "_Large";

// "Fill_Top_2" becomes the family "Fill_Top" with the number 2.
struct Name {
  std::string family;  // the words
  std::vector<int> numbers;
};

// Nothing when a number stands before a word, or is written in another way than usual.
std::optional<Name> ReadName(std::string_view text) {
  Name name;
  while (true) {
    const std::string_view part = text.substr(0, text.find('_'));
    int number = 0;
    const auto [end, error] = std::from_chars(part.data(), part.data() + part.size(), number);
    // Only a part that is a number to its very end counts as one; "3x" is a word. So is a number
    // too big for an int, and no family has such a word in its name.
    if (error == std::errc() && end == part.data() + part.size()) {
      // Refuses "03" and "-0", so that a number has a single spelling.
      if (std::to_string(number) != part) return {};
      name.numbers.push_back(number);
    } else {
      // An empty part comes from a doubled underscore or one at either end.
      if (part.empty() || !name.numbers.empty()) return {};
      name.family += (name.family.empty() ? "" : "_") + std::string(part);
    }
    if (part.size() == text.size()) return name;
    text.remove_prefix(part.size() + 1);
  }
}

// `to` itself is left out, here and in Rows. Fill_Bottom_2 on 6 rows asks for rows 4 up to 6 and
// gets 4 and 5.
Cells Columns(int from, int to) {
  Cells cells;
  for (int x = from; x < to; ++x) cells = cells | Cells::Column(x);
  return cells;
}

Cells Rows(int from, int to) {
  Cells cells;
  for (int y = from; y < to; ++y) cells = cells | Cells::Row(y);
  return cells;
}

// Tells AreRight how to judge the numbers: positions start at 0 and end below the size, counts
// start at 1 and may equal it.
enum class Numbers { None, Cell, Rows, Columns, CountOfRows, CountOfColumns };

struct Family {
  const char* name;
  Numbers numbers;
  size_t most;  // how many numbers it takes
  // Reads the numbers without checking them, so AreRight must have accepted them before.
  Cells (*draw)(const std::vector<int>& numbers, BoardSize size);
};

Cells DrawColumns(const std::vector<int>& numbers, BoardSize) {
  Cells cells;
  for (const int x : numbers) cells = cells | Cells::Column(x);
  return cells;
}
Cells DrawRows(const std::vector<int>& numbers, BoardSize) {
  Cells cells;
  for (const int y : numbers) cells = cells | Cells::Row(y);
  return cells;
}
Cells Top(const std::vector<int>& n, BoardSize) { return Rows(0, n[0]); }
Cells Bottom(const std::vector<int>& n, BoardSize size) { return Rows(size.rows - n[0], size.rows); }
Cells Left(const std::vector<int>& n, BoardSize) { return Columns(0, n[0]); }
Cells Right(const std::vector<int>& n, BoardSize size) { return Columns(size.columns - n[0], size.columns); }
Cells Sides(BoardSize size) { return Cells::Column(0) | Cells::Column(size.columns - 1); }
Cells Ends(BoardSize size) { return Cells::Row(0) | Cells::Row(size.rows - 1); }

// Words in `name` are joined by underscores, as ReadName joins them. Families may overlap:
// "Column_1" and "Reel_1" have the same cells, but a Reel takes up to 4 numbers.
const Family kFamilies[] = {
    {"Spot", Numbers::Cell, 2, [](const auto& n, BoardSize) { return Cells{{n[0], n[1]}}; }},
    {"Row", Numbers::Rows, 2, DrawRows},
    {"Column", Numbers::Columns, 2, DrawColumns},
    {"Fill_Top", Numbers::CountOfRows, 1, Top},
    {"Fill_Bottom", Numbers::CountOfRows, 1, Bottom},
    {"Fill_Left", Numbers::CountOfColumns, 1, Left},
    {"Fill_Right", Numbers::CountOfColumns, 1, Right},
    {"Reel", Numbers::Columns, 4, DrawColumns},
    {"Fill_Reel_Left", Numbers::CountOfColumns, 1, Left},
    {"Fill_Reel_Right", Numbers::CountOfColumns, 1, Right},
    {"Corners_Top", Numbers::None, 0, [](const auto&, BoardSize size) { return Sides(size) & Cells::Row(0); }},
    {"Corners_Bottom", Numbers::None, 0,
     [](const auto&, BoardSize size) { return Sides(size) & Cells::Row(size.rows - 1); }},
    {"Corners_Left", Numbers::None, 0, [](const auto&, BoardSize size) { return Ends(size) & Cells::Column(0); }},
    {"Corners_Right", Numbers::None, 0,
     [](const auto&, BoardSize size) { return Ends(size) & Cells::Column(size.columns - 1); }},
    {"Corners_All", Numbers::None, 0, [](const auto&, BoardSize size) { return Sides(size) & Ends(size); }},
    {"Border", Numbers::None, 0, [](const auto&, BoardSize size) { return Sides(size) | Ends(size); }},
};

// Doesn't look at `most`, which callers have to check themselves.
bool AreRight(const Family& family, const std::vector<int>& numbers, BoardSize size) {
  const auto below = [&](int limit) {
    return std::ranges::all_of(numbers, [=](int n) { return n >= 0 && n < limit; });
  };
  // Equal neighbours count as a breach too. "Row_1_3" is right, "Row_3_1" and "Row_1_1" are not,
  // so a family has one name for each choice of rows.
  const bool ascend = std::ranges::adjacent_find(numbers, std::greater_equal()) == numbers.end();
  switch (family.numbers) {
    case Numbers::None:
      return numbers.empty();
    case Numbers::Cell:
      return numbers.size() == 2 && size.All().Has({numbers[0], numbers[1]});
    case Numbers::Rows:
      return !numbers.empty() && ascend && below(size.rows);
    case Numbers::Columns:
      return !numbers.empty() && ascend && below(size.columns);
    case Numbers::CountOfRows:
      return numbers.size() == 1 && numbers[0] >= 1 && numbers[0] <= size.rows;
    case Numbers::CountOfColumns:
      return numbers.size() == 1 && numbers[0] >= 1 && numbers[0] <= size.columns;
  }
  return false;
}

// Adds the names that the family has with these numbers, and with more behind them.
void AddNames(const Family& family, bool isLarge, std::vector<int>& numbers, std::vector<std::string>& names) {
  if (AreRight(family, numbers, SizeOf(isLarge))) {
    std::string name = family.name;
    for (const int number : numbers) name += "_" + std::to_string(number);
    names.push_back(name + std::string(isLarge ? kLarge : ""));
  }
  // Stands after the naming, so that a full list is still named. An incomplete one, such as a Spot
  // with one number, gets no name but is carried on.
  if (numbers.size() == family.most) return;
  // Runs up to the limit itself because a count may take in the whole board; positions that high
  // are turned down by AreRight.
  for (int number = 0; number <= board::kMostRows; ++number) {
    numbers.push_back(number);
    AddNames(family, isLarge, numbers, names);
    // Leaves the shared list as it was found, which the next number and the next family rely on.
    numbers.pop_back();
  }
}

}  // namespace

std::optional<BoardPattern> CommonPattern(std::string_view text) {
  if (text == "FullBoardSmall") return BoardPattern{kRegularBoard.All(), false};
  if (text == "FullBoardLarge") return BoardPattern{kLargeBoard.All(), true};
  const bool isLarge = text.ends_with(kLarge);
  // Has to go before reading, as ReadName refuses a word behind a number.
  if (isLarge) text.remove_suffix(kLarge.size());
  const std::optional<Name> name = ReadName(text);
  if (!name) return {};
  const auto* const family = std::ranges::find(kFamilies, name->family, &Family::name);
  const BoardSize size = SizeOf(isLarge);
  // The count is tested apart from the rest: "Row_0_1_2" ascends and lies on the board, but a Row
  // takes at most 2 numbers.
  if (family == std::end(kFamilies) || name->numbers.size() > family->most || !AreRight(*family, name->numbers, size)) {
    return {};
  }
  // Cells::Column and Cells::Row are not told the board size, so the result is cut down to the
  // board.
  return BoardPattern{family->draw(name->numbers, size) & size.All(), isLarge};
}

std::vector<std::string> CommonPatternNames() {
  std::vector<std::string> names = {"FullBoardSmall", "FullBoardLarge"};
  std::vector<int> numbers;
  for (const Family& family : kFamilies) {
    for (const bool isLarge : {false, true}) AddNames(family, isLarge, numbers, names);
  }
  return names;
}

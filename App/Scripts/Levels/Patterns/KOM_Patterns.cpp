/*
 * Keeps drawings for the large board as plain strings and turns one into a set of cells when it is
 * asked for by name. Nothing is cached, so each call searches the table and builds a pattern of
 * its own.
 */
#include "App/Scripts/Levels/Patterns/KOM_Patterns.h"

#include <algorithm>

#include "Host/System/Module.h"

MODULE(KOM_Patterns)

namespace {

struct Row {
  const char* name;
  // The rows are joined without a separator, so each must have exactly seven characters, or all
  // later rows shift. Empty rows at the top have to be written out, while those at the bottom may
  // be left out.
  const char* cells;  // of the large board, row by row
};

constexpr Row kRows[] = {
    {"FallOfAcorns2_Missing",  "XXXXXXX"
                               " XXX XX"
                               "  X   X"},
    {"FallOfAcorns3_Eaters1",  "  X X  "
                               "       "
                               " X X X "
                               "       "
                               " X X X "
                               "       "
                               "  X X  "},
    {"FallOfAcorns3_Eaters2",  "       "
                               "  X X  "
                               "       "
                               " X X X "
                               "       "
                               " X X X "},
    {"FallOfAcorns4_Steel",    "X X X X"
                               " X X X "
                               "X X X X"
                               " X X X "
                               "X X X X"},
    {"FallOfAcorns4_Eaters",   "       "
                               "       "
                               "       "
                               "X X X X"
                               " X X X "
                               "X X X X"},
    {"FallOfAcorns5_Makers",   "X     X"},
    {"FallOfAcorns5_Missing",  "       "
                               " X   X "
                               "  XXX  "},
    {"FallOfAcorns5_Pattern",  "  XXX  "
                               "  XXX  "},
    {"FallOfAcorns5_Steel",    " X   X "
                               "       "
                               "X     X"
                               "X     X"
                               "X     X"
                               "X     X"
                               "X     X"
                               "X     X"},
    {"FallOfAcorns5_Eaters",   "       "
                               "       "
                               "       "
                               "       "
                               "       "
                               "       "
                               " XXXXX "},
    {"PilesOfGifts1_Missing",  "       "
                               "       "
                               "       "
                               "       "
                               " X X X "},
    {"PilesOfGifts2_Gifts",    "       "
                               "       "
                               "       "
                               "       "
                               "       "
                               "  X X  "
                               "   X   "
                               "  X X  "},
};

}  // namespace

std::optional<BoardPattern> MountainPattern(std::string_view name) {
  // Compares the text of the names, not their pointers, and the case of letters counts.
  const auto* const row = std::ranges::find(kRows, name, &Row::name);
  // An unknown name gives no pattern at all, which callers can tell from a pattern without cells.
  if (row == std::end(kRows)) return {};
  // The row count follows from isLarge and is 8 even for a drawing of one row, such as
  // FallOfAcorns5_Makers, so FilledCells adds blank rows below.
  BoardPattern pattern{.isLarge = true};
  for (int i = 0; row->cells[i]; ++i) {
    // With seven columns, index 8 is column 1 of row 1, and index 20 is column 6 of row 2. Both
    // are marked in FallOfAcorns2_Missing.
    if (row->cells[i] == 'X') pattern.cells.Add({i % kLargeBoard.columns, i / kLargeBoard.columns});
  }
  return pattern;
}

// The names come in the order of the table, and each can be passed to MountainPattern.
std::vector<std::string> MountainPatternNames() {
  std::vector<std::string> names;
  for (const Row& row : kRows) names.push_back(row.name);
  return names;
}

/*
 * Converts between sets of cells and rows of text, where x counts along a text and y down the
 * rows, both from 0.
 */
#include "App/Scripts/Levels/Patterns/BoardPattern.h"

#include "Host/Core/Record.h"

using board::Cells;

Value BoardPattern::FilledCells() const {
  const Value texts = new Record;
  for (int y = 0; y < rows; ++y) {
    std::string row;
    // Blanks keep the columns in place: cells at x 0 and 2 of a regular board give "X X   ".
    for (int x = 0; x < SizeOf(isLarge).columns; ++x) row += cells.Has({x, y}) ? 'X' : ' ';
    texts.AsRecord().Append(row);
  }
  return texts;
}

Cells MarkedCells(std::span<const std::string_view> rows, std::string_view marks) {
  Cells cells;
  for (int y = 0; y < std::ssize(rows); ++y) {
    for (int x = 0; x < std::ssize(rows[y]); ++x) {
      if (marks.find(rows[y][x]) != marks.npos) cells.Add({x, y});
    }
  }
  return cells;
}

// Cells by name, drawn for one of the two boards.
#pragma once

#include <span>
#include <string_view>

#include "Host/Board/Cells.h"
#include "Host/Core/Value.h"

struct BoardSize {
  int columns;
  int rows;
  board::Cells All() const { return board::Cells::Rectangle(columns, rows); }
};
constexpr BoardSize kRegularBoard = {6, 7};
constexpr BoardSize kLargeBoard = {7, 8};
constexpr BoardSize SizeOf(bool isLarge) { return isLarge ? kLargeBoard : kRegularBoard; }

struct BoardPattern {
  board::Cells cells;
  bool isLarge = false;
  int rows = SizeOf(isLarge).rows;  // a pattern may end above the bottom of its board

  // A text for each row, in which "X" marks a cell.
  Value FilledCells() const;
};

// The cells of a picture, which has a text for each row, that bear one of the marks.
board::Cells MarkedCells(std::span<const std::string_view> rows, std::string_view marks);

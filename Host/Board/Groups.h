// Pieces of one colour that lie side by side.
#pragma once

#include <array>

#include "Host/Board/Game.h"

namespace board {

// The pieces that a slot gem joins when it is played on a cell, that cell included.
struct Group {
  Cells cells;
  Colors joined = 0;  // colours that other pieces than wild ones brought
  // The largest part of one colour.
  Cells largest;
  Colors color = 0;
  int size = 0;  // without pieces that don't count
};

// Finds groups, for as many gems and cells as are tried on the same board.
class Matcher {
 public:
  explicit Matcher(const Game& game);
  // No cells where there is no match.
  Group Join(const Piece& gem, Cell cell) const;

 private:
  std::array<Cells, std::bit_width(kMatchable)> ofColor_;  // by the number of its bit
  Cells wild_;
  Cells uncounted_;
};

}  // namespace board

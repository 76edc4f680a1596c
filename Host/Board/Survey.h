// Looking the board over: where pieces of a kind lie, and where its columns end.
#pragma once

#include "Host/Board/Game.h"

namespace board {

template <typename Test>
Cells PiecesWhere(const Game& game, Test test) {
  Cells cells;
  for (Cell cell : game.present) {
    if (game.pieces[cell] && test(game.pieces[cell])) cells.Add(cell);
  }
  return cells;
}

inline Cells EmptyCells(const Game& game) {
  return game.present & ~PiecesWhere(game, [](const Piece&) { return true; });
}

int CountPieces(const Game& game, const Filters& filters);
Cells PlainGems(const Game& game);
Cells PiecesOfColor(const Game& game, Colors color);   // what a super wild clears
Colors CommonestColor(const Game& game, Cells among);  // of the plain gems
Cells CoverageLeft(const Game& game);

// The last existing cell of each column, and the first.
Cells LowestCells(const Game& game);
Cells HighestCells(const Game& game);

// The next existing cell that way, or one off the board.
inline Cell NextCell(const Game& game, Cell cell, Cell step) {
  do cell = cell + step;
  while (cell.IsOnBoard() && !game.present.Has(cell));
  return cell;
}

// A random one of these, which are not none.
inline Cell DrawCell(Game& game, Cells cells) { return cells.At(game.random.Below(cells.Count())); }

}  // namespace board

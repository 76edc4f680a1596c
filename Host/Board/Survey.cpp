/*
 * Scans the present cells afresh on each call and hands back sets of cells or counts. Nothing is
 * kept between calls, so a result holds only until the board changes.
 */
#include "Host/Board/Survey.h"

#include <algorithm>

namespace board {

int CountPieces(const Game& game, const Filters& filters) {
  return PiecesWhere(game, [&](const Piece& piece) { return Fits(filters, piece); }).Count();
}

Cells PlainGems(const Game& game) {
  return PiecesWhere(game, [](const Piece& piece) { return piece.IsPlainGem(); });
}

// A piece of several colors counts if one of them matches, but a full wild doesn't.
Cells PiecesOfColor(const Game& game, Colors color) {
  return PiecesWhere(game, [&](const Piece& piece) {
    return (piece.matchFlags & color) && piece.matchFlags != kWild && !piece.Is(ForbidColorClear);
  });
}

Colors CommonestColor(const Game& game, Cells among) {
  std::array<int, kGemColors> counts{};
  for (Cell cell : PlainGems(game) & among) {
    // The lowest set bit gives the index: flags of 4 count for color 2. Flags of 0 give an index
    // past the array, which the check keeps out.
    const int color = std::countr_zero(game.pieces[cell].matchFlags);
    if (color < kGemColors) ++counts[color];
  }
  // The lowest color wins a tie, and also where there is no plain gem at all.
  return Colors{1} << (std::ranges::max_element(counts) - counts.begin());
}

Cells CoverageLeft(const Game& game) {
  Cells cells;
  for (Cell cell : game.present) {
    if (game.coverage[cell].Left() > 0) cells.Add(cell);
  }
  return cells;
}

Cells LowestCells(const Game& game) {
  Cells lowest;
  for (int x = 0; x < kMostColumns; ++x) {
    const Cells column = game.present & Cells::Column(x);
    // A column without any present cell adds nothing.
    if (!column.IsEmpty()) lowest.Add(column.Last());
  }
  return lowest;
}

Cells HighestCells(const Game& game) {
  Cells highest;
  for (int x = 0; x < kMostColumns; ++x) {
    const Cells column = game.present & Cells::Column(x);
    if (!column.IsEmpty()) highest.Add(column.First());
  }
  return highest;
}

}  // namespace board

// Pattern entries, which lay, change, replace and clear the pieces of a pattern's cells, and the
// regular placements.
#pragma once

#include "Host/Board/Game.h"

namespace board {

void ApplyInitialPatterns(Game& game);

// Applies named entries in their order, each on what the last one left.
void ApplyPatterns(Game& game, const EntryNames& names);
// The same for a piece that names them. What they did is added to the list, unless the move is only tried.
void ApplyPatternsOf(Game& game, const Piece& piece, std::vector<AppliedPattern>& applied);

// Pieces that come with a new spin, or with the first fill.
void PlaceRegularPieces(Game& game);

}  // namespace board

// Faults of level data that the board bears, but that whoever wrote the level should hear of. Each is logged once.
#pragma once

#include "Host/Board/Game.h"

namespace board {

// Mixes and named entries that the level uses and doesn't have. They mean nothing in play.
void LogUnknownNames(const Definition& level);

// A goal with nothing to clear, and groups of totems or torches that lack a piece.
void LogFaultsOfFirstBoard(const Game& game);

}  // namespace board

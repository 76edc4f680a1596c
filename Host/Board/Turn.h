// What the board does by itself after a move: gem eaters bite, tornados and bombs count down,
// winged pieces fly, and ice, vines, lava and cobwebs spread.
#pragma once

#include "Host/Board/Game.h"

namespace board {

// Forgets what earlier moves did, as far as the next turn of the board asks.
void BeginMove(Game& game);
void TakeBoardTurn(Game& game);

// After new spins were granted, nothing runs out at once.
void ExtendCountdowns(Game& game, int turns);

}  // namespace board

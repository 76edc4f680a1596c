// How the board comes to rest: pieces are collected at its ends, rise, come out of makers, and
// fall.
#pragma once

#include "Host/Board/Game.h"
#include "Host/Board/Mixes.h"

namespace board {

// Until nothing can move or be collected any more. Empty cells that nothing reaches stay empty.
void Settle(Game& game);
// The same, then the mix events look at the board, and what they changed settles.
void SettleAndRunEvents(Game& game, EventPass pass);

}  // namespace board

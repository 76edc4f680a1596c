// The slots: how they are filled, and what follows when no slot gem can be played any more.
#pragma once

#include "Host/Board/Game.h"

namespace board {

// Fills the slots for a new spin. Only a paid one takes a spin and sets the multiplier back.
void TakeSpin(Game& game, SpinKind kind);

// What follows every command: a free spin where every slot gem was played, the end of the play where no spin is left
// or a bomb went off, and its return where a trick or new spins mended that.
void CheckPlays(Game& game);

}  // namespace board

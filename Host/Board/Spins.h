// The slots: how they are filled, and what follows when no slot gem can be played any more.
#pragma once

#include "Host/Board/Game.h"

namespace board {

// Fills the slots for a new spin. Only a paid one takes a spin and sets the multiplier back.
enum class SpinKind { Paid, Free, Trick, Wild };
void TakeSpin(Game& game, SpinKind kind);

// A free spin where every slot gem was played, else the end of the level where no spin is left.
// A trick may have opened a play again.
void CheckPlays(Game& game);

}  // namespace board

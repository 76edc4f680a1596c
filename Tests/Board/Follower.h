// A view sees only the events of a game. This one plays them back on a board of its own, and
// compares it with the game's whenever that rests.
#pragma once

#include "Host/Board/Game.h"

namespace board {

// Gives up to so many commands of every kind. Stops at the first difference.
void PlayAndFollow(Game& game, int commands);

}  // namespace board

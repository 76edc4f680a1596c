// What a player can do, but for tricks. What can't be done is answered with a Refused, and changes nothing.
#pragma once

#include "Host/Board/Game.h"

namespace board {

constexpr int kSpinsOfContinue = 5;

Events Spin(Game& game);
Events Play(Game& game, Cell cell);  // with the gem in the slot of its column
Events Continue(Game& game);         // more spins after the last one
Events CallTime(Game& game);         // ends it in the middle of play
Events Finish(Game& game);           // gives up

// Whether the game is won, or there is a play now or after one of the spins that are left: the copy on which they are
// tried draws what the game would.
bool CanGoOn(Game copy);
bool IsContinueOfUse(Game copy);  // whether it could go on after one

// Runs out of spins with some left, which a trick may make worth taking.
Events ForgoSpins(Game& game);

// Plays without telling, for trying moves on a copy.
void TryPlay(Game& game, Cell cell);

}  // namespace board

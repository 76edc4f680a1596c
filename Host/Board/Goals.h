// What a level asks for, what counts towards it, and how a won level ends.
#pragma once

#include "Host/Board/Game.h"

namespace board {

void EnterPhase(Game& game, Phase phase);

// How much is missing: pieces, squares, events, or spins to play out.
int GoalLeft(const Game& game);
// Whether the level is won, at rest. Then its end game has been played, too.
bool TestGoal(Game& game);
// Ends a game in which the score alone decides, if that is high enough. False where it isn't.
bool WinByScore(Game& game);
// No spins left, or a countdown at 0.
void RunOutOfSpins(Game& game);

// The stars for the score. A won level has at least one.
int Stars(const Game& game);

}  // namespace board

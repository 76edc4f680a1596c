// What a level asks for, what counts towards it, and how a won level ends.
#pragma once

#include "Host/Board/Game.h"

namespace board {

bool IsEndGame(const Game& game);
void EnterPhase(Game& game, Phase phase);

// Whether a hit took away something that fits: it fitted before, and now is gone or fits no more.
bool WasCollected(const Filters& filters, const Piece& before, const Piece& after);
// Counts a hit for the goal and for the mix events. No piece after it: the piece left.
void NoteHit(Game& game, const Piece& before, const Piece& after);

// How much is missing: pieces, squares, events, or spins to play out.
int GoalLeft(const Game& game);
// Whether the level is won, at rest. Then its end game has been played, too.
bool TestGoal(Game& game);
// No spins left, or a countdown at 0.
void RunOutOfSpins(Game& game);

}  // namespace board

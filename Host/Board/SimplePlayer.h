// A player that looks one move ahead: for hints, and to try out levels.
#pragma once

#include <limits>

#include "Host/Board/Game.h"

namespace board {

// The cell to play now, or nothing when there is none.
std::optional<Cell> BestMove(const Game& game);

// Plays on without tricks until the level is won, or no spin is left.
void PlayToTheEnd(Game& game);

// How many games the player wins, one for each seed from 1 on. It stops when they are enough.
int CountWon(const std::shared_ptr<const Definition>& level, int games, int enough = std::numeric_limits<int>::max());

}  // namespace board

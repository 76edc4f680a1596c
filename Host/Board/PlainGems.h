// Plain gems, which boosts and the end game turn into something else at random.
#pragma once

#include "Host/Board/Game.h"

namespace board {

// Changes so many of them, and tells it.
void ChangePlainGems(Game& game, int count, void (*change)(Game& game, Piece& gem));

void MakeBurst(Game& game, Piece& gem);  // of any kind
void MakeWild(Game& game, Piece& gem);
void MakeSuperWild(Game& game, Piece& gem);

}  // namespace board

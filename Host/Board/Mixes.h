// Drawing pieces from mixes, and the events that switch mixes, apply patterns and count for goals.
#pragma once

#include "Host/Board/Game.h"

namespace board {

void SetUpMixes(Game& game);
// Puts the end game's mixes in the place of those of the same name.
void ReplaceMixes(Game& game, const EndGame& endGame);

// A random colour of the mask.
Colors OneColorOf(Game& game, Colors mask);

// A new piece as the element describes it.
Piece MakePiece(Game& game, const MixElement& element);

// These give no piece when no mix is on.
Piece DrawFrom(Game& game, Names mixes);
Piece DrawSuccessor(Game& game, const Piece& gone);
Piece DrawFromMaker(Game& game, const Piece& maker);
Piece DrawBoardGem(Game& game);
// Also tells whether the mix wants its pieces in the leftmost free slots.
Piece DrawSlotGem(Game& game, bool& shuffle);

// Remembers for the events that something was collected.
void NoteCollected(Game& game, const Piece& before, const Piece& after);

enum class EventPass {
  Early,  // in the middle of a move: only what switches mixes by a population
  Start,
  Spin,
  Move,
  Trick,
};
void RunMixEvents(Game& game, EventPass pass);
void CountDownDelays(Game& game);

}  // namespace board

// Drawing pieces from mixes, and the events that switch mixes, apply patterns and count for goals.
#pragma once

#include "Host/Board/Game.h"

namespace board {

void SetUpMixes(Game& game);
// Puts the end game's mixes in the place of those of the same name.
void ReplaceMixes(Game& game, const EndGameChanges& endGame);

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
// From which that one draws, or null.
const Mix* SlotMix(const Game& game);

// Whether a hit took away something that fits: it fitted before, and now is gone or fits no more.
bool WasCollected(const Filters& filters, const Piece& before, const Piece& after);
// Counts a hit for the goal, and remembers it for the events. No piece after it: the piece left.
void NoteHit(Game& game, const Piece& before, const Piece& after);

enum class EventPass {
  Early,  // in the middle of a move: only what switches mixes by a population
  Start,
  Spin,
  Move,
  Trick,
};
// The entries that they name are left waiting.
void RunMixEvents(Game& game, EventPass pass);
void CountDownDelays(Game& game);

}  // namespace board

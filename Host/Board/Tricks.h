// Tricks, which a player uses between moves, also when no play is left. They are no moves: nothing
// spreads or counts down.
#pragma once

#include "Host/Board/Game.h"

namespace board {

enum class Trick { Hammer, SuperMatch, GemSwipe, MakeWild, Shifter, MegaMatch, WildSpin, SpinNow };

constexpr size_t kLongestSwipe = 5;

// Nothing for a name that is no trick's.
std::optional<Trick> TrickNamed(std::string_view name);

bool NeedsTarget(Trick trick);

// The cells and slots that may be picked. None for a trick that needs no target.
std::vector<Cell> Targets(const Game& game, Trick trick);

// A gem swipe takes a path of up to five neighbouring cells, a shifter two slots, the others one
// target or none.
Events UseTrick(Game& game, Trick trick, const std::vector<Cell>& targets = {});

// Whether the game can go on after some use of it. Of the paths of a swipe, only the straight ones are tried.
bool IsOfUse(const Game& game, Trick trick);

}  // namespace board

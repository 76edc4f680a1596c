// Tricks, which a player uses between moves, also when no play is left. They are no moves: nothing
// spreads or counts down.
#pragma once

#include "Host/Board/Game.h"

namespace board {

enum class Trick { Hammer, SuperMatch, GemSwipe, MakeWild, Shifter, MegaMatch, WildSpin, SpinNow };

constexpr size_t kLongestSwipe = 5;

// Nothing for a name that is no trick's.
std::optional<Trick> TrickNamed(std::string_view name);

// The cells and slots that may be picked. None for a trick that needs no target.
std::vector<Cell> Targets(const Game& game, Trick trick);

// A gem swipe takes a path of up to five neighbouring cells, a shifter two slots, the others one
// target or none.
Events UseTrick(Game& game, Trick trick, const std::vector<Cell>& targets = {});

}  // namespace board

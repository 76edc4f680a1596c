// How many burst gems a command has made.
#pragma once

#include "Host/Board/Events.h"

namespace board {

struct Bursts {
  int byMatches = 0;
  int inEndGame = 0;  // out of the spins that were left
};

Bursts CountBursts(const Events& events);

}  // namespace board

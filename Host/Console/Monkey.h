// Does at random what a player can do, and what can happen to him: taps, drags, keys, another size of the window, a
// night's sleep, services that fail, a game that is killed. It is there to find crashes, faults and dead ends.
#pragma once

#include <cstdint>

// Now and then it looks for the way back to the map; it is an error when there is none.
void RunMonkey(int steps, uint64_t seed);

// The one shared generator of the game's chances. The same seed gives the same game.
#pragma once

#include <cstdint>

void SeedRandom(uint64_t seed);

// A whole number, both bounds included. An error when the range is empty.
int RandomInteger(int from, int to);

// From the smaller number, included, up to the larger one, excluded.
double RandomReal(double a, double b);

/*
 * Keeps one generator for all callers, so the order of their calls decides who gets which number.
 */
#include "Host/Core/Random.h"

#include <algorithm>
#include <string>

#include "Host/Core/Error.h"

static Random shared(0x9E3779B97F4A7C15);

void SeedRandom(uint64_t seed) { shared = Random(seed); }

int RandomInteger(int from, int to) {
  if (from > to) throw Error("there is no random number from " + std::to_string(from) + " to " + std::to_string(to));
  // Widened before subtracting: the full int range has 4294967296 numbers, more than an int holds.
  return static_cast<int>(from + shared.Below(int64_t{to} - from + 1));
}

double RandomReal(double a, double b) { return std::min(a, b) + shared.Fraction() * (std::max(a, b) - std::min(a, b)); }

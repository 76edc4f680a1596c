#include "Host/Core/Random.h"

#include <algorithm>
#include <string>

#include "Host/Core/Error.h"

uint64_t SeedOf(std::string_view text) {
  uint64_t seed = 0xCBF29CE484222325;
  for (const char c : text) seed = (seed ^ static_cast<uint8_t>(c)) * 0x100000001B3;
  return seed;
}

static Random shared(0x9E3779B97F4A7C15);

void SeedRandom(uint64_t seed) { shared = Random(seed); }

int RandomInteger(int from, int to) {
  if (from > to) throw Error("there is no random number from " + std::to_string(from) + " to " + std::to_string(to));
  return static_cast<int>(from + shared.Below(int64_t{to} - from + 1));
}

double RandomReal(double a, double b) { return std::min(a, b) + shared.Fraction() * (std::max(a, b) - std::min(a, b)); }

#include "Host/Core/Random.h"

#include <algorithm>
#include <string>

#include "Host/Core/Error.h"

namespace {

// Splitmix64: small, quick, and the same on every machine, which the standard's distributions are not.
uint64_t state = 0x9E3779B97F4A7C15;

uint64_t Next() {
  uint64_t bits = state += 0x9E3779B97F4A7C15;
  bits = (bits ^ (bits >> 30)) * 0xBF58476D1CE4E5B9;
  bits = (bits ^ (bits >> 27)) * 0x94D049BB133111EB;
  return bits ^ (bits >> 31);
}

}  // namespace

void SeedRandom(uint64_t seed) { state = seed; }

int RandomInteger(int from, int to) {
  if (from > to) throw Error("there is no random number from " + std::to_string(from) + " to " + std::to_string(to));
  const uint64_t count = static_cast<uint64_t>(static_cast<int64_t>(to) - from) + 1;
  return static_cast<int>(from + static_cast<int64_t>((static_cast<unsigned __int128>(Next()) * count) >> 64));
}

double RandomReal(double a, double b) {
  const double part = static_cast<double>(Next() >> 11) / 9007199254740992.0;
  return std::min(a, b) + part * (std::max(a, b) - std::min(a, b));
}

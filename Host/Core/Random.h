// Chances. The same seed gives the same ones on every machine, which the standard's distributions
// don't.
#pragma once

#include <concepts>
#include <cstdint>

// A source of chances of its own, small enough to be copied with what it belongs to.
class Random {
 public:
  explicit Random(uint64_t seed = 0) : state_(seed) {}

  // From 0 to below the limit, which is at least 1.
  template <std::integral T>
  T Below(T limit) {
    return static_cast<T>(static_cast<unsigned __int128>(Next()) * static_cast<uint64_t>(limit) >> 64);
  }
  // From 0 to below 1.
  double Fraction() { return static_cast<double>(Next() >> 11) * 0x1p-53; }

 private:
  uint64_t Next() {
    uint64_t mixed = state_ += 0x9E3779B97F4A7C15;
    mixed = (mixed ^ mixed >> 30) * 0xBF58476D1CE4E5B9;
    mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
    return mixed ^ mixed >> 31;
  }

  uint64_t state_;
};

// The one that all scripts share: the same seed gives the same game.
void SeedRandom(uint64_t seed);

// A whole number, both bounds included. An error when the range is empty.
int RandomInteger(int from, int to);

// From the smaller number, included, up to the larger one, excluded.
double RandomReal(double a, double b);

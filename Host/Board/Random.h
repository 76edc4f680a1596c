// The one source of chance of a game: the same seed gives the same game on every machine.
#pragma once

#include <cstdint>

namespace board {

class Random {
 public:
  explicit Random(uint64_t seed = 0) : state_(seed) {}

  // From 0 to below the limit, which is at least 1.
  int Below(int limit) {
    return static_cast<int>((Next() >> 32) * static_cast<uint64_t>(limit) >> 32);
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

}  // namespace board

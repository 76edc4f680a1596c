// Where sound comes from: instruments, which are a few sine waves each, and noise.
#pragma once

#include <vector>

#include "Tools/Sounds/Wave.h"

struct Instrument {
  struct Overtone {
    double ratio;  // to the note's pitch
    double level;
    double decay;  // it falls to 1/e of its level in 1/decay seconds
  };

  double attack;
  double release;  // how long it rings on when its note is over
  double vibrato;  // as a part of the pitch
  std::vector<Overtone> overtones;
};

// clang-format off
//                                attack release vibrato
inline const Instrument kSine    {0.004, 0.03,  0,     {{1, 1, 0}}},
                        kDrum    {0.002, 0.05,  0,     {{1, 1, 14}, {1.6, 0.3, 26}, {2.7, 0.2, 40}}},
                        kWood    {0.001, 0.05,  0,     {{1, 1, 38}, {2.57, 0.5, 60}, {4.1, 0.25, 90}}},
                        kMetal   {0.001, 0.4,   0,     {{1, 1, 7}, {1.59, 0.7, 9}, {2.76, 0.6, 12}, {5.4, 0.3, 20}}},
                        kBell    {0.002, 0.9,   0,     {{1, 1, 3.2}, {2, 0.35, 5}, {3.01, 0.16, 8}, {4.2, 0.07, 13}}},
                        kChime   {0.002, 0.35,  0,     {{1, 1, 8}, {2, 0.2, 12}, {4, 0.08, 22}}},
                        kMarimba {0.003, 0.3,   0,     {{1, 1, 5.5}, {4, 0.22, 20}, {9.2, 0.04, 55}}},
                        kHarp    {0.005, 0.5,   0,     {{1, 1, 3}, {2, 0.4, 5}, {3, 0.18, 8}, {4, 0.07, 12}}},
                        kBass    {0.008, 0.1,   0,     {{1, 1, 2.2}, {2, 0.55, 3.5}, {3, 0.22, 6}, {4, 0.08, 9}}},
                        kFlute   {0.045, 0.12,  0.004, {{1, 0.7, 0.35}, {2, 0.16, 0.5}, {3, 0.06, 0.8}}},
                        kReed    {0.03,  0.1,   0.003, {{1, 0.7, 0.5}, {2, 0.05, 1}, {3, 0.24, 1}, {5, 0.07, 1.6}}},
                        kBrass   {0.02,  0.12,  0.003, {{1, 0.6, 1}, {2, 0.42, 1.3}, {3, 0.28, 1.8}, {4, 0.16, 2.4},
                                                        {5, 0.08, 3}}},
                        kStrings {0.35,  0.6,   0.002, {{1, 0.6, 0.1}, {1.003, 0.25, 0.1}, {2, 0.2, 0.2},
                                                        {3, 0.07, 0.3}}};
// clang-format on

// A note that slides from one pitch to another.
Wave Glide(const Instrument& instrument, double from, double to, double seconds);
inline Wave Tone(const Instrument& instrument, double pitch, double seconds) {
  return Glide(instrument, pitch, pitch, seconds);
}

// Noise around a pitch that slides. A burst starts at once and dies away; a breath swells and ebbs.
Wave Burst(double from, double to, double seconds);
Wave Breath(double from, double to, double seconds);

// The set-ups of safes: their combinations, their prizes, and safes that come in the slots.
#pragma once

#include "App/Scripts/Levels/Levels.h"

// The steps of a random safe, each any of the colours 1 to `colors`; with `first` it begins with that one.
Value SafeSteps(int steps, int colors, int first = 0);
void PutRandomSafe(Level& level, const std::string& mix, Place place, Node colorsOfSteps, const std::string& prize);
void PutFixedSafe(Level& level, const std::string& mix, Place place, Node colors, const std::string& prize);

constexpr const char* kCasinoSafe = "CasinoSafe";  // a skin

// The mixes of a safe in that skin, which shows any of the colours 1 to `colors` at each step.
void CasinoSafeMixes(Level& level, const std::string& mix, int steps, int colors, const std::string& prize);

// The level's one random safe, "Safe1", in that skin.
void PutCasinoSafe(Level& level, Place place, Node colorsOfSteps, const std::string& prize);

// Safes with fixed combinations in that skin.
struct CasinoSafe {
  Place place;
  Node colors;
  const char* prize;
  const char* mix = nullptr;  // else "Safe1", "Safe2" and so on
};
void PutCasinoSafes(Level& level, std::initializer_list<CasinoSafe> safes);

// The first step of the random safe `mix` in a colour of the level's choice.
PieceData FirstSafeStep(const std::string& mix, int color, int steps);

// Such first steps come in the slots, in the colours 1 to `colors`.
void SafesInSlots(Level& level, const std::string& mix, int colors, int steps);

// The prize of the safe at that place: an ice maker. An entry of the mix's name takes its coat off as soon as it lies
// there, which leaves what spreads.
void IceMakerMix(Level& level, const std::string& mix, Place place);

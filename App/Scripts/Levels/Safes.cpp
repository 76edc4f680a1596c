#include "App/Scripts/Levels/Safes.h"

namespace {

constexpr const char* kCasinoSkin = "CasinoSafe";

}  // namespace

void PutCasinoSafe(Level& level, Place place, Node colorsOfSteps, const std::string& prize) {
  level.RandomSafe("Safe1", colorsOfSteps, prize, kCasinoSkin);
  level.Put(place, "Safe1_Step0");
}

void PutCasinoSafes(Level& level, std::initializer_list<CasinoSafe> safes) {
  int number = 0;
  for (const CasinoSafe& safe : safes) {
    ++number;
    const std::string mix = safe.mix ? safe.mix : "Safe" + std::to_string(number);
    level.FixedSafe(mix, safe.colors, safe.prize, kCasinoSkin);
    level.Put(safe.place, mix + "_Step0");
  }
}

PieceData FirstSafeStep(const std::string& mix, int color, int steps) {
  return Gem(color).Specials(Specials::Safe).SpawnTypes(mix + "_Step1_" + std::to_string(color)).TotalSpawns(steps);
}

void SafesInSlots(Level& level, const std::string& mix, int colors, int steps) {
  for (int color = Blue; color <= colors; ++color) {
    level.AddToReelPieceMix().Add(FirstSafeStep(mix, color, steps).Name("Safe" + std::to_string(color)).Weight(5));
  }
}

void IceMakerMix(Level& level, const std::string& mix, Place place) {
  level.Mix(mix).Event(EmitCount(1).Patterns(mix)).Add(Steel("IceMaker").SpreadSpecials(Specials::Ice));
  level.Entry(mix, place, With(Specials::Steel));
}

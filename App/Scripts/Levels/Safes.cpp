/*
 * Sets up safes that open in steps, each step a piece of a mix. The functions first have the level
 * make the mixes of a safe and then, where a place is given, put its first piece there under the
 * name of the mix with "_Step0". The names tie the steps together, so a change to their form has
 * to be made everywhere at once.
 */
#include "App/Scripts/Levels/Safes.h"

Value SafeSteps(int steps, int colors, int first) {
  const Value any = new Record;
  for (int color = Blue; color <= colors; ++color) any.AsRecord().Append(color);
  const Value list = new Record;
  // Only the first step can be fixed, and a `first` of 0 leaves it open too. SafeSteps(3, 4, 2)
  // gives {2}, then twice {1, 2, 3, 4}.
  for (int step = 0; step < steps; ++step) list.AsRecord().Append(step == 0 && first ? Value(List{first}) : any);
  return list;
}

void PutRandomSafe(Level& level, const std::string& mix, Place place, Node colorsOfSteps, const std::string& prize) {
  level.RandomSafe(mix, colorsOfSteps, prize);
  level.Put(place, mix + "_Step0");
}

void PutFixedSafe(Level& level, const std::string& mix, Place place, Node colors, const std::string& prize) {
  level.FixedSafe(mix, colors, prize);
  level.Put(place, mix + "_Step0");
}

void CasinoSafeMixes(Level& level, const std::string& mix, int steps, int colors, const std::string& prize) {
  level.RandomSafe(mix, SafeSteps(steps, colors), prize, kCasinoSafe);
}

void PutCasinoSafe(Level& level, Place place, Node colorsOfSteps, const std::string& prize) {
  // The mix name is fixed, and PutCasinoSafes gives the same one to its first safe if that has no
  // name of its own.
  level.RandomSafe("Safe1", colorsOfSteps, prize, kCasinoSafe);
  level.Put(place, "Safe1_Step0");
}

void PutCasinoSafes(Level& level, std::initializer_list<CasinoSafe> safes) {
  int number = 0;
  for (const CasinoSafe& safe : safes) {
    // Counts named safes as well, so an unnamed one in second place is "Safe2" whatever the first
    // is called.
    ++number;
    const std::string mix = safe.mix ? safe.mix : "Safe" + std::to_string(number);
    level.FixedSafe(mix, safe.colors, safe.prize, kCasinoSafe);
    level.Put(safe.place, mix + "_Step0");
  }
}

PieceData FirstSafeStep(const std::string& mix, int color, int steps) {
  // Leads straight to step 1 of the same colour: mix "Vault" and colour 2 spawn from
  // "Vault_Step1_2", which must exist in the level.
  return Gem(color).Specials(Specials::Safe).SpawnTypes(mix + "_Step1_" + std::to_string(color)).TotalSpawns(steps);
}

void SafesInSlots(Level& level, const std::string& mix, int colors, int steps) {
  for (int color = Blue; color <= colors; ++color) {
    // Equal weights make all colours equally likely among these safes.
    level.AddToReelPieceMix().Add(FirstSafeStep(mix, color, steps).Name("Safe" + std::to_string(color)).Weight(5));
  }
}

void IceMakerMix(Level& level, const std::string& mix, Place place) {
  // `mix` names the mix, the pattern its event uses and the entry on the board, so all three must
  // keep the same string.
  level.Mix(mix).Event(EmitCount(1).Patterns(mix)).Add(Steel("IceMaker").SpreadSpecials(Specials::Ice));
  level.Entry(mix, place, With(Specials::Steel));
}

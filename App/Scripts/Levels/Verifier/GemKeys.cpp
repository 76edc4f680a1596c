// Prints the settings of the special gems of copied levels: those of the source, under the keys of the copy's spot.

#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Verifier/PlacedLevels.h"
#include "Host/Core/Globals.h"
#include "Host/Core/KeyValueFile.h"
#include "Host/Core/Log.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Lands/LevelSpot.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"

// Logs setting lines for copied side levels, so that a copy can have the special gems of its
// source. For a copy, the alias leads to the spot of the source, the source's settings are read
// from the configuration, and they are printed under the key of the copy's spot. The configuration
// itself is not changed.
MODULE(LevelVerifier)

using namespace verifier;

namespace {

constexpr int kGemTypes[] = {1, 2, 4};  // blue, green, red

std::string SideSpot(int land, int index) { return "SideLevel" + std::to_string(land) + "_" + std::to_string(index); }

// "Level408", or "SideLevel18_3".
std::string SourceSpot(const Value& copy) {
  // The spot holds a number, a land and a flag for side levels: 3, 18, true gives "SideLevel18_3".
  const Value spot = GlobalRecord("Level_Names_To_Spots").Get(copy["alias"]);
  if (!spot) return "";
  const int number = spot[1].Integer();
  return spot[3] ? SideSpot(spot[2].Integer(), number) : "Level" + std::to_string(number);
}

void PrintGemKeys(const std::string& spot, const std::string& source, double factor) {
  for (const int type : kGemTypes) {
    const std::string suffix = "_" + std::to_string(type);
    const Value gem = Config().Get("PlaceSpecialGem_" + source + suffix);
    if (gem.IsNone()) continue;
    LogLine("    PlaceSpecialGem_" + spot + suffix + " = " + Quoted(ToText(gem)) + ",");
  }
  const Value multiplier = Config().Get("MultiplySpecialGem_" + source);
  // A source without a numeric multiplier counts as 1, so with factor 2 its copy gets 2, and a
  // source with 1.5 gives 3.
  LogLine("    MultiplySpecialGem_" + spot + " = " +
          NumberText((multiplier.IsNumber() ? multiplier.Number() : 1) * factor) + ",");
}

}  // namespace

FUNCTION(void, GenerateTreasureGemKeys, int caveNumber) {
  LogLine("--Treasure Cave " + std::to_string(caveNumber));
  const std::vector<Value> spots = ListOf(GlobalRecord("SideLevels").Get(caveNumber));
  if (CaveLevelsInLand(caveNumber) == 0) return;
  // The cave's levels follow the side paths: with 4 side paths and 6 spots, the indices 5 and 6
  // are printed.
  for (int index = SidePathsInLand(caveNumber) + 1; index <= int(spots.size()); ++index) {
    PrintGemKeys(SideSpot(caveNumber, index), SourceSpot(spots[index - 1]), 1);
  }
}

FUNCTION(void, GenerateAllTreasureCaveKeys) {
  for (int land = 2; land <= TotalLands(); ++land) GenerateTreasureGemKeys(land);
}

FUNCTION(void, GenerateStaffPickKeys) {
  LogLine("Generating staff pick keys");
  const std::vector<Value> spots = ListOf(GlobalRecord("SideLevels").Get(1));
  for (int index = 1; index <= int(spots.size()); ++index) {
    const Value& spot = spots[index - 1];
    // The index counts all side spots of land 1, not just the picks, because it is part of the
    // key.
    if (spot["isStaffPick"] == Value(true)) PrintGemKeys(SideSpot(1, index), SourceSpot(spot), 2);
  }
  LogLine("Done");
}

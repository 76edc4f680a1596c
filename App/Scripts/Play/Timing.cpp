#include "App/Scripts/Play/AppGameAnimations.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Table.h"
#include "Host/System/Module.h"

MODULE(AppGameAnimations)

ON_LOAD {
  const std::pair<const char*, Value> timing[] = {
      {"DemoAnimationSlowingFactor", 1},
      {"DemoSlowingTable", List{2.5, 2.5, 2, 1.5, 1.5, 1.2, 1.1, 1}},  // that factor for the first moves of a show
      {"SpeedOfGemFlying", 1562.5},                                    // in points a second, the rest in milliseconds
      {"DelayOfSpecialPresent", 250},
      // The controller waits for the scripts themselves, and needs none of these.
      {"DelayOfMatch", 0},
      {"DelayOfMasterMatch", 0},
      {"DelayOfDropPiece", 500},
  };
  for (const auto& [name, value] : timing) SetGlobal(name, value);
}

double Timing(const char* name) { return FindGlobal(name).Number(); }

// Modules of the game's list that define nothing, and why. A file that names one of them adds to it as to any other.

#include "Host/Managers/Lands/LandSizes.h"
#include "Host/System/Module.h"

namespace {

std::vector<std::string> Names() {
  std::vector<std::string> names = {
      "Events",            // the events' managers are no actors, so they need no templates
      "Levels_unused",     // for written levels that only developers get; there are none
      "Levels_alternate",  // for levels that replace others of their names; there are none
  };
  // Most lands have no written level: the generator makes them all.
  for (int land = 1; land <= kPlannedLands; ++land) names.push_back("Levels_Land" + std::to_string(land));
  return names;
}

const bool declared = Module::Declare(Names());

}  // namespace

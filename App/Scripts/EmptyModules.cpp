// Modules of the game's list that hold nothing yet, above all lands whose levels are all made by rule. One with a
// file of its own takes its name over.

#include "Host/System/Module.h"

namespace {

std::vector<std::string> Names() {
  std::vector<std::string> names = {
      "Events", "Levels_KOM", "Levels_unused",
      "Levels_alternate", "Tutorials"};
  for (int land = 1; land <= 150; ++land) names.push_back("Levels_Land" + std::to_string(land));
  return names;
}

const bool declared = Module::Declare(Names());

}  // namespace

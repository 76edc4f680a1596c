// The rows from which the level order is made.
#pragma once

#include <span>
#include <string_view>

#include "App/Scripts/Levels/Spot.h"

// The names of a land's levels, separated by blanks. "Lab1..3" stands for Lab1, Lab2 and Lab3. Those that no level module
// defines are generated. The first star of a level with "+2" wins the second piece of the land's discovery.
struct LandRow {
  int land;
  std::string_view path;       // the main path
  std::string_view sidePaths;  // "Crabgrass@3+1" leaves the main path at the land's third level
  std::string_view cave;       // the levels of which the treasure cave holds copies
};

// Land 1's slots in order. A slot keeps its number for good, since events, settings and players' results name it: new
// levels are added at the end, and a level that is played again gets a new slot.
struct SlotRun {
  SpotKind kind;
  std::string_view names;
};

std::span<const LandRow> LandRows();
std::span<const SlotRun> SlotRuns();

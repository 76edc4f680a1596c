// What play has shown written levels to need in place of the figures of their definitions, so that none is a wall and
// each star can be reached. The rows stand in Grades.inc, where `build/levels grade` writes them. They are constants,
// over which settings of the same names hold: see Host/Board/LevelSettings.h. A level that is hard without being a wall
// has a row too.
#pragma once

#include <span>
#include <string_view>

struct Grade {
  std::string_view level;
  int spins;         // here and for the stars, 0 leaves the definition's
  int wilds;         // times as many in the slots, where more spins don't help
  int thousands[3];  // of points, for each star
  int wonBefore;     // games of 100, with the definition's own figures
  int won;
};

std::span<const Grade> Grades();

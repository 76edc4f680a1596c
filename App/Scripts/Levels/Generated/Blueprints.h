// What each generated level is made of. The rows stand in Blueprints.inc, where `build/levels tune` writes them: it
// finds the figures by playing, so a row that is changed by hand is as hard as it happens to be.
#pragma once

#include <span>
#include <string_view>

#include "App/Scripts/Levels/Levels.h"

enum class Aim {
  Clear,    // all of the goal's theme that stands on the board at the start
  Collect,  // so many, while more keep coming
};

struct Blueprint {
  std::string_view level;
  Board board;
  int gems;  // colours in play
  int spins;
  Aim aim;
  int amount;
  std::string_view themes;  // separated by blanks: the goal's, then what else is on the board
  int thousands[3];         // of points, for each star
};

std::span<const Blueprint> Blueprints();

// Null when the level has none.
const Blueprint* FindBlueprint(std::string_view level);

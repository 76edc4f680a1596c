// The level order: which definition is played at which spot of the game.
#pragma once

#include <functional>
#include <vector>

#include "App/Scripts/Levels/Spot.h"

struct LevelOrder {
  std::vector<Spot> levels;                   // level 1 first
  std::vector<std::vector<Spot>> sideLevels;  // land 1 first

  void Visit(const std::function<void(const Spot&)>& visit) const;  // the main path, then land by land
};

// The levels whose first stars win the pieces of the land's discovery, that of piece 1 first.
std::vector<std::string> PieceLevelsOfLand(int land);

// The order of the first `lands` lands. The older land 2 has other levels at two spots.
LevelOrder MakeLevelOrder(int lands, bool olderLand2 = false);

// What a generated level could be about: what its name speaks of, what its land is known for, and now and then
// something from earlier lands, but nothing that the player hasn't met.
#pragma once

#include <array>
#include <string>
#include <vector>

#include "App/Scripts/Levels/Generated/Blueprints.h"
#include "App/Scripts/Levels/Generated/Themes.h"
#include "App/Scripts/Levels/Order/LevelOrder.h"

// A blueprint in the making.
struct Plan {
  Board board = Board::Large;
  int gems = 0;
  int spins = 1;
  Aim aim = Aim::Clear;
  int amount = 0;
  std::string themes;
  std::array<int, 3> thousands = {1, 2, 3};

  static Plan Of(const Blueprint& blueprint);
  Blueprint For(const Spot& spot) const;  // which refers to both
  Amounts PossibleAmounts() const;
};

// The levels that are there already.
struct Surroundings {
  std::vector<Plan> beside;  // before and after it
  std::vector<Plan> ofLand;
};

// One with another goal than those beside it, and unlike the others of its land, with its figures still open. Later
// attempts care less for the name.
Plan DrawPlan(const Spot& spot, int attempt, const Surroundings& around);

// Tricks, which are used in a level, and boosts, which are ticked before one: from when on the player has them. What he
// wins earlier is kept for him.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "Host/Managers/Lands/LevelSpot.h"
#include "Host/Managers/Player/Trade.h"

bool IsPowerup(std::string_view thing);  // one with a lesson
bool IsBoost(std::string_view thing);

// The level whose lesson brings it. A trick without a lesson comes with the first that has one.
int UnlockLevelOf(std::string_view powerup);
bool IsUnlocked(std::string_view powerup);

// Of those with a lesson, the tricks first.
std::vector<std::string> UnlockedPowerups();

// The boost that the spot's lesson brings; it costs nothing there until the level is won.
std::optional<std::string> FreeBoostAt(LevelSpot spot);

// Three of that boost, once. Nothing when there is none, or it was given before.
std::optional<Goods> GiveBoostsAt(LevelSpot spot);
bool WereBoostsGivenAt(LevelSpot spot);

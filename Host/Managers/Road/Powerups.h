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

// The level whose lesson brings it. A trick or a boost without a lesson comes with the first that has one; what is
// neither is never locked.
int UnlockLevelOf(std::string_view powerup);
bool IsUnlocked(std::string_view powerup);

// Of those with a lesson, the tricks first.
std::vector<std::string> UnlockedPowerups();

// The boost that the spot's lesson brings; it costs nothing there until the level is won.
std::optional<std::string> FreeBoostAt(LevelSpot spot);

// What a lesson gives of its trick or boost, once. False when he has had it.
constexpr int kGiftOfLesson = 3;
bool GiveInLesson(int level, const std::string& powerup);
bool WasGivenInLesson(int level, const std::string& powerup);

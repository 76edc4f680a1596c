#pragma once

#include <cstdint>
#include <string>

#include "Host/Actor/Actor.h"
#include "Host/Managers/Account/Leaderboards.h"

Leaderboard LeaderboardOfChallenge(int64_t day);

std::string TimeLeftOfChallenge();  // today's. Its last second reads "00:00:00"

// Fills a layout box with icons for the spins and the features of today's game.
void ShowChallengeFeatures(const Actor& panel);

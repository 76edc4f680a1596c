#pragma once

#include <cstdint>

#include "Host/Actor/Actor.h"
#include "Host/Managers/Account/Leaderboards.h"

Leaderboard LeaderboardOfChallenge(int64_t day);

// Fills a layout box with icons for the spins and the features of today's game.
void ShowChallengeFeatures(const Actor& panel);

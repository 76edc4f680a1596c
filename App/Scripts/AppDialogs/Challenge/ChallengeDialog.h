#pragma once

#include <cstdint>
#include <string>

#include "Host/Actor/Actor.h"
#include "Host/Managers/Account/Leaderboards.h"

Leaderboard LeaderboardOfChallenge(int64_t day);

// Today's.
std::string TimeLeftOfChallenge();  // "3:59:59", and "0:00:00" in its last second
std::string TellEndOfChallenge();   // "Ends in 3:59:59"

// Fills a layout box with icons for the spins and the features of today's game.
void ShowChallengeFeatures(const Actor& panel);

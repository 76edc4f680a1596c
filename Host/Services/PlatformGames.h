// The leaderboards and friends of the platform that the game runs on. A desktop has none; `isReady` and `features` let
// this stand-in answer for a phone.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "Host/Core/Value.h"

struct PlatformGames {
  bool isReady = false;
  std::vector<std::string> features;  // "GameCenterFeature_ScoreChallenges", "GameCenterFeature_AddFriendUI"

  bool Offers(const Value& listOfFeatures) const;  // all of them
};
PlatformGames& Platform();

void OrvoGameCenter_ShowLeaderboard(std::optional<std::string> name = {});
void OrvoGameCenter_ShowFriendAddUI();

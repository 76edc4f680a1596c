// The award stamps and star cards that a player's statistics earn him.
#pragma once

#include <string>
#include <vector>

#include "Host/Managers/Player/ThePlayer.h"

// For the dialogs that tell the player.
struct Earned {
  std::vector<std::string> awards;  // keys of `AwardList`
  std::vector<int> starCards;       // by their numbers
};

// Gives what he has earned and not had yet.
Earned GiveWhatIsEarned(Player& player);

bool HasAward(const Player& player, std::string_view award);

// The points that his star cards add to the score of a level.
int BonusScoreOf(const Player& player);

// The award stamps and star cards that the player's statistics earn him.
#pragma once

#include <optional>
#include <string_view>

#include "Host/Managers/Player/Trade.h"

// Gives those that he has earned and not had yet. They wait in `ToShow`: an award by its key in `AwardList`, a star
// card by its number.
void GiveAwards();

// Nothing where the card does him another good.
std::optional<Goods> GiftOfStarCard(int card);

bool HasAward(std::string_view award);

// The points that his star cards add to the score of a level.
int BonusScore();

// The publisher's own pages and its request for a rating. The pages lie outside the game.
#pragma once

#include <string>

namespace Publisher {

void ShowMoreGames();
void ShowTellAFriend();
void ShowTerms();
void ShowPrivacy();
void ShowSupport(std::string language);

// A player is asked once.
bool Rating_CanShowMainMenuRateButton();
void Rating_MainMenuRateApp();

}  // namespace Publisher

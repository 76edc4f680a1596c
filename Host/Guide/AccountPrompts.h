// When the dialogs about the player's account and belongings come by themselves. Each function opens its dialog if
// that is due, and tells whether it was; it is not due again then.
#pragma once

#include <string>

// On the menu: an update that must be made, gold that must be mended, art to download.
bool ShowStartNotice();

// What he is owed on the map.
bool ShowLoginReprompt();
bool ShowStarCardWelcome();  // before his first card
bool ShowThanksForConnecting();
bool ShowNewContent();

// For a player who doesn't go on to the level that brings the boost. Else that level's start dialog tells of it; it is
// short with one who knows.
bool ShowUnlockedBoost();
bool KnowsBoost(const std::string& boost);

// When he has declined to buy lives and has none, once a day.
bool ShowAskFriendsPrompt();

// Offers.
bool ShowSignInPrompt();
bool ShowSharePrompt();

// When the dialogs about the player's account and belongings come by themselves. Each function opens its dialog if
// that is due, and tells whether it was; it is not due again then.
#pragma once

// On the menu: an update that must be made, gold that must be mended, art to download.
bool ShowStartNotice();

// What he is owed on the map.
bool ShowLoginReprompt();
bool ShowStarCardWelcome();  // before his first card
bool ShowUnlockedBoost();
bool ShowThanksForConnecting();
bool ShowNewContent();

// When he has declined to buy lives and has none, once a day.
bool ShowAskFriendsPrompt();

// Offers.
bool ShowSignInPrompt();
bool ShowSharePrompt();

// What a button's `action` does, be it on the menu, on the map or in a row of the news.
#pragma once

#include <string>

// Closes the news first.
void PerformAction(std::string action);

// Opens the gold dialog for a player who lacks so much.
void OfferGold(int missing);

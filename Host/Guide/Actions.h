// What a button's `action` does, be it on the menu, on the map or in a row of the news.
#pragma once

#include <functional>
#include <string>

// Closes the news first.
void PerformAction(std::string action);

// Does that on the map, and leaves another screen for it.
void DoOnMap(const std::function<void()>& what);

// The move to the map, for the screens that lead there.
void GoToMap();

// Opens the gold dialog for a player who lacks so much.
void OfferGold(int missing);

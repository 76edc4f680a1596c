// The dig spot on the map at which the player's find lies buried, and what follows a tap on it.
#pragma once

#include <vector>

#include "Host/Map/AppMapScreen.h"

// The records of `DigSpots` that nothing else covers.
std::vector<Value> FreeDigSpots(const LandLayout& layout);

// Where a find may come to lie in that land.
std::vector<Rect> PlacesOfFinds(int land);

// Puts the spot on the land, moves it or takes it away, as the player's card has it.
void ShowDigSpot(const LandView& land);

// Brings it to the middle of the screen, and answers its actor. None while nothing is buried.
Actor ScrollToDigSpot(AppMapScreen& map);

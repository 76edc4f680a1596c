// The dig spot of a land at which the player's find lies buried.
#pragma once

#include <vector>

#include "Host/Actor/Actor.h"
#include "Host/Managers/Road/DigSpots.h"
#include "Host/Map/LandLayout.h"

inline constexpr const char* kDigSpotName = "DigSpot";

// The records of `DigSpots` that nothing else covers.
std::vector<Value> FreeDigSpots(const LandLayout& layout);

// Where a find may come to lie in that land, and where this one lies in its land.
std::vector<Rect> PlacesOfFinds(int land);
Rect RectOfFind(const BuriedFind& find);

// Puts the spot on the land's actor, moves it or takes it away, as the player's card has it.
void ShowDigSpot(const Actor& land, int number);

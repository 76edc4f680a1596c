// A discovery on its land: what it shows of the player's card, and what a tap on it does.
#pragma once

#include "Host/Actor/Actor.h"
#include "Host/Managers/Road/Discoveries.h"
#include "Host/Map/LandLayout.h"

// Builds it if need be, and shows how it stands now, unless somebody presents it.
void ShowDiscovery(const Actor& land, const LandLayout& layout);

// For presentations, which mark the building with `isPresented`.
void ShowState(const Actor& building, const Discovery& discovery);
void FlashHarvest(const Actor& building, int amount);  // of each kind of special gems

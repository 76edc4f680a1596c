// A discovery on the map: what it shows of the player's card, and what a tap on it does.
#pragma once

#include "Host/Managers/Road/Discoveries.h"
#include "Host/Map/AppMapScreen.h"

// Builds the land's discovery if need be, and shows how it stands now.
void ShowDiscovery(const LandView& land);

// Brings it into view, and answers its actor.
Actor ScrollToDiscovery(AppMapScreen& map, const Discovery& discovery);

// For a running script: a piece that was won appears beside its discovery.
void PresentPiece(AppMapScreen& map, const Discovery& discovery, int piece);

// For the discovery's dialogs. These do nothing on another screen than the map.
void PresentNewLevel(const Discovery& discovery, int harvested);
void LeadToMissingPiece(const Discovery& discovery);
void LeadToUnbuilt(const Discovery& from);  // the nearest

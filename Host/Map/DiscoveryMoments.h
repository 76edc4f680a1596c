// What the map presents of a discovery, and the ways that lead to one.
#pragma once

#include "Host/Actor/Actor.h"
#include "Host/Managers/Road/Discoveries.h"

// Brings it into view, and answers its actor.
Actor ScrollToDiscovery(const Discovery& discovery);

// For a running script: a piece that was won appears beside its discovery.
void PresentPiece(const Discovery& discovery, int piece);

// For the discovery's dialogs. These do nothing on another screen than the map.
void PresentNewLevel(const Discovery& discovery, int harvested);
void LeadToMissingPiece(const Discovery& discovery);
void LeadToUnbuilt(const Discovery& from);  // the nearest

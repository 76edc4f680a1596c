// The boosts of a start dialog: three slots that show what the player has, and that he ticks for the game.
#pragma once

#include <string>
#include <vector>

#include "Host/Actor/Actor.h"
#include "Host/Managers/Lands/LevelSpot.h"

// The child `BoostPanel` of a main panel. Its slots answer their own taps.
Value BoostPanel();

// With those that the level's definition offers. The daily challenge has no spot.
void FillBoosts(const Actor& dialog, const Value& definition, LevelSpot spot = {});

std::vector<std::string> TickedBoosts(const Actor& dialog);

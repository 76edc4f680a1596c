// Gold and special gems that the player was given rise from an actor on the map, and fly to their counters on the bars.
// They are booked already, with this tick or before the map was shown.
#pragma once

#include <vector>

#include "Host/Actor/Actor.h"
#include "Host/Managers/Player/Trade.h"

void FlyToBars(const Actor& from, const std::vector<Goods>& gains);

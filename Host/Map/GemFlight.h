// Special gems that the player was given rise from an actor on the map, and fly to their counters on the bar. They are
// booked already.
#pragma once

#include <vector>

#include "Host/Actor/Actor.h"
#include "Host/Managers/Player/Trade.h"

void FlyGemsToBar(const Actor& from, const std::vector<Goods>& gems);

// The gift of boosts that comes with the level whose lesson brings them.
#pragma once

#include "Host/Actor/Actor.h"
#include "Host/Managers/Lands/LevelSpot.h"

// For a start dialog that has just opened. The gift is booked at once; then it is shown, flies into its slot, and the
// player is asked to tap that.
void OfferFreeBoost(const Actor& startDialog, LevelSpot spot);

// What runs for a while and then is over: infinite lives, a quest.
#pragma once

#include "Host/Managers/Player/CardRecord.h"
#include "Host/System/TimeOfDay.h"

// Of what began at that moment, by the player's card, and lasts so long; 0 when it is over. When the moment is still to
// come, it was noted while the clock was ahead, and what began then begins now, once. The record keeps that.
Seconds RemainingTime(const CardRecord& record, Seconds begun, Seconds lasts);

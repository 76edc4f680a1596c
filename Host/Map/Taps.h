// What a tap on the things of the map does. For the map's screen alone.
#pragma once

#include "Host/Managers/Lands/LevelSpot.h"

// Opens the dialog of a level, tunnel or cave, or tells why it is closed.
void TapSpot(LevelSpot spot);

void TapGate(int land);

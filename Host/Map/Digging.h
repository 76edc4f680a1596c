// What follows a tap on the dig spot, and the way to it. For the map's screen alone.
#pragma once

#include "Host/Map/DigSpotView.h"

void DigUp(const Actor& spot);

// Brings the spot to the middle of the screen, and answers its actor. None while nothing is buried.
Actor ScrollToDigSpot();

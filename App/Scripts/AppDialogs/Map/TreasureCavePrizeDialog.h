// The super chest of a treasure cave.
#pragma once

#include "Host/Actor/Actor.h"

// To be claimed if it waits, else as a preview.
void ShowCavePrize(int land);

// Screens as scripts see them.
#pragma once

#include "Host/Actor/Actor.h"

// What is shown now; an empty actor before the first screen. Its dialogs are opened and closed with the
// methods of Host/Screen/ScreenObject.h.
Actor CurrentScreen();

// Builds a screen anew, by way of a blank one.
void ReloadScreen(Value screen);

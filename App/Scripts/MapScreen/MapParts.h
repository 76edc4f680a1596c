// The children of the template MapScreen that have files of their own, and the way from a map into a game.
#pragma once

#include "Host/Actor/Actor.h"

Value EdgeButtons();
Value DeveloperControls();

// The dialog in which he pressed Play slides off first; then the screen says that it loads.
void ShowLoading(const Actor& screen);

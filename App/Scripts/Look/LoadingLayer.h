// The "Loading" sign, which screens hold as their child `loadingLayer`.
#pragma once

#include "Host/Actor/Actor.h"

// For a screen that is left: the dialog in which the player pressed Play slides off first, and then the sign shows.
void ShowLoading(const Actor& screen);

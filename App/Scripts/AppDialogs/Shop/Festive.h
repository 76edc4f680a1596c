// What dialogs celebrate with.
#pragma once

#include "Host/Actor/Actor.h"

// From the dialog's upper edge, without a sound.
void FireConfetti(const Actor& dialog);

// The children `Glow` and `Glow2`, which turn behind a picture so far from the dialog's centre.
Value Glows(Point offset);

// What dialogs celebrate with.
#pragma once

#include "Host/Actor/Actor.h"

// From the upper edge of the dialog, or of a part of it; without a sound.
void FireConfetti(const Actor& dialog, const Actor& part = {});

// The children `Glow` and `Glow2`, which turn behind a picture so far from the dialog's centre.
Value Glows(Point offset);

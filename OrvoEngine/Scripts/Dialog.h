// Dialogs: their base template and how they come and go. Opening and closing is the screen's: see
// Host/Screen/ScreenObject.h.
#pragma once

#include "Host/Actor/Actor.h"

// Closes the topmost dialog of that name on the target's screen and returns when it is gone.
void StopDialogAndWait(Actor target, Value dialogName);

// The end of an intro: a dialog with a text field may show the on-screen keyboard once it stands still.
void AllowOnScreenKeyboard(Actor dialog);

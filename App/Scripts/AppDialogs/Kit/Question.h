// For dialogs that ask something. Who opens one passes a function, which hears once whether the player agreed:
//
//   const DialogClass question("BeatThisDialog", Question("PlayNowButton", Fill));
#pragma once

#include "Host/Screen/DialogClass.h"

// That button agrees. `open` gets the function with the dialog's data, and keeps it in the dialog's `answer`.
DialogClass::Behaviour Question(const char* button, DialogClass::Handler open);

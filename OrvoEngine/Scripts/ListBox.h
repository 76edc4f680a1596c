// Parts that the stock list shares with other lists of people and messages.
#pragma once

#include "Host/Core/Value.h"

// The same properties with the methods SetChecked, GetChecked and UpdateVisibility. The box shows frame 1 exactly
// while it is checked, and handles no clicks itself.
Value CheckedFromOutside(Value properties);

Value RowPhoto(double x);  // of a player, in a frame, that far from the row's left end
Value RowPicture();        // at its right end
Value HiddenScrollBar();

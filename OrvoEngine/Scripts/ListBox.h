// Check boxes in rows, whose state others set and read.
#pragma once

#include "Host/Core/Value.h"

// The same properties with the methods SetChecked, GetChecked and UpdateVisibility. The box shows frame 1 exactly
// while it is checked, and handles no clicks itself.
Value CheckedFromOutside(Value properties);

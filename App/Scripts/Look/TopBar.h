// What the top bars' templates and their scripts share.
#pragma once

#include "Host/Core/Value.h"
#include "Host/Script/Clock.h"

constexpr int DIALOG_SLIDE_SPEED = TICK_INTERVAL * 8;  // milliseconds, of dialogs and of the bars that come with them

namespace topbar {

// Where the bars stand, also when a show slides them on again.
Value TopBarOffset();
Value SpecialGemsOffset();

}  // namespace topbar

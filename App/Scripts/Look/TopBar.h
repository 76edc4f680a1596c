// What the top bars' templates and their scripts share.
#pragma once

#include "Host/Core/Value.h"

namespace topbar {

bool IsTicketMode();

// Where the bars stand, also when a show slides them on again.
Value TopBarOffset();
Value SpecialGemsOffset();

}  // namespace topbar

// Buttons that handle their own clicks:
//
//   {"OnButtonClick", OwnClick([](Actor button) { ... })}
//
// Clicks on other buttons that it may observe go on to others.
#pragma once

#include "Host/Actor/Actor.h"

Value OwnClick(void (*handle)(Actor button));

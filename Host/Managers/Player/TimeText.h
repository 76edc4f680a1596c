// How long something still takes, as players read it.
#pragma once

#include <string>

#include "Host/System/TimeOfDay.h"

// "29:59", "1:05:00"; "0:00" when it is over.
std::string Countdown(Seconds left);

// "00:29:59", "49:05:00"; "00:00:00" when it is over.
std::string LongCountdown(Seconds left);

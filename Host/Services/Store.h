// The stand-in for the platform's store, where players pay with money. It charges nothing.
#pragma once

#include <functional>
#include <string>

#include "Host/Services/StandIn.h"

// "" while the device is offline.
std::string PriceText(double dollars);

// One at a time: false, and `done` is never called, while another purchase goes on and for a moment after it, so that
// a double click buys once.
bool PayInStore(std::function<void(Answer)> done);

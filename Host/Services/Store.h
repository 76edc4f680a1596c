// The stand-in for the platform's store, where players pay with money. It charges nothing.
#pragma once

#include <functional>
#include <string>

#include "Host/Services/StandIn.h"

// "" while the device is offline.
std::string PriceText(double dollars);

// Purchases, with gold too, go one at a time: none begins while another goes on and for a moment after its end, so that
// a double click buys once.
bool BeginPurchase();
void EndPurchase();

// False, and `done` is never called, when the purchase can't begin.
bool PayInStore(std::function<void(Answer)> done, std::function<void()> started = {});

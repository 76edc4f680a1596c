// Whether the device is online.
#pragma once

#include <string>

// "AvailableViaWiFiOrLAN", "AvailableViaCellular" or "NotAvailable".
std::string NetworkStatus_GetStatus();
bool IsOnline();

// The stand-ins for services outside answer as if this were true, and observers hear of the change.
void SetNetworkStatus(std::string status);

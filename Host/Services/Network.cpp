/*
 * Holds the one network status; whatever text isn't "NotAvailable" counts as online.
 */
#include "Host/Services/Network.h"

#include "Host/Actor/Events.h"
#include "Host/Core/Globals.h"

static std::string networkStatus = "AvailableViaWiFiOrLAN";

std::string NetworkStatus_GetStatus() { return networkStatus; }
bool IsOnline() { return networkStatus != "NotAvailable"; }

// Stores the status before posting, so observers read the new one. The event goes out even if
// nothing changed.
void SetNetworkStatus(std::string status) {
  networkStatus = std::move(status);
  EventHub().PostEvent("ORVO_NETWORK_STATUS_CHANGE", {});
}

static const Publish publishing{
    {"NetworkStatus_GetStatus", NetworkStatus_GetStatus}, {"SetNetworkStatus", SetNetworkStatus}};

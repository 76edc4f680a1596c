/*
 * Holds one find of gold until it is paid: FindGold stores it and opens the dialog, then
 * CollectGold pays it once or ShowRV pays it twice over after a video.
 */
#include "Host/Managers/DigSpotManager.h"

#include <utility>

#include "Host/Core/PublishMethods.h"
#include "Host/Managers/Trade.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/StandIn.h"

namespace {

constexpr const char* kDialog = "GoldDialog_DigSpot";

DigSpotManager digSpotManager;

}  // namespace

DigSpotManager* DIG_SPOT_MGR = &digSpotManager;

void DigSpotManager::FindGold(int amount) {
  CollectGold();  // an earlier find that still waits is not lost
  found_ = amount;
  ++finds_;
  ShowDialog(kDialog);
}

void DigSpotManager::Pay(int times) {
  // Emptying found_ first makes a second call pay nothing. A find of 50 with times 2 gives 100.
  if (const int gold = std::exchange(found_, 0)) Trade({.gives = {{"Gold", gold * times}}});
}

void DigSpotManager::CollectGold() { Pay(1); }

void DigSpotManager::ShowRV() {
  Request(Service::Video, [this, find = finds_](Answer answer) {
    // If FindGold ran meanwhile, finds_ differs from the copy, and the new find stays undoubled.
    if (answer != Answer::Yes || find != finds_) return;
    Pay(2);
    if (ScreenObject* const screen = CurrentScreenObject()) screen->StopDialog(kDialog);
  });
}

static const PublishMethods<DigSpotManager> publishing(
    "DIG_SPOT_MGR", DIG_SPOT_MGR,
    {
        {"FindGold", &DigSpotManager::FindGold},
        {"CollectGold", &DigSpotManager::CollectGold},
        {"ShowRV", &DigSpotManager::ShowRV},
    });

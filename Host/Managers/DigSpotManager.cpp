#include "Host/Managers/DigSpotManager.h"

#include <utility>

#include "Host/Core/Log.h"
#include "Host/Managers/PlayerManager.h"
#include "Host/Managers/PublishMethods.h"
#include "Host/Managers/Showing.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Script/Clock.h"

namespace {

constexpr const char* kDialog = "GoldDialog_DigSpot";
constexpr Microseconds kLengthOfVideo = 3'000'000;

DigSpotManager digSpotManager;

}  // namespace

DigSpotManager* DIG_SPOT_MGR = &digSpotManager;

void DigSpotManager::FindGold(int amount) {
  CollectGold();  // an earlier find that still waits is not lost
  found_ = amount;
  ShowDialog(kDialog);
}

void DigSpotManager::Pay(int times) {
  if (const int gold = std::exchange(found_, 0)) PLAYER_MGR->GetCurrentPlayer(1)->Give("Gold", gold * times);
}

void DigSpotManager::CollectGold() { Pay(1); }

void DigSpotManager::ShowRV() {
  if (!hasVideo) return LogLine("There is no video to show.");
  Clock::CallLater(kLengthOfVideo, [this] {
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

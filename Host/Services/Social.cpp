#include "Host/Services/Social.h"

#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Managers/PlayerManager.h"
#include "Host/Managers/Showing.h"
#include "Host/Script/Clock.h"
#include "Host/Services/Network.h"
#include "Host/System/TimeOfDay.h"

namespace {

constexpr Seconds kRecently = 24 * 60 * 60;
constexpr Microseconds kTimeToSend = 1'500'000;

FacebookService facebook;

// The network's own page, until the gift has left.
bool isGiftPageOpen = false;

void SendGift(const std::string& gift, const std::string& receiver) {
  isGiftPageOpen = true;
  Clock::CallLater(kTimeToSend, [gift, receiver] {
    isGiftPageOpen = false;
    if (!FACEBOOK || !FACEBOOK->deliversGifts || !IsOnline()) return LogLine("The gift was not sent.");
    PLAYER_MGR->GetCurrentPlayer(1)->Section(gift).Set(receiver, PlayerTime());
    SavePlayersSoon();
  });
}

}  // namespace

FacebookService* FACEBOOK = &facebook;

bool Gifting_HasUserIDBeenGiftedRecently(std::string gift, std::optional<std::string> raveUserId) {
  if (!raveUserId) return false;
  const int64_t sentAt = WholeNumber(PLAYER_MGR->GetCurrentPlayer(1)->Section(gift), *raveUserId);
  return sentAt && PlayerTime() - sentAt < kRecently;
}

bool Gifting_IsSendGiftDialogActive() { return isGiftPageOpen; }

void Gifting_TrySendingFreeLife(std::string raveUserId) {
  if (!raveUserId.empty() && !isGiftPageOpen) SendGift("Gift_FreeLife", raveUserId);
}

SharingOptions& Sharing() {
  static SharingOptions options;
  return options;
}

bool SOCIAL_MGR_IsAvailable() { return Sharing().isAvailable; }
bool CanComposeEMail() { return Sharing().canComposeEMail; }
void ShareText(std::string text, std::string context) { ShowOutsidePage("share from " + context + ": " + text); }
void Analytics_Brag() { LogLine("The player shares a result."); }

static const Publish publishing{
    {"Gifting_HasUserIDBeenGiftedRecently", Gifting_HasUserIDBeenGiftedRecently},
    {"Gifting_IsSendGiftDialogActive", Gifting_IsSendGiftDialogActive},
    {"Gifting_TrySendingFreeLife", Gifting_TrySendingFreeLife},
    {"SOCIAL_MGR_IsAvailable", SOCIAL_MGR_IsAvailable},
    {"CanComposeEMail", CanComposeEMail},
    {"ShareText", ShareText},
    {"Analytics_Brag", Analytics_Brag},
};

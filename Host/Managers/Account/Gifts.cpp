/*
 * Sends free lives to friends and notes the time of each gift in the player's record, in a section
 * for each kind of gift, under the friend's id. Whether a gift was recent is read from that time.
 * One request runs at a time: isSending is set before it and cleared by its answer, whatever that
 * is.
 */
#include "Host/Managers/Account/Gifts.h"

#include "Host/Core/Globals.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Services/StandIn.h"

static bool isSending = false;

bool Gifting_HasUserIDBeenGiftedRecently(std::string gift, std::optional<std::string> raveUserId) {
  if (!raveUserId) return false;
  // Counts from the moment of the gift, not by calendar day: one sent in the evening still counts
  // the next morning.
  return DeviceTime() - Past(ThePlayer().Section(gift).Number(*raveUserId)) < kDay;
}

bool Gifting_IsSendGiftDialogActive() { return isSending; }

void Gifting_TrySendingFreeLife(std::string raveUserId) {
  // The empty id must be tested first. Otherwise it would set isSending without a request whose
  // answer clears it, and no gift could be sent after that.
  if (raveUserId.empty() || std::exchange(isSending, true)) return;
  Request(Service::Friends, [raveUserId](Answer answer) {
    isSending = false;
    if (answer != Answer::Yes) return;
    ThePlayer().Section("Gift_FreeLife").Set(raveUserId, DeviceTime());
  });
}

static const Publish publishing{
    {"Gifting_HasUserIDBeenGiftedRecently", Gifting_HasUserIDBeenGiftedRecently},
    {"Gifting_IsSendGiftDialogActive", Gifting_IsSendGiftDialogActive},
    {"Gifting_TrySendingFreeLife", Gifting_TrySendingFreeLife},
};

// Gifts and sharing. The networks lie outside the game; this stand-in delivers every gift while the device is online,
// unless it is told to fail.
#pragma once

#include <optional>
#include <string>

struct FacebookService {
  bool deliversGifts = true;
};

extern FacebookService* FACEBOOK;

// Kinds of gifts have names of their own, such as "Gift_FreeLife".
bool Gifting_HasUserIDBeenGiftedRecently(std::string gift, std::optional<std::string> raveUserId);
bool Gifting_IsSendGiftDialogActive();
void Gifting_TrySendingFreeLife(std::string raveUserId);  // nobody gets anything for ""

// Where a player can share something, and what a test may set them to.
struct SharingOptions {
  bool isAvailable = true;
  bool canComposeEMail = false;
};
SharingOptions& Sharing();

bool SOCIAL_MGR_IsAvailable();
bool CanComposeEMail();
void ShareText(std::string text, std::string context);
void Analytics_Brag();

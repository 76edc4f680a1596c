// Gifts that the player sends to his friends. Kinds of gifts have names of their own, such as "Gift_FreeLife".
#pragma once

#include <optional>
#include <string>

bool Gifting_HasUserIDBeenGiftedRecently(std::string gift, std::optional<std::string> raveUserId);
bool Gifting_IsSendGiftDialogActive();
void Gifting_TrySendingFreeLife(std::string raveUserId);  // nobody gets anything for ""

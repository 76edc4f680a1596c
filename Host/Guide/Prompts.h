// What asks the player for a favour after a beaten level: a rating, leave to send notifications. A trigger names the
// occasion: "BeatLevel12".
#pragma once

#include <optional>
#include <string>

#include "Host/Managers/Player/Trade.h"

// For devices that ask the player's leave to send him notifications. A desktop doesn't.
void PromptForUserNotificationRegistration(const std::string& trigger);

// Has `show` show its offer or prompt, if one is due, unless the player is a beginner or has had enough for today.
bool OfferWithinLimits(bool (*show)());

// Asks once, a player who has seen something of the game. The second keeps to the limits.
bool ShowRatingsPromptIfDue();
bool RatingsPromptDialog_ShowIfConditionsAreMet();

// Books the gift for either answer to that question. Nothing when the player has had it.
std::optional<Goods> RewardFeedback();

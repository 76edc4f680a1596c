// What asks the player for a favour after a beaten level: a rating, leave to send notifications. A trigger names the
// occasion: "BeatLevel12".
#pragma once

#include <optional>
#include <string>

#include "Host/Managers/Player/Trade.h"

struct RatingFlow {
  void LogSignificantEventAndShowRatingFlowIfConditionsAreMet(std::string trigger) const;
};
struct UserNotifications {
  void PromptForUserNotificationRegistration(std::string trigger) const;
};

extern RatingFlow* APPTENTIVE;  // null: this build has no rating service, the game asks by itself
extern UserNotifications* USER_NOTIFICATIONS;

// Has `show` show its offer or prompt, if one is due, unless the player is a beginner or has had enough for today.
bool OfferWithinLimits(bool (*show)());

// Asks once, a player who has seen something of the game. The second keeps to the limits.
bool ShowRatingsPromptIfDue();
bool RatingsPromptDialog_ShowIfConditionsAreMet(std::string trigger);

// Books the gift for either answer to that question. Nothing when the player has had it.
std::optional<Goods> RewardFeedback();

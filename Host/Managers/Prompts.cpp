/*
 * Asks the player for a rating or for leave to notify him, and pays him for feedback. The rating
 * dialog and the feedback gift each come once: a seen mark guards the one, the `once` of the trade
 * guards the other.
 */
#include "Host/Managers/Prompts.h"

#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Managers/PlayerManager.h"
#include "Host/Managers/Progress.h"
#include "Host/Managers/Publisher.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/StandIn.h"

namespace {

constexpr int kLevelsBeforeRating = 12;

UserNotifications userNotifications;

}  // namespace

RatingFlow* APPTENTIVE = nullptr;
UserNotifications* USER_NOTIFICATIONS = &userNotifications;

// No condition is tested here, so each call opens the page.
void RatingFlow::LogSignificantEventAndShowRatingFlowIfConditionsAreMet(std::string trigger) const {
  LogLine("The rating service is told of " + trigger + ".");
  ShowOutsidePage(Translated("Page.Rating"));
}

void UserNotifications::PromptForUserNotificationRegistration(std::string trigger) const {
  LogLine("A desktop needs no leave to send notifications; asked for by " + trigger + ".");
}

// Without PENNLOW he counts as not having rated. The seen mark is set only when the dialog is
// shown: a player with 11 levels gets false and can still be asked at 12.
bool RatingsPromptDialog_ShowIfConditionsAreMet(std::string) {
  const bool hasRated = PENNLOW && !PENNLOW->Rating_CanShowMainMenuRateButton();
  if (hasRated || HasSeen("Prompts", "RatingsDialog")) return false;
  if (StatisticOf(*PLAYER_MGR->GetCurrentPlayer(1), "levels") < kLevelsBeforeRating) return false;
  SetSeen("Prompts", "RatingsDialog", true);
  ShowDialog("RatingsPromptDialog");
  return true;
}

// Empty when the trade is refused, as it is once the gift has been given, so the caller can tell
// whether there is something to show.
std::optional<Goods> RewardFeedback() {
  const Goods gift = {"Hammer", 1};
  if (Trade({.gives = {gift}, .once = Once{"Feedback"}}) != Traded::Done) return {};
  return gift;
}

static const Publish publishing{
    {"RatingsPromptDialog_ShowIfConditionsAreMet", RatingsPromptDialog_ShowIfConditionsAreMet}};

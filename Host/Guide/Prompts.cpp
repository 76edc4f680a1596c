/*
 * Decides whether the player is asked for a rating and books the gift for his feedback.
 * OfferWithinLimits puts a lowest level and a daily allowance around a prompt;
 * ShowRatingsPromptIfDue is such a prompt, with conditions of its own. The published function
 * joins the two. RewardFeedback is separate and relies on a trade that can be done once.
 */
#include "Host/Guide/Prompts.h"

#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Guide/Publisher.h"
#include "Host/Managers/Player/DailyCount.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Screen/Showing.h"

namespace {

constexpr const char* kOffers = "OffersShown";
constexpr int kFirstLevelWithOffers = 8;
constexpr int kOffersADay = 2;
constexpr int kLevelsBeforeRating = 12;

}  // namespace

void PromptForUserNotificationRegistration(const std::string& trigger) {
  LogLine("A desktop needs no leave to send notifications; asked for by " + trigger + ".");
}

bool OfferWithinLimits(bool (*show)()) {
  const bool mayOffer = CountOfToday(kOffers) < kOffersADay && ThePlayer().ReachedLevel() >= kFirstLevelWithOffers;
  // The limits come first because show() doesn't only test but also opens its dialog. A prompt
  // that wasn't due returns false and uses up none of the day's two.
  if (!mayOffer || !show()) return false;
  RaiseCountOfToday(kOffers);
  return true;
}

bool ShowRatingsPromptIfDue() {
  if (!Publisher::Rating_CanShowMainMenuRateButton() || HasSeen("Prompts", "RatingsDialog")) return false;
  if (StatisticOf("levels") < kLevelsBeforeRating) return false;
  // Marked as seen by the closing of the dialog, not by its opening.
  ShowUntilClosed("RatingsPromptDialog", {}, [] { SetSeen("Prompts", "RatingsDialog"); });
  return true;
}

bool RatingsPromptDialog_ShowIfConditionsAreMet() { return OfferWithinLimits(ShowRatingsPromptIfDue); }

std::optional<Goods> RewardFeedback() {
  const Goods gift = {"Hammer", 1};
  if (Trade({.gives = {gift}, .once = Once{"Feedback"}}) != Traded::Done) return {};
  return gift;
}

static const Publish publishing{
    {"RatingsPromptDialog_ShowIfConditionsAreMet", RatingsPromptDialog_ShowIfConditionsAreMet}};

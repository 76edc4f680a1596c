#include "Host/Map/Unasked.h"

#include <algorithm>
#include <vector>

#include "Host/Core/Guarded.h"
#include "Host/Guide/AccountPrompts.h"
#include "Host/Guide/Prompts.h"
#include "Host/Managers/Events/GiftsOnPath.h"
#include "Host/Managers/Events/TimedEvent.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Managers/Shop/Packs.h"
#include "Host/Map/Finds.h"
#include "Host/Map/FirstBubbles.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"

namespace {

// Shows its dialog if that is due, and tells whether it was. It may wait.
using Step = bool (*)();

// The dialog gets what was booked for it, be it one thing or a list. What it leads to isn't waited for: that may leave
// the map.
bool ShowBooked(const char* kind, const char* dialog) {
  return ShowNext(kind, [dialog](const Value& what) {
    ShowDialog(dialog, what.IsRecord() ? what.AsRecord().List() : std::vector{what});
    while (CurrentScreenObject()->IsDialogDisplaying(dialog)) NextTick();
  });
}

bool ShowMilestone() {
  const Value dialog = NextToShow("Milestone");
  return dialog.IsText() && ShowBooked("Milestone", dialog.String().c_str());
}

// Again when more lands have come, and he has won these too.
bool ShowQuestComplete() {
  const std::string lands = std::to_string(TotalLands());
  if (!HasWonLastLevel() || HasSeen("QuestComplete", lands)) return false;
  AwaitDialog("QuestCompleteDialog");
  SetSeen("QuestComplete", lands, true);
  return true;
}

// Once, to a beginner who has lost a level.
bool OfferTips() {
  constexpr int kLastLevel = 10;
  if (!HasSeen("Tips", "LostLevel") || HasSeen("Tips", "Offer") || ThePlayer().ReachedLevel() > kLastLevel)
    return false;
  AwaitDialog("TipsDialog");
  SetSeen("Tips", "Offer", true);
  return true;
}

// What the player claims in its dialog stays due until then, so a dialog that can't be built must not count.
bool IsDialogShown() { return CurrentScreenObject()->TopDialog(); }

bool ShowResults(const TimedEvent& event) {
  if (!event.UnclaimedRound()) return false;
  event.ShowResultsDialog();
  return IsDialogShown();
}

bool ShowCrate() {
  if (!GiftsOnPath::CanOpenCrate()) return false;
  ShowDialog("GoPEventClaimDialog");
  return IsDialogShown();
}

bool Welcome(const TimedEvent& event) {
  if (!event.IsWelcomeDue()) return false;
  event.ShowWelcomeDialog();
  return true;
}

// clang-format off
const std::vector<Step> kOwed = {
    [] { return ShowBooked("DigOffer", "BuyPowerupDialog_DigSpot"); },
    [] { return ShowBooked("WheelPrize", "PowerupWheelDialog"); },
    ShowMilestone,
    ShowQuestComplete,
    [] { return ShowBooked("Award", "AwardDialog"); },
    [] { return ShowBooked("Streak", "DailyChallengeStreakRewardDialog"); },
    [] { return ShowBooked("QuickQuest", "QuickQuestDialog"); },

    ShowLoginReprompt,

    ShowStarCardWelcome,
    [] { return ShowBooked("StarCard", "StarCardWonDialog"); },

    [] { return ShowResults(levelLab); },
    [] { return ShowResults(burstTournament); },
    [] { return ShowResults(kingOfTheMountain); },
    ShowCrate,

    ShowThanksForConnecting,
    [] { return ShowBooked("SignInGold", "PennlowGoldGiftDialog"); },
    ShowNewContent,
};

const std::vector<Step> kFirstTimeLessons = {
    OfferTips,
    ShowBubbleOnFinds,
    WelcomeToCaves,
    ExplainTunnels,
    ExplainQuickQuests,
};

const std::vector<Step> kOffers = {
    [] { return Welcome(levelLab); },
    [] { return Welcome(burstTournament); },
    [] { return Welcome(kingOfTheMountain); },
    [] {
      if (!GiftsOnPath::IsWelcomeDue()) return false;
      GiftsOnPath::ShowWelcomeDialog();
      return true;
    },

    [] { return welcomePack.StartIfDue(); },
    [] { return giftPack.StartIfDue(); },
    [] { return offerPack.StartIfDue(); },

    ShowSignInPrompt,
    ShowSharePrompt,

    ShowRatingsPromptIfDue,
};
// clang-format on

bool TakeFirst(const std::vector<Step>& steps) { return std::ranges::any_of(steps, HasShown); }

}  // namespace

bool HasShown(const std::function<bool()>& step) {
  bool hasShown = false;
  Guarded("A step on the map", [&] { hasShown = step(); });
  return hasShown;
}

bool ShowOwed() { return TakeFirst(kOwed); }

bool ShowFirstTimeLesson() { return TakeFirst(kFirstTimeLessons); }

bool ShowOffer() {
  return OfferWithinLimits([] { return TakeFirst(kOffers); });
}

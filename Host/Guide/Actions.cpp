#include "Host/Guide/Actions.h"

#include <algorithm>

#include "Host/Actor/Actor.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Core/Random.h"
#include "Host/Managers/Events/GiftsOnPath.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Events/TimedEvent.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Shop/Packs.h"
#include "Host/Managers/Shop/Wheel.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"

namespace {

void ShowDailyDeal() {
  if (!CanSpinWheel()) return ShowDialog("DailyDealDialog");
  if (ScreenObject* const screen = CurrentScreenObject()) {
    screen->StartDialog("BuyPowerupDialog_Store", "StoreDialog", /*pausesGame=*/false);
  }
}

// The news are also read on the mountain, where these levels aren't.
void GoToLevel(int level) {
  ScreenObject* const screen = CurrentScreenObject();
  if (!screen) return;
  if (screen->HasMethod("GoToLevel")) screen->Call("GoToLevel", {level});
  else screen->Leave("GoMap");
}

void PlayRandomQuickQuestLevel() {
  std::vector<int> levels;
  for (const QuickQuest::Level& level : QuickQuest::Levels()) {
    if (QuickQuest::StarToWin({level.number}) > 0) levels.push_back(level.number);
  }
  if (levels.empty()) TellThatOfferIsOver();
  else GoToLevel(levels[RandomInteger(0, std::ssize(levels) - 1)]);
}

struct Action {
  std::string_view name;
  const char* dialog;
  void (*perform)() = nullptr;  // where a manager knows the dialog
};
constexpr Action kActions[] = {
    {"ChallengeResults", "YesterdaysChallengeDialog"},
    {"Connect", "ConnectUpsellDialog"},
    {"DailyChallenge", nullptr, [] { Actor(CurrentScreenObject()).RunScript("ShowDailyChallenge"); }},
    {"DailyDeal", nullptr, ShowDailyDeal},
    {"FriendsStuck", "FriendsStuckDialog"},
    {"PowerupWheelButton", "PowerupWheelDialog"},
    {"ShopButton", "ShopDialog"},
    {"PlayNextLevel", nullptr, [] { GoToLevel(ThePlayer().ReachedLevel()); }},
    {"PlayRandomQuickQuestLevel", nullptr, PlayRandomQuickQuestLevel},
    {"WelcomePack", nullptr, [] { welcomePack.ShowDialog(); }},
    {"GiftPack", nullptr, [] { giftPack.ShowDialog(); }},
    {"OfferPack", nullptr, [] { offerPack.ShowDialog(); }},
    {"PlayLabEvent", nullptr, [] { levelLab.ShowEventDialog(); }},
    {"PlayBTEvent", nullptr, [] { burstTournament.ShowEventDialog(); }},
    {"PlayVadIEvent", nullptr, [] { kingOfTheMountain.ShowEventDialog(); }},
    {"PlayGoPEvent", nullptr, GiftsOnPath::ShowWelcomeDialog},
};

}  // namespace

void PerformAction(std::string action) {
  const auto row = std::ranges::find(kActions, action, &Action::name);
  if (row == std::end(kActions)) return LogFault("There is no action " + Literal(action) + ".");
  if (ScreenObject* const screen = CurrentScreenObject()) screen->StopDialog("NewsDialog");
  if (row->dialog) ShowDialog(row->dialog);
  else row->perform();
}

void OfferGold(int missing) {
  if (ScreenObject* const screen = CurrentScreenObject()) {
    screen->StartDialog("GoldDialog_WithMessage", "GoldDialog", /*pausesGame=*/false, {missing});
  }
}

static const Publish publishing{{"PerformAction", PerformAction}};

#include "Host/Guide/Actions.h"

#include <algorithm>

#include "Host/Actor/Actor.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Core/Random.h"
#include "Host/Managers/Events/EventManager.h"
#include "Host/Managers/Events/GiftsOnPathManager.h"
#include "Host/Managers/Events/QuickQuestManager.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Shop/OfferManager.h"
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
  for (int i = 0; i < QQ_MGR->GetNumLevelsTotal(); ++i) {
    const int level = std::stoi(QQ_MGR->GetLevelNumberAsStringForIndex(i));
    if (QQ_MGR->StarToWin(level) > 0) levels.push_back(level);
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
    {"WelcomePack", nullptr, [] { WP_MGR->ShowDialog(); }},
    {"GiftPack", nullptr, [] { GP_MGR->ShowDialog(); }},
    {"OfferPack", nullptr, [] { OP_MGR->ShowDialog(); }},
    {"PlayLabEvent", nullptr, [] { LAB_EVENT_MGR->ShowEventDialog(); }},
    {"PlayBTEvent", nullptr, [] { BURST_TOURNAMENT_EVENT_MGR->ShowEventDialog(); }},
    {"PlayVadIEvent", nullptr, [] { VADI_EVENT_MGR->ShowEventDialog(); }},
    {"PlayGoPEvent", nullptr, [] { GOP_EVENT_MGR->ShowWelcomeDialog(); }},
};

}  // namespace

void PerformAction(std::string action) {
  const auto row = std::ranges::find(kActions, action, &Action::name);
  if (row == std::end(kActions)) return LogFault("There is no action " + Literal(action) + ".");
  if (ScreenObject* const screen = CurrentScreenObject()) screen->StopDialog("NewsDialog");
  if (row->dialog) ShowDialog(row->dialog);
  else row->perform();
}

static const Publish publishing{{"PerformAction", PerformAction}};

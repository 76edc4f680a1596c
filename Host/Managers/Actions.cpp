/*
 * Carries out an action by its name, which it looks up in a fixed table. The row either names a
 * dialog to show or has a function that opens it through its manager or the current screen.
 * PerformAction, the one published function, closes the news dialog before that, so the new one
 * doesn't open beside it.
 */
#include "Host/Managers/Actions.h"

#include <algorithm>

#include "Host/Actor/Actor.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Managers/EventManager.h"
#include "Host/Managers/GiftsOnPathManager.h"
#include "Host/Managers/OfferManager.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"

namespace {

// A row needs a dialog or a function: with a null dialog, perform is called without a further
// test. If both were given, the dialog would win.
struct Action {
  std::string_view name;
  const char* dialog;
  void (*perform)() = nullptr;  // where a manager knows the dialog
};
constexpr Action kActions[] = {
    {"ChallengeResults", "YesterdaysChallengeDialog"},
    {"Connect", "ConnectUpsellDialog"},
    {"DailyChallenge", nullptr, [] { Actor(CurrentScreenObject()).RunScript("ShowDailyChallenge"); }},
    {"DailyDeal", "DailyDealDialog"},
    {"FriendsStuck", "FriendsStuckDialog"},
    {"PowerupWheelButton", "PowerupWheelDialog"},
    {"ShopButton", "ShopDialog"},
    {"StoreDialog", "BuyPowerupDialog_Store"},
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
  // An unknown name is logged and ends here, so the news dialog stays open.
  if (row == std::end(kActions)) return LogFault("There is no action " + Literal(action) + ".");
  // There may be no current screen; then there is nothing to close, and the action still goes on.
  if (ScreenObject* const screen = CurrentScreenObject()) screen->StopDialog("NewsDialog");
  if (row->dialog) ShowDialog(row->dialog);
  else row->perform();
}

static const Publish publishing{{"PerformAction", PerformAction}};

/*
 * Turns the name of an action into a dialog or a deed. PerformAction looks the name up in a table,
 * closes the news, and opens the row's dialog or calls its function. What needs the map goes
 * through DoOnMap, which acts at once if the screen can do it, and else leaves a function in a
 * field of that screen and tells it to leave. GoToMap picks this function up, switches screens and
 * runs it.
 */
#include "Host/Guide/Actions.h"

#include <algorithm>

#include "Host/Actor/Actor.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Core/Random.h"
#include "Host/Managers/Events/GiftsOnPath.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Events/TimedEvent.h"
#include "Host/Managers/Road/Caves.h"
#include "Host/Managers/Road/Discoveries.h"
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

constexpr const char* kOnMap = "onMap";  // what is to be done there, in a field of the screen that he leaves

// The news are also read on the mountain.
void CallMap(const char* method, const std::vector<Value>& arguments) {
  // The arguments are captured by copy, as the call may come only after a change of screens. The
  // current screen is looked up at that time, so that it is the new one.
  DoOnMap([=] { CurrentScreenObject()->Call(method, arguments); });
}

void GoToLevel(LevelSpot spot) { CallMap("GoToLevel", {spot.number, spot.sideLand}); }

void GoToDiscovery(bool (Discovery::*isSo)() const) {
  if (const std::optional<Discovery> discovery = Discovery::First(isSo)) CallMap("GoToDiscovery", {discovery->land()});
}

void GoToPiece() {
  if (const std::optional<LevelSpot> tunnel = TunnelWithPiece()) GoToLevel(*tunnel);
}

void OpenCave() {
  // Zero means that there is no cave to visit. The land is found now and kept for the map.
  if (const int land = Caves::ToVisit()) DoOnMap([land] { ShowDialog("TreasureCaveDialog", {land}); });
}

void PlayRandomQuickQuestLevel() {
  std::vector<int> levels;
  for (const QuickQuest::Level& level : QuickQuest::Levels()) {
    // Only levels with a star still to win are drawn from; when there are none, he is told that
    // the offer is over.
    if (QuickQuest::StarToWin({level.number}) > 0) levels.push_back(level.number);
  }
  if (levels.empty()) TellThatOfferIsOver();
  else GoToLevel({levels[RandomInteger(0, std::ssize(levels) - 1)]});
}

// Each row needs either a dialog or a function, since PerformAction calls the function unchecked
// when there is no dialog.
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
    {"PlayNextLevel", nullptr, [] { CallMap("GoToNextStep", {}); }},
    {"PlayRandomQuickQuestLevel", nullptr, PlayRandomQuickQuestLevel},
    {"OpenGate", nullptr, [] { CallMap("GoToNextStep", {}); }},
    {"OpenCave", nullptr, OpenCave},
    {"FindPiece", nullptr, GoToPiece},
    {"BuildDiscovery", nullptr, [] { GoToDiscovery(&Discovery::CanBuild); }},
    {"HarvestDiscovery", nullptr, [] { GoToDiscovery(&Discovery::CanHarvest); }},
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

void DoOnMap(const std::function<void()>& what) {
  const Actor screen = CurrentScreenObject();
  if (!screen) return;
  // A screen with this method can carry out the deed itself, so there is no need to leave it.
  if (screen.HasMethod("GoToLevel")) return what();
  screen[kOnMap] = MakeFunction([what] { what(); });
  screen.Call("Leave", {"GoMap"});
}

void GoToMap() {
  // Read before the switch, since afterwards the current screen is another one. If the switch
  // fails, the function isn't run.
  const Value then = Actor(CurrentScreenObject())[kOnMap];
  if (SwitchToScreen("MapScreen") && then) then.Call({});
}

void OfferGold(int missing) {
  if (ScreenObject* const screen = CurrentScreenObject()) {
    screen->StartDialog("GoldDialog_WithMessage", "GoldDialog", /*pausesGame=*/false, {missing});
  }
}

static const Publish publishing{{"PerformAction", PerformAction}};

// The menu's list of what the player can do next, with the news among it. Each row leads to its place on the map.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/Menu/MenuParts.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Guide/Actions.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Events/TimedEvent.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Caves.h"
#include "Host/Managers/Road/Discoveries.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Managers/Shop/Wheel.h"
#include "Host/Map/MapView.h"
#include "Host/Map/Taps.h"
#include "Host/System/TimeOfDay.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(MenuScreen)

namespace {

// The functions below give the row of one thing, or nothing while there is nothing to do about it.

Value Row(const std::string& title, const std::string& buttonKey, const Value& slots, std::function<void()> onMap) {
  return Table{
      {"title", title},
      {"buttonText", STRINGS(buttonKey)},
      {"slots", slots},
      {"action", [onMap](Actor row) { menu::GoMapAnd(row.screen(), onMap); }},
  };
}

std::function<void()> Performs(const char* action) {
  return [action] { PerformAction(action); };
}

// Three slots of a kind, of which so many are won.
Value Progress(const std::string& kind, int won) {
  const Value slots = new Record;
  for (int i = 0; i < 3; ++i) slots.AsRecord().Append("TodoSlot_" + kind + (i < won ? "On" : "Off"));
  return slots;
}

// The entry of `NewsFeed` that stands for the named control.
Value News(const char* control, std::function<void()> onMap, const Value& slots = {}) {
  for (const Value& entry : GlobalRecord("NewsFeed").List()) {
    if (entry["action"] != control) continue;
    const Value picture = List{Table{{"resource", "TodoSlot"}, {"image", entry["image"]}}};
    return Row(STRINGS(entry["title"].String()), entry["buttonText"].String(), slots ? slots : picture, onMap);
  }
  return {};
}

Value NextLevel() {
  const LevelSpot next = {ThePlayer().ReachedLevel()};
  if (!IsOpen(next) || IsWon(next)) return {};
  return Row(Format(STRINGS("News.Level"), {next.number}), "Play", Progress("Star", 0), Performs("PlayNextLevel"));
}

Value Challenge() {
  if (!DailyChallenge::IsUnlocked()) return {};
  const int medals = DailyChallenge::ResultOf(Today()).stars;
  const Value slots = Progress("DailyChallenge", medals);
  if (medals == 0) return News("StartChallengeButton", Performs("DailyChallenge"), slots);
  return medals < 3 ? Row(STRINGS("Daily Challenge"), "Play", slots, Performs("DailyChallenge")) : Value();
}

Value Results() {
  return DailyChallenge::HasResultsOfYesterday() ? News("ResultsButton", Performs("ChallengeResults")) : Value();
}

Value Wheel() { return CanSpinWheel() ? News("PowerupWheelButton", Performs("PowerupWheelButton")) : Value(); }

Value Quest() {
  if (!QuickQuest::IsOn() || QuickQuest::IsComplete()) return {};
  return Row(STRINGS("Quick Quest"), "Play", List{"TodoSlot_QuickQuest"}, Performs("PlayRandomQuickQuestLevel"));
}

Value Lab() {
  if (!levelLab.IsOn()) return {};
  return Row(STRINGS("LEVEL LAB!"), "Play", List{"TodoSlot_LabEvent"}, Performs("PlayLabEvent"));
}

// The first level that still holds a chest, in the highest cave that has one.
Value Cave() {
  for (int land = ThePlayer().OpenLand(); land > 0; --land) {
    if (!Caves::IsOpen(land)) continue;
    for (const LevelSpot spot : CaveLevelsOf(land)) {
      const int chests = ThePlayer().ResultOf(spot).stars;
      if (chests == 3 || !IsOpen(spot)) continue;
      return Row(STRINGS("Treasure Cave"), "View", Progress("TreasureCave", chests), [spot] {
        TheMap()->ScrollTo(spot);
        TapSpot(spot);
      });
    }
  }
  return {};
}

Value FirstDiscovery(bool (Discovery::*isReady)() const, const char* titleKey, const char* slot) {
  for (const Discovery& discovery : Discovery::Reached()) {
    if (!(discovery.*isReady)()) continue;
    return Row(STRINGS(titleKey), "View", List{slot},
               [land = discovery.land()] { TheMap()->ScrollTo(land, LandLayout::Of(land).discovery); });
  }
  return {};
}

Value Harvest() { return FirstDiscovery(&Discovery::CanHarvest, "Todo.Harvest", "TodoSlot_HarvestDiscoveries"); }
Value Build() { return FirstDiscovery(&Discovery::CanBuild, "Todo.Build", "TodoSlot_BuildDiscoveries"); }

// It is news until he has followed it.
Value Shop() {
  if (HasSeen("NewsFeed", "ShopButton")) return {};
  return News("ShopButton", [] {
    SetSeen("NewsFeed", "ShopButton");
    PerformAction("ShopButton");
  });
}

void Fill(Actor dialog) {
  const Value rows = new Record;
  for (const auto read : {NextLevel, Challenge, Results, Wheel, Quest, Lab, Harvest, Build, Cave, Shop}) {
    if (const Value row = read()) rows.AsRecord().Append(row);
  }
  dialog["feed"].Call("SetRows", {rows});
  dialog["emptyLabel"].visible = rows.AsRecord().Length() == 0;
}

const DialogClass todoDialog("TodoDialog", {.open = Fill});

}  // namespace

TEMPLATE(TodoDialog) {
  return TitledDialog("Todo.Title", Table{
      {"feed", Placed("TodoFeedPanel", Center, {0, 18})},
      {"emptyLabel", PlacedText("AppDialogLabel_small", "Todo.Empty", Center, {0, 0}, Wrapped(230, 100))},
  });
}

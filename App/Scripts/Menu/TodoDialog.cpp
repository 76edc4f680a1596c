// The menu's list of what the player can do next, with small pictures that show how far he is. Each row leads to its
// place on the map.

#include <algorithm>

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "Host/Guide/Actions.h"
#include "Host/Guide/NewsFeed.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Caves.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/System/TimeOfDay.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(MenuScreen)

namespace {

// Three slots of a kind, of which so many are won.
Value Progress(const std::string& kind, int won) {
  const Value slots = new Record;
  for (int i = 0; i < 3; ++i) slots.AsRecord().Append("TodoSlot_" + kind + (i < won ? "On" : "Off"));
  return slots;
}

// With all medals there is nothing left to win.
Value Medals() {
  const int medals = DailyChallenge::ResultOf(Today()).stars;
  return medals < 3 ? Progress("DailyChallenge", medals) : Value();
}

// Of the first level that still holds one. Without any, the cave's prize waits.
Value Chests() {
  for (const LevelSpot spot : CaveLevelsOf(Caves::ToVisit())) {
    if (const int won = ThePlayer().ResultOf(spot).stars; won < 3) return Progress("TreasureCave", won);
  }
  return Progress("TreasureCave", 3);
}

struct Slots {
  std::string_view uid;
  Value (*read)();  // nothing when the row has no more to say
};
constexpr Slots kSlots[] = {
    {"NewsItem_PlayLevel",          [] { return Progress("Star", 0); }},
    {"NewsItem_DailyChallengePlay", Medals},
    {"NewsItem_QuickQuest",         [] { return Value(List{"TodoSlot_QuickQuest"}); }},
    {"Harvest",                     [] { return Value(List{"TodoSlot_HarvestDiscoveries"}); }},
    {"Build",                       [] { return Value(List{"TodoSlot_BuildDiscoveries"}); }},
    {"Piece",                       [] { return Value(List{"TodoSlot_Workers"}); }},
    {"Cave",                        Chests},
    {"NewsItem_LabEvent",           [] { return Value(List{"TodoSlot_LabEvent"}); }},
};

// All others show the picture of the news.
Value SlotsOf(const FeedItem& item, const News& news) {
  const auto own = std::ranges::find(kSlots, item.uid, &Slots::uid);
  if (own != std::end(kSlots)) return own->read();
  return List{Table{{"resource", "TodoSlot"}, {"image", news.icon}}};
}

void Fill(Actor dialog) {
  const Value rows = new Record;
  for (const FeedItem& item : NewsFeed::ToDo()) {
    const News news = item.tell();
    const Value slots = SlotsOf(item, news);
    if (news.caption.empty() || !slots) continue;
    rows.AsRecord().Append(Table{
        {"title", news.title},
        {"buttonText", STRINGS(news.caption)},
        {"slots", slots},
        {"action", [action = news.action] { DoOnMap([action] { PerformAction(action); }); }},
    });
  }
  dialog["feed"].Call("SetRows", {rows});
  dialog["emptyLabel"].visible = rows.AsRecord().Length() == 0;
}

const DialogClass todoDialog("TodoDialog", {.open = Fill});

}  // namespace

TEMPLATE(TodoDialog) {
  return TitledDialog("Todo.Title", Table{
      {"feed", Placed("TodoFeedPanel", Center, {0, 16})},
      {"emptyLabel", PlacedText("AppDialogLabel_small", "Todo.Empty", Center, {0, 16}, Wrapped(230, 100))},
  });
}

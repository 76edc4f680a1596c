#include "Host/Map/DigSpotView.h"

#include <algorithm>

#include "Host/Core/Globals.h"
#include "Host/Guide/Help.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Road/DigSpots.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Settings.h"

namespace {

constexpr const char* kLiveSpot = "DigSpot";
constexpr Point kSize{60, 44};
constexpr double kTimeToSeeFind = 900;

Rect RectOf(const Value& record) { return {As<Point>(record["position"]), kSize}; }

std::vector<Value> RecordsOf(int land) {
  return As<std::vector<Value>>(GlobalRecord("DigSpots").Get("Land" + std::to_string(land)));
}

Value NearestTo(int level) {
  const LandLayout& layout = LandLayout::Of(LandOfLevel(level));
  const Point token = CenterOf(layout.RectOf({level}));
  return std::ranges::min(
      FreeDigSpots(layout), {}, [&](const Value& record) { return Distance(CenterOf(RectOf(record)), token); });
}

// The sparkle plays on the map's own layer, and would outlast the spot's land.
void SparkleWhileThere(Actor spot) {
  struct Ending {
    Actor spot;
    ~Ending() { FindScript("DigSpot_StopSparkling").Call({spot}); }
  } const ending{spot};
  AwaitScript(spot, "DigSpot_sparkle");
  while (true) ScriptObject::Current()->Sleep(60'000, "default");
}

// Gems are claimed by the map's queue, which the new card wakes, once the map is no longer busy.
void PresentFind(AppMapScreen& map, const Actor& spot, const BuriedFind& find) {
  const auto& [thing, amount] = find.goods;
  Ref<ScriptObject> digging;
  {
    const AppMapScreen::Busy busy(map);
    digging = StartScript(spot, "DigSpotFoundAnimation", {find.IsOffer() ? "" : thing});
    map.ShowCard();
    ScriptObject::Current()->Sleep(kTimeToSeeFind, "default");
    if (find.IsOffer()) ShowDialog("BuyPowerupDialog_DigSpot", {thing, amount});
    else if (thing == "Gold") ShowDialog("GoldDialog_DigSpot", {thing, amount});
    else if (ShowBubbleOnce("DigSpotBubbles", "DigSpotOuttro", spot)) WaitForBubble();
  }
  AwaitEnd(digging);
  if (spot) spot.Destroy();
}

bool Dig(Actor spot) {
  const std::optional<BuriedFind> find = DigSpots::Dig();
  if (!find) return true;
  spot.name = "DugSpot";
  spot.active = false;
  StartScript(TheMap(), MakeFunction([spot, find] { PresentFind(*TheMap(), spot, *find); }));
  return true;
}

// For developers, who can drag them about.
void ShowAllSpots(const LandView& land) {
  int number = 0;
  for (const Value& record : RecordsOf(land.layout.land)) {
    const std::string name = kLiveSpot + std::to_string(++number);
    if (land.actor[name]) continue;
    land.actor[name] = record;
    if (const Actor label = land.actor[name]["NumberLabel"]) label.text = std::to_string(number);
  }
}

}  // namespace

std::vector<Value> FreeDigSpots(const LandLayout& layout) {
  std::vector<Value> records = RecordsOf(layout.land);
  std::erase_if(records, [&](const Value& record) { return !layout.IsFree(RectOf(record)); });
  return records;
}

std::vector<Rect> PlacesOfFinds(int land) {
  std::vector<Rect> places;
  if (RecordsOf(land).empty()) return places;
  for (int level = FirstLevelOfLand(land); level <= LastLevelOfLand(land); ++level) {
    places.push_back(RectOf(NearestTo(level)));
  }
  return places;
}

void ShowDigSpot(const LandView& land) {
  if (Config().Get("Debug_ShowAllDigSpots")) return ShowAllSpots(land);
  const std::optional<BuriedFind> find = DigSpots::Buried();
  const bool isHere = find && LandOfLevel(find->level) == land.layout.land;
  if (const Actor shown = land.actor[kLiveSpot]) {
    if (isHere && shown["nearLevel"] == Value(find->level)) return;
    shown.Destroy();
  }
  if (!isHere) return;
  land.actor[kLiveSpot] = NearestTo(find->level);
  const Actor spot = land.actor[kLiveSpot];
  spot["nearLevel"] = find->level;
  spot["OnButtonClick"] = MakeFunction(Dig);
  StartScript(spot, MakeFunction(SparkleWhileThere));
  if (find->number == 1) StartScript(spot, "AddDigSpotTapHere");
}

Actor ScrollToDigSpot(AppMapScreen& map) {
  const std::optional<BuriedFind> find = DigSpots::Buried();
  if (!find) return {};
  map.ScrollTo(LandOfLevel(find->level), RectOf(NearestTo(find->level)));
  return map.Land(LandOfLevel(find->level)).actor[kLiveSpot];
}

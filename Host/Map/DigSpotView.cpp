/*
 * Gives each buried find a place: the free record of its land that lies nearest to its level. The
 * place is worked out anew from the level whenever it is needed and never stored, so drawing the
 * spot, scrolling to it and listing the possible places all agree. ShowDigSpot then brings the
 * land's actor in line with the card, and can be called again at any time.
 */
#include "Host/Map/DigSpotView.h"

#include <algorithm>

#include "Host/Core/Globals.h"
#include "Host/Core/Guarded.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Road/DigSpots.h"
#include "Host/System/Settings.h"

namespace {

constexpr Point kSize{60, 44};

Rect RectOf(const Value& record) { return {As<Point>(record["position"]), kSize}; }

std::vector<Value> RecordsOf(int land) {
  return As<std::vector<Value>>(GlobalRecord("DigSpots").Get("Land" + std::to_string(land)));
}

// Measures from centre to centre, and of equally near records takes the first. The land needs at
// least one free record, as the least of an empty range is undefined.
Value NearestTo(int level) {
  const LandLayout& layout = LandLayout::Of(LandOfLevel(level));
  const Point token = CenterOf(layout.RectOf({level}));
  return std::ranges::min(
      FreeDigSpots(layout), {}, [&](const Value& record) { return Distance(CenterOf(RectOf(record)), token); });
}

// The sparkle plays on the map's own layer, and would outlast the spot's land.
void SparkleWhileThere(Actor spot) {
  // The loop below never ends by itself, so this destructor is what stops the sparkle when the
  // script is torn down. Its call is guarded because an exception that leaves a destructor would
  // end the program.
  struct Ending {
    Actor spot;
    ~Ending() {
      Guarded("The end of the sparkle of", spot, [&] { FindScript("DigSpot_StopSparkling").Call({spot}); });
    }
  } const ending{spot};
  AwaitScript(spot, "DigSpot_sparkle");
  while (true) ScriptObject::Current()->Sleep(60'000, "default");
}

// For developers, who can drag them about.
void ShowAllSpots(const Actor& land, int landNumber) {
  int number = 0;
  for (const Value& record : RecordsOf(landNumber)) {
    // The number rises for records that are skipped too, so DigSpot3 is always the third record.
    const std::string name = kDigSpotName + std::to_string(++number);
    if (land[name]) continue;
    land[name] = record;
    if (const Actor label = land[name]["NumberLabel"]) label.text = std::to_string(number);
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
  // A land without records has no places, and NearestTo must not be asked about it.
  if (RecordsOf(land).empty()) return places;
  for (int level = FirstLevelOfLand(land); level <= LastLevelOfLand(land); ++level) {
    places.push_back(RectOf(NearestTo(level)));
  }
  return places;
}

void ShowDigSpot(const Actor& land, int number) {
  if (Config().Get("Debug_ShowAllDigSpots")) return ShowAllSpots(land, number);
  const std::optional<BuriedFind> find = DigSpots::Buried();
  const bool isHere = find && LandOfLevel(find->level) == number;
  if (const Actor shown = land[kDigSpotName]) {
    // A spot that already stands for this level is left alone, so its sparkle goes on instead of
    // starting over with each new card.
    if (isHere && shown["nearLevel"] == Value(find->level)) return;
    shown.Destroy();
  }
  if (!isHere) return;
  land[kDigSpotName] = NearestTo(find->level);
  const Actor spot = land[kDigSpotName];
  // Remembered on the actor for the comparison above, when the card is shown next.
  spot["nearLevel"] = find->level;
  StartScript(spot, MakeFunction(SparkleWhileThere));
  if (find->number == 1) StartScript(spot, "AddDigSpotTapHere");
}

Rect RectOfFind(const BuriedFind& find) { return RectOf(NearestTo(find.level)); }

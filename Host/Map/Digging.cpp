/*
 * Digs up the find, books it and then presents it in a script on the map. The booking comes first,
 * so what follows is only show, and a second tap finds nothing buried.
 */
#include "Host/Map/Digging.h"

#include "Host/Guide/Help.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Map/Gains.h"
#include "Host/Map/MapView.h"
#include "Host/Screen/Showing.h"

namespace {

constexpr double kTimeToSeeFind = 900;

// Gems and offers are shown by the map's queue, which the new card wakes, once the map is no longer busy.
void PresentFind(MapView& map, const Actor& spot, const BuriedFind& find) {
  const auto& [thing, amount] = find.goods;
  Ref<ScriptObject> digging;
  {
    const MapView::Busy busy(map);
    digging = StartScript(spot, "DigSpotFoundAnimation", {find.IsOffer() ? "" : thing});
    if (thing == "Gold") FlyToBars(spot, {find.goods});
    map.ShowCard();
    ScriptObject::Current()->Sleep(kTimeToSeeFind, "default");
    if (thing == "Gold") ShowDialog("GoldDialog_DigSpot", {thing, amount});
    else if (!find.IsOffer() && ShowBubbleOnce("DigSpotBubbles", "DigSpotOuttro", spot)) WaitForBubble();
  }
  // Waits outside the block above, so the map takes taps again while the animation plays out. The
  // spot has to last until then, as the animation runs on it, but it may have gone with its land.
  AwaitEnd(digging);
  if (spot) spot.Destroy();
}

}  // namespace

void DigUp(const Actor& spot) {
  const std::optional<BuriedFind> find = DigSpots::Dig();
  if (!find) return;
  // Under its new name ShowDigSpot no longer finds it, and so can't destroy it in the middle of
  // its animation. Taps on it no longer count as digging either.
  spot.name = "DugSpot";
  spot.active = false;
  StartScript(TheMap(), MakeFunction([spot, find] { PresentFind(*TheMap(), spot, *find); }));
}

Actor ScrollToDigSpot() {
  const std::optional<BuriedFind> find = DigSpots::Buried();
  if (!find) return {};
  const int land = LandOfLevel(find->level);
  TheMap()->ScrollTo(land, RectOfFind(*find));
  return TheMap()->Land(land).actor[kDigSpotName];
}

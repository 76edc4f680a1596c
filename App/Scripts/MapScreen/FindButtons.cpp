// The tabs at the map's left edge that lead to the discoveries and to the treasure caves. Each counts what waits there.

#include <algorithm>

#include "App/Scripts/Look/Placed.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Caves.h"
#include "Host/Managers/Road/Gates.h"
#include "Host/Map/DiscoveryMoments.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(MapScreen)

namespace {

bool IsReady(const Discovery& discovery) { return discovery.CanBuild() || discovery.CanHarvest(); }

void ShowCount(const Actor& button, int count) {
  button["NewMarker"].visible = count > 0;
  button["NewMarker"].score = count;
}

void ShowDiscoveries(const Actor& button) {
  const std::vector<Discovery> reached = Discovery::Reached();
  button.visible = Gates::AreMoreToCome() && std::ranges::any_of(reached, &Discovery::HasAnyPiece);
  ShowCount(button, static_cast<int>(std::ranges::count_if(reached, IsReady)));
}

// One after the other, downwards: those that are ready, or with none ready those that he has a piece of.
void JumpToDiscovery(Actor button) {
  std::vector<Discovery> stops = Discovery::Reached();
  const bool isAnyReady = std::ranges::any_of(stops, IsReady);
  std::erase_if(stops, [&](const Discovery& stop) { return isAnyReady ? !IsReady(stop) : !stop.HasAnyPiece(); });
  if (stops.empty()) return;
  const int last = button["lastLand"] ? button["lastLand"].Integer() : 0;
  const auto visited = std::ranges::lower_bound(stops, last, {}, &Discovery::land);
  const Discovery& next = visited == stops.begin() ? stops.back() : *std::prev(visited);
  button["lastLand"] = next.land();
  ScrollToDiscovery(next);
}

void ShowCaves(const Actor& button) {
  int open = 0, prizes = 0;
  for (int land = ThePlayer().OpenLand(); land >= 1; --land) {
    open += Caves::IsOpen(land);
    prizes += Caves::IsPrizeWaiting(land);
  }
  button.visible = open > 0;
  ShowCount(button, prizes);
}

// Counting walks all lands, which is too much for every tick.
Value Tab(const char* icon, Point iconSize, void (*show)(const Actor&), void (*click)(Actor)) {
  const auto keepShowing = [show](Actor self) {
    for (;; ScriptDelay(1000)) show(self);
  };
  return Table{
      {"resource", "MapSideButton"},
      {"Icon", Table{{"image", icon}, {"maxDimensions", iconSize}}},
      {"NewMarker", Placed("NewMarker", TopRight, {4, -4}, Table{{"layer", 9}})},
      {"scripts", {keepShowing}},
      {"OnButtonClick", OwnClick(click)},
  };
}

}  // namespace

TEMPLATE(JumpDiscoveryButton) { return Tab("HUD_SpecialGems.png", {52, 28}, ShowDiscoveries, JumpToDiscovery); }

TEMPLATE(JumpTreasureCavesButton) {
  return Tab("treasureCave_icon_unlocked.png", {44, 44}, ShowCaves,
             [](Actor) { ShowDialog("JumpTreasureCaveDialog"); });
}

/*
 * Presents pieces and new levels of discoveries on the map, and leads the player to the places
 * that matter for them. A presentation holds the map busy and marks its building, so that the
 * regular view leaves the building alone until the end. What dialogs ask for runs as a script on
 * the map, which waits for the dialogs to close before it acts.
 */
#include "Host/Map/DiscoveryMoments.h"

#include <algorithm>

#include "Host/Guide/Help.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Map/DiscoveryView.h"
#include "Host/Map/MapView.h"
#include "Host/Map/Taps.h"
#include "Host/Screen/Showing.h"

namespace {

// While one exists its presentation alone changes what the building shows.
class Presented {
 public:
  // Looks the building up by the name in its entry, so its land must already have the discovery on
  // it.
  Presented(MapView& map, const Discovery& discovery)
      : busy_(map), building(map.Land(discovery.land()).actor[discovery.entry()["name"]]) {
    building["isPresented"] = true;
  }
  ~Presented() {
    // The building may have gone meanwhile. The mark is cleared before `busy_` lets go of the map,
    // since members are destroyed after this body.
    if (building) building["isPresented"] = nullptr;
  }

 private:
  const MapView::Busy busy_;

 public:
  const Actor building;
};

void ShowNewLevel(MapView& map, const Discovery& discovery, int harvested) {
  // Set up before the wait for dialogs, so that the new level doesn't show early, while a dialog
  // still covers the map.
  const Presented presented(map, discovery);
  const std::vector<Value> arguments = {presented.building, discovery.Level()};
  presented.building["collectReminder"].visible = false;
  AwaitNoDialog();
  ShowState(presented.building, discovery);
  AwaitScript(map, "Preshow_BuildingUpgradeAnimation", arguments);
  // The harvest that came with the upgrade flies off between the two halves of the animation.
  if (harvested > 0) FlashHarvest(presented.building, harvested);
  AwaitScript(map, "Present_BuildingUpgradeAnimation", arguments);
  ShowBubbleOnce("Discoveries", "DiscoveryBuilt", presented.building);
}

}  // namespace

Actor ScrollToDiscovery(const Discovery& discovery) {
  TheMap()->ScrollTo(discovery.land(), LandLayout::Of(discovery.land()).discovery);
  return TheMap()->Land(discovery.land()).actor[discovery.entry()["name"]];
}

void PresentPiece(const Discovery& discovery, int piece) {
  MapView& map = *TheMap();
  const Presented presented(map, discovery);
  const Actor level = map.Land(discovery.land()).ActorOf(discovery.SpotOfPiece(piece));
  const std::vector<Value> arguments = {presented.building, level, piece, discovery.CanBuild()};
  AwaitScript(map, "Preshow_WorkerFoundAnimation", arguments);
  AwaitScript(map, "Present_WorkerFoundAnimation", arguments);
}

void PresentNewLevel(const Discovery& discovery, int harvested) {
  // Captures copies, since the script runs on after this call and its arguments are gone.
  if (TheMap()) StartScript(TheMap(), MakeFunction([=] { ShowNewLevel(*TheMap(), discovery, harvested); }));
}

// Once the dialog has gone, since a closed level answers with a bubble that points at it.
void LeadToMissingPiece(const Discovery& discovery) {
  const std::vector<LevelSpot> levels = discovery.LevelsWithPieces();
  if (!TheMap() || levels.empty()) return;
  const auto open = std::ranges::find_if(levels, IsOpen);
  // The first open level is preferred. If all are closed, the first of them is tapped, and its
  // answer tells the player why.
  StartScript(TheMap(), MakeFunction([spot = open == levels.end() ? levels.front() : *open] {
                const MapView::Busy busy(*TheMap());
                TheMap()->ScrollTo(spot);
                AwaitNoDialog();
                TapSpot(spot);
              }));
}

// Behind the closed gate only when all before it are built.
void LeadToUnbuilt(const Discovery& from) {
  std::optional<Discovery> nearest;
  const auto distance = [&, open = ThePlayer().OpenLand()](const Discovery& other) {
    // Pairs compare their first half first. With land 5 open and the way starting there, land 6
    // gives (true, 1) and land 2 gives (false, 3), so land 2 wins.
    return std::pair(other.land() > open, std::abs(other.land() - from.land()));
  };
  for (int land = 2; land <= TotalLands(); ++land) {
    // Counts on a discovery in every land from the second on; `value` throws where there is none.
    const Discovery other = Discovery::OfLand(land).value();
    // Strictly less, so of two equally near the one in the lower land stays.
    if (other.Level() == 0 && (!nearest || distance(other) < distance(*nearest))) nearest = other;
  }
  if (TheMap() && nearest) ScrollToDiscovery(*nearest);
}

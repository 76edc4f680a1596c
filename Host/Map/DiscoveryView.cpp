#include "Host/Map/DiscoveryView.h"

#include <algorithm>

#include "Host/Guide/Help.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Road/SpecialGems.h"
#include "Host/Screen/Showing.h"

namespace {

constexpr int kFadedAlpha = 153;
constexpr double kTimeBetweenLooks = 1000;

// While one exists its presentation alone changes what the building shows.
class Presented {
 public:
  Presented(AppMapScreen& map, const Discovery& discovery)
      : busy_(map), building(map.Land(discovery.land()).actor[discovery.entry()["name"]]) {
    building["isPresented"] = true;
  }
  ~Presented() {
    if (building) building["isPresented"] = nullptr;
  }

 private:
  const AppMapScreen::Busy busy_;

 public:
  const Actor building;
};

std::string MarkerName(int piece) { return "Worker" + std::to_string(piece); }

// A piece that was just won is kept back for its presentation.
bool ShowsPiece(const Discovery& discovery, int piece) {
  const Value waiting = NextToShow("Piece");
  return discovery.HasPiece(piece) && !(waiting.IsRecord() && waiting[1] == discovery.land() && waiting[2] == piece);
}

void ShowGathered(const Actor& building, const Discovery& discovery) {
  StartScript(building, "FillProgressBar", {discovery.Fill(), discovery.Fill(), 0});
  if (discovery.CanHarvest()) StartScript(building["collectReminder"], "ShowCollectReminder");
  else building["collectReminder"].visible = false;
}

void ShowState(const Actor& building, const Discovery& discovery) {
  const bool isBuilt = discovery.Level() > 0;
  building.ApplyProperties(discovery.entry()[isBuilt ? "finishedProperties" : "unfinishedProperties"]);
  bool showsAllPieces = true;
  for (int piece = 1; piece <= discovery.PieceCount(); ++piece) {
    const bool isShown = !isBuilt && ShowsPiece(discovery, piece);
    building["workers"][MarkerName(piece)].visible = isShown;
    showsAllPieces &= isShown;
  }
  building["discoverIcon"].visible = showsAllPieces;
  building["progressBar"].visible = discovery.Stock() > 0;
  building["upgradeIcon"].visible = discovery.CanUpgrade();
  building["emptySign"].visible = discovery.IsEmpty() && discovery.CanUpgrade();
  building.alpha = discovery.IsEmpty() && !discovery.CanUpgrade() ? kFadedAlpha : 255;
  ShowGathered(building, discovery);
}

// The gems are booked already, so their counters go back first.
void FlashHarvest(const Actor& building, int amount) {
  const Actor bar = building.screen().FindChild("TopBar_SpecialGems");
  int place = 0;
  for (const GemOnBar& gem : kGemsOnBar) {
    const Actor counter = bar[gem.button]["NewMarker"];
    const int total = ThePlayer().Owned(gem.kind);
    counter.score = total - amount;
    const auto script = [=, place = place++] {  // on the counter, which outlasts the building's land
      FindScript("BuildingScoreFlash")
          .Call({building, "+" + std::to_string(amount), gem.color, total, counter, bar, place});
    };
    StartScript(counter, MakeFunction(script));
  }
}

void OfferNextLevel(const Discovery& discovery) {
  ShowDialog("BuyBuildingDialog", {discovery.land()});
  ShowBubbleOnce("Discoveries", "DiscoveryDialog");
}

void Tap(const Actor& building, const Discovery& discovery) {
  if (const int amount = discovery.Harvest()) {
    ShowState(building, discovery);
    FlashHarvest(building, amount);
  } else if (discovery.CanBuild() || discovery.CanUpgrade()) {
    OfferNextLevel(discovery);
  } else if (discovery.Level() == 0) {
    ShowDialog("NotEnoughExplorersDialog", {discovery.land()});
  } else if (discovery.IsEmpty()) {
    ShowDialog("OutOfResourcesDialog", {discovery.land()});
  } else {
    ShowBubble("Discoveries", "DiscoveryBuilt", building);
  }
}

void Build(const LandView& land, const Discovery& discovery) {
  const Value name = discovery.entry()["name"];
  land.actor[name] = Resource("Building");
  const Actor building = land.actor[name];
  building.ApplyProperties(discovery.entry()["basicProperties"]);
  building.position = land.layout.discovery.position;

  const Value tap = MakeFunction([discovery, name](Actor button) {
    while (button.name != name) button = button.parent();
    Tap(button, discovery);
    return true;
  });
  building["OnButtonClick"] = tap;
  building["collectReminder"]["OnButtonClick"] = tap;
  building["upgradeIcon"]["OnButtonClick"] = MakeFunction([discovery] {
    OfferNextLevel(discovery);
    return true;
  });
  for (int piece = 1; piece <= discovery.PieceCount(); ++piece) {
    building["workers"][MarkerName(piece)] = discovery.entry()["workers"][piece][4];
    building["workers"][MarkerName(piece)].ApplyProperties(Table{{"size", {44, 44}}, {"OnButtonClick", tap}});
  }

  StartScript(building, MakeFunction([discovery](Actor self) {
                while (true) {
                  ScriptObject::Current()->Sleep(kTimeBetweenLooks, "default");
                  if (discovery.Stock() > 0 && !self["isPresented"]) ShowGathered(self, discovery);
                }
              }));
}

void ShowNewLevel(AppMapScreen& map, const Discovery& discovery, int harvested) {
  const Presented presented(map, discovery);
  const std::vector<Value> arguments = {presented.building, discovery.Level()};
  presented.building["collectReminder"].visible = false;
  AwaitNoDialog();
  ShowState(presented.building, discovery);
  AwaitScript(map, "Preshow_BuildingUpgradeAnimation", arguments);
  if (harvested > 0) FlashHarvest(presented.building, harvested);
  AwaitScript(map, "Present_BuildingUpgradeAnimation", arguments);
  ShowBubbleOnce("Discoveries", "DiscoveryBuilt", presented.building);
}

}  // namespace

void ShowDiscovery(const LandView& land) {
  const std::optional<Discovery> discovery = Discovery::OfLand(land.layout.land);
  if (!discovery) return;
  const Value name = discovery->entry()["name"];
  if (!land.actor[name]) Build(land, *discovery);
  if (!land.actor[name]["isPresented"]) ShowState(land.actor[name], *discovery);
}

Actor ScrollToDiscovery(AppMapScreen& map, const Discovery& discovery) {
  map.ScrollTo(discovery.land(), LandLayout::Of(discovery.land()).discovery);
  return map.Land(discovery.land()).actor[discovery.entry()["name"]];
}

void PresentPiece(AppMapScreen& map, const Discovery& discovery, int piece) {
  const Presented presented(map, discovery);
  const Actor level = map.Land(discovery.land()).ActorOf(discovery.SpotOfPiece(piece));
  const std::vector<Value> arguments = {presented.building, level, piece, discovery.CanBuild()};
  AwaitScript(map, "Preshow_WorkerFoundAnimation", arguments);
  AwaitScript(map, "Present_WorkerFoundAnimation", arguments);
}

void PresentNewLevel(const Discovery& discovery, int harvested) {
  if (TheMap()) StartScript(TheMap(), MakeFunction([=] { ShowNewLevel(*TheMap(), discovery, harvested); }));
}

// When the dialog has gone, since the level may answer with a bubble that points at it.
void LeadToMissingPiece(const Discovery& discovery) {
  const std::optional<int> piece = discovery.FirstMissingPiece();
  if (!TheMap() || !piece) return;
  StartScript(TheMap(), MakeFunction([spot = discovery.SpotOfPiece(*piece)] {
                const AppMapScreen::Busy busy(*TheMap());
                TheMap()->ScrollTo(spot);
                AwaitNoDialog();
                TheMap()->Tap(spot);
              }));
}

void LeadToUnbuilt(const Discovery& from) {
  std::optional<Discovery> nearest;
  const auto distance = [&](const Discovery& other) { return std::abs(other.land() - from.land()); };
  for (int land = 2; land <= TotalLands(); ++land) {
    const Discovery other = Discovery::OfLand(land).value();
    if (other.Level() == 0 && (!nearest || distance(other) < distance(*nearest))) nearest = other;
  }
  if (TheMap() && nearest) ScrollToDiscovery(*TheMap(), *nearest);
}

/*
 * Builds a discovery's actor once for its land and afterwards only renews what it shows. The state
 * is read from the Discovery each time, while the actor itself keeps two marks: `isPresented`
 * holds back the regular updates, and `isHarvested` holds back taps. Taps on the building and its
 * parts come together in one handler, which decides by the discovery's state whether to harvest,
 * offer a level or explain.
 */
#include "Host/Map/DiscoveryView.h"

#include <algorithm>

#include "Host/Guide/Help.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Road/SpecialGems.h"
#include "Host/Map/Gains.h"
#include "Host/Screen/Showing.h"

namespace {

constexpr int kFadedAlpha = 153;
// In milliseconds, so the bar is renewed about once a second.
constexpr double kTimeBetweenLooks = 1000;

std::string MarkerName(int piece) { return "Worker" + std::to_string(piece); }

// A piece that was just won is kept back for its presentation.
bool ShowsPiece(const Discovery& discovery, int piece) {
  // The waiting record holds the land at 1 and the piece at 2. Only the next one in line is
  // compared.
  const Value waiting = NextToShow("Piece");
  return discovery.HasPiece(piece) && !(waiting.IsRecord() && waiting[1] == discovery.land() && waiting[2] == piece);
}

void ShowGathered(const Actor& building, const Discovery& discovery) {
  StartScript(building, "FillProgressBar", {discovery.Fill(), discovery.Fill(), 0});
  if (discovery.CanHarvest()) StartScript(building["collectReminder"], "ShowCollectReminder");
  else building["collectReminder"].visible = false;
}

void OfferNextLevel(const Actor&, const Discovery& discovery) {
  ShowDialog("BuyBuildingDialog", {discovery.land()});
  ShowBubbleOnce("Discoveries", "DiscoveryDialog");
}

void ShowHarvest(const Actor& building, const Discovery& discovery, int amount) {
  constexpr double kFlightTime = 1000;
  ShowState(building, discovery);
  FlashHarvest(building, amount);
  building["isHarvested"] = true;
  // The mark is cleared by a script on the building, which also ends with it.
  StartScript(building, MakeFunction([](Actor self) {
                ScriptObject::Current()->Sleep(kFlightTime, "default");
                self["isHarvested"] = nullptr;
              }));
}

void Tap(const Actor& building, const Discovery& discovery) {
  // Harvest both collects and answers how much, with 0 when there was nothing. Since it comes
  // first, a building that could be harvested and upgraded is harvested by this tap and offers its
  // upgrade on the next.
  if (const int amount = discovery.Harvest()) {
    ShowHarvest(building, discovery, amount);
  } else if (discovery.CanBuild() || discovery.CanUpgrade()) {
    OfferNextLevel(building, discovery);
  } else if (discovery.Level() == 0) {
    ShowDialog("NotEnoughExplorersDialog", {discovery.land()});
  } else if (discovery.IsEmpty()) {
    ShowDialog("OutOfResourcesDialog", {discovery.land()});
  } else {
    ShowBubble("Discoveries", "DiscoveryBuilt", building);
  }
}

// While the gems of a harvest fly, a tap is the second of two hasty ones.
Value Answer(const Discovery& discovery, void (*answer)(const Actor&, const Discovery&)) {
  // The same handler sits on the building and on parts within it, so it climbs from the clicked
  // actor to the one with the building's name. It must therefore never be given to anything
  // outside the building, where the climb would not meet that name.
  return MakeFunction([=, name = discovery.entry()["name"]](Actor button) {
    while (button.name != name) button = button.parent();
    if (!button["isHarvested"]) answer(button, discovery);
    return true;
  });
}

void Build(const Actor& land, const LandLayout& layout, const Discovery& discovery) {
  const Value name = discovery.entry()["name"];
  land[name] = Resource("Building");
  const Actor building = land[name];
  building.ApplyProperties(discovery.entry()["basicProperties"]);
  // Set after the basic properties, so that the layout decides the place even if they name one
  // too.
  building.position = layout.discovery.position;

  const Value tap = Answer(discovery, Tap);
  building["OnButtonClick"] = tap;
  building["collectReminder"]["OnButtonClick"] = tap;
  // The icon goes straight to the offer, even while there is something to harvest.
  building["upgradeIcon"]["OnButtonClick"] = Answer(discovery, OfferNextLevel);
  for (int piece = 1; piece <= discovery.PieceCount(); ++piece) {
    building["workers"][MarkerName(piece)] = discovery.entry()["workers"][piece][4];
    building["workers"][MarkerName(piece)].ApplyProperties(Table{{"size", {44, 44}}, {"OnButtonClick", tap}});
  }

  // Renews the bar and the reminder between two cards. A building without stock is passed over,
  // and so is one that is being presented.
  StartScript(building, MakeFunction([discovery](Actor self) {
                while (true) {
                  ScriptObject::Current()->Sleep(kTimeBetweenLooks, "default");
                  if (discovery.Stock() > 0 && !self["isPresented"]) ShowGathered(self, discovery);
                }
              }));
}

}  // namespace

void ShowState(const Actor& building, const Discovery& discovery) {
  const bool isBuilt = discovery.Level() > 0;
  building.ApplyProperties(discovery.entry()[isBuilt ? "finishedProperties" : "unfinishedProperties"]);
  bool showsAllPieces = true;
  for (int piece = 1; piece <= discovery.PieceCount(); ++piece) {
    // Markers belong to the unbuilt state alone. With one of three pieces still held back for its
    // presentation, `showsAllPieces` becomes false and the discover icon stays hidden until that
    // piece is shown.
    const bool isShown = !isBuilt && ShowsPiece(discovery, piece);
    building["workers"][MarkerName(piece)].visible = isShown;
    showsAllPieces &= isShown;
  }
  building["discoverIcon"].visible = showsAllPieces;
  building["progressBar"].visible = discovery.Stock() > 0;
  building["upgradeIcon"].visible = discovery.CanUpgrade();
  building["emptySign"].visible = discovery.IsEmpty() && discovery.CanUpgrade();
  // An empty building shows its sign as long as an upgrade can help. With none left it fades
  // instead, to 153 of 255, or 60 percent.
  building.alpha = discovery.IsEmpty() && !discovery.CanUpgrade() ? kFadedAlpha : 255;
  ShowGathered(building, discovery);
}

void FlashHarvest(const Actor& building, int amount) {
  std::vector<Goods> gems;
  // The amount isn't shared out: a harvest of 3 sends three gems of each kind.
  for (const char* kind : kSpecialGems) gems.push_back({kind, amount});
  FlyToBars(building, gems);
}

void ShowDiscovery(const Actor& land, const LandLayout& layout) {
  const std::optional<Discovery> discovery = Discovery::OfLand(layout.land);
  if (!discovery) return;
  const Value name = discovery->entry()["name"];
  if (!land[name]) Build(land, layout, *discovery);
  // Asked again after building, because a presentation may be under way on an actor that already
  // stood there.
  if (!land[name]["isPresented"]) ShowState(land[name], *discovery);
}

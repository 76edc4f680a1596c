// How the map celebrates a piece that was found, and a discovery that was built or upgraded.

#include "App/Scripts/MapScreen/Celebrations.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(MapScreen)

namespace {

Actor MarkerOf(const Actor& building, int piece) { return building["workers"]["Worker" + std::to_string(piece)]; }

Value EntryOf(const Actor& building) {
  for (const Value& entry : GlobalRecord("Buildings").List()) {
    if (entry["name"] == Value(building.name)) return entry;
  }
  throw Error(ToText(building.name) + " is no discovery");
}

// The old look lies over the new one, and fades.
void Unveil(const Actor& building) {
  const Value entry = EntryOf(building);
  building.ApplyProperties(entry["finishedProperties"]);
  building["fakeCopy"] = Table{{"resource", "Actor"}, {"zorder", 100}};
  building["fakeCopy"].ApplyProperties(entry["unfinishedProperties"]);
  FadeOutAndDestroy(building["fakeCopy"], 1000);
  ScriptDelay(1000);
  for (const char* part : {"progressBar", "upgradeIcon"}) Pop(building[part]);
}

}  // namespace

SCRIPT(Preshow_WorkerFoundAnimation, Actor screen, Actor building, Actor level, int piece) {
  MarkerOf(building, piece).visible = false;
  building["upgradeIcon"].visible = building["discoverIcon"].visible = false;
}

// After the last piece the map stays with the discovery.
SCRIPT(Present_WorkerFoundAnimation, Actor screen, Actor building, Actor level, int piece, bool isLast) {
  constexpr double kBars = 100;  // what they cover of the screen's upper and lower edge
  const Actor area = screen.FindChild("ScrollableArea");
  const Point viewBefore = As<Point>(area["scrollPosition"]);
  const bool scrolls = MarkerOf(building, piece).GetGlobalPoint(Center).y < kBars ||
                       building.GetGlobalPoint(MidBottom).y > ScreenSize().y - kBars;
  if (scrolls) FindScript("DelayedScrollToNextSpot").Call({screen, 0, 1000, building});
  FadeIn(MarkerOf(building, piece), 500);
  Pop(building);
  Celebrate(building);
  ScriptDelay(1000);
  if (isLast) Pop(building["discoverIcon"]);
  else if (scrolls) FindScript("AnimateToScrollPosition").Call({area, viewBefore, 1000});
}

SCRIPT(Preshow_BuildingUpgradeAnimation, Actor screen, Actor building, int level) {
  if (level == 1) building["discoverIcon"].visible = building["progressBar"].visible = false;
  if (level != 2) building["upgradeIcon"].visible = false;
}

SCRIPT(Present_BuildingUpgradeAnimation, Actor screen, Actor building, int level) {
  Celebrate(building);
  if (level == 1) Unveil(building);
  else CorrectedPop(building);
  ScriptDelay(1000);  // while the effects fly
}

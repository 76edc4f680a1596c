// The crate of Gifts on Path, which stands at its level, and the button that points to it while it is out of view.

#include "Host/Managers/Events/GiftsOnPath.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Map/LandLayout.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(MapScreen)

namespace {

// On the path, just behind the level.
Point PlaceOfCrate(int level) {
  const int land = LandOfLevel(level);
  return LandPosition(land) + CenterOf(LandLayout::Of(land).RectOf({level})) - Point{0, 46};
}

void PointTo(const Actor& crate) {
  const double y = crate.GetGlobalCenterPoint().y;
  const bool isAway = crate.visible && (y < 0 || y > ScreenSize().y);
  const Value side = isAway ? Value(y < 0 ? "above" : "below") : Value();
  if (crate["side"] == side) return;
  crate["side"] = side;
  const Actor button = crate.screen().FindChild("GoPSpotButton");
  if (isAway) RunScriptWithParams(button, "GoPSpotButtonShow", y < 0);
  else RunScriptWithParams(button, "GoPSpotButtonHide");
}

void FollowEvent(Actor crate) {
  crate.visible = GiftsOnPath::IsOn();
  if (crate.visible) crate.center = PlaceOfCrate(GiftsOnPath::CrateLevel());
  PointTo(crate);
}

}  // namespace

TEMPLATE(PathCrate) {
  return Table{
      {"resource", "AppButton"},
      {"image", "Path_Crate.png"},
      {"maxDimensions", {44, 42}},
      {"layer", 1},
      {"visible", false},
      {"Tick", FollowEvent},
      {"OnButtonClick", OwnClick([](Actor) { ShowDialog("GoPEventLockedDialog"); })},
  };
}

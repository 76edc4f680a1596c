// Zooming a map in steps and keeping it on the screen. The map of the lands only scrolls; these serve any actor with a
// `minScale`, a flag `scrolling` and a child `foreground`.

#include <algorithm>

#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Scaler.h"

MODULE(MapScreen)

namespace {

constexpr double kTime = 200;

double Allowed(const Actor& map, double scale) { return std::min(std::max(scale, map["minScale"].Number()), 1.0); }

// Along one axis: how far it must move to leave no gap at the limits, or to lie in the middle if it has one at both.
double WayToRest(double center, double size, double lowLimit, double highLimit, double middle) {
  const double lowGap = center - size / 2 - lowLimit, highGap = highLimit - center - size / 2;
  if (lowGap > 0 && highGap > 0) return middle - center;
  return lowGap > 0 ? -lowGap : std::max(highGap, 0.0);
}

}  // namespace

SCRIPT(MoveMapToRest, Actor map, Actor screen) {
  constexpr double kNavigationBar = 50;
  if (map["scrolling"] != Value(false)) return;
  const Actor foreground = map.FindChild("foreground");
  const Point center = Point(foreground.center) + map.position, size = Point(foreground.size) * Point(map.extraScale);
  const Point room = screen.size;
  const double border = 30 * map.extraScale.x;
  const Point way{WayToRest(center.x, size.x, border, room.x - border, room.x / 2),
                  WayToRest(center.y, size.y, border, room.y - border - kNavigationBar, room.y / 2)};
  SlideAndWait(map, way + map.position, kTime);
}

SCRIPT(ZoomTo, Actor map, double wanted) {
  const double scale = Allowed(map, wanted);
  ScaleTo(map, Point{scale, scale}, kTime, "wait");
}

SCRIPT(ZoomBy, Actor map, double amount) { Script_ZoomTo(map, map.extraScale.x + amount); }

// Halfway between two steps it stays.
SCRIPT(ZoomSnap, Actor map, double amount) {
  const double scale = Allowed(map, map.extraScale.x + amount), smallest = map["minScale"].Number();
  map.extraScale = {scale, scale};
  double steps[] = {smallest, (smallest + 1) / 2, 1};
  const auto distance = [scale](double step) { return std::abs(step - scale); };
  std::ranges::sort(steps, {}, distance);
  if (distance(steps[0]) < distance(steps[1])) Script_ZoomTo(map, steps[0]);
}

// The ways in which the content of a scrollable area moves by itself, a step with each tick.

#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Geometry.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(ScrollableArea)

namespace {

constexpr double kStepTime = 30;  // milliseconds that a step of an even scroll counts as

double Length(Point point) { return std::hypot(point.x, point.y); }

void ScrollBy(const Actor& area, Point step) {
  area.Call("ScrollByAmount", {step.x, step.y});
  area.Call("RemoveCurrentVelocity");
}

// What is left to scroll, once nobody holds the content any more.
Point WaitForWayLeft(const Actor& area, Point destination) {
  while (area["IsPaused"]) ScriptBreak();
  return destination - As<Point>(area["scrollPosition"]);
}

Point WithoutLockedAxes(const Actor& area, Point way) {
  return {area["horizontalScrollLocked"] ? 0 : way.x, area["verticalScrollLocked"] ? 0 : way.y};
}

// Tells when the content has come no nearer for so long that it must have met its end.
class StuckGuard {
 public:
  bool IsStuck(double left) {
    if (left != before_) count_ = 0;
    else if (++count_ > 10) return true;
    before_ = left;
    return false;
  }

 private:
  double before_ = -1;
  int count_ = 0;
};

// At least a point on every way that is not done yet.
double SpringStep(double left, double fraction) {
  const double step = left * fraction;
  return step == 0 || std::abs(step) >= 1 ? step : std::copysign(1, step);
}

}  // namespace

// After a fling.
SCRIPT(SlowDownToStop, Actor area, double x, double y, double stoppingVelocity, double slowFraction) {
  Point velocity{x, y};
  while (Length(velocity) > stoppingVelocity) {
    velocity = velocity * slowFraction;
    area.Call("ScrollByAmount", {velocity.x, velocity.y});
    ScriptBreak();
  }
}

SCRIPT(AnimateToScrollPosition, Actor area, Point destination, double milliseconds) {
  const Point way = destination - As<Point>(area["scrollPosition"]);
  if (way == Point{}) return;
  const double steps = std::floor(milliseconds / kStepTime);
  const double stepLength = Length(way) / steps;  // endless for a jump
  constexpr double kRoundingError = 1e-6;
  StuckGuard guard;
  for (bool done = false; !done; ScriptBreak()) {
    const Point left = WaitForWayLeft(area, destination);
    if (left.x * way.x < 0 || left.y * way.y < 0) return;  // somebody took it past its destination
    const double distance = Length(WithoutLockedAxes(area, left));
    const bool arrives = distance <= stepLength + kRoundingError;
    if (arrives) area["scrollPosition"] = destination;
    else ScrollBy(area, As<Point>(Point_Normalize(way, stepLength)));
    done = arrives || guard.IsStuck(distance);
  }
}

// The farther away, the faster. A fling goes on until the spring is the faster one.
SCRIPT(SpringToPosition, Actor area, Point destination, double springFraction, double flingX, double flingY,
       double slowFraction) {
  double flingSpeed = Length({flingX, flingY});
  StuckGuard guard;
  for (bool done = As<Point>(area["scrollPosition"]) == destination; !done; ScriptBreak()) {
    const Point left = WithoutLockedAxes(area, WaitForWayLeft(area, destination));
    done = Length(left) <= 1 || guard.IsStuck(Length(left));
    if (Length(left) <= 1) area["scrollPosition"] = destination;
    if (done) continue;
    const Point step{SpringStep(left.x, springFraction), SpringStep(left.y, springFraction)};
    flingSpeed *= slowFraction;
    if (flingSpeed < Length(step)) area.KillTaggedScripts("SlowDownToStop");
    ScrollBy(area, step);
  }
}

TEMPLATE(ScrollableArea) { return Table{{"resource", "Actor"}, {"class", "ScrollableArea"}}; }

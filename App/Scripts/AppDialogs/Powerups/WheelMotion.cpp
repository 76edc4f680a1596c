// How the prize wheel turns and comes to rest, while its bumpers push the pin aside and click.

#include <cmath>

#include "Host/Actor/Actor.h"
#include "Host/Core/Random.h"
#include "Host/Managers/Shop/Wheel.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(AppDialogs)

namespace {

constexpr const char* kSpinSound = "slot_machine_wheel_spin_loop.ogg";

// From the wheel's middle, clockwise from its top.
constexpr Point kBumpers[] = {{0.5, -123}, {87, -88},    {124, 0},       {87, 85.5},
                              {0, 121},    {-86.5, 85.5}, {-122.5, -1.5}, {-86.5, -88.5}};

constexpr Point kPinTip = {10, 27};  // from the point that it hangs on
constexpr double kPinHook = 8;       // that point, from its picture's corner
constexpr double kReach = 16;        // the radii of tip and bumper together

double DegreesOf(const Actor& actor) { return Angle(actor.rotationAngle).degrees; }

Point Turned(Point point, double degrees) {
  const double cosine = std::cos(degrees * M_PI / 180), sine = std::sin(degrees * M_PI / 180);
  return {point.x * cosine - point.y * sine, point.x * sine + point.y * cosine};
}

// Only from the left, where the bumpers come from.
bool Touches(const Actor& pin, double pinDegrees, const Actor& wheel, Point bumper) {
  const Point tip = Turned(kPinTip, pinDegrees) + Point{0, pin.position.y - wheel.center.y + kPinHook};
  const Point way = tip - Turned(bumper, DegreesOf(wheel));
  return way.x > 0 && std::hypot(way.x, way.y) < kReach;
}

// Unless it rests on a bumper it swings back, as far as one lets it.
void MovePin(const Actor& dialog, const Actor& wheel) {
  const Actor pin = dialog["WheelPin"];
  double degrees = DegreesOf(pin);
  int hit = 0;
  bool rests = false;
  for (int number = 1; number <= std::ssize(kBumpers); ++number) {
    const bool touches = Touches(pin, degrees, wheel, kBumpers[number - 1]);
    const bool isNear = !touches && Touches(pin, degrees + 1, wheel, kBumpers[number - 1]);
    if (touches || isNear) hit = number;
    rests |= isNear;
  }
  dialog["PinOnBumper"] = hit > 0;
  if (hit) dialog["BumperHit"] = hit;
  if (rests) return;
  degrees *= 0.8;
  while (hit && Touches(pin, degrees, wheel, kBumpers[hit - 1])) degrees -= 0.5;
  pin.rotationPoint = Value(Point{kPinHook, kPinHook});
  pin.rotationAngle = Degrees(degrees);
  if (!hit || pin["clickedOn"] == Value(hit)) return;
  pin["clickedOn"] = hit;
  PlaySound("Click1.ogg");
}

// Three ticks, of which the last is still.
void Step(const Actor& dialog, const Actor& wheel, double degrees) {
  wheel["wheelSpeed"] = degrees;
  for (int half = 0; half < 2; ++half) {
    wheel.rotationAngle = dialog["WheelBumpers"].rotationAngle = Degrees(DegreesOf(wheel) + degrees / 2);
    MovePin(dialog, wheel);
    ScriptBreak();
  }
  ScriptBreak();
}

int DrawSpeed() { return RandomInteger(16, 20); }

// Slowing down, the wheel turns by half its speed for each step but the last. So their number is drawn among those that
// end well within the slot of the dialog's prize.
int DrawSteps(const Actor& dialog, const Actor& wheel, double speed) {
  constexpr double kFromBorder = 3;
  const Value slot = dialog["prizeSlot"];
  for (;;) {
    const int steps = RandomInteger(25, 75);
    const double end = DegreesOf(wheel) + speed * (steps - 1) / 2;
    const auto isIn = [&](double degrees) { return slot == Value(SlotUnderPin(degrees)); };
    if (!slot || (isIn(end - kFromBorder) && isIn(end + kFromBorder))) return steps;
  }
}

}  // namespace

// It never ends by itself: give it the tag "SpinWheelAnimation", which the stop ends.
SCRIPT(PowerupWheelBeginSpinning, Actor dialog, Actor wheel) {
  LoopSound(kSpinSound);
  for (const int speed = DrawSpeed();;) Step(dialog, wheel, speed);
}

// It stops at the slot that the dialog names in `prizeSlot`, or at any. The angle is left in its `finishDegrees`.
SCRIPT(PowerupWheelBeginStopping, Actor dialog, Actor wheel) {
  PlaySound("slot_machine_bet_01.ogg");
  dialog.KillTaggedScripts("SpinWheelAnimation");
  const double speed = wheel["wheelSpeed"] ? wheel["wheelSpeed"].Number() : DrawSpeed();
  const int steps = DrawSteps(dialog, wheel, speed);
  for (int step = 1; step < steps; ++step) {
    Step(dialog, wheel, speed * (steps - step) / steps);
    ScriptBreak();
  }
  ScriptBreak();
  dialog["finishDegrees"] = DegreesOf(wheel);
  PlaySound("slot_machine_spin_stop_05.ogg");
  StopSound(kSpinSound);
}

SCRIPT(PowerupWheelCancelSpin, Actor dialog) {
  dialog.KillTaggedScripts("SpinWheelAnimation");
  StopSound(kSpinSound);
}

/*
 * Turns actors by bringing each kind of turn down to RotateByAmount, which hands an amount and a
 * duration to the actor. Waiting asks the actor again after every tick, so it needs a running
 * script; a turn without a wait does not.
 */
#include "OrvoEngine/Scripts/Rotator.h"

#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(Rotator)

namespace {

bool WaitIfAsked(const Actor& actor, const Value& wait) {
  if (!IndicatesWaiting(wait)) return false;
  WaitForRotationCompletion(actor);
  return true;
}

}  // namespace

FUNCTION(void, RotateAtSpeed, Actor actor, Angle perSecond, std::optional<double> duration, Value wait) {
  const double milliseconds = duration.value_or(kEndless);
  // 90 degrees a second for 500 milliseconds make 45 degrees.
  RotateByAmount(actor, Degrees(perSecond.degrees * milliseconds / 1000), milliseconds, wait);
}

FUNCTION(void, RotateByAmount, Actor actor, Angle amount, double duration, Value wait) {
  actor.RotateBy(amount, duration);
  WaitIfAsked(actor, wait);
}

FUNCTION(void, RotateTo, Actor actor, Angle end, double duration, Value wait) {
  const Angle now = actor.rotationAngle;
  // The difference is not shortened: from 350 to 10 degrees the amount is -340, not 20.
  RotateByAmount(actor, Degrees(end.degrees - now.degrees), duration, wait);
}

FUNCTION(void, RotateIn, Actor actor, Angle start, double duration, Value wait) {
  actor.visible = true;
  const Angle end = actor.rotationAngle;
  actor.rotationAngle = start;
  RotateTo(actor, end, duration, wait);
}

FUNCTION(void, RotateOut, Actor actor, Angle end, double duration, Value wait) {
  const Angle before = actor.rotationAngle;
  // Started without the wait, because the answer of the wait below decides whether the actor is
  // hidden and its angle restored.
  RotateTo(actor, end, duration);
  if (!WaitIfAsked(actor, wait)) return;
  actor.rotationAngle = before;
  actor.visible = false;
}

FUNCTION(bool, IsRotating, Actor actor) { return actor.IsRotating(); }

FUNCTION(void, WaitForRotationCompletion, Actor actor) {
  while (IsRotating(actor)) ScriptBreak();
}

// The idle motion of dialogs' buttons and figures: they swell with each beat and lean to the other side with every
// second.

#include "Host/Actor/Actor.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(AppDialogs)

namespace {

constexpr int kForEver = INT_MAX;

void Groove(const Actor& actor, Point rest, Point swell, int beats) {
  actor.scalingPoint = actor.rotationPoint = Value(Point{50, 118});
  for (int beat = 0; beat < beats; ++beat) {
    if (beat % 2 == 0) RotateByAmount(actor, Degrees(beat == 0 ? -1 : beat % 4 == 0 ? -2 : 2), 100, "wait");
    actor.extraScale = rest;
    ScaleTo(actor, swell, 200, "wait");
    ScaleTo(actor, rest, 200, "wait");
    ScriptDelay(0, "DialogTimers");
  }
}

}  // namespace

SCRIPT(DialogButtonGrooveHelper, Actor actor, Point rest, Point swell) { Groove(actor, rest, swell, kForEver); }

SCRIPT(DialogButtonGroove, Actor actor) {
  if (!RunsTwice(actor, "DialogButtonGroove")) Groove(actor, {1, 1}, {1, 1.025}, kForEver);
}

SCRIPT(DialogButtonGrooveRelative, Actor actor) {
  const Point rest = actor.extraScale;
  if (!RunsTwice(actor, "DialogButtonGrooveRelative")) Groove(actor, rest, rest * Point{1, 1.025}, kForEver);
}

SCRIPT(WelcomePackButtonGroove, Actor actor) {
  Groove(actor, {1, 1}, {1, 1.025}, 3);
  actor.rotationAngle = Degrees(0);
}

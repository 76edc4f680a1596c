/*
 * Moves an actor in a loop of beats, each made of two scalings of 200 ms, and tilts it on the even
 * beats.
 */
#include "App/Scripts/Look/Groove.h"

#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

void Groove(const Actor& actor, const Dance& dance) {
  actor.scalingPoint = actor.rotationPoint = Value(Point{50, 118});
  // The first turn is half a lean: with 2 degrees the turns are -1, +2, -2, so the actor stands at
  // -1, 1, -1.
  double lean = -dance.lean / 2;  // from the middle
  for (int beat = 0; beat < dance.beats; ++beat) {
    if (beat % 2 == 0) {
      RotateByAmount(actor, Degrees(lean), 100, "wait");
      lean = lean < 0 ? dance.lean : -dance.lean;
    }
    actor.extraScale = dance.rest;
    for (const Point scale : {dance.swell, dance.rest}) {
      ScaleTo(actor, scale, 200);
      ScriptDelay(200, dance.timers);
    }
    ScriptDelay(0, dance.timers);
  }
}

// Signs and buttons wiggle to draw the eye.

#include "App/Scripts/Menu/MenuParts.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Random.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Script.h"

// Rocks an actor, pauses and starts over until the script is killed. A loop that RunsTwice reports
// as a second one returns at once. StopWiggling ends the loops tagged WiggleLoop and sets the
// angle back to 0, since a kill may come in the middle of a swing.
MODULE(MenuScreen)

namespace {

void Wiggle(const Actor& actor, double degrees) {
  // The parts add up to 0: 10 degrees gives -10, 15, -7.5, 5 and -2.5.
  for (const double part : {-1.0, 1.5, -0.75, 0.5, -0.25}) RotateByAmount(actor, Degrees(part * degrees), 50, "wait");
  actor.rotationAngle = Degrees(0);
}

}  // namespace

SCRIPT(WiggleLoop, Actor actor) {
  if (RunsTwice(actor, "WiggleLoop")) return;
  const int degrees = RandomInteger(5, 10) * (RandomInteger(0, 1) ? 1 : -1);
  for (;;) {
    ScriptDelay(4000);
    Wiggle(actor, degrees);
  }
}

SCRIPT(QuickWiggleLoop, Actor actor) {
  if (RunsTwice(actor, "NoDelayWiggleLoop")) return;
  ScriptDelay(1000);
  for (;;) {
    Wiggle(actor, 10);
    ScriptDelay(3000);
  }
}

SCRIPT(DelayedWiggleLoop, Actor actor) {
  menu::StopWiggling(actor);
  ScriptDelay(6000);
  actor.AddScript("WiggleLoop", "WiggleLoop");
}

void menu::StopWiggling(const Actor& actor) {
  actor.KillTaggedScripts("WiggleLoop");
  actor.rotationAngle = Degrees(0);
}

SCRIPT(KillDelayedWiggleLoop, Actor actor) { menu::StopWiggling(actor); }

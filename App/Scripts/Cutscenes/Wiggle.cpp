// A short shake, which the board gives to vines as they grow.

#include "Host/Core/Random.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Rotator.h"

MODULE(Cutscenes)

SCRIPT(Wiggle, Actor actor) {
  const int amount = RandomInteger(10, 20);
  const int degrees = RandomInteger(0, 1) ? amount : -amount;
  for (const double share : {-1.0, 1.5, -0.75, 0.5, -0.25}) RotateByAmount(actor, Degrees(share * degrees), 50, "wait");
  actor.rotationAngle = Degrees(0);
}

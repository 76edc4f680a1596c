// Turning actors. A turn waits for its end only when `wait` is true or "wait". Without a duration RotateAtSpeed
// never ends.
#pragma once

#include "Host/Actor/Actor.h"
#include "Host/Actor/Angle.h"

void RotateAtSpeed(Actor actor, Angle perSecond, std::optional<double> duration = {}, Value wait = {});
void RotateByAmount(Actor actor, Angle amount, double duration, Value wait = {});
void RotateTo(Actor actor, Angle end, double duration, Value wait = {});
void RotateIn(Actor actor, Angle start, double duration, Value wait = {});  // shows it, from there to its angle
void RotateOut(Actor actor, Angle end, double duration, Value wait = {});   // after the wait hidden, at its old angle

bool IsRotating(Actor actor);
void WaitForRotationCompletion(Actor actor);

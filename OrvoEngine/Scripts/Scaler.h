// Growing, shrinking and popping actors. A pop grows an actor a little past its size and settles it again, the
// game's gesture for drawing the eye to something.
//
// A scaling waits only when `wait` is true or "wait"; a pop always waits. The waits sleep on the timer group
// "DialogTimers", so they go on while gameplay is paused. Scales are pairs or points of factors per axis.
#pragma once

#include "Host/Actor/Actor.h"

void ScaleAtVelocity(Actor actor, Value perSecond, std::optional<double> duration = {}, Value wait = {});
void ScaleByAmount(Actor actor, Value amount, double duration, Value wait = {});
void ScaleTo(Actor actor, Value end, double duration, Value wait = {});
void ScaleIn(Actor actor, Value start, double duration, Value wait = {});  // shows it, from there to its scale
void ScaleOut(Actor actor, Value end, double duration, Value wait = {});   // after the wait hidden, at its old scale

// The adjustments may hold `expandTo`, `expandTime`, `shrinkTime` and, for the first two, `finalScale`. PopTo makes
// them: out to that scale and back, in so many milliseconds each.
Value PopTo(Point scale, double out, double back);
void Pop(Actor actor, Value adjustments = {});           // shows it; ends at its full size
void CorrectedPop(Actor actor, Value adjustments = {});  // the same, but leaves its visibility
void PopKeepScale(Actor actor, Value adjustments = {});  // ends at the scale that it had
void PopIn(Actor actor, Value adjustments = {});         // from nothing
void PopOut(Actor actor, Value adjustments = {});        // to nothing, then hidden

bool IsScaling(Actor actor);
void WaitForScalingCompletion(Actor actor);
void StopScaling(Actor actor);
bool NearlyEqual(double a, double b);

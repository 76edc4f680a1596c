// Fading, sliding and finding actors, and places on the screen.
//
// The fades start and return. The slides must run inside a script and wait for their end when given "wait";
// they sleep on the timer group "DialogTimers", so dialogs also slide while gameplay is paused.
#pragma once

#include "Host/Actor/Actor.h"

void FadeIn(Value target, Value time);  // with the children
void FadeInNoChildren(Value target, Value time);
void FadeOut(Value target, Value time);
void FadeOutNoChildren(Value target, Value time);
void FadeOutAndDestroy(Value target, Value time);
void StopFade(Value target);

// From just outside the screen, at its "top", "bottom", "left" or "right", to where the actor stands.
void SlideOn(Value target, Value time, Value direction, Value wait = {}, Value offset = {});
void SlideOnAtSpeed(Value target, Value pixelsPerSecond, Value direction, Value wait = {});
// Out of the screen. After the wait the actor is hidden and back in its place.
void SlideOff(Value target, Value time, Value direction, Value wait = {});
void SlideFrom(Value target, Value start, Value time, Value wait = {});
void SlideAtSpeed(Value target, Value destination, Value pixelsPerSecond);  // never waits
void SlideAndWait(Value target, Value destination, Value time);            // always waits
void WaitForSlideToFinish(Value actorOrList);

// The child of that name of an actor, or of the current screen; logged either way.
Actor FindActor(Value name, Value actorToSearch = {}, Value recursive = {});

// A place on the screen from its description: a record with `alignmentTarget` (an actor, the name of a visible one,
// or {tag = ...}), `alignmentPoint`, `offset`, or just `position`. Nothing and a message when the target is missing.
Results GetGlobalAlignmentPoint(Value alignmentParams);

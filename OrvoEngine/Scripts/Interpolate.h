// Changing a value over time, one step per tick: straight, or eased in and out. Each returns only when the value
// has arrived, so it runs inside a script; "Interpolate" and its kin can also be attached to an actor by name.
#pragma once

#include "Host/Actor/Actor.h"

// (actor, property name, target, milliseconds) or (getter, setter, target, milliseconds). Numbers, points and
// other records of numbers can change.
void Interpolate(Value actorOrGetter, Value propertyOrSetter, Value target, double milliseconds);
void QuadraticInterpolate(Value actorOrGetter, Value propertyOrSetter, Value target, double milliseconds);

// Moves one alignment point of an actor to a place on the screen.
void InterpolateGlobalPoint(Actor actor, Value alignment, Value target, double milliseconds);
void QuadraticInterpolateGlobalPoint(Actor actor, Value alignment, Value target, double milliseconds);

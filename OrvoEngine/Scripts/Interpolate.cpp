/*
 * Moves a value towards its target step by step and gives way to other work between the steps.
 * Every entry point wraps the value in a getter and a setter and hands them to Run with a straight
 * or an eased curve. Run reads the start once, brings the target into the same form, and throws
 * when the two cannot be mixed. The script versions just forward to the functions of the same
 * name.
 */
#include "OrvoEngine/Scripts/Interpolate.h"

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Geometry.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(Interpolate)

namespace {

struct Access {
  std::function<Value()> get;
  std::function<void(const Value&)> set;
};

// How far a curve has come at a part of its time, both from 0 to 1.
using Curve = double (*)(double);
double Straight(double part) { return part; }
// Two parabolas that meet at the middle: 0.25 gives 0.125, 0.5 gives 0.5 and 0.75 gives 0.875.
double Eased(double part) { return part < 0.5 ? 2 * part * part : 1 - 2 * (1 - part) * (1 - part); }

Access AccessTo(const Value& first, const Value& second) {
  if (first.IsObject() && second.IsText()) {
    // The lambdas keep their own copies of both values, so they do not depend on the references
    // passed in.
    return {[=] { return first[second]; }, [=](const Value& value) { first.Set(second, value); }};
  }
  if (first.IsFunction() && second.IsFunction()) {
    return {[first] { return first.Call({}); }, [second](const Value& value) { second.Call({value}); }};
  }
  throw Error(
      "An invalid set of params were passed into Interpolate(): "
      "it was unable to figure out how to get and/or set the value in question.");
}

Access AccessToGlobalPoint(const Actor& actor, const Value& alignment) {
  return {[=] { return Value(actor.GetGlobalPoint(alignment)); },
          [=](const Value& point) { actor.SetGlobalPoint(alignment, As<Point>(point)); }};
}

// The target in the form of the current value: points are written as pairs or with x and y.
Value InFormOf(const Value& current, const Value& target) {
  // Without this a pair as target would fail AreAlike against a value with x and y, since their
  // keys differ.
  if (!IsPoint(current) || !IsPoint(target)) return target;
  const Point point = As<Point>(target);
  return current.AsRecord().Length() == 2 ? Value(List{point.x, point.y}) : Value(point);
}

// Two numbers, or two records with numbers under the same keys.
bool AreAlike(const Value& a, const Value& b) {
  if (!a.IsRecord() || !b.IsRecord()) return a.IsNumber() && b.IsNumber();
  for (const auto& [key, value] : a.AsRecord().Entries()) {
    if (!value.IsNumber() || !b[key].IsNumber()) return false;
  }
  // The loop finds keys of a that b lacks; comparing the counts finds keys that b has on top.
  return a.AsRecord().Count() == b.AsRecord().Count();
}

Value Between(const Value& source, const Value& target, double part) {
  // From 10 to 30 at part 0.25 this gives 15.
  if (target.IsNumber()) return source.Number() + (target.Number() - source.Number()) * part;
  // A fresh record for each step leaves the source untouched, which later steps start from again.
  const Value between = new Record;
  for (const Record::Entry& entry : source.AsRecord().Entries()) {
    between.Set(entry.key, entry.value.Number() + (target[entry.key].Number() - entry.value.Number()) * part);
  }
  return between;
}

void Run(const Access& access, Value target, double milliseconds, Curve curve) {
  // Read once, before the first step, so each step is mixed from the start and rounding does not
  // add up. Whatever else writes the value meanwhile is overwritten by the next step.
  const Value source = access.get();
  target = InFormOf(source, target);
  if (!target.IsNumber() && !target.IsRecord()) {
    throw Error(std::string("Interpolate() can't change a value to one of type ") + KindName(target));
  }
  if (!AreAlike(source, target)) {
    throw Error("Interpolate() can't change " + Literal(source) + " to " + Literal(target));
  }
  const double start = Clock::Milliseconds();
  // A duration of 0 skips both the break and the loop, and the target is set at once.
  if (milliseconds > 0) ScriptBreak();
  // The part comes from the clock, not from a count of steps, so slow ticks make larger steps and
  // not a longer run: 200 of 1000 milliseconds is part 0.2.
  for (double elapsed; (elapsed = Clock::Milliseconds() - start) < milliseconds; ScriptBreak()) {
    access.set(Between(source, target, curve(elapsed / milliseconds)));
  }
  // The loop stops before part 1 is reached, so the exact target is written here.
  access.set(target);
}

}  // namespace

void Interpolate(Value first, Value second, Value target, double milliseconds) {
  Run(AccessTo(first, second), target, milliseconds, Straight);
}

void QuadraticInterpolate(Value first, Value second, Value target, double milliseconds) {
  Run(AccessTo(first, second), target, milliseconds, Eased);
}

void InterpolateGlobalPoint(Actor actor, Value alignment, Value target, double milliseconds) {
  Run(AccessToGlobalPoint(actor, alignment), target, milliseconds, Straight);
}

void QuadraticInterpolateGlobalPoint(Actor actor, Value alignment, Value target, double milliseconds) {
  Run(AccessToGlobalPoint(actor, alignment), target, milliseconds, Eased);
}

SCRIPT(Interpolate, Value first, Value second, Value target, double milliseconds) {
  Interpolate(first, second, target, milliseconds);
}

SCRIPT(QuadraticInterpolate, Value first, Value second, Value target, double milliseconds) {
  QuadraticInterpolate(first, second, target, milliseconds);
}

SCRIPT(InterpolateGlobalPoint, Actor actor, Value alignment, Value target, double milliseconds) {
  InterpolateGlobalPoint(actor, alignment, target, milliseconds);
}

SCRIPT(QuadraticInterpolateGlobalPoint, Actor actor, Value alignment, Value target, double milliseconds) {
  QuadraticInterpolateGlobalPoint(actor, alignment, target, milliseconds);
}

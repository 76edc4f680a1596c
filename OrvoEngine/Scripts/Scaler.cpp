/*
 * Animates an actor's extraScale by bringing each scaling down to ScaleByAmount, and builds pops
 * from two scalings in a row. The waits of scalings and pops sleep for the given duration instead
 * of watching the actor; only WaitForScalingCompletion asks it tick by tick. Both need a running
 * script. PopSteps merges a caller's adjustments with the defaults of the pop, and its Run leaves
 * the actor at the final scale even when the script is killed halfway.
 */
#include "OrvoEngine/Scripts/Scaler.h"

#include <cmath>

#include "Host/Core/Log.h"
#include "Host/Script/ScriptObject.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Geometry.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(Scaler)

namespace {

// The result tells whether it slept, which ScaleOut needs to know before it restores anything.
bool SleepIfAsked(const Value& wait, double milliseconds) {
  if (!IndicatesWaiting(wait)) return false;
  ScriptDelay(milliseconds, "DialogTimers");
  return true;
}

// What a pop does when its adjustments say nothing else.
struct PopSteps {
  // Inside the initializers expandTime and shrinkTime mean the parameters, so each pop's own times
  // serve as defaults for the members of the same name.
  PopSteps(const Value& adjustments, double expandTime, double shrinkTime)
      : expandTo(As<Point>(GetParam(adjustments, "expandTo", List{1.2, 1.2}))),
        finalScale(As<Point>(GetParam(adjustments, "finalScale", List{1, 1}))),
        expandTime(GetParam(adjustments, "expandTime", expandTime).Number()),
        shrinkTime(GetParam(adjustments, "shrinkTime", shrinkTime).Number()) {}

  void Run(const Actor& actor, Point largest, Point last) const {
    try {
      ScaleTo(actor, largest, expandTime, "wait");
      ScaleTo(actor, last, shrinkTime, "wait");
    } catch (const ScriptKilled&) {
      // The actor may be gone by the time the kill arrives, hence the check. The kill is thrown on
      // so that the script still ends.
      if (actor) actor.extraScale = last;  // the next pop would take the scale halfway for its own
      throw;
    }
  }

  Point expandTo, finalScale;
  double expandTime, shrinkTime;
};

// Pop and CorrectedPop end at finalScale whatever the scale was before: an actor at 2 would be
// left at the default 1.
void WarnOfScale(const char* function, const Actor& actor) {
  const Point scale = actor.extraScale;
  if (NearlyEqual(scale.x, 1) && NearlyEqual(scale.y, 1)) return;
  LogLine(std::string("Warning: ") + function + " called on actor " + ToText(actor.name) + " with extraScale of " +
          NumberText(scale.x) + "," + NumberText(scale.y) + ". Use PopKeepScale instead.");
}

}  // namespace

FUNCTION(void, ScaleAtVelocity, Actor actor, Value perSecond, std::optional<double> duration, Value wait) {
  const double milliseconds = duration.value_or(kEndless);
  // A speed of 0.5 a second over 2000 milliseconds gives an amount of 1 on each axis.
  ScaleByAmount(actor, As<Point>(perSecond) * (milliseconds / 1000), milliseconds, wait);
}

FUNCTION(void, ScaleByAmount, Actor actor, Value amount, double duration, Value wait) {
  actor.ScaleBy(As<Point>(amount), duration);
  SleepIfAsked(wait, duration);
}

FUNCTION(void, ScaleTo, Actor actor, Value end, double duration, Value wait) {
  // Turns an absolute end into a difference from the scale of this moment: from 1 to 1.2 the
  // amount is 0.2.
  ScaleByAmount(actor, As<Point>(PointF_New(end)) - actor.extraScale, duration, wait);
}

FUNCTION(void, ScaleIn, Actor actor, Value start, double duration, Value wait) {
  actor.visible = true;
  const Point end = actor.extraScale;
  actor.extraScale = As<Point>(start);
  ScaleTo(actor, end, duration, wait);
}

FUNCTION(void, ScaleOut, Actor actor, Value end, double duration, Value wait) {
  const Point before = actor.extraScale;
  ScaleTo(actor, end, duration);
  // Without a wait the actor stays visible and keeps the scale that it shrinks or grows to.
  if (!SleepIfAsked(wait, duration)) return;
  actor.extraScale = before;
  actor.visible = false;
}

Value PopTo(Point scale, double out, double back) {
  return Table{{"expandTo", scale}, {"expandTime", out}, {"shrinkTime", back}};
}

FUNCTION(void, PopIn, Actor actor, Value adjustments) {
  const PopSteps steps(adjustments, 250, 100);
  actor.visible = true;
  actor.extraScale = {0, 0};
  // Ends at 1 whatever `finalScale` says; by default it grows from 0 to 1.2 in 250 milliseconds
  // and settles in 100.
  steps.Run(actor, steps.expandTo, {1, 1});
}

FUNCTION(void, PopOut, Actor actor, Value adjustments) {
  // The times are the reverse of the other pops': a short swell, then a longer way down to
  // nothing.
  const PopSteps steps(adjustments, 100, 250);
  const Point before = actor.extraScale;
  ScaleTo(actor, steps.expandTo, steps.expandTime, "wait");
  ScaleTo(actor, Point{0, 0}, steps.shrinkTime, "wait");
  actor.visible = false;
  actor.extraScale = before;
}

FUNCTION(void, Pop, Actor actor, Value adjustments) {
  WarnOfScale("Pop", actor);
  const PopSteps steps(adjustments, 250, 100);
  actor.visible = true;
  steps.Run(actor, steps.expandTo, steps.finalScale);
}

FUNCTION(void, CorrectedPop, Actor actor, Value adjustments) {
  WarnOfScale("CorrectPop", actor);
  const PopSteps steps(adjustments, 250, 100);
  steps.Run(actor, steps.expandTo, steps.finalScale);
}

FUNCTION(void, PopKeepScale, Actor actor, Value adjustments) {
  const PopSteps steps(adjustments, 250, 100);
  // A scaling still under way would make `before` a value from its middle, and the actor would be
  // left at it.
  WaitForScalingCompletion(actor);
  const Point before = actor.extraScale;
  // Here `expandTo` is a factor on the present scale: an actor at 2 goes to 2.4 by default and
  // back to 2. `finalScale` is not used.
  steps.Run(actor, before * steps.expandTo, before);
}

FUNCTION(bool, IsScaling, Actor actor) { return actor.IsScaling(); }

FUNCTION(void, WaitForScalingCompletion, Actor actor) {
  while (IsScaling(actor)) ScriptBreak();
}

FUNCTION(void, StopScaling, Actor actor) { actor.StopScaling(); }

// 1.00005 counts as 1, while 1.001 does not.
FUNCTION(bool, NearlyEqual, double a, double b) { return std::abs(a - b) < 0.0001; }

/*
 * Script functions that fade, slide and find actors. They check their arguments first, so that a
 * nil is reported with the names of the function and the argument, and then leave the movement to
 * the actor's own methods. SlideOn and SlideOnAtSpeed work out a start outside the screen and hand
 * over to SlideFrom; waiting is a script delay as long as the slide. GetGlobalAlignmentPoint turns
 * a description into a point, and a target that can't be found comes back as a message instead of
 * an error.
 */
#include "OrvoEngine/Scripts/Actor.h"

#include "Host/Core/Error.h"
#include "Host/Core/Log.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(Actor)

TEMPLATE(Actor) { return Table{{"resource", "Object"}, {"class", "Actor"}}; }

namespace {

// Only nil is caught here; a value of another wrong kind passes.
void Require(const char* function, const char* argument, const Value& value) {
  if (value.IsNone()) throw Error(std::string(function) + "() was passed a nil `" + argument + "`.");
}

// The milliseconds of a fade.
double FadeTime(const char* function, const Value& target, const Value& time, bool namesKind = false) {
  Require(function, "target", target);
  Require(function, "time", time);
  if (!time.IsNumber()) {
    throw Error(std::string(function) + "() was passed a non int `time`." + (namesKind ? KindName(time) : ""));
  }
  return time.Number();
}

// The actor's place when it stands just outside the screen. In a dialog that is beyond the dialog's own edge.
Point OutsidePosition(const Actor& actor, const Value& direction) {
  const Actor root = actor.GetTreeRoot(), screen = actor.screen();
  Point first, last = root.size;
  // Positions count from the parent, so inside a dialog the screen's corners are converted to the
  // parent's coordinates. If the parent's origin lies at (100, 50), unscaled, a screen of 800 by
  // 600 reaches from (-100, -50) to (700, 550).
  if (root.object().IsDialog() && root != actor && screen) {
    first = actor.parent().GlobalToLocalCoord({0, 0});
    last = actor.parent().GlobalToLocalCoord(screen.size);
  } else if (root == actor && screen) {
    // The root's size is here the actor's own, which would carry it only as far as its own height
    // or width.
    last = screen.size;
  }
  // Only the axis of the direction changes. With an upper edge of 0 and a height of 80, "top"
  // gives y = -80. An unknown direction leaves the actor where it is.
  Point position = actor.position;
  if (direction == "bottom") position.y = last.y;
  if (direction == "top") position.y = first.y - actor.height;
  if (direction == "left") position.x = first.x - actor.width;
  if (direction == "right") position.x = last.x;
  return position;
}

// In milliseconds: 300 across and 400 down are 500 pixels, which at 250 a second take 2000. The
// speed is the divisor and must not be 0.
double TravelTime(Point from, Point to, double pixelsPerSecond) {
  return std::hypot(to.x - from.x, to.y - from.y) / pixelsPerSecond * 1000;
}

// Anything but the text "wait", nil included, means no waiting. The result tells SlideOff whether
// the slide's time has passed.
bool SleepIfAsked(const Value& wait, double milliseconds) {
  if (wait != "wait") return false;
  ScriptDelay(milliseconds, "DialogTimers");
  return true;
}

}  // namespace

// Fades

FUNCTION(void, FadeIn, Value target, Value time) {
  const double milliseconds = FadeTime("FadeIn", target, time, true);
  Actor(target).FadeIn(milliseconds, true);
}

FUNCTION(void, FadeInNoChildren, Value target, Value time) {
  const double milliseconds = FadeTime("FadeInNoChildren", target, time);
  Actor(target).FadeIn(milliseconds, false);
}

FUNCTION(void, FadeOut, Value target, Value time) {
  const double milliseconds = FadeTime("FadeOut", target, time, true);
  // The flags say whether the actor is destroyed at the end, and whether its children fade along.
  Actor(target).FadeOut(milliseconds, false, true);
}

FUNCTION(void, FadeOutNoChildren, Value target, Value time) {
  const double milliseconds = FadeTime("FadeOutNoChildren", target, time);
  Actor(target).FadeOut(milliseconds, false, false);
}

FUNCTION(void, FadeOutAndDestroy, Value target, Value time) {
  const double milliseconds = FadeTime("FadeOutAndDestroy", target, time);
  Actor(target).FadeOut(milliseconds, true, true);
}

FUNCTION(void, StopFade, Value target) {
  Require("StopFade", "target", target);
  Actor(target).StopFade();
}

// Slides

FUNCTION(void, SlideFrom, Value target, Value start, Value time, Value wait) {
  RequireScript("SlideFrom");
  Require("SlideFrom", "target", target);
  Require("SlideFrom", "time", time);
  const Actor actor = target;
  // The present place is the goal, so it must be read before the actor is put at the start.
  const Point home = actor.position;
  actor.position = As<Point>(start);
  // An actor that SlideOff has hidden after its wait is seen again.
  actor.visible = true;
  actor.SlideTo(home, time.Number());
  SleepIfAsked(wait, time.Number());
}

FUNCTION(void, SlideOn, Value target, Value time, Value direction, Value wait, Value offset) {
  RequireScript("SlideOn");
  Require("SlideOn", "target", target);
  Require("SlideOn", "time", time);
  Require("SlideOn", "direction", direction);
  // The offset moves the start and not the goal: with the right edge at 800, an offset of (50, 0)
  // starts the slide at x = 850.
  const Point start = OutsidePosition(target, direction) + (offset.IsNone() ? Point{} : As<Point>(offset));
  SlideFrom(target, start, time, wait);
}

FUNCTION(void, SlideOnAtSpeed, Value target, Value pixelsPerSecond, Value direction, Value wait) {
  RequireScript("SlideOnAtSpeed");
  Require("SlideOnAtSpeed", "target", target);
  Require("SlideOnAtSpeed", "pixelsPerSecond", pixelsPerSecond);
  Require("SlideOnAtSpeed", "direction", direction);
  const Point start = OutsidePosition(target, direction);
  // The distance is measured before SlideFrom moves the actor to the start; afterwards it would be
  // 0.
  SlideFrom(target, start, TravelTime(start, Actor(target).position, pixelsPerSecond.Number()), wait);
}

FUNCTION(void, SlideOff, Value target, Value time, Value direction, Value wait) {
  RequireScript("SlideOff");
  Require("SlideOff", "target", target);
  Require("SlideOff", "time", time);
  Require("SlideOff", "direction", direction);
  const Actor actor = target;
  const Point home = actor.position;
  actor.SlideTo(OutsidePosition(actor, direction), time.Number());
  // Without the wait the slide is still under way here, so the actor must be left alone and stays
  // visible outside. After it, the actor is hidden and put back, so that a later SlideOn finds its
  // goal again.
  if (!SleepIfAsked(wait, time.Number())) return;
  actor.visible = false;
  actor.position = home;
}

FUNCTION(void, SlideAtSpeed, Value target, Value destination, Value pixelsPerSecond) {
  RequireScript("SlideAtSpeed");
  Require("SlideAtSpeed", "target", target);
  Require("SlideAtSpeed", "destination", destination);
  Require("SlideAtSpeed", "pixelsPerSecond", pixelsPerSecond);
  const Point there = As<Point>(destination);
  Actor(target).SlideTo(there, TravelTime(Actor(target).position, there, pixelsPerSecond.Number()));
}

// The function above as a script, which meets its demand to run inside one.
SCRIPT(SlideAtSpeed, Actor target, Value destination, Value pixelsPerSecond) {
  SlideAtSpeed(target, destination, pixelsPerSecond);
}

FUNCTION(void, SlideAndWait, Value target, Value destination, Value time) {
  RequireScript("SlideAndWait");
  Require("SlideAndWait", "target", target);
  Require("SlideAndWait", "destination", destination);
  Require("SlideAndWait", "time", time);
  const Actor actor = target;
  actor.SlideTo(As<Point>(destination), time.Number());
  // One tick more than the slide takes. The loop then waits for a slide that is still not over,
  // such as one started anew in the meantime.
  ScriptDelay(time.Number() + TICK_INTERVAL, "DialogTimers");
  while (actor.IsSliding()) ScriptBreak();
}

FUNCTION(void, WaitForSlideToFinish, Value actorOrList) {
  if (!actorOrList.IsObject() && !actorOrList.IsRecord()) throw Error("`target` is neither an Actor nor a table.");
  std::vector<Value> sliding = actorOrList.IsObject() ? std::vector{actorOrList} : actorOrList.AsRecord().List();
  for (;; ScriptBreak()) {
    // Looked at before the first break, so an empty list, or one where nothing slides, returns at
    // once. An actor that has dropped out isn't waited for again if it starts another slide.
    std::erase_if(sliding, [](const Value& actor) { return !Actor(actor).IsSliding(); });
    if (sliding.empty()) return;
  }
}

// Finding

FUNCTION(Actor, FindActor, Value name, Value actorToSearch, Value recursive) {
  const Actor searched = actorToSearch.IsNone() ? Actor(CurrentScreenObject()) : Actor(actorToSearch);
  // Only an explicit false keeps the search from going deeper; nil counts as true.
  const Actor found = searched.FindChild(name, recursive != Value(false));
  const std::string where = ToText(searched.name);
  LogLine(found ? ToText(found.name) + " found in " + where : "Failed to find " + ToText(name) + " in " + where);
  return found;
}

namespace {

// The actor that a target describes, or a message.
Results FindTarget(const Value& target, bool limitToVisible) {
  const std::string message = "alignmentTarget not found; ";
  if (!CurrentScreenObject()) return {{}, message + "no screen is shown"};
  ScreenObject& screen = *CurrentScreenObject();
  // A tag goes before a name: if it finds nothing, `visibleChild` is not tried.
  if (const Value tag = target["tag"]; tag.IsText()) {
    if (ActorObject* found = screen.FindTagged(tag, limitToVisible)) return {found, {}};
    return {{}, message + "specified tag = '" + tag.String() + "'"};
  }
  if (const Value name = target["visibleChild"]; name.IsText()) {
    // Visible ones only, whatever `limitToVisible` says; that flag matters for tags alone.
    if (ActorObject* found = screen.FindChild(name, true, /*onlyVisible=*/true)) return {found, {}};
    return {{}, message + "specified visibleChild = '" + name.String() + "'"};
  }
  return {{}, message + "alignmentTarget was specified without search parameters"};
}

}  // namespace

FUNCTION(Actor, TagManager_RetrieveActor, Value tag, Actor screen, bool limitToVisible) {
  return screen.object().FindTagged(tag, limitToVisible);
}

FUNCTION(Results, GetGlobalAlignmentPoint, Value alignmentParams) {
  const Value params = alignmentParams.IsNone() ? Value(Table{}) : alignmentParams;
  const Value alignmentPoint = params["alignmentPoint"].IsNone() ? Value(Center) : params["alignmentPoint"];
  const Point offset = params["offset"].IsNone() ? Point{} : As<Point>(params["offset"]);
  Value target = params["alignmentTarget"];
  // A bare name is short for {visibleChild = name}, so both forms take the same way through
  // FindTarget.
  if (target.IsText()) target = Table{{"visibleChild", target}};
  if (target.IsRecord()) {
    const Results found = FindTarget(target, params["limitToVisible"] != Value(false));
    if (found.first.IsNone()) return found;
    target = found.first;
  }
  // With a target, `position` is ignored; the alignment point is taken on the target's rectangle,
  // and the offset is added last.
  if (target.IsObject()) return {AlignablePoint_GetPoint(alignmentPoint, Actor(target).GlobalRect()) + offset, {}};
  if (!target.IsNone()) {
    throw Error(std::string("function was passed an invalid alignmentTarget (of type, \"") + KindName(target) + "\")");
  }
  const Value position = params["position"];
  // Without a target `alignmentPoint` has no effect. With no position either, a screen of 800 by
  // 600 and an offset of (10, 0) give (410, 300).
  return {(position.IsNone() ? ScreenSize() * 0.5 : As<Point>(position)) + offset, {}};
}

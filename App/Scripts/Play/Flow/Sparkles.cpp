// Sparkles for any actor: one at a time twinkles at a random point of it, as a child that serves every time.

#include "Host/Core/Log.h"
#include "Host/Core/Random.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

// Keeps an actor twinkling in endless loops that differ in pause, inset and speed. The sparkle
// scripts share one routine that shows a single twinkle and returns when it has gone, so a loop
// has one at a time; SparkRandomly sends out particles instead. The loops have no end of their
// own, and each gives up at the start if RunsTwice finds the same script on that actor.
// PixelHasAlpha stands apart and answers a question about the actor's picture.
MODULE(AppGameAnimations)

TEMPLATE(RandomSparkle) { return Table{{"resource", "Actor"}, {"image", "sparkle.png"}, {"zorder", 10}}; }

namespace {

// Rounds inwards to stay clear of the inset: a length of 50 with an inset of 12.5 gives 13 to 37.
// The length must leave a whole number between the two bounds.
double RandomCoordinate(double length, double inset) {
  return RandomInteger(std::ceil(inset), std::floor(length - inset));
}

// Within the actor's rectangle without `inset` at each side.
void Sparkle(const Actor& sparkler, Point inset, double timeIn, double timeOut) {
  const Point place = {RandomCoordinate(sparkler.width, inset.x), RandomCoordinate(sparkler.height, inset.y)};
  sparkler["sparkle"] = Resource("RandomSparkle");
  const Actor sparkle = sparkler["sparkle"];
  const double scale = RandomReal(0.8, 1.2);
  sparkle.center = place;
  sparkle.extraScale = {scale, scale};
  // Place, scale and angle are set afresh, so nothing carries over from the last twinkle.
  sparkle.rotationAngle = Degrees(0);

  FadeIn(sparkle, timeIn);
  ScaleIn(sparkle, Point{0, 0}, timeIn);
  // Just the turn waits; the fade and the growth take the same time and end with it. The way out
  // is timed by its turn likewise.
  RotateIn(sparkle, Revolutions(-0.25), timeIn, "wait");
  ScaleOut(sparkle, Point{0, 0}, timeOut);
  RotateOut(sparkle, Revolutions(0.25), timeOut, "wait");
  ScriptBreak();
}

}  // namespace

SCRIPT(SparkleRandomly, Actor sparkler) {
  if (RunsTwice(sparkler, "SparkleRandomly")) {
    return LogLine("SparkleRandomly returning early for object " + ToText(sparkler.name) +
                   " because it was already detected as running");
  }
  for (;;) {
    ScriptDelay(RandomInteger(200, 4000));
    const int time = RandomInteger(500, 1500);
    Sparkle(sparkler, {0, 0}, time, time);
  }
}

SCRIPT(SparkleRandomly_gold, Actor sparkler) {
  if (RunsTwice(sparkler, "SparkleRandomly_gold")) return;
  for (;;) {
    ScriptDelay(RandomInteger(50, 100), "DialogTimers");
    const int time = RandomInteger(250, 750);
    Sparkle(sparkler, {5, 5}, time, time);
  }
}

SCRIPT(SparkleLoop, Actor sparkler) {
  if (RunsTwice(sparkler, "SparkleLoop")) return;
  for (;;) {
    ScriptDelay(RandomInteger(50, 100));
    const int time = RandomInteger(500, 600);
    Sparkle(sparkler, {0, 0}, time, time);
  }
}

SCRIPT(SparkleCrazy, Actor sparkler) {
  if (RunsTwice(sparkler, "SparkleCrazy")) return;
  // Has no delay of its own and relies on the waits inside Sparkle. On an actor of 100 by 60 the
  // points lie within 25 to 75 across and 15 to 45 down.
  for (;;) Sparkle(sparkler, Point(sparkler.size) * 0.25, 100, 200);
}

SCRIPT(SparkRandomly, Actor actor) {
  if (RunsTwice(actor, "SparkRandomly")) return;
  for (;;) {
    ScriptDelay(RandomInteger(6000, 12000));
    const Actor sparks = AddParticles(actor, "Sparks1");
    ScriptDelay(2000);
    if (sparks) sparks.Destroy();
  }
}

// Whether the actor's picture covers a point of its own coordinates.
FUNCTION(bool, PixelHasAlpha, Actor actor, Point position) {
  // The flag makes the hit test go by the picture and not the rectangle. It belongs to the actor,
  // so its old value is put back before returning.
  const bool wasNonrectangular = actor.isNonrectangular;
  actor.isNonrectangular = true;
  const bool isHit = actor.CollidesWithGlobalPoint(actor.object().ToScreen()(position));
  actor.isNonrectangular = wasNonrectangular;
  return isHit;
}

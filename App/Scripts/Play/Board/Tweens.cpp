// Short movements for any actor: it shakes, wobbles, throbs, sways, hops or flies in an arc. They are attached by name;
// a loop runs until somebody ends it, and one that is ended half-way leaves the actor as it stands.

#include "App/Scripts/Play/Verbs.h"
#include "Host/Script/Clock.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

MODULE(AppMatchAnimations)

namespace {

// To the scales in turn, each time back to its full size.
void PopThrough(const Actor& actor, std::initializer_list<Point> scales, double out = 100, double back = 100) {
  for (const Point scale : scales) CorrectedPop(actor, PopTo(scale, out, back));
}

}  // namespace

// Wobbles

SCRIPT(Jello, Actor actor) { PopThrough(actor, {{1.5, 1}, {1.25, 1}, {1.15, 1}, {1.05, 1}}); }
SCRIPT(Jello2, Actor actor) { PopThrough(actor, {{1.5, 1}, {1, 1.25}, {1.15, 1}, {1, 1.05}}); }
SCRIPT(JelloSquare, Actor actor) { PopThrough(actor, {{1.25, 1}, {1, 1.15}, {1.10, 1}, {1, 1.05}}); }
SCRIPT(JelloLanding, Actor actor) { PopThrough(actor, {{1.2, 0.8}, {0.8, 1.2}, {1.1, 0.9}, {0.9, 1.1}}); }
SCRIPT(Squeeze, Actor actor) { PopThrough(actor, {{0.9, 0.9}}); }

SCRIPT(FlexOut, Actor actor) {
  if (RunsTwice(actor, "FlexOut")) return;
  PopKeepScale(actor, PopTo({1.05, 1.05}, 64, 128));
}

// These stand on the actor's lower edge.

SCRIPT(JelloLanding_quick, Actor actor) {
  actor.scalingPoint = MidBottom;
  PopThrough(actor, {{1.05, 0.95}, {0.95, 1.05}});
}

SCRIPT(JelloLanding_quick2, Actor actor) {
  ScriptDelay(1000);
  Script_JelloLanding_quick(actor);
}

SCRIPT(JelloLanding_squash, Actor actor) {
  actor.scalingPoint = MidBottom;
  PopThrough(actor, {{1.05, 0.95}});
}

SCRIPT(JelloLanding_flag, Actor actor) {
  actor.scalingPoint = MidBottom;
  PopThrough(actor, {{1.10, 0.90}});
}

// Loops

SCRIPT(JelloLoop, Actor actor) {
  for (;;) {
    for (const Point scale : {Point{1.05, 1}, Point{1, 1.12}}) PopKeepScale(actor, PopTo(scale, 400, 400));
  }
}

SCRIPT(JelloSquareLoop, Actor actor) {
  for (;;) PopThrough(actor, {{1.15, 1}, {1, 1.15}}, 400, 400);
}

SCRIPT(SqueezeSquareLoop, Actor actor) {
  for (;;) PopThrough(actor, {{0.75, 0.75}}, 400, 400);
}

// For an actor that is drawn mirrored.
SCRIPT(SqueezeSquareLoopFlipped, Actor actor) {
  const Value squeeze = Table{
      {"expandTo", {-0.75, 0.75}},
      {"finalScale", {-1, 1}},
      {"expandTime", 400},
      {"shrinkTime", 400},
  };
  for (;;) CorrectedPop(actor, squeeze);
}

namespace {

void HeartBeats(const Actor& actor, double strength, double rest, const char* timerGroup = "default") {
  for (;;) {
    PopThrough(actor, {{strength, strength}}, 50, 50);
    PopThrough(actor, {{1.1, 1.1}}, 100, 100);
    ScriptDelay(rest, timerGroup);
  }
}

}  // namespace

SCRIPT(HeartBeatLoop, Actor actor) { HeartBeats(actor, 1.20, 1500); }
SCRIPT(HeartBeatLoop_dialog, Actor actor) { HeartBeats(actor, 1.20, 1500, "DialogTimers"); }
SCRIPT(HeartBeatLoopFast, Actor actor) { HeartBeats(actor, 1.25, 1000); }
SCRIPT(HeartBeatLoopFastest, Actor actor) { HeartBeats(actor, 1.30, 500); }

// Turns

SCRIPT(Shake, Actor actor) {
  for (const double part : {1.0, 0.5, 0.25}) {
    for (const auto& [degrees, time] : {std::pair{-10, 50}, {20, 100}, {-10, 50}}) {
      RotateByAmount(actor, Degrees(degrees * part), time * part / Timing("DemoAnimationSlowingFactor"), "wait");
    }
  }
  actor.rotationAngle = Degrees(0);
}

namespace {

void SpinAndSlideOff(const Actor& actor, double revolutions) {
  RotateOut(actor, Revolutions(revolutions), 750);
  SlideOff(actor, 750, "bottom", "wait");
}

void RotateForever(const Actor& actor, double revolutions) {
  RotateTo(actor, Revolutions(-revolutions), 500, "wait");
  for (;;) {
    RotateTo(actor, Revolutions(revolutions), 1000, "wait");
    RotateTo(actor, Revolutions(-revolutions), 1000, "wait");
  }
}

}  // namespace

SCRIPT(SpinAndSlideOff_right, Actor actor) { SpinAndSlideOff(actor, 1.25); }
SCRIPT(SpinAndSlideOff_left, Actor actor) { SpinAndSlideOff(actor, -1.25); }
SCRIPT(RotateBackAndForth, Actor actor) { RotateForever(actor, 0.1); }
SCRIPT(RotateBackAndForth_wide, Actor actor) { RotateForever(actor, 0.2); }

// Jolts

SCRIPT(ShakeSlide, Actor actor) {
  if (RunsTwice(actor, "ShakeSlide")) return;
  Jolt(actor, {{{-2, 0}, Slowed(32)}, {{2, 0}, Slowed(32)}, {{0, 0}, Slowed(32)}});
}

SCRIPT(MakerOutput, Actor maker) {
  PlaySounds({"Chunka.ogg", "cavedrip02.ogg"});
  for (const char* effect : {"Launch1", "Launch1", "Steam2"}) FireParticle(maker, effect, MidBottom);
  Jolt(maker, {{{0, -6}, Slowed(50)}, {{0, 3}, Slowed(100)}, {{0, 0}, Slowed(100)}});
}

// Arcs

// To a point of the screen, on part of a circle: a half with a bend of 0, and the larger the bend, the flatter.
SCRIPT(SlideToArc, Actor actor, Point destination, double milliseconds, double bend) {
  const Point start = actor.GetGlobalCenterPoint(), half = (destination - start) * 0.5;
  const Point middle = start + half + Point{half.y, -half.x} * bend, spoke = start - middle;
  const auto angleOf = [&](Point point) { return std::atan2(point.x - middle.x, point.y - middle.y); };
  const double turn = std::remainder(angleOf(destination) - angleOf(start), 2 * M_PI);  // the shorter way round
  const double began = Clock::Milliseconds();
  for (double time = 0; time < milliseconds; time = Clock::Milliseconds() - began) {
    const double angle = angleOf(start) + turn * time / milliseconds;
    actor.SetGlobalPoint(Center, middle + Point{std::sin(angle), std::cos(angle)} * std::hypot(spoke.x, spoke.y));
    ScriptBreak();
  }
  actor.SetGlobalPoint(Center, destination);
}

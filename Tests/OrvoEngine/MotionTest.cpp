// Slides, interpolations, turns and pops, in time.

#include "Host/Core/Error.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Interpolate.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "Tests/GameTest.h"

// A gem of 120 by 40 at (200, 30) on a screen of 320 by 480. The distances and times below follow
// from these numbers.
class MotionTest : public GameTest {
 protected:
  MotionTest() {
    screen["gem"] = Table{{"class", "Actor"}, {"size", {120, 40}}, {"position", {200, 30}}};
    actor = screen["gem"];
  }

  // How long the function's waits take, or -1 when they don't end.
  double TimeOf(std::function<void()> function) {
    const double start = Clock::Milliseconds();
    double end = -1;
    Run(
        [&] {
          function();
          end = Clock::Milliseconds();
        },
        actor);
    // Game time runs on for 5 s whatever the function does, so a longer wait also gives -1.
    Wait(5000);
    return end < 0 ? -1 : end - start;
  }

  const Actor screen = CreateInstance(Table{{"class", "Actor"}, {"size", {320, 480}}});
  Actor actor;
};

TEST_F(MotionTest, SlidesComeFromOutsideTheScreen) {
  Run([&] { SlideOn(actor, 100, "left", true, List{0, 30}); }, actor);  // true does not wait
  // The slide starts one gem's width left of the screen, at -120, and the offset of 30 lowers it
  // from 30 to 60.
  EXPECT_EQ(Point(actor.position), (Point{-120, 60}));
  Wait(100);
  EXPECT_EQ(Point(actor.position), (Point{200, 30}));
  EXPECT_EQ(TimeOf([&] { SlideOff(actor, 100, "bottom", "wait"); }), 100);
  EXPECT_FALSE(actor.visible);
  // After sliding off, the gem is hidden and back at its old place, ready to slide on again.
  EXPECT_EQ(Point(actor.position), (Point{200, 30}));
  // From -120 to 200 is 320, which takes 640 ms at 500 a second.
  EXPECT_EQ(TimeOf([&] { SlideOnAtSpeed(actor, 500, "left", "wait"); }), 640);
  EXPECT_EQ(TimeOf([&] { SlideAndWait(actor, List{0, 0}, 250); }), 282);
}

TEST_F(MotionTest, InterpolationsFollowTheClockAndEndExactly) {
  std::vector<double> alphas;
  actor.alpha = 0;
  // Starts on a tick, so that the values below are exact. If the clock is already on one, this
  // waits for the next.
  Wait(TICK_INTERVAL - std::fmod(Clock::Milliseconds(), TICK_INTERVAL));
  Run([&] { Interpolate(actor, "alpha", 100, 100); }, actor);
  for (int tick = 0; tick < 4; ++tick) {
    Wait(TICK_INTERVAL);
    alphas.push_back(actor.alpha);
  }
  // 100 in 100 ms with ticks of 32 ms: the last step would reach 128 and is held at 100.
  EXPECT_EQ(alphas, (std::vector<double>{32, 64, 96, 100}));
  Run([&] { QuadraticInterpolate(actor, "position", List{0, 0}, 320); }, actor);
  // Halfway in time is halfway from 200 to 0, so the curve is symmetric. A plain square would
  // still be at 150.
  Wait(160);
  EXPECT_NEAR(actor.position.x, 100, 1e-9);
  EXPECT_THROW(Interpolate(actor, 5, 100, 100), Error);
  Interpolate(actor, "alpha", 7, 0);  // at once, also outside a script
  EXPECT_EQ(actor.alpha, 7.0);
}

TEST_F(MotionTest, TurnsKeepWholeTurnsAndComeBack) {
  EXPECT_NEAR(TimeOf([&] { RotateOut(actor, Revolutions(-2), 500, "wait"); }), 516, 16);
  // The angle is back at 0 and the actor hidden, so it can be shown again unturned.
  EXPECT_EQ(Angle(actor.rotationAngle).degrees, 0);
  EXPECT_FALSE(actor.visible);
  RotateAtSpeed(actor, Revolutions(1));
  Wait(1500);
  // One and a half turns stay 540 and are not folded to 180. This turn has no end of its own.
  EXPECT_NEAR(Angle(actor.rotationAngle).degrees, 540, 1e-6);
  EXPECT_TRUE(IsRotating(actor));
}

TEST_F(MotionTest, PopsEndAtTheirScales) {
  actor.extraScale = {0.5, 0.5};
  // The actor's own scale wins, although finalScale asks for 3.
  EXPECT_EQ(TimeOf([&] { PopKeepScale(actor, Table{{"finalScale", {3, 3}}}); }), 350);
  EXPECT_EQ(Point(actor.extraScale), (Point{0.5, 0.5}));
  // 500 out and 250 back make 750. Pop ends at scale 1 and so loses the 0.5, hence the warning.
  EXPECT_EQ(TimeOf([&] { Pop(actor, Table{{"expandTime", 500}, {"shrinkTime", 250}}); }), 750);
  EXPECT_EQ(Point(actor.extraScale), (Point{1, 1}));
  EXPECT_NE(Log().find("Warning: Pop called on actor gem with extraScale of 0.5,0.5. Use PopKeepScale instead."),
            std::string::npos);
  EXPECT_EQ(TimeOf([&] { PopOut(actor); }), 350);
  EXPECT_FALSE(actor.visible);
  EXPECT_EQ(Point(actor.extraScale), (Point{1, 1}));
}

TEST_F(MotionTest, APopThatIsCutShortLeavesTheActorAsItWas) {
  actor.extraScale = {0.5, 0.5};
  // A whole pop takes 350 ms, so both cuts fall inside it.
  for (const double cutAfter : {100.0, 300.0}) {  // on its way out, and back
    const auto pop = [&] { PopKeepScale(actor); };
    actor.AddScript(MakeFunction(pop), "pop");
    Wait(cutAfter);
    // Shows that the pop was under way, or the check after the kill would prove nothing.
    EXPECT_GT(Point(actor.extraScale).x, 0.5);
    actor.KillTaggedScripts("pop");
    Wait(500);
    EXPECT_EQ(Point(actor.extraScale), (Point{0.5, 0.5}));
  }
}

TEST_F(MotionTest, WhatCantMoveIsRefusedBeforeAnythingChanges) {
  const Value targets[] = {5, "far", Table{{"x", 1}}, Table{{"x", 1}, {"y", 2}, {"z", 3}}};
  // A time of 0 sets the value at once, so a target that slipped through would move the gem.
  // Refused are a number, a text, a point without y and one with a z too many.
  for (const Value& target : targets) EXPECT_THROW(Interpolate(actor, "position", target, 0), Error) << Literal(target);
  // Speed 0 makes the time infinite. The slide fails, and TimeOf gives -1.
  EXPECT_EQ(TimeOf([&] { SlideAtSpeed(actor, Point{0, 0}, 0); }), -1);
  EXPECT_EQ(actor.position, (Point{200, 30}));
  ExpectFault("inf ms");
}

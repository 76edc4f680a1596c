/*
 * Runs single animation scripts on a bare actor of 60 by 40 and steps the clock in small waits,
 * looking at the actor between the steps. A script counts as finished once its tag is gone from
 * the actor.
 */
#include "Host/Core/Globals.h"
#include "OrvoEngine/Scripts/Script.h"
#include "Tests/GameTest.h"

class AnimationsTest : public GameTest {
 protected:
  const Actor actor = CreateInstance(Table{{"class", "Actor"}, {"size", {60, 40}}});
};

TEST_F(AnimationsTest, SparklesReuseOneChildWithinTheActor) {
  actor.AddScript("SparkleLoop");
  actor.AddScript("SparkleLoop");  // leaves the first alone
  for (int i = 0; i < 200; ++i) {
    Wait(50);
    ASSERT_LE(actor.children().size(), 1u);
    if (const Actor sparkle = actor["sparkle"]) {
      const Point center = sparkle.center;
      // One larger than the actor each way, so that a centre right on its far edge, at 60 or 40,
      // still lies inside.
      EXPECT_TRUE((Rect{{0, 0}, {61, 41}}).Contains(center));
    }
  }
  EXPECT_EQ(actor.GetTaggedScriptCount("SparkleLoop"), 1);
}

TEST_F(AnimationsTest, AShakeEndsUprightAndSoonerWhenTheBoardIsSlowed) {
  const auto shakeTime = [&] {
    actor.AddScript("Shake");
    int time = 0;
    // Time is counted in steps of 32, so the slowed board must save at least one whole step to
    // pass.
    for (; actor.HasTaggedScript("Shake"); time += 32) Wait(32);
    EXPECT_EQ(Angle(actor.rotationAngle).degrees, 0);
    return time;
  };
  const int usual = shakeTime();
  SetGlobal("DemoAnimationSlowingFactor", 2.5);
  EXPECT_LT(shakeTime(), usual);
  // The factor is global and would otherwise reach later tests.
  SetGlobal("DemoAnimationSlowingFactor", 1);
}

TEST_F(AnimationsTest, AnArcKeepsItsDistanceFromTheMiddleOfItsCircle) {
  for (const double bend : {0.0, 1.0, -1.0}) {
    actor.center = {100, 100};
    AddScriptWithParams(actor, "SlideToArc", Point{300, 100}, 640, bend);
    // Both ends lie 100 from (200, 100). A bend of 1 puts the middle at (200, 0) with a radius of
    // about 141.4, so the shorter way strays about 41.4 from the straight line; a bend of 0 gives
    // a half circle that strays 100.
    const Point middle = {200, 100 - 100 * bend};
    const double radius = 100 * std::hypot(1, bend);
    double farthest = 0;
    for (int tick = 0; actor.HasTaggedScript("SlideToArc"); ++tick) {
      const Point way = Point(actor.center) - middle;
      EXPECT_NEAR(std::hypot(way.x, way.y), radius, 0.01);
      farthest = std::max(farthest, std::abs(actor.center.y - 100));
      // 640 takes about 20 steps of 32; the limit ends a slide that never stops.
      ASSERT_LT(tick, 25);
      Wait(32);
    }
    EXPECT_NEAR(farthest, radius - 100 * std::abs(bend), 1) << "the shorter way round";
    EXPECT_NEAR(actor.center.x, 300, 0.01);
  }
}

TEST_F(AnimationsTest, ACounterBeatsFasterTheNearerItsEnd) {
  const auto beats = [&](double percent) {
    AddScriptWithParams(actor, "PulsateViaPercent", percent);
    Wait(32);
    const auto& scripts = actor.object().scripts;
    return scripts.empty() ? "" : scripts[0]->name;
  };
  // The calls share one actor, so each must also clear away the loop that the call before it
  // began.
  EXPECT_EQ(beats(95), "HeartBeatLoopFastest");
  EXPECT_EQ(beats(90), "HeartBeatLoopFast");
  EXPECT_EQ(beats(71), "HeartBeatLoop");
  EXPECT_EQ(beats(70), "");
  EXPECT_EQ(beats(95), "HeartBeatLoopFastest");
  EXPECT_EQ(beats(100), "") << "it is complete";
}

#include "App/Scripts/Play/AppGameAnimations.h"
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
      EXPECT_TRUE((Rect{{0, 0}, {61, 41}}).Contains(center));
    }
  }
  EXPECT_EQ(actor.GetTaggedScriptCount("SparkleLoop"), 1);
}

TEST_F(AnimationsTest, AShakeEndsUprightAndSoonerWhenTheBoardIsSlowed) {
  const auto shakeTime = [&] {
    actor.AddScript("Shake");
    int time = 0;
    for (; actor.HasTaggedScript("Shake"); time += 32) Wait(32);
    EXPECT_EQ(Angle(actor.rotationAngle).degrees, 0);
    return time;
  };
  const int usual = shakeTime();
  DemoAnimationSlowingFactor = 2.5;
  EXPECT_LT(shakeTime(), usual);
  DemoAnimationSlowingFactor = 1;
}

/*
 * Steps the indicator's frames through a paused game, once in the usual timer group and once in
 * another, and checks what is logged without an image.
 */
#include <gmock/gmock.h>

#include "Host/Screen/DialogObject.h"
#include "Tests/GameTest.h"

using ActivityIndicatorTest = GameTest;

TEST_F(ActivityIndicatorTest, ItTurnsRoundAndRoundAndDuringAPauseOnlyOnAGroupOfItsOwn) {
  const Actor usual = CreateInstance("ActivityIndicator_Circles_20x20");
  const Actor own =
      CreateInstance(Table{{"resource", "ActivityIndicator_Circles_20x20"}, {"timerGroup", "NonDefault"}});
  PauseGame();
  Wait(TICK_INTERVAL);
  const int frames = own["imageFrameCount"].Integer();
  ASSERT_GT(frames, 1);
  // Goes one step past the full round to see the wrap: with 8 frames, step 8 shows frame 0 and
  // step 9 frame 1.
  for (int step = 1; step <= frames + 1; ++step) {
    Wait(60);
    EXPECT_EQ(own.frame, step % frames);
  }
  EXPECT_EQ(usual.frame, 0);
}

TEST_F(ActivityIndicatorTest, WithoutFramesItFails) {
  const Actor indicator = CreateInstance(Table{{"resource", "ActivityIndicator_Circles_20x20"}, {"image", ""}});
  Wait(100);
  EXPECT_THAT(Log(), testing::HasSubstr("imageFrameCount was a non-positive number: 0"));
}

/*
 * Drives a scrollable area by script, finger and wheel-free taps, and checks where its content
 * comes to rest. The position is zero at the top and falls to -900 at the bottom, as 1000 points
 * of content pass a window of 100. Tests start a movement with a script or with Drag, let time
 * pass by ticks, and read the position again. Drag leaves the finger down, so a test that wants
 * the release must send it itself.
 */
#include "Host/Game.h"
#include "OrvoEngine/Scripts/Script.h"
#include "Tests/Graphics/TestPictures.h"
#include "Tests/Widgets/ScreenTest.h"

// A window of 100 x 100 onto a content of 100 x 1000, with a button at its top.
class ScrollableAreaTest : public ScreenTest {
 protected:
  static double Scrolled(const Actor& area) { return As<Point>(area["scrollPosition"]).y; }

  // The lengths of the movements, tick by tick, until it rests.
  std::vector<double> Movements() const {
    // A movement towards the bottom counts as positive. The list ends at the first tick that
    // changes nothing, so a script that pauses would look finished.
    std::vector<double> movements;
    for (double before = Scrolled(area);; before = Scrolled(area)) {
      Wait(TICK_INTERVAL);
      if (Scrolled(area) == before) return movements;
      movements.push_back(before - Scrolled(area));
    }
  }

  void Drag(Point from, Point to, int steps) const {
    SendPointer({PointerEvent::Down, from, {}});
    for (int i = 1; i <= steps; ++i) {
      Wait(TICK_INTERVAL);
      // Each place is reckoned from the start and not from the last step, so the final move lands
      // on the goal. The tick before each move gives the drag a speed.
      SendPointer({PointerEvent::Move, from + (to - from) * (double(i) / steps), {}});
    }
  }

  int clicks = 0;
  // It is built after the base class, whose constructor sets the root that Add needs.
  const Actor area =
      Add("area", Table{{"resource", "ScrollableArea"},
                        {"DisplayDimensions", {100, 100}},
                        {"horizontalScrollLocked", true},
                        {"scrollableBackground", Table{{"resource", "Actor"}, {"size", {100, 1000}}}}});
};

TEST_F(ScrollableAreaTest, AFlingLosesATwentiethOfItsSpeedWithEachTick) {
  // The first step is taken within this call: 20 is cut to 19 before the content moves, and the
  // next tick brings 18.05.
  RunScriptWithParams(area, "SlowDownToStop", 0, -20, 1, 0.95);
  const double first = -Scrolled(area);
  const std::vector<double> later = Movements();
  EXPECT_DOUBLE_EQ(first, 19);
  // The last of these is 20 times 0.95 to the power of 59, about 0.97 and the first below one
  // point. All steps add up to some 362 points, so the edge at -900 plays no part.
  ASSERT_EQ(later.size(), 58u);
  EXPECT_NEAR(later[0], 18.05, 1e-9);
}

TEST_F(ScrollableAreaTest, ShowsNothingBeyondItsEdge) {
  area["scrollableBackground"]["color"] = "Red";
  const auto canvas = Canvas::InMemory(ScreenSize(), 1);
  DrawGame(*canvas);
  const Pixels pixels(*canvas);
  // The content is 1000 long, so it would colour the point at 50, 150 if it were not cut off at
  // the window. The point beside the window shows the bare screen for comparison.
  EXPECT_NE(pixels.At(50, 50), pixels.At(50, 150));
  EXPECT_EQ(pixels.At(50, 150), pixels.At(150, 50));
}

TEST_F(ScrollableAreaTest, AnEvenScrollArrivesExactlyAndAJumpAtOnce) {
  RunScriptWithParams(area, "AnimateToScrollPosition", Point{0, -100}, 300);
  // Ten steps of 10 make the way of 100. The first was taken when the script was started, so nine
  // are left.
  EXPECT_EQ(Movements(), std::vector<double>(9, 10));
  EXPECT_EQ(Scrolled(area), -100);
  RunScriptWithParams(area, "AnimateToScrollPosition", Point{0, -700}, 1);
  EXPECT_EQ(Scrolled(area), -700);
}

TEST_F(ScrollableAreaTest, AnUnreachablePlaceEndsEveryScroll) {
  for (const char* script : {"AnimateToScrollPosition", "SpringToPosition"}) {
    // Both scripts get the same list, in which the fourth argument is a duration for the first and
    // a share of the way for the second.
    RunScriptWithParams(area, script, Point{0, -5000}, script[0] == 'A' ? 300 : 0.25, 0, 0, 0.95);
    Wait(2000);
    EXPECT_EQ(Scrolled(area), -900) << script;
    EXPECT_FALSE(area.HasTaggedScript(script)) << script;
  }
}

TEST_F(ScrollableAreaTest, ADragThatBeginsOnAButtonScrollsAndFlingsAndDoesNotClick) {
  area["scrollableBackground"]["button"] = Table{
      {"resource", "Button"}, {"size", {100, 100}}, {"OnButtonClick", [&](Actor, Value) { return ++clicks > 0; }}};
  Drag({50, 90}, {50, 30}, 6);
  EXPECT_NEAR(Scrolled(area), -60, 1e-9);
  SendPointer({PointerEvent::Up, {50, 30}, {}});
  Wait(500);
  EXPECT_LT(Scrolled(area), -100);
  EXPECT_EQ(clicks, 0);
  area["scrollPosition"] = Point{};
  // Two points sideways and three up are too little to count as a drag, so this still clicks.
  Drag({50, 50}, {52, 47}, 1);  // a finger is never quite still
  SendPointer({PointerEvent::Up, {52, 47}, {}});
  EXPECT_EQ(clicks, 1);
}

TEST_F(ScrollableAreaTest, WhatIsScrolledAwayTakesNoClick) {
  area["scrollableBackground"]["button"] =
      Table{{"resource", "Button"},
            {"size", {100, 40}},
            {"position", {0, 120}},
            {"OnButtonClick", [&](Actor, Value) { return ++clicks > 0; }}};
  // The button lies from 120 to 160, below the window. Scrolled by 100 it lies from 20 to 60,
  // where the second tap finds it.
  Tap({50, 130});
  EXPECT_EQ(clicks, 0);
  area["scrollPosition"] = Point{0, -100};
  Tap({50, 30});
  EXPECT_EQ(clicks, 1);
}

TEST_F(ScrollableAreaTest, ASpringMakesAQuarterOfTheWayAndAtLeastAPoint) {
  // The script is added, not run, so Movements sees its first step too. From 10 it goes 2.5,
  // 1.875, 1.41 and 1.05, then three times the least step of 1, and last the remaining 0.16.
  AddScriptWithParams(area, "SpringToPosition", Point{0, -10}, 0.25, 0, 0, 0.95);
  const std::vector<double> movements = Movements();
  ASSERT_EQ(movements.size(), 8u);
  EXPECT_EQ(movements[0], 2.5);
  EXPECT_EQ(movements[1], 1.875);
  EXPECT_EQ(movements[6], 1);
  EXPECT_EQ(Scrolled(area), -10);
}

TEST_F(ScrollableAreaTest, ContentThatWasPulledTooFarSpringsBackEvenWhenItIsTouchedOnTheWay) {
  area["useSpring"] = true;
  Drag({50, 30}, {50, 90}, 6);
  // Beyond the edge the content follows at half the finger's way, so 60 points give 30. The first
  // tick after the release takes a quarter off, which leaves 22.5.
  EXPECT_EQ(Scrolled(area), 30);
  SendPointer({PointerEvent::Up, {50, 90}, {}});
  Wait(TICK_INTERVAL);
  EXPECT_EQ(Scrolled(area), 22.5);
  Tap({50, 50});
  Wait(1000);
  EXPECT_EQ(Scrolled(area), 0);
}

TEST_F(ScrollableAreaTest, AScrollWaitsWhileTheContentIsHeldAndGivesUpWhenThatTookItPast) {
  RunScriptWithParams(area, "AnimateToScrollPosition", Point{0, -50}, 3000);
  // The finger goes up by 90 and takes the content past the goal of -50, so after the release the
  // script must end without pulling it back.
  Drag({50, 95}, {50, 5}, 2);
  const double held = Scrolled(area);
  Wait(1000);
  EXPECT_TRUE(area.HasTaggedScript("AnimateToScrollPosition"));
  SendPointer({PointerEvent::Up, {50, 5}, {}});
  Wait(TICK_INTERVAL);
  EXPECT_FALSE(area.HasTaggedScript("AnimateToScrollPosition"));
  EXPECT_EQ(Scrolled(area), held);
}

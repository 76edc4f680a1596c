/*
 * Starts score flashes of the text, graphical and bitmap kinds on a test screen and follows them
 * as time passes. Each flash goes into a layer named scoreFlashLayer, where the tests pick up the
 * latest one as the last child.
 */
#include "Host/Core/Error.h"
#include "OrvoEngine/Scripts/ScoreFlash.h"
#include "OrvoEngine/Scripts/Screen.h"
#include "Tests/Widgets/ScreenTest.h"

class StockScoreFlashTest : public ScreenTest {
 protected:
  // Needs a flash to have been started, since back() of an empty list is undefined.
  static Actor Newest() { return CurrentScreen().FindChild("scoreFlashLayer").children().back(); }
};

TEST_F(StockScoreFlashTest, StandsRisesAndIsGone) {
  StartScoreFlash(Table{{"text", "+5"}, {"position", {100, 200}}});
  const Actor flash = Newest();
  EXPECT_EQ(ToText(flash.textColor), "LightYellow");
  // The flash stands for 200, then rises by 50 in the next 600, from y 200 to 150, and is gone
  // soon after.
  Wait(200);
  EXPECT_EQ(Point(flash.center), (Point{100, 200}));
  Wait(600 + TICK_INTERVAL);
  EXPECT_EQ(Point(flash.center), (Point{100, 150}));
  Wait(100);
  EXPECT_FALSE(flash);
}

TEST_F(StockScoreFlashTest, StaysOnTheScreen) {
  // A flash is centred on its place and then pushed inside the screen: 40 wide at x 0 would begin
  // at -20 and begins at 0 instead.
  const struct {
    Point size, place, start;
  } rows[] = {
      {{40, 20}, {320, 480}, {280, 460}},
      {{40, 20}, {0, 30}, {0, 20}},
      {{400, 20}, {300, 0}, {0, 0}},
  };
  for (const auto& row : rows) {
    const Value resource = Table{{"resource", "DefaultGraphicalScoreFlash"}, {"size", row.size}};
    StartGraphicalScoreFlash(Table{{"resource", resource}, {"position", row.place}});
    const Actor flash = Newest();
    EXPECT_EQ(Point(flash.position), row.start);
    Wait(800 + TICK_INTERVAL);
    // The rise stops at the upper edge: a start at 460 ends at 410, one at 20 ends at 0.
    EXPECT_EQ(flash.position.y, std::max(row.start.y - 50, 0.0));
  }
}

TEST_F(StockScoreFlashTest, TakesItsColourAndTheScreensOwnLayer) {
  const Actor layer = Add("scoreFlashLayer", Table{{"resource", "Actor"}});
  StartScoreFlash(Table{{"color", "Red"}});
  EXPECT_EQ(ToText(Newest().fgColor), "Red");
  StartBitmapScoreFlash(Table{{"resource", "BitmapFontLabel"}, {"color", "Blue"}});
  EXPECT_EQ(ToText(Newest().color), "Blue");
  EXPECT_EQ(layer.children().size(), 2u);
}

TEST_F(StockScoreFlashTest, OnlyAMissingTemplateStopsTheCaller) {
  EXPECT_THROW(StartScoreFlash(Table{{"resource", "Missing"}}), Error);
  StartScoreFlash(Table{{"alignmentTarget", "Nowhere"}});
  EXPECT_NE(Log().find("Nowhere"), std::string::npos);
  // The flash that failed must not leave an empty layer behind.
  EXPECT_FALSE(CurrentScreen().FindChild("scoreFlashLayer"));
  LeaveAllScreens();
  StartScoreFlash({});
  EXPECT_NE(Log().find("no screen for the score flash DefaultScoreFlash"), std::string::npos);
}

/*
 * Runs the scripts of score flashes on a small screen that has just the named actors they need: a
 * layer for the flashes, a score label and two gem counters. A test starts a script on the layer,
 * waits while the flash flies, and then reads the target and the layer, which must be empty again.
 * The times in the waits follow the stages of the flight, so a change to the scripts' timing shows
 * up here.
 */
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Screen/ScreenObject.h"
#include "OrvoEngine/Scripts/Script.h"
#include "Tests/GameTest.h"

class ScoreFlashTest : public GameTest {
 protected:
  ScoreFlashTest() {
    Globals().Set("SlideTargetPoint", {});
    // The kind is what ties a flash to its counter. There is one for red and one for blue, so that
    // a test can use green for a kind without any.
    const auto counter = [](const char* kind) {
      return Value(Table{{"resource", "Actor"},
                         {"size", {30, 30}},
                         {"specialGemType", kind},
                         {"SpecialGem_label", Table{{"resource", "ScoreCounter"}}}});
    };
    Define(
        "FlashScreen",
        Table{
            {"class", "Screen"},
            {"AllGameViews",
             Table{
                 {"resource", "Actor"},
                 {"autoFillParent", true},
                 {"AllScoreFlashes", Table{{"resource", "Actor"}, {"autoFillParent", true}}},
                 {"ScoreContainer", Table{{"resource", "Actor"},
                                          {"position", {100, 300}},
                                          {"ScoreLabel", Table{{"resource", "ScoreCounter"}, {"score", 7}}}}},
                 {"SpecialGemPanel",
                  Table{{"resource", "Actor"}, {"SpecialGem2_1", counter("red")}, {"SpecialGem2_2", counter("blue")}}},
             }},
        });
    SwitchToScreen("FlashScreen");
    layer = Find("AllScoreFlashes");
  }
  static Actor Find(const char* name) { return Actor(CurrentScreenObject()).FindChild(name); }

  Actor layer;
};

TEST_F(ScoreFlashTest, ShowsAScoreWithinTheLayerAndFliesToTheScoreLabel) {
  RunScriptWithParams(layer, "RillaneScoreFlash", Point{2, 100}, 12345, "Blue");
  const Actor flash = layer.children().at(0);
  EXPECT_EQ(std::string(flash.text), "12 345");
  EXPECT_EQ(Value(flash.color), "ScoreFlash_Blue");
  // The flash is asked for at x = 2, where its text would reach over the left side of the layer,
  // so it has to be moved in until its left side is at 0.
  EXPECT_EQ(flash.GlobalRect().position.x, 0);
  const Point label = Find("ScoreLabel").GetGlobalPoint(Center);
  // After 582 ms the flash has arrived but still exists, so its place can be compared with the
  // label's. The next 400 ms are for its removal.
  Wait(400 + 150 + 32);
  EXPECT_NEAR(flash.GetGlobalPoint(Center).x, label.x, 0.5);
  EXPECT_NEAR(flash.GetGlobalPoint(Center).y, label.y, 0.5);
  Wait(400);
  EXPECT_TRUE(layer.children().empty());
  EXPECT_FALSE(layer.HasTaggedScript("RillaneScoreFlash"));
}

TEST_F(ScoreFlashTest, ShowsOneBlankForTheThousandsMarkOfEachLanguage) {
  for (const char* mark : {".", "\u00A0", "\u202F"}) {
    MarkThousandsWith(mark);
    RunScriptWithParams(layer, "RillaneScoreFlash", Point{2, 100}, 12345);
    // No time passes between the rounds, so the earlier flashes are still there and the newest is
    // the last child.
    EXPECT_EQ(std::string(layer.children().back().text), "12 345");
  }
  // The mark is not part of the fixture, so it is set back here for the tests that follow.
  MarkThousandsWith(",");
}

TEST_F(ScoreFlashTest, SpecialGemsAreAddedToTheCounterOfTheirKindWhichPopsOnce) {
  const Actor counter = Find("SpecialGem2_2");
  for (const int gems : {2, 3}) {
    RunScriptWithParams(layer, "RillaneSpecialGemFlash", Point{100, 100}, gems, "Blue", "blue");
  }
  RunScriptWithParams(layer, "RillaneSpecialGemFlash", Point{100, 100}, 4, "Green", "green");  // has no counter
  Wait(2000);
  // The two blue flashes add up, 2 + 3 = 5, though they fly at the same time, and the red counter
  // stays at 0.
  EXPECT_EQ(counter["SpecialGem_label"].score, 5.0);
  EXPECT_EQ(Find("SpecialGem2_1")["SpecialGem_label"].score, 0.0);
  EXPECT_TRUE(counter["isPopping"]);
  EXPECT_EQ(counter.extraScale, (Point{1, 1}));
  EXPECT_TRUE(layer.children().empty());
  // The green flash is meant to report a fault. It must still leave the layer, as the check above
  // shows.
  ExpectFault("no counter");
}

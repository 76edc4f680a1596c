#include "Host/Screen/ScreenObject.h"
#include "Tests/GameTest.h"
#include "Tests/Pictures.h"

class TodoFeedTest : public GameTest {};

TEST_F(TodoFeedTest, ATapPressesTheControlOfItsRowAndEndsTheWiggle) {
  std::string pressed;
  const auto control = [&](const char* name) {
    return Value(Table{{"resource", "Button"}, {"size", {1, 1}}, {"OnButtonClick", [&pressed, name](Actor, Value) {
                                                                    pressed += name;
                                                                    return true;
                                                                  }}});
  };
  Define("FeedScreen", Table{{"class", "Screen"},
                             {"feed", Table{{"resource", "TodoFeedPanel"}, {"alignment", Center}}},
                             {"LevelButton", control("level")},
                             {"ShopButton", control("shop")}});
  SwitchToScreen("FeedScreen");
  const Actor feed = Actor(CurrentScreenObject()).FindChild("feed");
  feed.Call(
      "SetRows",
      {List{
          Table{{"title", "Level 12"},
                {"buttonText", "Play"},
                {"action", "LevelButton"},
                {"slots", {"TodoSlot_StarOn", "TodoSlot_StarOff", "TodoSlot_StarOff"}}},
          Table{{"title", "Treasure Cave"},
                {"buttonText", "Explore"},
                {"action", "ShopButton"},
                {"slots",
                 {"TodoSlot_TreasureCaveOn", "TodoSlot_TreasureCaveOn", "TodoSlot_TreasureCaveOff",
                  "TodoSlot_TreasureCaveOff", "TodoSlot_TreasureCaveOff"}}},
      }});
  Wait(100);
  SavePicture("to-do feed");
  const std::vector<Actor> rows = Actor(feed["ScrollableArea"]).children().at(0).children();
  ASSERT_EQ(rows.size(), 2u);
  const Actor first = rows[0]["ActionButton"]["tapImage"];
  EXPECT_TRUE(first.HasTaggedScript("TodoAttract"));
  rows[1]["ActionButton"].Call("Click");
  EXPECT_EQ(pressed, "shop");
  Wait(200);
  EXPECT_FALSE(first.HasTaggedScript("TodoAttract"));
  EXPECT_EQ(Angle(first.rotationAngle).degrees, 0);
}

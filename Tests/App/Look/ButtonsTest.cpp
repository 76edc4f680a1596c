#include "Tests/GameTest.h"

class ButtonsTest : public GameTest {
 protected:
  // The numbers of the frames that the tag shows, one step after the other.
  static std::string Frames(const Actor& tag, int steps) {
    std::string frames;
    for (int i = 0; i < steps; ++i) {
      Wait(250);
      const std::string image = Value(tag.image).String();
      frames += image.substr(image.size() - 6, 2) + " ";
    }
    return frames;
  }
};

TEST_F(ButtonsTest, ATagBlinksOnlyWhileItIsVisible) {
  const Actor tag = CreateInstance("SaleTagVFlip");
  EXPECT_EQ(Frames(tag, 3), "02 02 02 ");
  tag.visible = true;
  EXPECT_EQ(Frames(tag, 6), "04 03 02 04 03 02 ");
  EXPECT_TRUE(Value(tag.image).String().starts_with("SaleTag_BLANK_VFlip_"));
}

TEST_F(ButtonsTest, ATagThatIsHiddenHalfWayKeepsItsFrame) {
  const Actor tag = CreateInstance("BundleItemsTag");
  tag.visible = true;
  Wait(100);
  EXPECT_EQ(Frames(tag, 2), "04 03 ");
  tag.visible = false;
  EXPECT_EQ(Frames(tag, 2), "03 03 ");
}

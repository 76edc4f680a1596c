#include "Tests/GameTest.h"

class BorderTest : public GameTest {
 protected:
  const Actor holder =
      CreateInstance(Table{{"resource", "Actor"}, {"size", {200, 100}}, {"border", Table{{"resource", "Border"}}}});
  const Actor border = holder["border"];
};

TEST_F(BorderTest, TheSidesReachFromCornerToCornerWhateverTheSize) {
  for (const double width : {200, 300}) {
    holder.width = width;
    EXPECT_EQ(Point(border["top"].size), (Point{width, 2}));
    EXPECT_EQ(Point(border["left"].size), (Point{2, 100}));
    EXPECT_EQ(border["left"].GetGlobalPoint(TopRight), (Point{1, 1}));
  }
}

TEST_F(BorderTest, AThicknessIsTheBordersOwn) {
  border.Call("SetThickness", {4});
  EXPECT_EQ(CreateInstance("Border")["thickness"].AsValue()["left"].Number(), 2);
  EXPECT_EQ(border["left"].width, 2.0);  // until its parts are made anew
}

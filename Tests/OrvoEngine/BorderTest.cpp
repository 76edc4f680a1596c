/*
 * Changes the size, thickness and alignment of a border on a 200 by 100 holder and measures its
 * strips, then feeds it wrong values.
 */
#include "OrvoEngine/Scripts/Border.h"

#include "Host/Core/Error.h"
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

// A border made afterwards still has 2, so the thickness set here doesn't leak into the resource
// that new borders start from.
TEST_F(BorderTest, AThicknessIsTheBordersOwn) {
  border.Call("SetThickness", {4});
  EXPECT_EQ(CreateInstance("Border")["thickness"].AsValue()["left"].Number(), 2);
  EXPECT_EQ(border["left"].width, 2.0);  // until its parts are made anew
}

// The strips are 2 thick. Inside moves the left one by half of that, to 1, and shortens the top to
// 200 - 2 * 2 = 196. An unknown alignment is treated as Center, with the strip at 0.
TEST_F(BorderTest, TheStripsLieOutsideOfTheEdgeAcrossItOrInside) {
  const struct {
    const char* alignment;
    double leftEdge, topLength;
  } cases[] = {{Inside, 1, 196}, {Outside, -1, 200}, {"Sideways", 0, 198}};
  for (const auto& row : cases) {
    border.Call("AlignBorder", {row.alignment});
    EXPECT_EQ(border["left"].position.x, row.leftEdge) << row.alignment;
    EXPECT_EQ(border["top"].width, row.topLength) << row.alignment;
  }
  // One line for three rows: the two valid alignments log nothing.
  EXPECT_EQ(Log(), "fault: Sideways is an invalid BorderAlignment. Setting to Center\n");
}

TEST_F(BorderTest, AWrongLocationIsLoggedAndAWrongThicknessFails) {
  EXPECT_TRUE(LineBorderComponent("Center", {}, {}, {}).IsNone());
  EXPECT_EQ(Log(), "fault: Invalid location Center for BorderComponent\n");
  EXPECT_THROW(border.Call("SetThickness", {"thick"}), Error);
}

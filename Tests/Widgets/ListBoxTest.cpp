// The list box, and the pictures that its rows and others show.

#include "Host/Actor/Events.h"
#include "Tests/Graphics/TestPictures.h"
#include "Tests/Widgets/ScreenTest.h"

using ListBoxTest = ScreenTest;

TEST_F(ListBoxTest, AClickTurnsARowsCheckBoxOverAndNewRowsStartAtTheTop) {
  const Actor list = Add("list", Table{{"resource", "ListBox"}, {"size", {290, 100}}});
  const Value rows = List{Table{{"title", "Ann"}}, Table{{"title", "Bob"}}, Table{{"title", "Cy"}}};
  list.Call("SetRows", {rows});
  const Actor box = list.FindChild("checkBox");
  // Each round checks the state first and taps afterwards, so the frames 0, 1, 0 prove that a tap
  // turns the box on and the next turns it off.
  for (const int frame : {0, 1, 0}) {
    EXPECT_EQ(box.frame, frame);
    EXPECT_EQ(box.Call("GetChecked"), Value(frame == 1));
    Tap(box);
  }
  // One notch of the wheel moves the content by 40 points, and only up or down, although the event
  // also asks for a sideways step.
  SendPointer({PointerEvent::Wheel, {50, 50}, {-1, -1}});
  EXPECT_EQ(As<Point>(list["ScrollableArea"]["scrollPosition"]), (Point{0, -40}));
  list.Call("SetRows", {rows});
  EXPECT_EQ(As<Point>(list["ScrollableArea"]["scrollPosition"]), Point{});
}

TEST_F(ListBoxTest, APhotoThatArrivesLateTakesThePlaceOfTheEmptyOne) {
  const Actor photo = Add("row", Table{{"resource", "ListBoxElement"}})["playerPhoto"];
  photo.Call("SetPhotoName", {"LateFriend.png"});
  EXPECT_EQ(ToText(photo.image), "PlayerPic_Empty.png");
  // The file must exist before the event is posted, since the event makes the photo look again.
  // The picture is 200 wide, yet the photo ends at 46.
  AddImageFile("LateFriend.svg", R"(<svg width="200" height="200"></svg>)");
  EventHub().PostEvent("ORVO_FRIEND_PHOTOS_UPDATED", {});
  EXPECT_EQ(ToText(photo.image), "LateFriend.png");
  EXPECT_EQ(Point(photo.size), (Point{46, 46}));
}

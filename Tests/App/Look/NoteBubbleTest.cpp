/*
 * Shows a note bubble on a bare screen and follows the height of its arrow for about two seconds,
 * to measure how far it swings.
 */
#include "Host/Screen/NoteManager.h"
#include "Host/Screen/ScreenObject.h"
#include "Tests/GameTest.h"

class NoteBubbleTest : public GameTest {};

TEST_F(NoteBubbleTest, AnArrowBobsGentlyWhoeverMovedItBefore) {
  Define("BubbleScreen", Table{{"class", "Screen"}});
  SwitchToScreen("BubbleScreen");
  NOTE_MGR().PointOutWithNext("Here", {160, 400}, BUBBLE_POINT_DOWN, BUBBLE_OKAY_BUTTON_ON, "AppNoteBubble");
  const Actor arrow = Actor(CurrentScreenObject()).FindChild("bubbleArrowTop");
  Wait(64);
  const double home = arrow.position.y;
  double least = home, most = home;
  for (int i = 0; i < 60; ++i) {
    Wait(32);
    least = std::min<double>(least, arrow.position.y);
    most = std::max<double>(most, arrow.position.y);
  }
  // This is the whole swing from top to bottom, wherever the arrow started. The tolerance allows
  // for samples every 32 ms that miss the turning points.
  EXPECT_NEAR(most - least, 5, 0.5);
  NOTE_MGR().HideNoteBubble();
}

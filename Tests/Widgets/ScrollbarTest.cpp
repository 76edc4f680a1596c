/*
 * Presses the middle of a slider, then drags to its right and lets go, and checks after each that
 * the setting follows, from 30 to 50 and then to the upper end of 100, where the knob touches the
 * edge.
 */
#include "Host/System/Settings.h"
#include "Tests/Widgets/ScreenTest.h"

using ScrollbarTest = ScreenTest;

TEST_F(ScrollbarTest, ItShowsItsSettingAndChangesItWithinItsRange) {
  Config().Set("SliderTest", 30);
  const Actor slider = Add("slider", Table{{"resource", "Scrollbar"}, {"configProperty", "SliderTest"}});
  EXPECT_EQ(slider["value"].Number(), 30);
  SendPointer({PointerEvent::Down, slider.GetGlobalPoint(Center), {}});
  EXPECT_EQ(Config().Get("SliderTest").Number(), 50);
  SendPointer({PointerEvent::Move, {319, 300}, {}});  // it keeps the pointer
  SendPointer({PointerEvent::Up, {319, 300}, {}});
  EXPECT_EQ(Config().Get("SliderTest").Number(), 100);
  EXPECT_EQ(slider["knob"].GetGlobalPoint(MidRight), slider.GetGlobalPoint(MidRight));
}

// The ground of tests that need a screen to put actors on, and a finger to touch them.
#pragma once

#include "Host/Screen/ScreenObject.h"
#include "Host/Widgets/Input.h"
#include "Tests/GameTest.h"

class ScreenTest : public GameTest {
 protected:
  ScreenTest() {
    DefineTemplate("EmptyScreen", Table{{"resource", "Actor"}, {"color", {214, 232, 240}}});
    SwitchToScreen("EmptyScreen");
    root = CurrentScreenObject()->Root();
  }

  Actor Add(const char* name, const Value& properties) const {
    root[name] = properties;
    return root[name];
  }

  static void Tap(Point at) {
    SendPointer({PointerEvent::Down, at, {}});
    SendPointer({PointerEvent::Up, at, {}});
  }
  static void Tap(const Actor& actor) { Tap(actor.GetGlobalPoint(Center)); }

  Actor root;
};

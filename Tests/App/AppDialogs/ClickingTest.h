// The ground of tests that go through dialogs by the clicks of a player.
#pragma once

#include <gmock/gmock.h>

#include "Host/Managers/PlayerManager.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/Showing.h"
#include "Tests/Widgets/ScreenTest.h"

class ClickingTest : public ScreenTest {
 protected:
  static Actor Top() { return CurrentScreenObject()->TopDialog(); }
  static std::string TopName() { return Top() ? ToText(Top().name) : ""; }

  // In the topmost dialog, or on the screen when there is none.
  static Actor Seen(const char* name) { return (Top() ? Top() : Actor(CurrentScreenObject())).FindVisibleChild(name); }
  static std::string TextOf(const char* name) { return Seen(name).text; }
  static int Owned(const char* thing) { return ThePlayer().Owned(thing); }

  static void Open(const char* dialog, const std::vector<Value>& data = {}) {
    ShowDialog(dialog, data);
    Wait(1000);
  }

  static void Click(std::initializer_list<const char*> buttons) {
    for (const char* name : buttons) {
      Tap(Seen(name));
      Wait(2000);
    }
  }
};

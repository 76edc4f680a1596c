// The ground of tests that go through dialogs by the clicks of a player.
#pragma once

#include <gmock/gmock.h>

#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/Showing.h"
#include "Tests/Widgets/ScreenTest.h"

class ClickingTest : public ScreenTest {
 protected:
  static Actor Top() { return CurrentScreenObject()->TopDialog(); }
  static std::string TopName() { return Top() ? ToText(Top().name) : ""; }
  static Actor Find(const std::string& name) { return Actor(CurrentScreenObject()).FindChild(name); }

  // In the topmost dialog, or on the screen when there is none. "Row.Button" is that row's button.
  static Actor Seen(std::string_view path) {
    Actor actor = Top() ? Top() : Actor(CurrentScreenObject());
    for (size_t from = 0, to = 0; actor && to != path.npos; from = to + 1) {
      to = path.find('.', from);
      actor = actor.FindVisibleChild(path.substr(from, to - from));
    }
    return actor;
  }
  static std::string TextOf(const char* name) { return Seen(name).text; }
  static std::string TextsIn(const Actor& actor) {
    if (!actor || !actor.visible) return "";
    const Value own = actor["text"];
    std::string texts = own.IsText() ? own.String() + "\n" : "";
    for (const Actor& child : actor.children()) texts += TextsIn(child);
    return texts;
  }
  static int Owned(const char* thing) { return ThePlayer().Owned(thing); }
  static double OnCounter(const char* button) { return Find(button)["NewMarker"].score; }  // of the bars

  static void Open(const char* dialog, const std::vector<Value>& data = {}) {
    ShowDialog(dialog, data);
    Wait(1000);
  }

  static void Click(const std::vector<const char*>& buttons, double wait = 2000) {
    for (const char* path : buttons) {
      ASSERT_TRUE(Seen(path)) << path << " is not to be seen in " << Literal(TopName());
      ClickOn(Seen(path), wait);
    }
  }
  static void ClickOn(const Actor& button, double wait = 1000) {
    ASSERT_TRUE(button);
    ScrollIntoView(button);
    Tap(button);
    Wait(wait);
  }

  // As an impatient player does.
  static void TapTwice(const Actor& button) {
    Tap(button);
    Tap(button);
  }

 private:
  // Only within a dialog: the map's content is none of its rows.
  static void ScrollIntoView(const Actor& actor) {
    for (Actor row = actor; Top() && row.parent(); row = row.parent()) {
      if (Value(row.parent().name) != "scrollableBackground") continue;
      row.parent().parent()["scrollPosition"] = Point(row.position) * -1;
    }
  }
};

// The ground of tests that look at the map and touch it.
#pragma once

#include "Host/Managers/Lands/LevelSpot.h"
#include "Host/Map/MapView.h"
#include "Host/Screen/NoteManager.h"
#include "Tests/App/AppDialogs/ClickingTest.h"

class OnMapTest : public ClickingTest {
 protected:
  // With the token at that level, and nothing left that the map would show by itself.
  static void OpenAt(int level) {
    Debug_ReachLevel(level);
    SwitchToScreen("MapScreen");
    DismissAll();
    TheMap()->ScrollToToken();
  }

  static void DismissAll() {
    for (int quiet = 0, turns = 0; quiet < 3 && turns < 100; ++turns, Wait(400)) {
      quiet = Top() || TheMap()->IsBusy() || NOTE_MGR().IsNoteBubbleVisible() ? 0 : quiet + 1;
      NOTE_MGR().HideNoteBubble();
      TheMap()->StopDialog(Top());
    }
  }

  // Closes what comes before it. False when the map has come to rest without it.
  static bool SkipTo(const std::string& dialog) {
    for (int turns = 0; TopName() != dialog && !TheMap()->IsAtRest() && turns < 200; ++turns, Wait(200)) {
      NOTE_MGR().HideNoteBubble();
      TheMap()->StopDialog(Top());
    }
    Wait(800);
    return TopName() == dialog;
  }

  static Actor Find(const std::string& name) { return Actor(CurrentScreenObject()).FindChild(name); }

  static void Drag(Point from, Point way) {
    SendPointer({PointerEvent::Down, from, {}});
    for (int step = 1; step <= 4; ++step, Wait(16)) SendPointer({PointerEvent::Move, from + way * (step / 4.0), {}});
    SendPointer({PointerEvent::Up, from + way, {}});
  }
};

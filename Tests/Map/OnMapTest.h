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

  // Closes what the map shows by itself, up to that dialog. Answers the names of the dialogs that it closed.
  static std::vector<std::string> DismissAll(const std::string& upTo = "") {
    std::vector<std::string> closed;
    const auto isAtRest = [] { return TheMap() && TheMap()->IsAtRest() && !NOTE_MGR().IsNoteBubbleVisible(); };
    int turns = 0;
    for (Wait(100); !isAtRest() && ++turns < 600; Wait(100)) {
      if (!TheMap()) continue;
      NOTE_MGR().HideNoteBubble();
      if (!Top() || TheMap()->TopDialog()->IsStopped()) continue;
      if (TopName() == upTo) break;
      closed.push_back(TopName());
      TheMap()->StopDialog(Top());
    }
    return closed;
  }
  // False when the map has come to rest without that dialog.
  static bool SkipTo(const std::string& dialog) {
    DismissAll(dialog);
    Wait(1000);
    return TopName() == dialog;
  }

  // An offer waits for a visit that has nothing else to tell.
  static void VisitUntil(const std::string& dialog) {
    for (int visit = 0; visit < 12; ++visit) {
      SwitchToScreen("MapScreen");
      if (SkipTo(dialog)) return;
    }
    FAIL() << "the map never comes to " << dialog;
  }

  static void Drag(Point from, Point way) {
    SendPointer({PointerEvent::Down, from, {}});
    for (int step = 1; step <= 4; ++step, Wait(16)) SendPointer({PointerEvent::Move, from + way * (step / 4.0), {}});
    SendPointer({PointerEvent::Up, from + way, {}});
  }
};

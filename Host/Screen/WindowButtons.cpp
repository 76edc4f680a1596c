/*
 * Puts buttons for closing, restoring and minimizing the window on the current screen.
 * ShowWindowButtons stores the corner and the action, which AddButtons reads at once and again
 * after each screen transition. HideWindowButtons empties the action, so later screens get no
 * buttons.
 */
#include "Host/Screen/WindowButtons.h"

#include "Host/Actor/Actor.h"
#include "Host/Actor/Drawing.h"
#include "Host/Actor/Events.h"
#include "Host/Screen/ScreenObject.h"

namespace {

struct Row {
  const char* name;
  const char* resource;
  WindowAction action;
};
constexpr Row kRows[] = {
    {"CloseButton", "CloseAppButton", WindowAction::Close},
    {"RestoreButton", "RestoreAppButton", WindowAction::Restore},
    {"MinimizeButton", "MinimizeAppButton", WindowAction::Minimize},
};
constexpr double kDistance = 32;

Point corner;
std::function<void(WindowAction)> act;  // empty while the window has a frame

void AddButtons() {
  const Actor screen = CurrentScreenObject();
  if (!act || !screen) return;
  // The row runs leftwards from the corner: with the corner at (400, 0) the offsets are (398, 2),
  // (366, 2) and (334, 2).
  Point offset = corner + Point{-2, 2};
  for (const Row& row : kRows) {
    screen[row.name] = Table{
        {"resource", row.resource},
        {"alignment", TopRight},
        {"alignTo", TopLeft},
        {"alignmentOffset", offset},
        {"layer", kWindowLayer},
        {"OnButtonClick", [action = row.action](Actor, Value) {
           // Emptying `act` would otherwise destroy the function while it runs.
           const auto perform = act;  // which may hide the buttons
           perform(action);
           return true;
         }}};
    offset.x -= kDistance;
  }
}

}  // namespace

void ShowWindowButtons(Point topRight, std::function<void(WindowAction)> newAct) {
  // Every screen is built anew, so each gets buttons of its own.
  static const bool follows = (ListenToHub("ORVO_SCREENTRANSITION", AddButtons), true);
  (void)follows;
  // Both are set before AddButtons, which does nothing without an action.
  corner = topRight;
  act = std::move(newAct);
  AddButtons();
}

void HideWindowButtons() {
  act = nullptr;
  const Actor screen = CurrentScreenObject();
  for (const Row& row : kRows) {
    if (screen && screen[row.name]) screen[row.name].Destroy();
  }
}

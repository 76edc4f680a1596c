// How dialogs come on and go.

#include "App/Scripts/Look/TopBar.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Globals.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Dialog.h"
#include "OrvoEngine/Scripts/Interpolate.h"
#include "OrvoEngine/Scripts/Screen.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(AppDialogs)

ON_LOAD {
  // Puts the constant among the globals under its own name too; the C++ code here uses it
  // directly.
  Globals().Set("DIALOG_SLIDE_SPEED", DIALOG_SLIDE_SPEED);
  DefineScript("DefaultDialogIntroScript", "SlideUpDialog");
  DefineScript("DefaultDialogExitScript", "SlideDownDialog");
}

// How dialogs come on. The host has placed the dialog; it starts beside the screen, goes a little past its place
// and settles there.

namespace {

constexpr double kOvershoot = 10;

// Both slides wait for their end, so the keyboard is allowed only once the dialog stands still.
// The caller's start point shares one coordinate with the dialog's place, so the move runs along a
// single axis.
void SlideIn(const Actor& dialog, Point start) {
  // Must be read before the position is overwritten below, since it is the only record of where
  // the host placed the dialog.
  const Point home = dialog.position;
  // The overshoot points away from the start. Coming up from y 768 to a home at y 100 gives -10,
  // so the dialog runs to 90 and then drops back to 100; an axis with equal values gets 0.
  const auto past = [](double from, double to) { return from < to ? kOvershoot : from > to ? -kOvershoot : 0; };
  dialog.visible = true;
  dialog.position = start;
  SlideAndWait(dialog, home + Point{past(start.x, home.x), past(start.y, home.y)}, DIALOG_SLIDE_SPEED);
  SlideAndWait(dialog, home, DIALOG_SLIDE_SPEED / 2);
  AllowOnScreenKeyboard(dialog);
}

}  // namespace

SCRIPT(SlideUpDialog, Actor dialog) { SlideIn(dialog, {dialog.position.x, CurrentScreen().height}); }
// One dialog height above y 0, so that its lower edge just touches the top of the screen.
SCRIPT(DropDialog, Actor dialog) { SlideIn(dialog, {dialog.position.x, -dialog.height}); }
SCRIPT(SlideDownIntroDialog, Actor dialog) { SlideIn(dialog, {dialog.position.x, -dialog.height}); }
SCRIPT(SlideFromRightDialog, Actor dialog) { SlideIn(dialog, {2 * dialog.width, dialog.position.y}); }
SCRIPT(SlideFromLeftDialog, Actor dialog) { SlideIn(dialog, {-2 * dialog.width, dialog.position.y}); }

SCRIPT(DropDialog_Delayed, Actor dialog) {
  // The wait comes before SlideIn, so it also delays the moment when the dialog is made visible.
  ScriptDelay(500, "DialogTimers");
  SlideIn(dialog, {dialog.position.x, -dialog.height});
}

// It ends a little below its place; its exit lifts it again.
SCRIPT(SlideUpFromBottomDialog, Actor dialog) {
  const Point home = dialog.position;
  PlaySound("slot_machine_spin_stop_10.ogg");
  // Moved one own height down before it is made visible, so that it isn't seen at its place first.
  dialog.position = home + Point{0, dialog.height};
  dialog.visible = true;
  SlideAndWait(dialog, home, 150);
  SlideAndWait(dialog, home + Point{0, 4}, 50);
  AllowOnScreenKeyboard(dialog);
}

// How they go. The host removes them afterwards.

namespace {

// Waits until the slide is done, because the host removes the dialog after the script. By default
// it takes half the time of the first slide in SlideIn.
void SlideOutTo(const Actor& dialog, Point end, double milliseconds = DIALOG_SLIDE_SPEED / 2) {
  SlideAndWait(dialog, end, milliseconds);
}

void RaiseOut(const Actor& dialog) { SlideOutTo(dialog, {dialog.position.x, -dialog.height}); }

}  // namespace

SCRIPT(SlideDownDialog, Actor dialog) {
  SlideOutTo(dialog, {dialog.position.x, CurrentScreen().height}, DIALOG_SLIDE_SPEED);
}

SCRIPT(RaiseDialog, Actor dialog) { RaiseOut(dialog); }
SCRIPT(RaiseDownDialog, Actor dialog) { SlideOutTo(dialog, {dialog.position.x, CurrentScreen().height}); }
SCRIPT(SlideOffRightDialog, Actor dialog) { SlideOutTo(dialog, {CurrentScreen().width, dialog.position.y}); }
SCRIPT(SlideOffLeftDialog, Actor dialog) { SlideOutTo(dialog, {-dialog.width, dialog.position.y}); }

SCRIPT(SlideOffIntroDialog, Actor dialog) {
  // The child is optional; a dialog without it is just raised.
  if (const Actor particles = dialog["hgeParticles"]) particles.visible = false;
  RaiseOut(dialog);
}

SCRIPT(SlideDownFromBottomDialog, Actor dialog) {
  const Point start = dialog.position;
  PlaySound("swish10.ogg");
  // The start is where SlideUpFromBottomDialog left the dialog, 4 below home. With home at y 500
  // it starts at 504, lifts to 500, then drops to 504 plus its height.
  SlideAndWait(dialog, start - Point{0, 4}, 50);
  SlideAndWait(dialog, start + Point{0, dialog.height}, 100);
}

// Dialogs of two panels: the main one comes from above, that of the best players from below.

namespace {

// On Android the lower panel stands on the lower edge of the screen, wherever it was laid out.
Point HomeOfLowerPanel(const Actor& dialog, Point laidOut) {
  if (!IsAndroid()) return laidOut;
  // The edge is reckoned in screen coordinates and then turned into the dialog's own, as panel
  // positions are relative to it. A screen of 768 and a panel of 200 give a global top of 568. The
  // dialog itself must already stand in its place.
  const double top = CurrentScreen().height - dialog["TopTenPanel"].height;
  return {laidOut.x, dialog.GlobalToLocalCoord({0, top}).y};
}

// Puts the bar's anchor point at the middle of the screen's lower edge, shifted by the offset.
// MidBottom with {0, 0} rests the bar on the edge; MidTop with {0, 15} puts its top 15 below it,
// out of sight. Screens without such a bar are left alone.
void MoveNavigationBar(const Actor& dialog, const Value& anchor, Point fromBottomCenter) {
  const Actor screen = dialog.screen();
  if (const Actor bar = screen.FindChild("NavigationBar")) {
    InterpolateGlobalPoint(bar, anchor, screen.GetGlobalPoint(MidBottom) + fromBottomCenter, 1);
  }
}

void SlideOnTwoPanels(const Actor& dialog) {
  const Actor mainPanel = dialog["MainPanel"], lowerPanel = dialog["TopTenPanel"];
  // Both homes are read before the panels are moved off, and the panels are off before the dialog
  // becomes visible.
  const Point mainHome = mainPanel.position, lowerHome = HomeOfLowerPanel(dialog, lowerPanel.position);
  mainPanel.position = {mainHome.x, -dialog.height};
  lowerPanel.position = {lowerHome.x, CurrentScreen().height};
  ScriptDelay(150, "DialogTimers");
  dialog.visible = true;
  mainPanel.SlideTo(mainHome, DIALOG_SLIDE_SPEED);
  lowerPanel.SlideTo(lowerHome, DIALOG_SLIDE_SPEED);
  // SlideTo doesn't wait, so both panels move at once; this delay of the same length holds the
  // keyboard back until they have arrived.
  ScriptDelay(DIALOG_SLIDE_SPEED, "DialogTimers");
  AllowOnScreenKeyboard(dialog);
}

void SlideOffTwoPanels(const Actor& dialog) {
  const Actor mainPanel = dialog["MainPanel"], lowerPanel = dialog["TopTenPanel"];
  mainPanel.SlideTo({mainPanel.position.x, -dialog.height - (IsAndroid() ? 50 : 0)}, DIALOG_SLIDE_SPEED / 2);
  lowerPanel.SlideTo({lowerPanel.position.x, CurrentScreen().height}, DIALOG_SLIDE_SPEED / 2);
  // Twice as long as the slides, so the panels are out before the script ends and the dialog is
  // removed.
  ScriptDelay(DIALOG_SLIDE_SPEED, "DialogTimers");
}

}  // namespace

SCRIPT(SlideOnTwoPanelsDialog, Actor dialog) { SlideOnTwoPanels(dialog); }
SCRIPT(SlideOffTwoPanelsDialog, Actor dialog) { SlideOffTwoPanels(dialog); }

SCRIPT(SlideOnTopTenPanelDialog, Actor dialog, Point target) {
  const Actor panel = dialog["TopTenPanel"];
  // The caller names the target, because the panel's present position need not be its home.
  const Point home = HomeOfLowerPanel(dialog, target);
  panel.position = {home.x, dialog.screen().height};
  panel.SlideTo(home, DIALOG_SLIDE_SPEED / 2);
  ScriptDelay(DIALOG_SLIDE_SPEED / 2, "DialogTimers");
  MoveNavigationBar(dialog, MidBottom, {0, 0});
}

SCRIPT(SlideOffTopTenPanelDialog, Actor dialog) {
  const Actor panel = dialog["TopTenPanel"];
  // The bar goes before the panel, the reverse of SlideOnTopTenPanelDialog, where it comes after
  // the panel has arrived.
  MoveNavigationBar(dialog, MidTop, {0, 15});
  panel.SlideTo({panel.position.x, dialog.screen().height}, DIALOG_SLIDE_SPEED / 2);
}

/*
 * Gives dialogs their base look and the scripts that bring them in and out. A dialog slides in
 * from the left, overshoots and settles; it leaves by drawing back a little and running off to the
 * right, while the underlay behind it fades. At load these scripts are bound to the four default
 * names.
 */
#include "OrvoEngine/Scripts/Dialog.h"

#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/LinearFader.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(Dialog)

namespace {

constexpr double kDesignWidth = 800;

}  // namespace

TEMPLATE(Dialog) {
  return Table{
      {"resource", "Actor"},
      {"class", "Dialog"},
      {"title", "Untitled Dialog"},
      {"titleAlignmentOffset", {0, 0}},
  };
}

// What every dialog's title label gets.
TEMPLATE(DialogTitleLabel) {
  return Table{
      {"fgColor", "Black"},
      {"shadowColor", "White"},
      {"font", Table{{"resource", "DialogTitleFont"}}},
      {"alignment", MidTop},
      {"alignTo", MidTop},
      {"alignmentOffset", {0, 20}},
  };
}

// Dialogs without the method are left alone. The flag is set before the call so that the method
// already finds it.
void AllowOnScreenKeyboard(Actor dialog) {
  if (!dialog.HasMethod("ShowOrHideOnScreenKeyboard")) return;
  dialog["allowOnScreenKeyboard"] = true;
  dialog.Call("ShowOrHideOnScreenKeyboard");
}

// The resting place is read before the dialog is moved. With a width of 600 and a home at x 100,
// it starts at -600, slides to 140 and returns to 100.
SCRIPT(SlideInDialog, Actor dialog) {
  const Point home = dialog.position;
  dialog.visible = true;
  dialog.position = {-dialog.width, home.y};
  SlideAndWait(dialog, home + Point{40, 0}, 250);
  SlideAndWait(dialog, home, 100);
  AllowOnScreenKeyboard(dialog);
}

// It only slides: fading a whole dialog is slow.
SCRIPT(SlideOffDialogToTheRight, Actor dialog) {
  const Point start = dialog.position;
  SlideAndWait(dialog, start - Point{40, 0}, 100);
  SlideAndWait(dialog, Point{kDesignWidth, start.y}, 300);
}

SCRIPT(FadeInDialogUnderlay, Actor underlay) {
  // The template's own alpha is the target of the fade, so it must be read before it is zeroed.
  const double alpha = underlay.alpha;
  underlay.alpha = 0;
  FadeAndWait(underlay, alpha, 250, "DialogTimers");
}

SCRIPT(FadeOutAndDestroyDialogUnderlay, Actor underlay) {
  FadeAndWait(underlay, 0, 250, "DialogTimers");
  underlay.Destroy();
}

// Call this from within a script: it yields until the dialog is gone. If no such dialog is open it
// returns at once.
FUNCTION(void, StopDialogAndWait, Actor target, Value dialogName) {
  const Actor screen = target.screen();
  const Actor dialog = screen.GetTopDialog(dialogName);
  if (!dialog) return;
  screen.StopDialog(dialog);
  while (screen.IsDialogDisplaying(dialog)) ScriptBreak();
}

SCRIPT(StopDialogAndWait, Actor target, Value dialogName) { StopDialogAndWait(target, dialogName); }

ON_LOAD {
  DefineScript("DefaultDialogIntroScript", "SlideInDialog");
  DefineScript("DefaultDialogExitScript", "SlideOffDialogToTheRight");
  DefineScript("DefaultDialogUnderlayIntroScript", "FadeInDialogUnderlay");
  DefineScript("DefaultDialogUnderlayDestructionScript", "FadeOutAndDestroyDialogUnderlay");
}

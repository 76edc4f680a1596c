// The transitions with which the bars at the top of the screen come and go beside a dialog.

#include "Host/Actor/Actor.h"
#include "Host/System/Module.h"

MODULE(AppDialogs)

namespace {

// One script to define: under `name`, it adds barScript to the dialog and then runs the
// transition.
struct TransitionWithBar {
  const char* name;
  const char* barScript;  // runs on the dialog
  const char* transition;
};

// The names don't always tell the movement: DropDialog_CombineTopBars slides two panels on, while
// its counterpart RaiseDialog_RevertTopBars raises the whole dialog.
constexpr TransitionWithBar kTransitionsWithBar[] = {
    {"DropDialog_TopBar", "ShowTopBarFromDialog", "DropDialog"},
    {"SlideUpDialog_TopBar", "ShowTopBarFromDialog", "SlideUpDialog"},
    {"SlideDownIntroDialog_TopBar", "ShowTopBarFromDialog", "SlideDownIntroDialog"},
    {"SlideFromRightDialog_TopBar", "ShowTopBarFromDialog", "SlideFromRightDialog"},
    {"SlideFromLeftDialog_TopBar", "ShowTopBarFromDialog", "SlideFromLeftDialog"},
    {"DropDialog_SpecialGems", "ShowSpecialGemsTopBarFromDialog", "DropDialog"},
    {"DropDialog_CombineTopBars", "CombineResourcesTopBar", "SlideOnTwoPanelsDialog"},
    {"RaiseDialog_TopBar", "HideTopBarFromDialog", "RaiseDialog"},
    {"RaiseDownDialog_TopBar", "HideTopBarFromDialog", "RaiseDownDialog"},
    {"SlideOffIntroDialog_TopBar", "HideTopBarFromDialog", "SlideOffIntroDialog"},
    {"SlideOffLeftDialog_TopBar", "HideTopBarFromDialog", "SlideOffLeftDialog"},
    {"SlideOffRightDialog_TopBar", "HideTopBarFromDialog", "SlideOffRightDialog"},
    {"RaiseDialog_SpecialGems", "HideSpecialGemsTopBarFromDialog", "RaiseDialog"},
    {"RaiseDialog_RevertTopBars", "RevertCombinedTopBar", "RaiseDialog"},
};

// Calls the script within the running one, so the caller goes on only when the transition has
// ended. What should move beside the dialog must therefore be added before this call.
void RunTransition(const char* name, const Actor& dialog) { FindScript(name).Call({dialog}); }

// The bar of special gems moves by a script of its own.
void RunWithSpecialGemsBar(const Actor& dialog, const char* barScript, const char* transition) {
  // Added to the bar itself, not to the dialog as in the table's rows. Without the bar only the
  // transition runs.
  if (const Actor bar = dialog.screen().FindChild("TopBar_SpecialGems")) bar.AddScript(barScript);
  RunTransition(transition, dialog);
}

// Skips a bar that is missing or already hidden, so that no hiding script is started for it.
void HideBarIfVisible(const Actor& dialog, const char* bar, const char* barScript) {
  const Actor found = dialog.screen().FindChild(bar);
  if (found && found.visible) dialog.AddScript(barScript);
}

}  // namespace

ON_LOAD {
  for (const TransitionWithBar& row : kTransitionsWithBar) {
    // The reference to the row stays valid after the loop, since the table is static.
    // RaiseDialog_TopBar, for example, adds HideTopBarFromDialog and then calls RaiseDialog.
    DefineScript(row.name, MakeFunction([&row](Actor dialog) {
                   dialog.AddScript(row.barScript);
                   RunTransition(row.transition, dialog);
                 }));
  }
}

SCRIPT(DropDialog_TopBar_SpecialGems, Actor dialog) {
  // The transition named here is itself a row of the table, so the ordinary top bar comes along as
  // well.
  RunWithSpecialGemsBar(dialog, "ShowSpecialGemsTopBar", "DropDialog_TopBar");
}

SCRIPT(RaiseDialog_TopBar_SpecialGems, Actor dialog) {
  RunWithSpecialGemsBar(dialog, "HideSpecialGemsTopBar", "RaiseDialog_TopBar");
}

// The bar comes when both panels stand still. A dialog that is closed before has none to take away.
SCRIPT(SlideOnTwoPanelsDialog_TopBar, Actor dialog) {
  RunTransition("SlideOnTwoPanelsDialog", dialog);
  dialog.AddScript("ShowTopBarWithStarsFromDialog");
  // Set only after the panels have arrived; the exit script reads it to learn whether there is a
  // bar to hide.
  dialog["hasTopBarWithStars"] = true;
}

SCRIPT(SlideOffTwoPanelsDialog_TopBar, Actor dialog) {
  if (dialog["hasTopBarWithStars"]) dialog.AddScript("HideTopBarWithStarsFromDialog");
  RunTransition("SlideOffTwoPanelsDialog", dialog);
}

SCRIPT(SlideOffTwoPanelsDialog_HideTopBars, Actor dialog) {
  // Each bar is checked for itself, so none, one or both may go along with the panels.
  HideBarIfVisible(dialog, "TopBar", "HideTopBarFromDialog");
  HideBarIfVisible(dialog, "TopBar_SpecialGems", "HideSpecialGemsTopBarFromDialog");
  RunTransition("SlideOffTwoPanelsDialog", dialog);
}

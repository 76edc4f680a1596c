// What Android's back key asks on the menu.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "Host/Game.h"

// Asks in a small message dialog whether to quit the game. The class ties YesButton to QuitGame
// and sets no handler for a no, which therefore does nothing more here.
MODULE(AppDialogs)

static const DialogClass quitDialog("AreYouSureQuitDialog_Android", {.buttons = {{"YesButton", QuitGame}}});

TEMPLATE(AreYouSureQuitDialog_Android) {
  return MessageDialog({.head = "",
                        .picture = {"Dedizo_Customer_Support", "Dedizo_Customer_Support.png"},
                        .text = {"text", "Are you sure\nyou want to quit?", Bold(28)},
                        .foot = YesNoFoot(),
                        .isSmall = true,
                        .hasPanel = false});
}

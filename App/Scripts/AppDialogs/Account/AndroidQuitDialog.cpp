// What Android's back key asks on the menu.

#include "App/Scripts/AppDialogs/Account/Parts.h"
#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Game.h"
#include "Host/Screen/DialogClass.h"
#include "Host/System/Module.h"

MODULE(AppDialogs)

namespace {

const DialogClass quitDialog("AreYouSureQuitDialog_Android", {.buttons = {{"YesButton", QuitGame}}});

}  // namespace

TEMPLATE(AreYouSureQuitDialog_Android) {
  return AsSmall(With(Table{
      {"resource", "LargeLongerDialog"},
      {"class", "AreYouSureQuitDialog_Android"},
      {"Dedizo_Customer_Support", SupportMascot()},
      {"text", PlacedText("AppDialogBoldLabel", "Are you sure\nyou want to quit?", Center, {0, 36}, Wrapped(270, 80))},
      {"CancelButton", Table{{"resource", "CancelButton"}}},
  }, YesAndNoButtons()));
}

// What Android's back key asks on the menu.

#include "App/Scripts/AppDialogs/Account/Parts.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Game.h"
#include "Host/Screen/DialogClass.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"

MODULE(AppDialogs)

namespace {

const DialogClass quitDialog("AreYouSureQuitDialog_Android", {.buttons = {{"YesButton", QuitGame}}});

Value Answer(const char* key, double x) {
  return PlacedText("EndGameDialogBigButton", key, MidBottom, {x, -26}, Table{
      {"size", {132, 52}},
      {"font", FontOfSize("AppButtonFont", 32)},
      {"textWidthLimit", 80},
      {"buttonClosesDialog", true},
  });
}

}  // namespace

TEMPLATE(AreYouSureQuitDialog_Android) {
  return Table{
      {"resource", "LargeLongerDialog"},
      {"class", "AreYouSureQuitDialog_Android"},
      {"image", "DialogGeneric_Small.png"},
      {"size", {325, 335}},
      {"Dedizo_Customer_Support", SupportMascot()},
      {"text", PlacedText("AppDialogBoldLabel", "Are you sure\nyou want to quit?", Center, {0, 36}, Wrapped(270, 80))},
      {"YesButton", Answer("Yes", -72)},
      {"NoButton", Answer("No", 72)},
      {"CancelButton", Table{{"resource", "CancelButton"}}},
  };
}

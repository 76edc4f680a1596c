// The player is asked twice before his account is forgotten. His progress on this device stays.

#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Actor/Actor.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Screen/DialogClass.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/StandIn.h"
#include "Host/System/Module.h"

MODULE(AppDialogs)

namespace {

void Delete(Actor panel) {
  panel["YesDeleteButton"].active = false;
  Request(Service::Support, [panel](Answer answer) {
    if (panel) panel["YesDeleteButton"].active = true;
    if (answer != Answer::Yes) return;
    SignOut();
    Authentication_FinalizeRemotePlayerSwitch();
    ShowDialog("AccountDeleteTakeSomeTimePanel", {}, /*pausesGame=*/true);
    if (panel) panel.Call("Close");
  });
}

const DialogClass confirmPanel("AccountDeleteConfirmPanel", {.buttons = {
    {"YesDeleteButton", [] { ShowDialog("AccountDeleteDoubleCheckPanel", {}, /*pausesGame=*/true); }},
}});
const DialogClass doubleCheckPanel("AccountDeleteDoubleCheckPanel", {.buttons = {{"YesDeleteButton", Delete}}});

Value Body(const char* key, double y, double height) {
  return TextAt("AppDialogSmallLabel", key, y, Wrapped(270, height));
}

Value Choice(const char* key, double y, bool closes, const char* shortcut) {
  return PlacedText("AppButtonLarge", key, MidBottom, {0, y},
                    Table{{"buttonClosesDialog", closes}, {"shortcutKey", shortcut}});
}

Value Panel(const char* title, const Value& more) {
  return With(Table{
      {"resource", "LargeLongerDialog"},
      {"XButton", Table{{"resource", "CancelButton"}}},
      {"Title", DialogHeading(title)},
  }, more);
}

Value Question(const char* title, bool yesCloses, const Value& more) {
  return With(Panel(title, Table{
      {"YesDeleteButton", Choice("ADEL Confirm dialogue confirmation button", -82, yesCloses, "d")},
      {"NoDeleteButton", Choice("ADEL Confirm dialogue go back button", -22, true, "n")},
  }), more);
}

}  // namespace

TEMPLATE(AccountDeleteConfirmPanel) {
  return Question("ADEL Confirm dialogue title", true, Table{
      {"class", "AccountDeleteConfirmPanel"},
      {"InfoLabel", Body("ADEL Confirm dialogue body", 170, 190)},
  });
}

TEMPLATE(AccountDeleteDoubleCheckPanel) {
  return Question("ADEL Warning dialogue title", false, Table{
      {"class", "AccountDeleteDoubleCheckPanel"},
      {"InfoLabel1", Body("ADEL Warning dialogue question", 94, 52)},
      {"InfoLabel2", Body("ADEL Warning dialogue bullet 1", 150, 46)},
      {"InfoLabel3", Body("ADEL Warning dialogue bullet 2", 200, 46)},
      {"InfoLabel4", Body("ADEL Warning dialogue bullet 3", 250, 46)},
  });
}

TEMPLATE(AccountDeleteTakeSomeTimePanel) {
  return Panel("ADEL Confirmation request dialogue title", Table{
      {"InfoLabel", Body("ADEL Confirmation request dialogue body", 200, 240)},
      {"DoneButton", Choice("Done", -22, true, "d")},
  });
}

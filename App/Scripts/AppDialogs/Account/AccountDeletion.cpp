// The player is asked twice before his account is forgotten.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Screen/Showing.h"

// Leads the player through deleting his account: the yes button of the first panel opens the
// second, the yes button there asks for the deletion, and success opens a third that speaks of the
// time it takes. The DialogClass entries find their buttons by name, so a button renamed in the
// templates loses its handler. The first two panels share one foot and differ in whether the yes
// button closes its dialog by itself.
MODULE(AppDialogs)

namespace {

// The button is off while the request runs, so a second press cannot send another. The answer may
// find the panel gone, hence the test before each use. On failure the panel stays open with its
// button live again; on success the last panel is shown even if this one is no longer there.
void Delete(Actor panel) {
  panel["YesDeleteButton"].active = false;
  DeleteAccount([panel](bool isDeleted) {
    if (panel) panel["YesDeleteButton"].active = true;
    if (!isDeleted) return;
    ShowDialog("AccountDeleteTakeSomeTimePanel", {}, /*pausesGame=*/true);
    if (panel) panel.Call("Close");
  });
}

const DialogClass confirmPanel("AccountDeleteConfirmPanel", {.buttons = {
    {"YesDeleteButton", [] { ShowDialog("AccountDeleteDoubleCheckPanel", {}, /*pausesGame=*/true); }},
}});
const DialogClass doubleCheckPanel("AccountDeleteDoubleCheckPanel", {.buttons = {{"YesDeleteButton", Delete}}});

// The second question passes false, since Delete has yet to wake the button or close the panel
// itself.
Foot DeleteOrGoBack(bool deletionCloses) {
  return {Table{
      {"YesDeleteButton", FootButton("AppButtonLarge", "ADEL Confirm dialogue confirmation button", 0, Table{
          {"alignmentOffset", {0, kFootY - 60}},
          {"buttonClosesDialog", deletionCloses},
          {"shortcutKey", "d"},
      })},
      {"NoDeleteButton", FootButton("AppButtonLarge", "ADEL Confirm dialogue go back button", 0,
                                    Table{{"shortcutKey", "n"}})},
  }, 140};
}

}  // namespace

TEMPLATE(AccountDeleteConfirmPanel) {
  return MessageDialog({.head = {"ADEL Confirm dialogue title", "Title", "XButton"},
                        .text = {"InfoLabel", "ADEL Confirm dialogue body"},
                        .foot = DeleteOrGoBack(true),
                        .hasPanel = false});
}

TEMPLATE(AccountDeleteDoubleCheckPanel) {
  const Value dialog = TitledDialog({"ADEL Warning dialogue title", "Title", "XButton"}, DeleteOrGoBack(false).buttons);
  // The step is added before use, so the labels lie at 95, 146, 197 and 248, named InfoLabel1 to
  // InfoLabel4.
  double y = 44;
  int number = 0;
  for (const char* text : {"question", "bullet 1", "bullet 2", "bullet 3"}) {
    dialog.Set(Format("InfoLabel%d", {++number}),
               TextAt("AppDialogSmallLabel", std::string("ADEL Warning dialogue ") + text, y += 51, Wrapped(270, 46)));
  }
  return dialog;
}

TEMPLATE(AccountDeleteTakeSomeTimePanel) {
  return MessageDialog({.head = {"ADEL Confirmation request dialogue title", "Title", "XButton"},
                        .text = {"InfoLabel", "ADEL Confirmation request dialogue body"},
                        .foot = {Table{{"DoneButton", FootButton("AppButtonLarge", "Done", 0,
                                                                 Table{{"shortcutKey", "d"}})}}},
                        .hasPanel = false});
}

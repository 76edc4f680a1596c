// For a player whose card holds less gold than none, or more than anybody can have. It has no cross: he leaves it
// mended, or by way of support.

#include "App/Scripts/AppDialogs/Account/Parts.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/Screen/DialogClass.h"
#include "Host/System/Module.h"

// Offers to mend a gold balance that is out of range and tells how that went. Each outcome is a
// page of the one dialog, built from a table and set under "page_" and its name; opening the
// dialog and pressing a fix button pick a page through ShowPage. Those names are pieced together
// at run time, so Side, Fix and the table must agree on them.
MODULE(AppDialogs)

namespace {

// Whatever is not Negative counts as Positive, so the result always completes a page name.
std::string Side() { return CheckGold() == GoldBalance::Negative ? "Negative" : "Positive"; }

void Fix(Actor dialog) {
  // Read before MendGold, which may change the balance that Side looks at; the success page must
  // match the trouble there was.
  const std::string side = Side();
  dialog.Call("ShowPage", {MendGold() ? "FixSuccess" + side : "FixFail"});
}

const DialogClass fixDialog("AprilFoolsFixDialog", {
    .open = [](Actor dialog) { dialog.Call("ShowPage", {"PromptToFix" + Side()}); },
    .buttons = {{"FixMeButtonPositive", Fix}, {"FixMeButtonNegative", Fix}},
});

struct Page {
  const char *name, *title, *message;
  const char *button, *buttonText;  // none where support is the only way on
  bool closes;
};
// The last field is false where Fix has still to turn the page of the same dialog.
constexpr Page kPages[] = {
    {"PromptToFixPositive", "Oops!", "AprilFoolsFixMessagePositiveBalance", "FixMeButtonPositive", "Fix Me", false},
    {"PromptToFixNegative", "Oops!", "AprilFoolsFixMessageNegativeBalance", "FixMeButtonNegative", "Fix Me", false},
    {"FixSuccessPositive", "All Fixed!", "AprilFoolsSuccessMessagePositiveBalance", "OkayButton", "Okay", true},
    {"FixSuccessNegative", "All Fixed!", "AprilFoolsSuccessMessageNegativeBalance", "FreeGoldButton", "Get Free Gold",
     true},
    {"FixFail", "Oops!", "AprilFoolsFailMessage", nullptr, nullptr, true},
};

// On a page without its own button, support closes the dialog as it opens; elsewhere the dialog
// stays.
Value PageFor(const Page& page) {
  const Value children = Table{
      {"message", PlacedText("AppDialogDataLabel", page.message, Center, {0, 14}, Wrapped(270, 130))},
      {"SupportButton", SupportButton(/*closesDialog=*/!page.button)},
  };
  if (page.button) {
    children.Set(page.button, PlacedText("AppButtonLarge_green", page.buttonText, MidBottom, {0, -68},
                                         Table{{"enterKey", true}, {"buttonClosesDialog", page.closes}}));
  }
  return DialogPage(page.title, children);
}

}  // namespace

TEMPLATE(AprilFoolsFixDialog) {
  const Value dialog = Table{
      {"resource", "LargeLongerDialog"},
      {"introScriptName", "SlideDownIntroDialog_TopBar"},
      {"dialogExitScriptName", "SlideOffIntroDialog_TopBar"},
      {"ShowPage", FindGlobal("ShowPage")},
      {"Dedizo_Customer_Support", SupportMascot()},
  };
  for (const Page& page : kPages) dialog.Set(std::string("page_") + page.name, PageFor(page));
  return dialog;
}

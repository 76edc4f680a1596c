// The way to support, and the diagnostics that a player can give it. Nothing leaves the device: they go into a file.

#include "App/Scripts/AppDialogs/Account/Parts.h"
#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Guide/Publisher.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Services/Social.h"
#include "Host/Services/StandIn.h"
#include "Host/System/Device.h"
#include "Host/System/Files.h"
#include "Host/System/TimeOfDay.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

// The support dialog shows the account's ID, lets the player copy it, and leads to the publisher's
// support or to the diagnostics dialog. That second dialog moves between four pages through
// ShowPage. Either send button puts up the waiting page and makes a request, and the answer leads
// to saving, back to the question or to the failure page. Once the file is written, its name
// stands on the last page, ready to be copied.
MODULE(AppDialogs)

namespace {

Value Wide(const char* key, double y, const Value& more = {}) {
  return PlacedText("AppButtonLarge", key, MidTop, {0, y},
                    With(Table{{"size", {196, 42}}, {"font", FontOfSize("AppButtonFont", 22)}}, more));
}

// The default height is for a single line; longer texts pass their own, such as 110 for the body
// of a page that sends.
Value Line(const char* key, double y, double height = 28) {
  return PlacedText("AppDialogDataLabel", key, MidTop, {0, y}, Wrapped(260, height));
}

Value IdLine(const char* key, double y) { return With(Line(key, y), Table{{"font", "ParseIDFont"}}); }

void Copy(const Actor& label) { CopyAndTell(label.text); }

void FillSupport(Actor dialog) {
  const std::string id = AccountOfPlayer();
  // Without an account the label keeps the template's "No User ID", and the copy button is
  // inactive so that these words aren't copied as an ID.
  if (!id.empty()) dialog["ParseUserName"].text = id;
  dialog["CopyButton"].active = !id.empty();
}

void ContactSupport() {
  LogLine("Support clicked");
  Publisher::ShowSupport(Language());
}

const DialogClass supportDialog("TechSupportDialog", {
    .open = FillSupport,
    .buttons = {
        {"SupportButton", ContactSupport},
        {"CopyButton", [](Actor dialog) { Copy(dialog["ParseUserName"]); }},
    },
});

// Without anything that names the player or his account.
std::string Diagnostics() {
  const Player& player = ThePlayer();
  // Both sections are written out whole. Whatever is added to Possessions or Statistics therefore
  // lands in the file too, and must keep to the rule above.
  return Format("version: %s\ndevice: %s\nlanguage: %s\nlevel: %d\nowned: %s\nstatistics: %s\n",
                {GetVersionAsString(), Device().name, Language(), player.ReachedLevel(),
                 Literal(player.Section("Possessions").AsValue()), Literal(player.Section("Statistics").AsValue())});
}

void SaveDiagnostics(const Actor& dialog) {
  // The time sets one save's file apart from the next; two saves at the same DeviceTime would
  // share a name.
  const std::string name = "diagnostics-" + std::to_string(DeviceTime()) + ".txt";
  try {
    // Writing comes first, so the name is shown only for a file that was written. If an Error is
    // thrown, the label stays as it was and the failure page appears, from which the player can
    // try again.
    WriteDataFile(name, Diagnostics());
    dialog.FindChild("UploadIDLabel").text = name;
    dialog.Call("ShowPage", {"InfoSent"});
  } catch (const Error& error) {
    LogFault(std::string("The diagnostics were not saved: ") + error.what());
    dialog.Call("ShowPage", {"InfoFailedToSend"});
  }
}

void SendDiagnostics(Actor dialog) {
  dialog.Call("ShowPage", {"SendingInfo"});
  Request(Service::Support, [dialog](Answer answer) {
    // The dialog may be gone by the time the answer comes; then nothing is saved.
    if (!dialog) return;
    // Cancel brings back the question with no word of failure. Any answer other than Yes and
    // Cancel ends on the failure page.
    if (answer == Answer::Yes) SaveDiagnostics(dialog);
    else dialog.Call("ShowPage", {answer == Answer::Cancel ? "PromptingForSend" : "InfoFailedToSend"});
  });
}

// The question and the failure page each have a send button with a name of its own; both start the
// same steps.
const DialogClass diagnosticsDialog("SendAppDiagnosticsDialog", {.buttons = {
    {"SendInfoButtonA", SendDiagnostics},
    {"SendInfoButtonB", SendDiagnostics},
    {"CopyButton", [](Actor dialog) { Copy(dialog.FindChild("UploadIDLabel")); }},
}});

// Builds the question and the failure page, which differ in their words, in the names of the body
// and the send button, and in which of them is first.
Value PageThatSends(const char* title, const char* body, const char* button, bool isFirst) {
  return DialogPage(title, Table{
      {isFirst ? "Body" : "FailureDescriptionLabel", Line(body, 170, 110)},
      {button, Wide("Send Diagnostics", 305, Table{{"shortcutKey", "Y"}})},
      {"NoThanksButton", Wide("No thanks", 355, Table{{"shortcutKey", "N"}, {"buttonClosesDialog", true}})},
  }, isFirst);
}

}  // namespace

// SendDataButton carries its click in the template itself, which is why supportDialog has no
// handler for it.
TEMPLATE(TechSupportDialog) {
  return TitledDialog({"NEED SOME HELP?", "Title", "XButton"}, Table{
      {"Dedizo_Customer_Support", SupportMascot()},
      {"SupportButton", Wide("Contact Support", 165, Table{{"shortcutKey", "S"}, {"scripts", {"SparkleRandomly"}}})},
      {"DescriptionOfUserName", Line("Rillane User ID:", 228)},
      {"ParseUserName", IdLine("No User ID", 260)},
      {"CopyButton", Wide("Copy to Clipboard", 305, Table{{"enterKey", true}, {"shortcutKey", "o"}})},
      {"SendDataButton", Wide("Send Diagnostics", 355, Table{
          {"shortcutKey", "d"},
          {"OnButtonClick", OpensDialog("SendAppDiagnosticsDialog")},
      })},
  });
}

// ShowPage is given the names of these pages without "page_": "InfoSent" belongs to page_InfoSent.
// Rename a page here and the calls above must follow.
TEMPLATE(SendAppDiagnosticsDialog) {
  return Table{
      {"resource", "LargeLongerDialog"},
      {"ShowPage", FindGlobal("ShowPage")},
      {"XButton", Table{{"resource", "CancelButton"}}},
      {"Dedizo_Customer_Support", SupportMascot()},
      {"page_PromptingForSend", PageThatSends("NEED SOME HELP?", "Diagnostics.Question", "SendInfoButtonA", true)},
      {"page_InfoFailedToSend",
       PageThatSends("Could not send!", "SendAppDiagnostics_ErrorDefault", "SendInfoButtonB", false)},
      {"page_SendingInfo", DialogPage("Please wait...", Table{
          {"ActivityIndicator", ActivityIndicator(30)},
      })},
      {"page_InfoSent", DialogPage("Saved", Table{
          {"DescriptionOfUploadID", Line("Diagnostics.Saved", 170, 80)},
          {"UploadIDLabel", IdLine("", 260)},
          {"CopyButton", Wide("Copy to Clipboard", 305, Table{{"shortcutKey", "o"}})},
          {"OkayButton", Wide("Okay", 355, Table{{"enterKey", true}, {"buttonClosesDialog", true}})},
      })},
  };
}

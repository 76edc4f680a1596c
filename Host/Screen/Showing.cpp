/*
 * Opens dialogs on the current screen and fetches translated texts from the global STRINGS.
 * Dialogs start under their plain name, even where TemplateOfDialog picks a platform's own
 * template, so scripts and hooks need not know the difference.
 */
#include "Host/Screen/Showing.h"

#include "Host/Actor/Template.h"
#include "Host/Core/Globals.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Device.h"
#include "Host/System/Notices.h"

namespace {

constexpr const char* kSheet = "StandInDialog";

// The sheet that waits for an answer; its reply clears this.
Ref<DialogObject> openQuestion;

}  // namespace

std::string Translated(std::string_view key) { return FindGlobal("STRINGS").Call({key}).String(); }
std::string Translated(std::string_view key, const std::string& otherwise) {
  return FindGlobal("STRINGS").Call({key, otherwise}).String();
}

std::string TemplateOfDialog(std::string_view name) {
  // On Google Play "Shop" becomes "Shop_GooglePlay" if there is such a template, and stays "Shop"
  // otherwise.
  const std::string platformsOwn = std::string(name) + "_GooglePlay";
  return IsGooglePlay() && FindTemplate(platformsOwn) ? platformsOwn : std::string(name);
}

void ShowDialog(std::string_view name, const std::vector<Value>& data, bool pausesGame) {
  if (ScreenObject* const screen = CurrentScreenObject()) {
    screen->StartDialog(TemplateOfDialog(name), name, pausesGame, data);
  }
}

void ShowUntilClosed(std::string_view name, const std::vector<Value>& data, const std::function<void()>& whenClosed) {
  ScreenObject* const screen = CurrentScreenObject();
  if (!screen) return;
  DialogObject* const dialog = screen->StartDialog(TemplateOfDialog(name), name, /*pausesGame=*/false, data);
  if (dialog) dialog->whenClosed = whenClosed;
  else whenClosed();
}

void AwaitDialog(std::string_view name, const std::vector<Value>& data) {
  ShowDialog(name, data);
  AwaitNoDialog();
}

// Asks for the current screen anew with every tick, so after a switch it waits for the dialogs of
// the new screen.
void AwaitNoDialog() {
  while (CurrentScreenObject()->IsDialogDisplaying({})) NextTick();
}

void TellOnSheet(const std::string& text) { ShowDialog(kSheet, {text}, /*pausesGame=*/true); }

void AskOnSheet(const std::string& text, std::function<void(bool)> answer, const char* agreeKey) {
  ScreenObject* const screen = CurrentScreenObject();
  if (!screen) return answer(false);
  // Closed before the new sheet is stored, because the reply of the old one sets openQuestion to
  // null.
  if (openQuestion) openQuestion->Close();
  const Value reply = MakeFunction([answer](bool goesOn) {
    openQuestion = nullptr;
    answer(goesOn);
  });
  openQuestion =
      screen->StartDialog(TemplateOfDialog(kSheet), kSheet, /*pausesGame=*/true, {text, reply, Translated(agreeKey)});
}

void ShowNotices() {
  Clock::OnTick([] {
    // Notices are taken only once there is a screen; ShowDialog would drop them before that.
    if (!CurrentScreenObject()) return;
    for (const std::string& key : TakeNotices()) TellOnSheet(Translated(key));
  });
}

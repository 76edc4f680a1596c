#include "Host/Screen/LoginProgress.h"

#include "Host/Actor/Actor.h"
#include "Host/Actor/Events.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Services/SignIn.h"
#include "Host/System/Settings.h"

namespace {

const char* const kDialog = "LoginProgressDialog";

class LoginProgressDialog final : public DialogObject {
 public:
  std::string page = "authenticating";

  void Show(const std::string& newPage) {
    page = newPage;
    Call("ShowPage", {page});
  }

  void OnOpen(const std::vector<Value>&) override {
    if (const Actor button = Actor(this)["CancelButton"]) {
      button.visible = static_cast<bool>(CONFIG::RetrieveConst("LoginProgressDialog.ShowCancelButton"));
    }
  }

  bool OnClickWithin(ActorObject& button) override {
    if (button.name != Value("SwitchPlayersNowButton")) return false;
    Authentication_FinalizeRemotePlayerSwitch();
    Close();
    return true;
  }
};

const ActorClass loginClass(kDialog, &DialogObject::kClass, NewActor<LoginProgressDialog>, {});

// Only where nothing is lost by changing the player.
bool MayAskForPlayer() {
  const Actor root = CurrentScreenObject()->Root();
  return root && root["screenShouldPromptForPlayerChoice"];
}

// The page that the state of the sign-in asks for, or "".
std::string NeededPage() {
  const std::string account = Authentication_GetBaseLevelAuthenticationStatus();
  if (account == "Authenticating") return "authenticating";
  const bool hasChoice = account == "Ready" && Authentication_GetAuthenticationStatus() != "Ready";
  return hasChoice && MayAskForPlayer() ? "playerChoice" : "";
}

// Null when there is none, or only one that is closing.
LoginProgressDialog* OpenDialogOf(const ScreenObject& screen) {
  auto* const dialog = dynamic_cast<LoginProgressDialog*>(screen.TopDialog(kDialog));
  return dialog && !dialog->IsStopped() ? dialog : nullptr;
}

void Update() {
  ScreenObject* const screen = CurrentScreenObject();
  if (!screen) return;
  const std::string page = NeededPage();
  if (!page.empty() && !OpenDialogOf(*screen)) screen->StartDialog(kDialog, kDialog, true);
  LoginProgressDialog* const dialog = OpenDialogOf(*screen);
  if (!dialog) return;
  if (!page.empty()) return dialog->Show(page);
  const bool hasSucceeded =
      Authentication_GetBaseLevelAuthenticationStatus() == "Ready" && !(RAVE && RAVE->HasFailed());
  if (hasSucceeded) return dialog->Close();
  // The choice stays for who signs out on its page: he still has to say which player he wants.
  if (dialog->page == "authenticating") dialog->Show("loginFailed");
}

}  // namespace

void ShowLoginProgress() {
  ListenToHub("ORVO_MAIN_AUTHENTICATION_STATUS_CHANGE", Update);
  ListenToHub("ORVO_SCREENTRANSITION", Update);
}

#include "Host/Screen/LoginProgress.h"

#include "Host/Actor/Actor.h"
#include "Host/Actor/Events.h"
#include "Host/Managers/SignIn.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/ScreenObject.h"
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

const ActorClass loginClass(kDialog, &DialogObject::kClass,
                            [] { return static_cast<ActorObject*>(new LoginProgressDialog); }, {});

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

void Update() {
  ScreenObject* const screen = CurrentScreenObject();
  if (!screen) return;
  const std::string page = NeededPage();
  auto* dialog = dynamic_cast<LoginProgressDialog*>(screen->TopDialog(kDialog));
  if ((!dialog || dialog->IsStopped()) && !page.empty()) {
    dialog = dynamic_cast<LoginProgressDialog*>(screen->StartDialog(kDialog, kDialog, true));
  }
  if (!dialog || dialog->IsStopped()) return;
  if (!page.empty()) return dialog->Show(page);
  const bool isSignedOut = Authentication_GetBaseLevelAuthenticationStatus() != "Ready";
  if (!isSignedOut) return dialog->Close();
  // Who signs out to keep the player in play still has to say so.
  if (dialog->page == "authenticating") dialog->Show("loginFailed");
}

}  // namespace

void ShowLoginProgress() {
  ListenToHub("ORVO_MAIN_AUTHENTICATION_STATUS_CHANGE", Update);
  ListenToHub("ORVO_SCREENTRANSITION", Update);
}

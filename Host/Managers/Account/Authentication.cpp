#include "Host/Managers/Account/Authentication.h"

#include <map>

#include "Host/Actor/Events.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Player/PlayerManager.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/Services/SignIn.h"
#include "Host/System/Settings.h"

namespace {

constexpr int kGoldForSigningIn = 20;
const Once kFirstSignIn = {"FirstSignIn"};

std::map<std::string, std::string, std::less<>> debugStatuses;

std::string StatusOf(std::string_view level) {
  const auto debugStatus = debugStatuses.find(level);
  if (debugStatus != debugStatuses.end()) return debugStatus->second;
  const std::string status = RAVE ? RAVE->Status() : "NotReady";
  if (level == "Base" || status != "Ready") return status;
  const std::string own = PLAYER_MGR->GetCurrentRemotePlayerID();
  return own.empty() || own == RAVE->account()->id ? "Ready" : "Authenticating";
}

void TellOfChange() {
  for (const char* event : {"ORVO_BASE_AUTHENTICATION_STATUS_CHANGE", "ORVO_MAIN_AUTHENTICATION_STATUS_CHANGE",
                            "ORVO_RAVE_FACEBOOK_ACCOUNT_LINKAGE_STATUS_CHANGE"}) {
    PostEvent(EventHub(), event, {});
  }
}

void PayForFirstSignIn() {
  const OneWrite write;
  if (Trade({.gives = {{"Gold", kGoldForSigningIn}}, .once = kFirstSignIn}) != Traded::Done) return;
  ShowLater("SignInGold", kGoldForSigningIn);
}

// Who never signed in takes the account over at once; only another player's account leaves a choice.
void OnAccountChange() {
  const bool isNew = RAVE->Status() == "Ready" && PLAYER_MGR->GetCurrentRemotePlayerID().empty();
  if (isNew) Authentication_FinalizeRemotePlayerSwitch();
  else TellOfChange();
}

}  // namespace

std::string Authentication_GetAuthenticationStatus() {
  const std::string base = StatusOf("Base");
  return base == "Ready" ? StatusOf("PlayerChoice") : base;
}

std::string Authentication_GetBaseLevelAuthenticationStatus() { return StatusOf("Base"); }

void Authentication_FinalizeRemotePlayerSwitch() {
  const Value id = RAVE && RAVE->account() ? Value(RAVE->account()->id) : Value();
  ThePlayer().record().Set("RemotePlayerID", id);
  SavePlayersSoon();
  if (id) PayForFirstSignIn();
  TellOfChange();
}

void RaveConnect(std::optional<std::string> loginType, std::optional<std::string>) {
  if (!RAVE) return;
  const bool withFacebook = loginType == "Facebook";
  if ((withFacebook ? RAVE->GetFacebookAccountLinkageStatus() : RAVE->Status()) == "Ready") SignOut();
  else SignIn(withFacebook);
}

void SignIn(bool withFacebook) {
  if (!RAVE || (withFacebook ? RAVE->GetFacebookAccountLinkageStatus() : RAVE->Status()) == "Ready") return;
  RAVE->Connect(withFacebook, OnAccountChange);
}

void SignOut() {
  if (RAVE) RAVE->SignOut();
  TellOfChange();
}

int GoldForSigningIn() { return WasTraded(kFirstSignIn) ? 0 : kGoldForSigningIn; }

bool ShouldShowConnectUI() { return !Config().Get("IsShowFloorDemo"); }

void DebugSetAuth(std::string level, std::string status) {
  debugStatuses[std::move(level)] = std::move(status);
  TellOfChange();
}

void DebugUnsetAuth(std::string level) {
  debugStatuses.erase(level);
  TellOfChange();
}

static const Publish publishing{
    {"Authentication_GetAuthenticationStatus", Authentication_GetAuthenticationStatus},
    {"Authentication_GetBaseLevelAuthenticationStatus", Authentication_GetBaseLevelAuthenticationStatus},
    {"Authentication_FinalizeRemotePlayerSwitch", Authentication_FinalizeRemotePlayerSwitch},
    {"RaveConnect", RaveConnect},
    {"ShouldShowConnectUI", ShouldShowConnectUI},
    {"DebugSetAuth", DebugSetAuth},
    {"DebugUnsetAuth", DebugUnsetAuth},
};

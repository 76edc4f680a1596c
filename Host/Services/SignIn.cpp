#include "Host/Services/SignIn.h"

#include <map>

#include "Host/Actor/Events.h"
#include "Host/Core/Log.h"
#include "Host/Managers/PlayerManager.h"
#include "Host/Managers/PublishMethods.h"
#include "Host/Script/Clock.h"
#include "Host/Services/Network.h"
#include "Host/System/Settings.h"

namespace {

constexpr Microseconds kTimeToAnswer = 800'000;
constexpr const char* kReady = "Ready";
constexpr const char* kAuthenticating = "Authenticating";
constexpr const char* kNotReady = "NotReady";

std::map<std::string, std::string, std::less<>> debugStatuses;

SignInService signInService;

std::string StatusOf(std::string_view level) {
  const auto debugStatus = debugStatuses.find(level);
  if (debugStatus != debugStatuses.end()) return debugStatus->second;
  return RAVE ? RAVE->Status(level) : kNotReady;
}

void TellOfChange() {
  for (const char* event : {"ORVO_BASE_AUTHENTICATION_STATUS_CHANGE", "ORVO_MAIN_AUTHENTICATION_STATUS_CHANGE",
                            "ORVO_RAVE_FACEBOOK_ACCOUNT_LINKAGE_STATUS_CHANGE"}) {
    PostEvent(EventHub(), event, {});
  }
}

}  // namespace

SignInService* RAVE = &signInService;

std::string SignInService::GetFacebookAccountLinkageStatus() const {
  if (isConnecting_) return kAuthenticating;
  return account_ && account_->isLinkedToFacebook ? kReady : kNotReady;
}

void SignInService::ShowAccountInfoScene() const { LogLine("The sign-in service would show its account page."); }

std::string SignInService::Status(std::string_view level) const {
  if (isConnecting_) return kAuthenticating;
  if (!account_) return kNotReady;
  const bool isOwn = level == "Base" || PLAYER_MGR->GetCurrentRemotePlayerID() == account_->id;
  return isOwn ? kReady : kAuthenticating;
}

void SignInService::Connect(bool withFacebook) {
  if (isConnecting_) return;
  if (account_ && (!withFacebook || account_->isLinkedToFacebook)) return Change({});
  isConnecting_ = true;
  TellOfChange();
  Clock::CallLater(kTimeToAnswer, [this, withFacebook] { Answer(withFacebook); });
}

void SignInService::Answer(bool withFacebook) {
  hasFailed_ = !nextAccount || !IsOnline();
  if (hasFailed_) {
    LogLine("The sign-in failed.");
    return Change(account_);  // who only failed to link his account stays signed in
  }
  Account account = account_.value_or(*nextAccount);
  account.isLinkedToFacebook |= withFacebook;
  Change(account);
}

void SignInService::Change(std::optional<Account> account) {
  isConnecting_ = false;
  account_ = std::move(account);
  // Who never signed in takes the account over at once; only another player's account leaves a choice.
  if (account_ && PLAYER_MGR->GetCurrentRemotePlayerID().empty()) Authentication_FinalizeRemotePlayerSwitch();
  else TellOfChange();
}

std::string Authentication_GetAuthenticationStatus() {
  const std::string base = StatusOf("Base");
  return base == kReady ? StatusOf("PlayerChoice") : base;
}

std::string Authentication_GetBaseLevelAuthenticationStatus() { return StatusOf("Base"); }

void Authentication_FinalizeRemotePlayerSwitch() {
  const Value id = RAVE && RAVE->account() ? Value(RAVE->account()->id) : Value();
  PLAYER_MGR->GetCurrentPlayer(1)->record().Set("RemotePlayerID", id);
  SavePlayersSoon();
  TellOfChange();
}

void RaveConnect(std::optional<std::string> loginType, std::optional<std::string>) {
  if (RAVE) RAVE->Connect(loginType == "Facebook");
}

bool ShouldShowConnectUI() { return !Config().Get("IsShowFloorDemo"); }

void DebugSetAuth(std::string level, std::string status) {
  debugStatuses[std::move(level)] = std::move(status);
  TellOfChange();
}

void DebugUnsetAuth(std::string level) {
  debugStatuses.erase(level);
  TellOfChange();
}

static const PublishMethods<SignInService> publishingService(
    "RAVE", RAVE,
    {
        {"GetFacebookAccountLinkageStatus", &SignInService::GetFacebookAccountLinkageStatus},
        {"ShowAccountInfoScene", &SignInService::ShowAccountInfoScene},
    });
static const Publish publishing{
    {"Authentication_GetAuthenticationStatus", Authentication_GetAuthenticationStatus},
    {"Authentication_GetBaseLevelAuthenticationStatus", Authentication_GetBaseLevelAuthenticationStatus},
    {"Authentication_FinalizeRemotePlayerSwitch", Authentication_FinalizeRemotePlayerSwitch},
    {"RaveConnect", RaveConnect},
    {"ShouldShowConnectUI", ShouldShowConnectUI},
    {"DebugSetAuth", DebugSetAuth},
    {"DebugUnsetAuth", DebugUnsetAuth},
};

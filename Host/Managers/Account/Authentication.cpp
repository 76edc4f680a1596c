/*
 * Ties the account of the sign-in service to the player in play through his field RemotePlayerID.
 * SignIn leads to OnAccountChange, which either takes the account over through
 * Authentication_FinalizeRemotePlayerSwitch or only announces the change and leaves the choice
 * open. Statuses are worked out at each question from the service, that field and the developers'
 * overrides, so whatever changes one of these has to call TellOfChange afterwards.
 */
#include "Host/Managers/Account/Authentication.h"

#include <map>

#include "Host/Actor/Events.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/Services/SignIn.h"
#include "Host/Services/StandIn.h"
#include "Host/System/Settings.h"

namespace {

constexpr int kGoldForSigningIn = 20;
const Once kFirstSignIn = {"FirstSignIn"};

// Overrides by level. The transparent comparison lets StatusOf look up a string_view without
// making a string of it.
std::map<std::string, std::string, std::less<>> debugStatuses;

bool IsConnected() { return signInService.Status() == "Ready"; }

// An override wins over everything. Then "Base" is the service's own status, while any other level
// also compares accounts: with "A" signed in and a player who belongs to "B" it is
// "Authenticating"; with a player of "A" or of no account it is "Ready". The account is read only
// once the status is "Ready", and must exist then.
std::string StatusOf(std::string_view level) {
  const auto debugStatus = debugStatuses.find(level);
  if (debugStatus != debugStatuses.end()) return debugStatus->second;
  const std::string status = signInService.Status();
  if (level == "Base" || status != "Ready") return status;
  const std::string own = AccountOfPlayer();
  return own.empty() || own == signInService.account()->id ? "Ready" : "Authenticating";
}

void TellOfChange() {
  // Which level has changed isn't worked out, so all three events go out each time.
  for (const char* event : {"ORVO_BASE_AUTHENTICATION_STATUS_CHANGE", "ORVO_MAIN_AUTHENTICATION_STATUS_CHANGE",
                            "ORVO_RAVE_FACEBOOK_ACCOUNT_LINKAGE_STATUS_CHANGE"}) {
    EventHub().PostEvent(event, {});
  }
}

void PayForFirstSignIn() {
  const OneWrite write;
  // A later sign-in ends here, so neither the gold nor the notice of it comes twice.
  if (Trade({.gives = {{"Gold", kGoldForSigningIn}}, .once = kFirstSignIn}) != Traded::Done) return;
  ShowLater("SignInGold", kGoldForSigningIn, kGoldForSigningIn);
}

// Who never signed in takes the account over at once; only another player's account leaves a choice.
void OnAccountChange() {
  const bool isNew = signInService.Status() == "Ready" && AccountOfPlayer().empty();
  // The switch calls TellOfChange itself; calling it here as well would send the events twice.
  if (isNew) Authentication_FinalizeRemotePlayerSwitch();
  else TellOfChange();
}

}  // namespace

std::string AccountOfPlayer() {
  const Value id = ThePlayer().Get("RemotePlayerID");
  return id.IsText() ? id.String() : "";
}

std::string Authentication_GetAuthenticationStatus() {
  const std::string base = StatusOf("Base");
  // The second level counts only when the first is ready. With "Base" forced to "Ready" and the
  // service at "NotReady", the answer is still "NotReady" unless "PlayerChoice" is forced too.
  return base == "Ready" ? StatusOf("PlayerChoice") : base;
}

std::string Authentication_GetBaseLevelAuthenticationStatus() { return StatusOf("Base"); }

void Authentication_FinalizeRemotePlayerSwitch() {
  const std::optional<Account> account = signInService.account();
  // Without an account the field is emptied, and AccountOfPlayer gives "" from then on.
  ThePlayer().Set("RemotePlayerID", account ? Value(account->id) : Value());
  if (account) PayForFirstSignIn();
  TellOfChange();
}

// The owner of the account is returned as soon as he is found. Until then the loop notes places
// that would do, and as it counts down, the lowest remains: with 2 and 3 free it is 2. For an
// account, a local player's place is free only while he is at level 1, so that no progress is
// taken over; without one, any local player will do.
int PlayerOfAccount() {
  const std::string account = signInService.account().value_or(Account()).id;
  int free = 0;
  for (int index = kPlayers; index > 0; --index) {
    const Player player(GlobalRecord("Players").Get(index));
    const Value owner = player.Get("RemotePlayerID");
    if (owner == Value(account)) return index;
    if (!owner && (account.empty() || player.ReachedLevel() == 1)) free = index;
  }
  return free;
}

void RaveConnect(std::optional<std::string> /*loginType*/) {
  // Goes by the service's status, so a status forced by developers doesn't change what the button
  // does.
  if (IsConnected()) SignOut();
  else SignIn();
}

void SignIn() {
  if (!IsConnected()) signInService.Connect(OnAccountChange);
}

void SignOut() {
  signInService.SignOut();
  TellOfChange();
}

void DeleteAccount(const std::function<void(bool)>& done) {
  Request(Service::Support, [done](Answer answer) {
    if (answer == Answer::Yes) {
      // Signing out comes first, so that the switch finds no account and makes the player a local
      // one instead of tying him to the old account again.
      SignOut();
      Authentication_FinalizeRemotePlayerSwitch();
    }
    done(answer == Answer::Yes);
  });
}

// Asks for the same one-time trade that PayForFirstSignIn makes, so the promise and the payment
// agree.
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
    {"PLAYER_MGR.GetCurrentRemotePlayerID", AccountOfPlayer},
    {"PLAYER_MGR.GetNextRemotePlayerID", [] { return signInService.account().value_or(Account()).id; }},
    {"PLAYER_MGR.GetNextRemotePlayerName", [] { return signInService.account().value_or(Account()).name; }},
    {"RaveConnect", RaveConnect},
    {"ShouldShowConnectUI", ShouldShowConnectUI},
    {"DebugSetAuth", DebugSetAuth},
    {"DebugUnsetAuth", DebugUnsetAuth},
};

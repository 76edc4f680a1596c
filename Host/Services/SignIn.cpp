/*
 * Keeps the account in the settings alone and reads it from there each time, so Status can't
 * differ from what is stored. Connect sends a request whose callbacks set the flags and store the
 * account.
 */
#include "Host/Services/SignIn.h"

#include "Host/Core/Globals.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/StandIn.h"
#include "Host/System/Settings.h"

namespace {

// Without an account both settings get an empty Value, which account() takes for signed out
// because the id isn't text.
void Keep(const std::optional<Account>& account) {
  Config().Set("Account_Id", account ? Value(account->id) : Value());
  Config().Set("Account_Name", account ? Value(account->name) : Value());
  WriteConfig();
}

}  // namespace

SignInService signInService;

std::optional<Account> SignInService::account() const {
  const Value id = Config().Get("Account_Id");
  if (!id.IsText()) return {};
  return Account{id.String(), ToText(Config().Get("Account_Name"))};
}

std::string SignInService::Status() const {
  if (isConnecting_) return "Authenticating";
  return account() ? "Ready" : "NotReady";
}

void SignInService::ShowAccountInfoScene() const { TellOnSheet(Translated("StandIn.SignIn")); }

void SignInService::Connect(const std::function<void()>& changed) {
  // While an earlier request is unanswered, a second call does nothing and its `changed` is
  // dropped.
  if (std::exchange(isAsking_, true)) return;
  const auto started = [this, changed] {
    isConnecting_ = true;
    changed();
  };
  const auto done = [this, changed](Answer answer) {
    // Cleared before `changed` runs, so it sees the final status. After Fail the earlier account
    // stays.
    isAsking_ = isConnecting_ = false;
    hasFailed_ = answer == Answer::Fail;
    if (answer == Answer::Yes) Keep(Account{"local", "Player"});
    if (answer == Answer::Other) Keep(otherAccount);
    changed();
  };
  Request(Service::SignIn, done, started);
}

void SignInService::SignOut() { Keep({}); }

static const Publish publishing(
    "RAVE", {
                {"GetFacebookAccountLinkageStatus", [] { return signInService.GetFacebookAccountLinkageStatus(); }},
                {"ShowAccountInfoScene", [] { signInService.ShowAccountInfoScene(); }},
            });

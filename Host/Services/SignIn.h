// The stand-in for the sign-in service. Its account exists on this device only, and stays signed in from one start to
// the next.
#pragma once

#include <functional>
#include <optional>
#include <string>

struct Account {
  std::string id;
  std::string name;
};

class SignInService {
 public:
  // "Ready", "Authenticating" or "NotReady".
  std::string Status() const;
  std::string GetFacebookAccountLinkageStatus() const { return Status(); }  // each account brings the friends with it
  void ShowAccountInfoScene() const;

  std::optional<Account> account() const;
  bool HasFailed() const { return hasFailed_; }  // with its last answer

  // `changed` hears of each change of the status.
  void Connect(const std::function<void()>& changed);
  void SignOut();

  Account otherAccount{"other", "Ada"};  // that the answer "Other" brings

 private:
  bool isAsking_ = false;
  bool isConnecting_ = false;
  bool hasFailed_ = false;
};

extern SignInService signInService;

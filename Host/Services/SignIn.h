// Signing in. The service itself lies outside the game; this stand-in answers in its place, after the time that a
// player is used to, with whatever account it was told to.
//
// A sign-in has two levels: "Base", the account itself, and "PlayerChoice", which waits while the account belongs to
// another player than the one in play. Their statuses are "Ready", "Authenticating" and "NotReady".
#pragma once

#include <optional>
#include <string>
#include <string_view>

struct Account {
  std::string id;
  std::string name;
  bool isLinkedToFacebook = false;
};

class SignInService {
 public:
  std::string GetFacebookAccountLinkageStatus() const;
  void ShowAccountInfoScene() const;

  const std::optional<Account>& account() const { return account_; }
  bool HasFailed() const { return hasFailed_; }  // with its last answer

  // What the next sign-in brings; without an account, or offline, it fails.
  std::optional<Account> nextAccount = Account{"local", "Player", false};

  std::string Status(std::string_view level) const;
  void Connect(bool withFacebook);  // signs out when somebody is signed in

 private:
  void Answer(bool withFacebook);
  void Change(std::optional<Account> account);

  std::optional<Account> account_;
  bool isConnecting_ = false;
  bool hasFailed_ = false;
};

extern SignInService* RAVE;

std::string Authentication_GetAuthenticationStatus();  // of all levels together
std::string Authentication_GetBaseLevelAuthenticationStatus();

// Makes the player in play that of the account that is signed in, or a local one when none is. The stand-in keeps no
// saved games of its own, so the progress on this device stays as it is.
void Authentication_FinalizeRemotePlayerSwitch();

// Starts the sign-in, or signs out when somebody is signed in. The result comes as events.
void RaveConnect(std::optional<std::string> loginType = {}, std::optional<std::string> analyticsTag = {});

// False where no sign-in controls are shown at all, as in the demo for a show's floor.
bool ShouldShowConnectUI();

// For developers: the level shows that status, whatever is true.
void DebugSetAuth(std::string level, std::string status);
void DebugUnsetAuth(std::string level);

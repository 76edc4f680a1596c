// Whether the player in play is signed in. A sign-in has two levels: "Base", the account itself, and "PlayerChoice",
// which waits while the account belongs to another player than the one in play. Their statuses are "Ready",
// "Authenticating" and "NotReady".
#pragma once

#include <functional>
#include <optional>
#include <string>

std::string AccountOfPlayer();  // the id of the account that the player in play belongs to; "" for none

std::string Authentication_GetAuthenticationStatus();  // of all levels together
std::string Authentication_GetBaseLevelAuthenticationStatus();

// Makes the player in play that of the account that is signed in, or a local one when none is. The stand-in keeps no
// saved games of its own, so the progress on this device stays as it is.
void Authentication_FinalizeRemotePlayerSwitch();

// The place among the players of the one whom the signed-in account belongs to, else of one who has not played yet.
// Without an account, of a local player. 0 when all belong to others.
int PlayerOfAccount();

// Starts the sign-in, or signs out when somebody is signed in. The result comes as events.
// There is one account, whichever type of login a button names.
void RaveConnect(std::optional<std::string> loginType = {});

// The same, but it never signs out.
void SignIn();
void SignOut();

// Asks support to forget the account. The player's progress on this device stays.
void DeleteAccount(const std::function<void(bool isDeleted)>& done);

inline bool IsSignedIn() { return Authentication_GetAuthenticationStatus() == "Ready"; }

// What the first sign-in is still to pay.
int GoldForSigningIn();

// False where no sign-in controls are shown at all, as in the demo for a show's floor.
bool ShouldShowConnectUI();

// For developers: the level shows that status, whatever is true.
void DebugSetAuth(std::string level, std::string status);
void DebugUnsetAuth(std::string level);

/*
 * Gives continue tokens in two steps, one at first and three more later, each once per player.
 */
#include "Host/Managers/Player/FreeTokens.h"

#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/Trade.h"

namespace {

constexpr const char* kToken = "ContinueToken";
constexpr int kMoreTokens = 3;

const Once kFirst = {"FirstToken"}, kMore = {"MoreTokens"};

}  // namespace

bool GiveFirstToken() {
  // A player who already owns a token doesn't use up the first gift and can still get it later.
  return ThePlayer().Owned(kToken) == 0 && Trade({.gives = {{kToken, 1}}, .once = kFirst}) == Traded::Done;
}

// True from the first gift until the second; how many tokens he owns plays no part.
bool IsFirstTokenUnused() { return WasTraded(kFirst) && !WasTraded(kMore); }

bool GiveMoreTokens() {
  return IsFirstTokenUnused() && Trade({.gives = {{kToken, kMoreTokens}}, .once = kMore}) == Traded::Done;
}

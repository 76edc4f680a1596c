/*
 * Decides whether a dialog about the account, a download or a gift is due, opens it and returns
 * true. The opening comes last in each chain of conditions, so nothing is shown unless all before
 * it hold. How often a dialog returns is kept in three ways in the player's data: a seen mark
 * under "Prompts", a trade that is done once a day, and a stored time for sharing. The download
 * offered at the start needs only a flag in memory.
 */
#include "Host/Guide/AccountPrompts.h"

#include <utility>

#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Account/Friends.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Road/Powerups.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/Downloads.h"
#include "Host/System/Device.h"
#include "Host/System/Settings.h"

namespace {

constexpr const char* kUnlockedBoost = "PowerupUnlockedDialog";
constexpr int kLevelOfLoginPrompt = 10;
constexpr int kLevelOfConnectUpsell = 30;
constexpr int kLevelOfSharePrompt = 15;
constexpr Seconds kTimeBetweenSharePrompts = 2 * kDay;
constexpr const char* kSharePromptAt = "SharePromptAt";

bool hasOfferedDownload = false;  // since the game was started

bool Show(const char* dialog, const std::vector<Value>& data = {}) {
  ShowDialog(dialog, data);
  return true;
}

// Once for each occasion.
bool ShowOnce(const char* dialog, const std::string& occasion = "", const std::vector<Value>& data = {}) {
  const std::string prompt = dialog + occasion;
  if (HasSeen("Prompts", prompt)) return false;
  // The mark is set on closing, not on opening, so a dialog that was never closed comes again. For
  // land 3 the key is "DownloadProgressDialog_NewContent3".
  ShowUntilClosed(dialog, data, [prompt] { SetSeen("Prompts", prompt); });
  return true;
}

bool CanSignIn() { return ShouldShowConnectUI() && Authentication_GetBaseLevelAuthenticationStatus() == "NotReady"; }

// Asking uses up the day, so callers put it after their other conditions.
bool IsFirstTimeToday(const char* source) { return Trade({.once = Once{source, Today()}}) == Traded::Done; }

}  // namespace

bool ShowStartNotice() {
  const Value minimumBuild = CONFIG::RetrieveConst("MinimumBuild");
  if (minimumBuild.IsNumber() && minimumBuild.Number() > BuildNumber()) return Show("UpgradeRequiredPrompt");
  if (CheckGold() != GoldBalance::Sound) return Show("AprilFoolsFixDialog");
  const int land = ThePlayer().OpenLand();
  // The flag is touched only when art is missing. The exchange returns its old value, so the first
  // such call passes and later ones stop here.
  return NeedsDownload(land) && !std::exchange(hasOfferedDownload, true) &&
         Show("DownloadProgressDialog_Spontaneous", {land});
}

bool ShowLoginReprompt() {
  return !AccountOfPlayer().empty() && CanSignIn() && IsFirstTimeToday("LoginReprompt") && Show("LoginRepromptDialog");
}

bool ShowStarCardWelcome() { return NextToShow("StarCard") && ShowOnce("WelcomeToStarCardRankDialog"); }

bool ShowUnlockedBoost() {
  const LevelSpot level = {ThePlayer().ReachedLevel()};
  const std::optional<std::string> boost = FreeBoostAt(level);
  return boost && !WasGivenInLesson(level.number, *boost) && ShowOnce(kUnlockedBoost, *boost, {*boost});
}

// The same key that ShowOnce builds from dialog and occasion; the two must change together.
bool KnowsBoost(const std::string& boost) { return HasSeen("Prompts", kUnlockedBoost + boost); }

bool ShowThanksForConnecting() { return NextToShow("SignInGold") && ShowOnce("ThanksForConnectingDialog"); }

bool ShowNewContent() {
  const int land = ThePlayer().OpenLand();
  return NeedsDownload(land) && ShowOnce("DownloadProgressDialog_NewContent", std::to_string(land), {land});
}

bool ShowAskFriendsPrompt() {
  const bool canAsk = ShouldShowConnectUI() && !lives.HasAny() && !HasAskedFriendsToday();
  return canAsk && IsFirstTimeToday("AskFriendsPrompt") && Show("AskFriendsDialog");
}

bool ShowSignInPrompt() {
  if (!CanSignIn()) return false;
  const int level = ThePlayer().ReachedLevel();
  // From level 30 on only this dialog is offered, even to one who never saw the login prompt,
  // which is for levels 10 to 29.
  if (level >= kLevelOfConnectUpsell) return ShowOnce("ConnectUpsellDialog");
  return level >= kLevelOfLoginPrompt && ShowOnce("LoginPromptDialog");
}

bool ShowSharePrompt() {
  if (IsSignedIn() || ThePlayer().ReachedLevel() < kLevelOfSharePrompt) return false;
  if (DeviceTime() - Past(ThePlayer().Number(kSharePromptAt)) < kTimeBetweenSharePrompts) return false;
  // Stored before the dialog opens, so the two days count from the showing, whatever he answers.
  ThePlayer().Set(kSharePromptAt, DeviceTime());
  return Show("LimitedShareDialog");
}

/*
 * Tests of signing in, gifts and the leaderboard button. Settings that begin with StandIn_ pick
 * how a request ends, so a test sets them before it asks, and Wait then lets the time pass in
 * which the answer comes. Settings, sign-in and platform are reached through global functions, and
 * the fixture adds nothing to GameTest.
 */
#include "Host/Actor/Events.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Account/Gifts.h"
#include "Host/Services/PlatformGames.h"
#include "Host/Services/SignIn.h"
#include "Host/System/Settings.h"
#include "Host/System/TimeOfDay.h"
#include "Tests/GameTest.h"

namespace {

class Services : public GameTest {};

}  // namespace

TEST_F(Services, SigningInTellsItsObserversAndSigningInAgainSignsOut) {
  std::string statuses;
  Actor observer = CreateInstance(Table{{"class", "Actor"}});
  observer["ORVO_MAIN_AUTHENTICATION_STATUS_CHANGE"] =
      MakeFunction([&] { statuses += Authentication_GetAuthenticationStatus() + " "; });
  EventHub().AddObserver("ORVO_MAIN_AUTHENTICATION_STATUS_CHANGE", observer.object());
  RaveConnect("Facebook");
  RaveConnect();  // while the first goes on it changes nothing
  Wait(1000);
  EXPECT_EQ(signInService.GetFacebookAccountLinkageStatus(), "Ready");
  // Once the status is Ready the same call signs out, which adds NotReady without a wait.
  RaveConnect();
  EXPECT_EQ(statuses, "Authenticating Ready NotReady ");
  Config().Set("StandIn_SignIn", "Fail");
  RaveConnect();
  Wait(1000);
  EXPECT_EQ(statuses, "Authenticating Ready NotReady Authenticating NotReady ");
  observer.Destroy();
}

TEST_F(Services, AnotherPlayersAccountWaitsForAChoice) {
  RaveConnect();
  Wait(1000);
  RaveConnect();
  Config().Set("StandIn_SignIn", "Other");
  // The first call signed in and the second signed out, so this one begins a new sign-in that
  // meets the other account. The base level gets Ready, but the whole stays at Authenticating and
  // the account stays Ada's until the switch is finalized.
  RaveConnect();
  Wait(1000);
  EXPECT_EQ(Authentication_GetBaseLevelAuthenticationStatus(), "Ready");
  EXPECT_EQ(Authentication_GetAuthenticationStatus(), "Authenticating");
  EXPECT_EQ(signInService.account()->name, "Ada");
  Authentication_FinalizeRemotePlayerSwitch();
  EXPECT_EQ(Authentication_GetAuthenticationStatus(), "Ready");
  EXPECT_EQ(AccountOfPlayer(), "other");
}

TEST_F(Services, AGiftCountsOnceItHasLeft) {
  Gifting_TrySendingFreeLife("");
  EXPECT_FALSE(Gifting_IsSendGiftDialogActive());
  Gifting_TrySendingFreeLife("ada");
  EXPECT_TRUE(Gifting_IsSendGiftDialogActive());
  EXPECT_FALSE(Gifting_HasUserIDBeenGiftedRecently("Gift_FreeLife", "ada"));
  // The gift counts only after this wait. One that fails, like ben's below, is not counted at all.
  Wait(2000);
  EXPECT_TRUE(Gifting_HasUserIDBeenGiftedRecently("Gift_FreeLife", "ada"));
  Config().Set("StandIn_Friends", "Fail");
  Gifting_TrySendingFreeLife("ben");
  Wait(2000);
  EXPECT_FALSE(Gifting_HasUserIDBeenGiftedRecently("Gift_FreeLife", "ben"));
  // After 25 hours ada's gift is no longer recent.
  SetDeviceTime(DeviceTime() + 25 * 3600);
  EXPECT_FALSE(Gifting_HasUserIDBeenGiftedRecently("Gift_FreeLife", "ada"));
}

TEST_F(Services, ALeaderboardButtonShowsWhatThePlatformOffers) {
  Actor button = CreateInstance(Table{{"class", "GameCenterButton"},
                                      {"visible", false},
                                      {"disableUnlessGameCenterFeatures", {"GameCenterFeature_ScoreChallenges"}}});
  Wait(32);
  EXPECT_FALSE(button.visible);
  Platform().isReady = true;
  Wait(32);
  EXPECT_TRUE(button.visible);
  EXPECT_FALSE(button.active);
  Platform().features = {"GameCenterFeature_ScoreChallenges"};
  Wait(32);
  EXPECT_TRUE(button.active);
  // Back to the defaults, or what this test set would stay in the platform.
  Platform() = {};
}

// The profile, the prompts around the account, and what the start may have to tell.

#include "Host/Guide/AccountPrompts.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Map/Unasked.h"
#include "Host/Play/Outing.h"
#include "Host/Services/Downloads.h"
#include "Host/System/Device.h"
#include "Host/System/Settings.h"
#include "Tests/App/AppDialogs/ClickingTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

class AccountTest : public ClickingTest {
 protected:
  // Fetched anew at each call, because the rows are others once a click has changed the page.
  static std::vector<Actor> Rows() { return Seen("scrollableBackground").children(); }

  // The names of the dialogs that come while the step finds one due.
  static std::vector<std::string> AllOf(bool (*step)()) {
    // Runs as a script of its own, since it has to wait for each dialog to go before it asks the
    // step again. The loop below plays the user who closes them.
    Run([step] {
      while (step()) AwaitNoDialog();
    });
    std::vector<std::string> names;
    // The limit of 10 ends the test if a step finds the same dialog due forever. The wait after
    // each one gives the script time to bring the next.
    for (; Top() && names.size() < 10; Wait(1000)) {
      names.push_back(TopName());
      Top().Call("Close");
    }
    return names;
  }
};

}  // namespace

TEST_F(AccountTest, TheProfileTurnsTheCardsThatAreReached) {
  RaiseStatistic("stars", 20);
  RaiseStatistic("gems", 2500);
  Open("RillanePlayerDialog");
  // This has to stop the test when it fails, because the rows are then read by index.
  ASSERT_EQ(Rows().size(), 50u);
  EXPECT_TRUE(Rows()[1]["frontCover"].visible);
  EXPECT_FALSE(Rows()[2]["frontCover"].visible);
  const Actor filling = Rows()[2].FindChild("BarFilling");
  // Prepares the same row again for a goal of 30. With 20 stars that leaves 10 to go.
  FindScript("Preshow_StarRankCard").Call({Rows()[2], 3, 30});
  EXPECT_DOUBLE_EQ(filling.width, filling["fullWidth"].Number() * 0.75);
  EXPECT_EQ(TextOf("requirementLabel"), "10") << "to go";

  Click({"AwardButton"});
  ASSERT_EQ(Rows().size(), 11u);
  EXPECT_EQ(TextOf("Text"), "You Have: 0");
  // The 2500 gems raised at the start, now written with a comma.
  EXPECT_EQ(std::string(Rows()[4].FindChild("AmountLabel").text), "2,500");
  Click({"TreasureCaveButton"});
  ASSERT_EQ(Rows().size(), 1u);
  EXPECT_EQ(TextOf("Title"), "Cave 5 Completed");
}

TEST_F(AccountTest, TheFirstSignInIsThankedForOnce) {
  Debug_ReachLevel(10);
  EXPECT_TRUE(ShowSignInPrompt());
  Wait(1000);
  Config().Set("StandIn_SignIn", "Fail");
  Click({"facebookConnectButton", "FailedLoginOkayButton"});
  // After a failure the prompt is still there, so the same button can be tried again.
  EXPECT_EQ(TopName(), "LoginPromptDialog");
  Config().Set("StandIn_SignIn", "Yes");
  Click({"facebookConnectButton"});
  EXPECT_EQ(TopName(), "");
  EXPECT_TRUE(ShowThanksForConnecting());
  Wait(1000);
  Click({"thanksButton", "OkayButton"});
  // Nothing more is owed, so neither the thanks nor the gold comes a second time.
  EXPECT_THAT(AllOf(ShowOwed), ElementsAre());
  EXPECT_EQ(Owned("Gold"), 70);
}

TEST_F(AccountTest, BesideALevelsScoresTheThanksAndTheGoldComeAtOnce) {
  Debug_ReachLevel(10);
  ShowStartDialog({10});
  Wait(3000);
  // Kept to see that the same dialog is on top again after the thanks and the gift have come and
  // gone over it.
  const std::string level = TopName();
  Click({"facebookConnectButton"});
  EXPECT_EQ(TopName(), "ThanksForConnectingDialog");
  Click({"thanksButton"});
  EXPECT_EQ(TopName(), "PennlowGoldGiftDialog");
  Click({"OkayButton"});
  EXPECT_EQ(TopName(), level);
  EXPECT_EQ(GoldOnCounters(), 70);
  EXPECT_FALSE(Seen("facebookConnectInfo"));
}

TEST_F(AccountTest, OnlyNoThanksForgetsTheAccountThatWasLost) {
  ThePlayer().Set("RemotePlayerID", "lost");
  EXPECT_THAT(AllOf(ShowOwed), ElementsAre("LoginRepromptDialog"));
  // AllOf has closed the dialog by its "Close", which leaves the account remembered. The button
  // below is what clears it.
  EXPECT_EQ(AccountOfPlayer(), "lost");
  Open("LoginRepromptDialog");
  Click({"noThanksButton"});
  EXPECT_EQ(AccountOfPlayer(), "");
}

TEST_F(AccountTest, PromptsComeAtTheirLevelsAndDoNotNag) {
  // The order decides which one comes when several are due, and a call shows one at most.
  const auto any = [] { return ShowUnlockedBoost() || ShowSignInPrompt() || ShowSharePrompt(); };
  // The visits build on each other: they share one player and one clock, and `later` is added to
  // the time of the visit before. The sharing dialog of level 15 is due again after two days, so
  // 60 seconds before that the other prompt comes, and 60 seconds later the sharing one.
  const struct {
    int level;
    Seconds later;
    std::vector<std::string> dialogs;
  } visits[] = {
      {8, 0, {}},
      {9, 0, {"PowerupUnlockedDialog"}},
      {10, 0, {"LoginPromptDialog"}},
      {15, 0, {"LimitedShareDialog"}},
      {30, 2 * kDay - 60, {"ConnectUpsellDialog"}},
      {30, 60, {"LimitedShareDialog"}},
  };
  for (const auto& visit : visits) {
    Debug_ReachLevel(visit.level);
    SetDeviceTime(DeviceTime() + visit.later);
    EXPECT_EQ(AllOf(any), visit.dialogs) << visit.level;
  }
  SignIn();
  Wait(1000);
  SetDeviceTime(DeviceTime() + 2 * kDay);
  // Two days on, a player who is signed in gets none of them.
  EXPECT_FALSE(any());
}

TEST_F(AccountTest, FriendsAreInvitedOnceSomeAreTicked) {
  Open("InviteFriendsSelectionDialog");
  EXPECT_TRUE(Seen("NotConnectedText"));
  // The first two clicks on SelectAllCheckBox cancel out, so the InviteButton after them has
  // nobody to invite and the dialog stays open for the rest. Then all are ticked and one is taken
  // out again.
  Click({"SignInButton", "SelectAllCheckBox", "SelectAllCheckBox", "InviteButton", "SelectAllCheckBox", "checkBox"});
  // With one friend left out, the box for all must not stay ticked.
  EXPECT_FALSE(Seen("SelectAllCheckBox").Call("GetChecked"));
  Click({"InviteButton"});
  EXPECT_THAT(TextOf("text"), HasSubstr("made-up"));
}

TEST_F(AccountTest, ALevelWaitsForItsArtUntilADownloadHasEndedWell) {
  const LevelSpot spot = {FirstLevelOfLand(3)};
  Debug_ReachLevel(spot.number);
  Config().Set("StandIn_Download", "Fail");
  EXPECT_FALSE(NeedsDownload(2));
  ShowStartDialog(spot);
  Wait(4000);
  Click({"SupportButton", "XButton"});
  EXPECT_EQ(TopName(), "");

  Config().Set("StandIn_Download", "Yes");
  ShowStartDialog(spot);
  // Too short for the download to end, so that there is something to cancel.
  Wait(1000);
  Click({"CancelButton"});
  Wait(1000);
  // A download that was broken off does not count, and the next start has to ask for it again.
  EXPECT_TRUE(NeedsDownload(3));

  ShowStartDialog(spot);
  Wait(4000);
  EXPECT_EQ(TopName(), "StartQuestGameDialog");
}

TEST_F(AccountTest, GoldThatCannotBeIsMendedOnce) {
  const struct {
    // A double, because 5e9 does not fit into an int. The amount it is mended to, two thousand
    // million, still does.
    double before;
    const char *fix, *done;
    int after;
  } rows[] = {
      {-7, "FixMeButtonNegative", "FreeGoldButton", 10}, {5e9, "FixMeButtonPositive", "OkayButton", 2'000'000'000}};
  for (const auto& row : rows) {
    ThePlayer().Section("Possessions").Set("Gold", row.before);
    SwitchToScreen("MenuScreen");
    Wait(1000);
    Click({row.fix, row.done});
    // Reads the players back from what was saved, so the mended amount must have been stored and
    // not just shown.
    LoadPlayers();
    SwitchToScreen("MenuScreen");
    EXPECT_EQ(TopName(), "");
    EXPECT_EQ(Owned("Gold"), row.after);
  }
}

TEST_F(AccountTest, ABuildThatIsTooOldCannotBePlayed) {
  Config().Set("MinimumBuild", BuildNumber());
  // The minimum itself is still good enough; one more is not.
  EXPECT_FALSE(ShowStartNotice());
  Config().Set("MinimumBuild", BuildNumber() + 1);
  SwitchToScreen("MenuScreen");
  // None of the keys may close the prompt, and neither may the way through its own button.
  for (const char* key : {"Escape", "Return", "c"}) SendKey(KeyNamed(key));
  Click({"updateButton", "OkayButton"});
  EXPECT_EQ(TopName(), "UpgradeRequiredPrompt");
}

// What a player who has come far reaches by his clicks alone.

#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Account/Friends.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Events/GiftsOnPath.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Shop/Packs.h"
#include "Host/Managers/Shop/Wheel.h"
#include "Host/Play/AutoPlayer.h"
#include "Host/Services/Downloads.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Script.h"
#include "Tests/EventDays.h"
#include "Tests/Map/OnMapTest.h"

namespace {

// Each test brings the player into some state and hands Go a table of ways. A way is a row of
// clicks and the name of the dialog that must lie on top after the last one.
class WaysToDialogsTest : public OnMapTest {
 protected:
  // The strings are borrowed, not copied, so they must live until Go has returned.
  struct Way {
    std::vector<const char*> clicks;
    const char* dialog;
  };

  WaysToDialogsTest() {
    // The round is awaited before the map is opened. The loop over the week's events further down
    // starts with this same event and relies on it.
    WaitForRoundOf(levelLab);
    OpenAt(45);
  }

  // Dismisses whatever signing in has opened, since a dialog left on top would take the first
  // click of the next way. Tests that need the player signed out walk those ways before calling
  // this.
  static void Connect() {
    SignIn();
    Wait(1000);
    DismissAll();
  }

  static void Go(const std::vector<Way>& ways) {
    // Nothing but the dialogs is cleared between two ways, so what one way changes in the game
    // holds for the next and their order can matter.
    for (const auto& [clicks, dialog] : ways) {
      SCOPED_TRACE(dialog);
      Click(clicks, 1100);
      EXPECT_EQ(TopName(), dialog);
      // A way may leave several dialogs on top of each other, so they are closed one by one until
      // none is left.
      while (Top()) {
        Top().Call("Close");
        Wait(400);
      }
    }
  }
};

}  // namespace

TEST_F(WaysToDialogsTest, FromTheBarsAndTheEdges) {
  Config().Set("RingStore_Enabled", true);
  Config().Set("OptionsDialog.ShowNotificationsButton", true);
  // The constructor has opened the map before these two settings were made, so it is opened again
  // with them.
  OpenAt(45);
  Connect();
  AskFriendsForLives([](bool) {});
  Wait(2000);
  // Two quick taps must open one dialog, not two.
  TapTwice(Seen("GoldButton"));
  Wait(1000);
  EXPECT_EQ(CurrentScreenObject()->Dialogs().size(), 1u);
  DismissAll();
  Go({
      {{"GoldButton"}, "GoldDialog"},
      {{"PlayerButton"}, "RillanePlayerDialog"},
      {{"LivesButton", "MoreLivesNowButton"}, "BuyPowerupDialog_MultiplePricePointsForInfiniteLives"},
      {{"ShopButton", "Hammer.PriceButton"}, "ConfirmGoldPurchaseDialog"},
      {{"ShopButton", "GoldPackage6.PriceButton"}, "ThanksForBuyingDialog"},
      {{"OptionsButton", "NotificationsButton"}, "NotificationsDialog"},
      {{"OptionsButton", "SupportButton", "SendDataButton"}, "SendAppDiagnosticsDialog"},
      {{"MessagesButton"}, "MessagesDialog"},
      {{"InviteFriendsButton"}, "InviteFriendsSelectionDialog"},
      {{"JumpDailySpinButton.Icon"}, "PowerupWheelDialog"},
      {{"RingStoreButton"}, "RingStoreDialog"},
      {{"HelpButton"}, "RillaneGameTipsDialog"},
  });
}

TEST_F(WaysToDialogsTest, FromTheRowsOfToday) {
  // This must come before Connect: signed out, the spin's row leads to the offer to connect, while
  // signed in it leads to the wheel, as below.
  Go({{{"NewsButton", "NewsItem_DailySpinConnect.actionButton"}, "ConnectUpsellDialog"}});
  Connect();
  // Yesterday gets a result first, for the row that leads to YesterdaysChallengeDialog.
  DailyChallenge::Count(Today() - 1, {0, 100});
  // The challenge's Play row is walked in two lengths: alone it stops at the welcome, and with
  // okayButton it goes on to ChallengeDialog.
  Go({
      {{"NewsButton", "NewsItem_DailySpin.actionButton"}, "PowerupWheelDialog"},
      {{"NewsButton", "NewsItem_FriendsStuck.actionButton"}, "FriendsStuckDialog"},
      {{"NewsButton", "NewsItem_DailyChallengeResults.actionButton"}, "YesterdaysChallengeDialog"},
      {{"NewsButton", "NewsItem_DailyChallengePlay.actionButton"}, "WelcomeToDailyChallengeDialog"},
      {{"NewsButton", "NewsItem_DailyChallengePlay.actionButton", "okayButton"}, "ChallengeDialog"},
      {{"NewsButton", "NewsItem_PlayLevel.actionButton", "Boost1"}, "BuyPowerupDialog"},
  });
}

TEST_F(WaysToDialogsTest, ToEachOfferFromItsRowsAndItsButton) {
  for (const Pack* pack : kPacks) pack->StartIfDue();
  Wait(600);
  DismissAll();
  // An offer must lead to the same dialog from wherever it is clicked: OfferPack ends at
  // OfferPackDialogA_OfferPack_01 from the news, the shop and its own button. The ways over
  // HideButton just bring up the question, which Go closes without a Yes, so no pack is hidden
  // yet.
  Go({
      {{"NewsButton", "Offers", "NewsItem_DailyDeal.actionButton"}, "DailyDealDialog"},
      {{"NewsButton", "Offers", "NewsItem_WelcomePack.actionButton"}, "WelcomePackDialog"},
      {{"NewsButton", "Offers", "NewsItem_GiftPack.actionButton"}, "BuyPowerupDialog"},
      {{"NewsButton", "Offers", "NewsItem_OfferPack.actionButton"}, "OfferPackDialogA_OfferPack_01"},
      {{"ShopButton", "GiftPack.PriceButton"}, "BuyPowerupDialog"},
      {{"ShopButton", "OfferPack.PriceButton"}, "OfferPackDialogA_OfferPack_01"},
      {{"WelcomePackButton"}, "WelcomePackDialog"},
      {{"GiftPackButton"}, "BuyPowerupDialog"},
      {{"OfferPackButton"}, "OfferPackDialogA_OfferPack_01"},
      {{"GiftPackButton.HideButton"}, "GiftPackAreYouSureYouWantToHideDialog"},
      {{"OfferPackButton.HideButton"}, "OfferPackAreYouSureYouWantToHideDialog"},
  });
  for (const Pack* pack : kPacks) {
    // The question is opened by its name, made from the pack's kind, so a pack needs no HideButton
    // among the ways above to be tried here.
    Open((pack->kind.name + std::string("AreYouSureYouWantToHideDialog")).c_str());
    Click({"YesButton"});
    EXPECT_FALSE(pack->DoShow()) << pack->kind.name;
  }
}

TEST_F(WaysToDialogsTest, ToEachEventFromItsRow) {
  Connect();
  Go({{{"NewsButton", "Events", "NewsItem_GoPEvent.actionButton"}, "GoPEventWelcomeDialog"}});
  // The order is that of the rounds: the constructor has waited for the first event, and every
  // turn of the loop ends by waiting as many days as its event lasts. Another order would look for
  // rows of events that are not on.
  const std::pair<const TimedEvent*, const char*> week[] = {
      {&levelLab, "NewsItem_LabEvent.actionButton"},
      {&burstTournament, "NewsItem_BurstTournamentEvent.actionButton"},
      {&kingOfTheMountain, "NewsItem_VadIEvent.actionButton"}};
  for (const auto& [event, row] : week) {
    const std::string name = event->kind.name;
    // The welcome counts as not yet seen, so that the row opens it in the first way.
    SetSeen("EventWelcome", name, false);
    // The joined names are temporaries that live to the end of this statement, which is long
    // enough for Go.
    Go({
        {{"NewsButton", "Events", row}, event->kind.welcomeDialog},
        {{"NewsButton", "Events", row, "PrizesButton"}, (name + "PrizeDialog").c_str()},
        {{"NewsButton", "Events", row, "LeadersButton"}, (name + "LeaderboardDialog").c_str()},
    });
    WaitDays(event->kind.days);
  }
}

TEST_F(WaysToDialogsTest, FromTheMountain) {
  Connect();
  WaitForRoundOf(kingOfTheMountain);
  // The map from the constructor belongs to another event's round, so a new one is opened after
  // the wait.
  OpenAt(45);
  SwitchToScreen("VadIMapScreen");
  // The same LivesButton that leads to lives on the usual map leads to tickets here.
  Go({
      {{"LeaderboardsButton"}, "VadILeaderboardDialog"},
      {{"LivesButton"}, "BuyPowerupDialog_ForTickets"},
      {{"ShopButton"}, "ShopDialog"},
  });
  // From the mountain this event's OKButton must take the player back to the usual map.
  Click({"NewsButton", "Events", "NewsItem_GoPEvent.actionButton", "OKButton"});
  EXPECT_TRUE(TheMap()) << "the crate stands there";
}

TEST_F(WaysToDialogsTest, FromTheMenu) {
  SwitchToScreen("MenuScreen");
  Wait(1000);
  // Signed out, shareButton gives the limited dialog. The same button is tried again after
  // connecting and must then let the player choose friends.
  Go({{{"shareButton"}, "LimitedShareDialog"}, {{"DebugLanguageButton"}, "DebugLanguageDialog"}});
  Click({"facebookConnectButton"});
  Go({{{"shareButton"}, "InviteFriendsSelectionDialog"}});
}

TEST_F(WaysToDialogsTest, FromAGateAndIntoTheLandBehindIt) {
  const int last = LastLevelOfLand(5);
  Connect();
  Debug_ReachLevel(last);
  // The last level of land 5 gets a result, so the player stands at the gate to land 6.
  ThePlayer().KeepResult({last}, {1, 100});
  GiftsOnPath::OpenCrate();
  SwitchToScreen("MapScreen");
  DismissAll();
  Config().Set("StandIn_Download", "Yes");
  SetSeen("Prompts", "DownloadProgressDialog_NewContent5", true);
  Open("UnlockMoreLevelsDialog");
  // A button of this name is clicked twice in a row, and after that none may be in view.
  Click({"AskFriendsButton", "AskFriendsButton"});
  EXPECT_FALSE(Seen("AskFriendsButton")) << "they were asked";
  Click({"CancelButton"});
  // A day after the friends were asked, the card must lead on to the download, and four seconds
  // later land 6 needs none any more.
  WaitDays(1);
  TheMap()->ShowCard();
  EXPECT_TRUE(SkipTo("DownloadProgressDialog_NewContent"));
  Wait(4000);
  EXPECT_FALSE(NeedsDownload(6));
}

TEST_F(WaysToDialogsTest, ToTheLivesBeforeAndAfterAGame) {
  Config().Set("RateLevels", true);
  // So many lives are taken that the one lost game below uses up the rest. The dialogs after it
  // depend on that.
  Trade({.takes = {{"Lives", 4}}});
  Click({"NewsButton", "NewsItem_PlayLevel.actionButton", "OkayButton"});
  const AutoPlayer player;
  player.AwaitTurn();
  for (const char* button : {"DebugWinOptions", "DebugLoseButton"}) player.Click(button);
  player.AwaitTurn();
  Wait(5000);
  const Actor star = Seen("rateStar3");
  // The size is copied before the click, because the star is now told to resize with its image and
  // must still keep its size.
  const Point size = star.size;
  star.resizeOnSetImage = true;
  Click({"rateStar3"});
  EXPECT_EQ(star.image, "StarSmall.png");
  EXPECT_EQ(Point(star.size), size);
  EXPECT_EQ(Seen("rateStar4").image, "StarSmall_off.png");
  // Five stars are lit before every bad value, so that there is something to clear. The last value
  // is the number 3 and not a text, and it too must leave even the first star dark.
  for (const Value& none : std::vector<Value>{"0", "6", "3.5", "", 3}) {
    RunScriptWithParams(Top(), "RateLevel", "5");
    RunScriptWithParams(Top(), "RateLevel", none);
    EXPECT_EQ(Seen("rateStar1").image, "StarSmall_off.png") << Literal(none);
  }
  // No star is lit after the loop, and Retry is met by the question for a rating. Once that is
  // answered, the missing lives come up.
  Click({"RetryButton"});
  EXPECT_EQ(TopName(), "RateLevelDialog");
  Click({"TooHard"});
  EXPECT_EQ(TopName(), "MoreLivesNowDialog");
  Click({"CancelButton"});
  ASSERT_TRUE(TheMap());
  DismissAll();
  // With no lives left, the clicks that started the game above now end at NoMoreLivesDialog.
  Go({
      {{"NewsButton", "NewsItem_PlayLevel.actionButton", "OkayButton"}, "NoMoreLivesDialog"},
      {{"LivesButton", "MoreLivesNowButton"}, "BuyPowerupDialog_MultiplePricePointsForLives"},
      {{"LivesButton", "CancelButton"}, "AskFriendsDialog"},
  });
}

TEST_F(WaysToDialogsTest, TheSpinThatAVideoBroughtIsAnnouncedUntilItIsUsed) {
  // Marks the prize as shown too, so that it does not come up in the ways that follow.
  const auto spin = [] {
    SpinWheel();
    MarkShown("WheelPrize");
  };
  Connect();
  // The day's own spin is used up first, so what the two ways below find is the spin from the
  // video.
  spin();
  GiveSpinForVideo();
  Go({
      {{"NewsButton", "NewsItem_DailySpin.actionButton"}, "PowerupWheelDialog"},
      {{"JumpDailySpinButton.Icon"}, "PowerupWheelDialog"},
  });
  spin();
  Wait(100);
  // With the second spin used, the button is gone and the news row has changed to the one that
  // waits.
  EXPECT_FALSE(Seen("JumpDailySpinButton"));
  Click({"NewsButton"});
  EXPECT_TRUE(Seen("NewsItem_DailySpinWait") && !Seen("NewsItem_DailySpin"));
}

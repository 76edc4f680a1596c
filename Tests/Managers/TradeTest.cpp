#include "Host/Managers/Player/Trade.h"

#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Events/TimedEvent.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Shop/Products.h"
#include "Host/Services/Network.h"
#include "Host/Services/SignIn.h"
#include "Host/System/Settings.h"
#include "Tests/Widgets/ScreenTest.h"

namespace {

class TradeTest : public ScreenTest {
 protected:
  static int Owned(const char* thing) { return ThePlayer().Owned(thing); }
  Actor Sheet() const { return root.GetTopDialog("StandInDialog"); }
};

}  // namespace

TEST_F(TradeTest, IsOnTheCardAtOnceAndWholeOrNotAtAll) {
  // The two entries of gold add up to 60, more than the 50 the player has, though each alone could
  // be paid. The life listed first must then stay too.
  EXPECT_EQ(Trade({.takes = {{"Lives", 1}, {"Gold", 30}, {"Gold", 30}}, .gives = {{"Hammer", 1}}}), Traded::TooLittle);
  EXPECT_EQ(lives.Count(), 5);
  EXPECT_EQ(BuyWithGold(ProductsOf("Hammer")[1]), Traded::Done);
  EXPECT_EQ(BuyWithGold(ProductsOf("SuperMatch")[0]), Traded::TooLittle);
  EXPECT_EQ(BuyWithGold(ProductsOf("Lives")[0]), Traded::Done);
  LoadPlayers();  // as after a kill
  EXPECT_EQ(Owned("Gold"), 8);
  EXPECT_EQ(Owned("Hammer"), 7);
  EXPECT_EQ(lives.Count(), 10);
}

TEST_F(TradeTest, ARefillOfLivesFillsTheRingsPlaceTooAndLargerPacksStayBetter) {
  Trade({.gives = {{"LifeRing", 1}}});
  // The ring gives a sixth place. All six lives are taken, so that the pack which adds five in the
  // test above has to fill six.
  Trade({.takes = {{"Lives", 6}}});
  BuyWithGold(ProductsOf("Lives")[0]);
  EXPECT_EQ(lives.Count(), 6);
  EXPECT_EQ(BonusOf(ProductsOf("Lives")[1]), 1);
  EXPECT_EQ(BonusOf(ProductsOf("Lives")[2]), 3);
}

TEST_F(TradeTest, ASourcePaysOnceForEachStamp) {
  const std::pair<int, Traded> days[] = {
      {370, Traded::Done}, {5, Traded::Done}, {5, Traded::AlreadyDone}, {6, Traded::Done}};
  for (const auto& [day, result] : days) {
    EXPECT_EQ(Trade({.gives = {{"Shifter", 1}}, .once = Once{"Wheel", day}}), result) << day;
    LoadPlayers();
  }
  EXPECT_EQ(Owned("Shifter"), 3);
}

TEST_F(TradeTest, MoneyBuysOnlyWhatTheStoreAgreesToAndAFailureIsShown) {
  const struct {
    const char *setting, *network;
    int gold;
    bool isTold;
  } cases[] = {{"Cancel", "AvailableViaCellular", 50, false},
               {"Fail", "AvailableViaCellular", 50, true},
               {"Silent", "AvailableViaCellular", 50, true},
               {"Yes", "NotAvailable", 50, true},
               {"Yes", "AvailableViaWiFiOrLAN", 60, false}};
  for (const auto& row : cases) {
    Config().Set("StandIn_Store", row.setting);
    SetNetworkStatus(row.network);
    EXPECT_TRUE(BuyWithMoney({.gives = {{"Gold", 10}}}));
    // While one purchase is open a second one is refused.
    EXPECT_FALSE(BuyWithMoney({.gives = {{"Gold", 10}}}));
    // Long enough for the silent store to be given up and reported.
    Wait(11'000);
    EXPECT_EQ(Owned("Gold"), row.gold) << row.setting;
    EXPECT_EQ(static_cast<bool>(Sheet()), row.isTold) << row.setting;
    SwitchToScreen("EmptyScreen");
    // The old root went with its screen, and Sheet() looks below root.
    root = CurrentScreenObject()->Root();
  }
}

TEST_F(TradeTest, WithoutASettingTheSheetAsksAndLeavingItIsANo) {
  Config().Set("StandIn_Store", {});
  for (const char* button : {"CancelButton", "GoOnButton"}) {
    BuyWithMoney({.gives = {{"Gold", 10}}});
    Wait(500);
    const Actor answer = Sheet()[button];
    Tap(answer);
    // The second tap on the same button must not answer, or buy, again.
    Tap(answer);
    Wait(2000);
  }
  EXPECT_EQ(Owned("Gold"), 60);
  BuyWithMoney({.gives = {{"Gold", 10}}});
  // Leaving the screen with the sheet open counts as a no, so the gold stays at 60.
  SwitchToScreen("EmptyScreen");
  Wait(2000);
  EXPECT_EQ(Owned("Gold"), 60);
  EXPECT_TRUE(BuyWithMoney({.gives = {{"Gold", 10}}})) << "the store is free again";
}

TEST_F(TradeTest, TheFirstSignInPaysOnceOutlastsAStartAndNoLogInEndsIt) {
  for (int round = 0; round < 2; ++round) {
    SignOut();
    SignIn();
    Wait(2000);
  }
  // The first sign-in pays 20 gold on top of the 50; the second pays nothing.
  EXPECT_EQ(Owned("Gold"), 70);
  // The account is forgotten in memory and read again from the saved settings, as at a start. The
  // check after SignIn has no Wait, so this must work at once.
  Config().Set("Account_Id", {});
  LoadSavedConfig();
  SignIn();
  EXPECT_TRUE(IsSignedIn());
}

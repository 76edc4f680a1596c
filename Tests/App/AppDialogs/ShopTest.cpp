// Buying, the shop, the packs and the news, by the clicks of a player.

#include <gmock/gmock.h>

#include "App/Scripts/AppDialogs/Shop/Buying.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Managers/PlayerManager.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/Network.h"
#include "Host/System/Settings.h"
#include "Tests/Widgets/ScreenTest.h"

namespace {

using testing::HasSubstr;

class ShopTest : public ScreenTest {
 protected:
  // A purchase that is left open would keep the next test's from beginning.
  ~ShopTest() override {
    SwitchToScreen("EmptyScreen");
    Wait(11'000);
  }

  static int Owned(const char* thing) { return ThePlayer().Owned(thing); }
  static Actor Top() { return CurrentScreenObject()->TopDialog(); }
  static std::string TopName() { return Top() ? ToText(Top().name) : ""; }
  static std::string TextOf(const char* name) { return Top().FindVisibleChild(name).text; }
  static bool Shows(const char* name) { return static_cast<bool>(Top().FindVisibleChild(name)); }

  static void Open(const char* dialog, const std::vector<Value>& data = {}) {
    ShowDialog(dialog, data);
    Wait(600);
  }

  // Twice, as an impatient player does.
  static void DoubleClick(const Actor& button) {
    Tap(button);
    Tap(button);
    Wait(2000);
  }
  static void Click(const char* button) {
    Tap(Top().FindVisibleChild(button));
    Wait(2000);
  }

  void OpenSeller(const Product& product, bool staysOpen = false) {
    const auto buy = [=, this](Actor button) {
      return Buy(button.parent(), product, {.staysOpen = staysOpen, .then = [this] { ++purchases; }});
    };
    const Value button = Table{{"resource", "PriceButton"}, {"buttonClosesDialog", false}, {"OnButtonClick", buy}};
    Define("Seller", With(Table{{"resource", "LargeLongerDialog"}, {"PriceButton", button}},
                          PurchaseLabels(Center, {}, {250, 44})));
    Open("Seller");
  }

  int purchases = 0;
};

}  // namespace

TEST_F(ShopTest, GoldIsSpentOnlyAfterYesAndTheQuestionComesUntilItsBoxIsLeftTicked) {
  OpenSeller(ProductsOf("Hammer")[0], /*staysOpen=*/true);
  const Actor seller = Top();
  Click("PriceButton");
  EXPECT_TRUE(seller["ProgressLabel"].visible);
  EXPECT_EQ(TextOf("ConfirmationLabel"), "Hammer\nBuy for 15 gold?");
  EXPECT_EQ(Top()["DontShowAgainCheckBox"].frame, 1);
  Click("DontShowAgainCheckBox");
  Click("CancelButton");
  EXPECT_TRUE(Shows("CancelledLabel_Gold") && !Shows("ProgressLabel"));
  EXPECT_EQ(Owned("Gold"), 50);

  Click("PriceButton");
  EXPECT_EQ(Top()["DontShowAgainCheckBox"].frame, 0);
  Click("DontShowAgainCheckBox");
  DoubleClick(Top()["YesButton"]);
  EXPECT_EQ(Owned("Hammer"), 3);
  EXPECT_FALSE(Shows("CancelledLabel_Gold"));

  DoubleClick(seller["PriceButton"]);
  EXPECT_EQ(Owned("Hammer"), 6);
  EXPECT_EQ(Owned("Gold"), 20);
  EXPECT_EQ(purchases, 2);
}

TEST_F(ShopTest, TooLittleGoldLeadsThroughTheGoldMineAndBack) {
  OpenSeller(ProductsOf("Hammer")[2]);
  Click("PriceButton");
  EXPECT_THAT(TextOf("MessageLabel"), HasSubstr("10 more gold"));
  DoubleClick(Top().FindChild("GoldPackage2")["PriceButton"]);
  EXPECT_EQ(Owned("Gold"), 150);
  EXPECT_EQ(TextOf("GiftTextTop"), "You get: Gold 100");
  Click("okayButton");
  EXPECT_EQ(purchases, 0);
  Click("PriceButton");
  Click("YesButton");
  EXPECT_EQ(Owned("Hammer"), 15);
  EXPECT_EQ(TopName(), "");
}

TEST_F(ShopTest, WhatTheStoreRefusesIsToldAndChangesNothing) {
  for (const std::string answer : {"Cancel", "Fail", "Silent"}) {
    SwitchToScreen("EmptyScreen");
    Config().Set("StandIn_Store", answer);
    OpenSeller(ProductsOf("Gold")[0]);
    Click("PriceButton");
    Wait(10'000);
    if (answer != "Cancel") Click("OkayButton");
    EXPECT_TRUE(Shows("CancelledLabel")) << answer;
  }
  EXPECT_EQ(Owned("Gold"), 50);
  EXPECT_EQ(purchases, 0);
}

TEST_F(ShopTest, WhatWasPaidArrivesThoughItsDialogIsGone) {
  Open("GoldDialog");
  Tap(Top().FindChild("GoldPackage1")["PriceButton"]);
  SwitchToScreen("EmptyScreen");
  Wait(2000);
  EXPECT_EQ(Owned("Gold"), 100);
  EXPECT_EQ(TopName(), "ThanksForBuyingDialog");
}

TEST_F(ShopTest, GoldHasNoPriceWhileOffline) {
  SetNetworkStatus("NotAvailable");
  Open("GoldDialog");
  const Actor button = Top().FindChild("GoldPackage1")["PriceButton"];
  EXPECT_EQ(std::string(button.text), "Offline");
  EXPECT_FALSE(button.active);
  SetNetworkStatus("AvailableViaWiFiOrLAN");
  Wait(100);
  EXPECT_EQ(std::string(button.text), "$0.99");
  EXPECT_TRUE(button.active);
}

TEST_F(ShopTest, EitherAnswerAboutTheGameGivesOneHammerEver) {
  for (const auto& [answer, button] : {std::pair{"NoButton", "GetHelpButton"}, {"YesButton", "RateUsButton"}}) {
    const bool isFirst = Owned("Hammer") == 0;
    Open("RatingsPromptDialog");
    Click(answer);
    EXPECT_EQ(Shows("GiftOverlay"), isFirst);
    Click(button);
    EXPECT_THAT(TextOf("text"), HasSubstr("This would open"));
    Click("OkayButton");
    EXPECT_EQ(Owned("Hammer"), 1);
  }
}

// Buying, the shop, the packs and the news, by the clicks of a player.

#include "App/Scripts/AppDialogs/Kit/Lists.h"
#include "App/Scripts/AppDialogs/Shop/Buying.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Guide/Actions.h"
#include "Host/Guide/NewsFeed.h"
#include "Host/Guide/Prompts.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Events/DailyDeal.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Managers/Shop/Packs.h"
#include "Host/Services/Network.h"
#include "Host/System/Settings.h"
#include "Host/System/TimeOfDay.h"
#include "Tests/Map/OnMapTest.h"

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

// Each test opens a dialog by Open or OpenSeller, presses its buttons by name, and compares what
// is owned with what was owned before. A player begins with 50 gold and no hammers, which the sums
// below rely on. The store's answer, the network and the clock are set by the tests themselves, so
// one purchase can be refused, delayed or overtaken by time.
class ShopTest : public OnMapTest {
 protected:
  // A purchase that is left open would keep the next test's from beginning.
  ~ShopTest() override {
    // Leaving the screen ends what waits on a dialog, and the 11 seconds outlast a store that
    // stays silent, which the tests below give about ten. The callback in OpenSeller holds this,
    // so it has to be done with before the test object goes.
    SwitchToScreen("EmptyScreen");
    Wait(11'000);
  }

  // For buttons that must act once however often they are hit: a second purchase would show in the
  // sums afterwards.
  static void DoubleClick(const Actor& button) {
    TapTwice(button);
    Wait(2000);
  }

  // The rows of the top dialog in their listed order. With another dialog above the shop it would
  // read that one instead.
  static std::vector<std::string> RowNames() {
    std::vector<std::string> names;
    for (const Actor& row : ListedRows(Top())) names.push_back(ToText(row.name));
    return names;
  }

  // Shows a small dialog that sells one product through Buy, with the labels a purchase needs. The
  // button itself does not close the dialog; whether it stays is left to Buy by staysOpen. The
  // counter goes up only when Buy calls then.
  void OpenSeller(const Product& product, bool staysOpen = false) {
    // Runs after OpenSeller has returned, so it keeps copies of product and staysOpen; a captured
    // reference to product could be dangling by then.
    const auto buy = [=, this](Actor button) {
      return Buy(button.parent(), product, {.staysOpen = staysOpen, .then = [this] { ++purchases; }});
    };
    const Value button = Table{{"resource", "PriceButton"}, {"buttonClosesDialog", false}, {"OnButtonClick", buy}};
    Define("Seller", With(Table{{"resource", "LargeLongerDialog"}, {"PriceButton", button}},
                          PurchaseLabels(Center, {}, {250, 44})));
    Open("Seller");
  }

  // Joins all digits of a text: "1,000" gives 1000, but "$9.99" gives 999, so it suits amounts and
  // prices in gold, not in money. A text without digits gives 0. The cast is needed because
  // isdigit takes no negative values, which the bytes of non-English letters can be.
  static int NumberIn(std::string text) {
    std::erase_if(text, [](char letter) { return !std::isdigit(static_cast<unsigned char>(letter)); });
    return text.empty() ? 0 : std::stoi(text);
  }

  int purchases = 0;
};

}  // namespace

TEST_F(ShopTest, GoldIsSpentOnlyAfterYesAndTheQuestionComesUntilAYesWithItsBoxTicked) {
  OpenSeller(ProductsOf("Hammer")[0], /*staysOpen=*/true);
  const Actor seller = Top();
  Click({"PriceButton"});
  EXPECT_TRUE(seller["ProgressLabel"].visible);
  EXPECT_EQ(TextOf("ConfirmationLabel"), "Hammer\nBuy for 15 gold?");
  // The box is ticked at first (frame 1). Cancel with the tick set must not silence the question:
  // it comes again below, now with an empty box (frame 0).
  EXPECT_EQ(Top()["DontShowAgainCheckBox"].frame, 1);
  Click({"CancelButton"});
  EXPECT_TRUE(Seen("CancelledLabel_Gold") && !Seen("ProgressLabel"));
  EXPECT_EQ(Owned("Gold"), 50);

  Click({"PriceButton"});
  EXPECT_EQ(Top()["DontShowAgainCheckBox"].frame, 0);
  Click({"DontShowAgainCheckBox"});
  // Two taps on Yes must buy once: 3 hammers, not 6.
  DoubleClick(Top()["YesButton"]);
  EXPECT_EQ(Owned("Hammer"), 3);
  EXPECT_FALSE(Seen("CancelledLabel_Gold"));

  // The tick and the Yes have silenced the question, so the price button buys at once. Two
  // purchases at 15 leave 20 of the 50 gold.
  DoubleClick(seller["PriceButton"]);
  EXPECT_EQ(Owned("Hammer"), 6);
  EXPECT_EQ(Owned("Gold"), 20);
  EXPECT_EQ(purchases, 2);
}

TEST_F(ShopTest, TooLittleGoldLeadsThroughTheGoldMineAndBack) {
  OpenSeller(ProductsOf("Hammer")[2]);
  Click({"PriceButton"});
  // The product costs 60 and the player has 50. The package brings 100, so he has 150.
  EXPECT_THAT(TextOf("MessageLabel"), HasSubstr("10 more gold"));
  DoubleClick(Seen("GoldPackage2.PriceButton"));
  EXPECT_EQ(Owned("Gold"), 150);
  EXPECT_EQ(TextOf("GiftTextTop"), "You get: Gold x100");
  Click({"okayButton"});
  // Buying gold does not finish the purchase that led to it; the player has to press the price
  // again.
  EXPECT_EQ(purchases, 0);
  Click({"PriceButton", "YesButton"});
  EXPECT_EQ(Owned("Hammer"), 15);
  EXPECT_EQ(TopName(), "");
}

TEST_F(ShopTest, WhatTheStoreRefusesIsToldAndChangesNothing) {
  // Cancel is the player's own doing and brings no message, while Fail and Silent put up one that
  // has to be closed. The ten seconds are for Silent, which is told only after a time. In each
  // case the seller shows the cancelled label.
  for (const std::string answer : {"Cancel", "Fail", "Silent"}) {
    SwitchToScreen("EmptyScreen");
    Config().Set("StandIn_Store", answer);
    OpenSeller(ProductsOf("Gold")[0]);
    Click({"PriceButton"});
    Wait(10'000);
    if (answer != "Cancel") Click({"OkayButton"});
    EXPECT_TRUE(Seen("CancelledLabel")) << answer;
  }
  EXPECT_EQ(Owned("Gold"), 50);
  EXPECT_EQ(purchases, 0);
}

TEST_F(ShopTest, TheSheetSaysThatNoMoneyIsTakenAndCanCallThePurchaseOff) {
  // With no answer set the store asks by a sheet, whose Cancel and GoOn the test presses in turn.
  Config().Set("StandIn_Store", {});
  OpenSeller(ProductsOf("Gold")[0]);
  Click({"PriceButton"});
  EXPECT_THAT(TextOf("text"), HasSubstr("No money is taken"));
  Click({"CancelButton"});
  EXPECT_EQ(Owned("Gold"), 50);
  Click({"PriceButton", "GoOnButton"});
  EXPECT_EQ(Owned("Gold"), 100);
  EXPECT_EQ(TextOf("GiftTextBottom"), "No money was taken.");
}

TEST_F(ShopTest, WhatWasPaidArrivesThoughItsDialogIsGone) {
  Open("GoldDialog");
  // Tap does not wait as Click does, so the screen changes while the purchase is still under way.
  // The thanks then have to open on the new screen.
  Tap(Seen("GoldPackage1.PriceButton"));
  SwitchToScreen("EmptyScreen");
  Wait(2000);
  EXPECT_EQ(Owned("Gold"), 100);
  EXPECT_EQ(TopName(), "ThanksForBuyingDialog");
}

TEST_F(ShopTest, GoldHasNoPriceWhileOffline) {
  SetNetworkStatus("NotAvailable");
  Open("GoldDialog");
  const Actor button = Seen("GoldPackage1.PriceButton");
  EXPECT_EQ(std::string(button.text), "Offline");
  EXPECT_FALSE(button.active);
  // The same button is read again without opening the dialog anew, so the price and the active
  // state must follow the network while the dialog is shown.
  SetNetworkStatus("AvailableViaWiFiOrLAN");
  Wait(100);
  EXPECT_EQ(std::string(button.text), "$0.99");
  EXPECT_TRUE(button.active);
}

TEST_F(ShopTest, APackageGetsItsBadgeByItsAmountUnlessItIsOnSale) {
  // The values lie on both sides of each border: 2000 has no badge and 2001 has one, 10000 has
  // none and 10001 has the other. A sale goes before the amount, as 3000 shows.
  const struct {
    int gold;
    bool isSale;
    std::string badge;
  } cases[] = {{2000, false, ""},  {2001, false, "Great Deal!"},  {5000, false, ""},
               {10000, false, ""}, {10001, false, "Best Value!"}, {3000, true, "Sale!"}};
  const Actor row = Add("row", Resource("GoldPackageView"));
  for (const auto& [gold, isSale, badge] : cases) {
    // One row serves all cases, so the call must also hide the badge of the case before, as from
    // 2001 to 5000.
    FindScript("Preshow_GoldPackageView").Call({row, "$1", gold, "GoldPackage1", isSale});
    const Actor label = row.FindVisibleChild("bestValueLabel");
    EXPECT_EQ(label ? std::string(label.text) : "", badge) << gold;
  }
}

TEST_F(ShopTest, EitherAnswerAboutTheGameGivesOneHammerEver) {
  for (const auto& [answer, button] : {std::pair{"NoButton", "GetHelpButton"}, {"YesButton", "RateUsButton"}}) {
    // Only the first round finds no hammer. The second gives the other answer, gets no gift, and
    // the count stays at 1.
    const bool isFirst = Owned("Hammer") == 0;
    Open("RatingsPromptDialog");
    Click({answer});
    EXPECT_EQ(!!Seen("GiftOverlay"), isFirst);
    Click({button});
    EXPECT_THAT(TextOf("text"), HasSubstr("This would open"));
    Click({"OkayButton"});
    EXPECT_EQ(Owned("Hammer"), 1);
  }
}

TEST_F(ShopTest, TheShopSellsWhatIsUnlockedAndStaysOpen) {
  Debug_ReachLevel(10);
  Open("ShopDialog");
  EXPECT_THAT(RowNames(), testing::IsSupersetOf({"GoldPackage6", "InfiniteLives", "Hammer"}));
  Click({"FilterButton4"});
  EXPECT_THAT(RowNames(), ElementsAre("ShopHeaderView", "Hammer", "SpinSaver", "ContinueToken"));
  // The question comes with its box ticked the first time, so this Yes also silences it. That is
  // why the purchase of lives below needs no Yes.
  Click({"ContinueToken.PriceButton", "YesButton"});
  EXPECT_EQ(Owned("ContinueToken"), 1);
  EXPECT_EQ(Owned("Gold"), 40);
  Click({"FilterButton3"});
  ClickOn(ListedRows(Top())[3]["PriceButton"], 2000);  // the largest of the three with lives
  // The lives cost 36 of the 40 gold that were left.
  EXPECT_EQ(Owned("Gold"), 4);
  EXPECT_EQ(TopName(), "ShopDialog");
}

TEST_F(ShopTest, APackIsBoughtOnceFromItsRowWhichThenGoes) {
  Debug_ReachLevel(10);
  welcomePack.StartIfDue();
  Wait(600);
  // Closing the pack's dialog does not end the pack, which is why the shop lists a row for it.
  Click({"CancelButton"});
  Open("ShopDialog");
  Click({"WelcomePack.PriceButton"});
  EXPECT_EQ(TextOf("localizedLabel"), "150%\nmore!");
  DoubleClick(Top()["GetButton"]);
  Click({"okayButton"});
  // The pack adds 250 to the 50 gold, once, in spite of the two taps.
  EXPECT_EQ(Owned("Gold"), 300);
  EXPECT_THAT(RowNames(), Not(Contains("WelcomePack")));
}

TEST_F(ShopTest, APackWaitsForItsPriceUnlessASettingHoldsIt) {
  for (const bool isHeld : {false, true}) {
    SetNetworkStatus("NotAvailable");
    Config().Set("OfferPack_ShowOffline", isHeld);
    Open("OfferPackDialogB");
    EXPECT_TRUE(Seen("NoThanksButton") && !Seen("GetButton") && !Seen("saleTag"));
    // Turned off before the network is back, so the price can be held back only by what the
    // setting was when the dialog opened.
    Config().Set("OfferPack_ShowOffline", false);
    SetNetworkStatus("AvailableViaWiFiOrLAN");
    Wait(100);
    EXPECT_EQ(!!Seen("GetButton"), !isHeld);
    EXPECT_EQ(TextOf("priceLabel"), isHeld ? "" : "$9.99");
  }
}

TEST_F(ShopTest, TheOfferPackComesInEachOfItsFormsInTurn) {
  Debug_ReachLevel(40);
  std::set<std::string> dialogs;
  // Sixteen rounds find fifteen dialogs: one more than there are forms, so the turn has begun
  // again. The pack must be due each time, which the 14 days between the rounds see to.
  for (int time = 0; time < 16; ++time) {
    ASSERT_TRUE(offerPack.StartIfDue());
    EXPECT_TRUE(Top()["GetButton"]) << TopName();
    dialogs.insert(TopName());
    SetDeviceTime(DeviceTime() + 14 * kDay);
  }
  EXPECT_EQ(dialogs.size(), 15);
}

TEST_F(ShopTest, AnOfferThatRunsOutWhileItsDialogIsOpenSaysSoAndSellsNothing) {
  Debug_ReachLevel(10);
  welcomePack.StartIfDue();
  // The deal opens above the welcome pack, and after three days both are over. PriceButton belongs
  // to the deal and GetButton to the pack; each press tells the player and leaves its dialog
  // closed.
  Open("DailyDealDialog");
  SetDeviceTime(DeviceTime() + 3 * kDay);
  for (const char* button : {"PriceButton", "GetButton"}) {
    Click({button});
    EXPECT_THAT(TextOf("text"), HasSubstr("is over"));
    Click({"OkayButton"});
  }
  EXPECT_EQ(TopName(), "");
  EXPECT_EQ(Owned("Gold"), 50);
}

TEST_F(ShopTest, TheDailyDealIsFiveForThreeOnceADayAndAnotherTomorrow) {
  Debug_ReachLevel(10);
  // Noted before the purchase, as the deal depends on the day and the last line compares it with
  // tomorrow's.
  const std::string thing = DealOfToday().product.goods.thing;
  Open("NewsDialog");
  // The deal's dialog opens above the news, and the purchase must close both. Its price of 15
  // takes the gold from 50 to 35.
  Click({"Offers", "NewsItem_DailyDeal.actionButton", "PriceButton", "YesButton"});
  EXPECT_EQ(TopName(), "") << "the news closed too";
  EXPECT_EQ(Owned(thing.c_str()), 5);
  EXPECT_EQ(Owned("Gold"), 35);
  EXPECT_FALSE(IsDailyDealOn());
  SetDeviceTime(DeviceTime() + kDay);
  EXPECT_TRUE(IsDailyDealOn());
  EXPECT_NE(DealOfToday().product.goods.thing, thing);
}

TEST_F(ShopTest, WhatADialogSaysIsWhatArrivesAndWhatItCosts) {
  Debug_ReachLevel(40);
  Trade({.gives = {{"Gold", 1000}}});
  // Without the question a single Click is a whole purchase, also for the rows that cost gold.
  SetSeen("HideGoldConfirmation", "HideGoldConfirmation");
  // The pack dialogs below have something to sell only while their pack is on.
  for (const Pack* pack : kPacks) pack->StartIfDue();
  const std::string deal = DealOfToday().product.goods.thing;
  // The label that tells the amount, and the button that both tells the price and is pressed.
  const struct {
    const char* dialog;
    Value data;
    std::string thing;
    const char *amount, *button;
  } rows[] = {
      {"DailyDealDialog", {}, deal, "SalePurchaseQuantityLabel", "PriceButton"},
      {"BuyPowerupDialog", "Hammer", "Hammer", "PurchaseQuantityLabel", "PriceButton"},
      {"BuyPowerupDialog_MultiplePricePoints", "Hammer", "Hammer", "Panel_best.PurchaseQuantityLabel",
       "PriceButton_best"},
      {"GoldDialog", {}, "Gold", "GoldPackage2.QuantityLabel", "GoldPackage2.PriceButton"},
      {"WelcomePackDialog", {}, "Gold", "amountLabelNew", "GetButton"},
      {"BuyPowerupDialog_GiftPack", "GiftPack", "Gold", "amountLabelNew", "GetButton"},
      {"OfferPackDialogA", {}, "Gold", "amountLabelNew", "GetButton"},
  };
  for (const auto& [dialog, data, thing, amount, button] : rows) {
    SwitchToScreen("EmptyScreen");
    Open(dialog, {data});
    const int before = Owned(thing.c_str()), gold = Owned("Gold");
    // Read before the click, since the dialog may be gone after it.
    const int said = NumberIn(TextOf(amount)), price = NumberIn(TextOf(button));
    Click({button});
    EXPECT_EQ(Owned(thing.c_str()) - before, said) << dialog;
    if (thing == "Gold") continue;  // for money
    EXPECT_EQ(gold - Owned("Gold"), price) << dialog;
  }
}

TEST_F(ShopTest, TheBonusIsWhatComesBeyondThePriceOfSingleOnes) {
  // Hammers show the sum: 3 cost 15, so 60 would buy 12 at that rate, and the 15 hammers sold for
  // 60 are 3 more.
  const struct {
    const char* dialog;
    Value data;
    std::vector<std::string> bonuses;
  } rows[] = {
      {"BuyPowerupDialog_MultiplePricePoints", "Hammer", {"", "+1", "+3"}},
      {"BuyPowerupDialog_MultiplePricePoints", "SuperMatch", {"", "+1", "+3"}},
      {"BuyPowerupDialog_MultiplePricePointsForLives", {}, {"", "+1", "+3"}},
      {"BuyPowerupDialog_ForTickets", {}, {"", "+1", "+3"}},
      {"BuyPowerupDialog_MultiplePricePointsForInfiniteLives", {}, {"", "+10 min", "+30 min"}},
  };
  for (const auto& [dialog, data, bonuses] : rows) {
    Open(dialog, {data});
    std::vector<std::string> told;
    for (const char* panel : {"Panel", "Panel_better", "Panel_best"}) {
      const Actor tag = Top()[panel]["BundleItemsTag"];
      // A hidden tag counts as no bonus, and its label is not read, whatever text it holds.
      told.push_back(tag.visible ? std::string(tag.FindChild("BonusQuantityLabel").text) : "");
    }
    EXPECT_EQ(told, bonuses) << dialog << Literal(data);
  }
}

TEST_F(ShopTest, WhileASpinIsDueTheDealComesAsTheStoreWhichLeadsToTheWheel) {
  Debug_ReachLevel(10);
  SignIn();
  Wait(3000);
  // Drops whatever signing in has opened, so that the action starts from an empty screen.
  SwitchToScreen("EmptyScreen");
  PerformAction("DailyDeal");
  Wait(600);
  Click({"DailySpinButton"});
  EXPECT_EQ(TopName(), "PowerupWheelDialog");
  EXPECT_FALSE(Top().IsDialogDisplaying("StoreDialog"));
}

TEST_F(ShopTest, TheNewsMarkWhatIsUnreadAndDropWhatIsDismissed) {
  Debug_ReachLevel(10);
  Open("NewsDialog");
  EXPECT_TRUE(Top().FindChild("NewsItem_PlayLevel")["UnreadIcon"] && Top().FindChild("Offers")["UnreadIcon"]);
  Click({"Offers"});
  // Turning to the other section is enough for Today to count as read.
  EXPECT_FALSE(Top().FindChild("Today")["UnreadIcon"]);
  Click({"NewsItem_DailyDeal.DismissButton"});
  // A section goes with its last row, and the list turns back to the rows of Today.
  EXPECT_FALSE(Top().FindChild("Offers")) << "it was the section's only row";
  EXPECT_THAT(RowNames(), Contains("NewsItem_PlayLevel"));
  EXPECT_FALSE(Seen("UnreadIcon") || Seen("EmptyLabel"));
  for (const FeedItem& item : NewsFeed::Items()) NewsFeed::HideFeedItem(item.uid, true);
  // The items were hidden behind the dialog's back; pressing the section lists its rows again.
  Click({"Today"});
  EXPECT_TRUE(Seen("EmptyLabel") && RowNames().empty());
}

TEST_F(ShopTest, TheRatingsPromptComesOnceAndCountsAmongTheDaysOffers) {
  Debug_ReachLevel(13);
  ThePlayer().Section("Statistics").Set("levels", 12);
  EXPECT_TRUE(RatingsPromptDialog_ShowIfConditionsAreMet());
  CurrentScreenObject()->StopDialog(Top());
  EXPECT_FALSE(RatingsPromptDialog_ShowIfConditionsAreMet());
  // The prompt was the first offer of the day, this one is the second, and a third is refused. The
  // function given would accept each time, so the refusal comes from the limit.
  EXPECT_TRUE(OfferWithinLimits([] { return true; }));
  EXPECT_FALSE(OfferWithinLimits([] { return true; }));
}

TEST_F(ShopTest, TheWelcomePackComesOnTheMapAndItsButtonCanBeHiddenThere) {
  Debug_ReachLevel(8);
  VisitUntil("WelcomePackDialog");
  Click({"CancelButton"});
  const Actor button = Find("WelcomePackButton");
  // The No must leave the button where it is, which the second round checks before it answers Yes.
  // Hiding the button does not end the pack.
  for (const std::string answer : {"NoButton", "YesButton"}) {
    EXPECT_TRUE(button.visible);
    Tap(button["HideButton"]);
    Wait(600);
    Click({answer.c_str()});
    EXPECT_EQ(TopName(), "");
  }
  EXPECT_FALSE(button.visible);
  EXPECT_TRUE(welcomePack.IsOn());
}

TEST_F(ShopTest, TheNewsLeadToTheNextLevelAndToOneOfTheQuickQuest) {
  OpenAt(25);
  for (const std::string row : {"NewsItem_PlayLevel", "NewsItem_QuickQuest"}) {
    Open("NewsDialog");
    Click({(row + ".actionButton").c_str()});
    EXPECT_EQ(TopName(), "StartQuestGameDialog");
    const int level = Top()["number"].Integer();
    // The quick quest has no fixed level here; it is enough that the level it leads to has a star
    // to win.
    EXPECT_TRUE(row == "NewsItem_PlayLevel" ? level == 25 : QuickQuest::StarToWin({level}) > 0) << level;
    Click({"CancelButton"});
  }
}

TEST_F(ShopTest, AStarCardIsTurnedOverBeforeItCanBeClaimedAlsoInAPausedGame) {
  ShowDialog("StarCardWonDialog", {1}, /*pausesGame=*/true);
  Wait(1000);
  // After one second the card still shows its back and cannot be claimed; two seconds later it is
  // turned. The turning must go on although the dialog pauses the game.
  EXPECT_TRUE(Seen("backCover") && !Seen("frontCover") && !Seen("OkayButton"));
  Wait(2000);
  EXPECT_TRUE(Seen("frontCover") && Seen("CheckMark_Full") && !Seen("backCover"));
  Click({"OkayButton"});
  EXPECT_EQ(TopName(), "");
}

TEST_F(ShopTest, APackTakesNoTapThatWasMeantForTheDialogBefore) {
  Debug_ReachLevel(10);
  welcomePack.StartIfDue();
  // The first tap comes 600 ms after the pack appears and must do nothing. The same tap over two
  // seconds later buys, and 50 gold become 300.
  for (const int gold : {50, 300}) {
    Wait(600);
    Tap(Top()["GetButton"]);
    Wait(2000);
    EXPECT_EQ(Owned("Gold"), gold);
  }
}

TEST_F(ShopTest, ASilentStoreIsSeenToBeAsked) {
  Config().Set("StandIn_Store", "Silent");
  Open("GoldDialog");
  Click({"GoldPackage1.PriceButton"});
  EXPECT_EQ(TopName(), "StoreProgressDialog");
  // The progress dialog must give way to a message in the end, or the player would wait for ever.
  Wait(8000);
  EXPECT_EQ(TopName(), "StandInDialog");
}

#include "Host/Managers/Shop/Packs.h"

#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Services/Network.h"
#include "Host/System/Settings.h"
#include "Tests/GameTest.h"

namespace {

// A player who has just reached the level at which the power pack is first offered.
class Offers : public GameTest {
 protected:
  Offers() {
    ClearThePlayer();
    // A beginner gets no offer, so the one that starts later is owed to the levels played below.
    EXPECT_FALSE(giftPack.StartIfDue());
    for (int level = 1; level < 25; ++level) ThePlayer().KeepResult({level}, {1, 100});
  }
};

}  // namespace

TEST_F(Offers, RunFromTheirTurnOnAndStayUntilHiddenOrOver) {
  SetDeviceTime(DeviceTime() + 5 * kDay);
  EXPECT_FALSE(giftPack.IsOn());
  EXPECT_TRUE(giftPack.StartIfDue());
  EXPECT_FALSE(giftPack.StartIfDue());
  EXPECT_EQ(giftPack.GetTimeRemainingText(), "48:00:00");
  EXPECT_TRUE(giftPack.DoShow());
  giftPack.Hide();
  EXPECT_FALSE(giftPack.DoShow());
  EXPECT_TRUE(welcomePack.StartIfDue());
  // Nine days after its start the gift pack is due again, although it was hidden the first time.
  SetDeviceTime(DeviceTime() + 9 * kDay);
  EXPECT_FALSE(welcomePack.StartIfDue()) << "that one doesn't come again";
  EXPECT_TRUE(giftPack.StartIfDue() && giftPack.DoShow());
  SetDeviceTime(DeviceTime() + 2 * kDay);
  EXPECT_FALSE(giftPack.DoShow());
  EXPECT_EQ(giftPack.GetTimeRemainingText(), "00:00:00");
}

TEST_F(Offers, ComeAgainAfterTheirDaysAndNotBefore) {
  Debug_ReachLevel(40);
  // The first pair names its type in full, because the bare braces of the second can't be deduced
  // by themselves.
  for (const auto& [pack, days] : {std::pair{&giftPack, 9}, {&offerPack, 14}}) {
    EXPECT_TRUE(pack->StartIfDue());
    // One second short of the full days the pack must refuse, and the second added below makes it
    // due. The days count from the last start, not from the end of the offer.
    SetDeviceTime(DeviceTime() + days * kDay - 1);
    EXPECT_FALSE(pack->StartIfDue()) << pack->kind.name;
    SetDeviceTime(DeviceTime() + 1);
    EXPECT_TRUE(pack->StartIfDue()) << pack->kind.name;
  }
}

TEST_F(Offers, GiveMoreGoldThanTheirPriceUsuallyBuys) {
  for (const Pack* pack : kPacks) EXPECT_LT(pack->RegularGold(), pack->Gold()) << pack->kind.name;
}

TEST_F(Offers, GiveTheirGoldOnceTheStoreIsPaid) {
  for (const Pack* pack : kPacks) pack->StartIfDue();
  SetNetworkStatus("NotAvailable");
  EXPECT_EQ(giftPack.GetPriceText(), "");
  SetNetworkStatus("AvailableViaWiFiOrLAN");
  EXPECT_EQ(giftPack.GetPriceText(), "$4.99");
  Config().Set("StandIn_Store", "Fail");
  giftPack.Purchase();
  Wait(2000);
  EXPECT_EQ(ThePlayer().Owned("Gold"), 50);
  Config().Set("StandIn_Store", "Yes");
  giftPack.Purchase();
  // Gold is given when the store answers, not at the click: 50 now, 50 + 450 = 500 after the wait.
  EXPECT_EQ(ThePlayer().Owned("Gold"), 50);
  Wait(2000);
  EXPECT_EQ(ThePlayer().Owned("Gold"), 500);
  giftPack.Purchase();
  welcomePack.Purchase();
  welcomePack.Purchase();
  Wait(2000);
  EXPECT_EQ(ThePlayer().Owned("Gold"), 750) << "a bought pack is over, and two clicks buy once";
  offerPack.Purchase();
  Wait(2000);
  EXPECT_EQ(ThePlayer().Owned("Gold"), 750) << "that one is not on offer yet";
  EXPECT_FALSE(giftPack.DoShow());
}

TEST_F(Offers, SayWhatTheSameGoldCostsWithoutThem) {
  // The regular price is what the pack's gold would cost without the offer. For the gift pack,
  // $4.99 in place of $7.96 saves about 37.3 percent, which is given as 37.
  const struct {
    const Pack& pack;
    int gold, regularGold, percentOff;
    std::string price;
  } rows[] = {
      {welcomePack, 250, 100, 59, "$4.95"}, {giftPack, 450, 300, 37, "$7.96"}, {offerPack, 1000, 650, 37, "$15.97"}};
  for (const auto& [pack, gold, regularGold, percentOff, price] : rows) {
    EXPECT_EQ(pack.Gold(), gold);
    EXPECT_EQ(pack.RegularGold(), regularGold);
    EXPECT_EQ(pack.PercentOff(), percentOff);
    EXPECT_EQ(pack.GetPreDiscountPriceText(), price);
  }
}

#include "Host/Managers/Shop/OfferManager.h"

#include "Host/Core/Globals.h"
#include "Host/Managers/Player/PlayerManager.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Services/Network.h"
#include "Host/System/Settings.h"
#include "Tests/GameTest.h"

namespace {

// A player who has just reached the level at which the power pack is first offered.
class Offers : public GameTest {
 protected:
  Offers() {
    PLAYER_MGR->ClearCurrentPlayer();
    EXPECT_FALSE(GP_MGR->StartIfDue());
    // Results for levels 1 to 24 bring the player to level 25.
    for (int level = 1; level < 25; ++level) ThePlayer().KeepResult({level}, {1, 100});
  }
};

}  // namespace

TEST_F(Offers, RunFromTheirTurnOnAndStayUntilHiddenOrOver) {
  SetDeviceTime(DeviceTime() + 5 * kDay);
  // Being due is not enough: the offer is off until StartIfDue turns it on.
  EXPECT_FALSE(GP_MGR->IsOn());
  EXPECT_TRUE(GP_MGR->StartIfDue());
  EXPECT_FALSE(GP_MGR->StartIfDue() || GP_MGR->ShouldShowDialog());
  EXPECT_EQ(GP_MGR->GetTimeRemainingText(), "48:00:00");
  EXPECT_TRUE(GP_MGR->DoShow());
  GP_MGR->Hide();
  EXPECT_FALSE(GP_MGR->DoShow());
  EXPECT_TRUE(WP_MGR->StartIfDue());
  SetDeviceTime(DeviceTime() + 9 * kDay);
  EXPECT_FALSE(WP_MGR->StartIfDue()) << "that one doesn't come again";
  EXPECT_TRUE(GP_MGR->StartIfDue() && GP_MGR->DoShow());
  // Two days are the full 48 hours, so the offer ends exactly here.
  SetDeviceTime(DeviceTime() + 2 * kDay);
  EXPECT_FALSE(GP_MGR->DoShow());
  EXPECT_EQ(GP_MGR->GetTimeRemainingText(), "00:00:00");
}

TEST_F(Offers, GiveTheirGoldOnceTheStoreIsPaid) {
  for (OfferManager* pack : Packs()) pack->StartIfDue();
  SetNetworkStatus("NotAvailable");
  EXPECT_EQ(GP_MGR->GetPriceText(), "");
  SetNetworkStatus("AvailableViaWiFiOrLAN");
  EXPECT_EQ(GP_MGR->GetPriceText(), "$4.99");
  Config().Set("StandIn_Store", "Fail");
  GP_MGR->Purchase();
  Wait(2000);
  EXPECT_EQ(ThePlayer().Owned("Gold"), 50);
  Config().Set("StandIn_Store", "Yes");
  GP_MGR->Purchase();
  // The store hasn't answered yet, so the gold must still be the 50 of the start; the answer then
  // adds 450.
  EXPECT_EQ(ThePlayer().Owned("Gold"), 50);
  Wait(2000);
  EXPECT_EQ(ThePlayer().Owned("Gold"), 500);
  GP_MGR->Purchase();
  // Of these three purchases one counts: 500 + 250 = 750.
  WP_MGR->Purchase();
  WP_MGR->Purchase();
  Wait(2000);
  EXPECT_EQ(ThePlayer().Owned("Gold"), 750) << "a bought pack is over, and two clicks buy once";
  OP_MGR->Purchase();
  Wait(2000);
  EXPECT_EQ(ThePlayer().Owned("Gold"), 750) << "that one is not on offer yet";
  EXPECT_FALSE(GP_MGR->DoShow());
}

#include "Host/Managers/DigSpotManager.h"

#include "Host/Managers/PlayerManager.h"
#include "Tests/GameTest.h"

class DigSpots : public GameTest {};

TEST_F(DigSpots, PayEachFindOnce) {
  PLAYER_MGR->ClearCurrentPlayer();
  const auto gold = [] { return PLAYER_MGR->GetCurrentPlayer(1)->Owned("Gold") - 50; };
  DIG_SPOT_MGR->FindGold(20);
  DIG_SPOT_MGR->ShowRV();
  EXPECT_EQ(gold(), 0);
  Wait(4000);
  EXPECT_EQ(gold(), 40);
  DIG_SPOT_MGR->CollectGold();  // closing the dialog asks for it again
  EXPECT_EQ(gold(), 40);
  DIG_SPOT_MGR->FindGold(20);
  DIG_SPOT_MGR->FindGold(5);  // before the last was taken
  DIG_SPOT_MGR->CollectGold();
  EXPECT_EQ(gold(), 65);
}

/*
 * Moves the clock past rounds of seven days and checks scores, ranks and prizes. A round that has
 * ended leaves a result, which waits until ClaimPrize takes it.
 */
#include "Host/Managers/EventManager.h"

#include "Host/Managers/PlayerManager.h"
#include "Tests/GameTest.h"

namespace {

class Events : public GameTest {
 protected:
  Events() { PLAYER_MGR->ClearCurrentPlayer(); }

  static void StayAway(int days) { SetDeviceTime(DeviceTime() + days * 24 * 3600); }
};

}  // namespace

TEST_F(Events, APlayerRisesInTheStandingsAndClaimsHisPrizeOnceTheRoundIsOver) {
  EXPECT_EQ(VADI_EVENT_MGR->GetRankText(), "");
  VADI_EVENT_MGR->AddScore(1);
  const std::string firstRank = VADI_EVENT_MGR->GetRankText();
  VADI_EVENT_MGR->AddScore(20);
  EXPECT_NE(firstRank, "#1");
  EXPECT_EQ(VADI_EVENT_MGR->GetRankText(), "#1");
  EXPECT_FALSE(VADI_EVENT_MGR->Result());

  StayAway(7);
  // The new round starts from nothing, while the old one's result waits beside it.
  EXPECT_EQ(VADI_EVENT_MGR->GetCrownsEarned(), 0);
  ASSERT_TRUE(VADI_EVENT_MGR->Result());
  EXPECT_EQ(VADI_EVENT_MGR->Result()->rank, 1);
  VADI_EVENT_MGR->ClaimPrize();
  VADI_EVENT_MGR->ClaimPrize();
  EXPECT_FALSE(VADI_EVENT_MGR->Result());
  // 50 to begin with and 50 for the first rank; the second claim adds nothing.
  EXPECT_EQ(PLAYER_MGR->GetCurrentPlayer(1)->Owned("Gold"), 100);
}

TEST_F(Events, AResultWaitsWhileThePlayerStaysAway) {
  LAB_EVENT_MGR->AddScore(1'000'000);
  StayAway(30);
  ASSERT_TRUE(LAB_EVENT_MGR->Result());
  EXPECT_EQ(LAB_EVENT_MGR->Result()->score, 1'000'000);
  EXPECT_EQ(LAB_EVENT_MGR->GetTimeRemainingText(false).size(), std::string("00:00:00").size());
}

TEST_F(Events, APrizeThatWasNeverClaimedIsPaidWhenTheNextOneTakesItsPlace) {
  for (int round = 0; round < 2; ++round) {
    VADI_EVENT_MGR->AddScore(100);
    StayAway(7);
  }
  // The second result has pushed out the first, whose 50 were paid then; this claims the other 50.
  VADI_EVENT_MGR->ClaimPrize();
  EXPECT_EQ(PLAYER_MGR->GetCurrentPlayer(1)->Owned("Gold"), 150);
}

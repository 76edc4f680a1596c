/*
 * Spends lives and moves the clock to check when they return. Each test starts from a cleared
 * player and loses lives through Lose. Time then passes in a running game with Wait, which counts
 * milliseconds, or in a closed one with CloseFor, which counts seconds like the device clock.
 */
#include "Host/Managers/Player/LivesManager.h"

#include "Host/Managers/Player/PlayerManager.h"
#include "Tests/GameTest.h"

namespace {

constexpr Seconds kMinute = 60;

class Lives : public GameTest {
 protected:
  Lives() { PLAYER_MGR->ClearCurrentPlayer(); }
  ~Lives() override { SetDeviceTime(realTime_); }

  static void Lose(int lives) {
    for (int i = 0; i < lives; ++i) ASSERT_TRUE(LIVES_MGR->lives.Spend());
  }

  // The game is closed, and started again after that time by the device's clock.
  static void CloseFor(Seconds time) {
    // Saving comes before the jump, so that what is stored dates from the old time.
    PLAYER_MGR->Save();
    SetDeviceTime(DeviceTime() + time);
    PLAYER_MGR->Load();
  }

 private:
  const Seconds realTime_ = DeviceTime();
};

}  // namespace

TEST_F(Lives, ComeBackOneAfterTheOther) {
  Lose(2);
  EXPECT_EQ(LIVES_MGR->DescribeTimeToNextLife(), "30:00");
  Wait(29 * 60'000);
  EXPECT_EQ(LIVES_MGR->CountAvailableLives(), 3);
  EXPECT_EQ(LIVES_MGR->DescribeTimeToNextLife(), "1:00");
  Wait(60'000);
  EXPECT_EQ(LIVES_MGR->CountAvailableLives(), 4);
  EXPECT_TRUE(LIVES_MGR->IsNewLifePending());
  Wait(30 * 60'000);
  EXPECT_EQ(LIVES_MGR->CountAvailableLives(), 5);
  EXPECT_FALSE(LIVES_MGR->IsNewLifePending());
}

TEST_F(Lives, ComeBackWhileTheGameIsClosed) {
  Lose(5);
  EXPECT_FALSE(LIVES_MGR->lives.Spend());
  // 70 minutes hold two full spans of 30, so two lives return and 20 minutes of the third span
  // remain.
  CloseFor(70 * kMinute);
  EXPECT_EQ(LIVES_MGR->CountAvailableLives(), 2);
  EXPECT_EQ(LIVES_MGR->DescribeTimeToNextLife(), "20:00");
}

TEST_F(Lives, AClockThatIsSetBackGivesNothingAwayAndTakesNothing) {
  Lose(3);
  LIVES_MGR->lives.MakeInfinite(10 * kMinute);
  Wait(4 * 60'000);
  // Four minutes have run, so 30 - 4 = 26 and 10 - 4 = 6 must outlast a jump of a whole day.
  SetDeviceTime(DeviceTime() - 24 * 60 * kMinute);
  EXPECT_EQ(LIVES_MGR->CountAvailableLives(), 2);
  EXPECT_EQ(LIVES_MGR->DescribeTimeToNextLife(), "26:00");
  EXPECT_EQ(LIVES_MGR->DescribeTimeToInfiniteLivesEnd(), "6:00");
  CloseFor(-24 * 60 * kMinute);
  EXPECT_EQ(LIVES_MGR->DescribeTimeToNextLife(), "26:00");
  CloseFor(26 * kMinute);
  EXPECT_EQ(LIVES_MGR->CountAvailableLives(), 3);
  EXPECT_FALSE(LIVES_MGR->HasInfiniteLives());
}

TEST_F(Lives, GiftsStayBesideFullLivesAndGoFirst) {
  LIVES_MGR->lives.Add(2);
  EXPECT_EQ(LIVES_MGR->CountAvailableLives(), 7);
  // Both gifts and one of the five regular lives go, which starts the countdown at 30:00.
  Lose(3);
  EXPECT_EQ(LIVES_MGR->CountAvailableLives(), 4);
  LIVES_MGR->lives.ShortenInterval(12 * kMinute);
  EXPECT_EQ(LIVES_MGR->DescribeTimeToNextLife(), "18:00");
}

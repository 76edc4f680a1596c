/*
 * Checks how lives come back with time, 30 minutes for each, while the game runs and while it is
 * closed. Wait lets time pass in milliseconds with the game running; CloseFor moves the device's
 * clock in seconds between saving and loading the players. Infinite lives and gifts are tested
 * beside the refill, as they share its clock.
 */
#include "Host/Managers/Player/Lives.h"

#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/TimeText.h"
#include "Tests/GameTest.h"

namespace {

constexpr Seconds kMinute = 60;

class RefillTest : public GameTest {
 protected:
  static void Lose(int count) {
    // A failed ASSERT leaves this helper but not the test that called it.
    for (int i = 0; i < count; ++i) ASSERT_TRUE(lives.Spend());
  }

  // The game is closed, and started again after that time by the device's clock.
  static void CloseFor(Seconds time) {
    // Saving has to come before the clock moves, so that the card holds the time at which the game
    // was closed.
    SavePlayers();
    SetDeviceTime(DeviceTime() + time);
    LoadPlayers();
    lives.IsInfinite();  // every screen with a bar asks at once
  }
};

}  // namespace

TEST_F(RefillTest, ComeBackOneAfterTheOther) {
  Lose(1);
  EXPECT_EQ(Countdown(lives.TimeToNext()), "30:00");
  Wait(20 * 60'000);
  // A second loss doesn't restart the countdown: 20 of the 30 minutes are over, so 10 are left.
  Lose(1);
  EXPECT_EQ(Countdown(lives.TimeToNext()), "10:00");
  Wait(9 * 60'000);
  EXPECT_EQ(lives.Count(), 3);
  EXPECT_EQ(Countdown(lives.TimeToNext()), "1:00");
  Wait(60'000);
  EXPECT_EQ(lives.Count(), 4);
  EXPECT_TRUE(lives.IsPending());
  Wait(30 * 60'000);
  EXPECT_EQ(lives.Count(), 5);
  EXPECT_FALSE(lives.IsPending());
}

TEST_F(RefillTest, ComeBackWhileTheGameIsClosed) {
  Lose(5);
  EXPECT_FALSE(lives.Spend());
  // 70 minutes are two full intervals and 10 minutes of the third, hence 2 lives and 20 minutes to
  // go.
  CloseFor(70 * kMinute);
  EXPECT_EQ(lives.Count(), 2);
  EXPECT_EQ(Countdown(lives.TimeToNext()), "20:00");
}

TEST_F(RefillTest, AClockThatWasWrongForAMomentGivesNothingAndTakesNothing) {
  Lose(3);
  lives.MakeInfinite(10 * kMinute);
  Wait(4 * 60'000);
  // Each error is undone at once, so the 4 minutes waited before are all that may count: 26 of 30
  // and 6 of 10 are left.
  for (const Seconds error : {365 * kDay, -365 * kDay}) {
    CloseFor(error);
    CloseFor(-error);
    EXPECT_EQ(lives.Count(), 2);
    EXPECT_EQ(Countdown(lives.TimeToNext()), "26:00");
    EXPECT_EQ(Countdown(lives.TimeToInfiniteEnd()), "6:00");
  }
  SetDeviceTime(DeviceTime() - kMinute / 2);
  EXPECT_EQ(lives.Count(), 2) << "clocks are often set right by a little";
}

TEST_F(RefillTest, InfiniteOnesThatAreBoughtMeanwhileLastLonger) {
  for (const Seconds minutes : {30, 60}) {
    lives.MakeInfinite(minutes * kMinute);
    Wait(10 * 60'000);
  }
  // 30 - 10 + 60 - 10 = 70 minutes: a purchase adds to what is left.
  EXPECT_EQ(Countdown(lives.TimeToInfiniteEnd()), "1:10:00");
}

TEST_F(RefillTest, GiftsStayBesideFullLivesAndGoFirst) {
  lives.Add(2);
  EXPECT_EQ(lives.Count(), 7);
  Lose(3);
  EXPECT_EQ(lives.Count(), 4);
  // The two gifts and one of the five lives are gone, so one refill is under way, and it gets
  // shorter at once: 30 - 12 = 18 minutes.
  lives.ShortenInterval(12 * kMinute);
  EXPECT_EQ(Countdown(lives.TimeToNext()), "18:00");
}

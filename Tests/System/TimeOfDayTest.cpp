#include "Host/System/TimeOfDay.h"

#include <cstdlib>
#include <ctime>

#include "Tests/GameTest.h"

namespace {

constexpr Seconds kHour = 3600;
constexpr Seconds kNoon = 1'750'075'200;  // of 16 June 2025, in universal time

class TimeOfDayTest : public GameTest {
 protected:
  TimeOfDayTest() { Set(kNoon); }

  static void TravelTo(const char* zone) {
    setenv("TZ", zone, 1);
    tzset();
  }

  // A new player, whose device shows that time.
  static void Set(Seconds time) {
    SetDeviceTime(time);
    ResumePlayerTime(*Ref<Record>(new Record));
  }

  static void Jump(Seconds time) { SetDeviceTime(DeviceTime() + time); }

  static void CloseFor(Seconds time) {
    const Value saved = SavedPlayerTime();
    Set(DeviceTime() + time);
    ResumePlayerTime(saved.AsRecord());
  }
};

}  // namespace

TEST_F(TimeOfDayTest, AClockThatIsSetBackAndRightAgainGivesNothingAndTakesNothing) {
  for (void (*const jump)(Seconds) : {Jump, CloseFor}) {
    for (const Seconds back : {kHour, 2 * kDay, kNoon}) {  // the last is an empty battery
      const Seconds before = PlayerTime();
      jump(-back);
      EXPECT_EQ(PlayerTime(), before);
      Wait(60'000);
      EXPECT_EQ(PlayerTime(), before + 60);
      jump(back / 2);  // in two steps
      EXPECT_EQ(PlayerTime(), before + 60);
      jump(back - back / 2 + kHour);
      EXPECT_EQ(PlayerTime(), before + 60 + kHour);
      EXPECT_EQ(PlayerTime(), DeviceTime());
    }
  }
}

TEST_F(TimeOfDayTest, NoDayComesTwiceOnAJourneyAndNoneIsLost) {
  const int64_t today = Today();
  TravelTo("East-13");
  EXPECT_EQ(Today(), today + 1);
  TravelTo("West+11");
  EXPECT_EQ(Today(), today + 1);
  CloseFor(0);
  EXPECT_EQ(Today(), today + 1);
  EXPECT_EQ(TimeToTomorrow(), 47 * kHour);  // it is one o'clock, a day earlier
  Jump(47 * kHour - 1);
  EXPECT_EQ(Today(), today + 1);
  Jump(1);
  EXPECT_EQ(Today(), today + 2);
}

TEST_F(TimeOfDayTest, CountdownsRunEvenlyWhenDaylightSavingBeginsAndEnds) {
  TravelTo("CET-1CEST,M3.5.0,M10.5.0/3");
  for (const Seconds sundayAtNoon : {1'743'336'000, 1'761'480'000}) {  // 30 March and 26 October 2025
    Set(sundayAtNoon - kDay);
    const int64_t end = Today() + 3;
    const Seconds begins = PlayerTime() + TimeToDay(end);
    const std::time_t time = begins;
    EXPECT_EQ(std::localtime(&time)->tm_hour, 0);
    for (; Today() < end; Jump(kHour / 2)) EXPECT_EQ(PlayerTime() + TimeToDay(end), begins);
    EXPECT_EQ(PlayerTime(), begins);
  }
}

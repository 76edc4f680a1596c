/*
 * Tests when a day begins for the player and how long it is until then. The tests set the device's
 * time and the time zone of the whole process, then compare Today with the countdowns.
 */
#include "Host/System/TimeOfDay.h"

#include <cstdlib>
#include <ctime>

#include "Tests/GameTest.h"

namespace {

constexpr Seconds kHour = 3600;
constexpr Seconds kNoon = 1'750'075'200;  // of 16 June 2025, in universal time

class TimeOfDayTest : public GameTest {
 protected:
  static void TravelTo(const char* zone) {
    // In this notation the sign is turned round: East-13 is 13 hours ahead of universal time. The
    // C library takes up the change with tzset.
    setenv("TZ", zone, 1);
    tzset();
  }

  static void Jump(Seconds time) { SetDeviceTime(DeviceTime() + time); }
};

}  // namespace

TEST_F(TimeOfDayTest, DaysBeginAtMidnightWhereThePlayerIs) {
  SetDeviceTime(kNoon);
  const int64_t today = Today();
  TravelTo("East-13");
  EXPECT_EQ(Today(), today + 1);
  // Noon is 1 o'clock at both places, of the next day in the east and of the same day in the west,
  // so 23 hours are left in each.
  EXPECT_EQ(TimeToTomorrow(), 23 * kHour);
  TravelTo("West+11");
  EXPECT_EQ(Today(), today);
  EXPECT_EQ(TimeToTomorrow(), 23 * kHour);
  Jump(23 * kHour - 1);
  EXPECT_EQ(Today(), today);
  Jump(1);
  EXPECT_EQ(Today(), today + 1);
}

TEST_F(TimeOfDayTest, CountdownsRunEvenlyWhenDaylightSavingBeginsAndEnds) {
  TravelTo("CET-1CEST,M3.5.0,M10.5.0/3");
  for (const Seconds sundayAtNoon : {1'743'336'000, 1'761'480'000}) {  // 30 March and 26 October 2025
    SetDeviceTime(sundayAtNoon - kDay);
    // From Saturday noon to the start of Tuesday, with the change of the clocks on Sunday between
    // them.
    const int64_t end = Today() + 3;
    const Seconds begins = DeviceTime() + TimeToDay(end);
    const std::time_t time = begins;
    EXPECT_EQ(std::localtime(&time)->tm_hour, 0);
    // The time that has passed and the time that is left always add up to the same moment, also in
    // a day of 23 or 25 hours.
    for (; Today() < end; Jump(kHour / 2)) EXPECT_EQ(DeviceTime() + TimeToDay(end), begins);
    EXPECT_EQ(DeviceTime(), begins);
  }
}

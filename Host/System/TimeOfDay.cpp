#include "Host/System/TimeOfDay.h"

#include <cstdlib>
#include <ctime>

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Script/Clock.h"
#include "Host/Script/ScriptObject.h"

namespace {

constexpr Seconds kLatest = 253'402'300'799;  // the last second of the year 9999

Seconds GameSeconds() { return Clock::Now() / 1'000'000; }

Seconds timeAtStart = std::time(nullptr);  // when the game's own clock stood at 0

Seconds ZoneOffset(std::time_t time) {
  std::tm local{};
  localtime_r(&time, &local);
  return local.tm_gmtoff;
}

Seconds LocalTime() { return DeviceTime() + ZoneOffset(DeviceTime()); }

}  // namespace

Seconds DeviceTime() { return timeAtStart + GameSeconds(); }

void SetDeviceTime(double seconds) {
  if (!(seconds >= 0 && seconds <= kLatest)) throw Error(NumberText(seconds) + " is no time since 1970");
  timeAtStart = static_cast<Seconds>(seconds) - GameSeconds();
}

void FollowDeviceClock() {
  tzset();  // looks at the time zone's file, which is too slow for every question
  const Seconds time = std::time(nullptr);
  constexpr Seconds kTolerance = 2;
  if (std::abs(time - DeviceTime()) > kTolerance) SetDeviceTime(time);
}

Seconds Past(Seconds moment) {
  constexpr Seconds kCorrection = 60;  // by which clocks are often set right
  return moment <= DeviceTime() + kCorrection ? moment : 0;
}

int64_t Today() { return LocalTime() / kDay; }

Seconds TimeToDay(int64_t day) {
  if (day <= Today()) return 0;
  const Seconds midnight = day * kDay;
  const Seconds begin = midnight - ZoneOffset(midnight - ZoneOffset(midnight));
  const bool isSkipped = begin + ZoneOffset(begin) < midnight;  // where summer time begins at midnight
  return (isSkipped ? midnight - ZoneOffset(begin) : begin) - DeviceTime();
}

void AwaitTomorrow() {
  for (const int64_t today = Today(); Today() == today;) NextTick();
}

static const Publish publishing{
    {"SetDeviceTime", SetDeviceTime},
    {"GetCurrentHourLocal", [] { return LocalTime() / 3600 % 24; }},
    {"GetCurrentMinuteLocal", [] { return LocalTime() / 60 % 60; }},
    {"GetCurrentSecondLocal", [] { return LocalTime() % 60; }},
};

#include "Host/System/TimeOfDay.h"

#include <algorithm>
#include <cstdlib>
#include <ctime>

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Table.h"
#include "Host/Script/Clock.h"

namespace {

constexpr Seconds kLatest = 253'402'300'799;  // the last second of the year 9999

Seconds GameSeconds() { return Clock::Now() / 1'000'000; }

Seconds timeAtStart = std::time(nullptr);  // when the game's own clock stood at 0
Seconds lastSeen = 0;                      // the device's time when PlayerTime was last asked for
Seconds setBack = 0;                       // by how much the device's clock was set back in all

}  // namespace

Seconds DeviceTime() { return timeAtStart + GameSeconds(); }

void SetDeviceTime(double seconds) {
  if (!(seconds >= 0 && seconds <= kLatest)) throw Error(NumberText(seconds) + " is no time since 1970");
  PlayerTime();  // what passed until now counts
  timeAtStart = static_cast<Seconds>(seconds) - GameSeconds();
}

void FollowDeviceClock() {
  const Seconds time = std::time(nullptr);
  constexpr Seconds kTolerance = 2;
  if (std::abs(time - DeviceTime()) > kTolerance) SetDeviceTime(time);
}

Seconds PlayerTime() {
  const Seconds time = DeviceTime();
  setBack += std::max<Seconds>(0, lastSeen - time);
  lastSeen = time;
  return time + setBack;
}

Value SavedPlayerTime() {
  PlayerTime();
  return Table{{"lastSeen", lastSeen}, {"setBack", setBack}};
}

void ResumePlayerTime(const Record& saved) {
  lastSeen = std::clamp<Seconds>(WholeNumber(saved, "lastSeen"), 0, kLatest);
  setBack = std::clamp<Seconds>(WholeNumber(saved, "setBack"), 0, kLatest);
}

static Seconds LocalPlayerTime() {
  const std::time_t now = PlayerTime();
  return now + std::localtime(&now)->tm_gmtoff;
}

int64_t Today() { return LocalPlayerTime() / kDay; }
Seconds TimeToTomorrow() { return kDay - LocalPlayerTime() % kDay; }

static const Publish publishing{
    {"SetDeviceTime", SetDeviceTime},
    {"GetCurrentHourLocal", [] { return LocalPlayerTime() / 3600 % 24; }},
    {"GetCurrentMinuteLocal", [] { return LocalPlayerTime() / 60 % 60; }},
    {"GetCurrentSecondLocal", [] { return LocalPlayerTime() % 60; }},
};

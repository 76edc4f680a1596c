#include "Host/System/TimeOfDay.h"

#include <algorithm>
#include <cstdlib>
#include <ctime>

#include "Host/Core/Globals.h"
#include "Host/Core/Table.h"
#include "Host/Script/Clock.h"

namespace {

Seconds GameSeconds() { return Clock::Now() / 1'000'000; }

Seconds timeAtStart = std::time(nullptr);  // when the game's own clock stood at 0
Seconds lastSeen = 0;                      // the device's time when PlayerTime was last asked for
Seconds setBack = 0;                       // by how much the device's clock was set back in all

}  // namespace

Seconds DeviceTime() { return timeAtStart + GameSeconds(); }

void SetDeviceTime(Seconds time) {
  PlayerTime();  // what passed until now counts
  timeAtStart = time - GameSeconds();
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
  lastSeen = WholeNumber(saved, "lastSeen");
  setBack = WholeNumber(saved, "setBack");
}

static Seconds LocalPlayerTime() {
  const std::time_t now = PlayerTime();
  return now + std::localtime(&now)->tm_gmtoff;
}

int64_t Today() { return LocalPlayerTime() / kDay; }
Seconds TimeToTomorrow() { return kDay - LocalPlayerTime() % kDay; }

static const Publish publishing{
    {"SetDeviceTime", [](double time) { SetDeviceTime(static_cast<Seconds>(time)); }},
    {"GetCurrentHourLocal", [] { return LocalPlayerTime() / 3600 % 24; }},
    {"GetCurrentMinuteLocal", [] { return LocalPlayerTime() / 60 % 60; }},
    {"GetCurrentSecondLocal", [] { return LocalPlayerTime() % 60; }},
};

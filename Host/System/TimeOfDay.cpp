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
Seconds setBack = 0;                       // how far the device's clock is behind what it showed at its latest
int64_t latestDay = 0;                     // that has begun for the player

// A clock that is set forward makes up for what it was set back before anything is gained.
void NoteJump(Seconds forward) { setBack = std::max<Seconds>(0, setBack - forward); }

Seconds ZoneOffset(std::time_t time) {
  std::tm local{};
  localtime_r(&time, &local);
  return local.tm_gmtoff;
}

Seconds LocalPlayerTime() { return PlayerTime() + ZoneOffset(PlayerTime()); }

}  // namespace

Seconds DeviceTime() { return timeAtStart + GameSeconds(); }

void SetDeviceTime(double seconds) {
  if (!(seconds >= 0 && seconds <= kLatest)) throw Error(NumberText(seconds) + " is no time since 1970");
  const auto time = static_cast<Seconds>(seconds);
  NoteJump(time - DeviceTime());
  timeAtStart = time - GameSeconds();
}

void FollowDeviceClock() {
  tzset();  // looks at the time zone's file, which is too slow for every question
  const Seconds time = std::time(nullptr);
  constexpr Seconds kTolerance = 2;
  if (std::abs(time - DeviceTime()) > kTolerance) SetDeviceTime(time);
}

Seconds PlayerTime() { return DeviceTime() + setBack; }

Value SavedPlayerTime() { return Table{{"lastSeen", DeviceTime()}, {"setBack", setBack}, {"day", Today()}}; }

void ResumePlayerTime(const Record& saved) {
  setBack = std::clamp<Seconds>(WholeNumber(saved, "setBack"), 0, kLatest);
  latestDay = std::clamp<int64_t>(WholeNumber(saved, "day"), 0, kLatest / kDay);
  NoteJump(DeviceTime() - std::clamp<Seconds>(WholeNumber(saved, "lastSeen"), 0, kLatest));
}

// A journey to the west brings no day back.
int64_t Today() { return latestDay = std::max(latestDay, LocalPlayerTime() / kDay); }

Seconds TimeToDay(int64_t day) {
  if (day <= Today()) return 0;
  const Seconds midnight = day * kDay;
  return midnight - ZoneOffset(midnight - ZoneOffset(midnight)) - PlayerTime();
}

static const Publish publishing{
    {"SetDeviceTime", SetDeviceTime},
    {"GetCurrentHourLocal", [] { return LocalPlayerTime() / 3600 % 24; }},
    {"GetCurrentMinuteLocal", [] { return LocalPlayerTime() / 60 % 60; }},
    {"GetCurrentSecondLocal", [] { return LocalPlayerTime() % 60; }},
};

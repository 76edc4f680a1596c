// The time of day as the device tells it, and the time that has passed for the player.
#pragma once

#include <cstdint>

#include "Host/Core/Record.h"

using Seconds = int64_t;
constexpr Seconds kDay = 24 * 60 * 60;

// Since 1970. It moves with the game's own clock, so that a test or `wait` reaches tomorrow at once.
Seconds DeviceTime();
void SetDeviceTime(double seconds);

// Takes over the device's time zone, and its time where it has left ours behind: after the machine slept, or when
// somebody set its clock.
void FollowDeviceClock();

// Like DeviceTime, but it never goes back. A clock that is set back goes on from where it stood; set right again, it
// has neither given time nor taken any. Whatever refills or runs out is timed by this.
Seconds PlayerTime();

// What the card of the player in play keeps of it, so that it goes on from there at the next start.
Value SavedPlayerTime();
void ResumePlayerTime(const Record& saved);

// The local date of PlayerTime, in days since 1970. It never goes back either, wherever the player travels.
int64_t Today();
// Until that day begins; 0 once it has. A day on which the clocks change has 23 or 25 hours.
Seconds TimeToDay(int64_t day);
inline Seconds TimeToTomorrow() { return TimeToDay(Today() + 1); }

// The time of day as the device tells it. Whatever refills, runs out or comes each day goes by it.
#pragma once

#include <cstdint>

using Seconds = int64_t;
constexpr Seconds kDay = 24 * 60 * 60;

// Since 1970. It moves with the game's own clock, so that a test or `wait` reaches tomorrow at once.
Seconds DeviceTime();
void SetDeviceTime(double seconds);

// Takes over the device's time zone, and its time where it has left ours behind: after the machine slept, or when
// somebody set its clock.
void FollowDeviceClock();

// A moment that a player's card keeps, or 0 when that is still to come: it was noted while the clock was ahead, and
// nobody waits for it once the clock is right again.
Seconds Past(Seconds moment);

// The local date, in days since 1970.
int64_t Today();
// Until that day begins; 0 once it has. A day on which the clocks change has 23 or 25 hours.
Seconds TimeToDay(int64_t day);
inline Seconds TimeToTomorrow() { return TimeToDay(Today() + 1); }
void AwaitTomorrow();  // for a running script: what it shows of today is then out of date

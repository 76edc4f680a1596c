// The time of day as the device tells it, and the time that has passed for the player.
#pragma once

#include <cstdint>

#include "Host/Core/Record.h"

using Seconds = int64_t;
constexpr Seconds kDay = 24 * 60 * 60;

// Since 1970. It moves with the game's own clock, so that a test or `wait` reaches tomorrow at once.
Seconds DeviceTime();
void SetDeviceTime(double seconds);

// Takes the device's time over where it has left ours behind: after the machine slept, or when somebody set its
// clock.
void FollowDeviceClock();

// Like DeviceTime, but it never goes back: a clock that is set back gives no time away and takes none. Whatever
// refills or runs out is timed by it.
Seconds PlayerTime();

// What the card of the player in play keeps of it, so that it goes on from there at the next start.
Value SavedPlayerTime();
void ResumePlayerTime(const Record& saved);

// The local date of PlayerTime, in days since 1970, and what is left of it.
int64_t Today();
Seconds TimeToTomorrow();

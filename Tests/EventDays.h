// For tests of the timed events: the calendar.
#pragma once

#include "Host/Managers/Events/TimedEvent.h"
#include "Host/Managers/Lands/LevelSpot.h"
#include "Host/Managers/Player/TimeText.h"

inline void WaitDays(int days) { SetDeviceTime(DeviceTime() + days * kDay); }

// To noon of the next day of the week with that number. Monday is 0.
inline void WaitForWeekday(int weekday) {
  do SetDeviceTime(DeviceTime() + TimeToTomorrow() + kDay / 2);
  while ((Today() + 3) % 7 != weekday);
}

inline void WaitForRoundOf(const TimedEvent& event) { WaitForWeekday(event.kind.firstDay); }

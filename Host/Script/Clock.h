// The game's time. It is virtual: it moves only when the host advances it, in whatever steps, and what
// happens on the way happens at its own time, so that the window, the tests and the console see the same.
#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

#include "Host/Core/HostObject.h"

using Microseconds = int64_t;

// The length of one tick in milliseconds: so often scripts that wait for the next tick go on.
constexpr int TICK_INTERVAL = 32;
constexpr Microseconds kTick = TICK_INTERVAL * 1000;

Microseconds FromMilliseconds(double milliseconds);  // an error for what is infinite or no number

// Timers run in groups. Only the group "default" stands still while gameplay is paused.
class TimerGroup;
TimerGroup& FindTimerGroup(std::string_view name);

class Clock {
 public:
  static Microseconds Now();
  static double Milliseconds() { return static_cast<double>(Now()) / 1000; }

  // Calls the object's OnTimer with `tag` after that time, or on the next tick when it is 0 or less.
  // Timers that are due together go off in the order in which they were set.
  static void SetTimer(Microseconds after, TimerGroup& group, HostObject* object, uint32_t tag);
  static void SetTimer(Microseconds after, HostObject* object, uint32_t tag);  // in a group that is never paused

  // Calls the function once after that time, paused or not.
  static void CallLater(Microseconds after, std::function<void()> function);

  // Moves the time, calling timers and `tick` as they come due.
  static void Advance(Microseconds by);
  static void OnTick(void (*tick)());  // one more to call with every tick, after the earlier ones

  static void PauseDefaultGroup(bool paused);
  static bool IsDefaultGroupPaused();
};

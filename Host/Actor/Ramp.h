// A value that may be on its way to another one. It is a function of the clock, worked out when it is read.
#pragma once

#include "Host/Script/Clock.h"

template <class T>
class Ramp {
 public:
  Ramp(T value) : from_(value), to_(value) {}

  operator T() const {
    const Microseconds now = Clock::Now();
    if (now >= end_) return to_;
    return from_ + (to_ - from_) * (static_cast<double>(now - start_) / static_cast<double>(end_ - start_));
  }
  Ramp& operator=(T value) {
    from_ = to_ = value;
    end_ = 0;
    return *this;
  }

  void GoTo(T target, double milliseconds) {
    const Microseconds duration = FromMilliseconds(milliseconds);
    from_ = *this;
    to_ = target;
    start_ = Clock::Now();
    end_ = start_ + duration;
  }
  void Stop() { *this = static_cast<T>(*this); }
  bool IsMoving() const { return Clock::Now() < end_; }
  T Target() const { return to_; }

 private:
  T from_, to_;
  Microseconds start_ = 0, end_ = 0;
};

// How long a motion without end runs: eleven days.
constexpr double kEndless = 1e9;

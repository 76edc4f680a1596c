// Something that a player has up to a maximum and that refills by itself, one after the other, also while the game
// is closed. His record keeps it.
#pragma once

#include "Host/Core/Record.h"
#include "Host/System/TimeOfDay.h"

class Refill {
 public:
  // Who owns the `ring` has room for one more.
  Refill(const char* name, int maximum, Seconds interval, const char* ring = nullptr)
      : name_(name), maximum_(maximum), interval_(interval), ring_(ring) {}

  int Count() const;
  bool IsPending() const { return Now().missing > 0; }
  Seconds TimeToNext() const { return Now().timeToNext; }  // 0 when it is full

  bool IsInfinite() const { return TimeToInfiniteEnd() > 0; }
  Seconds TimeToInfiniteEnd() const;

  bool Spend();          // false when there is none; takes nothing during an infinite period
  void Add(int amount);  // beyond the maximum too
  void Fill();
  void ShortenInterval(Seconds time);  // for good, by that time in all
  void MakeInfinite(Seconds time);     // or longer infinite, by that time

 private:
  struct State {
    int missing = 0;
    Seconds timeToNext = 0;
  };
  State Now() const;
  void Store(State state);

  Record& Stored() const;
  void Store(const char* field, int64_t value);
  Seconds Interval() const;
  int Maximum() const;

  const char* const name_;
  const int maximum_;
  const Seconds interval_;
  const char* const ring_;
};

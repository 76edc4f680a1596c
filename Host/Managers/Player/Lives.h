// The lives that a level costs when it is lost, and the tickets that take their place in the mountain event. Both come
// back by themselves, one after the other, also while the game is closed.
#pragma once

#include <string>

#include "Host/Managers/Lands/LevelSpot.h"
#include "Host/Managers/Player/CardRecord.h"
#include "Host/System/TimeOfDay.h"

class Refill {
 public:
  // Who owns the `ring` has room for one more.
  Refill(const char* name, int maximum, Seconds interval, const char* ring = nullptr)
      : name_(name), maximum_(maximum), interval_(interval), ring_(ring) {}

  int Maximum() const;  // that come back by themselves
  int Count() const;
  bool HasAny() const { return IsInfinite() || Count() > 0; }
  bool IsPending() const { return Now().missing > 0; }
  bool CanBuy() const { return IsPending() && !IsInfinite(); }
  Seconds TimeToNext() const { return Now().timeToNext; }  // 0 when it is full
  std::string CountdownToAny() const;                      // "" when there are some

  bool IsInfinite() const { return TimeToInfiniteEnd() > 0; }
  Seconds TimeToInfiniteEnd() const;

  bool Spend() const;                        // false when there is none; takes nothing during an infinite period
  void Add(int amount) const;                // beyond the maximum too
  void ShortenInterval(Seconds time) const;  // for good, by that time in all
  void MakeInfinite(Seconds time) const;     // or longer infinite, by that time

 private:
  struct State {
    int missing = 0;
    Seconds timeToNext = 0;
  };
  State Now() const;
  void Store(State state) const;

  CardRecord Stored() const;
  Seconds Interval() const;

  const char* const name_;
  const int maximum_;
  const Seconds interval_;
  const char* const ring_;
};

extern const Refill lives, tickets;

// What a game there costs one of.
const Refill& LivesFor(LevelSpot spot);

// While the player is on the event's mountain or in one of its levels.
extern bool isTicketMode;

/*
 * Keeps a stock that refills with time in the record of the player in play. Now compares
 * PlayerTime with the stored `nextAt` to find what has come, and the changing methods write the
 * outcome back. Their writes go through Store, which also asks for the players to be saved soon.
 */
#include "Host/Managers/Player/Refill.h"

#include <algorithm>

#include "Host/Managers/Player/ThePlayer.h"

namespace {

constexpr const char* kMissing = "missing";  // below the maximum, at the time `nextAt`
constexpr const char* kNextAt = "nextAt";
constexpr const char* kExtra = "extra";  // beyond the maximum
constexpr const char* kInfiniteUntil = "infiniteUntil";
constexpr const char* kTimeOff = "timeOff";
constexpr Seconds kShortestInterval = 60;

}  // namespace

Record& Refill::Stored() const { return ThePlayer().Section(name_); }

void Refill::Store(const char* field, int64_t value) {
  Stored().Set(field, value);
  SavePlayersSoon();
}

void Refill::Store(State state) {
  Store(kMissing, state.missing);
  Store(kNextAt, PlayerTime() + state.timeToNext);
}

// With 600 taken off, 1800 becomes 1200. With 1790 off, 10 would be left, so 60 is used, and Now
// can't divide by zero.
Seconds Refill::Interval() const { return std::max(kShortestInterval, interval_ - WholeNumber(Stored(), kTimeOff)); }

int Refill::Maximum() const { return maximum_ + (ring_ && ThePlayer().Owned(ring_) > 0); }

Refill::State Refill::Now() const {
  const int missing = static_cast<int>(std::clamp<int64_t>(WholeNumber(Stored(), kMissing), 0, Maximum()));
  if (missing == 0) return {};
  const Seconds interval = Interval(), sinceNext = PlayerTime() - WholeNumber(Stored(), kNextAt);
  // A clock that was set back can put `nextAt` 5000 seconds ahead; the wait is then cut to one
  // interval.
  if (sinceNext < 0) return {missing, std::min(-sinceNext, interval)};
  // At exactly `nextAt` one has come, hence the 1, and the next is a whole interval away.
  const Seconds came = 1 + sinceNext / interval;
  if (came >= missing) return {};
  return {missing - static_cast<int>(came), interval - sinceNext % interval};
}

int Refill::Count() const {
  const int64_t extra = std::clamp<int64_t>(WholeNumber(Stored(), kExtra), 0, 1'000'000);
  return Maximum() - Now().missing + static_cast<int>(extra);
}

Seconds Refill::TimeToInfiniteEnd() const {
  return std::max<Seconds>(0, WholeNumber(Stored(), kInfiniteUntil) - PlayerTime());
}

bool Refill::Spend() {
  if (IsInfinite()) return true;
  const int count = Count();
  if (count == 0) return false;
  const State now = Now();
  if (count > Maximum() - now.missing) Store(kExtra, count - (Maximum() - now.missing) - 1);
  else Store({now.missing + 1, now.missing ? now.timeToNext : Interval()});
  return true;
}

void Refill::Add(int amount) {
  const State now = Now();
  const int refilled = std::min(amount, now.missing);
  Store({now.missing - refilled, now.timeToNext});
  Store(kExtra, WholeNumber(Stored(), kExtra) + amount - refilled);
}

// Extras have their own field and stay.
void Refill::Fill() { Store(State{}); }

void Refill::ShortenInterval(Seconds time) {
  const State now = Now();
  Store(kTimeOff, time);
  Store(State{now.missing, std::min(now.timeToNext, Interval())});
}

void Refill::MakeInfinite(Seconds time) {
  // A period that is over counts from now, one still running from its end: 600 seconds left and
  // 3600 more make 4200.
  Store(kInfiniteUntil, std::max(WholeNumber(Stored(), kInfiniteUntil), PlayerTime()) + time);
}

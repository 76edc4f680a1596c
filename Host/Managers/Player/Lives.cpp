/*
 * Counts lives and tickets that come back with time, without a running timer. The player's record
 * holds how many were missing and when the next one comes, and Now works out from the clock what
 * has come since. Spend, Add and ShortenInterval start from Now and write their changes back.
 * Extras and infinite periods have fields of their own.
 */
#include "Host/Managers/Player/Lives.h"

#include <algorithm>

#include "Host/Core/Globals.h"
#include "Host/Managers/Player/RemainingTime.h"
#include "Host/Managers/Player/Rings.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/TimeText.h"

namespace {

constexpr const char* kMissing = "missing";  // below the maximum, at the time `nextAt`
constexpr const char* kNextAt = "nextAt";
constexpr const char* kExtra = "extra";  // beyond the maximum
constexpr const char* kInfiniteSince = "infiniteSince";
constexpr const char* kInfiniteUntil = "infiniteUntil";
constexpr const char* kTimeOff = "timeOff";
constexpr Seconds kShortestInterval = 60;

}  // namespace

// Building these reads no player record; it is fetched when a method runs. Tickets have no ring,
// so their maximum stays 5.
const Refill lives("Lives", 5, 30 * 60, kLifeRing), tickets("Tickets", 5, 60 * 60);
bool isTicketMode = false;

const Refill& LivesFor(LevelSpot spot) { return spot.Kind() == GameKind::Mountain ? tickets : lives; }

CardRecord Refill::Stored() const { return ThePlayer().Section(name_); }

void Refill::Store(State state) const {
  Stored().Set(kMissing, state.missing);
  Stored().Set(kNextAt, DeviceTime() + state.timeToNext);
}

Seconds Refill::Interval() const { return std::max(kShortestInterval, interval_ - Stored().Number(kTimeOff)); }

int Refill::Maximum() const { return maximum_ + (ring_ && ThePlayer().Owned(ring_) > 0); }

// Say 3 are missing, the interval is 1800 and `nextAt` was 2000 seconds ago. Then 1 + 2000 / 1800
// = 2 have come, 1 is still missing, and it comes in 1800 - 200 = 1600 seconds.
Refill::State Refill::Now() const {
  const int missing = Stored().Count(kMissing, Maximum());
  if (missing == 0) return {};
  const Seconds interval = Interval(), begun = Past(Stored().Number(kNextAt) - interval);
  const Seconds sinceNext = DeviceTime() - (begun + interval);
  if (sinceNext < 0) return {missing, std::min(-sinceNext, interval)};
  const Seconds came = 1 + sinceNext / interval;
  if (came >= missing) return {};
  return {missing - static_cast<int>(came), interval - sinceNext % interval};
}

int Refill::Count() const { return Maximum() - Now().missing + Stored().Count(kExtra, 1'000'000); }

Seconds Refill::TimeToInfiniteEnd() const {
  const Seconds since = Stored().Number(kInfiniteSince);
  return RemainingTime(Stored(), since, Stored().Number(kInfiniteUntil) - since);
}

std::string Refill::CountdownToAny() const { return HasAny() ? "" : Countdown(TimeToNext()); }

bool Refill::Spend() const {
  if (IsInfinite()) return true;
  const int count = Count();
  if (count == 0) return false;
  const State now = Now();
  // Extras go first and leave the refill alone: with a maximum of 5, 2 missing and 1 extra, the
  // count 4 is above 3, and 0 extras remain. Without extras one more is missing, and a wait that
  // is already running goes on.
  if (count > Maximum() - now.missing) Stored().Set(kExtra, count - (Maximum() - now.missing) - 1);
  else Store({now.missing + 1, now.missing ? now.timeToNext : Interval()});
  return true;
}

void Refill::Add(int amount) const {
  const State now = Now();
  // Of 4 added with 3 missing, 3 fill the gap and 1 becomes an extra.
  const int refilled = std::min(amount, now.missing);
  Store({now.missing - refilled, now.timeToNext});
  Stored().Set(kExtra, Stored().Number(kExtra) + amount - refilled);
}

void Refill::ShortenInterval(Seconds time) const {
  // Read before the time is taken off, since the shorter interval would otherwise count for the
  // time gone by as well.
  const State now = Now();
  Stored().Set(kTimeOff, time);
  Store({now.missing, std::min(now.timeToNext, Interval())});
}

void Refill::MakeInfinite(Seconds time) const {
  // The time left is reckoned from the old beginning, so this comes before the new one is written.
  // 600 seconds left and 3600 more make 4200 from now.
  Stored().Set(kInfiniteUntil, DeviceTime() + TimeToInfiniteEnd() + time);
  Stored().Set(kInfiniteSince, DeviceTime());
}

static const Publish publishingLives(
    "LIVES_MGR",
    {
        {"CountAvailableLives", [] { return lives.Count(); }},
        {"HasLives", [] { return lives.HasAny(); }},
        {"IsNewLifePending", [] { return lives.IsPending(); }},
        {"CanPurchaseLives", [] { return lives.CanBuy(); }},
        {"DescribeTimeToNextLife", [] { return Countdown(lives.TimeToNext()); }},
        {"DescribeTimeToAnyLives", [] { return lives.CountdownToAny(); }},
        {"HasInfiniteLives", [] { return lives.IsInfinite(); }},
        {"DescribeTimeToInfiniteLivesEnd", [] { return Countdown(lives.TimeToInfiniteEnd()); }},
    });
static const Publish publishingTickets(
    "TICKETS_MGR",
    {
        {"CountAvailableTickets", [] { return tickets.Count(); }},
        {"HasTickets", [] { return tickets.HasAny(); }},
        {"IsNewTicketPending", [] { return tickets.IsPending(); }},
        {"DescribeTimeToNextTicket", [] { return Countdown(tickets.TimeToNext()); }},
        {"DescribeTimeToAnyTickets", [] { return tickets.CountdownToAny(); }},
        {"HasInfiniteTickets", [] { return tickets.IsInfinite(); }},
        {"DescribeTimeToInfiniteTicketsEnd", [] { return Countdown(tickets.TimeToInfiniteEnd()); }},
        {"IsTicketModeEnabled", [] { return isTicketMode; }},
    });

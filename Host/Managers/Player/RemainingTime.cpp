#include "Host/Managers/Player/RemainingTime.h"

#include <algorithm>

namespace {

constexpr const char* kAhead = "notedAhead";  // the beginning that was still to come
constexpr const char* kAnew = "begunAnew";    // the one that took its place
constexpr const char* kSeen = "lastSeen";     // the time before the clock passed the old one
constexpr Seconds kMinute = 60;

}  // namespace

// Either the clock was ahead at the beginning, or it is behind now. When it passes the old beginning, one that was
// behind has leapt there. A game that was closed meanwhile can't tell that from time that went by, so the leap costs
// nothing.
Seconds RemainingTime(const CardRecord& record, Seconds begun, Seconds lasts) {
  const Seconds now = DeviceTime();
  const bool isToCome = Past(begun) != begun;
  if (isToCome && record.Number(kAhead) != begun) {
    record.Set(kAhead, begun);
    record.Set(kAnew, now);
  }
  if (record.Number(kAhead) == begun) {
    const Seconds seen = record.Number(kSeen), leap = now - seen;
    if (isToCome && (leap < 0 || leap >= kMinute)) record.Set(kSeen, now);
    if (!isToCome && seen) {
      if (leap > 2 * kMinute) record.Set(kAnew, std::min(begun, record.Number(kAnew) + leap));
      record.Set(kSeen, {});
    }
    begun = record.Number(kAnew);
  }
  return std::clamp<Seconds>(begun + lasts - now, 0, lasts);
}

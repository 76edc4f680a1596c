#include "Host/Managers/Player/RemainingTime.h"

#include <algorithm>

namespace {

constexpr const char* kAhead = "notedAhead";  // the beginning that was still to come
constexpr const char* kAnew = "begunAnew";    // the one that took its place
constexpr const char* kSeen = "lastSeen";     // the clock's time, to the minute
constexpr Seconds kMinute = 60;

}  // namespace

// When the beginning is still to come, either the clock was ahead then or it is behind now, and the time begins anew.
// If the clock then goes back further, that changes nothing. Past the old beginning, a leap forward may be a clock that
// is set right. A game that was closed meanwhile can't tell that from time that went by, so the leap costs nothing, but
// nothing outlasts its old end.
Seconds RemainingTime(const CardRecord& record, Seconds begun, Seconds lasts) {
  const Seconds now = DeviceTime();
  if (now >= begun + lasts) return 0;
  const bool isToCome = Past(begun) != begun;
  if (isToCome && record.Number(kAhead) != begun) {
    record.Set(kAhead, begun);
    record.Set(kAnew, now);
    record.Set(kSeen, now);
  }
  if (record.Number(kAhead) == begun) {
    const Seconds seen = record.Number(kSeen), leap = now - seen;
    const bool isCorrection = isToCome ? leap < 0 : seen && leap > 2 * kMinute;
    if (isCorrection) record.Set(kAnew, std::min(begun, record.Number(kAnew) + leap));
    if (leap < 0 || leap >= kMinute) record.Set(kSeen, now);
    begun = record.Number(kAnew);
  }
  return std::clamp<Seconds>(begun + lasts - now, 0, lasts);
}

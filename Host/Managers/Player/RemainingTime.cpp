#include "Host/Managers/Player/RemainingTime.h"

#include <algorithm>

namespace {

constexpr const char* kAhead = "notedAhead";  // the beginning that was still to come
constexpr const char* kAnew = "begunAnew";    // the one that took its place
constexpr const char* kMayBeBehind = "mayBeBehind";

}  // namespace

// Either the clock was ahead at the beginning, or it is behind now. A right one passes the end of the new time and the
// old beginning one after the other. One that was behind leaps over both when it is set right: then the old beginning
// counts after all.
Seconds RemainingTime(const CardRecord& record, Seconds begun, Seconds lasts) {
  const bool isToCome = Past(begun) != begun;
  if (isToCome && record.Number(kAhead) != begun) {
    record.Set(kAhead, begun);
    record.Set(kAnew, DeviceTime());
    record.Set(kMayBeBehind, true);
  }
  if (record.Number(kAhead) == begun) {
    const Seconds anew = record.Number(kAnew);
    const bool isOver = DeviceTime() >= anew + lasts, hasPassedOneOnly = isOver == isToCome;
    if (hasPassedOneOnly && record.Get(kMayBeBehind)) record.Set(kMayBeBehind, {});
    if (!isOver || !record.Get(kMayBeBehind)) begun = anew;
  }
  return Past(begun) == begun ? std::max<Seconds>(0, begun + lasts - DeviceTime()) : 0;
}

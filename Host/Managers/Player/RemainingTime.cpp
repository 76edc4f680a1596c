#include "Host/Managers/Player/RemainingTime.h"

#include <algorithm>

namespace {

constexpr const char* kAhead = "notedAhead";         // the moment that was still to come
constexpr const char* kAnew = "begunAnew";           // the one that took its place
constexpr const char* kMayBeBehind = "mayBeBehind";  // the clock, now, rather than ahead then

}  // namespace

// A clock that is right passes the new end and the old beginning one after the other. One that was behind leaps over
// both when it is set right, and then the old beginning counts after all.
Seconds RemainingTime(const CardRecord& record, Seconds begun, Seconds lasts) {
  const bool isToCome = Past(begun) != begun;
  if (isToCome && record.Number(kAhead) != begun) {
    record.Set(kAhead, begun);
    record.Set(kAnew, DeviceTime());
    record.Set(kMayBeBehind, true);
  }
  if (record.Number(kAhead) == begun) {
    const Seconds anew = record.Number(kAnew);
    const bool isOver = DeviceTime() >= anew + lasts;
    if (isOver == isToCome && record.Get(kMayBeBehind)) record.Set(kMayBeBehind, {});
    if (!isOver || !record.Get(kMayBeBehind)) begun = anew;
  }
  return Past(begun) == begun ? std::max<Seconds>(0, begun + lasts - DeviceTime()) : 0;
}

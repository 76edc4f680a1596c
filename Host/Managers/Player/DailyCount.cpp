/*
 * Keeps a count together with its day, so that a count from another day reads as 0 without being
 * reset.
 */
#include "Host/Managers/Player/DailyCount.h"

#include "Host/Managers/Player/ThePlayer.h"
#include "Host/System/TimeOfDay.h"

int64_t CountOfToday(const char* name) {
  const CardRecord stored = ThePlayer().Section(name);
  return stored.Number("day") == Today() ? stored.Number("count") : 0;
}

void RaiseCountOfToday(const char* name) {
  const CardRecord stored = ThePlayer().Section(name);
  // The count must be set before the day: after 4 yesterday this stores 1, whereas with today's
  // date already in place it would read the old 4 and store 5.
  stored.Set("count", CountOfToday(name) + 1);
  stored.Set("day", Today());
}

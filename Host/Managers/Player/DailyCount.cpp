#include "Host/Managers/Player/DailyCount.h"

#include "Host/Managers/Player/ThePlayer.h"
#include "Host/System/TimeOfDay.h"

int64_t CountOfToday(const char* name) {
  const Record& stored = ThePlayer().Section(name);
  return WholeNumber(stored, "day") == Today() ? WholeNumber(stored, "count") : 0;
}

void RaiseCountOfToday(const char* name) {
  ThePlayer().Section(name).Set("count", CountOfToday(name) + 1);
  ThePlayer().Section(name).Set("day", Today());
  SavePlayersSoon();
}

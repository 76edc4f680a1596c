/*
 * Reads and raises the player's statistics. A number on the card comes first, then the row's
 * initial value, then 0. RaiseStatistic adds to that and leaves the writing to RaiseStatisticTo.
 */
#include "Host/Managers/Player/Statistics.h"

#include <algorithm>

#include "Host/Core/Globals.h"
#include "Host/Managers/Player/ThePlayer.h"

namespace {

constexpr const char* kStatistics = "Statistics";

// The statistic's row, whichever table has it.
Value RowOf(std::string_view statistic) {
  const Value row = GlobalRecord("AwardStatistics").Get(statistic);
  return row ? row : GlobalRecord("CommodityStatistics").Get(statistic);
}

}  // namespace

double StatisticOf(std::string_view name) {
  const Value value = ThePlayer().Section(kStatistics).Get(name);
  if (value.IsNumber()) return value.Number();
  const Value row = RowOf(name);
  return row ? row["initialValue"].Number() : 0;
}

void RaiseStatisticTo(std::string_view name, double value) {
  const Value row = RowOf(name);
  const double most = row ? row["maximumValue"].Number() : value;
  // The maximum caps the new value before it is compared with the old one, so a statistic never
  // falls: 12 stays 12 under a maximum of 10.
  ThePlayer().Section(kStatistics).Set(name, std::max(StatisticOf(name), std::min(value, most)));
}

void RaiseStatistic(std::string_view name, double by) {
  if (by > 0) RaiseStatisticTo(name, StatisticOf(name) + by);
}

#include "Host/Managers/Player/Statistics.h"

#include <algorithm>

#include "Host/Core/Globals.h"

namespace {

constexpr const char* kStatistics = "Statistics";

// The statistic's row, whichever table has it.
Value RowOf(std::string_view statistic) {
  const Value row = GlobalRecord("AwardStatistics").Get(statistic);
  return row ? row : GlobalRecord("CommodityStatistics").Get(statistic);
}

}  // namespace

double StatisticOf(const Player& player, std::string_view name) {
  const Value value = player.Section(kStatistics).Get(name);
  if (value.IsNumber()) return value.Number();
  const Value row = RowOf(name);
  return row ? row["initialValue"].Number() : 0;
}

void RaiseStatisticTo(Player& player, std::string_view name, double value) {
  const Value row = RowOf(name);
  const double most = row ? row["maximumValue"].Number() : value;
  player.Section(kStatistics).Set(name, std::max(StatisticOf(player, name), std::min(value, most)));
  SavePlayersSoon();
}

void RaiseStatistic(Player& player, std::string_view name, double by) {
  if (by > 0) RaiseStatisticTo(player, name, StatisticOf(player, name) + by);
}

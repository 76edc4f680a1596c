// The player's statistics, by the names in `AwardStatistics` and `CommodityStatistics`.
#pragma once

#include <string_view>

double StatisticOf(std::string_view name);
void RaiseStatistic(std::string_view name, double by);
void RaiseStatisticTo(std::string_view name, double value);  // a best value

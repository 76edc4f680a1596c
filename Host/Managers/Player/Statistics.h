// A player's statistics, by the names in `AwardStatistics` and `CommodityStatistics`.
#pragma once

#include <string_view>

#include "Host/Managers/Player/ThePlayer.h"

double StatisticOf(const Player& player, std::string_view name);
void RaiseStatistic(Player& player, std::string_view name, double by);
void RaiseStatisticTo(Player& player, std::string_view name, double value);  // a best value

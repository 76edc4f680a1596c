#pragma once

#include <string>

std::string GetDailyDealDescriptionText();

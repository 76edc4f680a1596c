// The deal of the day in words, for the news.
#pragma once

#include <string>

std::string GetDailyDealDescriptionText();

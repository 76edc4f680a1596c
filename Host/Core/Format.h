// Fills values into a text: %s, %d, %f and %g take the next value, %1% takes the first, %% is a percent sign.
// A missing value leaves its place empty, and what was filled in is not looked at again, so a player's name
// may hold anything. Something else where a number belongs is shown as it is, and logged once.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "Host/Core/Value.h"

std::string Format(std::string_view format, const std::vector<Value>& values);

// Adds the filled text to the log as it is.
void logprintf(std::string_view format, const std::vector<Value>& values);

// With marks between the thousands: "1,250,000", or as the language has it.
std::string Int2Comma(double number);
void MarkThousandsWith(const std::string& mark);

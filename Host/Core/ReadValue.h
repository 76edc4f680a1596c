// Reads values as the console writes them.
#pragma once

#include <string_view>
#include <vector>

#include "Host/Core/Value.h"

// All values of a text. An error says what can't be read. A word that starts with @ stands for what `named` finds
// under the rest of it; without `named` it is a text like any other.
std::vector<Value> ReadValues(std::string_view text, Value (*named)(std::string_view name) = nullptr);

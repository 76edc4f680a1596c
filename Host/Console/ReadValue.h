// Reads values as the console writes them.
#pragma once

#include <string_view>
#include <vector>

#include "Host/Core/Value.h"

// All values of a line. An error says what can't be read.
std::vector<Value> ReadValues(std::string_view text);

// A player's card as a file: a first line that says what it is, then his records, one for each site.
#pragma once

#include <string>
#include <string_view>

#include "Host/Core/Value.h"

// What can't be kept, such as a function, is left out and logged.
std::string CardText(const Value& records);

// Throws an Error that says why this is no card of ours: damaged, empty, foreign, or made by a newer version.
Value ReadCard(std::string_view content);

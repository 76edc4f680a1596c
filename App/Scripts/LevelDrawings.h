// Which drawing of its patterns a level has. All have the first but those that can't be won with
// it.
#pragma once

#include <string_view>

int DrawingOf(std::string_view levelName);

// The game's fonts are templates; labels and buttons name one, or take it in a size of their own.
#pragma once

#include <string_view>

#include "Host/Core/Value.h"

// {"font", FontOfSize("DialogFont", 20)}
Value FontOfSize(std::string_view font, double size);

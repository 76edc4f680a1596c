// Fonts are templates; labels and buttons name one, or take it in a size of their own.
#pragma once

#include <string_view>

#include "Host/Core/Function.h"

// {"font", FontOfSize("DialogFont", 20)}
Value FontOfSize(std::string_view font, double size);

// The words of a font's `fontStyle`, such as "bold" and "italic".
Value FontStyle(Rest words);
template <class... Words>
Value FontStyle(const Words&... words) {
  return FontStyle(Rest{{Value(words)...}});
}

// Fonts are templates; labels and buttons name one, or take it in a size of their own.
#pragma once

#include <string_view>

#include "Host/Core/Function.h"
#include "Host/Core/Table.h"

// {"font", FontOfSize("DialogFont", 20)}
Value FontOfSize(std::string_view font, double size);

// By the name of its file.
inline Value EngineFont(const char* file, double size, const char* style = "") {
  return Table{{"resource", "Font"}, {"fontName", file}, {"fontSize", size}, {"fontStyle", style}};
}

// The words of a font's `fontStyle`, such as "bold" and "italic".
Value FontStyle(Rest words);
template <class... Words>
Value FontStyle(const Words&... words) {
  return FontStyle(Rest{{Value(words)...}});
}

// Helpers for font records.
#pragma once

#include "Host/Core/Function.h"

// The words of a font's `fontStyle`, such as "bold" and "italic".
Value FontStyle(Rest words);
template <class... Words>
Value FontStyle(const Words&... words) {
  return FontStyle(Rest{{Value(words)...}});
}

// How failures show our values. All tests include it with their precompiled headers, so that a type has one printer.
#pragma once

#include <ostream>

#include "Host/Core/Geometry.h"
#include "Host/Core/Value.h"

inline void PrintTo(const Value& value, std::ostream* out) { *out << Literal(value, 1); }
inline void PrintTo(Point point, std::ostream* out) { *out << '{' << point.x << ", " << point.y << '}'; }

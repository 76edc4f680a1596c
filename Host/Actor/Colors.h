// Colours by name, as templates write them. A colour may also be given as "#rrggbb" or as three numbers.
#pragma once

#include <optional>

#include "Host/Core/Geometry.h"
#include "Host/Core/Value.h"

void DefineColor(const Value& name, Color color);
std::optional<Color> FindColor(const Value& value);  // nothing for a value that is no colour
Color ToColor(const Value& value);                   // white, and logged once, for what is no colour

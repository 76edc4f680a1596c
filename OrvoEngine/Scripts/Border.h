// Line borders, for those that build one in parts of their own.
#pragma once

#include "Host/Core/Value.h"

constexpr const char* Outside = "Outside";
constexpr const char* Inside = "Inside";

// The template of one of the eight parts of a border, by the point of the border at which it lies.
Value LineBorderComponent(Value location, Value thickness, Value hiColor, Value loColor);

// Places a part across the border's edge, or outside or inside of it.
Value AlignBorderComponent(Value component, Value location, Value borderAlignment);

// The nine points of a rectangle by which actors are placed, named as templates name them.
#pragma once

#include "Host/Core/Geometry.h"
#include "Host/Core/Value.h"

inline constexpr const char* Center = "Center";
inline constexpr const char* TopLeft = "TopLeft";
inline constexpr const char* TopRight = "TopRight";
inline constexpr const char* BottomLeft = "BottomLeft";
inline constexpr const char* BottomRight = "BottomRight";
inline constexpr const char* MidTop = "MidTop";
inline constexpr const char* MidBottom = "MidBottom";
inline constexpr const char* MidLeft = "MidLeft";
inline constexpr const char* MidRight = "MidRight";
inline constexpr const char* NoAlignment = "NoAlignment";

// The point's place as parts of the width and height: {0.5, 0} for MidTop. "Left" and "Right" are the
// middles of their sides. An unknown name is logged once and counts as the top left.
Point AlignmentFraction(const Value& name);

// The named point of a rectangle.
Point AlignablePoint_GetPoint(const Value& name, Rect rect);

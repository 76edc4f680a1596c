/*
 * Turns an anchor's name into a point of a rectangle: a search through a short table gives the
 * fraction, which is scaled by the size and added to the position.
 */
#include "Host/Actor/Alignment.h"

#include <vector>

#include "Host/Core/Log.h"

Point AlignmentFraction(const Value& name) {
  struct Row {
    Value name;
    Point fraction;
  };
  static const auto& rows = *new std::vector<Row>{
      {TopLeft, {0, 0}},     {MidTop, {0.5, 0}},   {TopRight, {1, 0}},   {MidLeft, {0, 0.5}},
      {Center, {0.5, 0.5}},  {MidRight, {1, 0.5}}, {BottomLeft, {0, 1}}, {MidBottom, {0.5, 1}},
      {BottomRight, {1, 1}}, {"Left", {0, 0.5}},   {"Right", {1, 0.5}},  {NoAlignment, {0, 0}},
  };
  for (const Row& row : rows) {
    if (row.name == name) return row.fraction;
  }
  LogFault("Unknown alignment point " + Literal(name));
  return {0, 0};
}

// MidTop of a rectangle at {10, 20} with size {100, 40} is {10 + 50, 20 + 0}, so {60, 20}.
Point AlignablePoint_GetPoint(const Value& name, Rect rect) {
  return rect.position + rect.size * AlignmentFraction(name);
}

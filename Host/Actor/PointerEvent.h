// What the mouse or a finger does, as an actor hears of it.
#pragma once

#include "Host/Core/Geometry.h"

struct PointerEvent {
  enum Kind { Down, Move, Up, Cancel, Leave, Wheel } kind;
  Point position;  // on the screen
  Point wheel;     // turns of the wheel, for Wheel
};

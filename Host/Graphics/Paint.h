// How a canvas colours a picture or a text.
#pragma once

#include "Host/Core/Geometry.h"

struct Paint {
  Color color{255, 255, 255};  // multiplies the picture's own colours
  double alpha = 1;
  bool additive = false;
  bool smooth = true;    // false keeps the pixels of an enlarged picture visible
  bool anySize = false;  // quick rather than sharp, for particles
};

// What a land looks like under its levels: its ground, its road, and what stands beside that. It is the same at every
// visit, and counts from the land's top left corner.
#pragma once

#include <vector>

#include "Host/Map/Road.h"

struct Scenery {
  static Scenery Of(int land);

  const ImageInfo* ground;              // a tile
  double top, bottom;                   // of the ground, which goes on below the first land and above the last
  std::vector<PlacedPicture> pictures;  // from back to front
};

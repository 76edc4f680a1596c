// The road that winds up through a land's levels. No two lands have the same, so its pictures are worked out.
#pragma once

#include <string>
#include <vector>

#include "Host/Graphics/Images.h"

struct PlacedPicture {
  const ImageInfo* image;
  Point position;
};

class Road {
 public:
  explicit Road(std::vector<Point> stops);  // each above the one before

  bool Touches(Rect rect) const;

  // One from each stop to the next, in the colours of that palette. `name` is this road's alone.
  std::vector<PlacedPicture> Pictures(const std::string& name, const std::string& palette) const;

 private:
  double SlopeAt(int stop) const;  // of x over y
  std::string Curve(int firstStop, int lastStop) const;

  std::vector<Point> stops_;
};

// An SVG picture, of which any part can be drawn in any size.
#pragma once

#include <string>

#include "Host/Core/Geometry.h"
#include "Host/Graphics/Surface.h"

class Svg {
 public:
  explicit Svg(std::string text);  // throws Error if it is none

  Point size() const { return size_; }
  // One of several frames that stand side by side, stretched to that size.
  Surface Rasterize(int frame, int frames, int width, int height) const;

 private:
  void RasterizePart(Rect part, SDL_Surface& into, int top, int height) const;  // into these rows

  std::string body_;  // what follows the opening tag
  Point size_;
  Rect view_;  // the part of the drawing that the picture shows
};

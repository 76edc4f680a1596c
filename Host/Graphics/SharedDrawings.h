// Names that share a drawing are rows of the file Shared.cfg among the pictures, not copies of it:
//
//   PortalExit_Green.png = PortalExit_1.png #ffd98a>#b2f5a8 #e8903a>#2fc46b     with other colours
//   GemBlue_88.png = GemBlue.png 44x44                                          in another size
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "Host/Core/Geometry.h"

struct SharedDrawing {
  std::string drawing;  // the name of a picture with a file
  std::optional<Point> size;
  std::vector<std::pair<std::string, std::string>> palette;

  std::string Recolored(std::string svg) const;
};

// Null when the name has no row.
const SharedDrawing* FindSharedDrawing(std::string_view name);

// Names that share a drawing are rows of the file Shared.cfg among the pictures, not copies of it:
//
//   GemBlue_88.png = GemBlue.png 44x44                                          in another size
//   PortalExit_Green.png = PortalExit_1.png #ffd98a>#b2f5a8 #e8903a>#2fc46b     with other colours
//   Mound_Land7.png = Mound.png Look1>Look7                                     with another palette: see Palettes.h
//   Mound_Land([0-9]+).png = Mound.png Look1>Look$1                             a whole family
//
// A name with brackets is a regular expression, and $1 is what its first pair matched. Such a row holds for the names
// that have no row of their own, and whose drawing and palette are there. A file comes before any row.
// A row may build on another row's picture.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "Host/Core/Geometry.h"

struct SharedDrawing {
  std::string drawing;  // the name of a picture with a file
  std::optional<Point> size;
  std::vector<std::pair<std::string, std::string>> changesOfColor;

  std::string Recolored(std::string svg) const;
};

// Null when no row holds for the name.
const SharedDrawing* FindSharedDrawing(std::string_view name);

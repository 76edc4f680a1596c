// Size, frames and look of pictures that have no file. To change them for a name, add a row in
// ImageCatalogue.cpp.
#pragma once

#include <string>

#include "Host/Core/Geometry.h"

enum class Look {
  Button,  // its frames are active, disabled, highlighted, pressed
  Card,    // a panel
  Scene,   // a background
  Gem,     // each colour has a shape of its own
  Glow,
  Plain,  // its sign, or else a disc with its name
};

struct CatalogueRow {
  const char* pattern;  // in lower case; * stands for anything
  Point size;           // of one frame, in screen points
  Look look = Look::Plain;
  const char* sign = "";  // one of those in StandIns.cpp, drawn in the middle
  int frames = 1;
};

// The first row whose pattern fits the name, in lower case and with its ending.
const CatalogueRow& FindInCatalogue(const std::string& name);

// Size, frames and look of the pictures that have no file.
#pragma once

#include <string>

#include "Host/Graphics/Geometry.h"

enum class Look { Plate, Button, Background, Panel, Icon, Gem, Glow };

struct CatalogueEntry {
  Point size;  // of one frame, in screen points
  int frames = 1;
  Look look = Look::Plate;
};

// By the name in lower case and without its ending.
CatalogueEntry FindInCatalogue(const std::string& stem);

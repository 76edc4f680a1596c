// Draws what stands in for a picture without a file, so that a person sees what it is.
#pragma once

#include <string>

#include "Host/Graphics/ImageCatalogue.h"

struct StandIn {
  std::string svg;      // of one frame
  std::string caption;  // to be written in its middle, may be empty
};

StandIn DrawStandIn(const std::string& stem, const CatalogueEntry& entry, int frame);

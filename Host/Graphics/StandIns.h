// Draws what stands in for a picture without a file, so that a person sees what it is.
#pragma once

#include <string>

#include "Host/Graphics/ImageCatalogue.h"

struct StandIn {
  std::string svg;      // of one frame
  std::string caption;  // to be written over it, may be empty
};

// By the name as templates spell it.
StandIn DrawStandIn(const std::string& name, const CatalogueRow& row, int frame);

#include "Host/Graphics/StandIns.h"

#include <cstdarg>
#include <cstdio>

StandIn DrawStandIn(const std::string& stem, const CatalogueEntry& entry, int frame) {
  const auto [width, height] = entry.size;
  char svg[512];
  std::snprintf(svg, sizeof svg,
                "<svg width=\"%g\" height=\"%g\"><rect x=\"1\" y=\"1\" width=\"%g\" height=\"%g\" "
                "rx=\"8\" fill=\"#8fb8d8\" stroke=\"#456\" stroke-width=\"2\"/></svg>",
                width, height, width - 2, height - 2);
  return {svg, entry.look == Look::Button || entry.look == Look::Background ? "" : stem};
}

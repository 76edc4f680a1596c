#include "Host/Graphics/ImageCatalogue.h"

#include <fnmatch.h>

namespace {

struct Row {
  const char* pattern;  // in lower case, without the ending; * stands for anything
  CatalogueEntry entry;
};

// The first row that fits counts.
constexpr Row kRows[] = {
    {"btn_*",     {{60, 60},    4, Look::Button}},
    {"button*",   {{120, 44},   4, Look::Button}},
    {"bkg_*",     {{480, 640},  1, Look::Background}},
    {"icon*",     {{40, 40},    1, Look::Icon}},
    {"gem*",      {{50, 50},    1, Look::Gem}},
    {"*",         {{64, 64},    1, Look::Plate}},
};

}  // namespace

CatalogueEntry FindInCatalogue(const std::string& stem) {
  for (const Row& row : kRows) {
    if (fnmatch(row.pattern, stem.c_str(), 0) == 0) return row.entry;
  }
  return {{64, 64}};
}

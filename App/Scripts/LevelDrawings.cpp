#include "App/Scripts/LevelDrawings.h"

#include <algorithm>

namespace {

struct Row {
  const char* level;
  int drawing;
};

// Sorted by name. Written by the console's `drawings`.
constexpr Row kRows[] = {
    {"", 0},
};

}  // namespace

int DrawingOf(std::string_view levelName) {
  const auto* const row = std::ranges::lower_bound(kRows, levelName, {}, &Row::level);
  return row != std::end(kRows) && row->level == levelName ? row->drawing : 0;
}

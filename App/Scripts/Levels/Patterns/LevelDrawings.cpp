/*
 * Looks a level up in a table built at the first call; an unlisted level gets drawing 0.
 */
#include "App/Scripts/Levels/Patterns/LevelDrawings.h"

#include <map>

int DrawingOf(std::string_view level) {
  static const std::map<std::string_view, int> drawings = {
#include "App/Scripts/Levels/Patterns/LevelDrawings.inc"
  };
  const auto found = drawings.find(level);
  return found == drawings.end() ? 0 : found->second;
}

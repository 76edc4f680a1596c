/*
 * Compiles the rows of Blueprints.inc into a constant array and finds one by its level through a
 * map that is built at the first lookup.
 */
#include "App/Scripts/Levels/Generated/Blueprints.h"

#include <unordered_map>

std::span<const Blueprint> Blueprints() {
  using enum Aim;
  using enum Board;
  static constexpr Blueprint kRows[] = {
#include "App/Scripts/Levels/Generated/Blueprints.inc"
  };
  return kRows;
}

const Blueprint* FindBlueprint(std::string_view level) {
  static const auto byLevel = [] {
    std::unordered_map<std::string_view, const Blueprint*> rows(Blueprints().size());
    // With two rows for one level the first stays, as emplace doesn't overwrite.
    for (const Blueprint& row : Blueprints()) rows.emplace(row.level, &row);
    return rows;
  }();
  const auto found = byLevel.find(level);
  return found == byLevel.end() ? nullptr : found->second;
}

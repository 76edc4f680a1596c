// The table of blueprints, as the tool reads it and writes it anew.
#pragma once

#include <optional>
#include <vector>

#include "Tools/Levels/Plans.h"

struct BlueprintRow {
  Spot spot;
  std::optional<Plan> plan = std::nullopt;  // none when the level has no row yet
};

// A row for each generated level, in the order of play.
std::vector<BlueprintRow> ReadBlueprints();

void WriteBlueprints(const std::vector<BlueprintRow>& rows);

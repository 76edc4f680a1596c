// The patterns whose names say what they mark: Spot_3_4, Row_0_6, Fill_Top_2_Large. Coordinates
// count from 0, numbers of rows, columns and reels from 1; "_Large" is the large board. A pattern
// of reels marks their columns.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "App/Scripts/Levels/Patterns/BoardPattern.h"

std::optional<BoardPattern> CommonPattern(std::string_view name);

// The names of all of them.
std::vector<std::string> CommonPatternNames();

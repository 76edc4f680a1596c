// The patterns that belong to no level, and the sets, which are groups of patterns of which one is drawn at each use.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "App/Scripts/Levels/Patterns/BoardPattern.h"

std::optional<BoardPattern> FindSharedPattern(std::string_view name);
std::vector<std::string> SharedPatternNames();

bool IsPatternSet(std::string_view name);
std::vector<const char*> PatternSetNames();
std::vector<Value> MembersOfPatternSet(std::string_view name);  // the rows of each; none for an unknown set

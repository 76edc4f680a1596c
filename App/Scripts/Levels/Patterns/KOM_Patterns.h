// Patterns of the mountain event's levels.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "App/Scripts/Levels/Patterns/BoardPattern.h"

std::optional<BoardPattern> MountainPattern(std::string_view name);
std::vector<std::string> MountainPatternNames();

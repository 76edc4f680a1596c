// The library of board patterns: named sets of cells, which level data names. `Patterns` lists them
// all, `PatternSetNames` the groups of which one pattern is drawn at each use.
#pragma once

#include <optional>
#include <string_view>
#include <vector>

#include "App/Scripts/Levels/Patterns/BoardPattern.h"

// The pattern of that name, or the members of the set: of each its list of rows, in which "X" marks
// a cell. None for a name that the library lacks.
std::vector<Value> FindPatterns(std::string_view name, bool isPatternSet);

std::optional<BoardPattern> FindPattern(std::string_view name);

// The same among those that belong to no level.
std::optional<BoardPattern> FindSharedPattern(std::string_view name);

// The same as far as the level doesn't draw it itself: a pattern for all, or one that is named after another level.
std::optional<BoardPattern> FindForeignPattern(std::string_view name, std::string_view level);

bool IsPatternSet(std::string_view name);

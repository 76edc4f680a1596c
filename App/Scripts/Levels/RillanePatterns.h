// The library of board patterns: named sets of cells, which level data names. `Patterns` lists them
// all, `PatternSetNames` the groups of which one pattern is drawn at each use.
#pragma once

#include <optional>
#include <string_view>
#include <vector>

#include "App/Scripts/Levels/Patterns/LevelPatterns.h"

// The pattern of that name, or the members of the set: of each its list of rows, in which "X" marks
// a cell. None for a name that the library lacks.
std::vector<Value> FindPatterns(std::string_view name, bool isPatternSet);

std::optional<BoardPattern> FindPattern(std::string_view name);

// A level's own patterns, drawn with what the library holds of others.
LevelPatterns DrawLevelPatterns(const std::string& level, const Value& definition, int drawing);

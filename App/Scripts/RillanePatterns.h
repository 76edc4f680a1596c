// The library of board patterns: named sets of cells, which level data names. `Patterns` lists them
// all, `PatternSetNames` the groups of which one pattern is drawn at each use.
#pragma once

#include <string_view>
#include <vector>

#include "Host/Core/Value.h"

// The pattern of that name, or the members of the set: of each its list of rows, in which "X" marks
// a cell. None for a name that the library lacks.
std::vector<Value> FindPatterns(std::string_view name, bool isPatternSet);

bool IsPatternSet(std::string_view name);

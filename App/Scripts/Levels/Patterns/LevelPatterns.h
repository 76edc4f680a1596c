// The patterns that belong to a single level, such as "RingPuzzle_Stones". Nobody draws them: the
// cells follow from the entry that names the pattern, and from what else stands on the board. The
// same level always gets the same cells.
#pragma once

#include <map>
#include <string>

#include "App/Scripts/Levels/Patterns/BoardPattern.h"
#include "Host/Core/Value.h"

using LevelPatterns = std::map<std::string, BoardPattern, std::less<>>;

// All patterns of a definition that the library doesn't know otherwise. Each drawing has other
// cells; the first is 0.
LevelPatterns DrawLevelPatterns(const std::string& levelName, const Value& definition, int drawing);

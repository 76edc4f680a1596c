// The patterns that belong to a single level, such as "RingPuzzle_Stones". Where the level doesn't give their cells,
// these follow from the entry that names the pattern, and from what else stands on the board. The same level always
// gets the same cells.
#pragma once

#include <functional>
#include <map>
#include <optional>
#include <string>

#include "App/Scripts/Levels/Patterns/BoardPattern.h"
#include "Host/Core/Value.h"

using LevelPatterns = std::map<std::string, BoardPattern, std::less<>>;

// The field of a definition that says, by their names, what it knows of its patterns: their `filledCells`, the
// pattern `within` which they are to be drawn, or `about` how many cells they are to have.
constexpr const char* kOwnPatterns = "ownPatterns";

std::optional<BoardPattern> GivenPattern(const Value& definition, std::string_view name);

// The patterns that a definition gives, and those that it names and nobody else has. Each drawing has other cells for
// the latter; the first is 0.
using FindOtherPattern = std::function<std::optional<BoardPattern>(std::string_view name)>;
LevelPatterns DrawLevelPatterns(const std::string& levelName, const Value& definition, int drawing,
                                const FindOtherPattern& findOther);

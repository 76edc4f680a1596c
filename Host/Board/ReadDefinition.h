// Makes a definition for the board from the record of a level.
//
// Level data has faults, and all of them can be played: what is unknown or of the wrong kind is
// logged once and then means nothing.
#pragma once

#include <functional>
#include <string_view>
#include <vector>

#include "Host/Board/Definition.h"
#include "Host/Core/Value.h"

namespace board {

// The pattern of that name, or the members of the set: of each its list of rows, in which "X" marks
// a cell. None for a name that the library lacks.
using FindPatterns = std::function<std::vector<Value>(std::string_view name, bool isPatternSet)>;

Definition ReadDefinition(std::string_view name, const Value& level, const FindPatterns& findPatterns);

}  // namespace board

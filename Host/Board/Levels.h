// The levels that the game's modules define, as the board needs them.
#pragma once

#include <memory>
#include <string>

#include "Host/Board/Definition.h"

namespace board {

// Null when no module defines a level of that name.
std::shared_ptr<const Definition> FindLevel(const std::string& name);

}  // namespace board

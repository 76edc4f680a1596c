// The tables of level definitions, `LevelDefs_Original` and `LevelDefs`. A definition is made when somebody reads it,
// and anew when it is read again after many others: so memory doesn't grow with every level that is played.
#pragma once

#include <functional>

#include "Host/Core/Value.h"

void AddDefinition(const char* table, const Value& name, std::function<Value()> make);

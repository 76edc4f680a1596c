// Loads the modules of the game's lists.
#pragma once

#include <string>

#include "Host/Core/Function.h"

// Compiles every module of the given lists, and only when all compile runs them, in order. True; or false and
// the text that tells which module failed and where, after which nothing of this call has run.
Results LoadAll(Rest lists);

// Loads the module at once if there is one of that name.
void LoadOptionally(std::string name);

// The settings files that a machine may have of its own: "ConstConfigFile", "PlayerSpecificConfigKeys".
std::string GetSystemResourceName(std::string purpose);

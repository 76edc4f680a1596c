// What a player would find wrong with the dialog before him, whatever it says: a text that he can't read, a button that
// he can't reach.
#pragma once

#include <string>
#include <vector>

#include "Host/Actor/Actor.h"

// A sentence each.
std::vector<std::string> FaultsOf(const Actor& dialog);

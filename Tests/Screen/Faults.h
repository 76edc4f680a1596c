// What a player would find wrong with the dialog before him, whatever it says: a text that he can't read, a button that
// he can't reach.
#pragma once

#include <string>
#include <vector>

#include "Host/Actor/Actor.h"

constexpr double kSmallestText = 0.75;  // of the size that it should have

// A sentence each.
std::vector<std::string> FaultsOf(const Actor& dialog);

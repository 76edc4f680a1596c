// What a player reads as the title of a generated level. The names of definitions are keys of settings and of saved
// results, so they stay as they are, also where they were only meant for the workshop.
#pragma once

#include <string>

#include "App/Scripts/Levels/Spot.h"

std::string TitleOf(const Spot& spot);

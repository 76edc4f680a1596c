// Levels for the spots of the level order that nobody designed one for. A level is about what its
// name speaks of, else about what its land is known for, and harder from land to land. The same spot
// always gets the same level.
#pragma once

#include "App/Scripts/Levels/Order/LevelOrder.h"

// Adds the definition that the spot names.
void GenerateLevel(const Spot& spot);

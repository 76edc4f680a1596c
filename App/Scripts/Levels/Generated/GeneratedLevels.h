// Levels for the spots of the level order that nobody designed one for. Each is built from its blueprint, and is the
// same every time.
#pragma once

#include "App/Scripts/Levels/Generated/Blueprints.h"
#include "App/Scripts/Levels/Spot.h"

// Adds the definition that the spot names.
void GenerateLevel(const Spot& spot);

// The definition that the spot would have with this blueprint, for trying it out.
Value BuildLevel(const Spot& spot, const Blueprint& blueprint);

// Finds by play a blueprint with which the level at a spot lies on the curve.
#pragma once

#include <optional>

#include "Tools/Levels/Plans.h"

bool HasScene(const Spot& spot);

// The same spot with the same surroundings always gets the same one. None when no plan comes near the curve. Where a
// scene speaks of the level, its goal and its pieces stay as they are.
std::optional<Plan> Tune(const Spot& spot, const Surroundings& around);

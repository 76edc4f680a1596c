// The named places of the stage. A place says where a figure's bottom middle stands, from the bottom middle of the
// screen: x to the right, y downwards.
#pragma once

#include <optional>
#include <string_view>

#include "Host/Core/Geometry.h"

// A height or distance, such as stageBottom, on this device.
std::optional<double> StageMeasure(std::string_view name);

// A place, such as stageCenterLeft, on this device.
std::optional<Point> StagePlace(std::string_view name);

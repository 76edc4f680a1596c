#pragma once

#include <string>

// The icon of a level's feature, by the name that definitions give it; "" for one that has none.
std::string GetPowerupImage(std::string feature);

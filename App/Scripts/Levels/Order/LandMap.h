// What the lands look like.
#pragma once

#include "Host/Core/Value.h"
#include "Host/Managers/Lands/LandSizes.h"

// The first 50 lands have an art of their own, which bears their number. The later ones use these again.
int ArtOfLand(int land);

// The map's lands as scripts know them: a record for each, with its name and the images of its cells.
namespace Lands {
Value GetLand(int land);
int GetFirstLevelNumberForLandNumber(int land);
}  // namespace Lands

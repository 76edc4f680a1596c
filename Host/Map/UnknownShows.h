// A card can come from a version with more lands, or be damaged. What waits on it to be shown on the map and can't be
// would stand in the way of all behind it.
#pragma once

void DropUnknownShows();

// The archives of art that a land needs. All art comes with the game, so none is missing unless the setting
// "StandIn_Download" pretends it; its stand-in then downloads nothing.
#pragma once

#include <functional>

#include "Host/Services/StandIn.h"

bool NeedsDownload(int land);

// `isWanted` is asked when the archives have come: those of a download that was given up are not kept.
void DownloadArtOf(int land, std::function<bool()> isWanted, std::function<void(Answer)> done);

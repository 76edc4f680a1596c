// What is known of a game beside its board: for the play screen's scripts, and for the books.
#pragma once

#include "Host/Managers/Road/GameReport.h"
#include "Host/Play/PlayRequest.h"

// The record from which the scripts learn what is played.
Value PlayStats(const PlayRequest& request, const board::Definition& level);

// Adds what a command did to the game's statistics.
void Tally(GameReport& report, const board::Events& events);

// What games add up to.
#pragma once

#include "Host/Managers/Player/Awards.h"
#include "Host/Managers/Road/GameReport.h"

// Keeps the game's result, pays the gold of new stars, and gives what is earned with it.
Earned CountGame(Player& player, const GameReport& report);

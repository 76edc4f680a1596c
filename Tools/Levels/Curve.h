// How hard the game is to be, from its first level to its last.
#pragma once

#include "App/Scripts/Levels/Order/LevelOrder.h"

// The last main level that a player has surely met when he plays at the spot.
int LevelReachedAt(const Spot& spot);

// From 0 at the first level to 1 at the last.
double ProgressAt(const Spot& spot);

// The share of its games that the simple player is to win.
double WinsWantedAt(const Spot& spot);

// How hard the game is to be, from its first level to its last.
#pragma once

#include "App/Scripts/Levels/Order/LevelOrder.h"

// The last main level that a player has surely met when he plays at the spot.
int LevelReachedAt(const Spot& spot);

// From 0 at the first level to 1 at the last.
double ProgressAt(const Spot& spot);

// The share of its games that the simple player is to win.
double WinsWantedAt(const Spot& spot);

// With less than these, a level may be a wall. That is a little more than it should be, since other games go otherwise.
inline constexpr double kFewestWins = 0.50;

// Between which a generated level may lie when it is graded. It may well be harder or easier than the levels around it.
double FewestWinsAt(const Spot& spot);
double MostWinsAt(const Spot& spot);

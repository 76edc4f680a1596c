// Where the player in play may go: the main path, its tunnels and caves, and where his token stands on it.
#pragma once

#include <compare>
#include <vector>

#include "Host/Managers/Lands/LevelSpot.h"

// A level opens when the one that it hangs on is won, and its land is open.
bool IsOpen(LevelSpot spot);
bool IsWon(LevelSpot spot);
bool HasAllStars(int land);  // of its levels and tunnels

// The level before it; a tunnel's origin, or the tunnel before it that shares the origin; for a cave's first level
// the land's last. Number 0 for level 1 and for the events' levels.
LevelSpot HangsOn(LevelSpot spot);

std::vector<LevelSpot> TunnelsOf(int land);
std::vector<LevelSpot> CaveLevelsOf(int land);  // none in a land without a cave

// The tunnels, and the cave by its first level.
std::vector<LevelSpot> SideSpotsOf(int land);

// A level of the main path, or the gate before it.
struct PathPlace {
  int level = 0;  // 0: under the ground, before the first dig
  bool isGate = false;

  PathPlace Previous() const;
  bool operator==(const PathPlace&) const = default;
};

// The token follows the player's progress when the map shows it.
PathPlace TokenAt();
PathPlace TokenBelongsAt();
void PutTokenAt(PathPlace place);

bool HasWonLastLevel();

// Opens their gates, whatever he has done at the one before him.
void OpenLandsUpTo(int land);

// For developers: as if he had won every level before that one with a star and passed their gates, with nothing paid.
void Debug_ReachLevel(int level);

// The treasure caves: levels played again for chests in place of stars, and a super chest for winning them all.
#pragma once

#include <vector>

#include "Host/Managers/Lands/LevelSpot.h"
#include "Host/Managers/Player/Trade.h"

namespace Caves {

bool IsOpen(int land);
int LevelsToWin(int land);
bool IsCompleted(int land);  // with all its chests

// The highest open one in which a chest or the prize still waits; 0 for none.
int ToVisit();

// What the chest, 1 to 3, of a cave's level pays when it is first won.
Goods InChest(LevelSpot spot, int chest);

std::vector<Goods> InSuperChest(int land);
bool IsPrizeClaimed(int land);
bool IsPrizeWaiting(int land);
bool ClaimPrize(int land);  // false unless it waits

}  // namespace Caves

// Quick quests: a few levels in which the player is to win one more star within a day, for a prize.
#pragma once

#include <string>
#include <vector>

#include "Host/Managers/Lands/LevelSpot.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/System/TimeOfDay.h"

namespace QuickQuest {

struct Level {
  int number;
  int star;  // that he is to win there
  bool isWon;
};
std::vector<Level> Levels();  // none before his first quest

bool IsOn();  // there is a quest, and time for it
bool IsComplete();
Seconds TimeLeft();
const std::vector<Goods>& Prizes();

// Begins a new quest when the time of the old one is over, or the player is far enough for his first. True when it did.
bool Renew();

// The star that the quest asks for there; 0 when it asks for none, or no longer.
int StarToWin(LevelSpot spot);

// Completing the quest pays its prize.
void CountGame(LevelSpot spot, int stars);

// The place in `Levels` whose win is still to be shown, -1 for none.
int LevelToShow();
void SetLevelToShow(int index);

// The quest's cup, won or not yet won.
std::string GetImagePath(bool isWon, double scale);

}  // namespace QuickQuest

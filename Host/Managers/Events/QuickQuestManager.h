// Quick quests: a few levels in which the player is to win one more star within a day, for a prize.
#pragma once

#include <string>

#include "Host/Core/Record.h"

class QuickQuestManager {
 public:
  bool IsOn() const;  // there is a quest, and time for it
  bool IsComplete() const;
  int GetNumLevelsTotal() const;
  std::string GetLevelNumberAsStringForIndex(int index) const;  // indexes count from 0
  bool IsLevelCompleteForIndex(int index) const;

  // The level whose win is still to be shown, -1 for none.
  int GetAnimationInIndex() const;
  void SetAnimationInIndex(int index);

  std::string GetTimeRemainingAsString() const;

  // Begins a new quest when the time of the old one is over, or the player is far enough for his first. True when it
  // did.
  bool ResetIfAppropriate();

  int GetNumRewardsToDisplay() const;
  std::string GetRewardNameForIndex(int index) const;
  std::string GetRewardAmountAsStringForIndex(int index) const;

  // The quest's cup, won or not yet won.
  std::string GetImagePath(bool completed, double scale) const;

  // The star that the quest asks for in that level; 0 when it asks for none, or no longer.
  int StarToWin(int level) const;

  // The same of the level that the player is in.
  bool ShouldCurrentLevelShowIcon() const { return GetCurrentLevelStarToWin() > 0; }
  int GetCurrentLevelStarToWin() const;

  // To be told of each won level of the main path. Completing the quest pays its prize.
  void OnLevelWon(int level, int stars);

 private:
  const Record& LevelAt(int index) const;
  int IndexOf(int level) const;  // -1 when it is not in the quest
};

extern QuickQuestManager* QQ_MGR;

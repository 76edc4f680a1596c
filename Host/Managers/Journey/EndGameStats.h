// What the dialog at the end of a game tells. All of it is booked already; the dialog only shows it.
#pragma once

#include <array>
#include <map>
#include <string>

#include "Host/Managers/Lands/LevelSpot.h"

// What the player chose in the dialog.
enum class AfterGame { Back, Onward, Retry };

struct EndGameStats {
  GameKind kind = GameKind::Level;
  LevelSpot spot;  // none in the daily challenge
  int64_t challengeDay = 0;
  std::string levelName, mainGoalText;
  bool isScoreTheGoal = false;
  std::array<int, 3> starScores{};

  int score = 0;
  int stars = 0;                   // of this game; none when it was lost
  int oldStars = 0, newStars = 0;  // his best here, before and after it
  int oldPersonalBest = 0;         // in the challenge, of its day

  int currentStars = 0;  // his total, with this game's
  int oldGold = 0;
  std::map<std::string, int> oldSpecialGems;  // before the chests of a cave, with the gems of the board

  bool doShowQuickQuest = false, isQuickQuestComplete = false;

  AfterGame then = AfterGame::Back;
};

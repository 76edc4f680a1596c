// What an event's round is about: its levels, and the rivals, who are made up. All of it follows from the round's
// number, so it is the same throughout the round.
#pragma once

#include <string>
#include <vector>

#include "Host/Managers/Lands/LevelSpot.h"

// What the players of an event compete for.
enum class Metric { BestScore, Bursts, Crowns };

struct Standing {
  int rank;
  std::string name;
  int score;
  bool isPlayer;  // the one who looks at it
};

inline constexpr int kMountainFlags = 5;

struct Contest {
  // `firstDay` is the round's first, for the chances of its rivals.
  Contest(Metric metric, int64_t round, int64_t firstDay);

  int64_t round;
  std::vector<LevelSpot> levels;  // the mountain has one for each flag, the others one
  std::vector<Standing> rivals;   // best first
};

// The stand-in for the leaderboards of levels and of the daily challenge. Everybody on them but the player is made up,
// and always has the same score there.
#pragma once

#include <map>
#include <string>
#include <vector>

struct Leaderboard {
  std::string name;
  int topScore = 0;                        // what a very good game brings
  int ownBest = 0;                         // with none he isn't listed
  std::map<std::string, int> scores = {};  // by name, where an event tells them; else they are made up
};

struct TopScore {
  std::string name;
  int score = 0;
  bool isPlayer = false;
  bool isFriend = false;
};

// All lists have the best first; the player wins ties.
inline constexpr size_t kMostTopScores = 10;
std::vector<TopScore> TopScores(const Leaderboard& board);

// His team is he and his friends. Teams go by their captains' names.
inline constexpr size_t kTeamSize = 5;
std::vector<TopScore> OwnTeam(const Leaderboard& board);
std::vector<TopScore> TopTeams(const Leaderboard& board);

int TotalOf(const std::vector<TopScore>& team);

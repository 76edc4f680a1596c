/*
 * Makes up leaderboards around the player's own best score. Scores of the others come from a hash
 * of board and name, so they are the same at each call without being stored. OwnTeam is the basis:
 * TopScores adds outsiders to it, and TopTeams sums it up into the player's row. Each list is put
 * in order by Ranked at the end.
 */
#include "Host/Managers/Account/Leaderboards.h"

#include <algorithm>
#include <span>

#include "Host/Core/Hash.h"
#include "Host/Core/Random.h"
#include "Host/Managers/Account/Rivals.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Services/Social.h"

namespace {

// Those who are no friends of his, and have a picture.
constexpr auto kOthers = std::span(kRivals).subspan(3, 6);

// From a fifth of the top score to a little above it, in tens.
int MadeUpScore(const Leaderboard& board, const std::string& name, int games = 1) {
  // The share runs from 0.2 to just under 1.15. With a top score of 12345 and a fraction of 0.5 it
  // is 0.675, which makes 8332 and, cut to tens, 8330.
  const double share = 0.2 + 0.95 * Random(HashOf(board.name + name)).Fraction();
  return ClampedScore(static_cast<int64_t>(share * board.topScore * games)) / 10 * 10;
}

int ScoreOf(const Leaderboard& board, const std::string& name) {
  const auto given = board.scores.find(name);
  return given != board.scores.end() ? given->second : MadeUpScore(board, name);
}

TopScore OwnRow(int score) { return {ThePlayer().Name(), score, /*isPlayer=*/true}; }

std::vector<TopScore> Ranked(std::vector<TopScore> rows) {
  // Compares score first, then isPlayer; true is the greater, which puts the player ahead in a
  // tie. Other ties keep the order in which the rows were added.
  std::ranges::stable_sort(
      rows, std::greater(), [](const TopScore& row) { return std::pair(row.score, row.isPlayer); });
  return rows;
}

}  // namespace

std::vector<TopScore> OwnTeam(const Leaderboard& board) {
  std::vector<TopScore> rows = {OwnRow(board.ownBest)};
  for (const std::string& name : FacebookFriends()) {
    // The player's row is already in, so at most four friends join him.
    if (rows.size() < kTeamSize) rows.push_back({.name = name, .score = ScoreOf(board, name), .isFriend = true});
  }
  return Ranked(rows);
}

std::vector<TopScore> TopScores(const Leaderboard& board) {
  std::vector<TopScore> rows = OwnTeam(board);
  // Must come before the outsiders are added, since it makes room: four friends and six outsiders
  // fill the ten places, while with the player the sixth outsider is left out.
  std::erase_if(rows, [](const TopScore& row) { return row.isPlayer && row.score == 0; });
  for (const char* name : kOthers) {
    if (rows.size() < kMostTopScores) rows.push_back({name, ScoreOf(board, name)});
  }
  return Ranked(rows);
}

std::vector<TopScore> TopTeams(const Leaderboard& board) {
  constexpr int kMembersWhoPlay = 4;
  // A rival team isn't summed from members; its captain's share is taken of four games instead of
  // one.
  std::vector<TopScore> rows = {OwnRow(TotalOf(OwnTeam(board)))};
  for (const char* captain : kOthers) rows.push_back({captain, MadeUpScore(board, captain, kMembersWhoPlay)});
  return Ranked(rows);
}

int TotalOf(const std::vector<TopScore>& team) {
  // Summed in 64 bits, so that the total can't overflow before it is clamped.
  int64_t total = 0;
  for (const TopScore& member : team) total += member.score;
  return ClampedScore(total);
}

// The timed events in which players compete for prizes: the Level Lab, the Burst tournament and King of the Mountain.
// Each has its days of the week, and a round is known by the number of its week. Standings would come from the
// publisher's server; here the rivals are made up.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "Host/Managers/Events/Contest.h"
#include "Host/Managers/Road/GameReport.h"
#include "Host/System/TimeOfDay.h"

struct EventPrize {
  int firstRank, lastRank;
  int tier;  // 1 gold, 2 silver, 3 bronze
  const char* thing;
  int amount;
};
constexpr EventPrize kEventPrizes[] = {{1, 3, 1, "Gold", 50}, {4, 10, 2, "Gold", 25}, {11, 30, 3, "Gold", 10}};

// Of the tier 0, with nothing in it, where the rank wins none.
EventPrize PrizeOfRank(int rank);

std::string RankText(int rank);  // "#12"

class TimedEvent {
 public:
  // What tells the events apart.
  struct Kind {
    const char* name;  // of its dialogs, and of what a player's record keeps of it
    const char* welcomeDialog;
    const char* icon;
    int firstDay, days;  // Monday is 0
    int fromLevel;
    Metric metric;
    const char* description;  // keys of texts
    const char* metricDescription;
    const char* progressFormat;
  };
  explicit TimedEvent(const Kind& kind) : kind(kind) {}
  const Kind kind;

  // On its days, for a player who has come far enough.
  bool IsOn() const;
  static int64_t Round();

  // "00:00:00" while it is not on; for people to read, days count too: "2d 05:10".
  std::string GetTimeRemainingText(bool isForLabel) const;

  // The levels of this round: the mountain has one for each flag, the others only the first.
  LevelSpot SpotOf(int flag) const;
  int StarsOfFlag(int flag) const;  // won in this round
  int HighestOpenFlag() const;

  int ScoreIn(int64_t round) const;
  int Score() const { return ScoreIn(Round()); }
  std::string GetProgressDescriptionText(int progress) const;  // the player's own score for -1

  // Books a won game, and returns what it earned by the event's measure.
  int CountGame(int64_t round, int flag, const GameReport& report) const;
  void AddScore(int points) const;  // for developers; it counts as posted

  // The standings know a score once it is posted. One that could not be posted waits on the card for the next try.
  void PostScore(int64_t round) const;
  bool IsPosted(int64_t round) const;
  std::vector<Standing> Standings(int64_t round) const;  // best first
  std::optional<Standing> PlayersStanding(int64_t round) const;
  std::string GetRankText() const;  // "#12", "" without a score

  // The earliest round that is over and in which the player scored, until he has claimed its prize or seen it go.
  std::optional<int64_t> UnclaimedRound() const;
  void ClaimPrize() const;

  // What the event's button leads to: the results that wait, else the welcome if he has not had it, else the intro.
  void ShowEventDialog() const;
  bool IsWelcomeDue() const;
  void ShowWelcomeDialog() const;
  void ShowResultsDialog() const;
  void ShowPrizeDialog() const;
  void ShowLeaderboardDialog(bool isFromResults) const;

 private:
  const Contest& ContestOf(int64_t round) const;
  Seconds TimeToEnd(int64_t round) const;
  int ScoreInStandings(int64_t round) const;
  int Stored(int64_t round, const Value& field) const;
  void Store(int64_t round, const Value& field, int64_t value) const;

  mutable std::optional<Contest> contest_;  // the last one asked for: the map's button does so with every tick
};

extern const TimedEvent levelLab, burstTournament, kingOfTheMountain;

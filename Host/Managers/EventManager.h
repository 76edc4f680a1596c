// The timed events in which players compete for prizes: the Level Lab, the Burst tournament and King of the Mountain.
// Each comes round after round. Standings and prizes would come from the publisher's server; this stand-in makes the
// other players of a round up, always the same ones.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "Host/Core/Record.h"
#include "Host/System/TimeOfDay.h"

struct Standing {
  int rank;
  std::string name;
  int score;
  bool isPlayer;  // the one who looks at it
};

struct EventPrize {
  int firstRank, lastRank;
  int tier;  // 1 gold, 2 silver, 3 bronze
  const char* thing;
  int amount;
};

class EventManager {
 public:
  // What tells the events apart.
  struct Kind {
    const char* name;  // of its dialogs, and of what a player's record keeps of it
    const char* icon;
    Seconds roundLength;
    int mostPoints;           // of the round's best player
    const char* description;  // keys of texts
    const char* metric;
    const char* progressFormat;
    const char* levelScreen;  // of the levels that are played for it
  };
  explicit EventManager(const Kind& kind) : kind_(kind) {}

  std::string GetIconImage() const { return kind_.icon; }
  std::string GetNFDescriptionText() const;
  std::string GetMetricDescriptionText(bool isForResults) const;
  std::string GetProgressDescriptionText(int progress) const;  // the player's own score for -1

  // "00:00:00" once the round is over; for people to read, days count too: "2d 05:10".
  std::string GetTimeRemainingText(bool isForLabel) const;

  int GetCurrentPlayerScore() const;
  std::string GetRankText() const;  // "#12", "" without a score
  int GetCrownsEarned() const { return GetCurrentPlayerScore(); }

  void AddScore(int points);
  std::vector<Standing> Standings() const;  // best first
  const std::vector<EventPrize>& Prizes() const;

  // How the player did in a round that is over, until he claims its prize; nothing when he took no part.
  std::optional<Standing> Result() const;
  void ClaimPrize();

  // The levels of this round count from 1 to 5.
  std::string LevelName(int number) const;  // of its definition
  void PlayEventGame(int number = 1) const;

  void ShowEventDialog() const;
  void ShowPrizeDialog(bool isFromResults) const;
  void ShowLeaderboardDialog(bool isFromResults) const;
  void LogIn() const;

 private:
  int64_t Round() const;
  Record& Stored() const;
  std::optional<Standing> ResultIn(const Record& stored) const;
  std::vector<Standing> StandingsOf(int64_t round, int playersScore) const;

  const Kind kind_;
};

extern EventManager* LAB_EVENT_MGR;
extern EventManager* BURST_TOURNAMENT_EVENT_MGR;
extern EventManager* VADI_EVENT_MGR;

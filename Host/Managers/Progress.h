// What games add up to: a player's statistics, and the award stamps and star cards that they earn him.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "Host/Managers/Player.h"
#include "Host/Managers/Trade.h"

// A game that was played to its end.
struct GameReport {
  LevelSpot spot;
  std::optional<int64_t> challengeDay;  // in place of a spot
  LevelResult result;                   // no star when it was lost
  std::vector<Goods> specialGems;
  int matches = 0;
  int gems = 0;
  int diamonds = 0;
  int superWilds = 0;
  int keys = 0;
  int burstsMade = 0;
  int endGameBursts = 0;  // of the spins that were left
  int extraTurns = 0;
  int bestPlay = 0;
  int bestMultiplier = 0;
};

// For the dialogs that tell the player.
struct Earned {
  std::vector<std::string> awards;  // keys of `AwardList`
  std::vector<int> starCards;       // by their numbers
};

// Keeps the game's result, pays the gold of new stars, and gives what is earned with it.
Earned CountGame(Player& player, const GameReport& report);

// By the names in `AwardStatistics` and `CommodityStatistics`.
double StatisticOf(const Player& player, std::string_view name);
void RaiseStatistic(Player& player, std::string_view name, double by);
void RaiseStatisticTo(Player& player, std::string_view name, double value);  // a best value

bool HasAward(const Player& player, std::string_view award);

// The points that his star cards add to the score of a level.
int BonusScoreOf(const Player& player);

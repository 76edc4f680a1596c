// What there is to know of a finished game, for all that counts it.
#pragma once

#include <optional>
#include <vector>

#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/Trade.h"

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

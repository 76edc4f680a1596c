// The daily challenge: one level and one deal a day, played for its score alone. Its stars are medals, and days in a
// row with a medal make a streak. Days count as `Today` does.
#pragma once

#include <cstdint>
#include <memory>

#include "Host/Board/Definition.h"
#include "Host/Managers/Lands/LevelSpot.h"

namespace DailyChallenge {

inline constexpr int kDaysOfStreak = 7;

bool IsUnlocked();
bool CanBeOf(int level);  // whether some day may pick that main level

struct Game {
  LevelSpot level;  // whose board it has
  uint64_t seed;
  std::shared_ptr<const board::Definition> rules;  // without the level's goal
};
Game GameOf(int64_t day);
std::shared_ptr<const board::Definition> RulesOn(board::Definition level);

LevelResult ResultOf(int64_t day);  // his best; only the days of a streak are kept
bool HasResultsOfYesterday();
bool SeeResultsOfYesterday();  // true the first time

// Which day of the streak, from 1, that day is or would be with a medal.
int DayOfStreak(int64_t day);

int GoldForMedal(int medal);  // 1 bronze, 2 silver, 3 gold
constexpr int GoldForStreak(int dayOfStreak) { return 2 * dayOfStreak; }

// Keeps the result of a game that began on that day, and pays its new medals and the streak.
void Count(int64_t day, LevelResult result);

// For developers.
void Swap();
void ForgetToday();

}  // namespace DailyChallenge

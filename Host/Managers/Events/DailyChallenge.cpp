/*
 * Picks the level and deal of a day, keeps the player's results and pays gold for medals and
 * streaks. GameOf works the game out from the day's number, so none of it is stored in the
 * player's record. Count takes in a finished game: it compares it with the day's best, pays what
 * is new and only then writes the entry that ResultOf and DayOfStreak read.
 */
#include "Host/Managers/Events/DailyChallenge.h"

#include <algorithm>
#include <climits>
#include <map>

#include "Host/Board/Levels.h"
#include "Host/Board/SimplePlayer.h"
#include "Host/Board/Start.h"
#include "Host/Core/Random.h"
#include "Host/Core/Table.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/System/Settings.h"
#include "Host/System/TimeOfDay.h"

namespace {

constexpr int kFirstLevel = FirstLevelOfLand(3), kLastLevel = LastLevelOfLand(27);

int swaps = 0;

// His results, by day.
CardRecord Days() { return ThePlayer().Section("Challenge"); }

// By the order in which they were played, not by date: a clock that was ahead for a game ends no streak.
void ForgetOldest() {
  const std::vector<Record::Entry> days = Days().Entries();
  // With 9 entries the first 2 are cleared; with 7 or fewer the loop does not run.
  for (size_t day = 0; day + DailyChallenge::kDaysOfStreak < days.size(); ++day) Days().Set(days[day].key, {});
}

// The first with which the simple player wins a medal, since some deals leave nobody a move.
uint64_t FirstFairSeed(const std::shared_ptr<const board::Definition>& rules, uint64_t ownSeed) {
  constexpr uint64_t kMostSeeds = 20;
  for (uint64_t seed = ownSeed; seed < ownSeed + kMostSeeds; ++seed) {
    board::Game game = board::NewGame(rules, {.seed = seed});
    board::PlayToTheEnd(game);
    if (game.won) return seed;
  }
  // If none of the 20 deals is won, the day keeps its own seed.
  return ownSeed;
}

void PayStreak(int dayOfStreak) {
  RaiseStatistic("challenges", 1);
  const int gold = DailyChallenge::GoldForStreak(dayOfStreak);
  Trade({.gives = {{"Gold", gold}}});
  ShowLater("Streak", dayOfStreak, gold);
}

}  // namespace

bool DailyChallenge::IsUnlocked() { return IsOpen({kFirstLevel}); }

bool DailyChallenge::CanBeOf(int level) { return kFirstLevel <= level && level <= kLastLevel; }

DailyChallenge::Game DailyChallenge::GameOf(int64_t day) {
  // Each swap moves the key on by 1000 days, which gives the same day another game. The count
  // lives in memory alone, so it is 0 again after a restart.
  const auto key = static_cast<uint64_t>(day + 1000 * swaps);
  // The step has no divisor in common with their number, so each comes before any comes again.
  constexpr uint64_t kLevels = kLastLevel - kFirstLevel + 1, kStep = 143;
  const LevelSpot level = {kFirstLevel + static_cast<int>(key * kStep % kLevels)};
  const auto ownSeed = static_cast<uint64_t>(1 + Random(key).Below(INT_MAX));
  const auto rules = RulesOn(*board::FindLevel(level.Entry()["definitionName"].String()));
  static std::map<uint64_t, uint64_t> seeds;
  // Finding a seed may take 20 whole games, so it is kept by key; a new key gets its seed on the
  // next line.
  const auto [seed, isNew] = seeds.try_emplace(key);
  if (isNew) seed->second = FirstFairSeed(rules, ownSeed);
  return {level, seed->second, rules};
}

// The definition comes by value, so changing the goal leaves the caller's level as it was.
std::shared_ptr<const board::Definition> DailyChallenge::RulesOn(board::Definition level) {
  level.goal.kind = board::GoalKind::Finish;
  return std::make_shared<const board::Definition>(std::move(level));
}

LevelResult DailyChallenge::ResultOf(int64_t day) {
  return {CountIn(Days().Get(day), "stars", 3), CountIn(Days().Get(day), "score")};
}

bool DailyChallenge::HasResultsOfYesterday() { return static_cast<bool>(Days().Get(Today() - 1)); }

bool DailyChallenge::SeeResultsOfYesterday() {
  const CardRecord options = ThePlayer().Section("Options");
  const Value yesterday = Today() - 1;
  // Storing the day instead of a flag makes the mark run out by itself: tomorrow's value differs
  // again.
  const bool isNew = options.Get("ChallengeResultsOf") != yesterday;
  options.Set("ChallengeResultsOf", yesterday);
  return isNew;
}

int DailyChallenge::DayOfStreak(int64_t day) {
  // A medal on day 3 of a streak makes the next day 4; after day 7 the remainder is 0, and the
  // count starts again at 1.
  return ResultOf(day - 1).stars > 0 ? CountIn(Days().Get(day - 1), "dayOfStreak", kDaysOfStreak) % kDaysOfStreak + 1
                                     : 1;
}

int DailyChallenge::GoldForMedal(int medal) {
  if (Config().Get("GoldEnabled") != true) return 0;
  return CountIn(&Config(), "GoldAward_Challenge_Star" + std::to_string(medal), 1'000'000);
}

void DailyChallenge::Count(int64_t day, LevelResult result) {
  const OneWrite write;
  const LevelResult best = ResultOf(day);
  // Only medals above the day's best are paid: after 1 star, a game with 3 pays for medals 2 and
  // 3, and a worse game pays nothing.
  for (int medal = best.stars + 1; medal <= result.stars; ++medal) Trade({.gives = {{"Gold", GoldForMedal(medal)}}});
  if (best.stars == 0 && result.stars > 0) PayStreak(DayOfStreak(day));
  // Stars and score are raised separately, so they may come from different games. A lost game is
  // written too, but with 0 stars it carries no streak on.
  Days().Set(day, Table{{"stars", std::max(best.stars, result.stars)},
                        {"score", std::max(best.score, result.score)},
                        {"dayOfStreak", DayOfStreak(day)}});
  ForgetOldest();
}

void DailyChallenge::Swap() {
  ++swaps;
  // Otherwise the best result of the old deal would hold back the medals of the new one.
  ForgetToday();
}

void DailyChallenge::ForgetToday() { Days().Set(Today(), {}); }

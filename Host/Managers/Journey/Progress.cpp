/*
 * Adds a finished game to the player's record: statistics first, then the day's challenge or the
 * level's stars, gold and best result, and last whatever has been earned by it. The order matters,
 * since both the statistics and the star payments compare the game with the result kept before it,
 * so the new result is stored after them. A game of a challenge day leaves the level's stars and
 * kept result as they are.
 */
#include "Host/Managers/Journey/Progress.h"

#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Events/QuickQuestManager.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/Managers/Road/Caves.h"
#include "Host/System/Settings.h"

namespace {

// In a treasure cave the stars are chests. Those of the events' levels pay, but count for nothing.
void CountStars(Player& player, const GameReport& report) {
  const LevelSpot spot = report.spot;
  const std::string land = std::to_string(spot.Land());
  // Starts above the stars already kept, so a repeat pays for new ones alone: with 1 kept and 3
  // won, stars 2 and 3 count, and with 3 kept the loop doesn't run.
  for (int star = player.ResultOf(spot).stars + 1; star <= report.result.stars; ++star) {
    if (spot.IsCaveLevel()) {
      RaiseStatistic(player, "cave" + land + "Chests", 1);
      Trade({.gives = {Caves::InChest(spot, star)}});
      continue;
    }
    if (Config().Get("GoldEnabled")) Trade({.gives = {{"Gold", player.GetGoldForStarAward(star)}}});
    if (spot.Kind() != GameKind::Level) continue;
    RaiseStatistic(player, "land" + land + "Stars", 1);
    RaiseStatistic(player, "stars", 1);
  }
}

void CountLevel(Player& player, const GameReport& report) {
  CountStars(player, report);
  player.KeepResult(report.spot, report.result);
  if (QQ_MGR && !report.spot.sideLand) QQ_MGR->OnLevelWon(report.spot.number, report.result.stars);
}

void CountStatistics(Player& player, const GameReport& report) {
  // "levels" counts a first win: stars now, where the kept result has none. The condition becomes
  // 1 or 0 in the pair, so a repeat adds 0.
  const std::pair<const char*, double> counts[] = {
      {"games", 1},
      {"levels", !report.challengeDay && report.result.stars > 0 && player.ResultOf(report.spot).stars == 0},
      {"totalScore", report.result.score},
      {"matches", report.matches},
      {"gems", report.gems},
      {"diamonds", report.diamonds},
      {"superWilds", report.superWilds},
      {"keys", report.keys},
      {"burstsMade", report.burstsMade},
      {"extraTurns", report.extraTurns},
  };
  for (const auto& [name, count] : counts) RaiseStatistic(player, name, count);
  RaiseStatisticTo(player, "topScore", report.result.score);
  RaiseStatisticTo(player, "bestPlay", report.bestPlay);
  RaiseStatisticTo(player, "bestMultiplier", report.bestMultiplier);
}

}  // namespace

Earned CountGame(Player& player, const GameReport& report) {
  if (!report.spot.Entry() && !report.challengeDay) return {};  // a developer's test level
  const OneWrite write;
  CountStatistics(player, report);
  if (report.challengeDay) DailyChallenge::Count(*report.challengeDay, report.result);
  else CountLevel(player, report);
  return GiveWhatIsEarned(player);
}

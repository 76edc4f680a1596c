/*
 * Books a finished game on the player's record: statistics first, then the stars and the result of
 * the level, then the awards and star cards that these have earned. The order matters, because
 * whether a level or a star is new is judged against the best result so far, which is replaced
 * only after both were counted. A game of the daily challenge is counted there and gives no stars
 * of a level. The statistics that rise on the way decide about awards and star cards, so those
 * come last.
 */
#include "Host/Managers/Progress.h"

#include <algorithm>

#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Managers/Caves.h"
#include "Host/Managers/DailyChallenge.h"
#include "Host/Managers/LivesManager.h"
#include "Host/Managers/PlayerManager.h"
#include "Host/Managers/QuickQuestManager.h"
#include "Host/Managers/Trade.h"
#include "Host/System/Settings.h"

namespace {

constexpr const char* kStatistics = "Statistics";
constexpr const char* kAwards = "Awards";
constexpr const char* kStarCards = "StarCards";

// The statistic's row, whichever table has it.
Value RowOf(std::string_view statistic) {
  const Value row = GlobalRecord("AwardStatistics").Get(statistic);
  return row ? row : GlobalRecord("CommodityStatistics").Get(statistic);
}

// In a treasure cave the stars are chests. Those of the events' levels pay, but count for nothing.
void CountStars(Player& player, const GameReport& report) {
  const LevelSpot spot = report.spot;
  const std::string land = std::to_string(spot.Land());
  // Only stars beyond the best so far pay: with 1 before and 3 now, the loop runs for 2 and 3.
  // With no new star it does not run.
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
  // After CountStars(), which would otherwise find the new stars already kept and pay nothing.
  player.KeepResult(report.spot, report.result);
  if (QQ_MGR && !report.spot.sideLand) QQ_MGR->OnLevelWon(report.spot.number, report.result.stars);
}

void CountStatistics(Player& player, const GameReport& report) {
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

bool IsEarned(const Player& player, const Value& award) {
  const std::vector<Value>& statistics = award["requirements"].AsRecord().List();
  for (size_t i = 0; i < statistics.size(); ++i) {
    // The list of statistics is counted from 0 here but the levels in the record from 1, so
    // statistic 0 goes with level 1. All must be reached, and an award that requires no statistics
    // is earned at once.
    if (StatisticOf(player, statistics[i].View()) < award["requiredLevels"][i + 1].Number()) return false;
  }
  return true;
}

// Each award counts as one more, which can earn the next.
std::vector<std::string> GiveAwards(Player& player) {
  std::vector<std::string> given;
  size_t before;
  do {
    // Goes over all awards again until a pass gives none. An award that needs 5 awards may be
    // visited before the fifth is given, and the next pass finds it. It ends because an award that
    // he has is skipped.
    before = given.size();
    GlobalRecord("AwardList").VisitKeyed([&](const Value& name, const Value& award) {
      if (HasAward(player, name.View()) || !IsEarned(player, award)) return;
      player.Section(kAwards).Set(name, true);
      RaiseStatistic(player, "awards", 1);
      given.push_back(name.String());
    });
  } while (given.size() > before);
  return given;
}

// Amounts and gifts come from the settings as they stand there. The key of a gift's name also says what it is.
void GiveReward(Player& player, int card, const Value& reward) {
  constexpr int64_t kMostGiven = 10'000'000;
  const int64_t value = reward ? WholeNumber(reward.AsRecord(), "value") : 0;
  // The bound also keeps 60 * amount below within an int: 600,000,000 at most. A missing reward,
  // or one of 0 or less, leaves the kind empty and ends in the log.
  const int amount = static_cast<int>(std::clamp<int64_t>(value, 0, kMostGiven));
  const Value kind = amount > 0 ? reward["rewardClass"] : Value();
  const Value gift = kind == "Consumable" ? Config().Get("Gift" + ToText(reward["index"]) + "_name") : Value();
  if (kind == "TimeOff" && LIVES_MGR) LIVES_MGR->lives.ShortenInterval(60 * amount);
  else if (kind == "BonusScore") player.record().Set("BonusScore", amount);
  else if (gift.IsText()) Trade({.gives = {{gift.String(), amount}}});
  else LogFault("The star card " + std::to_string(card) + " gives nothing: its reward is " + Literal(reward));
}

std::vector<int> GiveStarCards(Player& player) {
  std::vector<int> given;
  const std::vector<Value> ranks = GlobalRecord("StarRank").List();
  // Cards are numbered from 1, their ranks in the vector from 0. A rank whose requirement is no
  // number is never reached.
  for (int card = 1; card <= static_cast<int>(ranks.size()); ++card) {
    const Value& rank = ranks[card - 1];
    const bool isReached =
        rank["requirement"].IsNumber() && StatisticOf(player, "stars") >= rank["requirement"].Number();
    if (!isReached || player.Section(kStarCards).Get(card)) continue;
    // Marked whether or not the reward can be given, so a faulty reward is logged once and not
    // after every game.
    player.Section(kStarCards).Set(card, true);
    GiveReward(player, card, GlobalRecord("StarRewards").Get(rank["reward"]));
    given.push_back(card);
  }
  return given;
}

}  // namespace

Earned CountGame(Player& player, const GameReport& report) {
  if (!report.spot.Entry() && !report.challengeDay) return {};  // a developer's test level
  // Made before the first change and alive until the result is built, so it spans all the trades
  // of this game.
  const OneWrite write;
  CountStatistics(player, report);
  if (report.challengeDay) DailyChallenge::Count(*report.challengeDay, report.result);
  else CountLevel(player, report);
  // The braces evaluate from left to right, so the awards are given before the star cards.
  return {GiveAwards(player), GiveStarCards(player)};
}

double StatisticOf(const Player& player, std::string_view name) {
  const Value value = player.Section(kStatistics).Get(name);
  if (value.IsNumber()) return value.Number();
  const Value row = RowOf(name);
  return row ? row["initialValue"].Number() : 0;
}

void RaiseStatisticTo(Player& player, std::string_view name, double value) {
  const Value row = RowOf(name);
  const double most = row ? row["maximumValue"].Number() : value;
  // Capped first, then compared with the old value, so it never falls. Without a row there is no
  // maximum.
  player.Section(kStatistics).Set(name, std::max(StatisticOf(player, name), std::min(value, most)));
  SavePlayersSoon();
}

void RaiseStatistic(Player& player, std::string_view name, double by) {
  if (by > 0) RaiseStatisticTo(player, name, StatisticOf(player, name) + by);
}

bool HasAward(const Player& player, std::string_view award) {
  return static_cast<bool>(player.Section(kAwards).Get(award));
}

// GiveReward() sets this amount and does not add to it, so the bonus of the latest star card
// counts.
int BonusScoreOf(const Player& player) { return static_cast<int>(WholeNumber(player.record(), "BonusScore")); }

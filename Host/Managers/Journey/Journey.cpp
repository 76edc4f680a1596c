/*
 * Takes the price of a game when it begins and books what it brings when it ends. Begin or
 * BeginChallenge pays and fills begun; Settle or CallOff empties it, so a game is settled or
 * refunded once. Much of Settle compares the game with the player's earlier result, so it pays,
 * counts and takes the old figures for the dialog before KeepResult replaces that result.
 */
#include "Host/Managers/Journey/Journey.h"

#include <utility>

#include "Host/Core/Table.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Events/EventGame.h"
#include "Host/Managers/Events/GiftsOnPath.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Player/Awards.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/Managers/Road/Caves.h"
#include "Host/Managers/Road/DigSpots.h"
#include "Host/Managers/Road/Discoveries.h"
#include "Host/Managers/Road/Gates.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Managers/Road/Powerups.h"
#include "Host/Managers/Road/SpecialGems.h"
#include "Host/System/Settings.h"

namespace {

// Held in memory alone: after a kill there is no game left to call off, and its price stays paid.
std::optional<Journey::Begun> begun;

std::vector<Goods> OneOfEach(const std::vector<std::string>& things) {
  std::vector<Goods> goods;
  for (const std::string& thing : things) goods.push_back({thing, 1});
  return goods;
}

// Not where time has filled them up meanwhile.
void GiveLifeBack(const Journey::Begun& game) {
  const Refill& taken = LivesFor(game.spot);
  // If he began with 7 and has 6 with no refill pending, 6 < 7 gives one back. If he is at 7 again
  // and nothing is pending, he gets none. A livesBefore of 0 means that there is nothing to
  // return.
  if (game.livesBefore > 0 && (taken.IsPending() || taken.Count() < game.livesBefore)) taken.Add(1);
}

void PaySpecialGems(const GameReport& report) {
  if (report.specialGems.empty()) return;
  Trade({.gives = report.specialGems});
  const Value gems = new Record;
  for (const Goods& goods : report.specialGems) gems.Set(goods.thing, goods.amount);
  ShowLater("Claim", Table{{"gems", gems},
                           {"wonAt", Table{{"number", report.spot.number}, {"sideLand", report.spot.sideLand}}}});
}

// The tunnels and the cave that a first win opens.
void ShowWhatOpens(LevelSpot won) {
  for (const LevelSpot spot : SideSpotsOf(won.Land())) {
    if (HangsOn(spot) == won) ShowLater("Tunnel", Table{{"number", spot.number}, {"sideLand", spot.sideLand}});
  }
}

void BookWin(const GameReport& report) {
  Gates::CountWin();
  PaySpecialGems(report);
  if (HoldsPiece(report.spot)) ShowLater("Piece", List{report.spot.Land(), *PieceAt(report.spot)});
  // This asks for the result before this game, so BookWin has to run ahead of BookResult, or a
  // first win would not be noticed.
  if (!IsWon(report.spot)) ShowWhatOpens(report.spot);
}

// In a treasure cave the stars are chests. Those of the events' levels pay, but count for nothing.
void PayStars(const GameReport& report) {
  const LevelSpot spot = report.spot;
  const std::string land = std::to_string(spot.Land());
  const bool isPaid = Config().Get("GoldEnabled") == true;  // else no chest opens either
  // From 1 star to 3 the loop pays stars 2 and 3, which is 3 + 5 = 8 gold outside a cave. A loss
  // or a result no better than the old one pays nothing. With gold disabled the stars are still
  // counted.
  for (int star = ThePlayer().ResultOf(spot).stars + 1; star <= report.result.stars; ++star) {
    const bool isChest = spot.IsCaveLevel();
    if (isPaid) Trade({.gives = {isChest ? Caves::InChest(spot, star) : Goods{"Gold", Journey::GoldForStar(star)}}});
    if (isPaid && isChest) RaiseStatistic("cave" + land + "Chests", 1);
    if (spot.Kind() != GameKind::Level) continue;
    RaiseStatistic("land" + land + "Stars", 1);
    RaiseStatistic("stars", 1);
  }
}

void CountStatistics(const GameReport& report) {
  // A first win adds 1 to "levels"; a replay, a loss or a challenge adds 0.
  const std::pair<const char*, double> counts[] = {
      {"games", 1},
      {"levels", !report.challengeDay && report.result.stars > 0 && ThePlayer().ResultOf(report.spot).stars == 0},
      {"totalScore", report.result.score},
      {"matches", report.matches},
      {"gems", report.gems},
      {"diamonds", report.diamonds},
      {"superWilds", report.superWilds},
      {"keys", report.keys},
      {"burstsMade", report.burstsMade},
      {"extraTurns", report.extraTurns},
  };
  for (const auto& [name, count] : counts) RaiseStatistic(name, count);
  RaiseStatisticTo("topScore", report.result.score);
  RaiseStatisticTo("bestPlay", report.bestPlay);
  RaiseStatisticTo("bestMultiplier", report.bestMultiplier);
}

// What is won for the first time is known by the player's earlier result, so that stands until all is counted.
void BookResult(const GameReport& report) {
  CountStatistics(report);
  if (report.challengeDay) {
    DailyChallenge::Count(*report.challengeDay, report.result);
  } else {
    PayStars(report);
    ThePlayer().KeepResult(report.spot, report.result);
    QuickQuest::CountGame(report.spot, report.result.stars);
  }
  // Comes last, when the statistics and the result include this game.
  GiveAwards();
}

// To be called after the board's gems are paid but before BookResult, which changes the stars,
// gold and quest read here. With a best of 1, a game of 3 stars gives old 1 and new 3; a lost one
// leaves both at 1.
EndGameStats StatsBeforeStars(const GameReport& report) {
  const Player player = ThePlayer();
  const LevelResult best =
      report.challengeDay ? DailyChallenge::ResultOf(*report.challengeDay) : player.ResultOf(report.spot);
  EndGameStats stats{
      .kind = report.challengeDay ? GameKind::Challenge : report.spot.Kind(),
      .spot = report.spot,
      .challengeDay = report.challengeDay.value_or(0),
      .score = report.result.score,
      .stars = report.result.stars,
      .oldStars = best.stars,
      .newStars = std::max(best.stars, report.result.stars),
      .oldPersonalBest = best.score,
      .oldGold = GoldOnCounters(),
      .doShowQuickQuest = QuickQuest::StarToWin(report.spot) > 0};
  for (const char* gem : kSpecialGems) stats.oldSpecialGems[gem] = player.Owned(gem);
  return stats;
}

}  // namespace

bool Journey::Begin(LevelSpot spot, const std::vector<std::string>& boosts) {
  const int livesBefore = LivesFor(spot).IsInfinite() ? 0 : LivesFor(spot).Count();
  std::vector<Goods> paid = OneOfEach(boosts);
  // A free boost is played with but not paid for. It stays out of paid, so that CallOff doesn't
  // hand him one he never owned.
  std::erase_if(paid, [&](const Goods& boost) { return boost.thing == FreeBoostAt(spot); });
  std::vector<Goods> price = paid;
  price.push_back({spot.Kind() == GameKind::Mountain ? "Tickets" : "Lives", 1});
  if (Trade({.takes = price}) != Traded::Done) return false;
  begun = Begun{.spot = spot, .boosts = boosts, .paid = paid, .livesBefore = livesBefore};
  BeginEventGame(spot);
  GiftsOnPath::Renew();  // a crate whose time ran out while the map was open is not won any more
  return true;
}

bool Journey::BeginChallenge(const std::vector<std::string>& boosts) {
  if (Trade({.takes = OneOfEach(boosts)}) != Traded::Done) return false;
  // livesBefore stays 0 here, so calling off a challenge returns the boosts and no life.
  begun = Begun{.challengeDay = Today(), .boosts = boosts, .paid = OneOfEach(boosts)};
  return true;
}

void Journey::CallOff() {
  const OneWrite write;
  // Needs a begun game: value() throws without one. Emptying begun first keeps a second call from
  // refunding twice.
  const std::optional<Begun> game = std::exchange(begun, {});
  GiveLifeBack(game.value());
  Trade({.gives = game->paid});
}

const std::optional<Journey::Begun>& Journey::BegunGame() { return begun; }

EndGameStats Journey::Settle(const GameReport& report) {
  const OneWrite write;
  const std::optional<Begun> game = std::exchange(begun, {});
  const bool isOnMap = static_cast<bool>(report.spot.Entry());  // else the challenge, or a developer's test level
  const bool isWon = isOnMap && report.result.stars > 0;
  // The life goes back just for the level that was paid for. Without a matching begun game the
  // result is still booked.
  if (isWon && game && game->spot == report.spot) GiveLifeBack(*game);
  if (isWon) BookWin(report);
  else if (isOnMap) SetSeen("Tips", "LostLevel");
  SettleEventGame(report);

  EndGameStats stats = StatsBeforeStars(report);
  if (isOnMap || report.challengeDay) BookResult(report);
  if (isWon) DigSpots::CountWin();
  // Read after BookResult, so this game's stars are in it. The statistic is a double and is
  // clamped before it becomes an int.
  stats.currentStars = static_cast<int>(std::clamp<double>(StatisticOf("stars"), 0, kMostOwned));
  // Complete means that the quest asked for a star here before the booking and asks for none after
  // it.
  stats.isQuickQuestComplete = stats.doShowQuickQuest && QuickQuest::StarToWin(report.spot) == 0;
  return stats;
}

int Journey::GoldForStar(int star) {
  constexpr int kGold[] = {1, 3, 5};
  return star >= 1 && star <= 3 ? kGold[star - 1] : 0;
}

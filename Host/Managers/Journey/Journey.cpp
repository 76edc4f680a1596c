#include "Host/Managers/Journey/Journey.h"

#include <utility>

#include "Host/Core/Table.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Events/EventGame.h"
#include "Host/Managers/Events/GiftsOnPathManager.h"
#include "Host/Managers/Events/QuickQuestManager.h"
#include "Host/Managers/Journey/Progress.h"
#include "Host/Managers/Player/LivesManager.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/Managers/Road/DigSpotManager.h"
#include "Host/Managers/Road/Discoveries.h"
#include "Host/Managers/Road/Gates.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Managers/Road/Powerups.h"
#include "Host/Managers/Road/SpecialGems.h"

namespace {

std::optional<Journey::Begun> begun;

Refill& LivesFor(LevelSpot spot) { return spot.Kind() == GameKind::Mountain ? TICKETS_MGR->tickets : LIVES_MGR->lives; }

std::vector<Goods> OneOfEach(const std::vector<std::string>& things) {
  std::vector<Goods> goods;
  for (const std::string& thing : things) goods.push_back({thing, 1});
  return goods;
}

// Not where time has filled them up meanwhile.
void GiveLifeBack(const Journey::Begun& game) {
  Refill& lives = LivesFor(game.spot);
  if (game.livesBefore > 0 && (lives.IsPending() || lives.Count() < game.livesBefore)) lives.Add(1);
}

void PaySpecialGems(const GameReport& report) {
  if (report.specialGems.empty()) return;
  Trade({.gives = report.specialGems});
  const Value gems = new Record;
  for (const Goods& goods : report.specialGems) gems.Set(goods.thing, goods.amount);
  ShowLater("Claim", Table{{"gems", gems}});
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
  if (!IsWon(report.spot)) ShowWhatOpens(report.spot);
}

EndGameStats StatsBeforeStars(const GameReport& report) {
  const Player& player = ThePlayer();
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
      .oldGold = player.Owned("Gold"),
      .doShowQuickQuest = QQ_MGR->ShouldCurrentLevelShowIcon()};
  for (const char* gem : kSpecialGems) stats.oldSpecialGems[gem] = player.Owned(gem);
  return stats;
}

}  // namespace

bool Journey::Begin(LevelSpot spot, const std::vector<std::string>& boosts) {
  const int livesBefore = LivesFor(spot).IsInfinite() ? 0 : LivesFor(spot).Count();
  std::vector<Goods> paid = OneOfEach(boosts);
  std::erase_if(paid, [&](const Goods& boost) { return boost.thing == FreeBoostAt(spot); });
  std::vector<Goods> price = paid;
  price.push_back({spot.Kind() == GameKind::Mountain ? "Tickets" : "Lives", 1});
  if (Trade({.takes = price}) != Traded::Done) return false;
  begun = Begun{.spot = spot, .boosts = boosts, .paid = paid, .livesBefore = livesBefore};
  BeginEventGame(spot);
  GOP_EVENT_MGR->Renew();  // a crate whose time ran out while the map was open is not won any more
  return true;
}

bool Journey::BeginChallenge(const std::vector<std::string>& boosts) {
  if (Trade({.takes = OneOfEach(boosts)}) != Traded::Done) return false;
  begun = Begun{.challengeDay = Today(), .boosts = boosts, .paid = OneOfEach(boosts)};
  return true;
}

void Journey::CallOff() {
  const OneWrite write;
  const std::optional<Begun> game = std::exchange(begun, {});
  GiveLifeBack(game.value());
  Trade({.gives = game->paid});
}

const std::optional<Journey::Begun>& Journey::BegunGame() { return begun; }

EndGameStats Journey::Settle(const GameReport& report) {
  const OneWrite write;
  const std::optional<Begun> game = std::exchange(begun, {});
  const bool isWon = report.result.stars > 0 && report.spot.Entry();
  if (isWon && game && game->spot == report.spot) GiveLifeBack(*game);
  if (isWon) BookWin(report);
  else if (report.spot.Entry()) ThePlayer().SetSeen("Tips", "LostLevel");
  SettleEventGame(report);

  EndGameStats stats = StatsBeforeStars(report);
  const Earned earned = CountGame(ThePlayer(), report);
  if (isWon) DIG_SPOT_MGR->CountWin();
  for (const std::string& award : earned.awards) ShowLater("Award", award);
  for (const int card : earned.starCards) ShowLater("StarCard", card);
  stats.currentStars = static_cast<int>(StatisticOf(ThePlayer(), "stars"));
  stats.isQuickQuestComplete = stats.doShowQuickQuest && !QQ_MGR->ShouldCurrentLevelShowIcon();
  return stats;
}

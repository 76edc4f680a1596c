/*
 * Follows one event game at a time through two variables of this file. PlayEventGame fills the
 * offer once its checks are passed, BeginEventGame copies it into the game if the level matches,
 * SettleEventGame counts a win, and ShowEventClaim tells the outcome. The offer outlasts the start
 * of the game, so another try at the level begins from it again, until EndEventGame clears both.
 */
#include "Host/Managers/Events/EventGame.h"

#include "Host/Core/Globals.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Screen/Showing.h"

namespace {

struct Offer {
  const TimedEvent* event;
  int64_t round;
  int flag;
  LevelSpot spot;

  bool IsRoundOn() const { return event->IsOn() && round == TimedEvent::Round(); }
};

struct Game : Offer {
  bool isSettled = false, isWon = false;
  int earned = 0, oldScore = 0;
};

std::optional<Offer> offer;
std::optional<Game> game;

const char* PostResult(const Game& ended) {
  // Losing must be asked about first, since a lost game has earned 0 as well.
  if (!ended.isWon) return "lost";
  if (ended.earned == 0) return "noProgress";
  return ended.event->IsPosted(ended.round) ? "success" : "error";
}

}  // namespace

void PlayEventGame(const TimedEvent& event, int flag) {
  if (!event.IsOn() || !IsSignedIn() || event.UnclaimedRound()) return event.ShowEventDialog();
  // A flag that is still closed is passed over silently, and an earlier offer stays in place.
  if (flag > event.HighestOpenFlag()) return;
  const LevelSpot spot = event.SpotOf(flag);
  if (!LivesFor(spot).HasAny()) return ShowDialog("NoMoreLivesDialog");
  // Set before the start dialog is asked for, because ScorersAt and TellIfEventIsOver answer from
  // it.
  offer = {&event, TimedEvent::Round(), flag, spot};
  FindGlobal("ShowStartDialog").Call({spot.number, spot.sideLand});
}

bool TellIfEventIsOver(LevelSpot spot) {
  if (!offer || offer->spot != spot || offer->IsRoundOn()) return false;
  offer->event->ShowEventDialog();
  return true;
}

void BeginEventGame(LevelSpot spot) {
  game.reset();
  // Only the offer's part is copied; the other fields take their defaults, so each try starts
  // unsettled with nothing earned.
  if (offer && offer->spot == spot) game = Game{*offer};
}

void SettleEventGame(const GameReport& report) {
  // A second report on the same game, or one from another level, drops the game instead of
  // counting it.
  if (!game || game->isSettled || game->spot != report.spot) return game.reset();
  game->isSettled = true;
  game->isWon = report.result.stars > 0;
  // Read before CountGame takes in the win, so that the claim dialog can be given the scores from
  // before and after.
  game->oldScore = game->event->ScoreIn(game->round);
  if (!game->isWon) return;
  game->earned = game->event->CountGame(game->round, game->flag, report);
  game->event->PostScore(game->round);
}

void EndEventGame() {
  offer.reset();
  game.reset();
}

const TimedEvent* EventOfGame() { return game ? game->event : nullptr; }

// Events are told apart by address. Without a game the pointer is null, which equals no event's
// address, so the present round is returned.
int64_t RoundToShow(const TimedEvent& event) { return EventOfGame() == &event ? game->round : TimedEvent::Round(); }

std::vector<Standing> ScorersAt(LevelSpot spot) {
  // Asks the offer, not the game, so the standings are there before the game begins.
  if (!offer || offer->spot != spot || offer->event->kind.metric != Metric::BestScore) return {};
  return offer->event->Standings(offer->round);
}

bool IsRoundOfGameOn() { return game && game->IsRoundOn(); }

void ShowEventClaim() {
  if (!game) return;
  const TimedEvent& event = *game->event;
  const std::optional<Standing> standing = event.PlayersStanding(game->round);
  const int rank = standing ? standing->rank : 0, score = event.ScoreIn(game->round);
  const EventPrize prize = PrizeOfRank(rank);
  const std::string dialog = std::string(event.kind.name) + "ClaimDialog";
  // The dialogs take their arguments by position, and the lab's list has three more: the word
  // "Score" and the prize's thing and amount.
  if (&event != &levelLab) {
    return ShowDialog(dialog, {PostResult(*game), game->earned, prize.tier, rank, score, game->oldScore});
  }
  ShowDialog(dialog, {PostResult(*game), "Score", game->earned, prize.tier, prize.thing, prize.amount, rank, score,
                      game->oldScore});
}

void PostEventScores() {
  for (const TimedEvent* event : {&levelLab, &burstTournament, &kingOfTheMountain}) {
    event->PostScore(TimedEvent::Round());
  }
}

// The lambdas hold on to the event by reference after this call returns, so it must live as long
// as what is published. A call of PlayEventGame without a flag plays flag 1.
static Publish Published(const char* manager, const TimedEvent& event) {
  return Publish(
      manager,
      {
          {"GetIconImage", [&] { return event.kind.icon; }},
          {"GetNFDescriptionText", [&] { return Translated(event.kind.description); }},
          {"GetMetricDescriptionText", [&] { return Translated(event.kind.metricDescription); }},
          {"GetProgressDescriptionText", [&](int progress) { return event.GetProgressDescriptionText(progress); }},
          {"GetTimeRemainingText", [&](bool isForLabel) { return event.GetTimeRemainingText(isForLabel); }},
          {"GetCurrentPlayerScore", [&] { return event.Score(); }},
          {"GetCrownsEarned", [&] { return event.Score(); }},
          {"GetRankText", [&] { return event.GetRankText(); }},
          {"AddScore", [&](int points) { event.AddScore(points); }},
          {"ShowEventDialog", [&] { event.ShowEventDialog(); }},
          {"ShowPrizeDialog", [&] { event.ShowPrizeDialog(); }},
          {"ShowLeaderboardDialog", [&](bool isFromResults) { event.ShowLeaderboardDialog(isFromResults); }},
          {"LogIn", [] { SignIn(); }},
          {"PlayEventGame", [&](std::optional<int> flag) { PlayEventGame(event, flag.value_or(1)); }},
      });
}
static const Publish publishing[] = {
    Published("LAB_EVENT_MGR", levelLab), Published("BURST_TOURNAMENT_EVENT_MGR", burstTournament),
    Published("VADI_EVENT_MGR", kingOfTheMountain)};

/*
 * Time is cut into weeks from Monday, and an event's round is its few days of one week. CountGame
 * books a won game on the player's card under the event's name and the round. PostScore then lets
 * the score into the running standings, where it is ranked among the rivals of the round's
 * Contest. Once the round is over the whole score counts, UnclaimedRound finds it, and ClaimPrize
 * pays by rank and removes the record.
 */
#include "Host/Managers/Events/TimedEvent.h"

#include <algorithm>

#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/StandIn.h"

// The three events share out the week without overlap: days 0 and 1, 2 and 3, then 4 to 6. The
// name is also the key of the scores on the card, so changing it loses sight of them.
const TimedEvent levelLab(
    {.name = "LabEvent",
     .welcomeDialog = "WelcomeToLabEventsDialog",
     .icon = "Dialog_LabLevel_Flag.png",
     .firstDay = 0,
     .days = 2,
     .fromLevel = 20,
     .metric = Metric::BestScore,
     .description = "LabEventDescription",
     .metricDescription = "ScoreDescription",
     .progressFormat = "HighScoreFMT"});
const TimedEvent burstTournament(
    {.name = "BurstTournament",
     .welcomeDialog = "WelcomeToBurstTournamentDialog",
     .icon = "Burst_Flag.png",
     .firstDay = 2,
     .days = 2,
     .fromLevel = 26,
     .metric = Metric::Bursts,
     .description = "BurstIntroDescription",
     .metricDescription = "BurstIntroDescription",
     .progressFormat = "BurstsEarnedFormat"});
const TimedEvent kingOfTheMountain(
    {.name = "VadI",
     .welcomeDialog = "WelcomeToVadIDialog",
     .icon = "Mountain_Flag.png",
     .firstDay = 4,
     .days = 3,
     .fromLevel = 35,
     .metric = Metric::Crowns,
     .description = "VadIIntroBannerText",
     .metricDescription = "VadIIntroBannerText",
     .progressFormat = "VadIPointsEarnedFormat"});

namespace {

constexpr int kWeek = 7;
constexpr const char* kWelcomes = "EventWelcome";

constexpr int64_t kFirstMonday = -3;  // 1970 began on a Thursday
// Day 4 of 1970, counted from 0, is a Monday and gives 7: round 1, weekday 0.
int64_t DaysSinceFirstMonday() { return Today() - kFirstMonday; }

}  // namespace

EventPrize PrizeOfRank(int rank) {
  for (const EventPrize& prize : kEventPrizes) {
    if (rank >= prize.firstRank && rank <= prize.lastRank) return prize;
  }
  return {rank, rank, 0, "", 0};
}

std::string RankText(int rank) { return Format(Translated("Rank.Format"), {Int2Comma(rank)}); }

int64_t TimedEvent::Round() { return DaysSinceFirstMonday() / kWeek; }

// The end is the start of the first day after the event. In round 1 the Burst tournament gives -3
// + 7 + 2 + 2 = 8, a Friday, so Thursday still counts in full. Callers take 0 or less as over.
Seconds TimedEvent::TimeToEnd(int64_t round) const {
  return TimeToDay(kFirstMonday + round * kWeek + kind.firstDay + kind.days);
}

bool TimedEvent::IsOn() const {
  const int64_t day = DaysSinceFirstMonday() % kWeek - kind.firstDay;
  return day >= 0 && day < kind.days && IsOpen({kind.fromLevel});
}

std::string TimedEvent::GetProgressDescriptionText(int progress) const {
  return Format(Translated(kind.progressFormat), {Int2Comma(progress < 0 ? Score() : progress)});
}

std::string TimedEvent::GetTimeRemainingText(bool isForLabel) const {
  const Seconds left = IsOn() ? TimeToEnd(Round()) : 0;
  if (!isForLabel || left < kDay) return LongCountdown(left);
  // Five characters keep the hours and minutes and drop the seconds: 05:10:33 beyond the whole
  // days reads as 05:10.
  return Format(Translated("Time.Days"), {left / kDay, LongCountdown(left % kDay).substr(0, 5)});
}

const Contest& TimedEvent::ContestOf(int64_t round) const {
  // Another round replaces the cached contest, so don't hold the returned reference across a call
  // that asks for a different round.
  if (!contest_ || contest_->round != round) contest_.emplace(kind.metric, round, round * kWeek + kind.firstDay);
  return *contest_;
}

// The card holds a record for each round that the player scored in, until that round is claimed.
int TimedEvent::Stored(int64_t round, const Value& field) const {
  return CountIn(ThePlayer().Section(kind.name).Get(round), field);
}

void TimedEvent::Store(int64_t round, const Value& field, int64_t value) const {
  ThePlayer().Section(kind.name).Section(round).Set(field, value);
}

LevelSpot TimedEvent::SpotOf(int flag) const {
  const std::vector<LevelSpot>& levels = ContestOf(Round()).levels;
  if (flag < 1 || flag > std::ssize(levels)) throw Error(Format("%s has no level %d", {kind.name, flag}));
  return levels[flag - 1];
}

int TimedEvent::StarsOfFlag(int flag) const { return std::min(Stored(Round(), flag), 3); }

int TimedEvent::HighestOpenFlag() const {
  // Stops at the first flag without a star: with stars on 1 and 2 alone, flag 3 is the highest
  // open one.
  int flag = 1;
  while (flag < kMountainFlags && StarsOfFlag(flag) > 0) ++flag;
  return flag;
}

int TimedEvent::ScoreIn(int64_t round) const { return Stored(round, "score"); }

int TimedEvent::CountGame(int64_t round, int flag, const GameReport& report) const {
  if (kind.metric == Metric::BestScore) {
    Store(round, "score", std::max(ScoreIn(round), report.result.score));
    return report.result.score;
  }
  int earned = report.burstsMade + report.endGameBursts;
  if (kind.metric == Metric::Crowns) {
    // Stars earn just what they add to the flag's earlier best. With 2 stored, a win with 3 earns
    // 1; a replay with 1 then earns 0 and leaves the 3 standing.
    earned = std::max(0, report.result.stars - Stored(round, flag));
    Store(round, flag, Stored(round, flag) + earned);
  }
  Store(round, "score", int64_t{ScoreIn(round)} + earned);
  return earned;
}

void TimedEvent::AddScore(int points) const {
  // The score has to be stored first, since the next line reads it back as the posted one.
  Store(Round(), "score", int64_t{Score()} + points);
  Store(Round(), "posted", Score());
}

void TimedEvent::PostScore(int64_t round) const {
  // A score of 0 counts as posted, so what is sent is above 0. If he goes from 100 to 150 while
  // the request runs, a yes marks 100 as posted and 150 waits for the next call.
  if (IsPosted(round) || !IsSignedIn()) return;
  Request(Service::Scores, [this, round, score = ScoreIn(round)](Answer answer) {
    const bool isStillHis = score <= ScoreIn(round);  // the round may be claimed by now, or the player another
    if (answer == Answer::Yes && isStillHis) Store(round, "posted", std::max(score, Stored(round, "posted")));
  });
}

// Once a round is over both sides are the same score, so it counts as posted and is not sent any
// more.
bool TimedEvent::IsPosted(int64_t round) const { return ScoreInStandings(round) >= ScoreIn(round); }

// At the end of a round all that he has won counts, posted or not.
int TimedEvent::ScoreInStandings(int64_t round) const {
  return Stored(round, TimeToEnd(round) > 0 ? "posted" : "score");
}

// He wins ties.
std::optional<Standing> TimedEvent::PlayersStanding(int64_t round) const {
  const int score = ScoreInStandings(round);
  if (score == 0) return {};
  const auto isAhead = [score](const Standing& rival) { return rival.score > score; };
  const int ahead = static_cast<int>(std::ranges::count_if(ContestOf(round).rivals, isAhead));
  return Standing{ahead + 1, ThePlayer().Name(), score, true};
}

std::vector<Standing> TimedEvent::Standings(int64_t round) const {
  std::vector<Standing> standings = ContestOf(round).rivals;
  if (const std::optional<Standing> player = PlayersStanding(round)) {
    // Inserting at rank - 1 relies on rivals sorted best first. The list is a copy, so the ranks
    // moved down by one don't reach the cached contest.
    const auto his = standings.insert(standings.begin() + player->rank - 1, *player);
    std::for_each(his + 1, standings.end(), [](Standing& behind) { ++behind.rank; });
  }
  return standings;
}

std::string TimedEvent::GetRankText() const {
  const std::optional<Standing> player = PlayersStanding(Round());
  return player ? RankText(player->rank) : "";
}

std::optional<int64_t> TimedEvent::UnclaimedRound() const {
  std::optional<int64_t> earliest;
  for (const Record::Entry& entry : ThePlayer().Section(kind.name).Entries()) {
    // This week's round is let through as well, for the lab's is already over on Wednesday.
    if (!entry.key.IsNumber() || entry.key.Number() < 0 || entry.key.Number() > static_cast<double>(Round())) continue;
    const int64_t round = entry.key.Integer();
    if (ScoreIn(round) > 0 && TimeToEnd(round) <= 0) earliest = std::min(round, earliest.value_or(round));
  }
  return earliest;
}

void TimedEvent::ClaimPrize() const {
  const std::optional<int64_t> round = UnclaimedRound();
  if (!round) return;
  // UnclaimedRound vouches for a score above 0 in a round that is over, so there is a standing to
  // read.
  const EventPrize prize = PrizeOfRank(PlayersStanding(*round)->rank);
  // Prize and removal belong in one write, so that a paid round can't be claimed again. A round
  // without a prize is removed too, else it would hide the later ones.
  const OneWrite write;
  if (prize.tier > 0) Trade({.gives = {{prize.thing, prize.amount}}});
  ThePlayer().Section(kind.name).Set(*round, {});
}

// The welcome's button leads here too, and the welcome closes only afterwards.
void TimedEvent::ShowEventDialog() const {
  // Results come first, one round at a time. A welcome on the screen is not marked as seen yet, so
  // without the test for it its own button would open it again.
  if (UnclaimedRound()) ShowResultsDialog();
  else if (IsWelcomeDue() && !CurrentScreenObject()->IsDialogDisplaying(kind.welcomeDialog)) ShowWelcomeDialog();
  else if (IsOn()) ShowDialog(std::string(kind.name) + "IntroDialog");
  else TellOnSheet(Translated("EventIsOver"));
}

// Not when there is hardly time for a game.
bool TimedEvent::IsWelcomeDue() const {
  constexpr Seconds kTooLate = 60 * 60;
  return IsOn() && TimeToEnd(Round()) > kTooLate && !HasSeen(kWelcomes, kind.name);
}

void TimedEvent::ShowWelcomeDialog() const {
  ShowUntilClosed(kind.welcomeDialog, {}, [name = kind.name] { SetSeen(kWelcomes, name); });
}

void TimedEvent::ShowResultsDialog() const {
  const std::optional<int64_t> round = UnclaimedRound();
  if (!round) return;
  const EventPrize prize = PrizeOfRank(PlayersStanding(*round)->rank);
  ShowDialog(std::string(kind.name) + "ResultsDialog", {prize.tier > 0, prize.tier, prize.thing, prize.amount});
}

void TimedEvent::ShowPrizeDialog() const { ShowDialog(std::string(kind.name) + "PrizeDialog"); }

void TimedEvent::ShowLeaderboardDialog(bool isFromResults) const {
  const int64_t round = isFromResults ? UnclaimedRound().value_or(Round()) : Round();
  ShowDialog(std::string(kind.name) + "LeaderboardDialog", {round});
}

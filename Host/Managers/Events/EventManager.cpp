/*
 * Runs three weekly contests of one player against bots, all through the same class and told apart
 * by the `kind` each is built with. The clock gives the round, and round and kind give the levels
 * and a repeatable field of rivals, which ContestOf keeps. CountGame writes a finished game's
 * score to the player's card, and PostScore brings it into the standings while the round lasts.
 * Once the round is over UnclaimedRound finds it, and ClaimPrize pays by rank and deletes its
 * record; until then PlayEventGame offers no new game.
 */
#include "Host/Managers/Events/EventManager.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "Host/Board/Levels.h"
#include "Host/Board/SimplePlayer.h"
#include "Host/Board/Start.h"
#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Core/PublishMethods.h"
#include "Host/Core/Random.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Events/EventGame.h"
#include "Host/Managers/Player/PlayerManager.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/StandIn.h"

namespace {

using Metric = EventManager::Metric;

constexpr int kWeek = 7;
// The highest score that is read from the card or given to a rival. It fits a 32-bit int, but the
// sum of two such scores does not, so sums are made in int64_t and cut back on reading.
constexpr int kMostScore = 2'000'000'000;
constexpr const char* kWelcomes = "EventWelcome";

// The length of this list is the size of the field: MakeRivals makes one rival of each name, so
// adding a name also shifts the share of every place after the first.
constexpr std::array kRivals = {
    "Ada",   "Bruno", "Carla", "Dario", "Edith", "Finn", "Greta", "Hugo",   "Ines", "Jonas", "Kaya", "Levi",
    "Mona",  "Nils",  "Olga",  "Pablo", "Rosa",  "Sven", "Tilda", "Yuki",   "Amir", "Bea",   "Chen", "Dora",
    "Emil",  "Freya", "Gus",   "Hana",  "Igor",  "Jade", "Kofi",  "Lena",   "Milo", "Nora",  "Omar", "Pia",
    "Quinn", "Ravi",  "Suki",  "Theo",  "Uma",   "Vera", "Wim",   "Ximena", "Yara", "Zeno",  "Alba", "Boris",
    "Cleo",  "Dev",   "Elsa",  "Farid", "Gina",  "Hal",  "Ida",   "Jun",    "Kim",  "Luis",  "Maya", "Noel"};

// Days count from Monday as 0: this contest has Monday and Tuesday, the next Wednesday and
// Thursday, the last Friday to Sunday. The different first days also give the three different
// seeds in ContestOf.
EventManager lab({.name = "LabEvent",
                  .welcomeDialog = "WelcomeToLabEventsDialog",
                  .icon = "Dialog_LabLevel_Flag.png",
                  .firstDay = 0,
                  .days = 2,
                  .fromLevel = 20,
                  .metric = Metric::BestScore,
                  .description = "LabEventDescription",
                  .metricDescription = "ScoreDescription",
                  .progressFormat = "HighScoreFMT"});
EventManager burst({.name = "BurstTournament",
                    .welcomeDialog = "WelcomeToBurstTournamentDialog",
                    .icon = "Burst_Flag.png",
                    .firstDay = 2,
                    .days = 2,
                    .fromLevel = 26,
                    .metric = Metric::Bursts,
                    .description = "BurstIntroDescription",
                    .metricDescription = "BurstIntroDescription",
                    .progressFormat = "BurstsEarnedFormat"});
EventManager mountain(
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

// 1970 began on a Thursday.
int64_t DaysSinceAMonday() { return Today() + 3; }

// Land 1's hidden slots that play on that screen, without the copies of other levels.
std::vector<LevelSpot> SlotsOn(std::string_view screen) {
  std::vector<LevelSpot> slots;
  // Slots are numbered without gaps, as the first number that has no entry ends the search.
  for (LevelSpot spot{1, 1}; const Value entry = spot.Entry(); ++spot.number) {
    const bool isCopy = entry["alias"] || LevelSpot::Of(entry["definitionName"].View()) != spot;
    if (entry["gameScreenResource"].View().starts_with(screen) && !isCopy) slots.push_back(spot);
  }
  // LevelsOf takes a remainder by the number of slots, so an empty list has to stop here.
  if (slots.empty()) throw Error("no event's level is played on " + std::string(screen));
  return slots;
}

// The mountain's levels stand in arcs of five. The tournament takes the lab's, half of the list further on.
std::vector<LevelSpot> LevelsOf(Metric metric, int64_t round) {
  const std::vector<LevelSpot> slots = SlotsOn(metric == Metric::Crowns ? "GameScreen_KOM" : "GameScreen_LabLevel");
  const int64_t count = metric == Metric::Crowns ? EventManager::kFlags : 1;
  // With 10 lab slots, round 12 gives the lab slot 12 % 10 = 2 and the tournament (12 + 5) % 10 =
  // 7, so the two don't share a level in the same week. The remainder starts the list again when
  // the rounds run past its end.
  const int64_t first = round * count + (metric == Metric::Bursts ? std::ssize(slots) / 2 : 0);
  std::vector<LevelSpot> levels;
  for (int64_t i = first; i < first + count; ++i) levels.push_back(slots[static_cast<size_t>(i) % slots.size()]);
  return levels;
}

// The scores of the best rival and of the one in the middle of the field.
struct Field {
  double best, middle;
};

// Levels differ too much for their stars alone to make a contest: of some every win passes the third, of others none
// comes near. So a good win of the simple player reaches the middle, and the top is well above his best.
Field FieldOfLab(LevelSpot spot) {
  constexpr uint64_t kGames = 9;
  const auto level = board::FindLevel(spot.Entry()["definitionName"].String());
  std::vector<double> wins;
  // The seeds are the same on each call, so a level gets the same field whenever it is worked out.
  for (uint64_t seed = 1; seed <= kGames; ++seed) {
    board::Game game = board::NewGame(level, {.seed = seed});
    board::PlayToTheEnd(game);
    if (game.won) wins.push_back(static_cast<double>(game.score));
  }
  const double thirdStar = static_cast<double>(level->stars[2]);
  // Without a single win there is nothing to measure by, and the third star stands in for the top.
  if (wins.empty()) return {thirdStar, thirdStar / 2};
  std::ranges::sort(wins);
  // The top is the third star, kept between 1.5 and 2 times the best win: with a best win of
  // 100,000, a star at 120,000 becomes 150,000 and one at 300,000 becomes 200,000. Of nine sorted
  // wins the middle takes index 6, the third best.
  return {std::clamp(thirdStar, 1.5 * wins.back(), 2 * wins.back()), wins[wins.size() * 2 / 3]};
}

// A won game of the tournament makes about four bursts. A flag's first crown is much easier to win than its others.
Field FieldOf(Metric metric, LevelSpot level) {
  if (metric == Metric::Bursts) return {40, 16};
  // The best rival has three crowns on every flag, the most that StarsOfFlag reports for each.
  return metric == Metric::Crowns ? Field{3 * EventManager::kFlags, 5.5} : FieldOfLab(level);
}

// Each has a share of the way from the last place to the first, and stands somewhere within it.
std::vector<Standing> MakeRivals(Field field, int64_t seed) {
  // Chosen so that half the way up gives the middle score: for 40 and 16 it is log2(2.5), and 40 *
  // 0.5^log2(2.5) = 16. Raising both to at least 1 avoids a division by zero and the logarithm of
  // zero.
  const double steepness = std::log2(std::max(field.best, 1.0) / std::max(field.middle, 1.0));
  Random random(static_cast<uint64_t>(seed));
  auto names = kRivals;
  std::vector<Standing> rivals;
  for (int place = 0, count = std::ssize(names); place < count; ++place) {
    // A shuffle done step by step: each place draws from the names not yet used, so no name comes
    // twice.
    std::swap(names[place], names[place + random.Below(count - place)]);
    // The first place gets exactly the best score. Each later place draws from its own slice,
    // below that of the place before, so the scores come out in falling order, as Standings needs.
    const double share = place == 0 ? 1 : 1 - (place + random.Fraction()) / count;
    const double points = std::round(field.best * std::pow(share, steepness));
    // At least 1, so that no rival stands in the list without a score.
    const int score = static_cast<int>(std::clamp<double>(points, 1, kMostScore));
    rivals.push_back({place + 1, std::string(names[place]) + " (bot)", score, false});
  }
  return rivals;
}

}  // namespace

EventManager* LAB_EVENT_MGR = &lab;
EventManager* BURST_TOURNAMENT_EVENT_MGR = &burst;
EventManager* VADI_EVENT_MGR = &mountain;

EventPrize PrizeOfRank(int rank) {
  for (const EventPrize& prize : kEventPrizes) {
    if (rank >= prize.firstRank && rank <= prize.lastRank) return prize;
  }
  // Tier 0 marks a rank without a prize; ClaimPrize and ShowResultsDialog test for it.
  return {rank, rank, 0, "", 0};
}

int64_t EventManager::Round() { return DaysSinceAMonday() / kWeek; }

// Not above 0 once the last day is past. In round 10 the tournament's last day is 10 * 7 + 2 + 2 -
// 1 = 73, a Thursday; on day 72 one whole day is left and the rest of the present one.
Seconds EventManager::TimeToEnd(int64_t round) const {
  const int64_t lastDay = round * kWeek + kind.firstDay + kind.days - 1;
  return (lastDay - DaysSinceAMonday()) * kDay + TimeToTomorrow();
}

// A journey to the west can bring back a day whose round was claimed already.
bool EventManager::IsOn() const {
  const Seconds left = TimeToEnd(Round());
  // The upper bound keeps a contest shut before its first day: on Monday the tournament has more
  // than three days left but lasts only two.
  return left > 0 && left <= kind.days * kDay && IsOpen({kind.fromLevel}) && !WasTraded({kind.name, Round()});
}

std::string EventManager::GetNFDescriptionText() const { return Translated(kind.description); }

std::string EventManager::GetMetricDescriptionText(bool) const { return Translated(kind.metricDescription); }

std::string EventManager::GetProgressDescriptionText(int progress) const {
  // A negative progress asks for the player's present score instead.
  return Format(Translated(kind.progressFormat), {Int2Comma(progress < 0 ? GetCurrentPlayerScore() : progress)});
}

std::string EventManager::GetTimeRemainingText(bool isForLabel) const {
  const Seconds left = IsOn() ? TimeToEnd(Round()) : 0;
  if (!isForLabel || left < kDay) return LongCountdown(left);
  // A label has little room, so from one day up it shows the days and only the first five
  // characters of the countdown for the rest.
  return std::to_string(left / kDay) + "d " + LongCountdown(left % kDay).substr(0, 5);
}

const EventManager::Contest& EventManager::ContestOf(int64_t round) const {
  // Only one round is kept, because a lab field costs nine played games. Asking for another round
  // overwrites it, so don't hold the returned reference across such a call.
  if (!contest_ || contest_->round != round) {
    const std::vector<LevelSpot> levels = LevelsOf(kind.metric, round);
    // The seed is the number of the contest's first day, so the rivals of a round are the same
    // after a restart and needn't be saved.
    contest_ = {round, levels, MakeRivals(FieldOf(kind.metric, levels[0]), round * kWeek + kind.firstDay)};
  }
  return *contest_;
}

// The card holds a record for each round that the player scored in, until that round is claimed.
int EventManager::Stored(int64_t round, const Value& field) const {
  const Value stored = ThePlayer().Section(kind.name).Get(round);
  // A round that was never scored in, or is already claimed, has no record and counts as 0.
  if (!stored.IsRecord()) return 0;
  return static_cast<int>(std::clamp<int64_t>(WholeNumber(stored.AsRecord(), field), 0, kMostScore));
}

void EventManager::Store(int64_t round, const Value& field, int64_t value) {
  Record& rounds = ThePlayer().Section(kind.name);
  // Creates the record on the first write, so a late write to a claimed round would bring that
  // round back; PostScore guards against this.
  if (!rounds.Get(round).IsRecord()) rounds.Set(round, new Record);
  rounds.Get(round).Set(field, value);
  SavePlayersSoon();
}

LevelSpot EventManager::SpotOf(int flag) const {
  const std::vector<LevelSpot>& levels = ContestOf(Round()).levels;
  // Flags count from 1. The lab and the tournament have a single level, so there only flag 1 is
  // valid.
  if (flag < 1 || flag > std::ssize(levels)) throw Error(Format("%s has no level %d", {kind.name, flag}));
  return levels[flag - 1];
}

int EventManager::StarsOfFlag(int flag) const { return std::min(Stored(Round(), flag), 3); }

// Flags open one after another: with crowns on flags 1 and 2 but none on 3, the answer is 3,
// whatever the later ones hold. Contests that store no crowns stay at flag 1.
int EventManager::HighestOpenFlag() const {
  int flag = 1;
  while (flag < kFlags && StarsOfFlag(flag) > 0) ++flag;
  return flag;
}

int EventManager::ScoreIn(int64_t round) const { return Stored(round, "score"); }

// Adds a finished game to the given round and returns what the game earned, which for the lab is
// its own score even when an earlier one was better.
int EventManager::CountGame(int64_t round, int flag, const GameReport& report) {
  if (kind.metric == Metric::BestScore) {
    Store(round, "score", std::max(ScoreIn(round), report.result.score));
    return report.result.score;
  }
  int earned = report.burstsMade + report.endGameBursts;
  if (kind.metric == Metric::Crowns) {
    // Only crowns beyond those already held count. A flag with 1 crown that is won with 3 stars
    // earns 2, and playing it again with 2 stars earns nothing.
    earned = std::max(0, report.result.stars - Stored(round, flag));
    Store(round, flag, Stored(round, flag) + earned);
  }
  Store(round, "score", int64_t{ScoreIn(round)} + earned);
  return earned;
}

void EventManager::AddScore(int points) {
  Store(Round(), "score", int64_t{GetCurrentPlayerScore()} + points);
  // Marked as posted at once, without a request to the service. It must follow the first write,
  // since it reads the new total.
  Store(Round(), "posted", GetCurrentPlayerScore());
}

void EventManager::PostScore(int64_t round) {
  if (IsPosted(round) || !IsSignedIn()) return;
  Request(Service::Scores, [this, round, score = ScoreIn(round)](Answer answer) {
    // A claimed round reads as 0, which is below the score sent, so the answer is dropped and no
    // record is made anew. The larger value is stored so that a late answer to an older request
    // can't lower what a newer one posted.
    const bool isStillHis = score <= ScoreIn(round);  // the round may be claimed by now, or the player another
    if (answer == Answer::Yes && isStillHis) Store(round, "posted", std::max(score, Stored(round, "posted")));
  });
}

// Always true after the end of a round, when both sides read the same field, so PostScore sends
// nothing for it any more.
bool EventManager::IsPosted(int64_t round) const { return ScoreInStandings(round) >= ScoreIn(round); }

// At the end of a round all that he has won counts, posted or not.
int EventManager::ScoreInStandings(int64_t round) const {
  return Stored(round, TimeToEnd(round) > 0 ? "posted" : "score");
}

// He wins ties.
std::optional<Standing> EventManager::PlayersStanding(int64_t round) const {
  const int score = ScoreInStandings(round);
  // Without a score in the standings he has no rank at all, rather than the last one.
  if (score == 0) return {};
  const auto isAhead = [score](const Standing& rival) { return rival.score > score; };
  const int ahead = static_cast<int>(std::ranges::count_if(ContestOf(round).rivals, isAhead));
  return Standing{ahead + 1, PLAYER_MGR->GetCurrentPlayerName(), score, true};
}

std::vector<Standing> EventManager::Standings(int64_t round) const {
  std::vector<Standing> standings = ContestOf(round).rivals;
  if (const std::optional<Standing> player = PlayersStanding(round)) {
    // The insertion relies on the falling order of the rivals. With rivals at 40, 30 and 16 and
    // the player at 30, one is ahead, so he goes in at index 1 with rank 2, and the other 30 moves
    // to rank 3.
    const auto his = standings.insert(standings.begin() + player->rank - 1, *player);
    std::for_each(his + 1, standings.end(), [](Standing& behind) { ++behind.rank; });
  }
  return standings;
}

std::string EventManager::GetRankText() const {
  const std::optional<Standing> player = PlayersStanding(Round());
  return player ? "#" + std::to_string(player->rank) : "";
}

std::optional<int64_t> EventManager::UnclaimedRound() const {
  std::optional<int64_t> earliest;
  for (const Record::Entry& entry : ThePlayer().Section(kind.name).Entries()) {
    // Compared as floating point before it is made an integer, so a key too large for int64_t is
    // passed over and not converted.
    if (!entry.key.IsNumber() || entry.key.Number() < 0 || entry.key.Number() > static_cast<double>(Round())) continue;
    const int64_t round = entry.key.Integer();
    // Only ended rounds with a score qualify, and for those the standings use the full score. That
    // is why callers may use PlayersStanding of this round without testing it.
    if (ScoreIn(round) > 0 && TimeToEnd(round) <= 0) earliest = std::min(round, earliest.value_or(round));
  }
  return earliest;
}

void EventManager::ClaimPrize() {
  const std::optional<int64_t> round = UnclaimedRound();
  // Nothing to claim is no error. If several rounds are waiting, each call settles the earliest.
  if (!round) return;
  const EventPrize prize = PrizeOfRank(PlayersStanding(*round)->rank);
  // The same pair that IsOn looks up, so a claimed round can't open again.
  Deal deal{.once = Once{kind.name, *round}};
  if (prize.tier > 0) deal.gives = {{prize.thing, prize.amount}};
  const OneWrite write;
  Trade(deal);
  // Comes last, since the rank is worked out from this record. Without it UnclaimedRound would
  // find the round again.
  ThePlayer().Section(kind.name).Set(*round, {});
}

void EventManager::ShowEventDialog() const {
  // Results go first, because no new game is offered while a prize is waiting.
  if (UnclaimedRound()) ShowResultsDialog();
  else if (IsWelcomeDue()) ShowWelcomeDialog();
  else if (IsOn()) ShowDialog(std::string(kind.name) + "IntroDialog");
  else TellOnSheet(Translated("EventIsOver"));
}

bool EventManager::IsWelcomeDue() const { return IsOn() && !HasSeen(kWelcomes, kind.name); }

void EventManager::ShowWelcomeDialog() const {
  // Kept by the contest's name and not by round, so the welcome comes once per contest, not each
  // week.
  SetSeen(kWelcomes, kind.name, true);
  ShowDialog(kind.welcomeDialog);
}

void EventManager::ShowResultsDialog() const {
  const std::optional<int64_t> round = UnclaimedRound();
  if (!round) return;
  // Works out the prize just as ClaimPrize does, but only shows it; the round stays unclaimed.
  const EventPrize prize = PrizeOfRank(PlayersStanding(*round)->rank);
  ShowDialog(std::string(kind.name) + "ResultsDialog", {prize.tier > 0, prize.tier, prize.thing, prize.amount});
}

void EventManager::ShowPrizeDialog(bool) const { ShowDialog(std::string(kind.name) + "PrizeDialog"); }

void EventManager::ShowLeaderboardDialog(bool isFromResults) const {
  // Results belong to the round that waits for its claim, which may be weeks old; without one the
  // present round is shown.
  const int64_t round = isFromResults ? UnclaimedRound().value_or(Round()) : Round();
  ShowDialog(std::string(kind.name) + "LeaderboardDialog", {round});
}

void EventManager::LogIn() const { SignIn(); }

void EventManager::PlayEventGame(std::optional<int> flag) {
  if (!IsOn() || !IsSignedIn() || UnclaimedRound()) return ShowEventDialog();
  // Without a flag the first is meant. A flag that is not open yet is passed over silently.
  if (flag.value_or(1) <= HighestOpenFlag()) OfferEventGame(*this, flag.value_or(1));
}

// Shared by the three managers, and has to stand above them: objects in one file are set up in the
// order of their definitions.
static const std::vector<PublishMethods<EventManager>::Row> methods = {
    {"IsOn", &EventManager::IsOn},
    {"GetIconImage", &EventManager::GetIconImage},
    {"GetNFDescriptionText", &EventManager::GetNFDescriptionText},
    {"GetMetricDescriptionText", &EventManager::GetMetricDescriptionText},
    {"GetProgressDescriptionText", &EventManager::GetProgressDescriptionText},
    {"GetTimeRemainingText", &EventManager::GetTimeRemainingText},
    {"GetCurrentPlayerScore", &EventManager::GetCurrentPlayerScore},
    {"GetRankText", &EventManager::GetRankText},
    {"GetCrownsEarned", &EventManager::GetCrownsEarned},
    {"AddScore", &EventManager::AddScore},
    {"ClaimPrize", &EventManager::ClaimPrize},
    {"PlayEventGame", &EventManager::PlayEventGame},
    {"ShowEventDialog", &EventManager::ShowEventDialog},
    {"ShowPrizeDialog", &EventManager::ShowPrizeDialog},
    {"ShowLeaderboardDialog", &EventManager::ShowLeaderboardDialog},
    {"LogIn", &EventManager::LogIn},
};
static const PublishMethods<EventManager> publishingLab("LAB_EVENT_MGR", LAB_EVENT_MGR, methods);
static const PublishMethods<EventManager> publishingBurst("BURST_TOURNAMENT_EVENT_MGR", BURST_TOURNAMENT_EVENT_MGR,
                                                          methods);
static const PublishMethods<EventManager> publishingMountain("VADI_EVENT_MGR", VADI_EVENT_MGR, methods);

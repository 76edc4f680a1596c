/*
 * Runs three timed events on one class, told apart by their Kind. The round number follows from
 * the player's clock, and Stored is the way to the player's record: its first use in a new round
 * moves a score above zero to the ended fields and starts again at zero. Standings are worked out
 * afresh from a round's number and the player's score, so nothing about the rivals is saved.
 * ClaimPrize pays by the rank in the ended round, then clears that score.
 */
#include "Host/Managers/EventManager.h"

#include <algorithm>
#include <random>

#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Core/PublishMethods.h"
#include "Host/Managers/Authentication.h"
#include "Host/Managers/PlayerManager.h"
#include "Host/Managers/TimeText.h"
#include "Host/Managers/Trade.h"
#include "Host/Screen/Showing.h"

namespace {

constexpr int kOthers = 60;
constexpr int kLevelsOfRound = 5;

constexpr const char* kNames[] = {
    "Ada",  "Bruno", "Carla", "Dario", "Edith", "Finn",  "Greta", "Hugo", "Ines",  "Jonas",
    "Kaya", "Levi",  "Mona",  "Nils",  "Olga",  "Pablo", "Rosa",  "Sven", "Tilda", "Yuki"};

// The rows must stay in order of rank, since PayPrize takes the first whose lastRank is not
// passed: rank 7 skips the first row and gets 25, while rank 31 finds no row and gets nothing.
const std::vector<EventPrize> kPrizes = {
    {1, 3, 1, "Gold", 50},
    {4, 10, 2, "Gold", 25},
    {11, 30, 3, "Gold", 10},
};

EventManager lab({.name = "LabEvent",
                  .icon = "Dialog_LabLevel_Flag.png",
                  .roundLength = 3 * kDay,
                  .mostPoints = 60000,
                  .description = "LabEventDescription",
                  .metric = "LabEventMetricDescription",
                  .progressFormat = "%s",
                  .levelScreen = "GameScreen_LabLevel"});
EventManager burst({.name = "BurstTournament",
                    .icon = "Burst_Flag.png",
                    .roundLength = 2 * kDay,
                    .mostPoints = 900,
                    .description = "BurstIntroDescription",
                    .metric = "BurstIntroDescription",
                    .progressFormat = "BurstsEarnedFormat",
                    .levelScreen = "GameScreen_LabLevel"});
EventManager mountain({.name = "VadI",
                       .icon = "Mountain_Flag.png",
                       .roundLength = 7 * kDay,
                       .mostPoints = 15,
                       .description = "VadIIntroBannerText",
                       .metric = "VadIIntroBannerText",
                       .progressFormat = "VadIPointsEarnedFormat",
                       .levelScreen = "GameScreen_KOM"});

// The limits keep the number within an int, so that the cast cannot change it, and a negative
// score counts as 0.
int ScoreIn(const Record& stored, const char* field) {
  return static_cast<int>(std::clamp<int64_t>(WholeNumber(stored, field), 0, 1'000'000'000));
}

void PayPrize(const std::optional<Standing>& result) {
  if (!result) return;
  const auto prize = std::ranges::find_if(kPrizes, [&](const EventPrize& row) { return result->rank <= row.lastRank; });
  if (prize != kPrizes.end()) Trade({.gives = {{prize->thing, prize->amount}}});
}

std::optional<Standing> PlayerIn(const std::vector<Standing>& standings) {
  const auto player = std::ranges::find_if(standings, &Standing::isPlayer);
  return player == standings.end() ? std::nullopt : std::optional(*player);
}

}  // namespace

EventManager* LAB_EVENT_MGR = &lab;
EventManager* BURST_TOURNAMENT_EVENT_MGR = &burst;
EventManager* VADI_EVENT_MGR = &mountain;

// Whole division numbers the rounds from the start of the player's time: with a length of 3 days,
// a time of 7 days lies in round 2, and round 3 opens at 9 days.
int64_t EventManager::Round() const { return PlayerTime() / kind_.roundLength; }

// What the player did in this round, and in the last one that he took part in until he has its prize.
Record& EventManager::Stored() const {
  // The const getters come through here too, so merely asking for the score can write to the
  // record once a round has turned.
  Record& stored = PLAYER_MGR->GetCurrentPlayer(1)->Section(kind_.name);
  if (WholeNumber(stored, "round") == Round()) return stored;
  const OneWrite write;
  // After a round without a score the ended fields stay as they are, so an older unclaimed prize
  // goes on waiting.
  if (WholeNumber(stored, "score") > 0) {
    // This must run before the next two lines, which overwrite the round and score that it reads.
    PayPrize(ResultIn(stored));  // an older one that he never claimed would be lost now
    stored.Set("endedRound", stored.Get("round"));
    stored.Set("endedScore", stored.Get("score"));
  }
  stored.Set("round", Round());
  stored.Set("score", 0);
  return stored;
}

std::string EventManager::GetNFDescriptionText() const { return Translated(kind_.description); }

std::string EventManager::GetMetricDescriptionText(bool) const { return Translated(kind_.metric); }

std::string EventManager::GetProgressDescriptionText(int progress) const {
  return Format(Translated(kind_.progressFormat), {Int2Comma(progress < 0 ? GetCurrentPlayerScore() : progress)});
}

std::string EventManager::GetTimeRemainingText(bool isForLabel) const {
  const Seconds left = (Round() + 1) * kind_.roundLength - PlayerTime();
  if (!isForLabel || left < kDay) return LongCountdown(left);
  // The cut drops the seconds: with 2 days, 5 hours, 10 minutes and 30 seconds left, "05:10:30"
  // becomes "05:10" behind "2d ".
  return std::to_string(left / kDay) + "d " + LongCountdown(left % kDay).substr(0, 5);
}

int EventManager::GetCurrentPlayerScore() const { return ScoreIn(Stored(), "score"); }

void EventManager::AddScore(int points) {
  // A sum below zero is stored as it is, but ScoreIn reads it as 0, and the next points count from
  // there.
  Stored().Set("score", GetCurrentPlayerScore() + points);
  SavePlayersSoon();
}

std::vector<Standing> EventManager::Standings() const { return StandingsOf(Round(), GetCurrentPlayerScore()); }

std::vector<Standing> EventManager::StandingsOf(int64_t round, int playersScore) const {
  std::vector<Standing> standings;
  // The seed depends on the round and the event alone, so each call draws the same rivals.
  // ResultIn relies on this to rebuild the standings of an ended round from two stored numbers.
  std::minstd_rand random(static_cast<uint32_t>(round + kind_.mostPoints));
  for (int i = 0; i < kOthers; ++i) {
    // The ceiling falls evenly with i: 900 points give 900 for the first rival and 15 for the
    // last. With the mountain's 15 points the last three would come to 0 without the lower limit.
    const int most = std::max(1, kind_.mostPoints * (kOthers - i) / kOthers);
    // Up to a quarter of the ceiling is taken off, so a ceiling of 900 gives 675 to 900. Braces
    // evaluate from left to right, so the name is drawn before the score.
    standings.push_back(
        {0, kNames[random() % std::size(kNames)], static_cast<int>(most - random() % (most / 4 + 1)), false});
  }
  // A player without a score is left out, and so PlayerIn finds nobody, GetRankText returns an
  // empty text and PayPrize pays nothing.
  if (playersScore > 0) standings.push_back({0, PLAYER_MGR->GetCurrentPlayerName(), playersScore, true});
  // The player was added last, and a stable sort keeps that order among equals, so he stands
  // behind rivals with the same score. Ranks are places in the list, so ties share none.
  std::stable_sort(
      standings.begin(), standings.end(), [](const Standing& a, const Standing& b) { return a.score > b.score; });
  for (size_t i = 0; i < standings.size(); ++i) standings[i].rank = static_cast<int>(i) + 1;
  return standings;
}

std::string EventManager::GetRankText() const {
  const std::optional<Standing> player = PlayerIn(Standings());
  return player ? "#" + std::to_string(player->rank) : "";
}

const std::vector<EventPrize>& EventManager::Prizes() const { return kPrizes; }

std::optional<Standing> EventManager::Result() const { return ResultIn(Stored()); }

// Takes the record as an argument because Stored calls it while the old round number is still in
// place; calling Stored from here would then recurse without end.
std::optional<Standing> EventManager::ResultIn(const Record& stored) const {
  return PlayerIn(StandingsOf(WholeNumber(stored, "endedRound"), ScoreIn(stored, "endedScore")));
}

void EventManager::ClaimPrize() {
  const OneWrite write;
  // The prize is paid before the score is cleared, since the rank is worked out from that score.
  PayPrize(Result());
  Stored().Set("endedScore", {});
}

std::string EventManager::LevelName(int number) const {
  if (number < 1 || number > kLevelsOfRound) throw Error(Format("%s has no level %d", {kind_.name, number}));
  std::vector<std::string> names;
  for (const Value& spot : FindGlobal("SideLevels.1").AsRecord().List()) {
    const Value name = spot["definitionName"];
    const bool isOfThisEvent = GlobalRecord("LevelDefs").Get(name)["resource"] == kind_.levelScreen;
    if (isOfThisEvent && !spot["alias"]) names.push_back(name.String());
  }
  if (names.empty()) throw Error(std::string("there are no levels for ") + kind_.name);
  // Each round takes the next five names and wraps around at the end: with 12 names, level 3 of
  // round 2 has index 12 % 12 = 0, the first name again.
  return names[static_cast<size_t>(Round() * kLevelsOfRound + number - 1) % names.size()];
}

void EventManager::PlayEventGame(int number) const { FindGlobal("StartLevel").Call({LevelName(number)}); }

// The event's name is the stem of its dialogs as well as its section in the record: "LabEvent"
// opens "LabEventIntroDialog".
void EventManager::ShowEventDialog() const { ShowDialog(std::string(kind_.name) + "IntroDialog"); }
void EventManager::ShowPrizeDialog(bool) const { ShowDialog(std::string(kind_.name) + "PrizeDialog"); }
void EventManager::ShowLeaderboardDialog(bool) const { ShowDialog(std::string(kind_.name) + "LeaderboardDialog"); }

void EventManager::LogIn() const { SignIn(); }

// Shared by the three publishers below, and defined above them because the objects of a file are
// initialized in the order in which they stand.
static const std::vector<PublishMethods<EventManager>::Row> methods = {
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
    {"LevelName", &EventManager::LevelName},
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

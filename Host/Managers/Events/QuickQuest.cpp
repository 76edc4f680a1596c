#include "Host/Managers/Events/QuickQuest.h"

#include <algorithm>
#include <cmath>
#include <numeric>
#include <random>

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Table.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/RemainingTime.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Managers/Player/ToShow.h"

namespace {

constexpr Seconds kTimeForQuest = 20 * 60 * 60;  // who plays at the same hour finds a new one each day
constexpr int kFirstLevel = 21;
constexpr size_t kLevels = 3;

CardRecord Stored() { return ThePlayer().Section("QuickQuest"); }

// Won levels, those that lack a star first, each with the star that he is to win there.
Value DrawLevels() {
  const Player player = ThePlayer();
  std::vector<int> numbers(static_cast<size_t>(player.ReachedLevel() - 1));
  std::iota(numbers.begin(), numbers.end(), 1);
  // Not the game's generator: looking at a quest must not change the game's chances.
  std::ranges::shuffle(numbers, std::minstd_rand(static_cast<uint32_t>(DeviceTime())));
  std::ranges::stable_partition(numbers, [&](int number) { return player.StarsOfLevel(number) < 3; });
  numbers.resize(kLevels);
  std::ranges::sort(numbers);
  const Value levels = new Record;
  for (const int number : numbers) {
    levels.AsRecord().Append(
        Table{{"number", number}, {"star", std::min(3, player.StarsOfLevel(number) + 1)}, {"isWon", false}});
  }
  return levels;
}

// Once for all that happens until then.
void ShowOnMap(int gold = 0) {
  if (gold > 0) MarkShown("QuickQuest");
  if (!NextToShow("QuickQuest")) ShowLater("QuickQuest", true, gold);
}

// The place of the level that still lacks its star in the present quest, -1 for none.
int IndexOf(LevelSpot spot) {
  if (spot.sideLand) return -1;
  const std::vector<QuickQuest::Level> levels = QuickQuest::Levels();
  const auto level = std::ranges::find(levels, spot.number, &QuickQuest::Level::number);
  return level == levels.end() || level->isWon ? -1 : static_cast<int>(level - levels.begin());
}

}  // namespace

// None either when the player's card is damaged, or from a time with more lands.
std::vector<QuickQuest::Level> QuickQuest::Levels() {
  const Value stored = Stored().Get("levels");
  if (!stored.IsRecord()) return {};
  std::vector<Level> levels;
  for (const Value& level : stored.AsRecord().List()) {
    const int number = CountIn(level, "number");
    if (number < 1 || number > LastLevelOfLand(TotalLands())) return {};
    levels.push_back({number, CountIn(level, "star", 3), static_cast<bool>(level["isWon"])});
  }
  return levels;
}

bool QuickQuest::IsOn() { return TimeLeft() > 0 && !Levels().empty(); }

bool QuickQuest::IsComplete() {
  const std::vector<Level> levels = Levels();
  return !levels.empty() && std::ranges::all_of(levels, &Level::isWon);
}

Seconds QuickQuest::TimeLeft() {
  return RemainingTime(Stored(), Stored().Number("endsAt") - kTimeForQuest, kTimeForQuest);
}

const std::vector<Goods>& QuickQuest::Prizes() {
  static const std::vector<Goods> prizes = {{"Gold", 10}};
  return prizes;
}

// One that was won stays until the map has told of it.
bool QuickQuest::Renew() {
  if (IsOn() || (IsComplete() && NextToShow("QuickQuest")) || ThePlayer().ReachedLevel() < kFirstLevel) return false;
  Stored().Set("levels", DrawLevels());
  Stored().Set("endsAt", DeviceTime() + kTimeForQuest);
  SetLevelToShow(-1);
  ShowOnMap();
  return true;
}

int QuickQuest::StarToWin(LevelSpot spot) {
  const int index = IsOn() ? IndexOf(spot) : -1;
  return index < 0 ? 0 : Levels()[index].star;
}

// Also of one that is over: only the map brings the next, so the game began before.
void QuickQuest::CountGame(LevelSpot spot, int stars) {
  const int index = IndexOf(spot);
  if (index < 0 || stars < Levels()[index].star) return;
  Stored().Section("levels").Section(index + 1).Set("isWon", true);
  SetLevelToShow(index);
  if (!IsComplete()) return ShowOnMap();
  Trade({.gives = Prizes()});
  ShowOnMap(Prizes()[0].amount);
}

int QuickQuest::LevelToShow() { return static_cast<int>(Stored().Number("animationIn")); }
void QuickQuest::SetLevelToShow(int index) { Stored().Set("animationIn", index); }

std::string QuickQuest::GetImagePath(bool isWon, double scale) {
  return std::string(isWon ? "Quest_Cup_Won_" : "Quest_Cup_") + std::to_string(std::lround(scale * 100)) + ".png";
}

// By place, counted from 0.
template <class Row>
static Row RowAt(const std::vector<Row>& rows, int index) {
  if (index < 0 || index >= std::ssize(rows)) throw Error("a quick quest has no row " + std::to_string(index));
  return rows[index];
}

static const Publish publishing(
    "QQ_MGR",
    {
        {"IsComplete", QuickQuest::IsComplete},
        {"ResetIfAppropriate", QuickQuest::Renew},
        {"GetNumLevelsTotal", [] { return QuickQuest::Levels().size(); }},
        {"GetLevelNumberAsStringForIndex",
         [](int index) { return std::to_string(RowAt(QuickQuest::Levels(), index).number); }},
        {"IsLevelCompleteForIndex", [](int index) { return RowAt(QuickQuest::Levels(), index).isWon; }},
        {"GetAnimationInIndex", QuickQuest::LevelToShow},
        {"SetAnimationInIndex", QuickQuest::SetLevelToShow},
        {"GetTimeRemainingAsString", [] { return LongCountdown(QuickQuest::TimeLeft()); }},
        {"GetNumRewardsToDisplay", [] { return QuickQuest::Prizes().size(); }},
        {"GetRewardNameForIndex", [](int index) { return RowAt(QuickQuest::Prizes(), index).thing; }},
        {"GetRewardAmountAsStringForIndex",
         [](int index) { return std::to_string(RowAt(QuickQuest::Prizes(), index).amount); }},
        {"GetImagePath", QuickQuest::GetImagePath},
        {"ShouldCurrentLevelShowIcon", [] { return QuickQuest::StarToWin(CurrentLevel()) > 0; }},
        {"GetCurrentLevelStarToWin", [] { return QuickQuest::StarToWin(CurrentLevel()); }},
    });

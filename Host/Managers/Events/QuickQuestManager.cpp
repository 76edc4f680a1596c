/*
 * Draws a quest of three won levels, each with a star to win, and pays a prize when all are done.
 * ResetIfAppropriate writes levels and end time to the player's card, and StarToWin tells what a
 * level still asks for. OnLevelWon marks levels as won, queues the showing on the map and pays
 * after the last. Each read goes through a check of the stored list, so a damaged one counts as no
 * quest.
 */
#include "Host/Managers/Events/QuickQuestManager.h"

#include <algorithm>
#include <cmath>
#include <numeric>
#include <random>

#include "Host/Core/Error.h"
#include "Host/Core/PublishMethods.h"
#include "Host/Core/Table.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Player/Trade.h"

namespace {

constexpr Seconds kTimeForQuest = kDay;
constexpr int kFirstLevel = 21;
constexpr size_t kLevels = 3;

struct Reward {
  const char* name;
  int amount;
};
constexpr Reward kRewards[] = {{"Gold", 10}};

// Throws for an index outside the table instead of reading past it.
const Reward& RewardAt(int index) {
  if (index < 0 || index >= static_cast<int>(std::size(kRewards))) {
    throw Error("a quick quest has no reward " + std::to_string(index));
  }
  return kRewards[index];
}

QuickQuestManager quickQuestManager;

Record& Stored() { return ThePlayer().Section("QuickQuest"); }

// Won levels, those that lack a star first, each with the star that he is to win there.
Value DrawLevels(const Player& player) {
  // The levels from 1 to the one before the reached level. The caller makes sure of kFirstLevel,
  // so there are at least 20 numbers and the cut to kLevels below only shortens the list.
  std::vector<int> numbers(static_cast<size_t>(player.ReachedLevel() - 1));
  std::iota(numbers.begin(), numbers.end(), 1);
  // Not the game's generator: looking at a quest must not change the game's chances.
  std::ranges::shuffle(numbers, std::minstd_rand(static_cast<uint32_t>(PlayerTime())));
  // Stable, so both parts keep their shuffled order. If only levels 7 and 12 lack a star, both are
  // taken, and a random one with three stars fills the third place.
  std::ranges::stable_partition(numbers, [&](int number) { return player.StarsOfLevel(number) < 3; });
  numbers.resize(kLevels);
  // Sorted only after the cut; sorting earlier would always pick the lowest levels.
  std::sort(numbers.begin(), numbers.end());
  const Value levels = new Record;
  for (int number : numbers) {
    // One star more than he has: 1 asks for 2. A level that already has three asks for 3 again.
    levels.AsRecord().Append(
        Table{{"number", number}, {"star", std::min(3, player.StarsOfLevel(number) + 1)}, {"isWon", false}});
  }
  return levels;
}

bool IsLevelOnMap(const Value& level) {
  // Anything but a record becomes level 0, which is rejected below.
  const int64_t number = level.IsRecord() ? WholeNumber(level.AsRecord(), "number") : 0;
  return number >= 1 && number <= LastLevelOfLand(TotalLands());
}

// Not before the first quest, nor when the player's card is damaged or from a time with more lands.
bool IsListOfLevels(const Value& levels) {
  return levels.IsRecord() && std::ranges::all_of(levels.AsRecord().List(), IsLevelOnMap);
}

void ShowOnMap() {
  // One showing is enough for several changes, so nothing is added while one still waits.
  if (!NextToShow("QuickQuest")) ShowLater("QuickQuest", true);
}

}  // namespace

QuickQuestManager* QQ_MGR = &quickQuestManager;

bool QuickQuestManager::IsOn() const {
  // A completed quest still counts as on until its time is over, so the next can't start early.
  return GetNumLevelsTotal() > 0 && WholeNumber(Stored(), "endsAt") > PlayerTime();
}

const Record& QuickQuestManager::LevelAt(int index) const {
  // Indexes count from 0 but the stored list from 1. The count is tested first, so a list that
  // failed its check is never indexed.
  const Value level = GetNumLevelsTotal() > 0 ? Stored().Get("levels")[index + 1] : Value();
  if (!level.IsRecord()) throw Error("the quick quest has no level " + std::to_string(index));
  return level.AsRecord();
}

int QuickQuestManager::IndexOf(int level) const {
  for (int i = 0; i < GetNumLevelsTotal(); ++i) {
    if (WholeNumber(LevelAt(i), "number") == level) return i;
  }
  return -1;
}

int QuickQuestManager::GetNumLevelsTotal() const {
  const Value levels = Stored().Get("levels");
  // A single bad level makes the whole list count as empty.
  return IsListOfLevels(levels) ? static_cast<int>(levels.AsRecord().Length()) : 0;
}

bool QuickQuestManager::IsComplete() const {
  for (int i = 0; i < GetNumLevelsTotal(); ++i) {
    if (!IsLevelCompleteForIndex(i)) return false;
  }
  // With no levels the loop finds nothing unfinished, yet that is not a completed quest.
  return GetNumLevelsTotal() > 0;
}

std::string QuickQuestManager::GetLevelNumberAsStringForIndex(int index) const {
  return ToText(LevelAt(index).Get("number"));
}

bool QuickQuestManager::IsLevelCompleteForIndex(int index) const {
  return static_cast<bool>(LevelAt(index).Get("isWon"));
}

int QuickQuestManager::GetAnimationInIndex() const { return static_cast<int>(WholeNumber(Stored(), "animationIn")); }

void QuickQuestManager::SetAnimationInIndex(int index) {
  Stored().Set("animationIn", index);
  SavePlayersSoon();
}

std::string QuickQuestManager::GetTimeRemainingAsString() const {
  return LongCountdown(WholeNumber(Stored(), "endsAt") - PlayerTime());
}

bool QuickQuestManager::ResetIfAppropriate() {
  // An unfinished quest whose time is over is replaced too. The level test also guards DrawLevels,
  // which needs enough won levels.
  if (IsOn() || ThePlayer().ReachedLevel() < kFirstLevel) return false;
  Stored().Set("levels", DrawLevels(ThePlayer()));
  Stored().Set("endsAt", PlayerTime() + kTimeForQuest);
  // -1 means that no win is waiting to be shown; an index from the old quest would point into the
  // new list.
  SetAnimationInIndex(-1);
  ShowOnMap();
  return true;
}

int QuickQuestManager::GetNumRewardsToDisplay() const { return std::size(kRewards); }
std::string QuickQuestManager::GetRewardNameForIndex(int index) const { return RewardAt(index).name; }
std::string QuickQuestManager::GetRewardAmountAsStringForIndex(int index) const {
  return std::to_string(RewardAt(index).amount);
}

std::string QuickQuestManager::GetImagePath(bool completed, double scale) const {
  // The scale becomes a whole percentage: 1.5 gives Quest_Cup_150.png.
  return std::string(completed ? "Quest_Cup_Won_" : "Quest_Cup_") + std::to_string(std::lround(scale * 100)) + ".png";
}

int QuickQuestManager::StarToWin(int level) const {
  const int index = IsOn() ? IndexOf(level) : -1;
  // 0 covers three cases: no quest running, a level outside it, and a level already won.
  return index < 0 || IsLevelCompleteForIndex(index) ? 0 : static_cast<int>(WholeNumber(LevelAt(index), "star"));
}

int QuickQuestManager::GetCurrentLevelStarToWin() const { return StarToWin(ThePlayer().CurrentLevel()); }

void QuickQuestManager::OnLevelWon(int level, int stars) {
  // A won level asks for 0 stars, so playing it again ends here and the prize can't be paid twice.
  if (StarToWin(level) == 0 || stars < StarToWin(level)) return;
  const int index = IndexOf(level);
  // Written before IsComplete is asked, so that the last level counts towards completion.
  Stored().Get("levels")[index + 1].Set("isWon", true);
  SetAnimationInIndex(index);
  ShowOnMap();
  if (!IsComplete()) return;
  const OneWrite write;
  for (const Reward& reward : kRewards) Trade({.gives = {{reward.name, reward.amount}}});
}

static const PublishMethods<QuickQuestManager> publishing(
    "QQ_MGR", QQ_MGR,
    {
        {"IsComplete", &QuickQuestManager::IsComplete},
        {"GetNumLevelsTotal", &QuickQuestManager::GetNumLevelsTotal},
        {"GetLevelNumberAsStringForIndex", &QuickQuestManager::GetLevelNumberAsStringForIndex},
        {"IsLevelCompleteForIndex", &QuickQuestManager::IsLevelCompleteForIndex},
        {"GetAnimationInIndex", &QuickQuestManager::GetAnimationInIndex},
        {"SetAnimationInIndex", &QuickQuestManager::SetAnimationInIndex},
        {"GetTimeRemainingAsString", &QuickQuestManager::GetTimeRemainingAsString},
        {"ResetIfAppropriate", &QuickQuestManager::ResetIfAppropriate},
        {"GetNumRewardsToDisplay", &QuickQuestManager::GetNumRewardsToDisplay},
        {"GetRewardNameForIndex", &QuickQuestManager::GetRewardNameForIndex},
        {"GetRewardAmountAsStringForIndex", &QuickQuestManager::GetRewardAmountAsStringForIndex},
        {"GetImagePath", &QuickQuestManager::GetImagePath},
        {"ShouldCurrentLevelShowIcon", &QuickQuestManager::ShouldCurrentLevelShowIcon},
        {"GetCurrentLevelStarToWin", &QuickQuestManager::GetCurrentLevelStarToWin},
        {"OnLevelWon", &QuickQuestManager::OnLevelWon},
    });

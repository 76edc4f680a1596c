/*
 * Gives the player a day to win a few levels he has already reached with a set number of stars,
 * and pays gold when the last of them is won. The quest lives in the "QuickQuest" section of his
 * card, and nearly all methods reach it through Stored(), which draws a new one whenever the list
 * of levels is missing or unusable. ResetIfAppropriate() therefore only clears the list of a quest
 * that is over. OnLevelWon() marks the levels, sets the index for the animation and pays.
 */
#include "Host/Managers/QuickQuestManager.h"

#include <algorithm>
#include <cmath>
#include <random>

#include "Host/Core/Error.h"
#include "Host/Core/PublishMethods.h"
#include "Host/Core/Table.h"
#include "Host/Managers/PlayerManager.h"
#include "Host/Managers/TimeText.h"
#include "Host/Managers/Trade.h"

namespace {

constexpr Seconds kTimeForQuest = kDay;
// An upper limit: a player who has reached only level 2 gets a quest of two.
constexpr int kLevels = 3;

struct Reward {
  const char* name;
  int amount;
};
constexpr Reward kRewards[] = {{"Gold", 10}};

// The index comes from callers by name as well, so it is checked before it is used on the bare
// array.
const Reward& RewardAt(int index) {
  if (index < 0 || index >= static_cast<int>(std::size(kRewards))) {
    throw Error("a quick quest has no reward " + std::to_string(index));
  }
  return kRewards[index];
}

QuickQuestManager quickQuestManager;

Player& CurrentPlayer() { return *PLAYER_MGR->GetCurrentPlayer(1); }

// Levels that the player has reached, each once, with the star that he is to win there.
Value DrawLevels(const Player& player) {
  const int reached = player.ReachedLevel();
  // Not the game's generator: looking at a quest must not change the game's chances.
  std::minstd_rand random(static_cast<uint32_t>(PlayerTime()));
  // Draws until there are enough different numbers. The bound by `reached` is what lets this end,
  // since no more than that many exist, and it also keeps a `reached` of 0 away from the modulo.
  std::vector<int> numbers;
  while (static_cast<int>(numbers.size()) < std::min(kLevels, reached)) {
    const int number = 1 + static_cast<int>(random() % static_cast<unsigned>(reached));
    if (std::find(numbers.begin(), numbers.end(), number) == numbers.end()) numbers.push_back(number);
  }
  // The order is fixed here for good: the index of a level, which the animation also uses, is its
  // place in this list.
  std::sort(numbers.begin(), numbers.end());
  const Value levels = new Record;
  // The star is one more than he has now, at most 3: a level with 1 star asks for 2, a level with
  // 3 asks for 3 again. It is not raised later if he improves the level elsewhere in the meantime.
  for (int number : numbers) {
    levels.AsRecord().Append(
        Table{{"number", number}, {"star", std::min(3, player.StarsOfLevel(number) + 1)}, {"isWon", false}});
  }
  return levels;
}

// Not when the player's card is damaged, or the old quest is over.
bool IsListOfLevels(const Value& levels) {
  // An empty list is refused too, so that Stored() draws anew instead of keeping a quest without
  // levels.
  if (!levels.IsRecord()) return false;
  const std::vector<Value>& list = levels.AsRecord().List();
  return !list.empty() && std::all_of(list.begin(), list.end(), [](const Value& level) { return level.IsRecord(); });
}

}  // namespace

QuickQuestManager* QQ_MGR = &quickQuestManager;

// Even a plain question may write here: the first call after a reset draws the levels, starts the
// day and saves. All three values are set together, so a new quest never keeps the end or the
// animation of the old one.
Record& QuickQuestManager::Stored() const {
  Record& quest = CurrentPlayer().Section("QuickQuest");
  if (!IsListOfLevels(quest.Get("levels"))) {
    quest.Set("levels", DrawLevels(CurrentPlayer()));
    quest.Set("endsAt", PlayerTime() + kTimeForQuest);
    // No level waits to be animated.
    quest.Set("animationIn", -1);
    SavePlayersSoon();
  }
  return quest;
}

// Callers count from 0, the stored list from 1. An index outside the list finds no record and
// throws.
const Record& QuickQuestManager::LevelAt(int index) const {
  const Value level = Stored().Get("levels")[index + 1];
  if (!level.IsRecord()) throw Error("the quick quest has no level " + std::to_string(index));
  return level.AsRecord();
}

// Answers -1 for a level that is not in the quest, which callers must test before they pass it to
// LevelAt().
int QuickQuestManager::IndexOf(int level) const {
  for (int i = 0; i < GetNumLevelsTotal(); ++i) {
    if (WholeNumber(LevelAt(i), "number") == level) return i;
  }
  return -1;
}

int QuickQuestManager::GetNumLevelsTotal() const {
  return static_cast<int>(Stored().Get("levels").AsRecord().Length());
}

bool QuickQuestManager::IsComplete() const {
  for (int i = 0; i < GetNumLevelsTotal(); ++i) {
    if (!IsLevelCompleteForIndex(i)) return false;
  }
  return true;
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

// True only when a quest was dropped. A second call at once answers false, because Stored() has by
// then drawn a new quest that ends in a day.
bool QuickQuestManager::ResetIfAppropriate() {
  if (WholeNumber(Stored(), "endsAt") > PlayerTime()) return false;
  Stored().Set("levels", {});
  SavePlayersSoon();
  return true;
}

int QuickQuestManager::GetNumRewardsToDisplay() const { return std::size(kRewards); }
std::string QuickQuestManager::GetRewardNameForIndex(int index) const { return RewardAt(index).name; }
std::string QuickQuestManager::GetRewardAmountAsStringForIndex(int index) const {
  return std::to_string(RewardAt(index).amount);
}

// The scale becomes a whole percentage: 0.5 gives "Quest_Cup_50.png", and 1 for a completed quest
// gives "Quest_Cup_Won_100.png".
std::string QuickQuestManager::GetImagePath(bool completed, double scale) const {
  return std::string(completed ? "Quest_Cup_Won_" : "Quest_Cup_") + std::to_string(std::lround(scale * 100)) + ".png";
}

bool QuickQuestManager::ShouldCurrentLevelShowIcon() const {
  const int index = IndexOf(CurrentPlayer().CurrentLevel());
  return index >= 0 && !IsLevelCompleteForIndex(index);
}

// 0 when the current level is not in the quest. A level that is already won still answers its
// star, unlike the icon, which then goes away.
int QuickQuestManager::GetCurrentLevelStarToWin() const {
  const int index = IndexOf(CurrentPlayer().CurrentLevel());
  return index < 0 ? 0 : static_cast<int>(WholeNumber(LevelAt(index), "star"));
}

// A level that is won already is turned away here, so replaying it after the quest is complete
// cannot pay the reward again.
void QuickQuestManager::OnLevelWon(int level, int stars) {
  const int index = IndexOf(level);
  if (index < 0 || IsLevelCompleteForIndex(index) || stars < WholeNumber(LevelAt(index), "star")) return;
  // A quest that has run out but was not reset yet still has its list, and wins no longer count
  // for it.
  if (WholeNumber(Stored(), "endsAt") <= PlayerTime()) return;
  // The mark must be set before IsComplete() is asked, or the last level would never complete the
  // quest.
  Stored().Get("levels")[index + 1].Set("isWon", true);
  SetAnimationInIndex(index);
  if (!IsComplete()) return;
  // Holds the writes of all rewards together, however many `kRewards` lists.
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

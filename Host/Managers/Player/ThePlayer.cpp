#include "Host/Managers/Player/ThePlayer.h"

#include <algorithm>

#include "Host/Core/Globals.h"
#include "Host/Core/Table.h"
#include "Host/Managers/Lands/LandSizes.h"

namespace {

constexpr int64_t kMostOwned = 2'000'000'000;
constexpr int kFirstGold = 50;
constexpr int kGoldForStars[] = {1, 3, 5};

std::string SeenFlag(std::string_view category, std::string_view key) {
  return std::string(category) + "." + std::string(key) + ".shown";
}

// On the card: 408 for a level of the main path, "35.13" for a side level.
Value KeyOf(LevelSpot spot) {
  return spot.sideLand ? Value(std::to_string(spot.sideLand) + "." + std::to_string(spot.number)) : Value(spot.number);
}

}  // namespace

Record& Player::Section(std::string_view name) const {
  if (!record_->Get(name).IsRecord()) record_->Set(name, new Record);
  return record_->Get(name).AsRecord();
}

int Player::Owned(std::string_view thing) const {
  if (thing == "Gold" && !Section("Possessions").Get(thing)) return kFirstGold;
  return static_cast<int>(std::clamp<int64_t>(WholeNumber(Section("Possessions"), thing), 0, kMostOwned));
}

int Player::LevelsWonInARow() const {
  const int last = LastLevelOfLand(TotalLands());
  int won = 0;
  while (won < last && StarsOfLevel(won + 1) > 0) ++won;
  return won;
}

// A card from before there were gates has passed those that its won levels lie behind.
int Player::OpenLand() const {
  const int passed = static_cast<int>(std::clamp<int64_t>(WholeNumber(*record_, "OpenLand"), 1, TotalLands()));
  if (StarsOfLevel(LastLevelOfLand(passed) + 1) == 0) return passed;  // spares the walk over all levels
  return std::max(passed, LandOfLevel(LevelsWonInARow()));
}

int Player::ReachedLevel() const {
  const int won = LevelsWonInARow();
  const bool isAtLandsEnd = won == LastLevelOfLand(LandOfLevel(won));
  return isAtLandsEnd && OpenLand() == LandOfLevel(won) ? won : won + 1;
}

int Player::StarsOfLevel(int level) const { return ResultOf({level}).stars; }

LevelResult Player::ResultOf(LevelSpot spot) const {
  const Value result = Section("LevelResults").Get(KeyOf(spot));
  if (!result.IsRecord()) return {};
  const auto number = [&](const char* key, int64_t most) {
    return static_cast<int>(std::clamp<int64_t>(WholeNumber(result.AsRecord(), key), 0, most));
  };
  return {number("stars", 3), number("score", kMostOwned)};
}

void Player::KeepResult(LevelSpot spot, LevelResult result) {
  const LevelResult best = ResultOf(spot);
  const int stars = std::max(best.stars, result.stars), score = std::max(best.score, result.score);
  Section("LevelResults").Set(KeyOf(spot), Table{{"stars", stars}, {"score", score}});
  SavePlayersSoon();
}

void Player::EnterLevel(LevelSpot spot) {
  currentLevel_ = spot.sideLand ? 0 : spot.number;
  isPlayingVadILevel_ = spot.Kind() == GameKind::Mountain;
}

bool Player::HasSeen(std::string_view category, std::string_view key) const {
  return static_cast<bool>(Section("Options").Get(SeenFlag(category, key)));
}

void Player::SetSeen(std::string_view category, std::string_view key, bool seen) {
  Section("Options").Set(SeenFlag(category, key), seen ? Value(true) : Value());
  SavePlayersSoon();
}

int Player::GetGoldForStarAward(int star, int) const { return star >= 1 && star <= 3 ? kGoldForStars[star - 1] : 0; }

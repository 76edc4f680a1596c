/*
 * Answers from the record in slot 1 of the current players what the player owns, has won and may
 * play. ThePlayer() makes a new handle at each call, so a change of the slot shows at the next
 * one. How far he has come is worked out from the stars kept for each level together with the
 * number of the last gate. The level being played is not on the card but in a variable here.
 * Scripts reach some of this through the published names.
 */
#include "Host/Managers/Player/ThePlayer.h"

#include <unicode/uchar.h>
#include <unicode/unistr.h>

#include <algorithm>

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Table.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Screen/Showing.h"

namespace {

constexpr int kFirstGold = 50;
constexpr std::string_view kShown = ".shown";

LevelSpot currentLevel;

Record& Players() { return GlobalRecord("Players"); }
Record& CurrentPlayers() { return Players().Get("current").AsRecord(); }

std::string SeenFlag(std::string_view category, std::string_view key) {
  return std::string(category) + "." + std::string(key) + std::string(kShown);
}

// On the card: 408 for a level of the main path, "35.13" for a side level.
Value KeyOf(LevelSpot spot) {
  // A side level's key is text, since as numbers 35.1 and 35.10 would be the same key.
  return spot.sideLand ? Value(std::to_string(spot.sideLand) + "." + std::to_string(spot.number)) : Value(spot.number);
}

// Without the blanks and invisible characters at its ends; "" when it has nothing else.
std::string WithoutEmptyEnds(std::string_view name) {
  const icu::UnicodeString text = icu::UnicodeString::fromUTF8({name.data(), int32_t(name.size())});
  const auto isSeen = [&text](int place) {
    const UChar32 character = text.char32At(place);
    return !u_isUWhiteSpace(character) && !u_hasBinaryProperty(character, UCHAR_DEFAULT_IGNORABLE_CODE_POINT);
  };
  // Both ends move by whole characters: char32At finds the full code point even from its second
  // half, and moveIndex32 steps over both halves, so no surrogate pair is cut.
  int first = 0, end = text.length();
  while (first < end && !isSeen(first)) first = text.moveIndex32(first, 1);
  while (end > first && !isSeen(end - 1)) end = text.moveIndex32(end, -1);
  std::string trimmed;
  return text.tempSubStringBetween(first, end).toUTF8String(trimmed);
}

}  // namespace

Player ThePlayer() { return Player(CurrentPlayers().Get(1)); }

std::string Player::Name() const {
  const Value name = Get("Name");
  return name.IsText() ? name.String() : Translated(kDefaultName);
}

void Player::SetName(std::string_view name) const {
  const std::string trimmed = WithoutEmptyEnds(name);
  if (!trimmed.empty() && trimmed != Name()) Set("Name", trimmed);  // the default one stays that in every language
}

int Player::Owned(std::string_view thing) const {
  const CardRecord possessions = Section("Possessions");
  // Without an entry for gold he has 50, so a first gift of 10 is added to 50 and not to 0.
  return thing == "Gold" && !possessions.Get(thing) ? kFirstGold : possessions.Count(thing);
}

int Player::LevelsWonInARow() const {
  const int last = LastLevelOfLand(TotalLands());
  // Stops at the first level without a star: with stars on 1, 2 and 4 it gives 2.
  int won = 0;
  while (won < last && StarsOfLevel(won + 1) > 0) ++won;
  return won;
}

// A card from before there were gates has passed those that its won levels lie behind.
int Player::OpenLand() const {
  const int passed = std::max(1, Count("OpenLand", TotalLands()));
  if (StarsOfLevel(LastLevelOfLand(passed) + 1) == 0) return passed;  // spares the walk over all levels
  // A star on the level after the land's last one shows that the stored gate is behind the
  // results, so the land follows from the unbroken run. A gap in that run can make it shorter than
  // the stored gate says, and max then keeps the gate.
  return std::max(passed, LandOfLevel(LevelsWonInARow()));
}

int Player::ReachedLevel() const {
  const int won = LevelsWonInARow();
  // Winning a land's last level is not enough to go on. If that were level 15, he would stay at 15
  // while OpenLand() is still that land, and reach 16 once its gate is passed.
  const bool isAtLandsEnd = won == LastLevelOfLand(LandOfLevel(won));
  return isAtLandsEnd && OpenLand() == LandOfLevel(won) ? won : won + 1;
}

LevelResult Player::ResultOf(LevelSpot spot) const {
  const Value result = Section("LevelResults").Get(KeyOf(spot));
  return {CountIn(result, "stars", 3), CountIn(result, "score")};
}

void Player::KeepResult(LevelSpot spot, LevelResult result) const {
  const LevelResult best = ResultOf(spot);
  // Stars and score are compared apart: 3 stars with 100 points, then 1 star with 200, are kept as
  // 3 stars and 200.
  const int stars = std::max(best.stars, result.stars), score = std::max(best.score, result.score);
  Section("LevelResults").Set(KeyOf(spot), Table{{"stars", stars}, {"score", score}});
}

bool HasSeen(std::string_view category, std::string_view key) {
  return static_cast<bool>(ThePlayer().Section("Options").Get(SeenFlag(category, key)));
}

void SetSeen(std::string_view category, std::string_view key, bool seen) {
  ThePlayer().Section("Options").Set(SeenFlag(category, key), seen ? Value(true) : Value());
}

void ForgetAllSeen() {
  const CardRecord options = ThePlayer().Section("Options");
  for (const Record::Entry& option : options.Entries()) {
    // Other options share this section, such as the switch of the hint ring, so only keys with the
    // ending of SeenFlag are cleared.
    if (ToText(option.key).ends_with(kShown)) options.Set(option.key, {});
  }
}

LevelSpot CurrentLevel() { return currentLevel; }
void EnterLevel(LevelSpot spot) { currentLevel = spot; }

void SetCurrentPlayerByPlayerIndex(int index, int slot) {
  const Value player = Players().Get(index);
  // Thrown before the slot is touched, so a wrong index leaves the current player in place.
  if (!player) throw Error("there is no player with the index " + std::to_string(index));
  CurrentPlayers().Set(slot, player);
}

bool SetCurrentPlayerFromGuid(Value guid, int slot) {
  const auto takes = [&](const Value& player) {
    if (!player.IsRecord() || player["guid"] != guid) return false;
    CurrentPlayers().Set(slot, player);
    return true;
  };
  // Local players are searched before the remote ones and win if both have the id.
  for (int index = 1; index <= kPlayers; ++index) {
    if (takes(Players().Get(index))) return true;
  }
  const std::vector<Record::Entry> others = Players().Get("remote").AsRecord().Entries();
  return std::ranges::any_of(others, takes, &Record::Entry::value);
}

static const Publish publishing{
    {"PLAYER_MGR.GetCurrentPlayer", [](int slot) { return Value(CurrentPlayers().Get(slot)); }},
    {"PLAYER_MGR.GetCurrentPlayerName", [] { return ThePlayer().Name(); }},
    {"PLAYER_MGR.GetDefaultPlayerName", [] { return kDefaultName; }},
    {"PLAYER_MGR.SetCurrentPlayerByPlayerIndex", SetCurrentPlayerByPlayerIndex},
    {"SetCurrentPlayerFromGuid", SetCurrentPlayerFromGuid},
    {"HasSeen", [](std::string category, std::string key) { return HasSeen(category, key); }},
    {"SetSeen", [](std::string category, std::string key, bool seen) { SetSeen(category, key, seen); }},
};

/*
 * Looks up tricks and boosts in one fixed table and derives from it when they unlock, which boost
 * is free at a level and what a lesson gives. Unlocking goes through IsOpen, so it follows the
 * player's progress and is not stored. Gifts are remembered as trades that happen once.
 */
#include "Host/Managers/Road/Powerups.h"

#include <algorithm>

#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Paths.h"

namespace {

struct Row {
  std::string_view name;
  int level;
  bool isBoost;
  bool hasLesson = true;  // the others are neither sold nor found
};
constexpr Row kPowerups[] = {
    {"Hammer", 7, false},
    {"Shifter", 14, false},
    {"SuperMatch", 22, false},
    {"SpinSaver", 9, true},
    {"StartBurst", 17, true},
    {"MultiplierBonus", 31, true},
    {"MakeWild", 7, false, false},
    {"GemSwipe", 7, false, false},
    {"MegaMatch", 7, false, false},
    {"WildSpin", 7, false, false},
    {"SpinNow", 7, false, false},
    {"LuckyWilds", 9, true, false},
    {"BetterBurst", 9, true, false},
    {"WildBoard", 9, true, false},
};

// Null for a name that is not in the table; the callers turn that into false or level 1.
const Row* FindRow(std::string_view name) {
  const auto row = std::ranges::find(kPowerups, name, &Row::name);
  return row == std::end(kPowerups) ? nullptr : row;
}

// The name of the gift, such as Lesson7Hammer. With an empty powerup it is Lesson7, the older
// form.
Once GiftOf(int level, const std::string& powerup) { return {"Lesson" + std::to_string(level) + powerup}; }

}  // namespace

bool IsPowerup(std::string_view thing) {
  const Row* const row = FindRow(thing);
  return row && row->hasLesson;
}

bool IsBoost(std::string_view thing) {
  const Row* const row = FindRow(thing);
  return row && row->isBoost;
}

int UnlockLevelOf(std::string_view powerup) {
  const Row* const row = FindRow(powerup);
  return row ? row->level : 1;
}

// The level must be open, not won: the Hammer comes as soon as level 7 can be played.
bool IsUnlocked(std::string_view powerup) { return IsOpen({UnlockLevelOf(powerup)}); }

std::vector<std::string> UnlockedPowerups() {
  std::vector<std::string> names;
  for (const Row& row : kPowerups) {
    if (row.hasLesson && IsUnlocked(row.name)) names.emplace_back(row.name);
  }
  return names;
}

std::optional<std::string> FreeBoostAt(LevelSpot spot) {
  const auto isTaughtThere = [&](const Row& row) { return row.isBoost && row.hasLesson && row.level == spot.number; };
  const auto row = std::ranges::find_if(kPowerups, isTaughtThere);
  // Side spots are numbered anew in each land, so without the test of sideLand the ninth one would
  // offer the SpinSaver of level 9.
  if (spot.sideLand || row == std::end(kPowerups) || ThePlayer().ResultOf(spot).stars > 0) return {};
  return std::string(row->name);
}

// Cards of earlier versions say only at which level there was a gift.
bool WasGivenInLesson(int level, const std::string& powerup) {
  return WasTraded(GiftOf(level, powerup)) || WasTraded(GiftOf(level, ""));
}

bool GiveInLesson(int level, const std::string& powerup) {
  // Needed besides the once of the trade, which names only the newer form of the gift.
  if (WasGivenInLesson(level, powerup)) return false;
  return Trade({.gives = {{powerup, kGiftOfLesson}}, .once = GiftOf(level, powerup)}) == Traded::Done;
}

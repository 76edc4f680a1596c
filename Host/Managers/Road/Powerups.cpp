#include "Host/Managers/Road/Powerups.h"

#include <algorithm>

#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Paths.h"

namespace {

constexpr int kGiven = 3;

struct Row {
  std::string_view name;
  int level;
  bool isBoost;
};
constexpr Row kPowerups[] = {
    {"Hammer", 7, false},   {"Shifter", 14, false},   {"SuperMatch", 22, false},
    {"SpinSaver", 9, true}, {"StartBurst", 17, true}, {"MultiplierBonus", 31, true},
};

const Row& RowOf(std::string_view name) {
  const auto row = std::ranges::find(kPowerups, name, &Row::name);
  return row == std::end(kPowerups) ? kPowerups[0] : *row;
}

Once LessonAt(LevelSpot spot) { return {"Lesson" + std::to_string(spot.number)}; }

}  // namespace

bool IsPowerup(std::string_view thing) { return std::ranges::count(kPowerups, thing, &Row::name) > 0; }
bool IsBoost(std::string_view thing) { return RowOf(thing).isBoost; }

int UnlockLevelOf(std::string_view powerup) { return RowOf(powerup).level; }

bool IsUnlocked(std::string_view powerup) { return IsOpen({UnlockLevelOf(powerup)}); }

std::vector<std::string> UnlockedPowerups() {
  std::vector<std::string> names;
  for (const Row& row : kPowerups) {
    if (IsUnlocked(row.name)) names.emplace_back(row.name);
  }
  return names;
}

std::optional<std::string> FreeBoostAt(LevelSpot spot) {
  const auto row = std::ranges::find(kPowerups, spot.number, &Row::level);
  if (spot.sideLand || row == std::end(kPowerups) || !row->isBoost || ThePlayer().ResultOf(spot).stars > 0) return {};
  return std::string(row->name);
}

bool WereBoostsGivenAt(LevelSpot spot) { return WasTraded(LessonAt(spot)); }

std::optional<Goods> GiveBoostsAt(LevelSpot spot) {
  const std::optional<std::string> boost = FreeBoostAt(spot);
  if (!boost) return {};
  const Goods gift = {*boost, kGiven};
  if (Trade({.gives = {gift}, .once = LessonAt(spot)}) != Traded::Done) return {};
  return gift;
}

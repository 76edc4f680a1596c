/*
 * Decides which special gems a level places and converts them between lists of goods and the
 * board's counts by colour. SpecialGemsAt asks the settings first, then the level's alias, and
 * falls back on a choice by number. The table of kinds links name, colour and settings key for all
 * of these steps.
 */
#include "Host/Managers/Road/SpecialGems.h"

#include <algorithm>

#include "Host/Board/Levels.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/System/Settings.h"

namespace {

struct GemKind {
  const char* name;
  int color;  // on the board
  int key;    // its usual one in the settings
};
constexpr GemKind kKinds[] = {{"SpecialBlue", 0, 1}, {"SpecialGreen", 1, 2}, {"SpecialRed", 3, 4}};
constexpr int kMostKeys = 20;

std::string SettingsName(LevelSpot spot) {
  return spot.sideLand ? Format("SideLevel%d_%d", {spot.sideLand, spot.number}) : Format("Level%d", {spot.number});
}

// The gem that the value names. Any other places that of the key, and an empty text none.
const GemKind* KindPlaced(int key, const Value& value) {
  // Under key 2 the text SpecialRed places red, and another text that is not empty places green.
  // Key 3 is no kind's usual one, so it places a gem only by name.
  const auto isNamed = [&](const GemKind& kind) { return value == kind.name; };
  const auto* const named = std::ranges::find_if(kKinds, isNamed);
  if (named != std::end(kKinds)) return named;
  const auto* const usual = std::ranges::find(kKinds, key, &GemKind::key);
  return value == "" || usual == std::end(kKinds) ? nullptr : usual;
}

// Nothing when the settings are silent about the level.
std::optional<std::vector<Goods>> GemsBySettings(LevelSpot spot) {
  const std::string name = SettingsName(spot);
  // A yield below 1 counts as 1, so a placed gem is worth at least one.
  const int yield = static_cast<int>(std::clamp<int64_t>(WholeNumber(Config(), "MultiplySpecialGem_" + name), 1, 1000));
  std::optional<std::vector<Goods>> gems;
  for (int key = 1; key <= kMostKeys; ++key) {
    const Value value = Config().Get(Format("PlaceSpecialGem_%s_%d", {name, key}));
    if (!value) continue;
    // Set before the kind is known: a key with an empty text gives an empty list, which still
    // counts as an answer and keeps SpecialGemsAt from its fallbacks.
    if (!gems) gems.emplace();
    const GemKind* const kind = KindPlaced(key, value);
    if (kind && !std::ranges::count(*gems, kind->name, &Goods::thing)) gems->push_back({kind->name, yield});
  }
  return gems;
}

// One kind after another, but for those that a level with few colours never deals.
const GemKind& KindByNumber(LevelSpot spot) {
  const auto level = board::FindLevel(spot.Entry()["definitionName"].String());
  // Level 14 gives 14 % 3 = 2, red, whose colour is 3. If the level has only 3 gem types, 15 % 3 =
  // 0 makes it blue.
  const GemKind& kind = kKinds[spot.number % std::size(kKinds)];
  return level && kind.color >= level->gemTypes ? kKinds[(spot.number + 1) % std::size(kKinds)] : kind;
}

}  // namespace

std::vector<Goods> SpecialGemsAt(LevelSpot spot) {
  const Value entry = spot.Entry();
  if (!entry) return {};
  if (const auto gems = GemsBySettings(spot)) return *gems;
  // With an alias, its settings decide alone; if they are silent there are no gems, and the choice
  // by number is not reached.
  if (entry["alias"]) return GemsBySettings(LevelSpot::Of(entry["alias"].View())).value_or(std::vector<Goods>{});
  if (spot.Land() == 1) return {};
  return {{KindByNumber(spot).name, 1}};
}

// Amounts of the same kind add up, and goods that are no special gems count for nothing.
board::SpecialGems ByColor(const std::vector<Goods>& gems) {
  board::SpecialGems counts{};
  for (const Goods& gem : gems) {
    for (const GemKind& kind : kKinds) counts[kind.color] += gem.thing == kind.name ? gem.amount : 0;
  }
  return counts;
}

// Lists the kinds in the order of the table, blue, green, red, and leaves out those without a gem.
std::vector<Goods> ByKind(const board::SpecialGems& counts) {
  std::vector<Goods> gems;
  for (const GemKind& kind : kKinds) {
    if (counts[kind.color] > 0) gems.push_back({kind.name, counts[kind.color]});
  }
  return gems;
}

bool HasSeenSpecialGems() {
  return std::ranges::any_of(kSpecialGems, [](const char* gem) { return HasSeen("SpecialGems", gem); });
}

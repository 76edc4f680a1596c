#include "Host/Managers/Road/SpecialGems.h"

#include <algorithm>

#include "Host/Core/Format.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/System/Settings.h"

namespace {

struct GemKind {
  const char* name;
  int color;    // on the board
  int setting;  // the end of its key in the settings
};
constexpr GemKind kKinds[] = {{"SpecialBlue", 0, 1}, {"SpecialGreen", 1, 2}, {"SpecialRed", 3, 4}};

std::string SettingsName(LevelSpot spot) {
  return spot.sideLand ? Format("SideLevel%d_%d", {spot.sideLand, spot.number}) : Format("Level%d", {spot.number});
}

// Nothing when the settings are silent about the level; an empty text there places no gem.
std::optional<std::vector<Goods>> GemsBySettings(LevelSpot spot) {
  const std::string name = SettingsName(spot);
  const int yield = static_cast<int>(std::clamp<int64_t>(WholeNumber(Config(), "MultiplySpecialGem_" + name), 1, 1000));
  std::optional<std::vector<Goods>> gems;
  for (const GemKind& kind : kKinds) {
    const Value placed = Config().Get(Format("PlaceSpecialGem_%s_%d", {name, kind.setting}));
    if (placed && !gems) gems.emplace();
    if (placed && placed != "") gems->push_back({kind.name, yield});
  }
  return gems;
}

}  // namespace

std::vector<Goods> SpecialGemsAt(LevelSpot spot) {
  const Value entry = spot.Entry();
  if (!entry) return {};
  if (const auto gems = GemsBySettings(spot)) return *gems;
  if (entry["alias"]) return GemsBySettings(LevelSpot::Of(entry["alias"].View())).value_or(std::vector<Goods>{});
  if (spot.Land() == 1) return {};
  return {{kKinds[spot.number % std::size(kKinds)].name, 1}};
}

board::SpecialGems ByColor(const std::vector<Goods>& gems) {
  board::SpecialGems counts{};
  for (const Goods& gem : gems) {
    for (const GemKind& kind : kKinds) counts[kind.color] += gem.thing == kind.name ? gem.amount : 0;
  }
  return counts;
}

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

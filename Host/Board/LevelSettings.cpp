/*
 * Lets settings and constants override figures of a level's definition. SettingsOf looks up each
 * known figure under the names that the level goes by, and its result is either applied to the
 * definition or listed as text. A separate check goes through the stored keys and explains those
 * that can't have an effect.
 */
#include "Host/Board/LevelSettings.h"

#include <algorithm>

#include "Host/Core/Globals.h"
#include "Host/System/Settings.h"

namespace board {
namespace {

constexpr std::string_view kPrefix = "LevelDefs_";

struct Figure {
  const char* name;
  double least, most;
  void (*apply)(Definition& level, double value);
};
// The limits are applied in ApplySettings, not at the look-up. Both wilds and tweak multiply, so a
// level that has both gets one after the other.
constexpr Figure kFigures[] = {
    {"numSpins", 1, 99, [](Definition& level, double spins) { level.spins = static_cast<int>(spins); }},
    {"wilds", 0, 100, MultiplyWilds},
    {"tweak", 0, 100, MultiplyWilds},
    {"stars1", 1, 1e12, [](Definition& level, double score) { level.stars[0] = static_cast<int64_t>(score); }},
    {"stars2", 1, 1e12, [](Definition& level, double score) { level.stars[1] = static_cast<int64_t>(score); }},
    {"stars3", 1, 1e12, [](Definition& level, double score) { level.stars[2] = static_cast<int64_t>(score); }},
};

// The usual difficulty has a name.
std::optional<double> FigureIn(const Value& value) {
  if (value == Value("Tweak_Difficulty_Default")) return 1;
  return value.IsNumber() ? std::optional(value.Number()) : std::nullopt;
}

// By which settings know the level. The last is asked first.
std::vector<std::string> NamesOf(const std::string& level) {
  const Value spot = GlobalRecord("Level_Names_To_Spots").Get(level);
  if (!spot) return {level};
  // The number on the main path comes last and so wins over the level's name.
  if (!spot[3]) return {level, ToText(spot[1])};  // on the main path
  const Value source = GlobalRecord("SideLevels").Get(spot[2])[spot[1]]["alias"];
  // A copy's own name comes last, so that its own settings win over those of its source.
  return source ? std::vector{source.String(), level} : std::vector{level};
}

struct Setting {
  std::string key;
  const Figure* figure;
  double value;
};

std::vector<Setting> SettingsOf(const std::string& level) {
  const std::vector<std::string> names = NamesOf(level);
  std::vector<Setting> settings;
  for (const Figure& figure : kFigures) {
    // Gives one setting per figure at most. For a level at number 12, LevelDefs_12_numSpins is
    // asked before the key with its name, and a value that is no figure lets the next name have
    // its turn.
    for (auto name = names.rbegin(); name != names.rend(); ++name) {
      const std::string key = LevelSetting(*name, figure.name);
      const std::optional<double> value = FigureIn(CONFIG::RetrieveConst(key));
      if (!value) continue;
      settings.push_back({key, &figure, *value});
      break;
    }
  }
  return settings;
}

bool IsLevel(const std::string& name) {
  const std::optional<double> number = ReadNumber(name);
  return GlobalRecord("LevelDefs").Get(name) || (number && FindGlobal("Levels")[*number]);
}

// Empty when it is in order.
std::string FaultOf(const std::string& key, const Value& value) {
  // The last underscore parts level and figure, so a level's name may have underscores:
  // LevelDefs_A_B_stars1 gives "A_B" and "stars1". The lower bound keeps the length from wrapping
  // below zero when no underscore follows the prefix.
  const size_t end = std::max(key.rfind('_'), kPrefix.size());
  const std::string level = key.substr(kPrefix.size(), end - kPrefix.size());
  if (!IsLevel(level)) return "there is no level \"" + level + "\"";
  const std::string figure = key.substr(std::min(end + 1, key.size()));
  if (std::ranges::count(kFigures, figure, &Figure::name) == 0) return "levels have no \"" + figure + "\"";
  return FigureIn(value) ? "" : Literal(value) + " is no number";
}

}  // namespace

std::string LevelSetting(std::string_view level, std::string_view figure) {
  return std::string(kPrefix).append(level).append("_").append(figure);
}

void ApplySettings(Definition& definition) {
  for (const auto& [key, figure, value] : SettingsOf(definition.name)) {
    figure->apply(definition, std::clamp(value, figure->least, figure->most));
  }
  for (size_t star = 1; star < definition.stars.size(); ++star) {  // one that was raised lifts those above it
    // Thresholds of 1000, 2000 and 3000 with stars1 set to 2500 become 2500, 2500 and 3000.
    definition.stars[star] = std::max(definition.stars[star], definition.stars[star - 1]);
  }
}

std::vector<std::string> SettingsOver(const std::string& level) {
  std::vector<std::string> lines;
  for (const auto& [key, figure, value] : SettingsOf(level)) {
    // The value is shown as it was set, before any limit: 500 spins are listed as 500, though 99
    // are applied.
    if (Config().Get(key)) lines.push_back(key + " = " + NumberText(value));
  }
  return lines;
}

std::vector<std::string> IdleLevelSettings() {
  std::vector<std::string> messages;
  const auto check = [&](const Value& key, const Value& value) {
    // Other settings share these tables and are passed over.
    if (!key.IsText() || !key.View().starts_with(kPrefix)) return;
    const std::string fault = FaultOf(key.String(), value);
    if (!fault.empty()) messages.push_back("The setting " + key.String() + " changes nothing: " + fault);
  };
  for (const char* settings : {"Config", "Constants"}) GlobalRecord(settings).VisitKeyed(check);
  return messages;
}

}  // namespace board

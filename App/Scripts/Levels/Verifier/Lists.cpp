// Lists the scenes, stars and features of all placed levels, and the defaults of their settings.

#include <algorithm>

#include "App/Scripts/Levels/Verifier/PlacedLevels.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/KeyValueFile.h"
#include "Host/Core/Log.h"
#include "Host/Managers/Lands/LevelSpot.h"
#include "Host/System/Module.h"

// Prints tables about placed levels, land by land, with the main path ahead of the side levels:
// cutscenes, star scores and features. The star and feature printers handle one level and can be
// called alone; DumpLevels runs either of them over all lands. GetDefaultValues is separate: it
// takes the setting keys in the global LevelSettingKeys and works out from the key's text which
// level and which value are meant.
MODULE(LevelVerifier)

using namespace verifier;

namespace {

void PrintCutscenes(const PlacedLevel& placed) {
  const Value level = LevelDefs().Get(placed.name);
  const std::string intro = TextOr(level["introScript"], ""), outro = TextOr(level["outtroScript"], "");
  // One scene is enough for a line; the other is then printed as empty quotes.
  if (intro.empty() && outro.empty()) return;
  LogLine(placed.position + ": " + placed.name + "," + Quoted(TextOr(level["levelName"], "")) + ", " + Quoted(intro) +
          ", " + Quoted(outro) + ", " + (level["onlyShowCutsceneOnce"] ? "true" : "false"));
}

}  // namespace

FUNCTION(void, ListCutscenes) {
  for (int land = 1; land <= TotalLands(); ++land) {
    std::ranges::for_each(MainPathOf(land), PrintCutscenes);
    std::ranges::for_each(SideLevelsOf(land), PrintCutscenes);
  }
}

namespace {

Value LevelNamed(const std::string& name) {
  const Value level = LevelDefs().Get(name);
  // The printers take names from the console too, so an unknown one ends in an error instead of a
  // row of blanks.
  if (!level) throw Error("there is no level " + Quoted(name));
  return level;
}

// Stars count from 1 to 3, and the score is the second value of a star's entry.
std::string Star(const Value& level, int star) { return ToText(level["goals"]["stars"][star][2]); }

void DumpLevels(const std::string& title, void (*print)(Value position, std::string name)) {
  LogLine(title);
  for (int land = 1; land <= TotalLands(); ++land) {
    LogLine("Land " + std::to_string(land));
    // Both paths end with an empty line, even if the land has no levels there.
    for (const std::vector<PlacedLevel>& path : {MainPathOf(land), SideLevelsOf(land)}) {
      for (const PlacedLevel& level : path) print(level.position, level.name);
      LogLine("");
    }
  }
}

}  // namespace

FUNCTION(void, PrintLevelStars, Value position, std::string name) {
  const Value level = LevelNamed(name);
  LogLine(ToText(position) + ": " + Star(level, 1) + ", " + Star(level, 2) + ", " + Star(level, 3));
}

FUNCTION(void, PrintAllStars) { DumpLevels("Dumping all stars...", PrintLevelStars); }

FUNCTION(void, PrintLevelFeatures, Value position, std::string name) {
  const Value level = LevelNamed(name);
  std::string features;
  for (const auto& [feature, isOn] : level["Features"].AsRecord().Entries()) {
    if (feature == Value("splashMode")) continue;
    features += (features.empty() ? "" : ", ") + ToText(feature);
  }
  LogLine(ToText(position) + ", " + name + ", " + TextOr(level["levelName"], "") + ", " + features);
}

FUNCTION(void, PrintAllFeatures) { DumpLevels("Dumping all features...", PrintLevelFeatures); }

// Defaults of the settings that may change single levels: LevelDefs_<level>_<setting>

namespace {

std::string SpinsOf(const Value& level) {
  constexpr std::string_view kSpins = "modeSpins";
  std::string spins = "\"\"";
  level["Features"].AsRecord().VisitKeyed([&](const Value& feature, const Value&) {
    const std::string name = ToText(feature);
    // "modeSpins25" gives 25. The cut takes the name to begin with "modeSpins", and if several
    // features match, the last one visited counts.
    if (name.find(kSpins) != name.npos) spins = name.substr(kSpins.size());
  });
  return spins;
}

std::string DefaultOf(const std::string& key) {
  const std::string prefix = "LevelDefs_";
  const auto has = [&](const char* part) { return key.find(part) != key.npos; };
  std::string value = has("tweak") ? Quoted("Tweak_Difficulty_Default") : Quoted("");
  // Comes before the test of the prefix, since these keys have the same default whether or not
  // they begin with it.
  if (has("PlaceSpecialGem")) return Quoted("");
  if (!key.starts_with(prefix)) return value;
  // In "LevelDefs_100_tweak" the last underscore is at 13, which leaves "100" from position 10. If
  // the prefix's own underscore is the last, at 9, the maximum makes the name empty; without it
  // the length would wrap around.
  const size_t end = std::max(key.rfind('_'), prefix.size());
  std::string name = key.substr(prefix.size(), end - prefix.size());
  // A name of digits is a level number and is exchanged for the definition at that place. Other
  // names are taken as definition names already.
  if (!name.empty() && name.find_first_not_of("0123456789") == name.npos) {
    const Value spot = GlobalRecord("Levels").Get(std::stod(name));
    if (spot) name = spot["definitionName"].String();
  }
  // Read from LevelDefs_Original, whereas the listings above read LevelDefs.
  const Value level = GlobalRecord("LevelDefs_Original").Get(name);
  if (!level) return "No Such Level";
  // The tests from here on replace the value chosen above, and a later match wins over an earlier
  // one.
  if (has("numSpins")) value = SpinsOf(level);
  for (int star = 1; star <= 3; ++star) {
    if (has(("stars" + std::to_string(star)).c_str())) value = Star(level, star);
  }
  return value;
}

}  // namespace

// A global, so that the console can set the keys that a developer wants to see.
ON_LOAD { SetGlobal("LevelSettingKeys", List{"LevelDefs_100_tweak"}); }

FUNCTION(void, GetDefaultValues) {
  LogLine("Dumping default values");
  for (const Value& key : ListOf(FindGlobal("LevelSettingKeys"))) LogLine(ToText(key) + " = " + DefaultOf(ToText(key)));
}

// Developers' tools for level data, called from the console: checks, queries and lists.
#include <algorithm>
#include <cctype>
#include <cmath>
#include <map>
#include <regex>

#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Order/LandMap.h"
#include "App/Scripts/Levels/Order/LevelOrder.h"
#include "App/Scripts/Levels/Patterns/RillanePatterns.h"
#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"

MODULE(LevelVerifier)

namespace {

Record& LevelDefs() { return GlobalRecord("LevelDefs"); }

// Anything but a record, a missing field included, gives an empty list, so callers can loop over
// it without a test.
std::vector<Value> ListOf(const Value& value) {
  return value.IsRecord() ? value.AsRecord().List() : std::vector<Value>();
}

std::string TextOr(const Value& value, const char* otherwise) { return value.IsText() ? value.String() : otherwise; }

std::string Quoted(const std::string& text) { return '"' + text + '"'; }

// Where levels stand: "408" on the main path, "5-3" beside it.

using NumberFormat = std::string (*)(double);

std::string SideIndex(const Value& spot, NumberFormat format) {
  return format(spot["landNumber"].Number()) + "-" + format(spot["indexInLand"].Number());
}

struct PlacedLevel {
  std::string position;
  std::string name;
};

int TotalLands() { return FindGlobal("TotalLands").Integer(); }

std::vector<PlacedLevel> MainPathOf(int land) {
  std::vector<PlacedLevel> levels;
  for (const Value& spot : GlobalRecord("Levels").List()) {
    if (spot["landNumber"] != Value(land)) continue;
    levels.push_back({NumberText(spot["levelNumber"].Number()), spot["definitionName"].String()});
  }
  return levels;
}

std::vector<PlacedLevel> SideLevelsOf(int land) {
  std::vector<PlacedLevel> levels;
  for (const Value& spot : ListOf(GlobalRecord("SideLevels").Get(land))) {
    levels.push_back({SideIndex(spot, NumberText), spot["definitionName"].String()});
  }
  return levels;
}

// Of all placed definitions. A level that stands on the main path and beside it is found beside it.
std::map<std::string, std::string> Positions() {
  std::map<std::string, std::string> positions;
  for (const Value& spot : GlobalRecord("Levels").List()) {
    positions[spot["definitionName"].String()] = Int2Comma(spot["levelNumber"].Number());
  }
  // This loop has to come second: its assignment replaces a position from the main path when the
  // same definition stands in both.
  for (const Value& land : GlobalRecord("SideLevels").List()) {
    for (const Value& spot : land.AsRecord().List()) {
      positions[spot["definitionName"].String()] = SideIndex(spot, Int2Comma);
    }
  }
  return positions;
}

std::string PositionOf(const std::map<std::string, std::string>& positions, const std::string& name) {
  const auto found = positions.find(name);
  return found == positions.end() ? "<unknown>" : found->second;
}

}  // namespace

// Walkers. Each calls the function with every part of a definition of its kind.

namespace {

void VisitList(const Value& list, const Value& function) {
  for (const Value& part : ListOf(list)) function.Call({part});
}

// The keys are those of `Properties` that hold lists of parts, and those that hold one.
void VisitParts(const Value& level, std::initializer_list<const char*> lists,
                std::initializer_list<const char*> singles, const Value& function) {
  const Value properties = level["Properties"];
  if (!properties.IsRecord()) return;
  for (const char* key : lists) VisitList(properties[key], function);
  for (const char* key : singles) {
    // A single part goes to the function whole; VisitList would take it for a list and visit its
    // elements instead.
    if (const Value part = properties[key]; part.IsRecord()) function.Call({part});
  }
}

}  // namespace

FUNCTION(void, DoSomethingToAllPatterns, Value level, Value function) {
  VisitParts(level, {"initialPatterns", "additionalInitialPatterns", "namedPatterns", "additionalNamedPatterns"},
             {"missingSquares", "missingReels"}, function);
}

FUNCTION(void, DoSomethingToAllPieceMixes, Value level, Value function) {
  VisitParts(level, {"additionalNamedMixes"},
             {"reelPieceMix", "boardPieceMix", "spawnGemOnBreak", "addToReelPieceMix", "addToBoardPieceMix",
              "overrideReelPieceMix", "overrideBoardPieceMix", "multiplyReelPieceMix", "multiplyBoardPieceMix"},
             function);
}

FUNCTION(void, DoSomethingToAllRegularPlacements, Value level, Value function) {
  VisitParts(level, {"additionalRegularPlacements", "regularPlacements"}, {}, function);
}

FUNCTION(void, DoSomethingToAllEvents, Value level, Value function) {
  // The lambda holds the function by reference, which works because the walk is over before this
  // call returns.
  const auto visitEvents = [&](Value mix) { VisitList(mix["events"], function); };
  DoSomethingToAllPieceMixes(level, MakeFunction(visitEvents));
}

FUNCTION(void, DoSomethingToAllPieceMixElements, Value level, Value function) {
  const auto visitElements = [&](Value mix) { VisitList(mix, function); };
  DoSomethingToAllPieceMixes(level, MakeFunction(visitElements));
}

// The verifier

FUNCTION(std::string, VerifyPatternEntry, Value entry) {
  // An empty text means that no fault was found, and an empty entry passes too.
  if (!entry) return "";
  const Value name = entry["patternName"], isPatternSet = entry["isPatternSet"];
  if (!name) return "Missing pattern name.";
  // Tested before the flag is used as a condition, so a missing flag is reported instead of
  // passing for false.
  if (isPatternSet.kind() != Kind::Boolean) return "Non-boolean isPatternSet.";
  const std::string text = ToText(name);
  if (isPatternSet) return IsPatternSet(text) ? "" : "Undefined pattern set named '" + text + "'";
  return FindPattern(text) ? "" : "Undefined pattern named '" + text + "'";
}

// Stops at the first name that is missing: with "A" and "B" both unknown, only "A" is reported.
// Without names there is no fault, even if the level has no named patterns.
FUNCTION(std::string, CheckForMissingNamedPattern, Value names, Value level) {
  const Value entries = level["Properties"]["additionalNamedPatterns"];
  for (const Value& name : ListOf(names)) {
    const std::string use = "Attempted use of named pattern " + ToText(name);
    if (!entries) return use + " when named pattern property is nil.";
    const std::vector<Value> list = ListOf(entries);
    const auto isNamed = [&](const Value& entry) { return entry["entryName"] == name; };
    if (std::ranges::none_of(list, isNamed)) return use + " not found in named pattern list.";
  }
  return "";
}

namespace {

// The walkers drop what a function returns, so the checks push their answers into the captured
// list. They push the empty ones too, which are erased at the end.
std::vector<std::string> FaultsOf(const Value& level) {
  std::vector<std::string> faults;
  const auto checkEntry = [&](Value entry) { faults.push_back(VerifyPatternEntry(entry)); };
  const auto checkNamesIn = [&](const char* field) {
    // The field is captured by value because it is a parameter of checkNamesIn and ends when that
    // returns, before the walk starts; faults and level outlive the walk.
    return MakeFunction([&, field](Value part) { faults.push_back(CheckForMissingNamedPattern(part[field], level)); });
  };
  DoSomethingToAllPatterns(level, MakeFunction(checkEntry));
  // Events keep their names under "patterns"; patterns, elements and placements keep theirs under
  // "matchPatterns".
  DoSomethingToAllEvents(level, checkNamesIn("patterns"));
  DoSomethingToAllPatterns(level, checkNamesIn("matchPatterns"));
  DoSomethingToAllPieceMixElements(level, checkNamesIn("matchPatterns"));
  DoSomethingToAllRegularPlacements(level, checkNamesIn("matchPatterns"));
  std::erase(faults, "");
  return faults;
}

// Each fault is logged at once under the level's heading and kept in errors for the summary. A
// missing full name doesn't stop the checks; the title then reads "<unknown>".
void VerifyLevel(const std::string& name, const std::string& position, std::vector<std::string>& errors) {
  const Value level = LevelDefs().Get(name);
  if (!level["levelName"]) {
    errors.push_back("Level with shortname '" + name + "' has no full name.");
    LogLine("Error: " + errors.back());
  }
  const std::string title = Quoted(TextOr(level["levelName"], "<unknown>"));
  const std::string identifier = "Level " + position + ": " + title + " (" + name + ")";
  LogLine("Checking " + identifier + ":");
  for (const std::string& fault : FaultsOf(level)) {
    LogLine("Error: " + fault);
    errors.push_back(identifier + ": " + fault);
  }
}

}  // namespace

// The only target is "All"; any other selects no level.
FUNCTION(void, VerifyLevels, Value parameters) {
  LogLine("Verifying levels...");
  // No parameters, or parameters without a target, count as "All".
  const Value target = parameters ? parameters["target"] : Value();
  const std::vector<Record::Entry> levels =
      !target || target == Value("All") ? LevelDefs().KeyedEntries() : std::vector<Record::Entry>();
  const auto positions = Positions();
  std::vector<std::string> errors;
  for (const auto& [name, level] : levels) {
    // A level that throws becomes an entry among the errors, and the loop goes on with the next.
    // Without the try, the first such level would end the run before the summary.
    try {
      VerifyLevel(name.String(), PositionOf(positions, name.String()), errors);
    } catch (const Error& error) {
      errors.push_back("Level with shortname '" + name.String() + "' can't be made: " + error.what());
      LogLine("Error: " + errors.back());
    }
  }
  LogLine("\n\n\nTotal levels Searched: " + std::to_string(levels.size()));
  LogLine("Total Errors Found: " + std::to_string(errors.size()));
  for (const std::string& error : errors) LogLine(error);
  LogLine("Done.");
}

// The levels that are marked as designed in the level order, and that no module defines yet. They
// are played in a generated form until then, which would also hide a misspelt name.
FUNCTION(void, ListLevelsToWrite) {
  const std::vector<std::string>& written = WrittenLevels();
  // Gathers the names by land, which the map keeps in ascending order whatever order the visit
  // takes.
  std::map<int, std::string> namesOfLands;
  int count = 0;
  const auto visit = [&](const Spot& spot) {
    if (!spot.designed || std::ranges::count(written, spot.definitionName)) return;
    namesOfLands[spot.land] += " " + spot.definitionName;
    ++count;
  };
  // The order is laid out up to TotalLands_Maximum, not up to TotalLands as in the lists of placed
  // levels.
  MakeLevelOrder(FindGlobal("TotalLands_Maximum").Integer()).Visit(visit);
  for (const auto& [land, names] : namesOfLands) LogLine("Land " + std::to_string(land) + ":" + names);
  LogLine("Levels to write: " + std::to_string(count));
}

namespace {

void PrintCutscenes(const PlacedLevel& placed) {
  const Value level = LevelDefs().Get(placed.name);
  const std::string intro = TextOr(level["introScript"], ""), outro = TextOr(level["outtroScript"], "");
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

// Queries: which levels hold a table that meets every condition? A condition is a list of its kind
// and its operand.

namespace {

// In text patterns % takes the meaning from a sign, or names a class of signs. This is how that is written between
// the brackets of a regular expression.
std::string Escaped(char sign) {
  // Written for use between brackets: %d gives "[:digit:]", which RegexOf wraps into "[[:digit:]]"
  // unless the pattern has opened brackets itself.
  static const std::map<char, const char*> classes = {
      {'a', "[:alpha:]"}, {'d', "[:digit:]"}, {'l', "[:lower:]"}, {'p', "[:punct:]"},
      {'s', "[:space:]"}, {'u', "[:upper:]"}, {'w', "[:alnum:]"}, {'x', "[:xdigit:]"},
  };
  if (const auto known = classes.find(sign); known != classes.end()) return known->second;
  // A backslash goes before punctuation only, since before a letter it could form an escape of the
  // regular expression. So %. gives "\." and %z a plain "z".
  return std::ispunct(static_cast<unsigned char>(sign)) ? std::string{'\\', sign} : std::string{sign};
}

// The other signs ^ $ ( ) . [ ] * + ? mean what they do in a regular expression, and - is the shortest run.
std::regex RegexOf(std::string_view pattern) {
  // These have a meaning in a regular expression but none in a text pattern, so they are escaped.
  constexpr std::string_view kPlain = "\\{}|";
  std::string regex;
  bool isInBrackets = false;
  // "%d+" becomes "[[:digit:]]+", "a.-b" becomes "a.*?b", and "[%a_]" becomes "[[:alpha:]_]".
  for (size_t i = 0; i < pattern.size(); ++i) {
    const char sign = pattern[i];
    // The increment runs only after a %, and moves i to the sign that follows, which pattern[i]
    // reads below, while sign itself stays %. A pattern that ends in a lone % throws, and
    // ContainsPattern answers false.
    if (sign == '%' && ++i == pattern.size()) throw std::regex_error(std::regex_constants::error_escape);
    if (sign == '%' || kPlain.find(sign) != kPlain.npos) {
      regex += isInBrackets ? Escaped(pattern[i]) : "[" + Escaped(pattern[i]) + "]";
    } else if (sign == '-' && !isInBrackets && i > 0) {
      // As the first sign, or between brackets, - is copied as it stands, so "[a-z]" stays a
      // range.
      regex += "*?";
    } else {
      if (sign == '[' || sign == ']') isInBrackets = sign == '[';
      regex += sign;
    }
  }
  return std::regex(regex);
}

bool ContainsPattern(const std::string& text, const std::string& pattern) {
  try {
    return std::regex_search(text, RegexOf(pattern));
  } catch (const std::regex_error&) {
    return false;  // an unfinished pattern is nowhere
  }
}

// Within the range in which every whole number has a value of its own.
bool IsWhole(const Value& value) {
  // An infinity fails the bound and NaN every comparison, so what passes, such as 12 but not 12.5,
  // can be cast to int64_t.
  return value.IsNumber() && std::abs(value.Number()) <= 0x1p53 && value.Number() == std::floor(value.Number());
}

}  // namespace

// The condition holds its kind at 1 and its operand at 2. A value or operand of the wrong type for
// the kind, or an unknown kind, gives false rather than an error.
FUNCTION(bool, CheckFieldSpec, Value value, Value condition) {
  if (!condition.IsRecord()) return false;
  const std::string kind = TextOr(condition[1], "");
  const Value operand = condition[2];
  if (kind == "Literal") return value == operand;
  if (kind == "Nil") return value.IsNone();
  if (kind == "Non-nil") return !value.IsNone();
  if (kind == "Bitmask" && IsWhole(value) && IsWhole(operand)) {
    const auto bits = static_cast<int64_t>(operand.Number());
    // All bits of the operand have to be set: for 5, the value 7 passes, since 7 & 5 = 5, and 6
    // fails, since 6 & 5 = 4.
    return (static_cast<int64_t>(value.Number()) & bits) == bits;
  }
  if (kind == "String Contains" && value.IsText() && operand.IsText()) {
    return ContainsPattern(value.String(), operand.String());
  }
  if (kind == "Table Contains") {
    const std::vector<Value> list = ListOf(value);
    return std::ranges::find(list, operand) != list.end();
  }
  return false;
}

// Searches depth first until one table meets all conditions. With names, only the tables under
// fields so named, and the tables inside them, are tested; without names, every table from this
// one down. The descent has no limit of its own, so the data must not contain itself.
FUNCTION(bool, FindLevelsWithDataHelper, Value value, Value fieldNames, Value fieldSpecification) {
  if (!value.IsRecord()) return false;
  const std::vector<Value> names = ListOf(fieldNames);
  if (names.empty()) {
    const std::vector<Record::Entry> conditions = fieldSpecification.AsRecord().Entries();
    const auto holds = [&](const Record::Entry& condition) {
      return CheckFieldSpec(value.AsRecord().GetOwn(condition.key), condition.value);
    };
    if (std::ranges::all_of(conditions, holds)) return true;
  }
  for (const Value& name : names) {
    const Value& field = value.AsRecord().GetOwn(name);
    // The empty record clears the names, so the call tests the conditions on this field and on
    // whatever it holds.
    if (FindLevelsWithDataHelper(field, new Record, fieldSpecification)) return true;
  }
  // The names go along here, so that with "goals" a field of that name is found at any depth.
  return std::ranges::any_of(value.AsRecord().Entries(), [&](const Record::Entry& entry) {
    return FindLevelsWithDataHelper(entry.value, fieldNames, fieldSpecification);
  });
}

// The result is a set: level names as keys, each with true. The union, intersection and negation
// below take and return such sets, so their calls can be nested, and PrintLevelResults prints
// them.
FUNCTION(Value, FindLevelsWithData, Value fieldNames, Value fieldSpecification) {
  const Value found = new Record;
  for (const auto& [name, level] : LevelDefs().KeyedEntries()) {
    if (FindLevelsWithDataHelper(level, fieldNames, fieldSpecification)) found.Set(name, true);
  }
  return found;
}

FUNCTION(Value, LevelUnion, Value a, Value b) {
  // Copied first, so that a stays as it was. For a name in both, b's value is taken.
  const Value both = a.AsRecord().Copy().get();
  for (const auto& [name, value] : b.AsRecord().Entries()) both.Set(name, value);
  return both;
}

FUNCTION(Value, LevelIntersection, Value a, Value b) {
  const Value common = new Record;
  for (const auto& [name, value] : a.AsRecord().Entries()) {
    // The values have to agree too, which they do in sets whose values are all true.
    if (b.AsRecord().GetOwn(name) == value) common.Set(name, value);
  }
  return common;
}

FUNCTION(Value, LevelNegation, Value set) {
  const Value others = new Record;
  for (const auto& [name, level] : LevelDefs().KeyedEntries()) {
    // Counted against all of LevelDefs, so levels without a place are in the result as well.
    if (set.AsRecord().GetOwn(name) != Value(true)) others.Set(name, true);
  }
  return others;
}

FUNCTION(void, PrintLevelResults, Value set) {
  LogLine("Level Results:");
  const auto positions = Positions();
  for (const auto& [name, value] : set.AsRecord().Entries()) {
    LogLine(ToText(name) + ": " + PositionOf(positions, ToText(name)));
  }
  LogLine("All done");
}

// Lists of all placed levels

namespace {

Value LevelNamed(const std::string& name) {
  const Value level = LevelDefs().Get(name);
  if (!level) throw Error("there is no level " + Quoted(name));
  return level;
}

// The star runs from 1 to 3; its figure is the second element of that star's entry.
std::string Star(const Value& level, int star) { return ToText(level["goals"]["stars"][star][2]); }

// Prints each land's main path, then its side levels, with an empty line after each of the two
// even if it has no levels.
void DumpLevels(const std::string& title, void (*print)(Value position, std::string name)) {
  LogLine(title);
  for (int land = 1; land <= TotalLands(); ++land) {
    LogLine("Land " + std::to_string(land));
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

// The number is part of the feature's name: "modeSpins30" gives "30". Without such a feature the
// result is a pair of quotes.
std::string SpinsOf(const Value& level) {
  constexpr std::string_view kSpins = "modeSpins";
  std::string spins = "\"\"";
  level["Features"].AsRecord().VisitKeyed([&](const Value& feature, const Value&) {
    const std::string name = ToText(feature);
    if (name.find(kSpins) != name.npos) spins = name.substr(kSpins.size());
  });
  return spins;
}

// "LevelDefs_408_numSpins" gives the name "408". Being all digits, it is looked up on the main
// path and replaced by the definition's name, whose spins are then read. Later tests overwrite
// earlier ones, so a key with "stars2" gets that star's figure.
std::string DefaultOf(const std::string& key) {
  const std::string prefix = "LevelDefs_";
  const auto has = [&](const char* part) { return key.find(part) != key.npos; };
  std::string value = has("tweak") ? Quoted("Tweak_Difficulty_Default") : Quoted("");
  if (has("PlaceSpecialGem")) return Quoted("");
  if (!key.starts_with(prefix)) return value;
  // If there is no second "_", npos less the length of the prefix is still longer than the key,
  // and substr takes the rest.
  std::string name = key.substr(prefix.size(), key.find('_', prefix.size()) - prefix.size());
  if (!name.empty() && name.find_first_not_of("0123456789") == name.npos) {
    const Value spot = GlobalRecord("Levels").Get(std::stod(name));
    if (spot) name = spot["definitionName"].String();
  }
  const Value level = GlobalRecord("LevelDefs_Original").Get(name);
  if (!level) return "No Such Level";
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

// Special gems of copies: the settings of their source, as settings of the copy's spot

namespace {

constexpr int kGemTypes[] = {1, 2, 4};  // blue, green, red

std::string SideSpot(int land, int index) { return "SideLevel" + std::to_string(land) + "_" + std::to_string(index); }

// "Level408", or "SideLevel18_3".
std::string SourceSpot(const Value& copy) {
  // The entry holds a number at 1, a land at 2 and at 3 a mark for side levels: 3, 18 and a mark
  // give "SideLevel18_3". An alias without an entry gives an empty text.
  const Value spot = GlobalRecord("Level_Names_To_Spots").Get(copy["alias"]);
  if (!spot) return "";
  const int number = spot[1].Integer();
  return spot[3] ? SideSpot(spot[2].Integer(), number) : "Level" + std::to_string(number);
}

// Writes the source's settings out under the copy's spot, in the form of table entries. Gems that
// aren't set are skipped, but the multiplier is printed in any case: one that isn't a number
// counts as 1, so with a factor of 2 it becomes 2, while 1.5 becomes 3.
void PrintGemKeys(const std::string& spot, const std::string& source, double factor) {
  for (const int type : kGemTypes) {
    const std::string suffix = "_" + std::to_string(type);
    const Value gem = Config().Get("PlaceSpecialGem_" + source + suffix);
    if (gem.IsNone()) continue;
    LogLine("    PlaceSpecialGem_" + spot + suffix + " = " + Quoted(ToText(gem)) + ",");
  }
  const Value multiplier = Config().Get("MultiplySpecialGem_" + source);
  LogLine("    MultiplySpecialGem_" + spot + " = " +
          NumberText((multiplier.IsNumber() ? multiplier.Number() : 1) * factor) + ",");
}

}  // namespace

FUNCTION(void, GenerateTreasureGemKeys, int caveNumber) {
  LogLine("--Treasure Cave " + std::to_string(caveNumber));
  const std::vector<Value> spots = ListOf(GlobalRecord("SideLevels").Get(caveNumber));
  if (CaveLevelsInLand(caveNumber) == 0) return;
  // The cave's levels stand behind the side paths: with 3 side paths and 8 spots, the indices run
  // from 4 to 8. They count from 1, the vector from 0.
  for (int index = SidePathsInLand(caveNumber) + 1; index <= int(spots.size()); ++index) {
    PrintGemKeys(SideSpot(caveNumber, index), SourceSpot(spots[index - 1]), 1);
  }
}

FUNCTION(void, GenerateAllTreasureCaveKeys) {
  for (int land = 2; land <= TotalLands(); ++land) GenerateTreasureGemKeys(land);
}

// Looks for staff picks in land 1 alone, which GenerateAllTreasureCaveKeys leaves out. The factor
// of 2 doubles the multiplier of the source.
FUNCTION(void, GenerateStaffPickKeys) {
  LogLine("Generating staff pick keys");
  const std::vector<Value> spots = ListOf(GlobalRecord("SideLevels").Get(1));
  for (int index = 1; index <= int(spots.size()); ++index) {
    const Value& spot = spots[index - 1];
    if (spot["isStaffPick"] == Value(true)) PrintGemKeys(SideSpot(1, index), SourceSpot(spot), 2);
  }
  LogLine("Done");
}

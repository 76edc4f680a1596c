// Checks that every pattern which a level names is there.

#include <algorithm>

#include "App/Scripts/Levels/Patterns/SharedPatterns.h"
#include "App/Scripts/Levels/RillanePatterns.h"
#include "App/Scripts/Levels/Verifier/PlacedLevels.h"
#include "Host/Board/LevelSettings.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/KeyValueFile.h"
#include "Host/Core/Log.h"
#include "Host/System/Module.h"

// Walks through level definitions and reports pattern names that lead nowhere. Walkers pass the
// parts of a definition to a callback, and the walkers for events and mix elements are built on
// the one for piece mixes. Two checks answer with a fault's text, or with an empty text if there
// is none. VerifyLevels runs them level by level, logs what it finds as it goes and repeats all
// errors at the end.
MODULE(LevelVerifier)

using namespace verifier;

// Walkers. Each calls the function with every part of a definition of its kind.

namespace {

// A missing list is fine, since ListOf makes an empty one of anything that is not a record.
void VisitList(const Value& list, const Value& function) {
  for (const Value& part : ListOf(list)) function.Call({part});
}

// The keys are those of `Properties` that hold lists of parts, and those that hold one.
void VisitParts(const Value& level, std::initializer_list<const char*> lists,
                std::initializer_list<const char*> singles, const Value& function) {
  // A definition without properties has no parts to visit, so the callback isn't called at all.
  const Value properties = level["Properties"];
  if (!properties.IsRecord()) return;
  for (const char* key : lists) VisitList(properties[key], function);
  for (const char* key : singles) {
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
  // Events lie in lists inside the mixes, so this callback runs per mix and hands the events on to
  // the caller's function.
  const auto visitEvents = [&](Value mix) { VisitList(mix["events"], function); };
  DoSomethingToAllPieceMixes(level, MakeFunction(visitEvents));
}

FUNCTION(void, DoSomethingToAllPieceMixElements, Value level, Value function) {
  // Here the mix itself is the list, and its elements are the parts.
  const auto visitElements = [&](Value mix) { VisitList(mix, function); };
  DoSomethingToAllPieceMixes(level, MakeFunction(visitElements));
}

// The verifier

FUNCTION(std::string, VerifyPatternEntry, Value entry) {
  if (!entry) return "";
  const Value name = entry["patternName"], isPatternSet = entry["isPatternSet"];
  if (!name) return "Missing pattern name.";
  // The flag has to be a real boolean: a missing one is a fault, and so is the number 1.
  if (isPatternSet.kind() != Kind::Boolean) return "Non-boolean isPatternSet.";
  const std::string text = ToText(name);
  if (isPatternSet) return IsPatternSet(text) ? "" : "Undefined pattern set named '" + text + "'";
  return FindPattern(text) ? "" : "Undefined pattern named '" + text + "'";
}

FUNCTION(std::string, CheckForMissingNamedPattern, Value names, Value level) {
  const Value entries = level["Properties"]["additionalNamedPatterns"];
  // Stops at the first name that isn't found: if A, B and C are used and only A is defined, the
  // fault names B, and C shows up once B is there.
  for (const Value& name : ListOf(names)) {
    const std::string use = "Attempted use of named pattern " + ToText(name);
    // Tested inside the loop, so that a level without named patterns is at fault only if something
    // uses one.
    if (!entries) return use + " when named pattern property is nil.";
    const std::vector<Value> list = ListOf(entries);
    const auto isNamed = [&](const Value& entry) { return entry["entryName"] == name; };
    if (std::ranges::none_of(list, isNamed)) return use + " not found in named pattern list.";
  }
  return "";
}

namespace {

std::vector<std::string> FaultsOf(const Value& level) {
  std::vector<std::string> faults;
  const auto checkEntry = [&](Value entry) { faults.push_back(VerifyPatternEntry(entry)); };
  const auto checkNamesIn = [&](const char* field) {
    // The field is captured by value because the callback outlives the call of checkNamesIn that
    // made it. The level and the faults can be references, as they last until all walks are done.
    return MakeFunction([&, field](Value part) { faults.push_back(CheckForMissingNamedPattern(part[field], level)); });
  };
  DoSomethingToAllPatterns(level, MakeFunction(checkEntry));
  DoSomethingToAllEvents(level, checkNamesIn("patterns"));
  DoSomethingToAllPatterns(level, checkNamesIn("matchPatterns"));
  DoSomethingToAllPieceMixElements(level, checkNamesIn("matchPatterns"));
  DoSomethingToAllRegularPlacements(level, checkNamesIn("matchPatterns"));
  // The checks add an empty text for a part without a fault, and these must go before the caller
  // counts errors.
  std::erase(faults, "");
  return faults;
}

void VerifyLevel(const std::string& name, const std::string& position, std::vector<std::string>& errors) {
  const Value level = LevelDefs().Get(name);
  // A missing full name is an error of its own but doesn't end the checks; the level goes on under
  // the title "<unknown>".
  if (!level["levelName"]) {
    errors.push_back("Level with shortname '" + name + "' has no full name.");
    LogLine("Error: " + errors.back());
  }
  const std::string title = Quoted(TextOr(level["levelName"], "<unknown>"));
  const std::string identifier = "Level " + position + ": " + title + " (" + name + ")";
  LogLine("Checking " + identifier + ":");
  // These lines are for information and don't count as errors.
  for (const std::string& setting : board::SettingsOver(name)) {
    LogLine("Whatever the definition says, the settings have " + setting);
  }
  for (const std::string& fault : FaultsOf(level)) {
    LogLine("Error: " + fault);
    errors.push_back(identifier + ": " + fault);
  }
}

}  // namespace

// The only target is "All"; any other selects no level.
FUNCTION(void, VerifyLevels, Value parameters) {
  LogLine("Verifying levels...");
  const Value target = parameters ? parameters["target"] : Value();
  const std::vector<Record::Entry> levels =
      !target || target == Value("All") ? LevelDefs().KeyedEntries() : std::vector<Record::Entry>();
  // Built once for all levels, as it goes through all placed spots.
  const auto positions = Positions();
  std::vector<std::string> errors;
  for (const auto& [name, level] : levels) {
    // Caught per level, so that one definition that throws becomes an entry in the errors and the
    // rest are still checked. Errors added before the throw stay in the list.
    try {
      VerifyLevel(name.String(), PositionOf(positions, name.String()), errors);
    } catch (const Error& error) {
      errors.push_back("Level with shortname '" + name.String() + "' can't be made: " + error.what());
      LogLine("Error: " + errors.back());
    }
  }
  LogLine("\n\n\nTotal levels Searched: " + std::to_string(levels.size()));
  LogLine("Total Errors Found: " + std::to_string(errors.size()));
  // Repeated here because the first report of an error stands between the lines of the other
  // levels.
  for (const std::string& error : errors) LogLine(error);
  LogLine("Done.");
}

/*
 * Turns the global records of levels and side levels into lists and a map that the console tools
 * share. Lists are made per land, while Positions covers all lands at once for lookups by name.
 */
#include "App/Scripts/Levels/Verifier/PlacedLevels.h"

#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"

namespace {

using NumberFormat = std::string (*)(double);

// Land 5 and index 3 give "5-3"; the format is the caller's choice.
std::string SideIndex(const Value& spot, NumberFormat format) {
  return format(spot["landNumber"].Number()) + "-" + format(spot["indexInLand"].Number());
}

}  // namespace

namespace verifier {

Record& LevelDefs() { return GlobalRecord("LevelDefs"); }

std::vector<Value> ListOf(const Value& value) {
  return value.IsRecord() ? value.AsRecord().List() : std::vector<Value>();
}

std::string TextOr(const Value& value, const char* otherwise) { return value.IsText() ? value.String() : otherwise; }

std::vector<PlacedLevel> MainPathOf(int land) {
  std::vector<PlacedLevel> levels;
  for (const Value& spot : GlobalRecord("Levels").List()) {
    // The main path is one list for all lands, so it is searched whole and its order is kept.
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

std::map<std::string, std::string> Positions() {
  std::map<std::string, std::string> positions;
  for (const Value& spot : GlobalRecord("Levels").List()) {
    // Formatted with Int2Comma, unlike the positions from MainPathOf, so the two texts shouldn't
    // be compared.
    positions[spot["definitionName"].String()] = Int2Comma(spot["levelNumber"].Number());
  }
  // Has to come after the main path, because a later assignment replaces the position stored for
  // the same name.
  for (const Value& land : GlobalRecord("SideLevels").List()) {
    for (const Value& spot : land.AsRecord().List()) {
      positions[spot["definitionName"].String()] = SideIndex(spot, Int2Comma);
    }
  }
  return positions;
}

std::string PositionOf(const std::map<std::string, std::string>& positions, const std::string& name) {
  // Looks up without adding an entry, which the constant map wouldn't allow.
  const auto found = positions.find(name);
  return found == positions.end() ? "<unknown>" : found->second;
}

}  // namespace verifier

#include "App/Scripts/Levels/RillanePatterns.h"

#include <algorithm>
#include <map>
#include <optional>
#include <string>

#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Patterns/LevelDrawings.h"
#include "App/Scripts/Levels/Patterns/SharedPatterns.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Record.h"
#include "Host/Core/Table.h"
#include "Host/System/Module.h"

MODULE(RillanePatterns)

namespace {

// A level's own patterns are drawn together, when one of them is first asked for.
const LevelPatterns& PatternsOfLevel(const std::string& level) {
  static auto& drawn = *new std::map<std::string, LevelPatterns>;
  // It stands there empty meanwhile, so that two levels that borrow from each other come to an end.
  const auto [place, isNew] = drawn.try_emplace(level);
  if (!isNew) return place->second;
  try {
    place->second = DrawLevelPatterns(level, GlobalRecord("LevelDefs_Original").Get(level), DrawingOf(level));
  } catch (...) {
    drawn.erase(level);  // or the next one to ask would get none, and no error
    throw;
  }
  return place->second;
}

const BoardPattern* FindIn(const std::string& level, std::string_view name) {
  const LevelPatterns& patterns = PatternsOfLevel(level);
  const auto found = patterns.find(name);
  return found == patterns.end() ? nullptr : &found->second;
}

// Of the level with whose name the pattern's begins, unless that is the one left out.
const BoardPattern* FindInNamesake(std::string_view name, std::string_view leftOut = {}) {
  for (size_t end = name.rfind('_'); end != name.npos && end > 0; end = name.rfind('_', end - 1)) {
    const std::string level(name.substr(0, end));
    if (level == leftOut) break;
    if (const BoardPattern* pattern = FindLevelHead(level) ? FindIn(level, name) : nullptr) return pattern;
  }
  return nullptr;
}

// A pattern that is not named after a level belongs to the first that names it.
const BoardPattern* FindLevelPattern(std::string_view name) {
  if (const BoardPattern* pattern = FindInNamesake(name)) return pattern;
  for (const std::string& level : WrittenLevels()) {
    try {
      if (const BoardPattern* pattern = FindIn(level, name)) return pattern;
    } catch (const Error&) {
      // Whoever reads that level itself is told why it can't be made.
    }
  }
  return nullptr;
}

std::optional<BoardPattern> CopyOf(const BoardPattern* pattern) {
  return pattern ? std::optional(*pattern) : std::nullopt;
}

// The whole library as a table. It is made for developers' tools only, since it takes all levels.
Value AllPatterns() {
  const Value patterns = new Record;
  const auto add = [&](const std::string& name, const BoardPattern& pattern) {
    patterns.AsRecord().Append(Table{{"name", name}, {"filledCells", pattern.FilledCells()}});
  };
  for (const std::string& name : SharedPatternNames()) add(name, *FindSharedPattern(name));
  GlobalRecord("LevelDefs_Original").VisitKeyed([&](const Value& level, const Value&) {
    if (!FindLevelHead(level.View())) return;  // a copy has the patterns of its source
    for (const auto& [name, pattern] : PatternsOfLevel(level.String())) {
      if (FindLevelPattern(name) == &pattern) add(name, pattern);
    }
  });
  return patterns;
}

// A copy bears the name of its source and an ending.
const BoardPattern* FindOwnPattern(const std::string& level, std::string_view name) {
  const std::string source = FindLevelHead(level) ? level : level.substr(0, level.rfind('_'));
  return FindLevelHead(source) ? FindIn(source, name) : nullptr;
}

// What the level that asks has itself comes first, which spares the search through all others.
Value ListPatterns(const std::string& name, bool isPatternSet, Value level) {
  const BoardPattern* own = level && !isPatternSet ? FindOwnPattern(level.String(), name) : nullptr;
  if (own) return List{own->FilledCells()};
  const Value list = new Record;
  for (const Value& rows : FindPatterns(name, isPatternSet)) list.AsRecord().Append(rows);
  return list;
}

}  // namespace

std::optional<BoardPattern> FindPattern(std::string_view name) {
  const auto shared = FindSharedPattern(name);
  return shared ? shared : CopyOf(FindLevelPattern(name));
}

LevelPatterns DrawLevelPatterns(const std::string& level, const Value& definition, int drawing) {
  return DrawLevelPatterns(level, definition, drawing, [&](std::string_view name) {
    const auto shared = FindSharedPattern(name);
    return shared ? shared : CopyOf(FindInNamesake(name, level));
  });
}

std::vector<Value> FindPatterns(std::string_view name, bool isPatternSet) {
  if (isPatternSet) return MembersOfPatternSet(name);
  const auto pattern = FindPattern(name);
  return pattern ? std::vector{pattern->FilledCells()} : std::vector<Value>();
}

ON_LOAD {
  const Value names = new Record;
  for (const char* name : PatternSetNames()) names.AsRecord().Append(name);
  SetGlobal("PatternSetNames", names);
  SetGlobal("Patterns", Record::MadeLater(AllPatterns).get());
  SetGlobal("FindPatterns", MakeFunction(ListPatterns));  // how the board reaches the library
}

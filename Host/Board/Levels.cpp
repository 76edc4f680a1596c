/*
 * Finds a level's record by name among the globals, reads it into a Definition, applies the
 * settings to that and hands it out as a shared constant.
 */
#include "Host/Board/Levels.h"

#include "Host/Board/LevelSettings.h"
#include "Host/Board/ReadDefinition.h"
#include "Host/Core/Globals.h"

namespace board {
namespace {

// In the library of patterns, which stands in a module.
std::vector<Value> FindPatternsInModule(const std::string& level, std::string_view name, bool isPatternSet) {
  const std::vector<Value> arguments = {name, isPatternSet, level};
  return As<std::vector<Value>>(FindGlobal("FindPatterns").AsFunction().Call(arguments).first);
}

}  // namespace

std::shared_ptr<const Definition> FindLevel(const std::string& name) {
  const Value level = GlobalRecord("LevelDefs").Get(name);
  if (!level.IsRecord()) return nullptr;
  // The level's name is bound as first argument, so the reader passes only a pattern's name and
  // the set flag.
  Definition definition = ReadDefinition(name, level, std::bind_front(FindPatternsInModule, name));
  ApplySettings(definition);
  return std::make_shared<const Definition>(std::move(definition));
}

}  // namespace board

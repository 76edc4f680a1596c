#include "Host/Board/Levels.h"

#include "Host/Board/ReadDefinition.h"
#include "Host/Core/Globals.h"

namespace board {
namespace {

// In the library of patterns, which stands in a module.
std::vector<Value> FindPatternsInModule(std::string_view name, bool isPatternSet) {
  const std::vector<Value> arguments = {name, isPatternSet};
  return As<std::vector<Value>>(FindGlobal("FindPatterns").AsFunction().Call(arguments).first);
}

}  // namespace

std::shared_ptr<const Definition> FindLevel(const std::string& name) {
  const Value level = GlobalRecord("LevelDefs").Get(name);
  if (!level.IsRecord()) return nullptr;
  return std::make_shared<const Definition>(ReadDefinition(name, level, FindPatternsInModule));
}

}  // namespace board

#include "Host/Board/Levels.h"

#include <algorithm>

#include "Host/Board/ReadDefinition.h"
#include "Host/Core/Globals.h"

namespace board {
namespace {

// In the library of patterns, which stands in a module.
std::vector<Value> FindPatternsInModule(const std::string& level, std::string_view name, bool isPatternSet) {
  const std::vector<Value> arguments = {name, isPatternSet, level};
  return As<std::vector<Value>>(FindGlobal("FindPatterns").AsFunction().Call(arguments).first);
}

// The settings "LevelDefs_<name or number>_numSpins" and "..._stars1" to "..._stars3" hold over the definition.
void ApplySettings(Definition& definition, const std::string& level) {
  const auto setting = [&](const std::string& what, double least, double most) -> std::optional<double> {
    const Value value = GlobalRecord("Config").Get("LevelDefs_" + level + "_" + what);
    return value.IsNumber() ? std::optional(std::clamp(value.Number(), least, most)) : std::nullopt;
  };
  if (const auto spins = setting("numSpins", 1, 99)) definition.spins = static_cast<int>(*spins);
  for (int star = 0; star < 3; ++star) {
    const auto score = setting("stars" + std::to_string(star + 1), 1, 1e12);
    if (score) definition.stars[star] = static_cast<int64_t>(*score);
  }
}

}  // namespace

std::shared_ptr<const Definition> FindLevel(const std::string& name) {
  const Value level = GlobalRecord("LevelDefs").Get(name);
  if (!level.IsRecord()) return nullptr;
  Definition definition = ReadDefinition(name, level, std::bind_front(FindPatternsInModule, name));
  ApplySettings(definition, name);
  const Value spot = GlobalRecord("Level_Names_To_Spots").Get(name);
  if (const bool isOnMainPath = spot && !spot[3]; isOnMainPath) ApplySettings(definition, ToText(spot[1]));
  return std::make_shared<const Definition>(std::move(definition));
}

}  // namespace board

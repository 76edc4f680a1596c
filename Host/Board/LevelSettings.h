// Settings and constants that hold over a level's definition: LevelDefs_<level>_numSpins, _stars1 to _stars3, and
// _wilds or _tweak, so many times as many of them in the slots. The level is named as its definition is, or by its
// number on the main path. A copy goes by what is set for its source.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "Host/Board/Definition.h"

namespace board {

std::string LevelSetting(std::string_view level, std::string_view figure);

void ApplySettings(Definition& definition);

// Without the constants, as people write them: "LevelDefs_HiddenWebs_numSpins = 10".
std::vector<std::string> SettingsOver(const std::string& level);

// A message for each that changes nothing, since it is misspelt or no number.
std::vector<std::string> IdleLevelSettings();

}  // namespace board

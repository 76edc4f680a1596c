// What the tool can do. Each command takes the names of levels; none means all.
#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "Host/Core/Error.h"

using LevelNames = std::vector<std::string>;

// An Error for a name that none of the levels' spots has.
template <class Levels>
void ExpectSpots(const LevelNames& names, const Levels& levels) {
  for (const std::string& name : names) {
    const auto isIt = [&](const auto& level) { return level.spot.definitionName == name; };
    if (std::ranges::none_of(levels, isIt)) throw Error("no spot has the level " + name);
  }
}

void DrawWrittenLevels(const LevelNames& names);
void TuneGeneratedLevels(const LevelNames& names);
void GradeLevels(const LevelNames& names);
void SurveyLevels(const LevelNames& names);
void TellEconomy(const LevelNames& none);

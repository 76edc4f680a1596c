// What the tool can do. Each command takes the names of levels; none means all.
#pragma once

#include <string>
#include <vector>

using LevelNames = std::vector<std::string>;

void DrawWrittenLevels(const LevelNames& names);
void TuneGeneratedLevels(const LevelNames& names);
void GradeLevels(const LevelNames& names);
void SurveyLevels(const LevelNames& names);
void TellEconomy(const LevelNames& none);

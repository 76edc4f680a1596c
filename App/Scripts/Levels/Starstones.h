// Starstones in several colours, and the goal of a level that jails some.
#pragma once

#include "App/Scripts/Levels/Levels.h"

// A "*" in the names of mix and pattern stands for each colour's: "* Link" on "_*" is "Blue Link" on "_Blue". In that
// of the pattern "#" counts the colours from 1 on, and "@" from A on.
void PutStarstones(Level& level, std::initializer_list<int> colors, const std::string& mix,
                   const std::string& pattern = "_*");
void PutJailedStarstones(Level& level, std::initializer_list<int> colors, const std::string& mix,
                         const std::string& pattern = "_*");

// No starstone may remain, free or jailed.
void ConnectJailedStarstones(Level& level);

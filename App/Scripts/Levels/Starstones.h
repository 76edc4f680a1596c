// Starstones in several colours, and the goal of a level that jails some.
#pragma once

#include "App/Scripts/Levels/Levels.h"

// A "*" in the names of mix and pattern stands for each colour's: "* Link" on "_*" is "Blue Link" on "_Blue".
void PutStarstones(Level& level, std::initializer_list<int> colors, const std::string& mix,
                   const std::string& pattern = "_*");
void PutJailedStarstones(Level& level, std::initializer_list<int> colors, const std::string& mix,
                         const std::string& pattern = "_*");
// On "_LinksA", "_LinksB" and so on.
void PutLetteredStarstones(Level& level, std::initializer_list<int> colors, const std::string& mix);

// No starstone may remain, free or jailed.
void ConnectJailedStarstones(Level& level);

// Groups of assets that belong together, such as those of the play screen. Nothing is loaded ahead: pictures and
// sounds are made when they are first used. The console shows a group with `get ResourceGroups.GameScreen`.
#pragma once

#include <string>
#include <vector>

void AddPathsToGroup(const std::string& group, const std::vector<std::string>& paths);

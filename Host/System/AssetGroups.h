// Groups of assets that belong together, such as those of the play screen. Pictures are made when they are
// first shown and kept while there is room, so a group only says which sounds are worth having in memory.
#pragma once

#include <string>
#include <vector>

void AddPathsToGroup(const std::string& group, std::vector<std::string> paths);
const std::vector<std::string>& PathsOfGroup(const std::string& group);

#include "Host/System/AssetGroups.h"

#include <map>

namespace {

std::map<std::string, std::vector<std::string>> groups;

}  // namespace

void AddPathsToGroup(const std::string& group, std::vector<std::string> paths) {
  std::vector<std::string>& all = groups[group];
  all.insert(all.end(), std::make_move_iterator(paths.begin()), std::make_move_iterator(paths.end()));
}

const std::vector<std::string>& PathsOfGroup(const std::string& group) { return groups[group]; }

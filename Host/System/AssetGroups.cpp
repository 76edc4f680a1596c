/*
 * Appends asset paths to a named group in a global record, making the group when it is first
 * named.
 */
#include "Host/System/AssetGroups.h"

#include "Host/Core/Globals.h"

void AddPathsToGroup(const std::string& group, const std::vector<std::string>& paths) {
  Record& groups = GlobalRecord("ResourceGroups");
  if (!groups.Get(group)) groups.Set(group, new Record);
  for (const std::string& path : paths) groups.Get(group).AsRecord().Append(path);
}

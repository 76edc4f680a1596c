/*
 * Goes through two lists of archives and collects the names that fit the land and build and that
 * the device lacks or has in too old a state.
 */
#include "Host/System/Archives.h"

#include <algorithm>

#include "Host/Core/Globals.h"

namespace {

// In the content server's lists, `optional` true marks a required download.
bool IsRequired(const Value& entry, int land, int build) {
  // A bound that isn't given leaves that side open; given bounds are inclusive.
  const Value first = entry["appMinBuild"], last = entry["appMaxBuild"];
  return entry["optional"] && entry["requiredGate"].Number() <= land && (!first || first.Number() <= build) &&
         (!last || build <= last.Number());
}

}  // namespace

std::vector<std::string> ArchivesToDownload(int land, int build,
                                            const std::function<ArchiveState(const std::string& name)>& stateOf) {
  std::vector<std::string> names;
  const auto collect = [&](const char* list, ArchiveState atLeast) {
    for (const Value& entry : GlobalRecord(list).List()) {
      const std::string name = entry["name"].String();
      if (!IsRequired(entry, land, build) || stateOf(name) >= atLeast) continue;
      // A name that stands in both lists keeps its first place.
      if (std::ranges::find(names, name) == names.end()) names.push_back(name);
    }
  };
  // An outdated shared archive will do, so just missing ones are collected here; the forced list
  // also takes outdated ones.
  collect("SharedArchivesMetaData", ArchiveState::Outdated);
  collect("ForcedArchiveUpdates", ArchiveState::Latest);
  return names;
}

// Which archives of art a player needs before entering a land, by the lists `SharedArchivesMetaData` and
// `ForcedArchiveUpdates`.
#pragma once

#include <functional>
#include <string>
#include <vector>

enum class ArchiveState { Missing, Outdated, Latest };

// The names of those to download first, in the order of the lists. `stateOf` tells what the device has of each.
std::vector<std::string> ArchivesToDownload(int land, int build,
                                            const std::function<ArchiveState(const std::string& name)>& stateOf);

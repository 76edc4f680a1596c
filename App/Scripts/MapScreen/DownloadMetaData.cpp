// The archives of art that are downloaded, not shipped with the game: which there are, and from which land on
// each must be present. An archive that was listed in a released build stays listed.

#include "Host/Core/Globals.h"
#include "Host/System/Module.h"

MODULE(DownloadMetaData)

namespace {

// In the content server's list of assets, `optional` true marks a required download.
Value Archive(const std::string& name) {
  return Table{{"name", "RillaneShared_" + name + ".zip"}, {"optional", true}, {"requiredGate", 3}};
}

}  // namespace

ON_LOAD {
  const Value shared = new Record;
  for (const char* name : {"Misc", "Misc2", "BurstTournament", "KingofMountain", "3-5", "6-25", "26-30", "31-35",
                           "36-40", "41-42", "43-44", "45-46", "47-48", "49-50", "51-52", "53-54", "55-56", "57-58",
                           "59-60", "61-62", "85-86", "87-88", "93-94", "95-96", "105-107", "108-110"}) {
    shared.AsRecord().Append(Archive(name));
  }
  Globals().Set("SharedArchivesMetaData", shared);

  // An update is forced on builds from appMinBuild to appMaxBuild, both included. A new entry for the same archive
  // stands before the older ones, whose appMaxBuild then ends one build below it.
  const Value giftsOnPathArt = Archive("Misc2");
  giftsOnPathArt.Set("appMinBuild", 2700);
  Globals().Set("ForcedArchiveUpdates", List{giftsOnPathArt});
}

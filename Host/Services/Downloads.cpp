/*
 * Works out which archives a land lacks from one setting per archive, and sets those when the
 * download is answered with Yes.
 */
#include "Host/Services/Downloads.h"

#include "Host/System/Archives.h"
#include "Host/System/Device.h"
#include "Host/System/Settings.h"

namespace {

// They belong to the device, not to a player.
std::string SettingOf(const std::string& archive) { return "Downloaded_" + archive; }

std::vector<std::string> Missing(int land) {
  if (!Config().Get("StandIn_Download")) return {};
  return ArchivesToDownload(land, BuildNumber(), [](const std::string& name) {
    return Config().Get(SettingOf(name)) ? ArchiveState::Latest : ArchiveState::Missing;
  });
}

}  // namespace

bool NeedsDownload(int land) { return !Missing(land).empty(); }

void DownloadArtOf(int land, std::function<bool()> isWanted, std::function<void(Answer)> done) {
  // The list is made before the request goes out, so Yes marks exactly what was missing then.
  Request(Service::Download, [archives = Missing(land), isWanted, done](Answer answer) {
    // A download given up ends silently: `done` isn't called either.
    if (!isWanted()) return;
    if (answer == Answer::Yes) {
      for (const std::string& name : archives) Config().Set(SettingOf(name), true);
      WriteConfig();
    }
    done(answer);
  });
}

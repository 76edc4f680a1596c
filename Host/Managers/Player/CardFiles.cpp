#include "Host/Managers/Player/CardFiles.h"

#include <map>
#include <set>

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Guarded.h"
#include "Host/Core/Log.h"
#include "Host/Managers/Player/PlayerCard.h"
#include "Host/System/Files.h"
#include "Host/System/Notices.h"

namespace {

// What each card held when it was read, by its path. Saving goes by the index and starts from this, so that neither
// a damaged id nor a new player loses what other sites keep on the card.
Record& CardFiles() { return GlobalRecord("PlayerCardFiles"); }

std::map<std::string, std::string> savedTexts;  // by path, so that an unchanged card is not written again
std::set<std::string> leftAlone;
std::map<std::string, const char*> notices;  // by path, for the player whose card it is

void LeaveAlone(const std::string& path, const std::string& reason, const char* notice) {
  leftAlone.insert(path);
  LogFault(path + " is left as it is, and nothing is saved in it: " + reason);
  notices.emplace(path, notice);
}

// What LoadCard finds in the save before, if there is one.
Value LoadCardBefore(const std::string& path) {
  if (!BringBackDataFile(path)) return false;
  LogFault("The save before takes the place of " + path);
  const Value records = LoadCard(path);
  if (records) notices.emplace(path, "Notice.CardBefore");
  return records;
}

// At each moment the damaged card or the save before it stands at the path, so whenever the game is killed, the next
// start goes on with this.
Value SetAside(const std::string& path, const std::string& reason) {
  try {
    LogFault(path + " is damaged and was set aside as " + SetDataFileAside(path) + ": " + reason);
    const Value records = LoadCardBefore(path);
    if (!records) notices.emplace(path, "Notice.CardSetAside");
    return records;
  } catch (const Error& error) {
    LeaveAlone(path, reason + "; " + error.what(), "Notice.CardUnread");
    return false;
  }
}

}  // namespace

std::string GetPlayerCardFullPath(int index) { return DataFolder() + "/player" + std::to_string(index) + ".card"; }

Value LoadCard(const std::string& path) {
  std::optional<std::string> content;
  try {
    content = ReadDataFile(path);
    if (!content) return LoadCardBefore(path);  // a repair of the disk may leave only that
    const Value records = ReadCard(*content);
    CardFiles().Set(path, records);
    savedTexts[path] = *content;
    return records;
  } catch (const NewerCard& error) {
    LeaveAlone(path, error.what(), "Notice.CardNewer");
  } catch (const Error& error) {
    if (content) return SetAside(path, error.what());
    LeaveAlone(path, error.what(), "Notice.CardUnread");
  }
  return false;
}

bool SaveCard(int index, const Value& player) {
  const std::string path = GetPlayerCardFullPath(index);
  if (leftAlone.contains(path)) return true;
  const Value loaded = CardFiles().Get(path);
  const Ref<Record> records = loaded ? loaded.AsRecord().Copy() : new Record;
  records->Set(kSite, player);
  const std::string text = CardText(records.get());
  std::string& savedText = savedTexts[path];
  if (text == savedText) return true;
  return Guarded("Saving the card of player", index, [&] {
    if (!savedText.empty()) KeepDataFile(path);
    WriteDataFile(path, text);
    savedText = text;
  });
}

void TellOfCard(int index) {
  const auto notice = notices.find(GetPlayerCardFullPath(index));
  if (notice != notices.end()) NotifyPlayer(notice->second);
}

void ForgetCards() {
  savedTexts.clear();
  leftAlone.clear();
  notices.clear();
  Globals().Set("PlayerCardFiles", new Record);
}

Results CopyFile(std::string source, std::string destination) {
  try {
    const std::optional<std::string> content = ReadDataFile(source);
    if (!content) return {false, "there is no file " + source};
    WriteDataFile(destination, *content);
    return {true};
  } catch (const Error& error) {
    return {false, error.what()};
  }
}

static const Publish publishing{
    {"PLAYER_MGR.GetPlayerCardFullPath", GetPlayerCardFullPath},
    {"PLAYER_MGR._DoLoadPlayerCardFile", LoadCard},
    {"CopyFile", CopyFile},
};

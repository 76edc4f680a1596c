/*
 * Loads and saves the cards of the four local players and tells who is in which slot. Load() has
 * the scripts fill the `Players` records; from then on a tick saves if SavePlayersSoon() was
 * called since the last save. For each file, cards_ remembers the records that were read and the
 * text last known to be on disk, so that unchanged cards are not written again. The current
 * players are places in `Players` that point to one of its records, local or remote. The functions
 * that work on the current player need one in slot 1.
 */
#include "Host/Managers/PlayerManager.h"

#include "Host/Core/Error.h"
#include "Host/Core/Log.h"
#include "Host/Managers/PlayerCard.h"
#include "Host/Managers/PublishMethods.h"
#include "Host/Managers/SignIn.h"
#include "Host/Script/Clock.h"
#include "Host/System/Files.h"
#include "Host/System/TimeOfDay.h"

namespace {

constexpr const char* kSite = "rillane";
constexpr int kPlayers = 4;

PlayerManager playerManager;
bool isSaveWanted = false;

Record& Players() { return GlobalRecord("Players"); }
Record& CurrentPlayers() { return Players().Get("current").AsRecord(); }

void SaveWhenWanted() {
  // Many wishes within one tick become a single save.
  if (isSaveWanted && PLAYER_MGR) PLAYER_MGR->Save();
}

}  // namespace

PlayerManager* PLAYER_MGR = &playerManager;

Player* PlayerManager::GetCurrentPlayer(int slot) {
  const Value record = CurrentPlayers().Get(slot);
  if (!record.IsRecord()) return nullptr;
  const auto known = current_.find(slot);
  // The handle is reused only while the slot still holds the same record. After a change of player
  // it is replaced, so a pointer from here should not be kept across one.
  if (known != current_.end() && &known->second.record() == record.RecordOrNull()) return &known->second;
  return &current_.insert_or_assign(slot, Player(&record.AsRecord())).first->second;
}

std::string PlayerManager::GetCurrentPlayerName() {
  const Value name = GetCurrentPlayer(1)->record().Get("Name");
  return name.IsText() ? name.String() : GetDefaultPlayerName();
}

std::string PlayerManager::GetDefaultPlayerName() const { return "Player"; }

std::string PlayerManager::GetCurrentRemotePlayerID() {
  const Value id = GetCurrentPlayer(1)->record().Get("RemotePlayerID");
  return id.IsText() ? id.String() : "";
}

std::string PlayerManager::GetNextRemotePlayerID() const { return RAVE && RAVE->account() ? RAVE->account()->id : ""; }
std::string PlayerManager::GetNextRemotePlayerName() const {
  return RAVE && RAVE->account() ? RAVE->account()->name : "";
}

void PlayerManager::Load() {
  // A static is initialized once, so loading again does not add a second save to each tick.
  [[maybe_unused]] static const bool savesWithTicks = (Clock::OnTick(SaveWhenWanted), true);
  // Emptied before the scripts load, so that no text or records of an earlier load are taken for
  // what is on disk.
  cards_.clear();
  FindGlobal("PlayerManager_LoadGameData").Call({{}, kSite});
  const Value time = GetCurrentPlayer(1)->record().Get("Time");
  if (time.IsRecord()) ResumePlayerTime(time.AsRecord());
}

std::string PlayerManager::TextOfCard(int index) const {
  const auto card = cards_.find(GetPlayerCardFullPath(index));
  const bool isLoaded = card != cards_.end() && card->second.records.IsRecord();
  // Starts from a copy of all that the file held, so the records of other sites are written back
  // unchanged and only our own is replaced.
  const Ref<Record> records = isLoaded ? card->second.records.AsRecord().Copy() : new Record;
  records->Set(kSite, Players().Get(index));
  return CardText(records.get());
}

void PlayerManager::Save() {
  isSaveWanted = false;
  // Set before the texts are made, so that the time is part of the card; Load() resumes from it.
  GetCurrentPlayer(1)->record().Set("Time", SavedPlayerTime());
  for (int index = 1; index <= kPlayers; ++index) {
    const std::string path = GetPlayerCardFullPath(index);
    const std::string text = TextOfCard(index);
    std::string& savedText = cards_[path].savedText;
    if (text == savedText) continue;
    try {
      WriteDataFile(path, text);
      // Remembered only after the write succeeded. After a failure the text still differs, so the
      // next Save() tries again, and the other players' cards are written all the same.
      savedText = text;
    } catch (const Error& error) {
      LogLineOnce("The card of player " + std::to_string(index) + " was not saved: " + error.what());
    }
  }
}

void PlayerManager::ClearCurrentPlayer() {
  for (int index = 1; index <= kPlayers; ++index) {
    // The current player is found among the local ones by comparing records. If he is a remote
    // one, nothing is cleared or saved.
    if (Players().Get(index) != CurrentPlayers().Get(1)) continue;
    FindGlobal("PlayerManager_ClearPlayerByIndex").Call({{}, kSite, index});
    return SavePlayersSoon();
  }
}

std::string PlayerManager::GetPlayerCardFullPath(int index) const {
  return DataFolder() + "/player" + std::to_string(index) + ".card";
}

Value PlayerManager::DoLoadPlayerCardFile(const std::string& path) {
  try {
    const std::optional<std::string> content = ReadDataFile(path);
    if (!content) return false;
    // The text is kept as it was read, so a card that comes out the same is not written at the
    // next save.
    cards_[path] = {ReadCard(*content), *content};
    return cards_[path].records;
  } catch (const Error& error) {
    // The damaged file is set aside because Save() writes to this same path. The caller gets
    // false, as it does when there is no file.
    LogLine(path + " can't be read and was set aside as " + SetDataFileAside(path) + ": " + error.what());
    return false;
  }
}

void PlayerManager::SetCurrentPlayerByPlayerIndex(int index, int slot) {
  CurrentPlayers().Set(slot, Players().Get(index));
}

bool SetCurrentPlayerFromGuid(Value guid, int slot) {
  const auto takes = [&](const Value& player) {
    if (!player.IsRecord() || player["guid"] != guid) return false;
    CurrentPlayers().Set(slot, player);
    return true;
  };
  // The local players come first, so one of them is chosen over a remote one with the same id.
  for (int index = 1; index <= kPlayers; ++index) {
    if (takes(Players().Get(index))) return true;
  }
  for (const Record::Entry& remote : Players().Get("remote").AsRecord().Entries()) {
    if (takes(remote.value)) return true;
  }
  return false;
}

bool HasSeen(std::string category, std::string key) { return PLAYER_MGR->GetCurrentPlayer(1)->HasSeen(category, key); }

void SetSeen(std::string category, std::string key, bool seen) {
  PLAYER_MGR->GetCurrentPlayer(1)->SetSeen(category, key, seen);
}

// Only notes the wish; the next tick after a Load() does the writing, so this can be called for
// every small change.
void SavePlayersSoon() { isSaveWanted = true; }

static const PublishMethods<PlayerManager> publishingManager(
    "PLAYER_MGR", PLAYER_MGR,
    {
        {"GetCurrentPlayerName", &PlayerManager::GetCurrentPlayerName},
        {"GetDefaultPlayerName", &PlayerManager::GetDefaultPlayerName},
        {"GetCurrentRemotePlayerID", &PlayerManager::GetCurrentRemotePlayerID},
        {"GetNextRemotePlayerID", &PlayerManager::GetNextRemotePlayerID},
        {"GetNextRemotePlayerName", &PlayerManager::GetNextRemotePlayerName},
    });
static const Publish publishing{
    {"PLAYER_MGR.GetCurrentPlayer", [](int slot) { return Value(CurrentPlayers().Get(slot)); }},
    {"SetCurrentPlayerFromGuid", SetCurrentPlayerFromGuid},
    {"HasSeen", HasSeen},
    {"SetSeen", SetSeen},
    {"Debug_ClearLocalPlayerAndIAPs", [] { PLAYER_MGR->ClearCurrentPlayer(); }},
};

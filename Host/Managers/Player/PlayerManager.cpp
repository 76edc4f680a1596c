/*
 * Moves the players between their card files and the global `Players`, where `current` holds those
 * in play by slot. Load forgets what is known of the cards and calls PlayerManager_LoadGameData,
 * for which DoLoadPlayerCardFile is published; Save writes the cards whose text has changed.
 * SavePlayersSoon just sets a flag, and a tick that the first Load registers does the writing.
 * Paths in `leftAlone_` are not written until another Load clears them.
 */
#include "Host/Managers/Player/PlayerManager.h"

#include "Host/Core/Error.h"
#include "Host/Core/Guarded.h"
#include "Host/Core/Log.h"
#include "Host/Core/PublishMethods.h"
#include "Host/Managers/Player/PlayerCard.h"
#include "Host/Script/Clock.h"
#include "Host/Services/SignIn.h"
#include "Host/System/Device.h"
#include "Host/System/Files.h"
#include "Host/System/Notices.h"
#include "Host/System/TimeOfDay.h"

namespace {

constexpr const char* kSite = "rillane";
constexpr Microseconds kTimeToRetry = 2'000'000;

PlayerManager playerManager;
bool isSaveWanted = false;
Microseconds nextTry = 0;  // after a save that failed

Record& Players() { return GlobalRecord("Players"); }
Record& CurrentPlayers() { return Players().Get("current").AsRecord(); }

// What each card held when it was read, by its path. Saving goes by the index and starts from this, so that neither
// a damaged id nor a new player loses what other sites keep on the card.
Record& CardFiles() { return GlobalRecord("PlayerCardFiles"); }

// Save takes the wish back itself and renews it when a card fails, so the ticks go on trying, but
// not before `nextTry`.
void SaveWhenWanted() {
  if (isSaveWanted && Clock::Now() >= nextTry && PLAYER_MGR) PLAYER_MGR->Save();
}

}  // namespace

PlayerManager* PLAYER_MGR = &playerManager;

Player* PlayerManager::GetCurrentPlayer(int slot) {
  const Value record = CurrentPlayers().Get(slot);
  if (!record.IsRecord()) return nullptr;
  const auto known = current_.find(slot);
  // A Player wraps one record, so the kept one serves as long as the slot holds that same record.
  // Another record replaces it in place: a pointer handed out earlier then shows the new player.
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
  // A static is set up once, so a second Load adds no second tick.
  [[maybe_unused]] static const bool savesWithTicks = (Clock::OnTick(SaveWhenWanted), true);
  // DoLoadPlayerCardFile fills these again, so they are emptied before the call below. Emptied
  // after it, they would lose the other sites' records, and the next Save would write the cards
  // without them.
  savedTexts_.clear();
  leftAlone_.clear();
  Globals().Set("PlayerCardFiles", new Record);
  FindGlobal("PlayerManager_LoadGameData").Call({{}, kSite});
  const Value time = GetCurrentPlayer(1)->record().Get("Time");
  if (time.IsRecord()) ResumePlayerTime(time.AsRecord());
}

std::string PlayerManager::TextOfCard(int index) const {
  const Value loaded = CardFiles().Get(GetPlayerCardFullPath(index));
  const Ref<Record> records = loaded ? loaded.AsRecord().Copy() : new Record;
  records->Set(kSite, Players().Get(index));
  return CardText(records.get());
}

void PlayerManager::Save() {
  isSaveWanted = false;
  GetCurrentPlayer(1)->record().Set("Time", SavedPlayerTime());
  for (int index = 1; index <= kPlayers; ++index) {
    const std::string path = GetPlayerCardFullPath(index);
    if (leftAlone_.contains(path)) continue;
    const std::string text = TextOfCard(index);
    std::string& savedText = savedTexts_[path];
    if (text == savedText) continue;
    if (Guarded("Saving the card of player", index, [&] { WriteDataFile(path, text); })) {
      // Noted after the write has worked. Noted earlier, a card that failed would pass for
      // unchanged at the next try.
      savedText = text;
      continue;
    }
    NotifyPlayer("Notice.NotSaved");
    isSaveWanted = true;
    nextTry = Clock::Now() + kTimeToRetry;
  }
}

void PlayerManager::ClearCurrentPlayer() {
  for (int index = 1; index <= kPlayers; ++index) {
    if (Players().Get(index) != CurrentPlayers().Get(1)) continue;
    FindGlobal("PlayerManager_ClearPlayerByIndex").Call({{}, kSite, index});
    return SavePlayersSoon();
  }
}

std::string PlayerManager::GetPlayerCardFullPath(int index) const {
  return DataFolder() + "/player" + std::to_string(index) + ".card";
}

Value PlayerManager::DoLoadPlayerCardFile(const std::string& path) {
  // Declared outside the `try` so that the handlers can tell two cases apart: with content, the
  // file was read but is no good card; without, it couldn't be read at all and may still be whole.
  std::optional<std::string> content;
  try {
    content = ReadDataFile(path);
    if (!content) return false;
    const Value records = ReadCard(*content);
    CardFiles().Set(path, records);
    // A card of format 1 differs from its new text at least in the first line, so the next Save
    // writes it in format 2.
    savedTexts_[path] = *content;
    return records;
  } catch (const NewerCard& error) {
    // NewerCard is an Error too, so its handler has to stand first. The other one would set aside
    // a card that a newer game can still read.
    LeaveAlone(path, error.what(), "Notice.CardNewer");
  } catch (const Error& error) {
    if (content) SetAside(path, error.what());
    else LeaveAlone(path, error.what(), "Notice.CardUnread");
  }
  return false;
}

void PlayerManager::LeaveAlone(const std::string& path, const std::string& reason, const char* notice) {
  // Save looks for the path as GetPlayerCardFullPath spells it, so it has to be given that way.
  leftAlone_.insert(path);
  LogFault(path + " is left as it is, and nothing is saved in it: " + reason);
  NotifyPlayer(notice);
}

void PlayerManager::SetAside(const std::string& path, const std::string& reason) {
  try {
    // The move happens while the message is put together. Once it has worked, the path is free for
    // a new card; if it fails, LeaveAlone keeps Save from writing over the damaged one.
    LogFault(path + " is damaged and was set aside as " + SetDataFileAside(path) + ": " + reason);
    NotifyPlayer("Notice.CardSetAside");
  } catch (const Error& error) {
    LeaveAlone(path, reason + "; " + error.what(), "Notice.CardUnread");
  }
}

void PlayerManager::SetCurrentPlayerByPlayerIndex(int index, int slot) {
  const Value player = Players().Get(index);
  if (!player) throw Error("there is no player with the index " + std::to_string(index));
  CurrentPlayers().Set(slot, player);
}

bool SetCurrentPlayerFromGuid(Value guid, int slot) {
  const auto takes = [&](const Value& player) {
    if (!player.IsRecord() || player["guid"] != guid) return false;
    CurrentPlayers().Set(slot, player);
    return true;
  };
  // The four come before the remote players, so if an id is in both, the one with a card here is
  // taken.
  for (int index = 1; index <= PlayerManager::kPlayers; ++index) {
    if (takes(Players().Get(index))) return true;
  }
  for (const Record::Entry& remote : Players().Get("remote").AsRecord().Entries()) {
    if (takes(remote.value)) return true;
  }
  return false;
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

// Slot 1 has to hold a player by now: for an empty slot GetCurrentPlayer gives null, which can't
// be dereferenced.
Player& ThePlayer() { return *PLAYER_MGR->GetCurrentPlayer(1); }

bool HasSeen(std::string category, std::string key) { return PLAYER_MGR->GetCurrentPlayer(1)->HasSeen(category, key); }

void SetSeen(std::string category, std::string key, bool seen) {
  PLAYER_MGR->GetCurrentPlayer(1)->SetSeen(category, key, seen);
}

void SavePlayersSoon() { isSaveWanted = true; }

static const PublishMethods<PlayerManager> publishingManager(
    "PLAYER_MGR", PLAYER_MGR,
    {
        {"GetCurrentPlayerName", &PlayerManager::GetCurrentPlayerName},
        {"GetDefaultPlayerName", &PlayerManager::GetDefaultPlayerName},
        {"GetCurrentRemotePlayerID", &PlayerManager::GetCurrentRemotePlayerID},
        {"GetNextRemotePlayerID", &PlayerManager::GetNextRemotePlayerID},
        {"GetNextRemotePlayerName", &PlayerManager::GetNextRemotePlayerName},
        {"GetPlayerCardFullPath", &PlayerManager::GetPlayerCardFullPath},
        {"_DoLoadPlayerCardFile", &PlayerManager::DoLoadPlayerCardFile},
        {"_LoadNonIndexedPlayers", &PlayerManager::LoadNonIndexedPlayers},
        {"SetCurrentPlayerByPlayerIndex", &PlayerManager::SetCurrentPlayerByPlayerIndex},
    });
static const Publish publishing{
    {"PLAYER_MGR.GetCurrentPlayer", [](int slot) { return Value(CurrentPlayers().Get(slot)); }},
    {"SetCurrentPlayerFromGuid", SetCurrentPlayerFromGuid},
    {"CopyFile", CopyFile},
    {"GetBuildNumber", BuildNumber},
    {"HasSeen", HasSeen},
    {"SetSeen", SetSeen},
    {"Debug_ClearLocalPlayerAndIAPs", [] { PLAYER_MGR->ClearCurrentPlayer(); }},
};

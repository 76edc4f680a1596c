// Makes the players out of their cards: upgrades those of other builds, after a copy of the card was put by, and
// creates players where there is no card.

#include "Host/Managers/PlayerManager.h"

#include "Host/Actor/Events.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Core/Module.h"
#include "Host/System/Device.h"
#include "Host/System/Files.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Player.h"

MODULE(PlayerManager)

namespace {

constexpr int kPlayers = 4;

Record& Players() { return GlobalRecord("Players"); }
Record& SitesByGuid() { return GlobalRecord("MultiSitePlayerTables"); }

void MakeEmptyTables() {
  Globals().Set("MultiSitePlayerTables", new Record);
  Globals().Set("Players", Table{{"current", List{}}, {"remote", List{}}});
  Globals().Set("DummyPlayers", CreateDummyPlayersTable());
}

Value CreateIndexedPlayer(int index, const Value& site) {
  const Value player = CreatePlayer({});
  const Value sites = new Record;
  sites.Set(site, player);
  SitesByGuid().Set(player["guid"], sites);
  Players().Set(index, player);
  return player;
}

// The version stands in a card that anybody may have written, and becomes part of a file's name.
std::string VersionForFileName(const Value& version) {
  constexpr size_t kLongest = 20;
  std::string text = ToText(version.IsNone() ? "nil" : version).substr(0, kLongest);
  for (char& c : text) {
    if (!std::isalnum(static_cast<unsigned char>(c)) && c != '.' && c != '-') c = '_';
  }
  return text;
}

std::string VersionChange(const std::string& from) { return from + "-" + std::to_string(BuildNumber()); }

// Upgrades that fail are logged; the player keeps what he has.
void Upgrade(const char* hook, const char* whose, const Value& player, const Value& upgradeInfo) {
  const Value upgrade = FindGlobal(hook);
  if (!upgrade) return;
  try {
    upgrade.Call({player, upgradeInfo});
  } catch (const std::exception& error) {
    LogLine(std::string("Error applying ") + whose + "-specific player card updates: " + error.what());
  }
}

void ChooseCurrentPlayer(PlayerManager& manager) {
  const Value guid = Config().Get("current_player_1_guid");
  if (guid.IsNumber() && SetCurrentPlayerFromGuid(guid, 1)) return;
  manager.SetCurrentPlayerByPlayerIndex(1, 1);
}

}  // namespace

// "" when the card is of this build.
FUNCTION(std::string, GetPlayerCardBackupFile, std::string path, Value player) {
  const Value version = player["Card_Version"];
  if (version == Value(BuildNumber())) return "";
  return path + ".BackupFromUpgrade_" + VersionChange(VersionForFileName(version));
}

FUNCTION(void, HandlePlayerCardBackup, std::string path, Value player) {
  const std::string backup = GetPlayerCardBackupFile(path, player);
  if (backup.empty()) return;
  try {
    WriteDataFile(backup, ReadDataFile(path).value());
  } catch (const std::exception& error) {
    LogLine("ERROR BACKING UP PLAYER CARD:\n\told file: " + path + "\n\tnew file: " + backup + "\n\terror: " + error.what());
  }
}

// The engine's own part of an upgrade.
FUNCTION(void, EngineUpdatePlayer, Value player, Value upgradeInfo) {}

// Both upgrades see the version that the card had.
FUNCTION(void, DoPlayerUpdate, Value player) {
  const Value upgradeInfo = new Record;
  Upgrade("EngineUpdatePlayer", "engine", player, upgradeInfo);
  Upgrade("UpdatePlayer", "app", player, upgradeInfo);

  const Value version = player["Card_Version"];
  player.Set("Card_Version", BuildNumber());
  if (!player["CardUpdates"].IsRecord()) player.Set("CardUpdates", new Record);
  if (version != Value(BuildNumber())) {
    player["CardUpdates"].AsRecord().Append(VersionChange(version.IsNone() ? "nil" : ToText(version)));
  }
}

FUNCTION(void, PlayerManager_LoadGameData, PlayerManager* manager, Value site) {
  MakeEmptyTables();
  std::vector<int> missing;
  for (int index = 1; index <= kPlayers; ++index) {
    const std::string path = manager->GetPlayerCardFullPath(index);
    const Value sites = manager->DoLoadPlayerCardFile(path);
    if (!sites) LogLine("Couldn't load card file for player " + std::to_string(index) + ".");
    const Value player = sites ? sites[site] : Value();
    if (!player) {
      missing.push_back(index);
      continue;
    }
    const bool hasGuid = player["guid"].IsNumber();
    if (!hasGuid) LogLine("Unable to detect loaded player guid!");
    SitesByGuid().Set(hasGuid ? player["guid"] : CreatePlayerGuid(), sites);
    Players().Set(index, player);
    HandlePlayerCardBackup(path, player);
    DoPlayerUpdate(player);
  }
  for (int index : missing) CreateIndexedPlayer(index, site);
  manager->LoadNonIndexedPlayers();
  ChooseCurrentPlayer(*manager);
  PostEvent(EventHub(), "ORVO_PLAYERCHANGE", {});
}

FUNCTION(Value, PlayerManager_ClearPlayerByIndex, PlayerManager* manager, Value site, int index) {
  LogLine("ClearPlayerByIndex: playerIndex:" + std::to_string(index));
  const Value old = Players().Get(index);
  int slot = 0;
  for (const Record::Entry& current : Players().Get("current").AsRecord().Entries()) {
    if (current.value == old && !slot) slot = current.key.Integer();
  }
  const Value sites = old.IsRecord() && old["guid"] ? SitesByGuid().Get(old["guid"]) : Value();
  if (sites) sites.Set(site, {});
  const Value player = CreateIndexedPlayer(index, site);
  if (slot) manager->SetCurrentPlayerByPlayerIndex(index, slot);
  return player;
}

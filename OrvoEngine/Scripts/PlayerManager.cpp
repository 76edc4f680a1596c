// Makes the players out of their cards: upgrades those of other builds, after a copy of the card was put by, and
// creates players where there is no card.

#include "Host/Actor/Events.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Managers/Player/CardFiles.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Player.h"

MODULE(PlayerManager)

namespace {

Record& Players() { return GlobalRecord("Players"); }
// From a player's id to the sites of his card, a record that holds one player for each site.
Record& SitesByGuid() { return GlobalRecord("MultiSitePlayerTables"); }

void MakeEmptyTables() {
  Globals().Set("MultiSitePlayerTables", new Record);
  Globals().Set("Players", Table{{"current", List{}}, {"remote", List{}}});
  // The dummies bring their own ids, so nothing has to be drawn while the tables are still being
  // made.
  Globals().Set("DummyPlayers", CreateDummyPlayersTable());
}

// The new player is entered twice, under his index and under his site, and both must mean the same
// record: ClearPlayerByIndex compares them. He has no `Name` yet, so IsCardEmpty is true of him.
Value CreateIndexedPlayer(int index, const Value& site) {
  const Value player = CreatePlayer({});
  const Value sites = new Record;
  sites.Set(site, player);
  SitesByGuid().Set(player["guid"], sites);
  Players().Set(index, player);
  return player;
}

Value RunningVersion() { return FindGlobal("Card_Version"); }

std::string VersionText(const Value& version) { return version.IsNone() ? "nil" : ToText(version); }

// The version stands in a card that anybody may have written, and becomes part of a file's name.
std::string VersionForFileName(const Value& version) {
  constexpr size_t kLongest = 20;
  std::string text = VersionText(version).substr(0, kLongest);
  for (char& c : text) {
    // Separators of paths become underscores as well, so "1.0/../x" turns into "1.0_.._x" and
    // stays one part of the file's name.
    if (!std::isalnum(static_cast<unsigned char>(c)) && c != '.' && c != '-') c = '_';
  }
  return text;
}

// Upgrades that fail are logged; the player keeps what he has.
void Upgrade(const char* hook, const char* whose, const Value& player, const Value& upgradeInfo) {
  // Hooks are found by their global name, and one that isn't defined is passed over. As each call
  // catches its own errors, a failure in the engine's part doesn't keep the app's from running.
  const Value upgrade = FindGlobal(hook);
  if (!upgrade) return;
  try {
    upgrade.Call({player, upgradeInfo});
  } catch (const std::exception& error) {
    LogFault(std::string("Error applying ") + whose + "-specific player card updates: " + error.what());
  }
}

// The first slot that holds the player; 0 when none does.
int GetCurrentPlayerIndex(const Value& player) {
  int first = 0;
  for (const Record::Entry& slot : Players().Get("current").AsRecord().Entries()) {
    // The lowest key is kept, whatever order the entries come in. Slots count from 1, which leaves
    // 0 free to mean none.
    if (slot.value == player && (!first || slot.key.Integer() < first)) first = slot.key.Integer();
  }
  return first;
}

void ChooseCurrentPlayer() {
  const Value guid = Config().Get("current_player_1_guid");
  // If the settings hold no number, or no player can be chosen by it, the first player takes the
  // first slot.
  if (guid.IsNumber() && SetCurrentPlayerFromGuid(guid, 1)) return;
  SetCurrentPlayerByPlayerIndex(1, 1);
}

}  // namespace

// Nothing when the card is of this build.
FUNCTION(Value, GetPlayerCardBackupFile, std::string path, Value player) {
  const Value version = player.IsRecord() ? player["Card_Version"] : Value();
  if (version == RunningVersion()) return {};
  // A card "a" of version 41 under build 42 gives "a.BackupFromUpgrade_41-42". A card without a
  // version has "nil" in place of 41.
  return path + ".BackupFromUpgrade_" + VersionForFileName(version) + "-" + VersionText(RunningVersion());
}

FUNCTION(void, HandlePlayerCardBackup, std::string path, Value player) {
  const Value backup = GetPlayerCardBackupFile(path, player);
  if (!backup) return;
  const Results copied = CopyFile(path, backup.String());
  // A copy that fails is only logged; the caller goes on to the upgrade all the same.
  if (copied.first) return;
  LogLine("ERROR BACKING UP PLAYER CARD:\n\told file: " + path + "\n\tnew file: " + backup.String() +
          "\n\terror: CopyFile failed: " + copied.second.String());
}

// The engine's own part of an upgrade.
FUNCTION(void, EngineUpdatePlayer, Value player, Value upgradeInfo) {}

// Both upgrades see the version that the card had.
FUNCTION(void, DoPlayerUpdate, Value player) {
  // One record for both upgrades, so what the engine's part leaves in it can be read by the app's.
  const Value upgradeInfo = new Record;
  Upgrade("EngineUpdatePlayer", "engine", player, upgradeInfo);
  Upgrade("UpdatePlayer", "app", player, upgradeInfo);

  // Read before the next line overwrites it, or the two would always be equal and no step such as
  // "41-42" would be added to `CardUpdates`.
  const Value version = player["Card_Version"];
  player.Set("Card_Version", RunningVersion());
  if (!player["CardUpdates"].IsRecord()) player.Set("CardUpdates", new Record);
  if (version != RunningVersion()) {
    player["CardUpdates"].AsRecord().Append(VersionText(version) + "-" + VersionText(RunningVersion()));
  }
}

FUNCTION(void, PlayerManager_LoadGameData, Value /*manager*/, Value site) {
  MakeEmptyTables();
  // Players without a card are created only after every card was read, so that their new ids are
  // checked against all the loaded players and not just the earlier ones.
  std::vector<int> missing;
  for (int index = 1; index <= kPlayers; ++index) {
    const std::string path = GetPlayerCardFullPath(index);
    const Value sites = LoadCard(path);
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
    // The copy must come before the upgrade: DoPlayerUpdate sets the card's version to the running
    // one, after which no backup would seem to be needed.
    HandlePlayerCardBackup(path, player);
    DoPlayerUpdate(player);
  }
  for (int index : missing) CreateIndexedPlayer(index, site);
  ChooseCurrentPlayer();
  EventHub().PostEvent("ORVO_PLAYERCHANGE", {});
}

FUNCTION(Value, PlayerManager_ClearPlayerByIndex, Value /*manager*/, Value site, int index) {
  LogLine("ClearPlayerByIndex: playerIndex:" + std::to_string(index));
  const Value old = Players().Get(index);
  if (!old) throw Error("there is no player with the index " + std::to_string(index));
  // Asked with the old player, before he is replaced, because the new one doesn't stand in any
  // slot yet.
  const int slot = GetCurrentPlayerIndex(old);
  // Only this site is emptied, and only if it still holds the old player; what the card keeps for
  // other sites is left alone.
  if (const Value sites = SitesByGuid().Get(old["guid"]); sites && sites[site] == old) sites.Set(site, {});
  const Value player = CreateIndexedPlayer(index, site);
  if (slot) SetCurrentPlayerByPlayerIndex(index, slot);
  return player;
}

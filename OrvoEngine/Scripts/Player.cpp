/*
 * Builds the records of players and finds or exchanges them in the global tables. CreatePlayer
 * lays the caller's fields over a set of defaults, and draws an id when none is given. Drawn ids
 * are checked against `Players`, its `remote` list and `DummyPlayers`, so those tables should be
 * filled before new ids are drawn. `Card_Version` is set at loading because each new record takes
 * it over.
 */
#include "OrvoEngine/Scripts/Player.h"

#include <random>

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(Player)

namespace {

constexpr int kLastReservedGuid = 1000;  // the dummies have the first of them
// The highest id is 1000 + 2'000'000'000 = 2'000'001'000, still below the 2'147'483'647 that an
// int of 32 bits holds. The lowest drawn is 1001, so a drawn id never meets a reserved one.
constexpr int kMostDrawn = 2'000'000'000;

// Not of the game's own chances: with the same seed, two people's players must still differ.
int DrawGuid() {
  static std::random_device device;
  return kLastReservedGuid + std::uniform_int_distribution<int>(1, kMostDrawn)(device);
}

// The first player of the group that has the id.
Value FindWithGuid(const Value& players, const Value& guid) {
  for (const Record::Entry& entry : players.AsRecord().Entries()) {
    // `Players` also holds its lists `current` and `remote` next to the players, and these have no
    // id of their own.
    if (entry.value.IsRecord() && entry.value["guid"] == guid) return entry.value;
  }
  return {};
}

void ReplaceIn(const Value& holder, const Value& oldRecord, const Value& newRecord) {
  for (const Record::Entry& entry : holder.AsRecord().Entries()) {
    // Goes on after a match, since the same player may stand under several keys.
    if (entry.value == oldRecord) holder.Set(entry.key, newRecord);
  }
}

}  // namespace

ON_LOAD { Globals().Set("Card_Version", BuildNumber()); }

FUNCTION(Value, CreateEngineOptionsTable) { return new Record; }

FUNCTION(Value, CreateOptionsTable) {
  const Value gameOptions = Table{
      {"player", Table{
          {"selectedPicture", "photoPlayer.female.png"},
          {"customPicture", "photoPlayer.custom.png"},
          {"pictureType", "female"},
      }},
      {"game", Table{{"mode", "Standard"}}},
  };
  return JoinTables({{CreateEngineOptionsTable(), gameOptions}});
}

FUNCTION(Value, CreateGameModeTable) { return Table{{"Standard", Table{{"Rank", "???"}}}}; }

FUNCTION(Value, CreateGameSaveTable) { return Table{{"Standard", Table{{"CurrentRound", 0}}}}; }

FUNCTION(Value, GetPlayerWithGuid, Value guid, bool noError) {
  const Value players = FindGlobal("Players");
  // The order matters where an id occurs twice: the first group with a match wins. A group that is
  // not there is passed over.
  for (const Value& group : {players, players["remote"], FindGlobal("DummyPlayers")}) {
    const Value found = group.IsRecord() ? FindWithGuid(group, guid) : Value();
    if (found) return found;
  }
  if (!noError) throw Error("GetPlayerWithGuid failed, invalid guid=" + ToText(guid));
  return {};
}

// Draws until nobody has the id. `noError` must be true here, as finding nobody is the wanted
// outcome and would otherwise throw.
FUNCTION(Value, CreatePlayerGuid) {
  int guid = DrawGuid();
  while (GetPlayerWithGuid(guid, true)) guid = DrawGuid();
  return guid;
}

FUNCTION(Value, CreatePlayer, Value overrides) {
  // An id that is given is taken as it is, without a look at whether somebody has it already.
  const bool hasGuid = overrides.IsRecord() && overrides["guid"];
  const Value player = Table{
      {"guid", hasGuid ? overrides["guid"] : CreatePlayerGuid()},
      {"Card_Version", FindGlobal("Card_Version")},
      {"Game_Modes", CreateGameModeTable()},
      {"Options", CreateOptionsTable()},
      {"Game_Saves", CreateGameSaveTable()},
  };
  return JoinTables({{player, overrides}});
}

FUNCTION(void, ReplacePlayerTable, Value oldRecord, Value newRecord) {
  const Value players = FindGlobal("Players");
  for (const Value& holder : {players, players["remote"], players["current"], FindGlobal("DummyPlayers")}) {
    ReplaceIn(holder, oldRecord, newRecord);
  }
  // These tables lie one level deeper: an id leads to the sites of a card, and each site to a
  // player. Only the players are exchanged; the id that they are filed under stays.
  for (const Record::Entry& sites : GlobalRecord("MultiSitePlayerTables").Entries()) {
    ReplaceIn(sites.value, oldRecord, newRecord);
  }
}

FUNCTION(bool, IsCardEmpty, Value player) { return !player || !player["Name"] || !player["guid"]; }

FUNCTION(bool, IsGameGuidInTable, Value guid, Value games) {
  for (const Value& game : games.AsRecord().List()) {
    if (game["guid"] == guid) return true;
  }
  return false;
}

FUNCTION(Value, CreateDummyPlayersTable) {
  const Value players = new Record;
  for (const char* name : {"Anna", "Ben", "Clara", "David", "Emma"}) {
    // The ids follow the order of the names, from 1 for Anna to 5 for Emma, all within the
    // reserved range.
    players.AsRecord().Append(CreatePlayer(Table{{"guid", players.AsRecord().Length() + 1}, {"Name", name}}));
  }
  return players;
}

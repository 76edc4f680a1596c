// Who plays: loads and saves the cards of the four players, and knows which of them is in play.
#pragma once

#include <map>
#include <set>
#include <string>

#include "Host/Core/Function.h"
#include "Host/Managers/Player/ThePlayer.h"

class PlayerManager {
 public:
  static constexpr int kPlayers = 4;

  // Nobody in the slot: null. Slot 1 holds the player in play.
  Player* GetCurrentPlayer(int slot);

  std::string GetCurrentPlayerName();
  std::string GetDefaultPlayerName() const;

  // The sign-in account that the player in play belongs to, and the one that is signed in now; "" for none.
  std::string GetCurrentRemotePlayerID();
  std::string GetNextRemotePlayerID() const;
  std::string GetNextRemotePlayerName() const;

  // Reads all cards anew. What was not saved is gone.
  void Load();

  // Writes the cards of the players that changed. A card that can't be written is reported and tried again later.
  void Save();

  // Makes a new player in place of the one in play, without touching what other sites keep of him.
  void ClearCurrentPlayer();

  // For the module that makes the players' records out of the cards.
  std::string GetPlayerCardFullPath(int index) const;
  Value DoLoadPlayerCardFile(const std::string& path);  // the records of all sites; false without a readable card
  void LoadNonIndexedPlayers() {}                       // other people's players come with the sign-in service
  void SetCurrentPlayerByPlayerIndex(int index, int slot);

 private:
  std::string TextOfCard(int index) const;
  void LeaveAlone(const std::string& path, const std::string& reason, const char* notice);
  void SetAside(const std::string& path, const std::string& reason);

  std::set<std::string> leftAlone_;                // the paths of cards that could not be read
  std::map<int, Player> current_;                  // by slot
  std::map<std::string, std::string> savedTexts_;  // by path, so that an unchanged card is not written again
};

extern PlayerManager* PLAYER_MGR;

// Makes the player with that id current in the slot, unless there is none.
bool SetCurrentPlayerFromGuid(Value guid, int slot);

// For the backups of cards: true, or false and the reason. The copy is whole or not there at all.
Results CopyFile(std::string source, std::string destination);

// For functions that are called by name: there is one player manager, so whatever names it means this one.
template <>
struct Converter<PlayerManager*> {
  static PlayerManager* From(const Value&) { return PLAYER_MGR; }
};

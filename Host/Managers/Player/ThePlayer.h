// The player in play: what he owns and has reached. His card keeps it, and scripts see it in `Players`.
#pragma once

#include <string>
#include <string_view>

#include "Host/Managers/Lands/LevelSpot.h"
#include "Host/Managers/Player/CardRecord.h"

class Player : public CardRecord {
 public:
  using CardRecord::CardRecord;

  std::string Name() const;
  void SetName(std::string_view name) const;  // a blank one is none, and changes nothing

  // What he owns, by the names that rewards use: "Gold", "SpecialRed", "SpecialBlue", "SpecialGreen", and those
  // of tricks and boosts. Only `Trade` changes it.
  int Owned(std::string_view thing) const;

  int OpenLand() const;  // the highest whose gate he has passed

  // The furthest level of the main path that he may play, and the stars that he has won in one.
  int ReachedLevel() const;
  int StarsOfLevel(int level) const { return ResultOf({level}).stars; }

  // The best that he did there.
  LevelResult ResultOf(LevelSpot spot) const;
  void KeepResult(LevelSpot spot, LevelResult result) const;  // as far as it is better

 private:
  int LevelsWonInARow() const;
};

// For code that runs only while there is one.
Player ThePlayer();

// Until he gives himself one.
inline constexpr const char* kDefaultName = "Player";

// Whether something was shown to him before, by a category such as "SpecialGems" and a key of it.
bool HasSeen(std::string_view category, std::string_view key);
void SetSeen(std::string_view category, std::string_view key, bool seen = true);
void ForgetAllSeen();

// Where he plays or is about to; number 0 outside of the levels.
LevelSpot CurrentLevel();
void EnterLevel(LevelSpot spot);

// Makes one of the four players, or the one with that id, the player of the slot. Slot 1 holds the player in play.
inline constexpr int kPlayers = 4;
void SetCurrentPlayerByPlayerIndex(int index, int slot);
bool SetCurrentPlayerFromGuid(Value guid, int slot);  // false when there is none

// A player: what he owns and has reached. His record is the one that his card keeps and that scripts see in
// `Players`; whatever changes here is saved with the next tick.
#pragma once

#include <string>
#include <string_view>

#include "Host/Core/Record.h"
#include "Host/Managers/Lands/LevelSpot.h"

class Player {
 public:
  explicit Player(Ref<Record> record) : record_(std::move(record)) {}
  Record& record() const { return *record_; }

  // A record within the player's record, made empty when it isn't there yet.
  Record& Section(std::string_view name) const;

  // What he owns, by the names that rewards use: "Gold", "SpecialRed", "SpecialBlue", "SpecialGreen", and those
  // of tricks and boosts. Only `Trade` changes it.
  int Owned(std::string_view thing) const;

  int OpenLand() const;  // the highest whose gate he has passed

  // The furthest level of the main path that he may play, and the stars that he has won in one.
  int ReachedLevel() const;
  int StarsOfLevel(int level) const;

  // The best that he did there.
  LevelResult ResultOf(LevelSpot spot) const;
  void KeepResult(LevelSpot spot, LevelResult result);  // as far as it is better

  // Whether something was shown to him before, by a category such as "SpecialGems" and a key of it.
  bool HasSeen(std::string_view category, std::string_view key) const;
  void SetSeen(std::string_view category, std::string_view key, bool seen = true);

  // The gold that the star, 1 to 3, of a level pays when it is first won. All levels pay alike, whatever kind the
  // caller names.
  int GetGoldForStarAward(int star, int kindOfLevel = 5) const;

  // The level that he plays or is about to.
  void EnterLevel(LevelSpot spot);
  int CurrentLevel() const { return currentLevel_; }               // its number on the main path, 0 anywhere else
  bool IsPlayingVadILevel() const { return isPlayingVadILevel_; }  // whether the mountain event has it

 private:
  int LevelsWonInARow() const;

  Ref<Record> record_;
  int currentLevel_ = 0;
  bool isPlayingVadILevel_ = false;
};

// The one in play, for code that runs only while there is one.
Player& ThePlayer();

// Whether something was shown to him before.
bool HasSeen(std::string category, std::string key);
void SetSeen(std::string category, std::string key, bool seen);

// Saves with the next tick. Whatever changes a player's record calls it.
void SavePlayersSoon();

// A player: what he owns and has reached. His record is the one that his card keeps and that scripts see in
// `Players`; whatever changes here is saved with the next tick.
#pragma once

#include <string_view>

#include "Host/Core/Record.h"

enum class GameKind { Level, Challenge, LabEvent, TreasureCave, Mountain };

// Where a level is played. Results go by it and not by the definition's name, since a few stand at two spots.
struct LevelSpot {
  int number = 0;    // the level's on the main path, else its index in the land's side levels
  int sideLand = 0;  // 0 on the main path

  // The last spot of that definition in the level order; number 0 when it has none.
  static LevelSpot Of(std::string_view definitionName);

  Value Entry() const;  // of `Levels` or `SideLevels`; nothing when there is no such spot
  int Land() const;
  GameKind Kind() const;  // a tunnel's is Level, the Burst tournament's LabEvent
  bool IsTunnel() const;
  bool IsCaveLevel() const;

  bool operator==(const LevelSpot&) const = default;
};

struct LevelResult {
  int stars = 0;
  int score = 0;
};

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
  bool HasSeenSpecialGems() const;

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

// How many lands are in play.
int TotalLands();

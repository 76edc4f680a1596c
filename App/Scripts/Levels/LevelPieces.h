// The pieces of level data, written in its own terms:
//
//   Stone().ExtraHits(1).Ringed()      Gem(Red).Specials(Specials::HorizontalSplash)
//
// One form serves everywhere. As an element of a mix it is a kind of piece; in a pattern entry its
// fields are given to the pieces that stand there, and all others stay; as a filter it picks the
// pieces that agree with it.
#pragma once

#include "App/Scripts/Levels/FeatureSet.h"
#include "Host/Core/Table.h"

class PieceData {
 public:
  PieceData();
  explicit PieceData(const Value& record);
  PieceData(const PieceData& other);
  ~PieceData();  // not inline, since a level's function holds hundreds

  // Each returns a changed copy. Lists of names may be written as a single name.
  PieceData Name(const std::string& name) const;
  PieceData Weight(double weight) const;
  PieceData Color(int color) const;
  PieceData MatchFlags(board::Colors flags) const;
  PieceData AnyOneMatchFlag() const;  // each piece gets one colour of its flags
  PieceData Specials(board::Specials specials) const;
  PieceData Bursting(board::Specials splash) const;  // besides the specials that it has
  PieceData CancelSpecials(board::Specials specials) const;
  PieceData SpreadSpecials(board::Specials specials) const;
  PieceData AugmentSpecials(board::Specials specials) const;
  PieceData SpawnTypes(Node mixes) const;
  PieceData SpawnBelowTypes(Node mixes) const;
  PieceData MatchPatterns(Node entries) const;
  PieceData IsGemSpawner() const;
  PieceData SkinVariant(const std::string& skin) const;
  PieceData CancelsSkinVariant(const std::string& skin) const;
  PieceData Icon(const std::string& icon) const;
  PieceData Ringed() const;
  PieceData ExtraHits(int hits) const;
  PieceData TurnsToLoss(int turns) const;
  PieceData TurnsToVanish(int turns) const;  // and the value from which it counts
  PieceData ExtraSpawns(int step) const;
  PieceData TotalSpawns(int steps) const;

  // Of the cell under the piece, in pattern entries.
  PieceData MatchRequirement(int matches) const;
  PieceData GemEater(int cooldown = 0, int delay = 0) const;
  PieceData SpreadingPatternsDeadzones() const;

  // In filters.
  PieceData HasSpecials(board::Specials specials) const;
  PieceData HasCountdown() const;
  PieceData Retry() const;  // draws another random spot until one fits

  // Any other field.
  PieceData With(const char* key, const Value& value) const;

  const Value& AsValue() const { return record_; }

 private:
  Value record_;
};

// Gems
PieceData Gem(int color);
PieceData AnyGem(board::Colors flags);  // one of several colours
PieceData SuperWild();
PieceData VaultKey(int color);  // for the vaults of its colour

// Obstacles without a colour
PieceData Stone(int extraHits = 0);
PieceData Rock(int extraHits = 0);  // a stone that looks like one in every land
PieceData Crate();
PieceData Steel(const std::string& skin = "");
PieceData Fence(const std::string& skin = "");
PieceData GiftBox(const std::string& spawnMix, const std::string& skin, int extraHits = 0);
PieceData Lock();
PieceData Barrel(const std::string& spawnMix = "");  // without a mix: a boulder
PieceData LockedGift(const std::string& spawnMix);
PieceData Maker(Node mixes, const std::string& skin = "");         // fills the cell below
PieceData FlippedMaker(Node mixes, const std::string& skin = "");  // the cell above
PieceData VineGenerator();
PieceData Lava();
PieceData MultiLava();
// Comes back as a piece of `spawnMix`; without one it is used once.
PieceData Switch(const std::string& skin, const std::string& spawnMix, Node matchPatterns = {});

// What falls or rises to be collected
PieceData Chest();
PieceData Coconut(const std::string& spawnMix = "");
PieceData FancyElevator();
PieceData FreightElevator(const std::string& spawnMix = "");

// Coats over a gem, which keeps its colour
PieceData Jail();
PieceData DoubleJail();
PieceData Amber();
PieceData Dew();  // amber that looks like water
PieceData Vines();
PieceData Ice();
PieceData Balloon();
PieceData Lantern();
PieceData DarkCloud();
PieceData Armor();  // nothing eats the gem
PieceData Wings();
PieceData Winged(board::Specials obstacle);  // wings on a stone, a chest

// Coloured pieces with a life of their own. The colour is that of the gem below, or is added.
PieceData Bomb(int turns);
PieceData FloorBomb();
PieceData Laser(board::Specials splash, const std::string& spawnMix, const std::string& skin = "");
PieceData LockedLaser(board::Specials splash, const std::string& spawnMix, const std::string& skin);
PieceData ColorBarrel(const std::string& spawnMix);
PieceData Boomerang();

// Marks
PieceData Ring();
PieceData Coverage(int matches = 1);
PieceData Eater(int cooldown = 0, int delay = 0);

// The name with the colour's in place of its "*".
std::string WithColor(std::string name, int color);

// A list of names; of a single one, too.
Value NameList(Node names);

// What filters ask for most: exactly these specials, or a coat of them.
PieceData With(board::Specials specials);
PieceData WithCoat(board::Specials specials);

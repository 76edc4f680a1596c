// The discoveries, one in each land from 2 on. Their pieces come with the first stars of some levels. With all of them
// a discovery is built and upgraded for gold, and yields special gems until its stock is used up.
#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "Host/Managers/Lands/LevelSpot.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/System/TimeOfDay.h"

// What the player in play has of one. Amounts of gems are of each of the three colours.
class Discovery {
 public:
  static constexpr int kTopLevel = 3;

  static std::optional<Discovery> OfLand(int land);  // none in land 1 and beyond the last
  static std::vector<Discovery> Reached();           // those of the open lands, the lowest first

  // The lowest of those that is so, as in First(&Discovery::CanBuild).
  static std::optional<Discovery> First(const std::function<bool(const Discovery&)>& isSo);

  static int YieldOfLevel(int level);  // in a day
  static int PriceOfLevel(int level);  // in gold

  int land() const { return land_; }
  const Value& entry() const { return entry_; }  // of `Buildings`

  // Pieces count from 1.
  int PieceCount() const;
  LevelSpot SpotOfPiece(int piece) const;
  bool HasPiece(int piece) const;
  bool HasAnyPiece() const;
  std::vector<LevelSpot> LevelsWithPieces() const;  // with those that he still lacks

  int Level() const;  // 0 until it is built
  int Stock() const;
  int FullStock() const;  // all that its levels have added
  double Fill() const;    // of its bar, from 0 to 1
  int Gathered() const;

  bool CanBuild() const { return Level() == 0 && LevelsWithPieces().empty(); }
  bool CanUpgrade() const { return Level() > 0 && Level() < kTopLevel; }
  bool CanHarvest() const;
  bool IsEmpty() const { return Level() > 0 && Stock() == 0; }

  // Pays what has gathered, and answers how much. Nothing before the bar is a third full.
  int Harvest() const;

  // Builds or upgrades it, after paying out what has gathered. Any but its next level is AlreadyDone.
  Traded Buy(int level) const;

 private:
  Discovery(int land, Value entry) : land_(land), entry_(std::move(entry)) {}
  void Keep(int level, int stock) const;
  int PayOut() const;

  int land_;
  Value entry_;
};

// From its land's top left corner.
std::optional<Point> DiscoveryPlace(int land);

// The number of the piece that this level's first star wins, if it has one.
std::optional<int> PieceAt(LevelSpot spot);
bool HoldsPiece(LevelSpot spot);     // one that is still to be won
Value PieceImageAt(LevelSpot spot);  // of a level that has one

// The lowest that is open and holds one. The pieces on the main path come by themselves.
std::optional<LevelSpot> TunnelWithPiece();

// The set-ups of lasers: the mixes out of which they come back, and what is left of them in the end game.
#pragma once

#include "App/Scripts/Levels/Levels.h"

// Where a laser fires.
constexpr board::Specials kAcross = Specials::HorizontalSplash, kDown = Specials::VerticalSplash;

std::string LaserSkin(board::Specials direction);  // "LaserH" or "LaserV"
std::string LaserName(int color);                  // in a mix that names its lasers after their colours: "blue"

// The same laser, which fires nothing.
PieceData Disarmed(const PieceData& laser);

// In the jungle's skin: one laser, and what `Level::LaserMix` makes.
PieceData JungleLaser(board::Specials direction, const std::string& mix);
PieceData JungleLasers(Level& level, const std::string& mix, board::Specials direction,
                       std::initializer_list<int> colors, int endGameColor);

// A laser for a pattern entry, which a piece of the mix follows.
PieceData LaserSpawner(board::Specials direction, const std::string& mix);

// A laser of the end game. It fires nothing, so only its skin tells its direction.
PieceData SpentLaser(board::Specials direction, const std::string& mix);

// The mix of lasers that come back in any of the colours.
void RandomLasers(Level& level, const std::string& mix, board::Specials direction, std::initializer_list<int> colors);

// The mix "LockedLaserH" or "LockedLaserV", which gives steel in the end game. Returns its laser.
PieceData LockedLasers(Level& level, board::Specials direction);
// Both, each followed by the other. Returns the laser that fires across.
PieceData RotatingLockedLasers(Level& level);

// Lasers that come back in the next colour: red, yellow, green, blue, purple. Each colour has its mix, and the suffixes
// follow the colour's name in that of the mix and of its piece.
class LaserCycle {
 public:
  LaserCycle(Level& level, board::Specials direction, const std::string& mixSuffix, const std::string& pieceSuffix);

  PieceData Spawner(int color) const;

 private:
  std::string MixAfter(int color) const;

  board::Specials direction_;
  std::string mixSuffix_;
};

/*
 * Builds lasers whose spawn mix names the mix that their successor comes out of, and registers
 * such mixes with a level. A mix set up here is filled twice under one name: for play with lasers
 * that fire, and under EndGame() with a spent laser or steel. A laser refers to its mix only by
 * name, so the names built here have to agree with those of the mixes.
 */
#include "App/Scripts/Levels/Lasers.h"

#include <algorithm>
#include <cctype>

namespace {

constexpr int kCycle[] = {Red, Yellow, Green, Blue, Purple};

// For kAcross followed by kDown, the mix "LockedLaserH" gets a laser skinned
// "LockedLaserH_Rotating" that spawns from "LockedLaserV". The steel takes the same skin.
PieceData LockedLaserMix(Level& level, board::Specials direction, board::Specials next) {
  const std::string mix = "Locked" + LaserSkin(direction), skin = direction == next ? mix : mix + "_Rotating";
  const PieceData laser = LockedLaser(direction, "Locked" + LaserSkin(next), skin);
  level.Mix(mix).Add(laser);
  level.EndGame().Mix(mix).Add(Steel(skin));
  return laser;
}

}  // namespace

std::string LaserSkin(board::Specials direction) { return direction == kAcross ? "LaserH" : "LaserV"; }

std::string LaserName(int color) {
  std::string name = ColorName(color);
  name[0] = static_cast<char>(std::tolower(name[0]));
  return name;
}

PieceData Disarmed(const PieceData& laser) { return laser.Specials(Specials::Laser); }

PieceData JungleLaser(board::Specials direction, const std::string& mix) {
  return Laser(direction, mix, "Jungle" + LaserSkin(direction));
}

PieceData JungleLasers(Level& level, const std::string& mix, board::Specials direction,
                       std::initializer_list<int> colors, int endGameColor) {
  return level.LaserMix(mix, direction, colors, "Jungle" + LaserSkin(direction), endGameColor);
}

PieceData LaserSpawner(board::Specials direction, const std::string& mix) {
  return Laser(direction, mix).IsGemSpawner();
}

// A splash of 0 leaves Specials::Laser alone, so the piece is still a laser.
PieceData SpentLaser(board::Specials direction, const std::string& mix) { return Laser(0, mix, LaserSkin(direction)); }

void RandomLasers(Level& level, const std::string& mix, board::Specials direction, std::initializer_list<int> colors) {
  level.Mix(mix).Colors(colors, Laser(direction, mix, LaserSkin(direction)).Name("laser"));
  level.EndGame().Mix(mix).Add(SpentLaser(direction, mix));
}

PieceData LockedLasers(Level& level, board::Specials direction) { return LockedLaserMix(level, direction, direction); }

PieceData RotatingLockedLasers(Level& level) {
  const PieceData across = LockedLaserMix(level, kAcross, kDown);
  // Fills the mix that the first laser spawns from; without it the rotation would have no way on.
  LockedLaserMix(level, kDown, kAcross);
  return across;
}

LaserCycle::LaserCycle(Level& level, board::Specials direction, const std::string& mixSuffix,
                       const std::string& pieceSuffix)
    : direction_(direction), mixSuffix_(mixSuffix) {
  for (const int color : kCycle) {
    const std::string mix = ColorName(color) + mixSuffix, name = ColorName(color) + pieceSuffix;
    // MixAfter reads mixSuffix_, which is why that is set before the loop.
    level.Mix(mix).Delay(0).Add(Laser(direction, MixAfter(color)).Color(color).Name(name));
    level.EndGame().Mix(mix).Delay(0).Add(SpentLaser(direction, MixAfter(color)).Color(color).Name(name));
  }
}

PieceData LaserCycle::Spawner(int color) const { return LaserSpawner(direction_, MixAfter(color)).Color(color); }

std::string LaserCycle::MixAfter(int color) const {
  // The remainder closes the cycle: Purple at 4 gives (4 + 1) % 5 = 0, so Red follows.
  const size_t next = (std::ranges::find(kCycle, color) - kCycle + 1) % std::size(kCycle);
  return ColorName(kCycle[next]) + mixSuffix_;
}

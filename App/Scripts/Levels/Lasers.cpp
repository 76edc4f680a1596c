#include "App/Scripts/Levels/Lasers.h"

#include <algorithm>

namespace {

constexpr int kCycle[] = {Red, Yellow, Green, Blue, Purple};

std::string SkinOf(board::Specials direction) { return direction == kAcross ? "LaserH" : "LaserV"; }

PieceData LockedLaserMix(Level& level, board::Specials direction, board::Specials next) {
  const std::string mix = "Locked" + SkinOf(direction), skin = direction == next ? mix : mix + "_Rotating";
  const PieceData laser = LockedLaser(direction, "Locked" + SkinOf(next), skin);
  level.Mix(mix).Add(laser);
  level.EndGame().Mix(mix).Add(Steel(skin));
  return laser;
}

}  // namespace

PieceData LaserSpawner(board::Specials direction, const std::string& mix) {
  return Laser(direction, mix).IsGemSpawner();
}

PieceData SpentLaser(board::Specials direction, const std::string& mix) { return Laser(0, mix, SkinOf(direction)); }

void RandomLasers(Level& level, const std::string& mix, board::Specials direction, std::initializer_list<int> colors) {
  level.Mix(mix).Colors(colors, Laser(direction, mix, SkinOf(direction)).Name("laser"));
  level.EndGame().Mix(mix).Add(SpentLaser(direction, mix));
}

PieceData LockedLasers(Level& level, board::Specials direction) { return LockedLaserMix(level, direction, direction); }

PieceData RotatingLockedLasers(Level& level) {
  const PieceData across = LockedLaserMix(level, kAcross, kDown);
  LockedLaserMix(level, kDown, kAcross);
  return across;
}

LaserCycle::LaserCycle(Level& level, board::Specials direction, const std::string& mixSuffix,
                       const std::string& pieceSuffix)
    : direction_(direction), mixSuffix_(mixSuffix) {
  for (const int color : kCycle) {
    const std::string mix = ColorName(color) + mixSuffix, name = ColorName(color) + pieceSuffix;
    level.Mix(mix).Delay(0).Add(Laser(direction, MixAfter(color)).Color(color).Name(name));
    level.EndGame().Mix(mix).Delay(0).Add(SpentLaser(direction, MixAfter(color)).Color(color).Name(name));
  }
}

PieceData LaserCycle::Spawner(int color) const { return LaserSpawner(direction_, MixAfter(color)).Color(color); }

std::string LaserCycle::MixAfter(int color) const {
  const size_t next = (std::ranges::find(kCycle, color) - kCycle + 1) % std::size(kCycle);
  return ColorName(kCycle[next]) + mixSuffix_;
}

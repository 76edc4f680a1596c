#include "Tools/Levels/Curve.h"

#include <algorithm>
#include <cmath>

#include "Host/Managers/Events/TimedEvent.h"
#include "Host/Managers/Lands/LandSizes.h"

namespace {

constexpr int kLastLevel = LastLevelOfLand(kLandsByDefault);

constexpr double kFirstWins = 0.90, kLastWins = 0.55;
constexpr double kSidePathsHarderBy = 0.06;
constexpr double kEventWins = 0.70;
constexpr double kHarderBy = 0.15, kEasierBy = 0.08;

// Five levels make a wave, so every land ends on a hard one. Waves grow higher as wins get rarer.
constexpr double kWave[] = {0.05, 0.04, 0.01, -0.01, -0.09};
constexpr double kLastWaveHeight = 1.25;

// The names of an arc's levels end in the numbers of their flags.
constexpr double kFlagWins[] = {0.85, 0.80, 0.72, 0.64, 0.55};

}  // namespace

int LevelReachedAt(const Spot& spot) {
  if (spot.kind == SpotKind::Event) return levelLab.kind.fromLevel;
  if (spot.kind == SpotKind::Mountain) return kingOfTheMountain.kind.fromLevel;
  return spot.kind == SpotKind::MainPath ? spot.number : spot.branchOrigin;
}

double ProgressAt(const Spot& spot) { return std::min(1.0, static_cast<double>(LevelReachedAt(spot)) / kLastLevel); }

double WinsWantedAt(const Spot& spot) {
  if (spot.kind == SpotKind::Event) return kEventWins;
  if (spot.kind == SpotKind::Mountain) return kFlagWins[std::clamp(spot.definitionName.back() - '1', 0, 4)];
  const double progress = ProgressAt(spot);
  const double usual = std::lerp(kFirstWins, kLastWins, progress);
  if (spot.kind != SpotKind::MainPath) return usual - kSidePathsHarderBy;
  return usual + kWave[(spot.number - 1) % std::size(kWave)] * std::lerp(1.0, kLastWaveHeight, progress);
}

double FewestWinsAt(const Spot& spot) { return std::max(kFewestWins, WinsWantedAt(spot) - kHarderBy); }

double MostWinsAt(const Spot& spot) { return WinsWantedAt(spot) + kEasierBy; }

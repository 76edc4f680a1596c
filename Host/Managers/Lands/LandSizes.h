// The lands in numbers. Level numbers are stable keys: settings, lessons and saved progress go by them.
#pragma once

constexpr int LevelsInLand(int land) { return land <= 2 ? 10 : land <= 27 ? 15 : 25; }

constexpr int FirstLevelOfLand(int land) {
  if (land <= 2) return 1 + 10 * (land - 1);
  if (land <= 27) return 21 + 15 * (land - 3);
  return 396 + 25 * (land - 28);
}

constexpr int LastLevelOfLand(int land) { return FirstLevelOfLand(land + 1) - 1; }

constexpr int LandOfLevel(int level) {
  if (level <= 20) return 1 + (level - 1) / 10;
  if (level <= 395) return 3 + (level - 21) / 15;
  return 28 + (level - 396) / 25;
}

constexpr int kLandsByDefault = 143;
constexpr int kMostLands = 145;     // that there can ever be in play
constexpr int kPlannedLands = 150;  // for which there are names, art and modules
constexpr int kFirstLandWithCave = 5;

// The treasure cave's levels follow the land's side paths, in the land's list of side levels.
constexpr int SidePathsInLand(int land) { return land < 2 ? 0 : land <= 18 ? 4 : land <= 27 ? 3 : 5; }
constexpr int CaveLevelsInLand(int land) {
  if (land < kFirstLandWithCave || land > kMostLands) return 0;
  return land <= 11 ? 5 : land <= 29 ? 10 : 15;
}

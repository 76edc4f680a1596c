/*
 * Works out from the player's results which spots are won and open, and where his token belongs.
 * HangsOn names the spot that must be won first, and IsOpen builds on it. Results, the open land
 * and the token's place are read from ThePlayer and written to it; no copy is kept here.
 */
#include "Host/Managers/Road/Paths.h"

#include <algorithm>

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Table.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/ThePlayer.h"

namespace {

constexpr const char* kTokenAt = "TokenAt";

int OriginOf(LevelSpot spot) { return spot.Entry()["branchOrigin"].Integer(); }

}  // namespace

bool IsWon(LevelSpot spot) { return ThePlayer().ResultOf(spot).stars > 0; }

bool HasAllStars(int land) {
  const auto hasAll = [player = ThePlayer()](LevelSpot spot) { return player.ResultOf(spot).stars == 3; };
  for (int level = FirstLevelOfLand(land); level <= LastLevelOfLand(land); ++level) {
    if (!hasAll({level})) return false;
  }
  return std::ranges::all_of(TunnelsOf(land), hasAll);
}

// Only a step into another land asks for the open land too: the first level of land 2 stays shut
// after the last of land 1 is won, until OpenLand is at least 2.
bool IsOpen(LevelSpot spot) {
  if (!spot.Entry()) return false;
  const LevelSpot before = HangsOn(spot);
  if (before.number == 0) return true;
  return IsWon(before) && (before.Land() == spot.Land() || spot.Land() <= ThePlayer().OpenLand());
}

LevelSpot HangsOn(LevelSpot spot) {
  if (spot.sideLand == 0) return {spot.number - 1};
  if (spot.sideLand == 1) return {};
  // Tunnels and cave levels share one numbering, so kind and origin must both match. If tunnels 1
  // and 2 start at level 30, tunnel 2 hangs on tunnel 1, and tunnel 1 on level 30.
  for (LevelSpot before = {spot.number - 1, spot.sideLand}; before.number > 0; --before.number) {
    if (before.IsTunnel() == spot.IsTunnel() && OriginOf(before) == OriginOf(spot)) return before;
  }
  return {OriginOf(spot)};
}

std::vector<LevelSpot> TunnelsOf(int land) {
  std::vector<LevelSpot> tunnels;
  for (int index = 1; index <= SidePathsInLand(land); ++index) tunnels.push_back({index, land});
  return tunnels;
}

std::vector<LevelSpot> CaveLevelsOf(int land) {
  std::vector<LevelSpot> levels;
  for (int index = 1; index <= CaveLevelsInLand(land); ++index) levels.push_back({SidePathsInLand(land) + index, land});
  return levels;
}

std::vector<LevelSpot> SideSpotsOf(int land) {
  std::vector<LevelSpot> spots = TunnelsOf(land);
  if (const auto cave = CaveLevelsOf(land); !cave.empty()) spots.push_back(cave.front());
  return spots;
}

PathPlace PathPlace::Previous() const {
  // Going back from a land's first level leads to its gate, and from the gate to the level before.
  // Level 1 has no gate, and 0 stays 0.
  const bool followsGate = !isGate && level > 1 && level == FirstLevelOfLand(LandOfLevel(level));
  return followsGate ? PathPlace{level, true} : PathPlace{std::max(0, level - 1)};
}

PathPlace TokenAt() {
  const CardRecord stored = ThePlayer().Section(kTokenAt);
  return {stored.Count("level", LastLevelOfLand(TotalLands())), static_cast<bool>(stored.Get("isGate"))};
}

PathPlace TokenBelongsAt() {
  const int reached = ThePlayer().ReachedLevel();
  // A reached level that is already won means that he waits at the next gate. Behind the last
  // level there is none, so the token stays there.
  return IsWon({reached}) && !HasWonLastLevel() ? PathPlace{reached + 1, true} : PathPlace{reached};
}

void PutTokenAt(PathPlace place) { ThePlayer().Set(kTokenAt, Table{{"level", place.level}, {"isGate", place.isGate}}); }

bool HasWonLastLevel() { return IsWon({LastLevelOfLand(TotalLands())}); }

void OpenLandsUpTo(int land) {
  ThePlayer().Set("OpenLand", land);
  ThePlayer().Set("Gate", {});
}

void Debug_ReachLevel(int level) {
  if (!LevelSpot{level}.Entry()) throw Error("there is no level " + std::to_string(level));
  for (int before = 1; before < level; ++before) ThePlayer().KeepResult({before}, {.stars = 1});
  OpenLandsUpTo(LandOfLevel(level));
  // Comes last, because TokenBelongsAt reads the results and the land stored above.
  PutTokenAt(TokenBelongsAt());
}

static const Publish publishing{{"Debug_ReachLevel", Debug_ReachLevel}};

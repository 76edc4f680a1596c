/*
 * Finds where a level stands and derives its land, its kind and its entry in the level lists from
 * two numbers. Side land 1 holds the events' levels; from land 2 on, the side levels are tunnels
 * first and the treasure cave after them.
 */
#include "Host/Managers/Lands/LevelSpot.h"

#include "Host/Core/Globals.h"
#include "Host/Managers/Lands/LandSizes.h"

LevelSpot LevelSpot::Of(std::string_view definitionName) {
  const Value spot = GlobalRecord("Level_Names_To_Spots").Get(definitionName);
  if (!spot) return {};
  // Without a third value the spot is on the main path, and the second value is not read.
  return {spot[1].Integer(), spot[3] ? spot[2].Integer() : 0};
}

Value LevelSpot::Entry() const {
  const Value list = sideLand ? GlobalRecord("SideLevels").Get(sideLand) : FindGlobal("Levels");
  return list ? list[number] : Value();
}

int LevelSpot::Land() const { return sideLand ? sideLand : LandOfLevel(number); }

GameKind LevelSpot::Kind() const {
  if (IsCaveLevel()) return GameKind::TreasureCave;
  if (sideLand != 1 || !Entry()) return GameKind::Level;
  return Entry()["gameScreenResource"].View().starts_with("GameScreen_KOM") ? GameKind::Mountain : GameKind::LabEvent;
}

// In land 5, which has 4 side paths, numbers 1 to 4 are tunnels and 5 is the first cave level.
bool LevelSpot::IsTunnel() const { return sideLand > 1 && number <= SidePathsInLand(sideLand); }
bool LevelSpot::IsCaveLevel() const { return sideLand > 1 && !IsTunnel(); }

int TotalLands() { return FindGlobal("TotalLands").Integer(); }

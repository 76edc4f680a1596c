// The level order: which definition is played at which spot of the game.
#pragma once

#include <functional>
#include <string>
#include <vector>

enum class SpotKind {
  MainPath,
  SidePath,
  TreasureCave,  // a copy of an earlier level, after the land's side paths
  Event,         // this kind and the following stand on land 1's slots, which the map never shows
  Mountain,      // five levels make an arc, six arcs a mountain
  StaffPick,     // a copy of a level of the lands
  Rerun,         // a copy of an event's level, which starts without the scores of its earlier run
};

struct Spot {
  std::string definitionName;
  SpotKind kind;
  int land;
  int number;             // on the main path the level's, else the position in the land's side levels
  int branchOrigin = 0;   // the main-path level after which a side level opens
  std::string source;     // what a copy is a copy of
  bool designed = false;  // a level module is to define it; the others are generated

  bool IsCopy() const { return !source.empty(); }
};

struct LevelOrder {
  std::vector<Spot> levels;                   // level 1 first
  std::vector<std::vector<Spot>> sideLevels;  // land 1 first

  void Visit(const std::function<void(const Spot&)>& visit) const;  // the main path, then land by land
};

// The order of the first `lands` lands. The older land 2 has other levels at two spots.
LevelOrder MakeLevelOrder(int lands, bool olderLand2 = false);

// A place in the level order, with the definition that is played there.
#pragma once

#include <string>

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
  int number;            // on the main path the level's, else the position in the land's side levels
  int branchOrigin = 0;  // the main-path level after which a side level opens
  std::string source;    // what a copy is a copy of

  bool IsCopy() const { return !source.empty(); }
};

// Where things lie on the map, in points. The lands stand one above the other, land 1 lowest; a rectangle counts from
// its land's top left corner. Nothing here depends on the player.
#pragma once

#include <optional>
#include <vector>

#include "Host/Core/Geometry.h"
#include "Host/Managers/Road/Paths.h"

struct LandLayout {
  static constexpr double kWidth = 320;

  static const LandLayout& Of(int land);

  Rect RectOf(LevelSpot spot) const;  // of a level or tunnel; the cave's for a level in it

  // Whether it lies within the land and keeps clear of everything below, and of the room that the token needs.
  bool IsFree(Rect rect) const;

  int land;
  double height;
  Rect gate;  // the way in, at the lower edge; land 1 shows none
  Rect sign;  // with the land's name, where the gate has been
  Rect discovery;
  std::vector<Rect> levels;  // upwards
  std::vector<Rect> tunnels;
  std::optional<Rect> cave;
};

// The whole map is as wide as the screen. It has clouds above its last land, and ground below its first.
inline constexpr double kCloudsAboveLands = 300, kGroundBelowLands = 100;
double MapHeight();
Point LandPosition(int land);
int LandAt(double y);  // the nearest

// From the corner of a level or gate to where the token rests beside it.
inline constexpr Point kTokenAtLevel{-40, 8}, kTokenAtGate{-40, 60};
Point TokenPosition(PathPlace place);  // on the whole map

inline Point CenterOf(Rect rect) { return rect.position + rect.size * 0.5; }
inline double Distance(Point a, Point b) { return std::hypot(a.x - b.x, a.y - b.y); }

/*
 * Works out the place of everything on the map from the land's number and the width of the screen.
 * LayOut builds a land in a fixed order: gate, sign and discovery, then the levels that swing
 * around the discovery, then tunnels and cave in what room is left. LandLayout::Of keeps each
 * result. The functions at the end turn places within a land into places on the whole map, where y
 * counts downwards while the lands are stacked upwards.
 */
#include "Host/Map/LandLayout.h"

#include <algorithm>
#include <map>
#include <numbers>

#include "Host/Core/Error.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Road/Discoveries.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Screen/ScreenObject.h"

namespace {

constexpr Point kLevelSize{78, 54}, kGateSize{116, 110}, kSignSize{150, 70}, kDiscoverySize{100, 90};
constexpr Point kTunnelSize{62, 44}, kCaveSize{62, 62};
constexpr double kLevelStep = 100;
constexpr double kRoomOfGate = 200;
constexpr double kSwing = 60, kSwingLength = 600;  // of the path, to either side and there and back
constexpr double kEdge = 4;                        // of the land, which stays free
constexpr double kGap = 6;

// Of lands 1 to that one.
constexpr double HeightUpTo(int land) { return kLevelStep * LastLevelOfLand(land) + kRoomOfGate * land; }

// The size grows by both margins, since moving the corner alone would pull in the right and lower
// edges.
Rect Grown(Rect rect, Point leftAndAbove, Point rightAndBelow) {
  return {rect.position - leftAndAbove, rect.size + leftAndAbove + rightAndBelow};
}

// The token rests 40 points to the left of a level or gate, so that strip belongs to the spot.
Rect WithToken(Rect spot) { return Grown(spot, {40, 10}, {}); }

// Closer than kGap, that is. Two rectangles exactly 6 points apart share no width once one has
// grown by 6, and pass.
bool ComesClose(Rect a, Rect b) {
  const Point shared = Grown(a, {kGap, kGap}, {kGap, kGap}).Common(b).size;
  return shared.x > 0 && shared.y > 0;
}

// Land 1 has none, but its path swings as if it had.
Rect DiscoveryOf(int land, double height) {
  const Point wanted = DiscoveryPlace(land).value_or(Point{8, 570});
  const double x = std::clamp(wanted.x, kEdge, LandLayout::kWidth - kDiscoverySize.x - kEdge);
  return {{x, std::clamp(wanted.y, 60.0, height - 230)}, kDiscoverySize};
}

// The path swings away from the discovery.
Rect LevelOf(const LandLayout& layout, int index) {
  // The first level starts 260 above the land's lower edge, and the last one always 40 below its
  // top: with 20 levels the height is 2200, and 2200 - 260 - 1900 = 40.
  const double y = layout.height - 260 - kLevelStep * index;
  const double away = CenterOf(layout.discovery).x < LandLayout::kWidth / 2 ? kSwing : -kSwing;
  // The cosine is 1 at the discovery's own height, so the path is farthest from it there, and 300
  // points on it swings to the other side.
  const double swing = away * std::cos(2 * std::numbers::pi * (y - layout.discovery.position.y) / kSwingLength);
  return {{std::round((LandLayout::kWidth - kLevelSize.x) / 2 + swing), y}, kLevelSize};
}

// A few discoveries stand so far in that the token would stand on them.
void MakeRoomForToken(Rect& discovery, Rect level) {
  // With a level at x 181 the token's room begins at 141. A discovery at x 50 reaches to 150,
  // shares 9 points with it, and moves to 41.
  const Rect room = WithToken(level);
  if (const Point shared = room.Common(discovery).size; shared.y > 0 && discovery.position.x < room.position.x) {
    discovery.position.x -= shared.x;
  }
}

// The free place at either edge that is nearest to what the spot hangs on.
Rect PlaceAtEdge(const LandLayout& layout, LevelSpot spot, Point size) {
  constexpr double kStep = 10;
  const Point origin = CenterOf(layout.RectOf(HangsOn(spot)));
  std::vector<Rect> places;
  for (double y = 0; y + size.y <= layout.height; y += kStep) {
    for (const double x : {kEdge, LandLayout::kWidth - size.x - kEdge}) places.push_back({{x, y}, size});
  }
  // Stable, so that of two places equally far away the upper one wins, and the left one at the
  // same height.
  std::ranges::stable_sort(places, {}, [&](Rect place) { return Distance(CenterOf(place), origin); });
  const auto free = std::ranges::find_if(places, [&](Rect place) { return layout.IsFree(place); });
  if (free == places.end()) throw Error("land " + std::to_string(layout.land) + " has no room for its side levels");
  return *free;
}

LandLayout LayOut(int land) {
  const double height = HeightUpTo(land) - HeightUpTo(land - 1);
  const double signHeight = land == 1 ? 150 : 100;  // the map ends under the first, behind the navigation bar
  LandLayout layout{.land = land,
                    .height = height,
                    .gate = {{(LandLayout::kWidth - kGateSize.x) / 2, height - 130}, kGateSize},
                    .sign = {{(LandLayout::kWidth - kSignSize.x) / 2, height - signHeight}, kSignSize},
                    .discovery = DiscoveryOf(land, height)};
  // All levels come before the discovery is moved, so that they swing around one and the same
  // place.
  for (int index = 0; index < LevelsInLand(land); ++index) layout.levels.push_back(LevelOf(layout, index));
  for (const Rect level : layout.levels) MakeRoomForToken(layout.discovery, level);
  // IsFree knows only what is laid out so far, so each tunnel must be added before the next is
  // sought. What a tunnel hangs on must have its place by then, too.
  for (const LevelSpot tunnel : TunnelsOf(land)) layout.tunnels.push_back(PlaceAtEdge(layout, tunnel, kTunnelSize));
  if (const auto cave = CaveLevelsOf(land); !cave.empty()) layout.cave = PlaceAtEdge(layout, cave[0], kCaveSize);
  return layout;
}

}  // namespace

const LandLayout& LandLayout::Of(int land) {
  if (land < 1 || land > TotalLands()) throw Error("the map has no land " + std::to_string(land));
  // A view keeps a reference to its layout. That holds because entries of a std::map do not move
  // when others are added, and none is removed here.
  static std::map<int, LandLayout> known;
  const auto found = known.find(land);
  return found != known.end() ? found->second : known.emplace(land, LayOut(land)).first->second;
}

// Tunnels count from 1 in each land, but levels run on through all lands: where a land begins with
// level 21, level 23 has index 2. The spot must be of this land; one without a place throws.
Rect LandLayout::RectOf(LevelSpot spot) const {
  if (spot.IsCaveLevel()) return cave.value();
  return spot.sideLand ? tunnels.at(spot.number - 1) : levels.at(spot.number - FirstLevelOfLand(land));
}

bool LandLayout::IsFree(Rect rect) const {
  const Point end = rect.position + rect.size;
  if (rect.position.x < 0 || rect.position.y < 0 || end.x > kWidth || end.y > height) return false;
  const auto isClose = [&](Rect other) { return ComesClose(rect, other); };
  const auto isCloseWithToken = [&](Rect spot) { return isClose(WithToken(spot)); };
  const Rect discoveryWithMarkers = Grown(discovery, {0, 60}, {0, 20});
  return !isClose(discoveryWithMarkers) && !isCloseWithToken(gate) && !isClose(sign) && !(cave && isClose(*cave)) &&
         std::ranges::none_of(levels, isCloseWithToken) && std::ranges::none_of(tunnels, isClose);
}

double MapHeight() { return kCloudsAboveLands + HeightUpTo(TotalLands()) + kGroundBelowLands; }

Point LandPosition(int land) {
  // The top left corner. For the last land y comes to kCloudsAboveLands, just under the clouds.
  return {(ScreenSize().x - LandLayout::kWidth) / 2, MapHeight() - kGroundBelowLands - HeightUpTo(land)};
}

int LandAt(double y) {
  const int last = TotalLands();
  // Counted upwards from the foot of land 1. In the ground it is negative, which gives land 1; in
  // the clouds the loop stops at the last land.
  const double height = MapHeight() - kGroundBelowLands - y;
  int land = 1;
  while (land < last && HeightUpTo(land) < height) ++land;
  return land;
}

Point TokenPosition(PathPlace place) {
  // Level 0 is the place before the first level. It counts to land 1, and the token stands where
  // that land's gate would be.
  const LevelSpot level{std::max(place.level, 1)};
  const LandLayout& layout = LandLayout::Of(level.Land());
  const bool isAtGate = place.isGate || place.level == 0;
  return LandPosition(layout.land) +
         (isAtGate ? layout.gate.position + kTokenAtGate : layout.RectOf(level).position + kTokenAtLevel);
}

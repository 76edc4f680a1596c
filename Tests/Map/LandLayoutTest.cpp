/*
 * Checks the geometry of all lands by plain arithmetic on their layouts: within a land nothing
 * overlaps or sticks out, and the lands stack up without gaps from the ground to the clouds.
 */
#include "Host/Map/LandLayout.h"

#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Road/Paths.h"
#include "Tests/GameTest.h"

class LandLayoutTest : public GameTest {};

TEST_F(LandLayoutTest, NothingOverlapsAndSideLevelsStayNearWhatTheyHangOn) {
  for (int land = 1; land <= TotalLands(); ++land) {
    SCOPED_TRACE("land " + std::to_string(land));
    const LandLayout& layout = LandLayout::Of(land);
    std::vector<Rect> things = {layout.gate, layout.discovery};
    for (const Rect level : layout.levels) {
      // Grows to the left and upwards only: a level at (100, 100) of size 50 by 50 takes up (60,
      // 90) to (150, 150).
      things.push_back({level.position - Point{40, 10}, level.size + Point{40, 10}});  // with the token
    }
    std::vector<LevelSpot> sideSpots = TunnelsOf(land);
    if (CaveLevelsInLand(land) > 0) sideSpots.push_back(CaveLevelsOf(land).front());
    for (const LevelSpot spot : sideSpots) {
      things.push_back(layout.RectOf(spot));
      EXPECT_LE(Distance(CenterOf(things.back()), CenterOf(layout.RectOf(HangsOn(spot)))), 300) << spot.number;
    }
    for (size_t i = 0; i < things.size(); ++i) {
      // What a thing shares with its land is the whole thing only if it lies fully inside.
      EXPECT_EQ(things[i].Common({{}, {LandLayout::kWidth, layout.height}}), things[i]) << i;
      for (size_t j = 0; j < i; ++j) {
        const Point shared = things[i].Common(things[j]).size;
        // An area of 0 lets things touch along an edge.
        EXPECT_EQ(shared.x * shared.y, 0) << i << " and " << j;
      }
    }
  }
}

TEST_F(LandLayoutTest, LandsStandOnEachOtherWithoutAGap) {
  EXPECT_EQ(LandPosition(TotalLands()).y, kCloudsAboveLands);
  // Goes upwards from land 1, with y growing downwards, so each land's top is the next one's
  // bottom.
  double bottom = MapHeight() - kGroundBelowLands;
  for (int land = 1; land <= TotalLands(); ++land) {
    const double top = LandPosition(land).y;
    EXPECT_EQ(top + LandLayout::Of(land).height, bottom) << land;
    EXPECT_EQ(LandAt(top), land);
    EXPECT_EQ(LandAt(bottom - 1), land);
    bottom = top;
  }
  EXPECT_EQ(LandAt(-1000), TotalLands());
  EXPECT_EQ(LandAt(MapHeight() + 1000), 1);
}

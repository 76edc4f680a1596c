/*
 * Holds the pictures of lands 1 to 50 against the layout of the levels and the gate and against
 * the places of finds, then looks for the discovery images of lands 2 to 145.
 */
#include "Host/Map/Scenery.h"

#include <algorithm>

#include "Host/Core/Format.h"
#include "Host/Map/DigSpotView.h"
#include "Host/Map/LandLayout.h"
#include "Tests/GameTest.h"

using SceneryTest = GameTest;

TEST_F(SceneryTest, EveryLookHasItsPicturesAndLeavesLevelsAndGateInSight) {
  for (int land = 1; land <= 50; ++land) {
    const LandLayout& layout = LandLayout::Of(land);
    const Scenery scenery = Scenery::Of(land);
    const std::vector<Rect> finds = PlacesOfFinds(land);
    EXPECT_TRUE(scenery.ground->hasFile) << land;
    int tallThings = 0;
    for (const auto& [image, position] : scenery.pictures) {
      // Road pictures are passed over before the file check, so they need no file here.
      if (image->name.starts_with("Road")) continue;
      EXPECT_TRUE(image->hasFile) << image->name;
      // Low pictures, cliffs and stairs need a file but may lie over a level, and don't count as
      // tall.
      if (image->size.y < 40 || image->name.ends_with("Cliff.png") || image->name.ends_with("Stairs.png")) continue;
      ++tallThings;
      const auto hides = [&](Rect spot) { return Rect{position, image->size}.Contains(CenterOf(spot)); };
      EXPECT_FALSE(hides(layout.gate) || std::ranges::any_of(layout.levels, hides)) << image->name;
      // Sharing an edge gives a width or height of 0 and is no touch.
      const auto touches = [&](Rect find) {
        const Point shared = Rect{position, image->size}.Common(find).size;
        return shared.x > 0 && shared.y > 0;
      };
      EXPECT_FALSE(std::ranges::any_of(finds, touches)) << image->name << " touches a mound in land " << land;
    }
    EXPECT_GE(tallThings, layout.levels.size()) << "land " << land << " is bare";
  }
}

TEST_F(SceneryTest, EveryLandHasADiscoveryInAllItsForms) {
  for (int land = 2; land <= 145; ++land) {
    for (const char* form : {"", "_locked", "_Piece1", "_Piece2", "_Piece3"}) {
      EXPECT_TRUE(FindImage(Format("Land%d_Discovery_1%s.png", {land, form})).hasFile) << land << form;
    }
  }
}

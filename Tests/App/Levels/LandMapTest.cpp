/*
 * Holds the arithmetic between lands and level numbers to known boundaries, and checks that lands
 * 1 to 145 have names that differ.
 */
#include "App/Scripts/Levels/Order/LandMap.h"

#include <set>

#include "Host/Core/Error.h"
#include "Tests/GameTest.h"

TEST(LandMap, LandsHoldTheirLevels) {
  struct Case {
    int land, first, last;
  };
  // Lands 1 and 2 have 10 levels, 3 to 27 have 15, later ones 25. Land 150 is past the last named
  // land, so the arithmetic must run on.
  for (const Case& c : {Case{1, 1, 10}, Case{2, 11, 20}, Case{3, 21, 35}, Case{27, 381, 395}, Case{28, 396, 420},
                        Case{53, 1021, 1045}, Case{103, 2271, 2295}, Case{145, 3321, 3345}, Case{150, 3446, 3470}}) {
    SCOPED_TRACE(c.land);
    EXPECT_EQ(FirstLevelOfLand(c.land), c.first);
    EXPECT_EQ(FirstLevelOfLand(c.land) + LevelsInLand(c.land) - 1, c.last);
    EXPECT_EQ(LandOfLevel(c.first), c.land);
    EXPECT_EQ(LandOfLevel(c.last), c.land);
  }
}

class LandMapTest : public GameTest {};

TEST_F(LandMapTest, EveryLandHasANameOfItsOwn) {
  std::set<std::string> names;
  for (int land = 1; land <= 145; ++land) {
    names.insert(Lands::GetLand(land)["landName"].String());
  }
  EXPECT_EQ(names.size(), 145);
  EXPECT_THROW(Lands::GetLand(0), Error);
  EXPECT_THROW(Lands::GetLand(146), Error);
}

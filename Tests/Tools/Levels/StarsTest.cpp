/*
 * Tests which of a level's three star scores are kept and which are fitted to the wins. Scores go
 * in as points, wins and results are thousands, and 0 means that the written score stays.
 */
#include "Tools/Levels/Stars.h"

#include <gmock/gmock.h>

#include <numeric>

namespace {

using testing::ElementsAre;

// Fifty wins, with 100,000 to 149,000 points.
std::vector<int> Wins() {
  std::vector<int> thousands(50);
  // Filled from the back, so the best win, 149, comes first.
  std::iota(thousands.rbegin(), thousands.rend(), 100);
  return thousands;
}

TEST(StarsTest, AWrittenLevelKeepsTheScoresThatWinsReach) {
  EXPECT_THAT(StarsBeside({1'000, 2'000, 3'000}, Wins()), ElementsAre(0, 0, 0));
  EXPECT_THAT(StarsBeside({110'000, 145'000, 149'000}, Wins()), ElementsAre(0, 0, 0));
}

TEST(StarsTest, StarsOutOfReachAreFittedAboveTheOnesBefore) {
  // One point above the best win is out of reach already.
  EXPECT_THAT(StarsBeside({50'000, 120'000, 149'001}, Wins()), ElementsAre(0, 0, 140));
  // The 140 from above would lie below the second star's 145, so the third gets 147.
  EXPECT_THAT(StarsBeside({50'000, 145'000, 5'000'000}, Wins()), ElementsAre(0, 0, 147));
  EXPECT_THAT(StarsBeside({1'000'000, 2'000'000, 5'000'000}, Wins()), ElementsAre(69, 110, 140));
  EXPECT_THAT(StarsBeside({50'000, 100'000, 5'000'000}, {100, 101, 102, 103, 104}), ElementsAre(0, 0, 102));
}

}  // namespace

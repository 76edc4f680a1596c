/*
 * Updating the news has to build a new list, so that whoever still holds the old one keeps it
 * unchanged.
 */
#include "Host/Core/Globals.h"
#include "Tests/GameTest.h"

class NewsFeedTest : public GameTest {};

TEST_F(NewsFeedTest, AnUpdateMakesAFreshListAndLeavesTheOldOneAlone) {
  const Value old = FindGlobal("NewsFeed");
  old[3].Set("title", "changed");
  FindGlobal("UpdateNewsFeed").Call({});
  EXPECT_EQ(FindGlobal("NewsFeed")[3]["title"], "Spin Wheel");
  EXPECT_EQ(old[3]["title"], "changed");
}

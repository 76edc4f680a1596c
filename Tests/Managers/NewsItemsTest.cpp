/*
 * Checks the items of the news feed through the free functions of NewsFeed. The fixture clears the
 * player, and the tests then raise the level, hide items and move the device clock a day at a
 * time. Lists fetches the items on each call, so a change shows in the very next check.
 */
#include "Host/Guide/NewsFeed.h"

#include <algorithm>

#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/System/TimeOfDay.h"
#include "Tests/GameTest.h"

namespace {

class NewsItemsTest : public GameTest {
 protected:
  NewsItemsTest() { ClearThePlayer(); }

  static bool Lists(const std::string& uid) {
    const std::vector<FeedItem> items = NewsFeed::Items();
    return std::any_of(items.begin(), items.end(), [&](const FeedItem& item) { return item.uid == uid; });
  }
  static void WaitForTomorrow() { SetDeviceTime(DeviceTime() + 24 * 3600); }
};

}  // namespace

TEST_F(NewsItemsTest, LeavesOutWhatIsOverOrHidden) {
  EXPECT_FALSE(Lists("NewsItem_DailyDeal") || Lists("NewsItem_DailyChallengePlay"));  // not for a beginner
  Debug_ReachLevel(25);
  EXPECT_TRUE(Lists("NewsItem_DailyDeal") && Lists("NewsItem_DailyChallengePlay"));
  // The flag decides how long an item stays hidden: true ends with the day, false lasts beyond it.
  NewsFeed::HideFeedItem("NewsItem_DailyDeal", true);
  NewsFeed::HideFeedItem("NewsItem_DailyChallengePlay", false);
  EXPECT_FALSE(Lists("NewsItem_DailyDeal"));
  WaitForTomorrow();
  EXPECT_TRUE(Lists("NewsItem_DailyDeal"));
  EXPECT_FALSE(Lists("NewsItem_DailyChallengePlay"));
}

TEST_F(NewsItemsTest, ListsOneRankedEventOnEachDayOfTheWeek) {
  Debug_ReachLevel(40);
  // The clock moves on after each check, so the seven checks fall on seven successive days.
  for (int day = 0; day < 7; ++day, WaitForTomorrow()) {
    EXPECT_EQ(Lists("NewsItem_LabEvent") + Lists("NewsItem_BurstTournamentEvent") + Lists("NewsItem_VadIEvent"), 1);
  }
}

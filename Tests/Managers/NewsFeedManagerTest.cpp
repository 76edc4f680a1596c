/*
 * Checks which items the news feed lists as the player's level, hidden items and the date change.
 * Both tests start from a cleared player, raise the level and ask for the items afresh through
 * Lists. Days pass by moving the device clock, not by waiting.
 */
#include "Host/Guide/NewsFeedManager.h"

#include <algorithm>

#include "Host/Managers/Player/PlayerManager.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/System/TimeOfDay.h"
#include "Tests/GameTest.h"

namespace {

class NewsFeed : public GameTest {
 protected:
  NewsFeed() { PLAYER_MGR->ClearCurrentPlayer(); }

  static bool Lists(const std::string& uid) {
    const std::vector<FeedItem> items = NF_MGR->Items();
    return std::any_of(items.begin(), items.end(), [&](const FeedItem& item) { return item.uid == uid; });
  }
  static void WaitForTomorrow() { SetDeviceTime(DeviceTime() + 24 * 3600); }
};

}  // namespace

TEST_F(NewsFeed, LeavesOutWhatIsOverOrHidden) {
  EXPECT_FALSE(Lists("NewsItem_DailyDeal") || Lists("NewsItem_DailyChallengePlay"));  // not for a beginner
  Debug_ReachLevel(25);
  EXPECT_TRUE(Lists("NewsItem_DailyDeal") && Lists("NewsItem_DailyChallengePlay"));
  // With true the item is back the next day, with false it is still gone then.
  NF_MGR->HideFeedItem("NewsItem_DailyDeal", true);
  NF_MGR->HideFeedItem("NewsItem_DailyChallengePlay", false);
  EXPECT_FALSE(Lists("NewsItem_DailyDeal"));
  WaitForTomorrow();
  EXPECT_TRUE(Lists("NewsItem_DailyDeal"));
  EXPECT_FALSE(Lists("NewsItem_DailyChallengePlay"));
}

TEST_F(NewsFeed, ListsOneRankedEventOnEachDayOfTheWeek) {
  Debug_ReachLevel(40);
  for (int day = 0; day < 7; ++day, WaitForTomorrow()) {
    // Each bool counts as 0 or 1, so a sum of 1 means that exactly one of the three is listed.
    EXPECT_EQ(Lists("NewsItem_LabEvent") + Lists("NewsItem_BurstTournamentEvent") + Lists("NewsItem_VadIEvent"), 1);
  }
}

#include "Host/Managers/NewsFeedManager.h"

#include <algorithm>

#include "Host/Managers/PlayerManager.h"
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
  EXPECT_FALSE(Lists("NewsItem_WelcomePack"));  // not for somebody who has just begun
  EXPECT_TRUE(Lists("NewsItem_LabEvent"));
  NF_MGR->HideFeedItem("NewsItem_LabEvent", true);
  NF_MGR->HideFeedItem("NewsItem_VadIEvent", false);
  EXPECT_FALSE(Lists("NewsItem_LabEvent"));
  WaitForTomorrow();
  EXPECT_TRUE(Lists("NewsItem_LabEvent"));
  EXPECT_FALSE(Lists("NewsItem_VadIEvent"));
}

TEST_F(NewsFeed, AllowsOneSpinADay) {
  EXPECT_TRUE(NF_MGR->CanSpin());
  NF_MGR->OnSpin();
  EXPECT_FALSE(NF_MGR->CanSpin());
  EXPECT_NE(NF_MGR->GetTimeToNextSpinString(), "00:00:00");
  WaitForTomorrow();
  EXPECT_TRUE(NF_MGR->CanSpin());
}

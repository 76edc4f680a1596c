/*
 * Builds the news list from a fixed table whose conditions are asked afresh at each call, and
 * keeps for each player what he has read and hidden. Both are stored as day numbers under the
 * row's uid and compared with Today(), so nothing has to be reset when a day ends. MarkRead and
 * HideFeedItem write those numbers, IsUnread and Items read them back. All methods but Items and
 * the private Stored are published under the name NF_MGR.
 */
#include "Host/Guide/NewsFeedManager.h"

#include "Host/Core/PublishMethods.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Account/Friends.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Events/DailyDeal.h"
#include "Host/Managers/Events/EventManager.h"
#include "Host/Managers/Events/GiftsOnPathManager.h"
#include "Host/Managers/Events/QuickQuestManager.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Managers/Shop/OfferManager.h"
#include "Host/Managers/Shop/Wheel.h"

namespace {

constexpr const char* kRead = "read";
constexpr const char* kHiddenOn = "hiddenOn";
// Stands for a day so far ahead that the comparison with Today() in Items keeps holding.
constexpr int64_t kForGood = 1'000'000'000;

// Not behind a closed gate, nor after the last one.
bool HasNextLevel() {
  const LevelSpot next = {ThePlayer().ReachedLevel()};
  return IsOpen(next) && !IsWon(next);
}

struct Row {
  const char* uid;
  const char* section;
  // A plain function pointer, so a lambda in the table must not capture anything.
  bool (*isOn)();
  bool canBeHidden = true;
};
// The order here is the order of the list, so rows of one section must stay together. A uid is
// also the key of what was read and hidden: renaming one forgets both for that row. DailySpin and
// DailySpinWait exclude each other through CanSpinWheel.
constexpr Row kRows[] = {
    {"NewsItem_DailySpinConnect", "Today", [] { return !IsSignedIn() && ShouldShowConnectUI(); }},
    {"NewsItem_DailySpin", "Today", CanSpinWheel},
    {"NewsItem_DailyChallengeResults", "Today", DailyChallenge::HasResultsOfYesterday},
    {"NewsItem_DailyChallengePlay", "Today", DailyChallenge::IsUnlocked},
    {"NewsItem_QuickQuest", "Today", [] { return QQ_MGR->IsOn() && !QQ_MGR->IsComplete(); }},
    {"NewsItem_FriendsStuck", "Today", [] { return FriendInNeed().has_value(); }},
    {"NewsItem_PlayLevel", "Today", HasNextLevel, /*canBeHidden=*/false},
    {"NewsItem_DailySpinWait", "Today", [] { return IsSignedIn() && !CanSpinWheel(); }},
    {"NewsItem_LabEvent", "Events", [] { return LAB_EVENT_MGR->IsOn(); }},
    {"NewsItem_BurstTournamentEvent", "Events", [] { return BURST_TOURNAMENT_EVENT_MGR->IsOn(); }},
    {"NewsItem_VadIEvent", "Events", [] { return VADI_EVENT_MGR->IsOn(); }},
    {"NewsItem_GoPEvent", "Events", [] { return GOP_EVENT_MGR->IsOn(); }},
    {"NewsItem_DailyDeal", "Offers", IsDailyDealOn},
    {"NewsItem_WelcomePack", "Offers", [] { return WP_MGR->IsOn(); }},
    {"NewsItem_GiftPack", "Offers", [] { return GP_MGR->IsOn(); }},
    {"NewsItem_OfferPack", "Offers", [] { return OP_MGR->IsOn(); }},
};

NewsFeedManager newsFeedManager;

}  // namespace

NewsFeedManager* NF_MGR = &newsFeedManager;

// The two kinds of marks lie in the sections "NewsFeed_read" and "NewsFeed_hiddenOn" of the player
// in play, so they change with the player.
Record& NewsFeedManager::Stored(const char* section) const {
  return ThePlayer().Section(std::string("NewsFeed_") + section);
}

std::vector<FeedItem> NewsFeedManager::Items() const {
  std::vector<FeedItem> items;
  for (const Row& row : kRows) {
    // A row hidden for today on day 20000 is left out while 20000 >= Today() and is back on day
    // 20001. The mark is tested first, so a hidden row's condition isn't asked at all.
    const bool isHidden = WholeNumber(Stored(kHiddenOn), row.uid) >= Today();
    if (!isHidden && row.isOn()) items.push_back({row.uid, row.section, row.canBeHidden});
  }
  return items;
}

// Read on day 20000, an item is not unread that day, since 20000 < 20000 is false; on day 20001 it
// is unread again.
bool NewsFeedManager::IsUnread(std::string uid) const { return WholeNumber(Stored(kRead), uid) < Today(); }

void NewsFeedManager::MarkRead(std::string uid) {
  Stored(kRead).Set(uid, Today());
  SavePlayersSoon();
}

void NewsFeedManager::HideFeedItem(std::string uid, bool forToday) {
  // The value is the last day on which the row stays hidden, hence Today() and not tomorrow. A
  // later call replaces an earlier one, whichever was longer.
  Stored(kHiddenOn).Set(uid, forToday ? Today() : kForGood);
  SavePlayersSoon();
}

std::string NewsFeedManager::GetTimeToNextSpinString() const { return LongCountdown(TimeToNextSpin()); }

static const PublishMethods<NewsFeedManager> publishing(
    "NF_MGR", NF_MGR,
    {
        {"IsUnread", &NewsFeedManager::IsUnread},
        {"MarkRead", &NewsFeedManager::MarkRead},
        {"HideFeedItem", &NewsFeedManager::HideFeedItem},
        {"GetTimeToNextSpinString", &NewsFeedManager::GetTimeToNextSpinString},
    });

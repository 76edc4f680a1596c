#include "Host/Guide/NewsFeed.h"

#include "Host/Core/Globals.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Account/Friends.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Events/DailyDeal.h"
#include "Host/Managers/Events/GiftsOnPath.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Events/TimedEvent.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Managers/Shop/Packs.h"
#include "Host/Managers/Shop/Wheel.h"

namespace {

constexpr const char* kRead = "read";
constexpr const char* kHiddenOn = "hiddenOn";
constexpr int64_t kForGood = 1'000'000'000;

// Not behind a closed gate, nor after the last one.
bool HasNextLevel() {
  const LevelSpot next = {ThePlayer().ReachedLevel()};
  return IsOpen(next) && !IsWon(next);
}

struct Row {
  const char* uid;
  const char* section;
  bool (*isOn)();
  bool canBeHidden = true;
};
constexpr Row kRows[] = {
    {"NewsItem_DailySpinConnect", "Today", [] { return !IsSignedIn() && ShouldShowConnectUI(); }},
    {"NewsItem_DailySpin", "Today", CanSpinWheel},
    {"NewsItem_DailyChallengeResults", "Today", DailyChallenge::HasResultsOfYesterday},
    {"NewsItem_DailyChallengePlay", "Today", DailyChallenge::IsUnlocked},
    {"NewsItem_QuickQuest", "Today", [] { return QuickQuest::IsOn() && !QuickQuest::IsComplete(); }},
    {"NewsItem_FriendsStuck", "Today", [] { return FriendInNeed().has_value(); }},
    {"NewsItem_PlayLevel", "Today", HasNextLevel, /*canBeHidden=*/false},
    {"NewsItem_DailySpinWait", "Today", [] { return IsSignedIn() && !CanSpinWheel(); }},
    {"NewsItem_LabEvent", "Events", [] { return levelLab.IsOn(); }},
    {"NewsItem_BurstTournamentEvent", "Events", [] { return burstTournament.IsOn(); }},
    {"NewsItem_VadIEvent", "Events", [] { return kingOfTheMountain.IsOn(); }},
    {"NewsItem_GoPEvent", "Events", GiftsOnPath::IsOn},
    {"NewsItem_DailyDeal", "Offers", IsDailyDealOn},
    {"NewsItem_WelcomePack", "Offers", [] { return welcomePack.IsOn(); }},
    {"NewsItem_GiftPack", "Offers", [] { return giftPack.IsOn(); }},
    {"NewsItem_OfferPack", "Offers", [] { return offerPack.IsOn(); }},
};

CardRecord Stored(const char* section) { return ThePlayer().Section(std::string("NewsFeed_") + section); }

}  // namespace

std::vector<FeedItem> NewsFeed::Items() {
  std::vector<FeedItem> items;
  for (const Row& row : kRows) {
    const bool isHidden = Stored(kHiddenOn).Number(row.uid) >= Today();
    if (!isHidden && row.isOn()) items.push_back({row.uid, row.section, row.canBeHidden});
  }
  return items;
}

bool NewsFeed::IsUnread(const std::string& uid) { return Stored(kRead).Number(uid) < Today(); }
void NewsFeed::MarkRead(const std::string& uid) { Stored(kRead).Set(uid, Today()); }
void NewsFeed::HideFeedItem(std::string uid, bool forToday) {
  Stored(kHiddenOn).Set(uid, forToday ? Today() : kForGood);
}

static const Publish publishing("NF_MGR",
                                {
                                    {"HideFeedItem", NewsFeed::HideFeedItem},
                                    {"GetTimeToNextSpinString", [] { return LongCountdown(TimeToNextSpin()); }},
                                });

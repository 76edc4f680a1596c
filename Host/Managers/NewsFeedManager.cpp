/*
 * Decides which items the news feed lists and remembers, by day, what the player has read, hidden
 * and spun. Everything rests on one comparison: a stored day earlier than today no longer counts,
 * so marks expire by themselves at the change of day and nothing has to clear them. The marks lie
 * in two sections of the current player's record, keyed by the item's uid, while the day of the
 * last spin lies in the record itself.
 */
#include "Host/Managers/NewsFeedManager.h"

#include "Host/Core/PublishMethods.h"
#include "Host/Managers/Authentication.h"
#include "Host/Managers/OfferManager.h"
#include "Host/Managers/PlayerManager.h"
#include "Host/Managers/TimeText.h"

namespace {

constexpr const char* kRead = "read";
constexpr const char* kHiddenOn = "hiddenOn";
// Kept in place of a day and far above any day number, so that the comparison with today never
// lets the item back in.
constexpr int64_t kForGood = 1'000'000'000;

bool Always() { return true; }

struct Row {
  const char* uid;
  const char* section;
  bool (*isOn)();
};
// Items come out in the order of these rows. The two spin rows exclude each other, and a player
// who is signed in and can still spin sees neither. The conditions run when the feed is asked for,
// not when the table is built, so they may use managers set up later.
constexpr Row kRows[] = {
    {"NewsItem_DailySpinConnect", "Today", [] { return !IsSignedIn(); }},
    {"NewsItem_DailySpinWait", "Today", [] { return IsSignedIn() && !NF_MGR->CanSpin(); }},
    {"NewsItem_DailyChallengePlay", "Today", Always},
    {"NewsItem_QuickQuest", "Today", Always},
    {"NewsItem_LabEvent", "Events", Always},
    {"NewsItem_BurstTournamentEvent", "Events", Always},
    {"NewsItem_VadIEvent", "Events", Always},
    {"NewsItem_GoPEvent", "Events", Always},
    {"NewsItem_WelcomePack", "Offers", [] { return WP_MGR && WP_MGR->IsOn(); }},
    {"NewsItem_GiftPack", "Offers", [] { return GP_MGR && GP_MGR->IsOn(); }},
    {"NewsItem_OfferPack", "Offers", [] { return OP_MGR && OP_MGR->IsOn(); }},
};

NewsFeedManager newsFeedManager;

}  // namespace

NewsFeedManager* NF_MGR = &newsFeedManager;

Record& NewsFeedManager::Stored(const char* section) const {
  return PLAYER_MGR->GetCurrentPlayer(1)->Section(std::string("NewsFeed_") + section);
}

std::vector<FeedItem> NewsFeedManager::Items() const {
  std::vector<FeedItem> items;
  for (const Row& row : kRows) {
    // An item never hidden reads as day 0 and is listed. One hidden for today on day 100 stays
    // away on day 100 and is back on day 101.
    if (row.isOn() && WholeNumber(Stored(kHiddenOn), row.uid) < Today()) items.push_back({row.uid, row.section});
  }
  return items;
}

// A mark holds for its own day, so an item read yesterday is unread again.
bool NewsFeedManager::IsUnread(std::string uid) const { return WholeNumber(Stored(kRead), uid) < Today(); }

void NewsFeedManager::MarkRead(std::string uid) {
  Stored(kRead).Set(uid, Today());
  SavePlayersSoon();
}

void NewsFeedManager::HideFeedItem(std::string uid, bool forToday) {
  Stored(kHiddenOn).Set(uid, forToday ? Today() : kForGood);
  SavePlayersSoon();
}

bool NewsFeedManager::CanSpin() const {
  return WholeNumber(PLAYER_MGR->GetCurrentPlayer(1)->record(), "LastSpin") < Today();
}

void NewsFeedManager::OnSpin() {
  PLAYER_MGR->GetCurrentPlayer(1)->record().Set("LastSpin", Today());
  SavePlayersSoon();
}

// No wait is left while a spin is open, hence 0 rather than the time to the next day.
std::string NewsFeedManager::GetTimeToNextSpinString() const { return LongCountdown(CanSpin() ? 0 : TimeToTomorrow()); }

static const PublishMethods<NewsFeedManager> publishing(
    "NF_MGR", NF_MGR,
    {
        {"IsUnread", &NewsFeedManager::IsUnread},
        {"MarkRead", &NewsFeedManager::MarkRead},
        {"HideFeedItem", &NewsFeedManager::HideFeedItem},
        {"CanSpin", &NewsFeedManager::CanSpin},
        {"OnSpin", &NewsFeedManager::OnSpin},
        {"GetTimeToNextSpinString", &NewsFeedManager::GetTimeToNextSpinString},
    });

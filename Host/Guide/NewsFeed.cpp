/*
 * Holds one table of what may be on for the player and draws from it the lists for the dialog and
 * for the to-do list. A row has one function that tells whether it is on and another that makes
 * its words, so texts and pictures are worked out only when a row is told. AllOnBut goes through
 * the table in its order and leaves out one section and what he has hidden. The action in the news
 * is a name for PerformAction, so its table must have a row for it. Read and hidden marks are kept
 * in the player's data.
 */
#include "Host/Guide/NewsFeed.h"

#include <algorithm>

#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Account/Friends.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Events/DailyDeal.h"
#include "Host/Managers/Events/GiftsOnPath.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Events/TimedEvent.h"
#include "Host/Managers/Lands/LandPictures.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Managers/Road/Caves.h"
#include "Host/Managers/Road/Discoveries.h"
#include "Host/Managers/Road/Gates.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Managers/Shop/Packs.h"
#include "Host/Managers/Shop/Wheel.h"
#include "Host/Screen/Showing.h"

namespace {

// In the words of the list `NewsFeed`, which has some of the news.
News Listed(int place, const char* action, const char* titleKey = nullptr) {
  // The places used below are 1 for the daily challenge, 2 for its results, 3 for the wheel and 4
  // for the shop, so the list must keep this order. A title key from the caller replaces the
  // entry's title; the rest is the entry's.
  const Value entry = GlobalRecord("NewsFeed").Get(place);
  return {entry["image"].String(), Translated(titleKey ? titleKey : entry["title"].View()),
          Translated(entry["description"].View()), entry["buttonText"].String(), action};
}

// Title and description are translated here, while the caption stays a key. Left empty, as in
// SpinWait, it means a row without a button.
News Told(const std::string& icon, const char* titleKey, const char* descriptionKey, const char* caption = "",
          const char* action = "") {
  return {icon, Translated(titleKey), Translated(descriptionKey), caption, action};
}

// Takes the news by value, so that one just made can get its countdown in the same expression. The
// function runs after this has returned, so what it refers to must still exist then.
News WithTime(News news, std::function<std::string()> timeLeft) {
  news.countdown = std::move(timeLeft);
  return news;
}

// The way, and what waits beside it

// Not behind a closed gate, nor after the last one.
bool HasNextLevel() {
  // Both tests are needed: at a closed gate the reached level isn't open, and at the end of the
  // road it is open but already won.
  const LevelSpot next = {ThePlayer().ReachedLevel()};
  return IsOpen(next) && !IsWon(next);
}

News NextLevel() {
  return {"Character_Explorer.png", Format(Translated("News.Level"), {ThePlayer().ReachedLevel()}),
          Translated("News.NextLevel"), "Play", "PlayNextLevel"};
}

// The gate belongs to the land after the open one: with land 4 open, the picture is asked for with
// 5. Description and countdown stay empty.
News Gate() {
  return {.icon = PictureOfLand("Gate_%d.png", ThePlayer().OpenLand() + 1),
          .title = Translated("Open Next Land"),
          .caption = "View",
          .action = "OpenGate"};
}

// The to-do list has pictures of its own for these.
News Piece() { return {.title = Translated("Todo.Piece"), .caption = "Play", .action = "FindPiece"}; }
News Build() { return {.title = Translated("Todo.Build"), .caption = "View", .action = "BuildDiscovery"}; }
News Harvest() { return {.title = Translated("Todo.Harvest"), .caption = "View", .action = "HarvestDiscovery"}; }
News Cave() { return {.title = Translated("Treasure Cave"), .caption = "View", .action = "OpenCave"}; }

// What yields special gems is of use while there is a gate to pay.
bool IsAnyOfUse(bool (Discovery::*isSo)() const) { return Gates::AreMoreToCome() && Discovery::First(isSo); }

// The wheel, the daily challenge and the quick quest

News Spin() { return Listed(3, "PowerupWheelButton"); }
News SpinConnect() { return Told("Wheel.png", "Daily Spin", "Connect to use the Daily Spin!", "Connect", "Connect"); }
News SpinWait() {
  return WithTime(Told("Wheel.png", "Daily Spin", "Come back tomorrow for the Daily Spin."),
                  [] { return LongCountdown(TimeToNextSpin()); });
}

std::string DescribeChallenge() {
  // Any star today means that he has a medal, and the text changes accordingly. Else the words of
  // the list serve; the empty action doesn't matter, as only the description is taken.
  const bool hasMedal = DailyChallenge::ResultOf(Today()).stars > 0;
  return hasMedal ? Translated("News.ChallengeAgain") : Listed(1, "").description;
}

News Challenge() {
  News news = Listed(1, "DailyChallenge", "Daily Challenge");
  news.description = DescribeChallenge();
  return news;
}
News ChallengeResults() { return Listed(2, "ChallengeResults", "Challenge Results"); }

News Quest() {
  const News news = {QuickQuest::GetImagePath(false, 0.75), Translated("Quick Quest"), QuickQuestDescription(), "Play",
                     "PlayRandomQuickQuestLevel"};
  return WithTime(news, [] { return LongCountdown(QuickQuest::TimeLeft()); });
}

News FriendsStuck() {
  return Told("HelpFriendIcon.png", "Help Friends", "Help out your friends!", "Help.Newsfeed", "FriendsStuck");
}

// The events

News Event(const TimedEvent& event, const char* titleKey, const char* action, const std::string& beforeTime = "") {
  return WithTime(Told(event.kind.icon, titleKey, event.kind.description, "Play", action),
                  [&event, beforeTime] { return beforeTime + event.GetTimeRemainingText(false); });
}
News Lab() { return Event(levelLab, "LEVEL LAB!", "PlayLabEvent"); }
News Bursts() { return Event(burstTournament, "BurstTournamentWelcomeTitle", "PlayBTEvent", Translated("Ends in ")); }
News Mountain() { return Event(kingOfTheMountain, "VadIWelcomeTitle", "PlayVadIEvent", Translated("Ends in ")); }

News Crate() {
  return WithTime(Told("Path_Crate.png", "GIFTS ON PATH!", "GoPDlgWelcomeHeader", "Play", "PlayGoPEvent"),
                  GiftsOnPath::GetTimeRemainingText);
}

// The offers

std::string DescribeDeal() {
  const DailyDeal deal = DealOfToday();
  const Goods& goods = deal.product.goods;
  return Format(Translated("Shop.DailyDeal"), {Translated(goods.thing), goods.amount, deal.regularAmount});
}

News TodaysDeal() {
  // The picture is looked up by the thing's untranslated name, which is also the key of its text.
  const Value picture = GlobalRecord("PowerupDialogImages").Get(DealOfToday().product.goods.thing);
  return {picture.String(), Translated("Daily Deal"), DescribeDeal(), "Get", "DailyDeal"};
}

// The name of the pack's kind doubles as the action, so a new pack needs a row of that very name
// among the actions. The pack is held by reference and must outlive the news.
News OfPack(const Pack& pack, const char* descriptionKey) {
  return WithTime({pack.kind.image, pack.GetTitleText(), Translated(descriptionKey), "View", pack.kind.name},
                  [&pack] { return pack.GetTimeRemainingText(); });
}
News WelcomePack() { return OfPack(welcomePack, "WelcomePackNewsFeedDescription"); }
News GiftPack() { return OfPack(giftPack, "GiftPackNewsFeedDescription"); }
News OfferPack() { return OfPack(offerPack, "GiftPackNewsFeedDescription"); }

News Shop() { return Listed(4, "ShopButton"); }

constexpr std::string_view kOffers = "Offers", kOnlyToDo = "";

// The shop is news until he has seen it.
// clang-format off
constexpr FeedItem kItems[] = {
    {"NewsItem_PlayLevel", "Today", HasNextLevel, NextLevel, /*canBeHidden=*/false},
    {"Gate", kOnlyToDo, [] { return Gates::Waiting() != 0; }, Gate},
    {"NewsItem_DailySpinConnect", "Today", [] { return !IsSignedIn() && ShouldShowConnectUI(); }, SpinConnect},
    {"NewsItem_DailySpin", "Today", CanSpinWheel, Spin},
    {"NewsItem_DailyChallengeResults", "Today", DailyChallenge::HasResultsOfYesterday, ChallengeResults},
    {"NewsItem_DailyChallengePlay", "Today", DailyChallenge::IsUnlocked, Challenge},
    {"NewsItem_QuickQuest", "Today", [] { return QuickQuest::IsOn() && !QuickQuest::IsComplete(); }, Quest},
    {"NewsItem_FriendsStuck", "Today", [] { return FriendInNeed().has_value(); }, FriendsStuck},
    {"Harvest", kOnlyToDo, [] { return IsAnyOfUse(&Discovery::CanHarvest); }, Harvest},
    {"Build", kOnlyToDo, [] { return IsAnyOfUse(&Discovery::CanBuild); }, Build},
    {"Piece", kOnlyToDo, [] { return Gates::AreMoreToCome() && TunnelWithPiece(); }, Piece},
    {"Cave", kOnlyToDo, [] { return Caves::ToVisit() != 0; }, Cave},
    {"NewsItem_Shop", "Today", [] { return !HasSeen("NewsFeed", "ShopButton"); }, Shop},
    {"NewsItem_DailySpinWait", "Today", [] { return IsSignedIn() && !CanSpinWheel(); }, SpinWait},

    {"NewsItem_LabEvent", "Events", [] { return levelLab.IsOn(); }, Lab},
    {"NewsItem_BurstTournamentEvent", "Events", [] { return burstTournament.IsOn(); }, Bursts},
    {"NewsItem_VadIEvent", "Events", [] { return kingOfTheMountain.IsOn(); }, Mountain},
    {"NewsItem_GoPEvent", "Events", GiftsOnPath::IsOn, Crate},

    {"NewsItem_DailyDeal", kOffers, IsDailyDealOn, TodaysDeal},
    {"NewsItem_WelcomePack", kOffers, [] { return welcomePack.IsOn(); }, WelcomePack},
    {"NewsItem_GiftPack", kOffers, [] { return giftPack.IsOn(); }, GiftPack},
    {"NewsItem_OfferPack", kOffers, [] { return offerPack.IsOn(); }, OfferPack},
};
// clang-format on

constexpr const char* kRead = "read";
constexpr const char* kHiddenOn = "hiddenOn";
// Stored in the place of a day, so it must never equal a value of Today().
constexpr int64_t kForGood = 1'000'000'000;

// Each kind of mark has a section of its own, such as "NewsFeed_read", with the uid as key. An
// item whose uid is changed loses its marks.
CardRecord Stored(const char* section) { return ThePlayer().Section(std::string("NewsFeed_") + section); }

std::vector<FeedItem> AllOnBut(std::string_view section) {
  std::vector<FeedItem> items;
  for (const FeedItem& item : kItems) {
    // An item hidden for today on day 500 is back on day 501, as the stored 500 then equals
    // neither value. The number for good matches on every day.
    const int64_t hiddenOn = Stored(kHiddenOn).Number(item.uid);
    const bool isHidden = hiddenOn == Today() || hiddenOn == kForGood;
    // The condition is asked last, so it isn't worked out for items that are left out anyway.
    if (item.section != section && !isHidden && item.isOn()) items.push_back(item);
  }
  return items;
}

}  // namespace

// The view stays valid as long as the program runs, since the table is a constant.
std::span<const FeedItem> NewsFeed::AllItems() { return kItems; }

const FeedItem& NewsFeed::FindItem(std::string_view uid) {
  // Compares the uid as text; the bare pointers would differ even for equal names.
  const auto item = std::ranges::find(kItems, uid, [](const FeedItem& row) { return std::string_view(row.uid); });
  if (item == std::end(kItems)) throw Error("there is no news " + Literal(uid));
  return *item;
}

std::vector<FeedItem> NewsFeed::Items() { return AllOnBut(kOnlyToDo); }
std::vector<FeedItem> NewsFeed::ToDo() { return AllOnBut(kOffers); }

bool NewsFeed::IsUnread(const std::string& uid) { return Stored(kRead).Number(uid) != Today(); }
void NewsFeed::MarkRead(const std::string& uid) { Stored(kRead).Set(uid, Today()); }
void NewsFeed::HideFeedItem(std::string uid, bool forToday) {
  Stored(kHiddenOn).Set(uid, forToday ? Today() : kForGood);
}

std::string QuickQuestDescription() {
  // Each level of the quest counts as one cup, and a single one takes the singular.
  const int cups = std::ssize(QuickQuest::Levels());
  return Format(Translated("QuickQuestDescriptionFMT3"), {cups, Translated(cups == 1 ? "gold cup" : "gold cups")});
}

static const Publish publishing{
    {"GetDailyChallengeDescriptionText", DescribeChallenge}, {"GetDailyDealDescriptionText", DescribeDeal}};
static const Publish publishingManager(
    "NF_MGR", {
                  {"HideFeedItem", NewsFeed::HideFeedItem},
                  {"GetTimeToNextSpinString", [] { return LongCountdown(TimeToNextSpin()); }},
              });

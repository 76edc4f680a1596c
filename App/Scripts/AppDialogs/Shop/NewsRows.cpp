// The kinds of rows in the news. A row fills itself when it is built; only its countdown is read again.

#include "App/Scripts/AppDialogs/Shop/NewsRows.h"

#include "App/Scripts/AppDialogs/Shop/DailyDeal.h"
#include "App/Scripts/AppDialogs/Shop/Goods.h"
#include "App/Scripts/AppDialogs/Shop/TabbedDialog.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/Guide/NewsFeed.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Events/DailyDeal.h"
#include "Host/Managers/Events/GiftsOnPath.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Events/TimedEvent.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Managers/Shop/Packs.h"
#include "Host/Managers/Shop/Wheel.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(AppDialogs)

FUNCTION(std::string, GetDailyChallengeDescriptionText) {
  const bool hasMedal = DailyChallenge::ResultOf(Today()).stars > 0;
  return STRINGS(hasMedal ? "News.ChallengeAgain" : "Can you beat the new daily challenge?");
}

std::string QuickQuestDescription() {
  const int cups = std::ssize(QuickQuest::Levels());
  return Format(STRINGS("QuickQuestDescriptionFMT3"), {cups, STRINGS(cups == 1 ? "gold cup" : "gold cups")});
}

namespace {

constexpr double kRowHeight = 124;

void FitIcon(const Actor& icon, const std::string& image, Point room) {
  icon.image = image;
  icon.FitImageToWidth(std::min(room.x, room.y * icon.width / icon.height));
  icon.alignmentOffset = {kRowRightColumn, 7 + room.y / 2};
}

}  // namespace

void FillNewsRow(const Actor& row, const News& news) {
  FitIcon(row["imageSprite"], news.icon, {70, news.countdown && news.caption ? 44.0 : 60.0});
  row["titleLabel"].text = news.title;
  row["descriptionLabel"].text = news.description;
  row["actionButton"].visible = row["ButtonBevel"].visible = news.caption != nullptr;
  if (news.caption) {
    row["actionButton"].text = STRINGS(news.caption);
    row["actionButton"]["action"] = news.action;
  }
  if (!news.countdown) return;
  const auto show = [time = news.countdown](Actor label) { label.text = time(); };
  row["timeRemainingLabel"] = Placed("AppDialogLabel", Center, {kRowRightColumn, news.caption ? 61.0 : 90.0}, Table{
      {"alignTo", TopRight},
      {"font", FontOfSize("DialogBoldFont", 16)},
      {"widthLimit", 100},
      {"OnPostSpawn", show},
      {"Tick", show},
  });
}

namespace {

// What the kinds say

News Plain(const char* icon, const char* titleKey, const char* descriptionKey, const char* caption = nullptr,
           const char* action = nullptr) {
  return {icon, STRINGS(titleKey), STRINGS(descriptionKey), caption, action};
}

News Spin() { return Plain("Wheel.png", "Daily Spin", "You have a new wheel spin!", "Spin", "PowerupWheelButton"); }
News SpinConnect() { return Plain("Wheel.png", "Daily Spin", "Connect to use the Daily Spin!", "Connect", "Connect"); }
News SpinWait() {
  News news = Plain("Wheel.png", "Daily Spin", "Come back tomorrow for the Daily Spin.");
  news.countdown = [] { return LongCountdown(TimeToNextSpin()); };
  return news;
}

News Challenge() {
  return {"Medal_big_gold.png", STRINGS("Daily Challenge"), GetDailyChallengeDescriptionText(), "Play",
          "DailyChallenge"};
}
News ChallengeResults() {
  return Plain("Medal_big_gold.png", "Challenge Results",
               "Here are the results from yesterday's Daily Challenge. Did you win?", "View", "ChallengeResults");
}

News Quest() {
  return {QuickQuest::GetImagePath(false, 0.75), STRINGS("Quick Quest"), QuickQuestDescription(), "Play",
          "PlayRandomQuickQuestLevel", [] { return LongCountdown(QuickQuest::TimeLeft()); }};
}

News NextLevel() {
  return {"Character_Explorer.png", Format(STRINGS("News.Level"), {ThePlayer().ReachedLevel()}),
          STRINGS("News.NextLevel"), "Play", "PlayNextLevel"};
}

News FriendsStuck() {
  return Plain("HelpFriendIcon.png", "Help Friends", "Help out your friends!", "Help.Newsfeed", "FriendsStuck");
}

News TodaysDeal() {
  return {ImageOf(DealOfToday().product.goods.thing), STRINGS("Daily Deal"), GetDailyDealDescriptionText(), "Get",
          "DailyDeal"};
}

News OfPack(const Pack& pack, const char* descriptionKey, const char* action) {
  return {pack.kind.image, pack.GetTitleText(), STRINGS(descriptionKey), "View", action,
          [&pack] { return pack.GetTimeRemainingText(); }};
}
News WelcomePack() { return OfPack(welcomePack, "WelcomePackNewsFeedDescription", "WelcomePack"); }
News GiftPack() { return OfPack(giftPack, "GiftPackNewsFeedDescription", "GiftPack"); }
News OfferPack() { return OfPack(offerPack, "GiftPackNewsFeedDescription", "OfferPack"); }

News Event(const TimedEvent& event, const char* titleKey, const char* action, const std::string& beforeTime = "") {
  return {event.kind.icon, STRINGS(titleKey), STRINGS(event.kind.description), "Play", action,
          [&event, beforeTime] { return beforeTime + event.GetTimeRemainingText(false); }};
}
News Lab() { return Event(levelLab, "LEVEL LAB!", "PlayLabEvent"); }
News Bursts() {
  return Event(burstTournament, "BurstTournamentWelcomeTitle", "PlayBTEvent", STRINGS("Ends in "));
}
News Mountain() { return Event(kingOfTheMountain, "VadIWelcomeTitle", "PlayVadIEvent", STRINGS("Ends in ")); }

News Crate() {
  return {"Path_Crate.png", STRINGS("GIFTS ON PATH!"), STRINGS("GoPDlgWelcomeHeader"), "Play",
          "PlayGoPEvent", GiftsOnPath::GetTimeRemainingText};
}

// What some of them add to the plain row

Value BelowDescription(const char* name, const char* base, Point middle, const Value& more = {}) {
  const Value part = Placed(base, Center, middle, Table{{"alignTo", TopLeft}});
  return Table{{"descriptionLabel", RowDescription(42)}, {name, With(part, more)}};
}

Value QuestPrizes() {
  const Value prizes = BelowDescription("rewardsNode", "QuickQuestRewardsNode", {40, 112},
                                        Table{{"extraScale", 0.6}, {"bkg", kNoChild}});
  return With(prizes, Table{{"size", {290, kRowHeight + 20}}, {"descriptionLabel", RowDescription(64)}});
}

Value LevelStars() { return BelowDescription("rewardsNode", "NewsItem_PlayLevel_StarPanel", {98, 100}); }

Value LabRank() {
  const auto showRank = [](Actor label) { label.text = levelLab.GetRankText(); };
  return BelowDescription("rankLabel", "AppDialogLabel", {40, 100}, Table{{"OnPostSpawn", showRank}});
}

Value ConnectButton() {
  return Table{
      {"actionButton", Table{{"image", "ConnectButtonDaily.png"}, {"size", {96, 40}}}},
      {"ButtonBevel", Table{{"alpha", 0}}},
  };
}

Value DealTag() {
  return Table{{"bundleTag", Placed("SaleTag", Center, {-92, 56},
                                    Table{{"alignTo", TopRight}, {"extraScale", 0.55}, {"visible", true}})}};
}

Value Backing(const char* image) { return Table{{"image", image}}; }

struct RowKind {
  const char* name;
  News (*read)();
  Value (*parts)() = nullptr;
  const char* base = "NewsItem";
};

constexpr RowKind kRowKinds[] = {
    {"NewsItem_DailySpin",             Spin,        nullptr, "NewsItem_BlueGreen"},
    {"NewsItem_DailySpinConnect",      SpinConnect, ConnectButton},
    {"NewsItem_DailySpinWait",         SpinWait},
    {"NewsItem_DailyChallengePlay",    Challenge},
    {"NewsItem_DailyChallengeResults", ChallengeResults},
    {"NewsItem_QuickQuest",            Quest,       QuestPrizes},
    {"NewsItem_PlayLevel",             NextLevel,   LevelStars},
    {"NewsItem_FriendsStuck",          FriendsStuck},
    {"NewsItem_DailyDeal",             TodaysDeal,  DealTag},
    {"NewsItem_WelcomePack",           WelcomePack},
    {"NewsItem_GiftPack",              GiftPack},
    {"NewsItem_OfferPack",             OfferPack},
    {"NewsItem_LabEvent",              Lab,         LabRank},
    {"NewsItem_BurstTournamentEvent",  Bursts,      [] { return Backing("ShopBox_BurstTournament.png"); }},
    {"NewsItem_VadIEvent",             Mountain,    [] { return Backing("ShopBox_Mountain.png"); }},
    {"NewsItem_GoPEvent",              Crate,       [] { return Backing("ShopBox_Gifts.png"); }},
};

}  // namespace

TEMPLATE(NewsItem) {
  const Value row = With(BoxRow(kRowHeight), Table{
      {"imageSprite", Placed("Actor", Center, Point{}, Table{{"alignTo", TopRight}})},
      {"titleLabel", RowTitle()},
      {"descriptionLabel", RowDescription(78)},
  });
  return With(row, FramedRowButton("actionButton", BottomRight, {kRowRightColumn, -29}));
}

TEMPLATE(NewsItem_BlueGreen) {
  const auto white = []() -> Value {
    return Table{{"fgColor", "White"}, {"shadowColor", "Black"}, {"shadowAlpha", 150}, {"shadowOffset", {1, 1}}};
  };
  return With(Backing("AdBox_BlueGreen.png"),
              Table{{"resource", "NewsItem"}, {"titleLabel", white()}, {"descriptionLabel", white()}});
}

ON_LOAD {
  for (const RowKind& kind : kRowKinds) {
    const auto fill = [&kind](Actor row) { FillNewsRow(row, kind.read()); };
    DefineTemplate(kind.name, With(Table{{"name", kind.name}, {"resource", kind.base}, {"OnPostSpawn", fill}},
                                   kind.parts ? kind.parts() : Value()));
  }
}

// The three stars that a level has to give, each with its gold.
TEMPLATE(NewsItem_PlayLevel_StarPanel) {
  const Value panel = Table{{"resource", "Actor"}, {"size", {168, 36}}};
  for (int star = 0; const char* gold : {"Gold_1bar_small.png", "Gold_3bars_small.png", "Gold_5bars_small.png"}) {
    const Value goal = GoodsPicture(34, TopLeft, {54.0 * star, 0}, Table{
        {"image", "StarBig_off.png"},
        {"Gold", GoodsPicture(26, BottomRight, {14, 4}, Table{{"image", gold}, {"scripts", {"SparkleLoop"}}})},
    });
    panel.Set(Format("StarGoal%d", {++star}), goal);
  }
  return panel;
}

namespace {

void AddQuestPrizes(Actor layout) {
  for (const auto& [thing, amount] : QuickQuest::Prizes()) {
    layout.AddChild(CreateInstance(Table{
        {"resource", "Actor"},
        {"image", PrizeImageOf(thing)},
        {"amountBadge", PlacedImage("NumberMarker.png", BottomRight, {10, 4}, Table{
            {"size", {36, 36}},
            {"amountLabel", Placed("AppDialogLabel", Center, Point{}, Table{
                {"text", std::to_string(amount)},
                {"font", FontOfSize("DialogBoldFont", 24)},
                {"fgColor", "White"},
                {"widthLimit", 26},
            })},
        })},
    }));
  }
}

}  // namespace

TEMPLATE(QuickQuestRewardsNode) {
  return Table{
      {"resource", "Actor"},
      {"size", {294, 120}},
      {"bkg", PlacedImage("Canvas_Small.png", Center, {}, Table{
          {"descriptionLabel", PlacedText("AppDialogLabel", "Prizes", MidTop, {0, 14},
                                          Table{{"font", FontOfSize("DialogBoldFont", 24)}})},
      })},
      {"layout", Placed("LayoutBox", Center, {0, 12},
                        Table{{"isVertical", false}, {"margin", 10}, {"OnPostSpawn", AddQuestPrizes}})},
  };
}

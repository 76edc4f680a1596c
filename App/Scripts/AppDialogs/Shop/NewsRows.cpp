// The kinds of rows in the news. A row fills itself when it is built; only its countdown is read again.

#include "App/Scripts/AppDialogs/Shop/NewsRows.h"

#include "App/Scripts/AppDialogs/Shop/DailyDeal.h"
#include "App/Scripts/AppDialogs/Shop/Goods.h"
#include "App/Scripts/AppDialogs/Shop/Lists.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/Managers/DailyChallenge.h"
#include "Host/Managers/DailyDeal.h"
#include "Host/Managers/EventManager.h"
#include "Host/Managers/GiftsOnPathManager.h"
#include "Host/Managers/NewsFeedManager.h"
#include "Host/Managers/OfferManager.h"
#include "Host/Managers/PlayerManager.h"
#include "Host/Managers/QuickQuestManager.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(AppDialogs)

FUNCTION(std::string, GetDailyChallengeDescriptionText) {
  const bool hasMedal = DailyChallenge::ResultOf(Today()).stars > 0;
  return STRINGS(hasMedal ? "News.ChallengeAgain" : "Can you beat the new daily challenge?");
}

std::string QuickQuestDescription() {
  const int cups = QQ_MGR->GetNumLevelsTotal();
  return Format(STRINGS("QuickQuestDescriptionFMT3"), {cups, STRINGS(cups == 1 ? "gold cup" : "gold cups")});
}

namespace {

constexpr double kRowHeight = 124;

struct Content {
  std::string icon, title, description;
  const char* caption = nullptr;  // a key; none: no button
  const char* action = nullptr;
  std::function<std::string()> countdown;
};

void FitIcon(const Actor& icon, const std::string& image, Point room) {
  icon.image = image;
  icon.FitImageToWidth(std::min(room.x, room.y * icon.width / icon.height));
  icon.alignmentOffset = {kRowRightColumn, 7 + room.y / 2};
}

void Fill(const Actor& row, const Content& content) {
  FitIcon(row["imageSprite"], content.icon, {70, content.countdown && content.caption ? 44.0 : 60.0});
  row["titleLabel"].text = content.title;
  row["descriptionLabel"].text = content.description;
  row["actionButton"].visible = row["ButtonBevel"].visible = content.caption != nullptr;
  if (content.caption) {
    row["actionButton"].text = STRINGS(content.caption);
    row["actionButton"]["action"] = content.action;
  }
  if (!content.countdown) return;
  const auto show = [time = content.countdown](Actor label) { label.text = time(); };
  row["timeRemainingLabel"] = Placed("AppDialogLabel", Center, {kRowRightColumn, content.caption ? 61.0 : 90.0}, Table{
      {"alignTo", TopRight},
      {"font", FontOfSize("DialogBoldFont", 16)},
      {"widthLimit", 100},
      {"OnPostSpawn", show},
      {"Tick", show},
  });
}

// What the kinds say

Content Plain(const char* icon, const char* titleKey, const char* descriptionKey, const char* caption = nullptr,
              const char* action = nullptr) {
  return {icon, STRINGS(titleKey), STRINGS(descriptionKey), caption, action};
}

Content Spin() { return Plain("Wheel.png", "Daily Spin", "You have a new wheel spin!", "Spin", "PowerupWheelButton"); }
Content SpinConnect() {
  return Plain("Wheel.png", "Daily Spin", "Connect to use the Daily Spin!", "Connect", "Connect");
}
Content SpinWait() {
  Content content = Plain("Wheel.png", "Daily Spin", "Come back tomorrow for the Daily Spin.");
  content.countdown = [] { return NF_MGR->GetTimeToNextSpinString(); };
  return content;
}

Content Challenge() {
  return {"Medal_big_gold.png", STRINGS("Daily Challenge"), GetDailyChallengeDescriptionText(), "Play",
          "DailyChallenge"};
}
Content ChallengeResults() {
  return Plain("Medal_big_gold.png", "Challenge Results",
               "Here are the results from yesterday's Daily Challenge. Did you win?", "View", "ChallengeResults");
}

Content QuickQuest() {
  return {QQ_MGR->GetImagePath(false, 0.75), STRINGS("Quick Quest"), QuickQuestDescription(), "Play",
          "PlayRandomQuickQuestLevel", [] { return QQ_MGR->GetTimeRemainingAsString(); }};
}

Content NextLevel() {
  return {"Character_Explorer.png", Format(STRINGS("News.Level"), {ThePlayer().ReachedLevel()}),
          STRINGS("News.NextLevel"), "Play", "PlayNextLevel"};
}

Content FriendsStuck() {
  return Plain("HelpFriendIcon.png", "Help Friends", "Help out your friends!", "Help.Newsfeed", "FriendsStuck");
}

Content TodaysDeal() {
  return {ImageOf(DealOfToday().product.goods.thing), STRINGS("Daily Deal"), GetDailyDealDescriptionText(), "Get",
          "DailyDeal"};
}

Content Pack(const OfferManager& pack, const char* descriptionKey, const char* action) {
  return {pack.GetButtonImage(), pack.GetTitleText(), STRINGS(descriptionKey), "View", action,
          [&pack] { return pack.GetTimeRemainingText(); }};
}
Content WelcomePack() { return Pack(*WP_MGR, "WelcomePackNewsFeedDescription", "WelcomePack"); }
Content GiftPack() { return Pack(*GP_MGR, "GiftPackNewsFeedDescription", "GiftPack"); }
Content OfferPack() { return Pack(*OP_MGR, "GiftPackNewsFeedDescription", "OfferPack"); }

Content Event(const EventManager& event, const char* titleKey, const char* action, const std::string& beforeTime = "") {
  return {event.GetIconImage(), STRINGS(titleKey), event.GetNFDescriptionText(), "Play", action,
          [&event, beforeTime] { return beforeTime + event.GetTimeRemainingText(false); }};
}
Content Lab() { return Event(*LAB_EVENT_MGR, "LEVEL LAB!", "PlayLabEvent"); }
Content Bursts() {
  return Event(*BURST_TOURNAMENT_EVENT_MGR, "BurstTournamentWelcomeTitle", "PlayBTEvent", STRINGS("Ends in "));
}
Content Mountain() { return Event(*VADI_EVENT_MGR, "VadIWelcomeTitle", "PlayVadIEvent", STRINGS("Ends in ")); }

Content GiftsOnPath() {
  return {GOP_EVENT_MGR->GetNFIconAssetName(), STRINGS("GIFTS ON PATH!"), GOP_EVENT_MGR->GetNFDescriptionText(), "Play",
          "PlayGoPEvent", [] { return GOP_EVENT_MGR->GetTimeRemainingText(); }};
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
  const auto showRank = [](Actor label) { label.text = LAB_EVENT_MGR->GetRankText(); };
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
  Content (*read)();
  Value (*parts)() = nullptr;
  const char* base = "NewsItem";
};

constexpr RowKind kRowKinds[] = {
    {"NewsItem_DailySpin",             Spin,        nullptr, "NewsItem_BlueGreen"},
    {"NewsItem_DailySpinConnect",      SpinConnect, ConnectButton},
    {"NewsItem_DailySpinWait",         SpinWait},
    {"NewsItem_DailyChallengePlay",    Challenge},
    {"NewsItem_DailyChallengeResults", ChallengeResults},
    {"NewsItem_QuickQuest",            QuickQuest,  QuestPrizes},
    {"NewsItem_PlayLevel",             NextLevel,   LevelStars},
    {"NewsItem_FriendsStuck",          FriendsStuck},
    {"NewsItem_DailyDeal",             TodaysDeal,  DealTag},
    {"NewsItem_WelcomePack",           WelcomePack},
    {"NewsItem_GiftPack",              GiftPack},
    {"NewsItem_OfferPack",             OfferPack},
    {"NewsItem_LabEvent",              Lab,         LabRank},
    {"NewsItem_BurstTournamentEvent",  Bursts,      [] { return Backing("ShopBox_BurstTournament.png"); }},
    {"NewsItem_VadIEvent",             Mountain,    [] { return Backing("ShopBox_Mountain.png"); }},
    {"NewsItem_GoPEvent",              GiftsOnPath, [] { return Backing("ShopBox_Gifts.png"); }},
};

Value Colored(const char* image) {
  const auto white = []() -> Value {
    return Table{{"fgColor", "White"}, {"shadowColor", "Black"}, {"shadowAlpha", 150}, {"shadowOffset", {1, 1}}};
  };
  return Table{{"resource", "NewsItem"}, {"image", image}, {"titleLabel", white()}, {"descriptionLabel", white()}};
}

}  // namespace

TEMPLATE(NewsItem) {
  const Value row = With(BoxRow(kRowHeight), Table{
      {"imageSprite", Placed("Actor", Center, Point{}, Table{{"alignTo", TopRight}})},
      {"titleLabel", RowTitle()},
      {"descriptionLabel", RowDescription(78)},
  });
  return With(row, RowButton("actionButton", BottomRight, {kRowRightColumn, -29}));
}

TEMPLATE(NewsItem_BlueGreen) { return Colored("AdBox_BlueGreen.png"); }
TEMPLATE(NewsItem_BurntSienna) { return Colored("AdBox_BurntSienna.png"); }
TEMPLATE(NewsItem_Ultramarine) { return Colored("AdBox_UltraMarine.png"); }

ON_LOAD {
  for (const RowKind& kind : kRowKinds) {
    const auto fill = [&kind](Actor row) { Fill(row, kind.read()); };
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
  for (int i = 0; i < QQ_MGR->GetNumRewardsToDisplay(); ++i) {
    layout.AddChild(CreateInstance(Table{
        {"resource", "Actor"},
        {"image", PrizeImageOf(QQ_MGR->GetRewardNameForIndex(i))},
        {"amountBadge", PlacedImage("NumberMarker.png", BottomRight, {10, 4}, Table{
            {"size", {36, 36}},
            {"amountLabel", Placed("AppDialogLabel", Center, Point{}, Table{
                {"text", QQ_MGR->GetRewardAmountAsStringForIndex(i)},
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

// The kinds of rows in the news. A row fills itself when it is built; only its countdown is read again.

#include "App/Scripts/AppDialogs/Shop/NewsRows.h"

#include <algorithm>

#include "App/Scripts/AppDialogs/Kit/TimeLeft.h"
#include "App/Scripts/AppDialogs/Shop/Goods.h"
#include "App/Scripts/AppDialogs/Shop/TabbedDialog.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Events/TimedEvent.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(AppDialogs)

namespace {

constexpr double kRowHeight = 124;

// Makes the icon as large as fits into `room` without distorting it. The image is set first
// because its width and height give the proportions.
void FitIcon(const Actor& icon, const std::string& image, Point room) {
  icon.image = image;
  // In a room of 70 by 44, an image of 100 by 50 could be 88 wide by height, so it is held to 70.
  // One of 50 by 100 becomes 22 wide and 44 high.
  icon.FitImageToWidth(std::min(room.x, room.y * icon.width / icon.height));
  // Centres the icon in its room, which starts 7 below the row's top, so a flat icon sits in the
  // middle and not at the upper edge.
  icon.alignmentOffset = {kRowRightColumn, 7 + room.y / 2};
}

}  // namespace

// Expects a row with the children that the NewsItem template defines. The title and description
// are ready text, while the caption is a key for STRINGS.
void FillNewsRow(const Actor& row, const News& news) {
  const bool hasButton = !news.caption.empty();
  // The right column holds the icon, the countdown and the button. The icon gives up height, 44
  // instead of 60, when both of the others are there.
  FitIcon(row["imageSprite"], news.icon, {70, news.countdown && hasButton ? 44.0 : 60.0});
  row["titleLabel"].text = news.title;
  row["descriptionLabel"].text = news.description;
  // The bevel must go with the button, or a row without an action would show an empty frame.
  row["actionButton"].visible = row["ButtonBevel"].visible = hasButton;
  if (hasButton) {
    row["actionButton"].text = STRINGS(news.caption);
    row["actionButton"]["action"] = news.action;
  }
  if (!news.countdown) return;
  for (const char* limit : {"wrapLimit", "widthLimit"}) row["descriptionLabel"][limit] = 158;  // clear of the countdown
  // With a button the countdown is centred at 61, between the icon, which ends at 7 + 44 = 51, and
  // the button, centred at 124 - 29 = 95. Without one the icon reaches down to 67, and the
  // countdown moves to 90.
  const Point place = {kRowRightColumn, hasButton ? 61.0 : 90.0};
  row["timeRemainingLabel"] = TimeLeft(Placed("AppDialogLabel", Center, place, Table{
      {"alignTo", TopRight},
      {"font", FontOfSize("DialogBoldFont", 15)},
      {"widthLimit", 102},
  }), news.countdown);
}

namespace {

// What some of them add to the plain row

Value BelowDescription(const char* name, const char* base, Point middle, const Value& more = {}) {
  const Value part = Placed(base, Center, middle, Table{{"alignTo", TopLeft}});
  // The description gets 42 instead of the plain row's 78, which frees the space for the part
  // beneath it.
  return Table{{"descriptionLabel", RowDescription(42)}, {name, With(part, more)}};
}

Value QuestPrizes() {
  const Value prizes = BelowDescription("rewardsNode", "QuickQuestRewardsNode", {40, 112},
                                        Table{{"extraScale", 0.6}, {"bkg", kNoChild}});
  // This row is 20 higher than the others, so the description is raised again from 42 to 64. It
  // has to be laid over `prizes`, since the later value wins.
  return With(prizes, Table{{"size", {290, kRowHeight + 20}}, {"descriptionLabel", RowDescription(64)}});
}

// The panel is 168 wide and centred at 98, so it runs from 14 to 182 and stays in the left part of
// the row.
Value LevelStars() { return BelowDescription("rewardsNode", "NewsItem_PlayLevel_StarPanel", {98, 100}); }

Value LabRank() {
  // Asked when the label appears. The parts themselves are put together at load, and a rank read
  // then would be out of date.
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
  return Table{{"bundleTag", Placed("SaleTag", Center, {-74, 56},
                                    Table{{"alignTo", TopRight}, {"extraScale", 0.55}, {"visible", true}})}};
}

Value Backing(const char* image) { return Table{{"image", image}}; }

// All others are plain.
struct Look {
  // Matched against the item's uid in ON_LOAD. An entry whose uid no item has does nothing.
  std::string_view uid;
  // A function and not a finished Value, which lets the table be a constant. The parts are built
  // when ON_LOAD asks for them.
  Value (*parts)();
};
constexpr Look kLooks[] = {
    {"NewsItem_PlayLevel",            LevelStars},
    {"NewsItem_DailySpinConnect",     ConnectButton},
    {"NewsItem_DailySpin",            []() -> Value { return Table{{"resource", "NewsItem_BlueGreen"}}; }},
    {"NewsItem_QuickQuest",           QuestPrizes},
    {"NewsItem_LabEvent",             LabRank},
    {"NewsItem_BurstTournamentEvent", [] { return Backing("ShopBox_BurstTournament.png"); }},
    {"NewsItem_VadIEvent",            [] { return Backing("ShopBox_Mountain.png"); }},
    {"NewsItem_GoPEvent",             [] { return Backing("ShopBox_Gifts.png"); }},
    {"NewsItem_DailyDeal",            DealTag},
};

}  // namespace

TEMPLATE(NewsItem) {
  // These names are what FillNewsRow fills in. The icon has no offset yet, since FitIcon works it
  // out from the image.
  const Value row = With(BoxRow(kRowHeight), Table{
      {"imageSprite", Placed("Actor", Center, Point{}, Table{{"alignTo", TopRight}})},
      {"titleLabel", RowTitle()},
      {"descriptionLabel", RowDescription(78)},
  });
  return With(row, FramedRowButton("actionButton", BottomRight, {kRowRightColumn, -29}));
}

namespace {

Value InWhiteOn(const char* image) {
  // Called once for each label, so the title and the description get separate tables.
  const auto white = []() -> Value {
    return Table{{"fgColor", "White"}, {"shadowColor", "Black"}, {"shadowAlpha", 150}, {"shadowOffset", {1, 1}}};
  };
  return With(Backing(image), Table{{"resource", "NewsItem"}, {"titleLabel", white()}, {"descriptionLabel", white()}});
}

}  // namespace

TEMPLATE(NewsItem_BlueGreen) { return InWhiteOn("AdBox_BlueGreen.png"); }
TEMPLATE(NewsItem_BurntSienna) { return InWhiteOn("AdBox_BurntSienna.png"); }
TEMPLATE(NewsItem_Ultramarine) { return InWhiteOn("AdBox_UltraMarine.png"); }

ON_LOAD {
  for (const FeedItem& item : NewsFeed::AllItems()) {
    // An item without a section has no tab to appear under, so it gets no template here.
    if (item.section.empty()) continue;
    // The item is held by reference and asked for its news each time a row is built, so the text
    // is current. That requires the list from AllItems to stay in place after loading.
    const auto fill = [&item](Actor row) { FillNewsRow(row, item.tell()); };
    const Value row = Table{{"name", item.uid}, {"resource", "NewsItem"}, {"OnPostSpawn", fill}};
    const auto look = std::ranges::find(kLooks, item.uid, &Look::uid);
    // The look is laid over the plain row and wins where both set something: the daily spin swaps
    // the resource NewsItem for NewsItem_BlueGreen. The name and the fill handler remain, as no
    // look sets them on the row itself.
    DefineTemplate(item.uid, look == std::end(kLooks) ? row : With(row, look->parts()));
  }
}

// The three stars that a level has to give, each with its gold.
TEMPLATE(NewsItem_PlayLevel_StarPanel) {
  const Value panel = Table{{"resource", "Actor"}, {"size", {168, 36}}};
  for (int star = 0; const char* gold : {"Gold_1bar_small.png", "Gold_3bars_small.png", "Gold_5bars_small.png"}) {
    // The stars start at 0, 54 and 108. The gold sticks out 14 beyond a star of 34, to 48, which
    // leaves 6 before the next star, and the last one ends at 156 within the panel's 168.
    const Value goal = GoodsPicture(34, TopLeft, {54.0 * star, 0}, Table{
        {"image", "StarBig_off.png"},
        {"Gold", GoodsPicture(26, BottomRight, {14, 4}, Table{{"image", gold}, {"scripts", {"SparkleLoop"}}})},
    });
    // `star` counts from 0 for the position above and goes up here, so the names run from
    // StarGoal1 to StarGoal3.
    panel.Set(Format("StarGoal%d", {++star}), goal);
  }
  return panel;
}

namespace {

// Runs when the layout box appears, so the prizes are those of the quest at that time and not of
// the moment of loading.
void AddQuestPrizes(Actor layout) {
  for (const auto& [thing, amount] : QuickQuest::Prizes()) {
    // No position is given, because the LayoutBox lines up its children, side by side and 10
    // apart.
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
  // Complete with a canvas and a heading for use by itself. QuestPrizes takes out `bkg` and scales
  // the node to 0.6 to fit it into a news row, so the prizes must not be placed inside `bkg`.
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

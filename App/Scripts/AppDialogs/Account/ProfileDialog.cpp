// The player's profile: his stars, and under three tabs his star cards, awards and caves. It may be opened with the
// name of a tab.

#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Player/Awards.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Screen/DialogClass.h"
#include "Host/System/Module.h"
#include "Host/Widgets/ScrollableAreaObject.h"

MODULE(AppDialogs)

namespace {

constexpr double kGap = 8;
constexpr const char* kCaveAward = "TreasureCave";
constexpr const char* kLandAward = "StarsLand";

// It begins at the last card that he has.
void ListStarCards(ScrollableAreaObject& list) {
  const double stars = StatisticOf(ThePlayer(), "stars");
  double top = 0;
  for (int index = 1; index <= static_cast<int>(GlobalRecord("StarRank").Length()); ++index) {
    const Actor card = CreateInstance("StarRankCard");
    FindScript("Preshow_StarRankCard").Call({card, index, stars});
    list.AddRow(card.object(), kGap);
    if (card["frontCover"].visible) top = card.position.y;
  }
  list.SetScrollPosition({0, -top});
}

void ListAward(ScrollableAreaObject& list, const std::string& name) {
  const Value award = GlobalRecord("AwardList").Get(name);
  if (!award) return;
  const Actor view = CreateInstance("StampCardView");
  const double progress = StatisticOf(ThePlayer(), award["requirements"][1].View());
  FindScript("Preshow_StampCardView").Call({view, HasAward(ThePlayer(), name), name, progress});
  list.AddRow(view.object(), kGap);
}

// Those of the lands that are open to him, the newest first; before the first, that one.
void ListAwardsOfLands(ScrollableAreaObject& list, const std::string& kind) {
  int first = 1;
  while (!GlobalRecord("AwardList").Get(kind + std::to_string(first))) ++first;
  for (int land = std::max(first, ThePlayer().OpenLand()); land >= first; --land) {
    ListAward(list, kind + std::to_string(land));
  }
}

void ListAwards(ScrollableAreaObject& list) {
  GlobalRecord("AwardList").VisitKeyed([&](const Value& name, const Value&) {
    if (!name.View().starts_with(kLandAward) && !name.View().starts_with(kCaveAward)) ListAward(list, name.String());
  });
  ListAwardsOfLands(list, kLandAward);
}

struct Tab {
  const char *button, *text;
  void (*fill)(ScrollableAreaObject&);
};
constexpr Tab kTabs[] = {
    {"StarCardButton", "Stars", ListStarCards},
    {"AwardButton", "AWARDS", ListAwards},
    {"TreasureCaveButton", "Caves", [](ScrollableAreaObject& list) { ListAwardsOfLands(list, kCaveAward); }},
};

void ShowTab(Actor dialog, Actor button) {
  SelectTab(button);
  ListOf(dialog).RemoveRows();
  for (const Tab& tab : kTabs) {
    if (Value(button.name) == tab.button) tab.fill(ListOf(dialog));
  }
}

void Fill(Actor dialog, std::optional<std::string> tab) {
  dialog["StarsIcon"]["numStars"].text = ToText(StatisticOf(ThePlayer(), "stars"));
  ShowTab(dialog, dialog["PageButtonPanel"].FindChild(tab.value_or(kTabs[0].button)));
}

const DialogClass profileDialog("RillanePlayerDialog", {
    .open = Fill,
    .buttons = {{kTabs[0].button, ShowTab}, {kTabs[1].button, ShowTab}, {kTabs[2].button, ShowTab}},
});

Value Tabs() {
  const Value panel = Placed("Actor", MidBottom, {0, -22}, Table{{"size", {286, 36}}});
  double x = -2 * 96;
  for (const Tab& tab : kTabs) {
    panel.Set(tab.button, PlacedText("ShopTabButton", tab.text, Center, {x += 96, 0},
                                     Table{{"resizeOnSetImage", false}, {"size", {92, 36}}, {"textWidthLimit", 78}}));
  }
  return panel;
}

}  // namespace

TEMPLATE(RillanePlayerDialog) {
  return TitledDialog("RillanePlayerDialog", "Rillane Player", Table{
      {"introScriptName", "SlideDownIntroDialog_TopBar"},
      {"dialogExitScriptName", "SlideOffIntroDialog_TopBar"},
      {"StarsIcon", PlacedImage("StarCardBack_Star_Full.png", TopLeft, {6, -2}, Table{
          {"size", {50, 50}},
          {"zorder", 20},
          {"scripts", {"SparkleRandomly_gold"}},
          {"numStars", Placed("AppDialogLabel", Center, {0, 2}, Table{{"fontSize", 16}, {"widthLimit", 28}})},
      })},
      {"ScrollableArea", ScrollList(54, {286, 308}, Table{{"useSpring", true}})},
      {"PageButtonPanel", Tabs()},
  });
}

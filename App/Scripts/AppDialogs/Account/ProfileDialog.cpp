// The player's profile: his stars, and under three tabs his star cards, awards and caves. It may be opened with the
// name of a tab.

#include <algorithm>

#include "App/Scripts/AppDialogs/Account/ProfileCards.h"
#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/Lists.h"
#include "Host/Core/Globals.h"
#include "Host/Guide/Help.h"
#include "Host/Managers/Lands/LevelSpot.h"
#include "Host/Managers/Player/Awards.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Widgets/ScrollableAreaObject.h"
#include "OrvoEngine/Scripts/Localization.h"

// On opening, Fill writes the star total and picks a tab; ShowTab then empties the shared list and
// has the matching entry of kTabs fill it again. The star cards come from the StarRank list, the
// awards and caves from AwardList, where names made of a prefix and a land's number are listed by
// land instead of in the record's order. No rows are kept from one tab to the next, so each switch
// reads the statistics and awards anew.
MODULE(AppDialogs)

namespace {

constexpr const char* kCaveAward = "TreasureCave";
constexpr const char* kLandAward = "StarsLand";

// A wrong setting costs only its card.
bool IsSound(const Value& rank) {
  // The reward must also be found in StarRewards. A rank that fails either test is left out of the
  // rows and of the count of held cards alike.
  return rank["requirement"].IsNumber() && GlobalRecord("StarRewards").Get(rank["reward"]);
}

// It begins at the last card that he has.
void ListStarCards(const Actor& dialog) {
  const double stars = StatisticOf("stars");
  const std::vector<Value>& ranks = GlobalRecord("StarRank").List();
  const auto isReached = [stars](const Value& rank) { return IsSound(rank) && rank["requirement"].Number() <= stars; };
  // With requirements of 10, 20 and 40 and 25 stars, held is 2: card 3 is the next one and gets
  // the meter, and the list scrolls to card 2.
  const int held = std::ranges::count_if(ranks, isReached);
  Actor last;
  for (int number = 1; number <= std::ssize(ranks); ++number) {
    if (!IsSound(ranks[number - 1])) continue;
    const bool isNext = number == held + 1;
    const Actor card = AddRow(dialog, isNext ? "StarRankCardWithMeter" : "StarRankCard_RillanePlayerDialog");
    ShowStarCard(card, number, stars);
    // With no card held, max gives 1 and the list starts at the first card. If no row was added,
    // `last` stays empty and nothing is scrolled.
    if (number <= std::max(held, 1)) last = card;
  }
  if (last) ScrollToRow(dialog, last);
}

void ListAward(const Actor& dialog, const std::string& name) {
  const Value award = GlobalRecord("AwardList").Get(name);
  // A name that AwardList lacks adds no row, so ListAwardsOfLands may pass every number in its
  // range, also those of lands without an award.
  if (!award) return;
  const double progress = StatisticOf(award["requirements"][1].View());
  const Actor card = AddRow(dialog, "StampCardView");
  card.name = name;  // the help points at one
  ShowAward(card, award, HasAward(name), progress);
}

// Those of the lands that are open to him, the newest first; before the first, that one.
void ListAwardsOfLands(const Actor& dialog, const std::string& kind) {
  // The search stops at TotalLands even if no award was found. If the awards begin at land 3 and
  // land 5 is open, the rows run 5, 4, 3; if only land 1 is open, max still gives land 3.
  int first = 1;
  while (first < TotalLands() && !GlobalRecord("AwardList").Get(kind + std::to_string(first))) ++first;
  for (int land = std::max(first, ThePlayer().OpenLand()); land >= first; --land) {
    ListAward(dialog, kind + std::to_string(land));
  }
}

// Above the awards, with how many he has.
Value HeadOfAwards() {
  return Table{
      {"resource", "Actor"},
      {"size", {286, 40}},  // so that the list is cut off within a card
      {"Text", Placed("AppDialogLabel", Center, Point{}, Table{{"fontSize", 20}, {"widthLimit", 190}})},
      {"HelpButton", Placed("AppButton", MidRight, {-8, 0}, Table{
          {"image", "HelpButton.png"}, {"size", {30, 30}}, {"shortcutKey", "?"}, {"functionKey", 282}})},
  };
}

void ListAwards(const Actor& dialog) {
  const Actor head = AddRow(dialog, HeadOfAwards());
  GlobalRecord("AwardList").VisitKeyed([&](const Value& name, const Value&) {
    // The land awards follow below, newest first, and the caves have a tab of their own.
    if (!name.View().starts_with(kLandAward) && !name.View().starts_with(kCaveAward)) ListAward(dialog, name.String());
  });
  ListAwardsOfLands(dialog, kLandAward);
  // The number is read off the ticks of the listed rows, so the head's text can be set only after
  // all awards are in. Rows without a CheckMark, such as the head, are passed over, and caves
  // don't count.
  const auto isWon = [](const Actor& row) { return row["CheckMark"] && row["CheckMark"].visible; };
  head["Text"].text = STRINGS("You Have:") + " " + ToText(std::ranges::count_if(ListedRows(dialog), isWon));
}

// `button` is both the child's name in PageButtonPanel and the key by which ShowTab finds the
// entry.
struct Tab {
  const char *button, *text;
  void (*fill)(const Actor& dialog);
};
// The first entry is the tab that opens when none is named. The handlers of profileDialog refer to
// these entries by index, so a new tab needs a line there too.
constexpr Tab kTabs[] = {
    {"StarCardButton", "Stars", ListStarCards},
    {"AwardButton", "AWARDS", ListAwards},
    {"TreasureCaveButton", "Caves", [](const Actor& dialog) { ListAwardsOfLands(dialog, kCaveAward); }},
};

void ShowTab(Actor dialog, Actor button) {
  SelectTab(button);
  // Without this the rows of the tab before would stay in the list beside the new ones.
  ListOf(dialog).RemoveRows();
  for (const Tab& tab : kTabs) {
    if (Value(button.name) == tab.button) tab.fill(dialog);
  }
}

// The tab is given by its button's name, such as "AwardButton", not by the label on it.
void Fill(Actor dialog, std::optional<std::string> tab) {
  dialog["StarsIcon"]["numStars"].text = ToText(StatisticOf("stars"));
  ShowTab(dialog, dialog["PageButtonPanel"].FindChild(tab.value_or(kTabs[0].button)));
}

const DialogClass profileDialog("RillanePlayerDialog", {
    .open = Fill,
    .buttons = {{kTabs[0].button, ShowTab}, {kTabs[1].button, ShowTab}, {kTabs[2].button, ShowTab},
                {"HelpButton", [](Actor) { ShowTour("awardHelp"); }}},
});

Value Tabs() {
  const Value panel = Placed("Actor", MidBottom, {0, kFootY}, Table{{"size", {286, 36}}});
  for (int i = 0; const Tab& tab : kTabs) {
    panel.Set(tab.button, TabButton("ShopTabButton", tab.text, i++, std::ssize(kTabs), 92));
  }
  return panel;
}

}  // namespace

TEMPLATE(RillanePlayerDialog) {
  return AboveNavigationBar(TitledDialog("Rillane Player", Table{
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
  }));
}

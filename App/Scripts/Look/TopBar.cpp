// The bar of counters at the top of the map and of the play screen: lives or tickets, special gems, gold and stars; and
// the bar of the special gems below it.

#include "App/Scripts/Look/TopBar.h"

#include <limits>

#include "Host/Managers/Player/Lives.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Managers/Road/SpecialGems.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(TopBar)

using namespace topbar;

// Shared by the TopBar template and TopBarWithStars_ShowButtons, so that the look with buttons
// brings the bar back to where it began.
Value topbar::TopBarOffset() {
  return Layout({.iphoneX = {6, 65}, .androidShort = {6, 20}, .androidNotch = {6, 65}, .otherwise = {6, 25}});
}

// Where both functions name a layout, this bar lies 38 points below the top bar: 103 to its 65,
// and 63 to its 25. Change them together.
Value topbar::SpecialGemsOffset() {
  return Layout({.iphoneX = {4, 103}, .androidNotch = {4, 103}, .otherwise = {4, 63}});
}

namespace {

// Asked anew at each use, so the labels follow isTicketMode without being rebuilt.
const Refill& Supply() { return isTicketMode ? tickets : lives; }

// The number of lives. When there are more than before, the button celebrates.
void ShowAvailable(Actor label) {
  const bool isInfinite = Supply().IsInfinite();
  // Infinity is more than any count, so a change from 3 to infinite celebrates. Staying infinite
  // does not, as infinity is not greater than itself.
  const double available = isInfinite ? std::numeric_limits<double>::infinity() : Supply().Count();
  // On the first call no number is stored yet, so a bar that has just been built does not
  // celebrate.
  const Value before = label["shownAmount"];
  label.text = isInfinite ? "∞" : std::to_string(Supply().Count());
  // Stored on each call, so a rise from 3 to 4 adds the script once: the next Tick finds 4
  // already.
  label["shownAmount"] = available;
  if (before.IsNumber() && available > before.Number()) label.parent().AddScript("AddLife");
}

// How the time to the next life stands on its plate.
struct TimeStyle {
  struct Place {
    double widthLimit;
    Point offset;
  };
  int fontSize;
  Place lives, tickets;
  // Zero by default, so a row that leaves a language out changes nothing for it.
  Place japanese = {}, russian = {};  // added in these languages
};

// A row for each of these, with the size of the letters and the places for lives, tickets, Japanese and Russian.
enum SupplyState { Infinite, Refilling, Full };
// SupplyState is the index, so the rows must keep its order. For full lives in Japanese, the width
// is 50 - 5 = 45, and the offset {55, -1} plus {-5, -1} gives {50, -2}.
constexpr TimeStyle kMapTimes[] = {
    {14, {45, {55, -1}}, {50, {60, -1}}, {0, {-5, -1}}},
    {18, {50, {55, -1}}, {50, {60, -1}}, {0, {-5, -2}}},
    {20, {50, {55, -1}}, {50, {65, -1}}, {-5, {-5, -1}}, {-5, {-5, -1}}},
};
// The times for the bar with stars, where lives get a narrower plate. In Russian the word for full
// lives gets 35 + 5 = 40, at {55, -1}.
constexpr TimeStyle kLevelViewTimes[] = {
    {14, {35, {55, -1}}, {50, {67, -1}}, {0, {1, 0}}},
    {18, {35, {56, -1}}, {50, {56, -1}}},
    {20, {35, {56, -1}}, {50, {66, -1}}, {}, {5, {-1, 0}}},
};

// Picks a row by state and a place by mode, adds the language's share and writes it all to the
// label anew, so a change of state or mode shows at the next Tick. The parameter takes an array of
// exactly three rows, one for each SupplyState.
void ShowTime(const Actor& label, const TimeStyle (&styles)[3]) {
  const Refill& supply = Supply();
  // Infinite is asked first, so it wins over a pending refill.
  const SupplyState state = supply.IsInfinite() ? Infinite : supply.IsPending() ? Refilling : Full;
  const TimeStyle& style = styles[state];
  const TimeStyle::Place place = isTicketMode ? style.tickets : style.lives;
  TimeStyle::Place more = {};
  if (Language() == "ja") more = style.japanese;
  if (Language() == "ru") more = style.russian;
  label.fontSize = style.fontSize;
  label.widthLimit = place.widthLimit + more.widthLimit;
  label.alignmentOffset = place.offset + more.offset;
  // A full supply has nothing to count down to, so it gets a word instead.
  if (state == Full) label.text = STRINGS("Full");
  else label.text = Countdown(state == Infinite ? supply.TimeToInfiniteEnd() : supply.TimeToNext());
}

}  // namespace

// The style is bound in a function that takes just the label, so that a look can change it by
// setting another Tick.
FUNCTION(void, NextLifeLabelTick_ShowButtons_Function, Actor label) { ShowTime(label, kMapTimes); }
FUNCTION(void, NextLifeLabelTick_HideButtons_Function, Actor label) { ShowTime(label, kLevelViewTimes); }

namespace {

// Runs on every Tick and so returns at once when nothing has changed; LayOut is called only when
// the button comes or goes.
void ShowSpecialGemsButton(Actor button) {
  const bool hasSeen = HasSeenSpecialGems();
  if (hasSeen == button.visible) return;
  // Set before LayOut, so that the parent arranges its row with the new state.
  button.visible = hasSeen;
  button.parent().Call("LayOut");
}

Value Margin() { return Layout({.ipad = 20, .otherwise = 10}); }

Value AddBadge(const char* alignment, Point offset) {
  return Table{
      {"resource", "Actor"},
      {"image", "AddButton.png"},
      {"alignment", alignment},
      {"alignmentOffset", offset},
  };
}

// Replaces the SaleTag's own place and visibility. It starts hidden unless the setting
// DebugSaleTags is on.
Value OfferTag(Point offset) {
  return Table{
      {"resource", "SaleTag"},
      {"alignment", MidBottom},
      {"alignTo", MidBottom},
      {"alignmentOffset", offset},
      {"extraScale", 0.5},
      {"rotationAngle", Degrees(0)},
      {"visible", CONFIG::RetrieveConst("DebugSaleTags") == true},
  };
}

// The marker lies behind the number through its zorder of -1, and starts hidden.
Value Counter(Point offset, int fontSize) {
  return Table{
      {"resource", "ScoreCounter"},
      {"alignment", Center},
      {"alignTo", Center},
      {"alignmentOffset", offset},
      {"useCurrency", false},
      {"useComma", true},
      {"score", 0},
      {"labelProperties", Table{
          {"resource", "Label"},
          {"fgColor", "Black"},
          {"font", FontOfSize("DialogTitleFont", fontSize)},
          {"widthLimit", 40},
      }},
      {"NumberMarker", Table{
          {"resource", "Actor"},
          {"image", "NumberMarker.png"},
          {"alignment", Center},
          {"zorder", -1},
          {"visible", false},
      }},
  };
}

// Over a dialog the bar only tells.
Value Opens(const char* dialog, const char* inTicketMode = nullptr) {
  // The mode is read at the click, not when the button is made. The names are kept as bare
  // pointers, so they must outlive the handler, as string literals do.
  return MakeFunction([=](Actor button) {
    if (!button.IsDialogDisplaying()) ShowDialog(inTicketMode && isTicketMode ? inTicketMode : dialog);
    // The click is answered with true even when no dialog opens.
    return true;
  });
}

// LivesButtonIcon repeats the button's picture at alpha 0 and carries the time label, while
// livesAmountLabel shows the count. A look that changes the button's picture changes the icon's
// too.
Value LivesButton() {
  return Table{
      {"resource", "AppButton"},
      {"image", "HUD_Lives.png"},
      {"OnButtonClick", Opens("GetMoreLivesDialog", "BuyPowerupDialog_ForTickets")},
      {"AddButton", AddBadge(BottomLeft, {25, -2})},
      {"SaleTag", OfferTag({-48, 30})},
      {"livesAmountLabel", Table{
          {"resource", "Label"},
          {"text", ""},
          {"font", FontOfSize("AppGameFont", 25)},
          {"fgColor", "White"},
          {"shadowColor", "Black"},
          {"highlightColor", "Black"},
          {"alignment", Center},
          {"alignTo", MidLeft},
          {"alignmentOffset", {20, -3}},
          {"widthLimit", 22},
          {"OnPostSpawn", ShowAvailable},
          {"Tick", ShowAvailable},
          {"NumberMarker", Table{
              {"resource", "Actor"},
              {"image", "NumberMarker.png"},
              {"alignment", Center},
              {"visible", false},
          }},
      }},
      {"LivesButtonIcon", Table{
          {"resource", "Actor"},
          {"image", "HUD_Lives.png"},
          {"alpha", 0},
          {"Tick", [](Actor icon) {
             icon.active = lives.CanBuy();
             // Set again on each Tick, so hiding the icon from elsewhere does not last.
             icon.visible = true;
           }},
          {"NextLifeLabel", Table{
              {"resource", "Label"},
              {"text", ""},
              {"font", FontOfSize("DialogTitleFont", 20)},
              {"fgColor", "Black"},
              {"widthLimit", 50},
              {"alignment", MidLeft},
              {"alignTo", MidLeft},
              {"alignmentOffset", {45, -3}},
              {"Tick", NextLifeLabelTick_ShowButtons_Function},
          }},
      }},
  };
}

Value SpecialGemButton(int zorder) {
  return Table{
      {"resource", "AppButton"},
      {"image", "HUD_Gems_SpecialGreen.png"},
      {"zorder", zorder},
      {"NewMarker", Counter({10, 2}, 18)},
  };
}

// Adds what both bars have in common.
Value Bar(const Value& own) {
  const Value common = Table{
      {"resource", "LayoutBox"},
      {"alignment", MidTop},
      {"alignTo", MidTop},
      {"size", {ScreenSize().x, 15}},
      {"margin", Margin()},
      {"isVertical", false},
      {"ignoreGamePause", true},
      {"hgeParticles", Table{{"class", "hgeParticleLayer"}, {"zorder", 100}, {"tag", "hgeParticles_topbar"}}},
  };
  // Neither bar names a key of the common part, so the join replaces nothing. A bar that did would
  // depend on which table JoinTables prefers.
  return JoinTables({{common, own}});
}

}  // namespace

// ShowSpecialGemsButton runs after the spawn and on each Tick, so the gems button appears in a bar
// that already stands once HasSeenSpecialGems turns true.
TEMPLATE(TopBar) {
  return Bar(Table{
      {"alignmentOffset", TopBarOffset()},
      {"layer", 1005},
      {"LivesButton", LivesButton()},
      {"SpecialGemsButton", Table{
          {"resource", "AppButton"},
          {"image", "HUD_SpecialGems.png"},
          {"rolloverable", true},
          {"zorder", 2},
          {"OnPostSpawn", ShowSpecialGemsButton},
          {"Tick", ShowSpecialGemsButton},
      }},
      {"GoldButton", Table{
          {"resource", "AppButton"},
          {"image", "HUD_Gold.png"},
          {"zorder", 3},
          {"scripts", {"SparkleRandomly_gold"}},
          {"OnButtonClick", Opens("GoldDialog")},
          {"AddButton", AddBadge(BottomRight, {-20, 1})},
          {"SaleTag", OfferTag({-45, 30})},
          {"NewMarker", Counter({-22, 1}, 20)},
      }},
      {"StarCardRankButton", Table{
          {"resource", "AppButton"},
          {"image", "HUD_Stars_LevelView.png"},
          {"rolloverable", true},
          {"zorder", 4},
          {"OnButtonClick", Opens("RillanePlayerDialog")},
          {"visible", false},
          {"NewMarker", Counter({14, 1}, 20)},
      }},
  });
}

// Lies one layer below the top bar, 1004 to its 1005, and starts hidden. The buttons are listed
// from 3 to 1 with rising zorder, so button 1 lies in front.
TEMPLATE(TopBar_SpecialGems) {
  return Bar(Table{
      {"alignmentOffset", SpecialGemsOffset()},
      {"layer", 1004},
      {"visible", false},
      {"SpecialGemButton3", SpecialGemButton(1)},
      {"SpecialGemButton2", SpecialGemButton(2)},
      {"SpecialGemButton1", SpecialGemButton(3)},
  });
}

// The top bar's looks: as on the map, as in dialogs, and with stars as over the dialogs at the end of a level.

namespace {

// Sets only whether the two badges are visible. These looks therefore do not bring back the
// pictures and offsets that TopBarWithStars_HideButtons changes.
Value AddButtons(bool visible) {
  const Value badge = Table{{"AddButton", Table{{"visible", visible}}}};
  return Table{{"class", "LayoutBox"}, {"LivesButton", badge}, {"GoldButton", badge}};
}

}  // namespace

TEMPLATE(TopBar_ShowButtons) { return AddButtons(true); }
TEMPLATE(TopBar_HideButtons) { return AddButtons(false); }

// TopBarWithStars_ShowButtons has to undo this look: a property changed here needs its counterpart
// there, or it stays changed when the look is switched back.
TEMPLATE(TopBarWithStars_HideButtons) {
  // The empty Tick of SpecialGemsButton is needed beside its visible false: with
  // ShowSpecialGemsButton still in place, the next Tick would show the button again to a player
  // who has seen the gems.
  return Table{
      {"class", "LayoutBox"},
      {"alignmentOffset", Layout({.iphoneX = {6, 65}, .androidShort = {0, 20}, .androidNotch = {6, 65},
                                  .otherwise = {0, 25}})},
      {"margin", Layout({.ipad = 10, .otherwise = 0})},
      {"LivesButton", Table{
          {"image", "HUD_Lives_LevelView.png"},
          {"AddButton", Table{{"visible", false}}},
          {"SaleTag", Table{{"alignmentOffset", {-38, 32}}}},
          {"livesAmountLabel", Table{{"alignmentOffset", {33, -3}}}},
          {"LivesButtonIcon", Table{
              {"image", "HUD_Lives_LevelView.png"},
              {"NextLifeLabel", Table{{"alignmentOffset", {45, -3}}, {"Tick", NextLifeLabelTick_HideButtons_Function}}},
          }},
      }},
      {"SpecialGemsButton", Table{{"visible", false}, {"Tick", [](Actor) {}}}},
      {"GoldButton", Table{
          {"image", "HUD_Gold_LevelView.png"},
          {"AddButton", Table{{"visible", false}}},
          {"SaleTag", Table{{"alignmentOffset", {-45, 30}}}},
          {"NewMarker", Table{{"alignmentOffset", {22, 1}}}},
      }},
      {"StarCardRankButton", Table{{"visible", true}}},
  };
}

// Repeats values that the TopBar template starts with, such as {-48, 30} for the SaleTag of the
// lives, so a change there belongs here too. SpecialGemsButton gets only its Tick back, which sets
// the visibility itself.
TEMPLATE(TopBarWithStars_ShowButtons) {
  return Table{
      {"class", "LayoutBox"},
      {"alignmentOffset", TopBarOffset()},
      {"margin", Margin()},
      {"LivesButton", Table{
          {"image", "HUD_Lives.png"},
          {"AddButton", Table{{"visible", true}}},
          {"SaleTag", Table{{"alignmentOffset", {-48, 30}}}},
          {"livesAmountLabel", Table{{"alignmentOffset", {20, -3}}}},
          {"LivesButtonIcon", Table{
              {"image", "HUD_Lives.png"},
              {"NextLifeLabel", Table{{"alignmentOffset", {45, -3}}, {"Tick", NextLifeLabelTick_ShowButtons_Function}}},
          }},
      }},
      {"SpecialGemsButton", Table{{"Tick", ShowSpecialGemsButton}}},
      {"GoldButton", Table{
          {"image", "HUD_Gold.png"},
          {"AddButton", Table{{"visible", true}}},
          {"SaleTag", Table{{"alignmentOffset", {-45, 30}}}},
          {"NewMarker", Table{{"alignmentOffset", {-22, 1}}}},
      }},
      {"StarCardRankButton", Table{{"visible", false}}},
  };
}

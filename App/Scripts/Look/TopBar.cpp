// The bar of counters at the top of the map and of the play screen: lives or tickets, special gems, gold and stars; and
// the bar of the special gems below it. Dialogs bring the bars with them and leave them as they found them.

#include <limits>

#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "Host/Core/Log.h"
#include "Host/Managers/EventManager.h"
#include "Host/Managers/LivesManager.h"
#include "Host/Managers/PlayerManager.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

MODULE(TopBar)

namespace {

bool IsTicketMode() { return TICKETS_MGR && TICKETS_MGR->IsTicketModeEnabled(); }

// Of lives, or of the tickets that take their place in the mountain event.
struct Supply {
  int available;
  bool isPending;
  bool isInfinite;
};

Supply ReadSupply() {
  if (IsTicketMode()) {
    return {TICKETS_MGR->CountAvailableTickets(), TICKETS_MGR->IsNewTicketPending(), TICKETS_MGR->HasInfiniteTickets()};
  }
  if (!LIVES_MGR) return {};
  return {LIVES_MGR->CountAvailableLives(), LIVES_MGR->IsNewLifePending(), LIVES_MGR->HasInfiniteLives()};
}

std::string TimeToNext() {
  return IsTicketMode() ? TICKETS_MGR->DescribeTimeToNextTicket() : LIVES_MGR->DescribeTimeToNextLife();
}
std::string TimeToInfiniteEnd() {
  return IsTicketMode() ? TICKETS_MGR->DescribeTimeToInfiniteTicketsEnd() : LIVES_MGR->DescribeTimeToInfiniteLivesEnd();
}

// The number of lives. When there are more than before, the button celebrates.
void ShowAvailable(Actor label) {
  const Supply supply = ReadSupply();
  const double available = supply.isInfinite ? std::numeric_limits<double>::infinity() : supply.available;
  const Value before = label["shownAmount"];
  label.text = supply.isInfinite ? "∞" : std::to_string(supply.available);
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
  Place japanese = {}, russian = {};  // added in these languages
};

// A row for each of these, with the size of the letters and the places for lives, tickets, Japanese and Russian.
enum SupplyState { Infinite, Refilling, Full };
constexpr TimeStyle kMapTimes[] = {
    {14, {45, {55, -1}}, {50, {60, -1}}, {0, {-5, -1}}},
    {18, {50, {55, -1}}, {50, {60, -1}}, {0, {-5, -2}}},
    {20, {50, {55, -1}}, {50, {65, -1}}, {-5, {-5, -1}}, {-5, {-5, -1}}},
};
constexpr TimeStyle kLevelViewTimes[] = {
    {14, {35, {55, -1}}, {50, {67, -1}}, {0, {1, 0}}},
    {18, {35, {56, -1}}, {50, {56, -1}}},
    {20, {35, {56, -1}}, {50, {66, -1}}, {}, {5, {-1, 0}}},
};

void ShowTime(const Actor& label, const TimeStyle (&styles)[3]) {
  const Supply supply = ReadSupply();
  const SupplyState state = supply.isInfinite ? Infinite : supply.isPending ? Refilling : Full;
  const TimeStyle& style = styles[state];
  const TimeStyle::Place place = IsTicketMode() ? style.tickets : style.lives;
  TimeStyle::Place more = {};
  if (Language() == "ja") more = style.japanese;
  if (Language() == "ru") more = style.russian;
  label.fontSize = style.fontSize;
  label.widthLimit = place.widthLimit + more.widthLimit;
  label.alignmentOffset = place.offset + more.offset;
  label.text = state == Infinite ? TimeToInfiniteEnd() : state == Refilling ? TimeToNext() : STRINGS("Full");
}

}  // namespace

FUNCTION(void, NextLifeLabelTick_ShowButtons_Function, Actor label) { ShowTime(label, kMapTimes); }
FUNCTION(void, NextLifeLabelTick_HideButtons_Function, Actor label) { ShowTime(label, kLevelViewTimes); }

namespace {

void ShowSpecialGemsButton(Actor button) {
  Player* const player = PLAYER_MGR ? PLAYER_MGR->GetCurrentPlayer(1) : nullptr;
  const bool hasSeen = player && player->HasSeenSpecialGems();
  if (hasSeen == button.visible) return;
  button.visible = hasSeen;
  button.parent().Call("LayOut");
}

// Offsets of the bars, also when a show slides them on again.
Value TopBarOffset() {
  return Layout({.iphoneX = {6, 65}, .androidShort = {6, 20}, .androidNotch = {6, 65}, .otherwise = {6, 25}});
}
Value SpecialGemsOffset() {
  return Layout({.iphoneX = {4, 103}, .androidNotch = {4, 103}, .otherwise = {4, 63}});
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
  return MakeFunction([=](Actor button) {
    if (!button.IsDialogDisplaying()) ShowDialog(inTicketMode && IsTicketMode() ? inTicketMode : dialog);
    return true;
  });
}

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
             icon.active = LIVES_MGR && LIVES_MGR->CanPurchaseLives();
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
  return JoinTables({{common, own}});
}

}  // namespace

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

Value AddButtons(bool visible) {
  const Value badge = Table{{"AddButton", Table{{"visible", visible}}}};
  return Table{{"class", "LayoutBox"}, {"LivesButton", badge}, {"GoldButton", badge}};
}

}  // namespace

TEMPLATE(TopBar_ShowButtons) { return AddButtons(true); }
TEMPLATE(TopBar_HideButtons) { return AddButtons(false); }

TEMPLATE(TopBarWithStars_HideButtons) {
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

namespace {

void DressForTickets(const Actor& topBar) {
  if (!IsTicketMode()) return;
  const Actor button = topBar["LivesButton"];
  button.image = "HUD_Tickets.png";
  button["LivesButtonIcon"].image = "HUD_Tickets.png";
  button["livesAmountLabel"].alignmentOffset = {30, -3};
}

// In the mountain event the stars give way to the crowns won.
void DressForMountain(const Actor& topBar) {
  if (!IsTicketMode()) return;
  const Actor button = topBar["StarCardRankButton"];
  button.image = "HUD_MountainLeaders.png";
  button["NewMarker"].alignmentOffset = {20, 1};
  button["NewMarker"].score = VADI_EVENT_MGR ? VADI_EVENT_MGR->GetCrownsEarned() : 0;
}

void ApplyLook(const Actor& topBar, const char* look) {
  topBar.ApplyProperties(Resource(look));
  DressForTickets(topBar);
  topBar.Call("LayOut");
}

// Showing and hiding. A bar keeps whether it was visible at each show; the hide that belongs to the show leaves it so.

// Marks a bar while it slides off, also when the script is ended half-way.
struct Leaving {
  explicit Leaving(const Actor& bar) : bar(bar) { bar["isLeaving"] = true; }
  ~Leaving() { bar["isLeaving"] = nullptr; }
  Actor bar;
};

// Else the bar would be found visible and then leave.
void WaitUntilGone(const Actor& bar) {
  while (bar["isLeaving"]) ScriptBreak();
}

// Notes for the hide whether the bar is visible. True when no other show is open.
bool BeginShow(const Actor& bar) {
  WaitUntilGone(bar);
  if (!bar["visibilityQueue"]) bar["visibilityQueue"] = new Record;
  Record& earlier = bar["visibilityQueue"].AsValue().AsRecord();
  earlier.Append(static_cast<bool>(bar.visible));
  return earlier.Length() == 1;
}

void SlideOnIfHidden(const Actor& bar, const Value& offset, const char* wait) {
  if (bar.visible) return;
  if (offset) bar.alignmentOffset = As<Point>(offset);
  SlideOn(bar, DIALOG_SLIDE_SPEED, "top", wait);
}

// Undoes the latest show. True when no other one is open.
bool Hide(const Actor& bar) {
  WaitUntilGone(bar);  // as its show may have done
  if (!bar["visibilityQueue"]) {
    LogLine("Warning: HideTopBarFromDialog was called when show was never called. If this happens via normal gameplay "
            "rather than debug actions, it is a bug.");
    return false;
  }
  Record& earlier = bar["visibilityQueue"].AsValue().AsRecord();
  if (earlier.Length() == 0) return true;
  const bool wasHidden = earlier.At(earlier.Length()) == false;
  earlier.Set(earlier.Length(), {});  // at once, so that the next hide finds the show before
  if (wasHidden && bar.visible) {
    const Leaving leaving(bar);
    SlideOff(bar, DIALOG_SLIDE_SPEED / 2, "top", "wait");
  }
  return earlier.Length() == 0;
}

Actor FindTopBar(const Actor& dialog) { return dialog.screen().FindChild("TopBar"); }
Actor FindSpecialGemsBar(const Actor& dialog) { return dialog.screen().FindChild("TopBar_SpecialGems"); }

}  // namespace

SCRIPT(DressTopBarForTickets, Actor topBar) { DressForTickets(topBar); }

SCRIPT(ShowTopBarFromDialog, Actor dialog) {
  LogLine("*** ShowTopBarFromDialog ***");
  const Actor bar = FindTopBar(dialog);
  if (!bar) return;
  if (BeginShow(bar)) ApplyLook(bar, "TopBar_HideButtons");
  SlideOnIfHidden(bar, TopBarOffset(), "wait");
}

SCRIPT(HideTopBarFromDialog, Actor dialog) {
  LogLine("*** HideTopBarFromDialog ***");
  const Actor bar = FindTopBar(dialog);
  if (bar && Hide(bar)) ApplyLook(bar, "TopBar_ShowButtons");
}

SCRIPT(ShowTopBarWithStarsFromDialog, Actor dialog) {
  LogLine("ShowTopBarWithStarsFromDialog");
  const Actor bar = FindTopBar(dialog);
  if (!bar) return;
  if (BeginShow(bar)) {
    DressForMountain(bar);
    ApplyLook(bar, "TopBarWithStars_HideButtons");
  }
  SlideOnIfHidden(bar, {}, "wait");
}

SCRIPT(HideTopBarWithStarsFromDialog, Actor dialog) {
  LogLine("HideTopBarWithStarsFromDialog");
  const Actor bar = FindTopBar(dialog);
  if (bar && Hide(bar)) ApplyLook(bar, "TopBarWithStars_ShowButtons");
}

SCRIPT(ShowSpecialGemsTopBar, Actor bar) {
  BeginShow(bar);
  SlideOnIfHidden(bar, SpecialGemsOffset(), "wait");
}

SCRIPT(HideSpecialGemsTopBar, Actor bar) { Hide(bar); }

SCRIPT(ShowSpecialGemsTopBarFromDialog, Actor dialog) {
  const Actor bar = FindSpecialGemsBar(dialog);
  if (!bar) return;
  BeginShow(bar);
  const Actor topBar = FindTopBar(dialog);  // it stands below that, or in its place
  SlideOnIfHidden(bar, topBar && topBar.visible ? SpecialGemsOffset() : TopBarOffset(), "nowait");
}

SCRIPT(HideSpecialGemsTopBarFromDialog, Actor dialog) {
  if (const Actor bar = FindSpecialGemsBar(dialog)) Hide(bar);
}

// Puts both bars side by side, a little smaller, with the outer gems raised beside the middle one.
SCRIPT(CombineResourcesTopBar, Actor dialog) {
  const Actor bar = FindTopBar(dialog), gems = FindSpecialGemsBar(dialog);
  bar.alignmentOffset = {105, As<double>(Layout({.iphone4 = 15, .iphone5 = 0, .androidShort = 20, .otherwise = 25}))};
  gems.alignmentOffset = {-35, As<double>(Layout({.iphone4 = 15, .androidShort = 20, .otherwise = 25}))};
  gems["SpecialGemButton1"].ApplyProperties(Table{{"alignment", Center}, {"alignmentOffset", {-87, -20}}});
  gems["SpecialGemButton3"].ApplyProperties(Table{{"alignment", Center}, {"alignmentOffset", {80, -20}}});
  for (const Actor& each : {bar, gems}) each.extraScale = {0.8, 0.8};
  SlideOn(bar, DIALOG_SLIDE_SPEED, "top");
  SlideOn(gems, DIALOG_SLIDE_SPEED, "top", "wait");
}

// The offsets are put back too, since no later show would bring the outer gems into their row again.
SCRIPT(RevertCombinedTopBar, Actor dialog) {
  const Actor bar = FindTopBar(dialog), gems = FindSpecialGemsBar(dialog);
  const auto leave = [](Actor bar) { SlideOff(bar, DIALOG_SLIDE_SPEED / 2, "top", "wait"); };
  bar.RunScript(MakeFunction(leave), "LeaveTogether");
  leave(gems);
  WaitForTaggedScriptCompletion(bar, "LeaveTogether");
  for (const char* button : {"LivesButton", "StarCardRankButton"}) bar[button].visible = true;
  for (const char* button : {"SpecialGemButton1", "SpecialGemButton3"}) gems[button].alignmentOffset = {0, 0};
  bar.alignmentOffset = As<Point>(TopBarOffset());
  gems.alignmentOffset = As<Point>(SpecialGemsOffset());
  for (const Actor& each : {bar, gems}) {
    each.extraScale = {1, 1};
    each.Call("LayOut");
  }
}

// What happens when the player gets something

SCRIPT(AddLife, Actor livesButton) {
  if (!livesButton.IsGloballyVisible()) return;
  PlaySound("coin_magic_06.ogg");
  for (const char* effect : {"Shine1", "StarBurst1.smaller"}) FireParticle(livesButton, effect, Center);
  CorrectedPop(livesButton, Table{{"expandTo", {1.25, 1.25}}, {"expandTime", 250}, {"shrinkTime", 100}});
}

namespace {

// The counter jumps, with a shower of stars on the given layer.
void Celebrate(const Actor& counter, const Actor& particleLayer, const char* timerGroup, void (*pop)(Actor, Value)) {
  PlaySound("coin_magic_07.ogg");
  for (const char* effect : {"Shine2", "StarToss1.smaller"}) FireParticle(counter, effect, Center, particleLayer);
  ScriptDelay(500, timerGroup);
  PlaySound("Boxing_Bell2.ogg");
  pop(counter, {});
  ScriptDelay(250, timerGroup);
  PlaySound("Rillane_Yeah.ogg");
}

Actor BarOf(const Actor& counter) { return counter.parent().parent(); }

}  // namespace

SCRIPT(Animate_GettingGold, Actor counter) {
  LogLine("Animate_GettingGold_MapScreen: " + ToText(counter.name));
  Celebrate(counter, BarOf(counter)["hgeParticles"], "default", CorrectedPop);
}

SCRIPT(Animate_GettingGold_dialog, Actor dialog) {
  LogLine("Animate_GettingGold_dialog: " + ToText(dialog.name));
  Celebrate(FindTopBar(dialog)["GoldButton"]["NewMarker"], dialog["hgeParticles"], "DialogTimers", PopKeepScale);
}

SCRIPT(Animate_GettingSpecialGems, Actor counter) {
  LogLine("Animate_GettingSpecialGems_MapScreen: " + ToText(counter.name));
  const Actor bar = BarOf(counter);
  Script_ShowSpecialGemsTopBar(bar);
  Celebrate(counter, bar["hgeParticles"], "default", CorrectedPop);
  Hide(bar);
}

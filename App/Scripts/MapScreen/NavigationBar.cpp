// The bar at the foot of the maps. Each of its buttons but "Map" opens a dialog, and stays selected while that is open;
// a swipe along the bar goes on to the next button.

#include <algorithm>

#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Look/TopBar.h"
#include "Host/Guide/NewsFeed.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

// Builds the navigation bar from the rows of kTabs and runs it with NavigationBarObject, the actor
// class registered under the name that the template asks for. Taps and swipes both end in GoTo,
// which closes the bar's open dialog, opens the new one and moves the selection. OnTick covers the
// other way round: once the selected tab's dialog is gone, it returns the selection to the map.
// The state they share is selected_, which AnimateNavBarToButton alone changes.
MODULE(MapScreen)

namespace {

struct Tab {
  // Also the key of the button's actor, by which Button finds it and OnClickWithin recognises it.
  const char* name;
  const char* text;
  const char* icon;
  // Null for the map, which has none; check before use.
  const char* dialog;
};
// The order is that on the screen, from left to right, and a row's index is the tab number used
// throughout.
constexpr Tab kTabs[] = {
    {"OptionsButton", "OPTIONS", "HUD_Icon_Settings.png", "OptionsDialog"},
    {"ShopButton",    "Shop",    "HUD_Icon_Shop.png",     "ShopDialog"},
    {"MapButton",     "Map",     "HUD_Icon_Map.png",      nullptr},
    {"NewsButton",    "Today",   "HUD_Icon_Today.png",    "NewsDialog"},
    {"PlayerButton",  "Player",  "HUD_Icon_Player.png",   "RillanePlayerDialog"},
};
// Has to be the index of "MapButton" above. Places are counted from it, so the five tabs stand at
// -128, -64, 0, 64 and 128.
constexpr int kMapTab = 2;

constexpr double kButtonSpacing = 64, kSmallestSwipe = 15;
constexpr Point kIconAtRest{8, 15}, kIconRaised{8, -4};
// The upper one lies between the special gems bar over dialogs, 1004, and the map's Shield, 1010.
constexpr int kLayerOverDialogs = 1007, kLayerUnderDialogs = 11;

// With time 0 it sets the state at once, as OnBuilt does for all tabs.
void SetUpNavBarButton(const Actor& button, bool isSelected, double time) {
  const double scale = isSelected ? 1.2 : 1;
  ScaleTo(button["Icon"], Point{scale, scale}, time);
  button["Icon"].SlideTo(isSelected ? kIconRaised : kIconAtRest, time);
  if (isSelected) FadeIn(button["label"], time);
  else FadeOut(button["label"], time);
}

class NavigationBarObject : public ActorObject {
 public:
  void OnBuilt() override {
    for (int tab = 0; tab < std::ssize(kTabs); ++tab) SetUpNavBarButton(Button(tab), tab == selected_, 0);
    NeedTicks();
  }

  // Any dialog but its own covers it.
  void OnTick() override {
    const Actor bar = this, top = bar.GetTopDialog();
    // With the map selected this holds on every tick, but the call then returns at once, as the
    // tab is selected already.
    if (!IsDialogOpen(selected_)) AnimateNavBarToButton(kMapTab);
    layer = top && !IsOfTheBar(top) ? kLayerUnderDialogs : kLayerOverDialogs;
    Button(kMapTab)["Icon"]["Arrow"].visible = !top;
  }

  bool OnClickWithin(ActorObject& button) override {
    // The row's position is the tab number, so each button that can be clicked within the bar
    // needs its name in kTabs.
    const auto tab = std::ranges::find_if(kTabs, [&](const Tab& row) { return button.name == row.name; });
    GoTo(static_cast<int>(tab - kTabs));
    return true;
  }

  bool OnDragWithin(Point from, Point to) override {
    // Shorter moves are left unhandled. A longer one counts as handled even at either end, where
    // there is no next tab to go to.
    if (std::abs(to.x - from.x) < kSmallestSwipe) return false;
    const int next = selected_ + (to.x > from.x ? 1 : -1);
    if (next >= 0 && next < std::ssize(kTabs)) GoTo(next);
    return true;
  }

 private:
  static bool IsOfTheBar(const Actor& dialog) {
    return std::ranges::any_of(kTabs, [&](const Tab& tab) { return tab.dialog && Value(dialog.name) == tab.dialog; });
  }

  Actor Button(int tab) { return Actor(this)["ButtonContainer"][kTabs[tab].name]; }

  // A stopped dialog counts as closed even if it can still be found, so the selection need not
  // wait until it has gone.
  bool IsDialogOpen(int tab) {
    if (tab == kMapTab) return false;
    const DialogObject* const dialog = CurrentScreenObject()->TopDialog(kTabs[tab].dialog);
    return dialog && !dialog->IsStopped();
  }

  void GoTo(int tab) {
    // Taken before the loop below stops anything. A tap on the map's tab with a dialog open
    // therefore only closes that dialog; OnMapButton is called when there was none.
    const Actor screen = Screen(), top = screen.GetTopDialog();
    // Under a dialog that is not the bar's own, taps and swipes do nothing. Nor is an open dialog
    // opened again.
    if ((top && !IsOfTheBar(top)) || IsDialogOpen(tab)) return;
    for (const Tab& other : kTabs) {
      if (other.dialog) screen.StopDialog(other.dialog);
    }
    if (kTabs[tab].dialog) ShowDialog(kTabs[tab].dialog);
    else if (!top) screen.Call("OnMapButton");
    AnimateNavBarToButton(tab);
  }

  void AnimateNavBarToButton(int tab) {
    constexpr double kTime = DIALOG_SLIDE_SPEED / 2;
    if (tab == selected_) return;
    // The exchange stores the new tab and hands back the old one, which is lowered here before the
    // new one is raised.
    SetUpNavBarButton(Button(std::exchange(selected_, tab)), false, kTime);
    SetUpNavBarButton(Button(tab), true, kTime);
    Button(kMapTab)["Icon"].image = tab == kMapTab ? "HUD_Icon_Map.png" : "HUD_Icon_Map_Off.png";
    // Brings the background under the selected button: for the shop, (1 - 2) * 64 = -64.
    Actor(this)["Background"].SlideTo({(tab - kMapTab) * kButtonSpacing, 0}, kTime);
  }

  int selected_ = kMapTab;
};

const ActorClass navigationBarClass("NavigationBar", &ActorObject::kClass, NewActor<NavigationBarObject>, {});

void CountUnreadNews(Actor badge) {
  const auto isUnread = [](const FeedItem& item) { return NewsFeed::IsUnread(item.uid); };
  const auto unread = std::ranges::count_if(NewsFeed::Items(), isUnread);
  badge.visible = unread > 0;
  badge.score = unread;
}

Value NavigationButton(int tab) {
  return Placed("AppButton", Center, {(tab - kMapTab) * kButtonSpacing, 0}, Table{
      {"size", {kButtonSpacing, 66}},
      {"clickSound", "glossy_click_09.ogg"},
      {"text", STRINGS(kTabs[tab].text)},
      {"font", FontOfSize("MapButtonFont", 12)},
      {"textAlignment", MidBottom},
      {"textAlignmentOffset", {0, -3}},
      {"textWidthLimit", 56},
      {"Icon", Table{{"resource", "Actor"}, {"image", kTabs[tab].icon}}},
  });
}

Value Buttons() {
  const Value buttons = Table{{"resource", "Actor"}, {"autoFillParent", true}};
  // The names set here are those that Button looks up, within "ButtonContainer".
  for (int tab = 0; tab < std::ssize(kTabs); ++tab) buttons.Set(kTabs[tab].name, NavigationButton(tab));
  buttons["MapButton"]["Icon"].Set(
      "Arrow", PlacedImage("HUD_Arrow_Tiny.png", MidTop, {0, -5}, Table{{"scripts", {"AnimateMapArrow"}}}));
  buttons["ShopButton"]["Icon"].Set("SaleTag", Placed("SaleTagVFlip", Center, {0, -30}, Table{
      {"alignTo", Center},
      {"extraScale", 0.6},
      {"visible", CONFIG::RetrieveConst("DebugSaleTags") == true},
  }));
  buttons["ShopButton"].Set("hgeParticles", Table{{"class", "hgeParticleLayer"}, {"zorder", 10}});
  // Hidden until the first count by KeepCountingNews, so that no empty badge shows.
  buttons["NewsButton"]["Icon"].Set("NewMarker", Placed("NotificationCircle", TopRight, {7, -4}, Table{
      {"extraScale", 0.8},
      {"visible", false},
      {"scripts", {"KeepCountingNews"}},
  }));
  return buttons;
}

}  // namespace

TEMPLATE(NavigationBar) {
  // On the iPhone X the bar is raised by 30, and a picture set 30 lower, behind the rest, fills
  // the strip below it.
  return Placed("Actor", MidBottom, Layout({.iphoneX = {0, -30}, .otherwise = {0, 0}}), Table{
      {"class", "NavigationBar"},
      {"size", {720, 66}},
      {"layer", kLayerOverDialogs},
      {"ignoreGamePause", true},
      {"Background", Table{{"resource", "Actor"}, {"image", "HUD_NavBar.png"}}},
      {"IPhoneX_Background", PlacedImage("iPhoneX_Bottom.png", MidBottom, {0, 30},
                                         Table{{"zorder", -1}, {"visible", IsIPhoneX()}})},
      {"ButtonContainer", Buttons()},
  });
}

// It hints that there is more behind the selected button.
SCRIPT(AnimateMapArrow, Actor arrow) {
  // Both slides aim at points derived from this one, so the arrow does not drift however long it
  // runs.
  const Point low = arrow.position;
  for (;;) {
    SlideAndWait(arrow, low - Point{0, 5}, 750);
    SlideAndWait(arrow, low, 750);
  }
}

SCRIPT(KeepCountingNews, Actor badge) {
  // Counts first and waits afterwards, so the badge is right from the start.
  for (;; ScriptDelay(500, "DialogTimers")) CountUnreadNews(badge);
}

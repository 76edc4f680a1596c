// The buttons along the map's edges. Each shows itself while there is a reason to. They keep to the top and the bottom,
// since tunnels, caves and dig spots lie along the edges too, and come to the middle when there is news of them.

#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/MapScreen/MapParts.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Account/Friends.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Scaler.h"

// Describes the map's edge buttons as one table of children, which EdgeButtons() returns and the
// MapScreen template joins with its own. Some entries only place another template, others are
// described here in full. Offsets from the top go through BelowTopBar and those from the bottom
// through AboveNavigationBar, which allow for devices with deeper bars. The two pointer buttons
// wait out of sight in fixed frames until the scripts at the end slide them in or out.
MODULE(MapScreen)

namespace {

constexpr double kSlideTime = 150;
// Both are relative to the frame that holds the button, where {0, 0} is its place in sight.
constexpr Point kLeftOfScreen{-200, 0}, kRightOfScreen{200, 0};

// The top bar and the navigation bar lie further in on that device.
double BelowTopBar() { return IsIPhoneX() || IsAndroidWithNotch() ? 96 : 56; }
// y counts from the bottom edge and is negative upwards, so taking 30 off raises a button: -80
// becomes -110. The navigation bar is raised by the same 30 there.
double AboveNavigationBar(double y) { return IsIPhoneX() ? y - 30 : y; }

// For a button that slides in and points the way to something out of view.
Value PointerFrame(const char* name, const char* corner, double y, Point outOfSight, const Value& button) {
  // The frame stays put and only the button within it slides. With y 46 the frame stands 102 from
  // the top, or 142 where the top bar is deeper.
  return Placed("Actor", corner, {0, BelowTopBar() + y}, Table{
      {"size", {60, 69}},
      {"extraScale", 0.7},
      {"layer", 8},
      {name, With(Table{{"resource", "AppButton"}, {"position", outOfSight}, {"visible", false}}, button)},
  });
}

// Tells which level waits there.
Value ReturnToSpotButton() {
  return Table{{"Step", Placed("AppDialogBoldLabel", Center, {0, 21}, Table{
      {"fgColor", "White"},
      {"fontSize", 18},
      {"widthLimit", 60},
      {"shadowColor", "Rillane_DarkBlue"},
      {"highlightColor", "Rillane_DarkBlue"},
  })}};
}

// The hide scripts slide a button away but leave it visible, so the next call starts from where it
// went. "HUD_Gift" gives HUD_Gift.png when it points up, and HUD_Gift_Down.png otherwise.
void SlideIn(const Actor& button, const std::string& picture, bool pointsUp) {
  button.image = picture + (pointsUp ? ".png" : "_Down.png");
  button.visible = true;
  button.SlideTo({0, 0}, kSlideTime);
}

Value ButtonsPanel() {
  return Placed("Actor", TopLeft, {6, BelowTopBar()}, Table{
      {"layer", 5},
      {"MessagesButton", Table{{"resource", "MessagesButton"}}},
      {"InviteFriendsButton", Table{
          {"resource", "AppButton"},
          {"image", "IconInviteFriends.png"},
          {"maxDimensions", {44, 44}},
          {"visible", false},
          {"Tick", [](Actor self) {
             self.visible = IsSignedIn();
             // Follows the scale of its neighbour, which is 0 without messages: it then stands in
             // the corner itself, halfway through the growth at 24, and at last at 48, which is
             // the neighbour's 44 and a gap of 4.
             self.position = {self.parent()["MessagesButton"].extraScale.x * 48, 0};
           }},
          {"OnButtonClick", OwnClick([](Actor self) { self.screen().Call("ShowShareSequence"); })},
      }},
  });
}

// Stays hidden unless the config key is true; any other value falls to "_default". The offset of
// -46 clears HelpButton, which starts 6 from the edge and is at most 36 wide.
Value RingStoreButton() {
  return Table{
      {"resources", {"AppMenuSmallSignButton", "ConfigKeyAwareView"}},
      {"text", STRINGS("Ring Store")},
      {"alignment", TopRight},
      {"alignmentOffset", {-46, BelowTopBar()}},
      {"layer", 5},
      {"visible", false},
      {"configKey", "RingStore_Enabled"},
      {"configKeyAwareProperties", Table{{true, Table{{"visible", true}}}, {"_default", Table{{"visible", false}}}}},
      {"OnPostSpawn", [](Actor self) { self.Call("InitConfigKeyAwareView"); }},
      {"OnButtonClick", OwnClick([](Actor) { ShowDialog("RingStoreDialog"); })},
  };
}

Value HelpButton() {
  return Placed("AppButton", TopRight, {-6, BelowTopBar()}, Table{
      {"image", "HelpButton.png"},
      {"maxDimensions", {36, 36}},
      {"layer", 5},
      {"functionKey", 282},
      {"OnButtonClick", OwnClick([](Actor self) { self.screen().Call("ShowHelp"); })},
  });
}

// One event runs at a time, so they share a place.
Value EventButton(const char* base) { return Placed(base, TopRight, {0, BelowTopBar() + 42}, Table{{"layer", 10}}); }

// The two packs can show together: their heights, -82 and -152, are 70 apart.
Value PackButton(const char* base, double y) {
  return Placed(base, BottomRight, {-4, AboveNavigationBar(y)}, Table{{"extraScale", 0.72}, {"layer", 10}});
}

}  // namespace

// The keys become the names of the actors, and other scripts go by them: CallToNextStep compares
// with "ReturnToSpotButton", for one. Rename a key only together with its users.
Value EdgeButtons() {
  return Table{
      {"ButtonsPanel", ButtonsPanel()},
      {"ReturnToSpotButton_Frame",
       PointerFrame("ReturnToSpotButton", TopLeft, 46, kLeftOfScreen, ReturnToSpotButton())},
      {"GoPSpotButton_Frame",
       PointerFrame("GoPSpotButton", TopRight, 100, kRightOfScreen, Table{{"action", "PlayGoPEvent"}})},
      {"JumpDailySpinButton", Placed("DailySpinButton", MidLeft, {-43, -58})},
      {"JumpDiscoveryButton", Placed("JumpDiscoveryButton", BottomLeft, {-43, AboveNavigationBar(-170)})},
      {"JumpTreasureCavesButton", Placed("JumpTreasureCavesButton", BottomLeft, {-43, AboveNavigationBar(-122)})},
      {"OfferPackButton", Placed("OfferPackButton", BottomLeft, {-30, AboveNavigationBar(-80)},
                                 Table{{"extraScale", 0.9}, {"layer", 10}})},
      {"RingStoreButton", RingStoreButton()},
      {"LabEventButton", EventButton("LabEventButton")},
      {"BurstTournamentButton", EventButton("BurstTournamentButton")},
      {"VadIButton", EventButton("VadIButton")},
      {"WelcomePackButton", PackButton("WelcomePackButton", -82)},
      {"GiftPackButton", PackButton("GiftPackButton", -152)},
      {"HelpButton", HelpButton()},
  };
}

// A tab that sticks out of the left edge.
TEMPLATE(MapSideButton) {
  // Starts invisible; the script that FindButtons.cpp adds to each tab decides when it shows. The
  // icon is set from the right end, as the left one is beyond the screen's edge.
  return Table{
      {"resource", "AppButton"},
      {"image", "Jump_Map_Button.png"},
      {"extraScale", 0.8},
      {"layer", 8},
      {"visible", false},
      {"Icon", Placed("Actor", Center, {-33, -4}, Table{{"alignTo", MidRight}})},
  };
}

TEMPLATE(MessagesButton) {
  return Table{
      {"resource", "AppButton"},
      {"image", "MailIcon_heart.png"},
      {"maxDimensions", {44, 44}},
      {"extraScale", 0},
      {"Tick", [](Actor self) {
         // Shows and hides by scale, not by `visible`, since InviteFriendsButton reads the scale
         // to find its place. While a scaling runs no other is started, so a change of the inbox
         // in the meantime is taken up when it ends.
         const double scale = Inbox().empty() ? 0 : 1;
         if (!self.IsScaling() && self.extraScale.x != scale) ScaleTo(self, Point{scale, scale}, 200);
       }},
      {"OnButtonClick", OwnClick([](Actor) { ShowDialog("MessagesDialog"); })},
  };
}

// Lands 51 to 64 have a picture of their own; 50 and 65 already get the other. With the view below
// the spot, the button points up.
SCRIPT(ShowReturnToSpotButton, Actor button, bool isViewBelow, int land) {
  SlideIn(button, land >= 51 && land < 65 ? "HUD_Dodo" : "HUD_Dedizo", isViewBelow);
}
SCRIPT(HideReturnToSpotButton, Actor button) { button.SlideTo(kLeftOfScreen, kSlideTime); }

SCRIPT(GoPSpotButtonShow, Actor button, bool isViewBelow) { SlideIn(button, "HUD_Gift", isViewBelow); }
SCRIPT(GoPSpotButtonHide, Actor button) { button.SlideTo(kRightOfScreen, kSlideTime); }

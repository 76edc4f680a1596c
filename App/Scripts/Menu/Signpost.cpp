// The menu's signpost. The share and awards signs close the gaps that hidden signs above them leave.

#include "App/Scripts/Menu/MenuParts.h"
#include "Host/Actor/Actor.h"
#include "Host/Actor/Events.h"
#include "Host/Guide/Publisher.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Services/Social.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Utility.h"

using namespace menu;

namespace {

// The decorator's version of a method that a sign defines anew.
Value CallDecorator(const Actor& self, const char* decorator, const char* method) {
  // The method is taken from the decorator's template, not from the actor, where the sign's own
  // version has replaced it. Calling it through the actor would lead back to the caller without
  // end.
  return TemplateValue(Resource(decorator), method).Call({self});
}

// The screen is tested first, so a sign that is on none never matches, even when the event names
// no new screen.
bool IsOwnScreen(const Actor& self, const Value& event) { return self.screen() && event["newScreen"] == self.screen(); }

// Each of the two signs that is hidden moves the signs below up by 45. With the connect sign
// hidden, share goes to 220 and awards to 230; with both hidden, awards goes to 185. The places
// are worked out from the full offsets and not from the present ones, so repeated calls don't add
// up. The 265 and 275 are also in the signs' tables and must stay equal to them.
void UpdateSignButtonPositions(Actor sign) {
  constexpr double kGap = 45;
  double gap = 0;
  for (const char* button : {"shareButton", "facebookConnectButton"}) gap += sign[button].visible ? 0 : kGap;
  sign["shareButton"].alignmentOffset = {5, 265 - gap};
  sign["awardsButton"].alignmentOffset = {5, 275 - gap};
}

void UpdateShareVisibility(Actor shareButton) {
  shareButton.visible = SOCIAL_MGR_IsAvailable() || CanComposeEMail();
  // Visibility has to be set before this call, which reads it to find the gaps.
  UpdateSignButtonPositions(shareButton.parent());
}

Value ShareSign() {
  return Table{
      {"resource", "AppMenuSmallSignButton"},
      {"image", "ShareButton_blank.png"},
      {"text", STRINGS("Share")},
      {"textColor", "Rillane_SignTextBrownNew"},
      {"textWidthLimit", 66},
      {"textAlignmentOffset", {-5, 0}},
      {"font", FontOfSize("AppButtonFont", 20)},
      {"alignment", Center},
      {"alignmentOffset", {5, 265}},
      {"zorder", 12},
      {"scripts", {"SparkleRandomly"}},
      {"PostShadow", Picture("sign_post_ShadowC.png", Center, {-2, 20}, -1)},
      {"UpdateVisibility", UpdateShareVisibility},
      {"OnButtonClick", OwnClick([](Actor self) { self.screen().Call("ShowShareSequence"); })},
      {"OnScreenTransition", [](Actor self, Value event) {
         if (IsOwnScreen(self, event)) UpdateShareVisibility(self);
       }},
      {"OnWindowEvent", [](Actor self, Value event) {
         // Whether sharing or mail is available can change while the player is out of the game, so
         // it is asked again when he returns.
         if (IsWindowRestored(event)) UpdateShareVisibility(self);
       }},
  };
}

// This sign never hides, it only moves. It listens to the same two events as the share sign, and
// the order in which they answer doesn't matter: each works out both places anew from what is
// visible at the time.
Value AwardsSign() {
  return Table{
      {"resource", "AppMenuSmallSignButton"},
      {"image", "AwardsButton.png"},
      {"text", ""},
      {"textLineSpacing", 4},
      {"alignment", MidBottom},
      {"alignmentOffset", {5, 275}},
      {"zorder", 12},
      {"PostShadow", Picture("sign_post_ShadowC.png", Center, {-7, 20}, -1)},
      {"OnButtonClick", OwnClick([](Actor self) { self.screen().Call("GoAwards"); })},
      {"OnScreenTransition", [](Actor self, Value event) {
         if (IsOwnScreen(self, event)) UpdateSignButtonPositions(self.parent());
       }},
      {"OnWindowEvent", [](Actor self, Value event) {
         if (IsWindowRestored(event)) UpdateSignButtonPositions(self.parent());
       }},
  };
}

// Two gates decide whether the sign shows: the publisher's answer and the `RateButton_Enabled`
// key. It starts hidden, and a key with neither true nor false falls to `_default`, which hides it
// too.
Value RatingSign() {
  const Value shown = Table{{"visible", true}}, hidden = Table{{"visible", false}};
  return Table{
      {"resources", {"AppMenuSmallSignButton", "ConfigKeyAwareView"}},
      {"image", "ShareButton_blank.png"},
      {"text", STRINGS("Rate Now")},
      {"textHeightLimit", 27},
      {"textAlignmentOffset", {0, -2}},
      {"textColor", "Rillane_SignTextBrownNew"},
      {"font", FontOfSize("AppButtonFont", 18)},
      {"alignment", TopLeft},
      {"alignmentOffset", {36, 304}},
      {"zorder", 1},
      {"visible", false},
      {"scripts", {"SparkleRandomly"}},
      {"configKey", "RateButton_Enabled"},
      {"configKeyAwareProperties", Table{{true, shown}, {false, hidden}, {"_default", hidden}}},
      {"propertiesIfButtonDisabledViaPLWSDK", hidden},
      {"GetPropertiesToApply", [](Actor self) {
         // A no from the publisher hides the sign whatever the key says. Only after a yes does the
         // decorator choose the properties by the key.
         const bool canShow = Publisher::Rating_CanShowMainMenuRateButton();
         return canShow ? CallDecorator(self, "ConfigKeyAwareView", "GetPropertiesToApply")
                        : Value(self["propertiesIfButtonDisabledViaPLWSDK"]);
       }},
      {"OnPostSpawn", [](Actor self) {
         self.Call("InitConfigKeyAwareView");
         // Without this the sign would not hear of the closed rating alert, which `OnPLWEvent`
         // waits for.
         EventHub().AddObserver("ORVO_PLW_EVENT", self.object());
       }},
      {"OnPLWEvent", [](Actor self, Value event) {
         if (event["plwData"]["plwEventType"] == "RatingAlertClosed") self.Call("UpdateConfigKeyAwareView");
       }},
      {"OnButtonClick", OwnClick([](Actor self) {
         Publisher::Rating_MainMenuRateApp();
         // The update comes after the request to rate, so that `GetPropertiesToApply` asks the
         // publisher again and the sign can go if the answer has changed.
         self.Call("UpdateConfigKeyAwareView");
       })},
  };
}

// Its picture carries the word in English.
Value ConnectSign() {
  return Table{
      {"resources", {"AppMenuMediumSignButton", "FacebookConnectDecorator"}},
      {"image", "ConnectButton_blank.png"},
      {"text", STRINGS("Connect")},
      {"textColor", "Rillane_SignTextBrownNew"},
      {"textDisabledColor", "#383838"},
      {"font", FontOfSize("AppButtonFont", 22)},
      {"textWidthLimit", 78},
      {"textHeightLimit", 30},
      {"textAlignmentOffset", {18, 1}},
      {"alignment", MidTop},
      {"alignmentOffset", {2, 280}},
      {"zorder", 6},
      {"analyticsTag", "MenuScreen"},
      {"isConnectUI", true},
      {"OnPostSpawn", [](Actor self) { self.Call("InitFacebookConnectDecorator"); }},
      {"UpdateAppearance", [](Actor self) {
         // The decorator goes first because it may change the sign's visibility and text. The gaps
         // are then counted from the new visibility, and the text is emptied last, so that the
         // decorator can't put it back over the English picture.
         CallDecorator(self, "FacebookConnectDecorator", "UpdateAppearance");
         // The appearance can be updated while the sign has no parent yet, and then there are no
         // neighbours to move.
         if (self.parent()) UpdateSignButtonPositions(self.parent());
         if (IsGameInEnglish()) self.text = "";
       }},
      {"PostShadow", Picture("sign_post_ShadowB.png", Center, {-2, 20}, -1)},
      {"facebookIcon", Table{
          {"resource", "Actor"},
          {"image", "QTW_Logo_small.png"},
          {"alignment", MidLeft},
          {"alignmentOffset", {18, 0}},
      }},
  };
}

// The host's menu screen answers it: it leads to the map. While the player signs in, it waits, but not for his answer
// whose game goes on: he may put that off.
Value PlaySign() {
  return Table{
      {"resources", {"AppMenuSignButton", "AuthenticationAwareDecorator"}},
      {"image", "PlayButton_blank.png"},
      {"enabledImage", "PlayButton_blank.png"},
      {"disabledImage", IsGameInEnglish() ? "PlayButton_EN_disabled.png" : "PlayButton_blank_disabled.png"},
      {"text", STRINGS("Play")},
      {"textColor", "Rillane_SignTextBrownNew"},
      {"textDisabledColor", "#7a7264"},
      {"textAlignmentOffset", {-9, -1}},
      {"textWidthLimit", 112},  // between its nails
      {"rotationPoint", MidTop},
      {"shortcutKey", "p"},
      {"enterKey", true},
      {"alignment", MidTop},
      {"alignmentOffset", {12, 215}},
      {"zorder", 1},
      {"scripts", {"WiggleLoop"}},
      {"OnPostSpawn", [](Actor self) { self.Call("InitAuthenticationAwareDecorator"); }},
      {"GetAuthenticationStatus", Authentication_GetBaseLevelAuthenticationStatus},
      {"UpdateAppearance", [](Actor self) {
         const bool signingIn = self.Call("GetAuthenticationStatus") == "Authenticating";
         // Only "Authenticating" blocks the sign. Any other status, a failed sign-in included,
         // makes it active again.
         self.active = !signingIn;
         self.image = self[signingIn ? "disabledImage" : "enabledImage"];
         // The sign keeps still while it can't be tapped and wiggles again with the first update
         // after that.
         if (signingIn) StopWiggling(self);
         else self.AddScript("WiggleLoop", "WiggleLoop");
       }},
  };
}

}  // namespace

// The signs have to be direct children under these names: they reach this actor through
// `parent()`, and `UpdateSignButtonPositions` looks up the share, connect and awards signs by key.
// It is also a method of the actor, so that others can have the gaps closed. The post has zorder
// 0, with the flags and the back shadow behind it at -1 and the signs in front.
Value menu::Sign() {
  return Table{
      {"resource", "Actor"},
      {"image", "Menu_Banner_welcome.png"},
      {"alignment", MidTop},
      {"alignTo", MidTop},
      {"alignmentOffset", Layout({.iphone4 = {0, 76}, .otherwise = {0, 60}})},
      {"zorder", 2},
      {"OnPostSpawn", [](Actor self) { if (!IsGameInEnglish()) self.image = "Menu_Banner_blank.png"; }},
      {"UpdateSignButtonPositions", UpdateSignButtonPositions},
      {"Signpost", Picture("sign_post.png", Center, {0, 232}, 0)},
      {"BackShadow", Picture("PostShadows.png", MidTop, {8, 75}, -1)},
      {"Flags", Table{
          {"resource", "Actor"},
          {"image", "Flags.png"},
          {"alignment", Center},
          {"alignmentOffset", Layout({.iphone5 = {0, -105}, .iphoneX = {0, -115}, .otherwise = {0, -78}})},
          {"zorder", -1},
      }},
      {"shareButton", ShareSign()},
      {"PLWRatingButton", RatingSign()},
      {"awardsButton", AwardsSign()},
      {"facebookConnectButton", ConnectSign()},
      // On the post, since the play sign wiggles.
      {"PlayButtonPostShadow", Picture("sign_post_ShadowA.png", MidTop, {0, 255}, 1)},
      {"playQuestButton", PlaySign()},
  };
}

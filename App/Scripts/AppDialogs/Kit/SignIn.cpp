/*
 * Builds the children that depend on whether the player is signed in: the button that signs him in
 * with its plate of gold, the one for his friends, and a framed photo. Their tables name
 * decorators as resources, and each decorator is started from `OnPostSpawn`, once its actor
 * exists. From then on the `visibleWhen` properties tell it when to show the actor.
 */
#include "App/Scripts/AppDialogs/Kit/SignIn.h"

#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Account/Authentication.h"
#include "OrvoEngine/Scripts/Font.h"

// The decorator is set up after the spawn, and `Connect` is what starts the sign-in. A caller's
// `more` can replace either.
Value SignInButton(const Value& more) {
  return With(Placed("AppButtonSmall", MidBottom, {0, kFootY}, Table{
      {"resources", {"FacebookConnectDecorator"}},
      {"image", "ConnectButtonOptions.png"},
      {"textWidthLimit", 120},
      {"zorder", 1},
      {"isConnectUI", true},
      {"OnPostSpawn", [](Actor self) { self.Call("InitFacebookConnect"); }},
      {"Connect", [] { SignIn(); }},
  }), more);
}

// Its left edge is tied to the button's right one and drawn behind it. Of its 50 in width, 6 lie
// under the button and 44 stand out, and the contents are shifted by 3 to the middle of the
// visible part.
Value GoldArea() {
  return Placed("Actor", MidLeft, {-6, 0}, Table{
      {"resources", {"AuthenticationAwareDecorator"}},
      {"image", "Jump_Map_Button_flipped.png"},
      {"size", {50, 40}},
      {"alignTo", MidRight},
      {"zorder", -1},
      {"visibleWhenConnected", false},
      {"GoldIcon", PlacedImage("Gold_1bar.png", MidTop, {3, 1}, Table{{"size", {24, 24}}})},
      {"GoldAmount", Placed("AppTitleDialogLabel_small", MidBottom, {3, -2},
                            Table{{"font", FontOfSize("DialogTitleFont_smaller", 14)}})},
      {"OnPostSpawn", [](Actor self) {
         self["GoldAmount"].text = "+" + Int2Comma(GoldForSigningIn());
         // With nothing to pay the plate is hidden and the decorator is never started, so that
         // cannot show it again.
         if (GoldForSigningIn() > 0) self.Call("InitAuthenticationAwareDecorator");
         else self.visible = false;
       }},
  });
}

// The sign-in button is raised by 45, to -23 - 45 = -68, which leaves the usual row at -23 for
// `below`. The foot reports the height of two rows, so that MessageDialog ends its panel above
// both.
Foot SignInFoot(const char* name, const Value& below) {
  const Value place = Table{{"alignmentOffset", {0, kFootY - 45}}, {"enterKey", true}, {"GoldArea", GoldArea()}};
  return {With(Table{{name, SignInButton(place)}}, below), kFootOfTwoRows};
}

// Hidden until the decorator has been set up, so it does not show for a moment to a player who is
// signed out.
Value FriendsButton(const char* base, const std::string& key, const Value& more) {
  return With(PlacedText(base, key, MidBottom, {0, kFootY}, Table{
      {"resources", {"AuthenticationAwareDecorator"}},
      {"enterKey", true},
      {"shortcutKey", "a"},
      {"isConnectUI", true},
      {"visible", false},
      {"visibleWhenDisconnected", false},
      {"OnPostSpawn", [](Actor self) { self.Call("InitAuthenticationAwareDecorator"); }},
  }), more);
}

// The frame is a child of the same side length, so it covers the photo exactly; to resize both,
// change `side` rather than passing a `size` in `more`.
Value FramedPhoto(const char* emptyImage, double side, const Value& alignment, Point offset, const Value& more) {
  return With(Placed("RemotePlayerPicture", alignment, offset, Table{
      {"resizeOnSetImage", false},
      {"image", emptyImage},
      {"defaultImage", emptyImage},
      {"size", {side, side}},
      {"PlayerFrame", PlacedImage("PlayerFrame.png", Center, {}, Table{{"size", {side, side}}})},
  }), more);
}

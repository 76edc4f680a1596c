// Telling others of the game: the ways to share it, what a player sees first who isn't signed in, and the invitation.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/SignIn.h"
#include "Host/Managers/Account/Friends.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/Social.h"
#include "Host/Services/StandIn.h"
#include "OrvoEngine/Scripts/Font.h"

// The share dialog gets a button for each entry of kWays, and these either open the invitation or
// hand their text to ShowOutsidePage. The limited dialog leads on to the full one through its
// share button. From the invitation, ChooseFriends gathers the Facebook friends as rows and opens
// a selector with them, giving it Invite to receive those that were ticked.
MODULE(AppDialogs)

namespace {

// `button` becomes the child's name, and shareDialog finds the handler by that same name, so a new
// way needs an entry in both places.
struct Way {
  const char *button, *image, *text;
};
constexpr Way kWays[] = {
    {"AddFriendButton", "shareAddFriend.png", "Invite Friends"}, {"EmailButton", "shareEmail.png", "Share.Email"},
    {"FacebookButton", "shareFacebook.png", "Share.Post"},       {"TwitterButton", "shareTwitter.png", "Share.Message"},
    {"GiftButton", "shareGift.png", "Share.Gift"},
};

// The text on the pressed button tells which page is meant, so one handler serves four buttons.
void ShowPageOf(Actor, Actor button) { ShowOutsidePage(std::string(button.text)); }

const DialogClass shareDialog("ShareDialog", {.buttons = {
    {"AddFriendButton", [] { ShowDialog("InviteFriendsDialog"); }},
    {"EmailButton", ShowPageOf},
    {"FacebookButton", ShowPageOf},
    {"TwitterButton", ShowPageOf},
    {"GiftButton", ShowPageOf},
}});

const DialogClass limitedShareDialog("LimitedShareDialog", {.buttons = {
    {"limitedShareButton", [] { ShowDialog("ShareDialog"); }},
}});

// The ticked rows only decide whether InviteFriends is called; with none ticked nothing happens.
void Invite(std::vector<Value> ticked) {
  if (!ticked.empty()) InviteFriends();
}

void ChooseFriends() {
  const Value rows = new Record;
  for (const std::string& name : FacebookFriends()) {
    rows.AsRecord().Append(Table{{"title", name}, {"text", ""}, {"photo", PhotoOf(name)}});
  }
  ShowDialog("PlayerSelectorDialog", {rows, MakeFunction(Invite)});
}

const DialogClass inviteFriendsDialog("InviteFriendsDialog", {.buttons = {{"InviteFriendsButton", ChooseFriends}}});

}  // namespace

TEMPLATE(ShareDialog) {
  const Value dialog = TitledDialog("Share Rillane!", Table{{"CancelButton", kNoChild}}, OkayFoot());
  // y grows before it is used, so the five buttons stand at 82, 134, 186, 238 and 290. Each is 48
  // high, which leaves a gap of 4.
  double y = 30;
  for (const Way& way : kWays) {
    dialog.Set(way.button, PlacedText("EndGameDialogButton", way.text, MidTop, {0, y += 52}, Table{
        {"size", {240, 48}},
        {"font", FontOfSize("AppButtonFont", 22)},
        {"textAlignmentOffset", {18, 0}},
        {"icon", PlacedImage(way.image, MidLeft, {10, -2}, Table{{"maxDimensions", {32, 32}}})},
    }));
  }
  return dialog;
}

TEMPLATE(LimitedShareDialog) {
  return MessageDialog({.head = "Share Rillane!",
                        .picture = {"character", "Character_GemHold.png", Swaying()},
                        .text = {"text", "LoginPromptText"},
                        .foot = SignInFoot("facebookConnectButton", Table{
                            {"limitedShareButton", FootButton("AppButtonSmall", "Share")},
                        })});
}

TEMPLATE(InviteFriendsDialog) {
  return TitledDialog({"Don't Play Alone", "TextLine1", "XButton"}, Table{
      {"Picture", FramedPhoto("PlayerPic_Empty.png", 92, Center, {0, -60})},
      {"TextLine2", PlacedText("AppDialogBoldLabel", "Invite Your Friends!", Center, {0, 40}, Wrapped(260, 70))},
      {"ConnectButton", SignInButton()},
      {"InviteFriendsButton", FriendsButton("AppMenuBigButton", "Invite Friends", Table{{"buttonClosesDialog", true}})},
  });
}

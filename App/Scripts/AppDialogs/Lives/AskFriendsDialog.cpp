// Asks the player's friends for lives. Until he has friends, it asks him to connect.

#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Account/Friends.h"
#include "Host/Screen/DialogClass.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(AppDialogs)

namespace {

constexpr int kFriendsShown = 3;

void ShowWhoWasAsked(const Actor& dialog) {
  for (int i = 1; i <= kFriendsShown; ++i) dialog[Format("FriendPic%d", {i})]["checkMark"].visible = true;
  dialog["TextLabel"].text = STRINGS("Friends.WereAsked");
  dialog["AskFriendsButton"].Destroy();
  dialog["OkayButton"] = OkayButton({0, -36});
}

void Ask(Actor dialog, Actor button) {
  button.active = false;
  AskFriendsForLives([dialog, button](bool wereAsked) {
    if (!dialog) return;
    if (wereAsked) ShowWhoWasAsked(dialog);
    else button.active = true;
  });
}

const DialogClass askFriendsDialog("AskFriendsDialog", {.buttons = {{"AskFriendsButton", Ask}}});

Value Photo(double x) {
  return FramedPhoto("FriendPic_Empty.png", 68, MidTop, {x, 92}, Table{
      {"checkMark", PlacedImage("Check.png", Center, {-4, 4}, Table{{"alignTo", TopRight}, {"visible", false}})},
  });
}

}  // namespace

TEMPLATE(AskFriendsDialog) {
  return Table{
      {"resource", "LivesDialog"},
      {"class", "AskFriendsDialog"},
      {"titleText", DialogHeading("Ask Friends")},
      {"DialogInsert", DialogInsert(62)},
      {"FriendPic1", Photo(-90)},
      {"FriendPic2", Photo(0)},
      {"FriendPic3", Photo(90)},
      {"TextLabel", PlacedText("AppDialogDataLabel", "Get More Lives Text", Center, {0, 24}, Wrapped(256, 120))},
      {"AskFriendsButton", FriendsButton("BigDialogButton", "Ask Friends")},
      {"facebookConnectButton", SignInButton(-36, true, Table{{"enterKey", true}, {"shortcutKey", "a"}})},
  };
}

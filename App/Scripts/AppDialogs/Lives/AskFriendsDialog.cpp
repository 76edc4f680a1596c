// Asks the player's friends for lives. Until he has friends, it asks him to connect.

#include <algorithm>

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/SignIn.h"
#include "Host/Managers/Account/Friends.h"
#include "Host/Services/Social.h"
#include "OrvoEngine/Scripts/Localization.h"

// Shows three photo frames that fill with the player's friends as soon as he has them, and lets
// him ask for lives with one button or sign in with another. The template lays out empty frames,
// and ShowFaces fills them from the current friend list. Ask hands a callback to
// AskFriendsForLives, whose answer either turns the dialog into a confirmation or gives the button
// back.
MODULE(AppDialogs)

namespace {

constexpr const char* kPhotos[] = {"FriendPic1", "FriendPic2", "FriendPic3"};

// With each tick, since he may connect here.
void ShowFaces(Actor dialog) {
  const std::vector<std::string> friends = FacebookFriends();
  // With fewer than three friends the other frames keep their empty picture; friends past the
  // third aren't shown.
  for (size_t i = 0; i < std::min(friends.size(), std::size(kPhotos)); ++i) {
    dialog[kPhotos[i]].Call("SetPhotoName", {PhotoOf(friends[i])});
  }
}

void ShowWhoWasAsked(const Actor& dialog) {
  for (const char* photo : kPhotos) dialog[photo]["checkMark"].visible = true;
  dialog["TextLabel"].text = STRINGS("Friends.WereAsked");
  dialog["AskFriendsButton"].Destroy();
  dialog["OkayButton"] = OkayButton();
}

void Ask(Actor dialog, Actor button) {
  // Off until the answer comes, so a second tap can't start another request.
  button.active = false;
  AskFriendsForLives([dialog, button](bool wereAsked) {
    // The answer may come after the dialog has gone; then there is nothing left to change.
    if (!dialog) return;
    if (wereAsked) ShowWhoWasAsked(dialog);
    else button.active = true;
  });
}

const DialogClass askFriendsDialog("AskFriendsDialog", {.buttons = {{"AskFriendsButton", Ask}}});

}  // namespace

TEMPLATE(AskFriendsDialog) {
  const Value dialog = TitledDialog("Ask Friends", Table{
      {"resource", "LivesDialog"},
      {"Tick", ShowFaces},
      {"DialogInsert", DialogInsert(62)},
      {"TextLabel", PlacedText("AppDialogDataLabel", "Get More Lives Text", Center, {0, 24}, Wrapped(256, 120))},
      {"AskFriendsButton", FriendsButton("BigDialogButton", "Ask Friends")},
      {"facebookConnectButton", SignInButton(Table{{"enterKey", true}, {"shortcutKey", "a"}})},
  });
  // x grows by 90 before each use, so the frames stand at -90, 0 and 90.
  for (double x = -180; const char* photo : kPhotos) {
    const Value checkMark = PlacedImage("Check.png", Center, {-4, 4}, Table{{"alignTo", TopRight}});
    dialog.Set(photo, FramedPhoto("FriendPic_Empty.png", 68, MidTop, {x += 90, 92},
                                  Table{{"checkMark", Hidden(checkMark)}}));
  }
  return dialog;
}

// The list in which the player ticks the friends that he invites. Until he has any, it tells him how to get them.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/Lists.h"
#include "App/Scripts/AppDialogs/Kit/SignIn.h"
#include "Host/Managers/Account/Friends.h"
#include "Host/Services/Social.h"
#include "Host/Widgets/ScrollableAreaObject.h"
#include "OrvoEngine/Scripts/ListBox.h"
#include "OrvoEngine/Scripts/Localization.h"

// Lists the player's friends with checkboxes and keeps the rest of the dialog in step with the
// ticks. Update runs on opening and again with each Tick, and reads the state anew from
// FacebookFriends and the list, so nobody has to report a change. It rebuilds the rows if their
// number is off, then sets what is visible and what can be pressed.
MODULE(AppDialogs)

namespace {

// Its width also serves the list and the select-all row, so the checkboxes of both line up.
constexpr Point kRowSize = {270, 62};

// The old rows go first and their ticks with them, so this must run only when the list has really
// changed.
void ListFriends(const Actor& dialog, const std::vector<std::string>& friends) {
  ListOf(dialog).RemoveRows();
  for (const std::string& name : friends) {
    const Actor row = AddRow(dialog, "FriendSelectionView");
    row["PlayerName"].text = name;
    row["PlayerPicture"].Call("SetPhotoName", {PhotoOf(name)});
  }
}

// With each tick: the sign-in brings the friends, and the rows are ticked by the list itself.
void Update(Actor dialog) {
  const std::vector<std::string> friends = FacebookFriends();
  // Without this test the rows would be rebuilt at every Tick and the player's choice lost. It
  // counts the children of the list's content, which must therefore hold nothing but rows.
  if (friends.size() != ListOf(dialog).Content().Children().size()) ListFriends(dialog, friends);
  dialog.FindChild("NotConnectedText").visible = friends.empty();
  dialog["SelectAllArea"].visible = dialog["InviteButton"].visible = !friends.empty();
  dialog["InviteButton"].active = CountTicked(dialog) > 0;
  // The box follows the rows and not its own click: with 5 friends it is checked at 5 ticks and
  // not at 4. With no friends 0 equals 0, but the area around the box is hidden then.
  dialog.FindChild("SelectAllCheckBox").Call("SetChecked", {CountTicked(dialog) == std::ssize(friends)});
}

// Gives the rows the opposite of what the box shows now. The box itself is left alone, as Update
// sets it from the rows.
void SelectAll(Actor dialog, Actor box) { ListOf(dialog).CheckAllRows(!box.Call("GetChecked")); }

const DialogClass inviteDialog("InviteFriendsSelectionDialog", {
    .open = Update,
    .buttons = {
        {"SelectAllCheckBox", SelectAll},
        {"InviteButton", InviteFriends},
        {"SystemShareButton", [] { ShareText(STRINGS("Invite.Text"), "Invite"); }},
    },
});

}  // namespace

// Used by the rows and by the select-all box alike, so a change of offset moves both.
TEMPLATE(InviteFriendsCheckBox) { return CheckedFromOutside(Placed("AppCheckBox", MidLeft, {8, -1})); }

TEMPLATE(FriendSelectionView) {
  return Table{
      {"resource", "Actor"},
      {"image", "Dialog_Banner.png"},
      {"size", kRowSize},
      {"MarginBottom", 4},
      {"checkBox", Table{{"resource", "InviteFriendsCheckBox"}}},
      {"PlayerPicture", RowPhoto(46)},
      {"PlayerName", Placed("AppDialogBoldLabel_small", MidLeft, {102, -1}, Table{{"widthLimit", 156}})},
  };
}

// The invite and sign-in buttons have the same place at the foot, 62 to the right, so they must
// not be visible together. Update hides the invite button while there are no friends.
TEMPLATE(InviteFriendsSelectionDialog) {
  return TitledDialog("Select Friends Title", Table{
      {"Tick", Update},
      {"DontPlayAloneText", PlacedText("AppDialogDataLabel_smaller", "Don't Play Alone", MidTop, {0, 54},
                                       Table{{"widthLimit", 250}})},
      {"ScrollingBackgroundArea", With(DialogInsert(80, 234), Table{
          {"ScrollableArea", ScrollList(10, {kRowSize.x, 214})},
          {"NotConnectedText", PlacedText("AppDialogDataLabel", "NotConnected", Center, {}, Wrapped(240, 200))},
      })},
      {"SelectAllArea", Placed("Actor", MidTop, {0, 320}, Table{
          {"size", {kRowSize.x, 32}},
          {"SelectAllCheckBox", Table{{"resource", "InviteFriendsCheckBox"}}},
          {"SelectAllText", PlacedText("AppDialogBoldLabel_small", "Select All", MidLeft, {46, -1},
                                       Table{{"widthLimit", 210}})},
      })},
  }, {Table{
      {"SystemShareButton", PlacedText("DialogButton", "Share", MidBottom, {-96, kFootY})},
      {"InviteButton", FootButton("DialogButton", "Invite Button", 62, Table{
          {"image", "ButtonPlastic_Medium_Blue.png"},
          {"textWidthLimit", 104},
          {"enterKey", true},
      })},
      {"SignInButton", SignInButton(Table{
          {"connectText", STRINGS("Sign In Button")},
          {"alignmentOffset", {62, kFootY}},
      })},
  }});
}

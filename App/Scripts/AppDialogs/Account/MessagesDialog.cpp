// The inbox with the lives that friends have sent, and the same list with the friend who needs one. The engine's class
// ticks the rows; the templates say which there are, and what accepting them does.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/Lists.h"
#include "Host/Managers/Account/Friends.h"
#include "Host/Managers/Account/Gifts.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/Network.h"
#include "Host/Services/Social.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/ListBox.h"
#include "OrvoEngine/Scripts/Localization.h"

// Lists friends by name and acts on the rows that are ticked. The inbox and the dialog for a
// friend in need share one template and differ in GetRows, which gives the rows, and in accept,
// which gets the ticked ones. The inbox has its accept from the template, while FriendsInNeed sets
// one on the dialog along with the rows. A third dialog tells that a gift could not be accepted.
MODULE(AppDialogs)

namespace {

constexpr double kRowWidth = 282;

// The rows keep the order of the names, because TakeLives later hands places in the list to
// AcceptLives. It also shows or hides EmptyText, so the dialog must have a child of that name.
Value RowsFor(const Actor& dialog, const std::vector<std::string>& friends, const char* textKey, const char* image) {
  const Value rows = new Record;
  for (const std::string& name : friends) {
    rows.AsRecord().Append(
        Table{{"title", name}, {"text", STRINGS(textKey)}, {"photo", PhotoOf(name)}, {"image", image}});
  }
  dialog["EmptyText"].visible = friends.empty();
  return rows;
}

Value ReceivedLives(Actor dialog) { return RowsFor(dialog, Inbox(), "Inbox.SentLife", "Heart.png"); }

// With nothing ticked it returns before AcceptLives is called. The function passed on there opens
// the dialog that tells of the failure.
void TakeLives(std::vector<Value> ticked) {
  std::vector<int> places;
  for (const Value& place : ticked) places.push_back(place.Integer());
  if (places.empty()) return;
  AcceptLives(places, [] { ShowDialog("CouldNotAcceptGiftDialog", {}, /*pausesGame=*/true); });
}

// Tomorrow another one needs a life, and this one still gets it.
Value FriendsInNeed(Actor dialog) {
  std::vector<std::string> friends;
  if (const std::optional<std::string> name = FriendInNeed()) friends.push_back(*name);
  // There is one row at most, so any tick means the first friend. Without a friend there is
  // nothing to tick, and the test for an empty list keeps friends[0] from being read.
  dialog["accept"] = MakeFunction([friends](std::vector<Value> ticked) {
    if (!ticked.empty()) Gifting_TrySendingFreeLife(friends[0]);
  });
  return RowsFor(dialog, friends, "Inbox.NeedsLife", "HelpFriendIcon.png");
}

// Runs all the time, since the list ticks its rows itself and tells nobody.
void AllowAccepting(Actor dialog) { dialog["AcceptButton"].active = CountTicked(dialog) > 0; }

Value Line(const char* font, double fontSize, double y, double height) {
  return Placed("AppDialogLabel", TopLeft, {0, y}, Table{
      {"font", FontOfSize(font, fontSize)},
      {"wrapLimit", 126},
      {"widthLimit", 126},
      {"heightLimit", height},
  });
}

}  // namespace

// The title takes the height from 2 to 26, and the body begins at 26 with room for 38 more, so the
// two do not overlap.
TEMPLATE(Message) {
  return Table{
      {"resource", "Actor"},
      {"image", "Dialog_Banner.png"},
      {"visible", false},
      {"checkBox", CheckedFromOutside(Placed("AppCheckBox", MidLeft, {8, -1}))},
      {"leftImage", RowPhoto(44)},
      {"rightImage", RowPicture()},
      {"messageText", Placed("Actor", TopLeft, {98, 6}, Table{
          {"messageTitle", Line("DialogBoldFont", 18, 2, 24)},
          {"messageBody", Line("NoteBubbleFont", 16, 26, 38)},
      })},
  };
}

// EmptyText begins hidden, and RowsFor decides on it when the rows are made.
TEMPLATE(MessagesDialog) {
  return TitledDialog("Your Messages", Table{
      {"GetRows", ReceivedLives},
      {"accept", TakeLives},
      {"Tick", AllowAccepting},
      {"ScrollableArea", ScrollList(58, {kRowWidth, 296})},
      {"EmptyText", PlacedText("AppDialogDataLabel", "Inbox.Empty", Center, {},
                               Wrapped(250, 80, Table{{"visible", false}}))},
  }, FootOfTickedList("Accept"));
}

// Lays its changes over MessagesDialog and so keeps the foot, the Tick and EmptyText. The
// inherited accept would take ticks for received lives, which is why FriendsInNeed must replace
// it. The list begins 34 lower and is 34 shorter, so it still ends at 354 and leaves room for the
// subtitle.
TEMPLATE(FriendsStuckDialog) {
  return Table{
      {"resource", "MessagesDialog"},
      {"GetRows", FriendsInNeed},
      {"titleText", Table{{"text", STRINGS("Help Friends")}}},
      {"subTitleText", PlacedText("AppDialogBoldLabel_small", "Your friends need help!", MidTop, {0, 58},
                                  Table{{"widthLimit", 270}})},
      {"ScrollableArea", ScrollList(92, {kRowWidth, 262})},
      {"AcceptButton", Table{{"text", STRINGS("Help.Newsfeed")}}},
  };
}

// The reason is written after the spawn, over the text from the template; while the player is
// online the general text stays.
TEMPLATE(CouldNotAcceptGiftDialog) {
  const auto tellWhy = [](Actor dialog) {
    if (IsOnline()) return;
    dialog["text"].text = STRINGS("We couldn't get your gift for you because you're not connected to the Internet. "
                                  "Please connect and try again.");
  };
  return MessageDialog({.head = "Whoops",
                        .picture = {"picture", "Heart_noMore.png"},
                        .text = {"text", "Inbox.Failed"},
                        .foot = OkayFoot(),
                        .isSmall = true,
                        .hasPanel = false}, Table{{"OnPostSpawn", tellWhy}});
}

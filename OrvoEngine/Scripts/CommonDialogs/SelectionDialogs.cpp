// Dialogs in which the player ticks some of several rows: his messages, the friends that he invites.
// 
// Whoever opens one passes the rows, records with `title`, `text`, `photo` and `image` (names of pictures) and
// `checked`, and a function that gets the list of ticked rows, by their places from 1, when the player accepts.
// A game's inbox may bring both itself, as the method `GetRows` and the field `accept`.

#include "Host/Actor/Actor.h"
#include "Host/Screen/DialogClass.h"
#include "Host/System/Module.h"
#include "Host/Widgets/ScrollableAreaObject.h"
#include "OrvoEngine/Scripts/CommonDialogs/StockParts.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/ListBox.h"

// Builds two dialogs with tickable rows, one of messages and one of players, and a notice about a
// gift. When one of the first two opens, its fill function puts in the rows and stores the
// caller's function in the dialog's field accept. CheckAll and Accept, which both dialogs share,
// find the rows through the child ScrollableArea, and Accept hands the ticked ones to the stored
// function. Messages are built one by one from the template Message, while players go to the list
// box as a whole.
MODULE(CommonDialogs)

namespace {

Value MessageLine(const char* text, double y, double fontSize) {
  return stock::Within({128, 26},
      stock::PlacedLabel(text, "Black", FontOfSize("NoteBubbleFont", fontSize), TopLeft, {0, y}));
}

// This button and the next both have Enter and "o"; the one that stands first in a dialog answers.
Value AcceptButton(double alpha) {
  return Table{
      {"resource", "Button"},
      {"image", "Button.small.long.png"},
      {"text", "Accept"},
      {"textAlignmentOffset", {0, 0}},
      {"alignment", BottomRight},
      {"alignmentOffset", {-20, -18}},
      {"zorder", 2},
      {"alpha", alpha},
      {"enterKey", true},
      {"shortcutKey", "o"},
      {"buttonClosesDialog", true},
  };
}

// The box is 30 wide and starts 6 in, so it reaches to 36; the text is moved 16 to the right to
// make room. CheckAll looks the box up by the name checkBox and reads its state.
Value CheckAllButton(double alpha, double textWidthLimit) {
  return Table{
      {"resource", "Button"},
      {"image", "Button.small.long.png"},
      {"text", "Check all"},
      {"font", FontOfSize("ButtonFontSmall", 15)},
      {"textAlignmentOffset", {16, 0}},
      {"textWidthLimit", textWidthLimit},
      {"alignment", BottomLeft},
      {"alignmentOffset", {10, -18}},
      {"zorder", 2},
      {"alpha", alpha},
      {"enterKey", true},
      {"shortcutKey", "o"},
      {"checkBox", CheckedFromOutside(Table{
          {"resource", "CheckBox"},
          {"frame", 1},
          {"size", {30, 30}},
          {"alignment", MidLeft},
          {"alignTo", MidLeft},
          {"alignmentOffset", {6, 1}},
          {"rolloverable", false},
      })},
  };
}

}  // namespace

// FillMessages finds the parts by these names, and the placeholder texts stay where a record has
// no title or text. The heights just fit: the texts start 3 down, the body lies 36 below that and
// is 26 high, which ends at 65, the height of the row.
TEMPLATE(Message) {
  return Table{
      {"resource", "Actor"},
      {"color", "White"},
      {"size", {280, 65}},
      {"alpha", 200},
      {"visible", false},
      {"checkBox", CheckedFromOutside(Table{
          {"resource", "CheckBox"},
          {"frame", 1},
          {"alignment", MidLeft},
          {"alignTo", MidLeft},
          {"alignmentOffset", {6, 0}},
      })},
      {"leftImage", RowPhoto(43)},
      {"rightImage", RowPicture()},
      {"messageText", Table{
          {"resource", "Actor"},
          {"alignment", TopLeft},
          {"alignTo", TopLeft},
          {"alignmentOffset", {95, 3}},
          {"messageTitle", MessageLine("No Message Title", 4, 16)},
          {"messageBody", MessageLine("No Message Text", 36, 14)},
      }},
  };
}

// Four rows of 65 with gaps of 5 between them take 275 of the area's 276. The area has no rows
// here, since FillMessages adds them.
TEMPLATE(MessagesDialog) {
  return Table{
      {"resource", "Dialog"},
      {"class", "MessagesDialog"},
      {"title", ""},
      {"image", "bkgDialogLarge.png"},
      {"size", {300, 460}},
      {"alignment", Center},
      {"titleText", stock::Heading("Your Messages", 50)},
      {"ScrollableArea", Table{
          {"resource", "Actor"},
          {"class", "ScrollableArea"},
          {"size", {285, 276}},
          {"horizontalScrollLocked", true},
          {"alignment", MidRight},
          {"alignmentOffset", {-5, 0}},
      }},
      {"CancelButton", stock::CloseButton()},
      {"ScrollBar", HiddenScrollBar()},
      {"AcceptButton", AcceptButton(200)},
      {"CheckAllButton", CheckAllButton(200, 70)},
  };
}

// It has no words of its own: they are the game's.
TEMPLATE(CouldNotAcceptGiftDialog) {
  return Table{
      {"resource", "Dialog"},
      {"title", ""},
      {"image", "bkgAreYouSureDlg.png"},
      {"alignment", Center},
      {"picture", Table{{"resource", "Actor"}, {"image", "Heart_noMore.png"}, {"alignment", Center}}},
      {"CancelButton", stock::CloseButton()},
  };
}

TEMPLATE(PlayerSelectorDialog) {
  return Table{
      {"resource", "Dialog"},
      {"class", "PlayerSelectorDialog"},
      {"title", "Invite Friends"},
      {"titleLabel", stock::Heading("", 50)},
      {"image", "bkgDialogLarge.png"},
      {"size", {300, 460}},
      {"alignment", Center},
      {"PlayerSelector", Table{
          {"resource", "ListBox"},
          {"size", {280, 308}},
          {"alignment", TopLeft},
          {"alignmentOffset", {10, 92}},
      }},
      {"XButton", stock::CloseButton()},
      {"AcceptButton", AcceptButton(255)},
      {"CheckAllButton", CheckAllButton(255, 0)},
  };
}

namespace {

// The cast is not checked at run time, so the child of that name has to be a ScrollableAreaObject.
ScrollableAreaObject& AreaOf(const Actor& dialog) {
  return static_cast<ScrollableAreaObject&>(dialog.FindChild("ScrollableArea").object());
}

// Without rows the list is left as it is. The field accept is overwritten even with an empty
// value, whereas FillMessages then keeps the one that the dialog brings.
void FillPlayers(Actor dialog, Value rows, Value accept) {
  if (rows) dialog["PlayerSelector"].Call("SetRows", {rows});
  dialog["accept"] = accept;
}

void FillMessages(Actor dialog, Value rows, Value accept) {
  constexpr double kGap = 5;
  // Rows from the caller come first; the dialog's own are asked for only when he passes none.
  if (!rows && dialog.HasMethod("GetRows")) rows = dialog.Call("GetRows");
  for (const Value& properties : As<std::vector<Value>>(rows)) {
    const Actor row = CreateInstance("Message");
    // The template is hidden, so every row made from it has to be shown.
    row.visible = true;
    const auto set = [&](const Actor& part, const char* property, const char* from) {
      if (properties[from]) part[property] = properties[from];
    };
    set(row["messageText"]["messageTitle"], "text", "title");
    set(row["messageText"]["messageBody"], "text", "text");
    set(row["rightImage"], "image", "image");
    if (properties["photo"]) row["leftImage"].Call("SetPhotoName", {properties["photo"]});
    // A record without checked gives false here, so its row starts unticked.
    row["checkBox"].Call("SetChecked", {static_cast<bool>(properties["checked"])});
    AreaOf(dialog).AddRow(row.object(), kGap);
  }
  if (accept) dialog["accept"] = accept;
}

void CheckAll(Actor dialog, Actor button) {
  // The box on the button decides, not the rows. If the player has ticked every row by hand while
  // this box is empty, the next click ticks them all again and only the one after it clears them.
  const bool checked = button["checkBox"]["checked"].AsValue() != true;
  button["checkBox"].Call("SetChecked", {checked});
  AreaOf(dialog).CheckAllRows(checked);
}

void Accept(Actor dialog) {
  // The function is called even when no row is ticked, so it has to cope with an empty list.
  // Without a function nothing happens here.
  if (const Value accept = dialog["accept"]) accept.Call({AreaOf(dialog).CheckedRows()});
}

// Has to stand above the two dialog classes: such objects are initialized in the order of their
// definitions within a file, and both read this list while they are set up.
const std::vector<DialogClass::Button> kButtons = {{"CheckAllButton", CheckAll}, {"AcceptButton", Accept}};
const DialogClass playerSelectorDialog("PlayerSelectorDialog", {.open = FillPlayers, .buttons = kButtons});
const DialogClass messagesDialog("MessagesDialog", {.open = FillMessages, .buttons = kButtons});

}  // namespace

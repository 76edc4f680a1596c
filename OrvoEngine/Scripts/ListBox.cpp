// The stock list of people or messages: a photo, a picture, two lines of text and a check box in
// each row.

#include "OrvoEngine/Scripts/ListBox.h"

#include "Host/Actor/Actor.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"

MODULE(ListBox)

namespace {

// Whatever is not exactly true, a missing `checked` included, shows frame 0.
void UpdateVisibility(Actor self) { self.frame = self["checked"].AsValue() == Value(true) ? 1 : 0; }

Value GetChecked(Actor self) { return self["checked"]; }

void SetChecked(Actor self, Value checked) {
  // The field has to be stored first, because UpdateVisibility picks the frame from it.
  self["checked"] = checked;
  UpdateVisibility(self);
}

}  // namespace

// Writes into the table that it is given and returns that same table, so a `checked` or an
// OnPostSpawn that the caller had set is replaced. UpdateVisibility also serves as OnPostSpawn, so
// the frame fits the state before anyone calls SetChecked.
Value CheckedFromOutside(Value properties) {
  properties.Set("checked", false);
  properties.Set("UpdateVisibility", MakeFunction(UpdateVisibility));
  properties.Set("GetChecked", MakeFunction(GetChecked));
  properties.Set("SetChecked", MakeFunction(SetChecked));
  properties.Set("OnPostSpawn", MakeFunction(UpdateVisibility));
  return properties;
}

// The photo and its frame have the same size and the frame is centred with zorder 1, so it lies on
// the photo's edge. With x = 15 the photo spans 15 to 61 and ends before the text, which starts at
// 67.
Value RowPhoto(double x) {
  return Table{
      {"resource", "RemotePlayerPicture"},
      {"image", "PlayerPic_Empty.png"},
      {"defaultImage", "PlayerPic_Empty.png"},
      {"size", {46, 46}},
      {"resizeOnSetImage", false},
      {"alignment", MidLeft},
      {"alignTo", MidLeft},
      {"alignmentOffset", {x, 0}},
      {"PlayerFrame", Table{
          {"resource", "Actor"},
          {"image", "PlayerFrame.png"},
          {"size", {46, 46}},
          {"zorder", 1},
          {"alignment", Center},
      }},
  };
}

// The negative offset moves it inwards. In a row 280 wide it spans 226 to 272, so text to its left
// has to end before 226.
Value RowPicture() {
  return Table{
      {"resource", "Actor"},
      {"image", "FriendToken.png"},
      {"size", {46, 46}},
      {"resizeOnSetImage", false},
      {"alignment", MidRight},
      {"alignTo", MidRight},
      {"alignmentOffset", {-8, 0}},
  };
}

// Each call builds a new table, so lists do not share one bar. The bar exists and has a range of 0
// to 100, but it is neither visible nor open to rollover, and it is placed 110 past its parent's
// right edge.
Value HiddenScrollBar() {
  return Table{
      {"resource", "Scrollbar"},
      {"minValue", 0},
      {"maxValue", 100},
      {"value", 0},
      {"alignment", MidRight},
      {"alignTo", MidRight},
      {"alignmentOffset", {110, 17}},
      {"rotationAngle", Degrees(90)},
      {"zorder", 200},
      {"rolloverable", false},
      {"visible", false},
  };
}

// Sideways scrolling is locked, so the rows move up and down only.
TEMPLATE(ListBox) {
  return Table{
      {"resource", "Actor"},
      {"class", "ListBox"},
      {"ScrollableArea", Table{
          {"resource", "Actor"},
          {"class", "ScrollableArea"},
          {"horizontalScrollLocked", true},
          {"alignment", TopLeft},
      }},
      {"ScrollBar", HiddenScrollBar()},
  };
}

// Just the look of the box. ListBoxElement adds the state and its methods through
// CheckedFromOutside.
TEMPLATE(ListBoxCheckBox) { return Table{{"resource", "CheckBox"}, {"image", "boxCheck.png"}}; }

// A row starts invisible and with placeholder texts, so whoever fills it must also show it. The
// limits of the texts follow from the layout: the title starts at 67 and ends by 222, short of the
// check box at 236. The body starts 3 + 22 = 25 below the top and is at most 33 high, so it ends
// by 58 in a row of 65.
TEMPLATE(ListBoxElement) {
  return Table{
      {"resource", "Actor"},
      {"image", "messageBackground.png"},
      {"size", {280, 65}},
      {"alpha", 200},
      {"visible", false},
      {"checkBox", CheckedFromOutside(Table{
          {"resource", "ListBoxCheckBox"},
          {"alignment", MidLeft},
          {"alignTo", MidLeft},
          {"alignmentOffset", {236, 0}},
      })},
      {"playerPhoto", RowPhoto(15)},
      {"otherImage", RowPicture()},
      {"elementText", Table{
          {"resource", "Actor"},
          {"alignment", TopLeft},
          {"alignTo", TopLeft},
          {"alignmentOffset", {67, 3}},
          {"titleText", Table{
              {"resource", "Label"},
              {"text", "No Message Title"},
              {"font", FontOfSize("NoteBubbleFont", 16)},
              {"fgColor", "Black"},
              {"widthLimit", 155},  // a long name stops short of the check box
              {"alignment", TopLeft},
              {"alignTo", TopLeft},
              {"alignmentOffset", {0, 4}},
          }},
          {"bodyText", Table{
              {"resource", "Label"},
              {"text", "No Message Text"},
              {"font", FontOfSize("NoteBubbleFont", 14)},
              {"textAlignment", MidLeft},
              {"wrapLimit", 130},
              {"heightLimit", 33},
              {"alignment", TopLeft},
              {"alignTo", TopLeft},
              {"alignmentOffset", {0, 22}},
          }},
      }},
  };
}

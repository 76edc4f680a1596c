// The stock list of people or messages: a photo, a picture, two lines of text and a check box in
// each row.

#include "OrvoEngine/Scripts/ListBox.h"

#include "Host/Actor/Actor.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Module.h"
#include "OrvoEngine/Scripts/Font.h"

MODULE(ListBox)

namespace {

void UpdateVisibility(Actor self) { self.frame = self["checked"].AsValue() == Value(true) ? 1 : 0; }

Value GetChecked(Actor self) { return self["checked"]; }

void SetChecked(Actor self, Value checked) {
  self["checked"] = checked;
  UpdateVisibility(self);
}

Value TextLine(const char* text, Point offset, double fontSize) {
  return Table{{"resource", "Label"},       {"text", text},
               {"alignment", TopLeft},      {"alignTo", TopLeft},
               {"alignmentOffset", offset}, {"font", FontOfSize("NoteBubbleFont", fontSize)}};
}

Value Picture(const char* base, const char* image, const char* alignment, Point offset) {
  return Table{{"resource", base},          {"image", image},
               {"defaultImage", image},     {"size", {46, 46}},
               {"resizeOnSetImage", false}, {"alignment", alignment},
               {"alignTo", alignment},      {"alignmentOffset", offset}};
}

}  // namespace

Value CheckedFromOutside(Value properties) {
  for (const Record::Entry& entry : Value(Table{{"checked", false}, {"UpdateVisibility", UpdateVisibility}, {"GetChecked", GetChecked},
                                                {"SetChecked", SetChecked}, {"OnPostSpawn", UpdateVisibility}}).AsRecord().Entries()) {
    properties.Set(entry.key, entry.value);
  }
  return properties;
}

TEMPLATE(ListBox) {
  return Table{
      {"resource", "Actor"},
      {"class", "ListBox"},
      {"ScrollableArea", Table{{"resource", "Actor"},
                               {"class", "ScrollableArea"},
                               {"horizontalScrollLocked", true},
                               {"alignment", TopLeft}}},
      {"ScrollBar", Table{{"resource", "Scrollbar"},
                          {"minValue", 0},
                          {"maxValue", 100},
                          {"value", 0},
                          {"alignment", MidRight},
                          {"alignTo", MidRight},
                          {"alignmentOffset", {110, 17}},
                          {"rotationAngle", Degrees(90)},
                          {"zorder", 200},
                          {"rolloverable", false},
                          {"visible", false}}},
  };
}

TEMPLATE(ListBoxCheckBox) { return Table{{"resource", "CheckBox"}, {"image", "boxCheck.png"}}; }

TEMPLATE(ListBoxElement) {
  const Value title = TextLine("No Message Title", {0, 4}, 16);
  title.Set("fgColor", "Black");
  const Value body = TextLine("No Message Text", {0, 22}, 14);
  body.Set("textAlignment", MidLeft);
  body.Set("wrapLimit", 130);
  body.Set("heightLimit", 33);
  const Value photo = Picture("RemotePlayerPicture", "PlayerPic_Empty.png", MidLeft, {15, 0});
  photo.Set("PlayerFrame", Table{{"resource", "Actor"},
                                 {"image", "PlayerFrame.png"},
                                 {"size", {46, 46}},
                                 {"zorder", 1},
                                 {"alignment", Center}});
  return Table{
      {"resource", "Actor"},
      {"image", "messageBackground.png"},
      {"size", {280, 65}},
      {"alpha", 200},
      {"visible", false},
      {"checkBox", CheckedFromOutside(Table{{"resource", "ListBoxCheckBox"}, {"alignment", MidLeft}, {"alignTo", MidLeft}, {"alignmentOffset", {236, 0}}})},
      {"playerPhoto", photo},
      {"otherImage", Picture("Actor", "FriendToken.png", MidRight, {-8, 0})},
      {"elementText", Table{{"resource", "Actor"},
                            {"alignment", TopLeft},
                            {"alignTo", TopLeft},
                            {"alignmentOffset", {67, 3}},
                            {"titleText", title},
                            {"bodyText", body}}},
  };
}

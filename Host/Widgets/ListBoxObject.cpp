// A list of people or messages. Whoever shows it gives it the rows, as records with `title`,
// `text`, `photo` (a picture's name), `image` and `checked`, all of which may be missing. The image
// takes the place of the row's check box. Which rows are checked is known to the list's
// ScrollableArea.

#include "Host/Actor/Actor.h"
#include "Host/Core/Table.h"
#include "Host/Widgets/ScrollableAreaObject.h"

namespace {

constexpr double kGap = 5;

void SetText(const Actor& label, const Value& text) {
  if (!text.IsNone()) label.text = text;
}

class ListBoxObject : public ActorObject {
 public:
  void SetRows(std::vector<Value> rows) {
    Area().RemoveRows();
    for (const Value& properties : rows) AddRow(properties);
  }

  void OnBuilt() override {
    if (Area().Size() == Point{}) Area().SetSize(Size());
  }

 private:
  ScrollableAreaObject& Area() const {
    return static_cast<ScrollableAreaObject&>(Actor(FindDirectChild("ScrollableArea")).object());
  }

  void AddRow(const Value& properties) {
    const Actor row = CreateInstance("ListBoxElement");
    row.visible = true;
    SetText(row["elementText"]["titleText"], properties["title"]);
    SetText(row["elementText"]["bodyText"], properties["text"]);
    if (properties["photo"]) row["playerPhoto"].Call("SetPhotoName", {properties["photo"]});
    row["otherImage"].visible = static_cast<bool>(properties["image"]);
    row["checkBox"].visible = !properties["image"];
    if (properties["image"]) row["otherImage"].image = properties["image"];
    row["checkBox"].Call("SetChecked", {static_cast<bool>(properties["checked"])});
    Area().AddRow(row.object(), kGap);
  }
};

using L = ListBoxObject;

const ActorClass listBoxClass("ListBox", &ActorObject::kClass, NewActor<ListBoxObject>, {},
                              {MethodRow<&L::SetRows>("SetRows")});

}  // namespace

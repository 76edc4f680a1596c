// Places its children in cells of one size, row by row; without a width of its own, one below the
// other. A RadioButtonGrid makes its buttons itself, from a list of texts.

#include <algorithm>

#include "Host/Actor/ActorObject.h"
#include "Host/Actor/Template.h"
#include "Host/Core/Table.h"

namespace {

class GridObject : public ActorObject {
 public:
  Point cellSize{40, 20};
  Point margins;  // between the cells

  void OnBuilt() override { LayOut(); }
  void OnChildAdded() override { LayOut(); }
  void OnPropertySet() override { LayOut(); }

  void LayOut() {
    const Point step = cellSize + margins;
    const int columns = std::max(1, static_cast<int>((Width() + margins.x) / std::max(step.x, 1.0)));
    int place = 0;
    for (const Ref<ActorObject>& child : Children()) {
      child->SetPosition(step * Point{double(place % columns), double(place / columns)});
      ++place;
    }
  }
};

class RadioButtonGrid : public GridObject {
 public:
  Value RadioButtons() const { return texts_; }
  void SetRadioButtons(Value texts) {
    texts_ = std::move(texts);
    DestroyAllChildren();
    for (const Value& text : As<std::vector<Value>>(texts_)) {
      const Ref<ActorObject> button = BuildActor(Table{{"resource", "RadioButton"}, {"text", text}, {"name", text}});
      AddChild(button.get());
    }
  }

 private:
  Value texts_;
};

using G = GridObject;

const ActorClass gridClass("Grid", &ActorObject::kClass, NewActor<GridObject>,
                           {FieldRow<&G::cellSize>("cellsize"), FieldRow<&G::margins>("margins")});

const ActorClass radioButtonGridClass(
    "RadioButtonGrid", &gridClass, NewActor<RadioButtonGrid>,
    {AccessRow<&RadioButtonGrid::RadioButtons, &RadioButtonGrid::SetRadioButtons>("radioButtons")});

}  // namespace

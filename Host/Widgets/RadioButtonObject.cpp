// Buttons of which one is chosen: those with the same `radioButtonGroup` in the same group, grid, dialog or screen,
// whichever is nearest. A template may keep the choice itself, in the methods `getCheckBoxState` and
// `setCheckBoxState`.

#include "Host/Actor/Template.h"
#include "Host/Core/Table.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Widgets/ButtonObject.h"

namespace {

const ActorClass groupClass("RadioButtonGroup", &ActorObject::kClass, NewActor<ActorObject>, {});

bool HoldsAChoice(const ActorObject& actor) {
  const ActorClass& own = *actor.actorClass;
  return own.IsA(groupClass) || own.IsA(ActorClass::Find("RadioButtonGrid")) || own.IsA(DialogObject::kClass);
}

class RadioButtonObject : public ButtonObject {
 public:
  std::string group;

  Value IsChecked() { return HasMethod("getCheckBoxState") ? Call("getCheckBoxState", {}).first : Value(isChecked_); }

  void SetChecked(bool checked) {
    isChecked_ = checked;
    if (HasMethod("setCheckBoxState")) Call("setCheckBoxState", {checked});
    if (ActorObject* box = FindDirectChild("box")) box->frame = checked;
  }

  // The box that shows the choice, left of the text, unless the template has its own.
  void OnBuilt() override {
    if (!FindDirectChild("box")) {
      Set("box", Table{{"class", "Actor"},
                       {"image", "boxCheck.png"},
                       {"resizeOnSetImage", false},
                       {"size", {kBox, kBox}},
                       {"alignment", "MidLeft"}});
      hasOwnBox_ = true;
      Label().SetAlignment("MidRight");
    }
  }

  Point Size() const override {
    const Point size = ButtonObject::Size();
    return hasOwnBox_ && ActorObject::Size() == Point{} ? size + Point{kBox + 6, 0} : size;
  }

 protected:
  void OnClicked() override {
    ActorObject* holder = this;
    while (holder->parent && !HoldsAChoice(*holder)) holder = holder->parent;
    Uncheck(*holder);
    SetChecked(true);
  }

 private:
  static constexpr double kBox = 20;

  void Uncheck(ActorObject& holder) {
    for (const Ref<ActorObject>& child : std::vector(holder.Children())) {
      auto* const other = dynamic_cast<RadioButtonObject*>(child.get());
      if (other && other != this && other->group == group) other->SetChecked(false);
      if (!HoldsAChoice(*child)) Uncheck(*child);
    }
  }

  bool isChecked_ = false;
  bool hasOwnBox_ = false;
};

using R = RadioButtonObject;

const ActorClass radioButtonClass("RadioButton", &ButtonObject::kClass, NewActor<RadioButtonObject>,
                                  {FieldRow<&R::group>("radioButtonGroup"),
                                   AccessRow<&R::IsChecked, &R::SetChecked>("checkBoxState")});

}  // namespace

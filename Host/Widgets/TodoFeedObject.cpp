// The to-do feed. Whoever shows it gives it the rows, as records with `title`, `buttonText`, `slots` (the names of the
// templates of the small icons) and `action`, the name of the control on the screen that a tap on the row presses.
// The first row draws the eye until the player has tapped one.

#include "Host/Actor/Actor.h"
#include "Host/Core/Log.h"
#include "Host/Widgets/ScrollableAreaObject.h"

namespace {

class TodoFeedRowObject : public ActorObject {
 public:
  void SetValues(const Value& values) {
    const Actor button = Button();
    button["title"].text = values["title"];
    button["tapImage"].text = values["buttonText"];
    action = values["action"];
    const std::vector<Value> slots = As<std::vector<Value>>(values["slots"]);
    for (size_t i = 0; i < slots.size(); ++i) AddSlot(button["slotsNode"], slots[i], i, slots.size());
  }

  Actor Button() { return Actor(this)["ActionButton"]; }

  Value action;

 private:
  // Side by side under the title, and smaller when there are many.
  static void AddSlot(const Actor& strip, const Value& name, size_t index, size_t count) {
    constexpr double kBelowTop = 5;
    const Actor slot = CreateInstance(name);
    const double step = std::min<double>(slot.width, strip.width / count);
    slot.extraScale = Point{1, 1} * (step / slot.width);
    slot.alignmentOffset = {(index - (count - 1) / 2.0) * step, kBelowTop - strip.height / 2};
    strip.AddChild(slot);
  }
};

class TodoFeedPanelObject : public ActorObject {
 public:
  void SetRows(std::vector<Value> rows) {
    auto& area = static_cast<ScrollableAreaObject&>(Actor(this)["ScrollableArea"].object());
    area.RemoveRows();
    for (const Value& values : rows) {
      const Ref<ActorObject> row = BuildActor("TodoFeedRow");
      static_cast<TodoFeedRowObject&>(*row).SetValues(values);
      area.AddRow(*row, 0);
    }
    attracting_ =
        rows.empty() ? Actor() : static_cast<TodoFeedRowObject&>(*area.Content().Children()[0]).Button()["tapImage"];
    if (attracting_) attracting_.AddScript("TodoAttract");
  }

  bool OnClickWithin(ActorObject& button) override {
    auto* const row = dynamic_cast<TodoFeedRowObject*>(button.parent);
    if (!row) return false;
    if (attracting_) {
      attracting_.KillTaggedScripts("TodoAttract");
      attracting_.AddScript("TodoAttractStop");
    }
    const Actor control = row->action.IsText() ? Actor(Screen()).FindChild(row->action) : Actor();
    if (control) control.Call("Click");
    else LogLine("The to-do feed found nothing to press for " + Literal(row->action) + ".");
    return true;
  }

 private:
  Actor attracting_;
};

const ActorClass rowClass("TodoFeedRow", &ActorObject::kClass, NewActor<TodoFeedRowObject>, {},
                          {MethodRow<&TodoFeedRowObject::SetValues>("SetValues")});
const ActorClass panelClass("TodoFeedPanel", &ActorObject::kClass, NewActor<TodoFeedPanelObject>, {},
                            {MethodRow<&TodoFeedPanelObject::SetRows>("SetRows")});

}  // namespace

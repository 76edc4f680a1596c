// A button that follows the pointer while it is held.

#include "Host/Widgets/ButtonObject.h"

namespace {

class DraggableObject : public ButtonObject {
 public:
  bool autoPosition = true;              // false: it only tells of the pointer through its clicks
  bool clickPointIsAnchorPoint = false;  // its middle jumps under the pointer, wherever it was taken

  bool OnPointer(const PointerEvent& event) override {
    if (!ButtonObject::OnPointer(event)) return false;
    if (event.kind == PointerEvent::Down) grip_ = clickPointIsAnchorPoint ? Size() * 0.5 : ToLocal(event.position);
    if (autoPosition && IsHeld()) SetPosition(Position() + ToParent()(ToLocal(event.position)) - ToParent()(grip_));
    return true;
  }

  // It is never the area around it that scrolls.
  bool OnDragWithin(Point, Point) override { return true; }

 private:
  Point grip_;
};

using D = DraggableObject;

const ActorClass draggableClass("Draggable", &ButtonObject::kClass, NewActor<DraggableObject>,
                                {FieldRow<&D::autoPosition>("autoPosition"),
                                 FieldRow<&D::clickPointIsAnchorPoint>("clickPointIsAnchorPoint")});

}  // namespace

/*
 * Works out places for the children that Row() lets through: RowSize() adds up their extents, and
 * LayOut() walks from the start of that row and sets each position. Both go through the same
 * Row(), so a child that takes no room also gets no place. The box lays itself out when built and
 * when a child is added; after a change of size, visibility or margin, LayOut has to be called
 * again.
 */
#include "Host/Widgets/LayoutBoxObject.h"

#include <algorithm>

namespace {

using B = LayoutBoxObject;

}  // namespace

const ActorClass LayoutBoxObject::kClass("LayoutBox", &ActorObject::kClass, NewActor<LayoutBoxObject>,
                                         {FieldRow<&B::margin>("margin"), FieldRow<&B::isVertical>("isVertical")},
                                         {MethodRow<&B::LayOut>("LayOut")});

// Backgrounds and particle layers take no room.
std::vector<ActorObject*> LayoutBoxObject::Row() const {
  std::vector<ActorObject*> row;
  for (const Ref<ActorObject>& child : Children()) {
    if (child->Visible() && !child->autoFillParent && child->Size() != Point{}) row.push_back(child.get());
  }
  return row;
}

Point LayoutBoxObject::RowSize() const {
  double along = 0, across = 0;
  for (const ActorObject* child : Row()) {
    const Point size = child->Size();
    // The margin goes before every child but the first: 20 and 30 long with a margin of 5 make 55.
    along += (along > 0 ? margin : 0) + (isVertical ? size.y : size.x);
    across = std::max(across, isVertical ? size.x : size.y);
  }
  return isVertical ? Point{across, along} : Point{along, across};
}

Point LayoutBoxObject::Size() const {
  const Point own = ActorObject::Size();
  return own == Point{} ? RowSize() : own;
}

void LayoutBoxObject::LayOut() {
  const Point middle = Size() * 0.5;
  Point next = middle - RowSize() * 0.5;
  for (ActorObject* child : Row()) {
    const Point size = child->Size();
    const Point place = isVertical ? Point{middle.x - size.x / 2, next.y} : Point{next.x, middle.y - size.y / 2};
    child->SetPosition(place + child->AlignmentOffset());
    // Both coordinates advance, but only the one along the row is read.
    next = next + size + Point{margin, margin};
  }
}

// Lines its visible children up in a row or column, in their order, with `margin` points between
// them (they overlap when it is negative). The row stands in the middle of the box; a box without a
// size takes that of the row. A child's `alignmentOffset` moves it from its place.
#pragma once

#include "Host/Actor/ActorObject.h"

class LayoutBoxObject : public ActorObject {
 public:
  static const ActorClass kClass;

  double margin = 0;
  bool isVertical = false;

  void LayOut();

  Point Size() const override;
  void OnBuilt() override { LayOut(); }
  void OnChildAdded() override { LayOut(); }

 private:
  std::vector<ActorObject*> Row() const;
  Point RowSize() const;
};

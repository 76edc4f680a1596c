// A window onto a larger content: its child `scrollableBackground`, which can be dragged and flung.
// What it holds scrolls with it. The content moves only as far as there is more of it to see.
//
// The scripts SlowDownToStop, SpringToPosition and AnimateToScrollPosition move it in their steps.
#pragma once

#include "Host/Actor/ActorObject.h"

class ScrollableAreaObject : public ActorObject {
 public:
  static const ActorClass kClass;

  ScrollableAreaObject() { clipsChildren = true; }

  bool horizontalScrollLocked = false;
  bool verticalScrollLocked = false;
  double slowFraction = 0.95;    // of its speed that a fling keeps with each tick
  double stoppingVelocity = 1;   // points per tick
  bool useSpring = false;        // it can be pulled a little too far, and springs back
  double springFraction = 0.25;  // of the way back with each tick

  // Where the content's corner lies: the further down one looks, the smaller is y.
  Point ScrollPosition() { return Content().Position(); }
  void SetScrollPosition(Point position);
  void ScrollByAmount(double dx, double dy);
  void RemoveCurrentVelocity() { trail_.clear(); }
  bool IsPaused() const { return isHeld_; }  // while the player holds the content

  ActorObject& Content();
  Point ContentSize();
  // Adds an actor below the last one, or beside it when only that way is open.
  void AddRow(ActorObject& row, double gap);
  void RemoveRows();

  // Of rows with a child `checkBox`, which a click turns over: the places of the ticked ones,
  // counted from 1.
  Value CheckedRows();
  void CheckAllRows(bool checked);
  bool OnClickWithin(ActorObject& button) override;

  bool OnPointer(const PointerEvent& event) override;
  bool OnDragWithin(Point from, Point to) override;

 private:
  Point Nearest(Point position);  // the position that it may come to rest at
  Point OpenWays(Point movement) const;
  void StopMoving();
  void Drag(Point to);
  Point Velocity() const;  // points per tick
  void Release();

  struct Step {
    double time;
    Point at;  // in the area's own frame
  };

  bool isHeld_ = false;
  Point heldAt_;
  Point grip_;               // from the pointer to the content's corner
  std::vector<Step> trail_;  // of the pointer, for the last moments
};

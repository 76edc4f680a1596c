/*
 * Scrolls by moving one child, the content, whose position is the scroll position and runs from 0
 * down to minus the hidden part. A press only stops what still moves; OnDragWithin() takes hold
 * once the pointer has gone far enough, and Drag() then follows it and notes its trail. Release()
 * reads the speed from that trail and starts a script that springs back or slows down. Rows are
 * plain children of the content, placed one after the other by AddRow().
 */
#include "Host/Widgets/ScrollableAreaObject.h"

#include <algorithm>

#include "Host/Actor/Actor.h"

namespace {

using S = ScrollableAreaObject;

constexpr double kDragBegins = 8;   // points: less is still a click
constexpr double kWheelStep = 40;   // points for a notch
constexpr double kFlingTime = 100;  // milliseconds: who rests for longer before letting go flings nothing

// Takes its bounds in either order, since std::clamp needs the lower one first.
double Between(double value, double a, double b) { return std::clamp(value, std::min(a, b), std::max(a, b)); }

}  // namespace

// A script that sets `scrollPosition` is held to the ends by SetScrollPosition(). `IsPaused` can
// only be read.
const ActorClass ScrollableAreaObject::kClass(
    "ScrollableArea", &ActorObject::kClass, NewActor<ScrollableAreaObject>,
    {
        AccessRow<&S::Size, &S::SetSize>("DisplayDimensions"),
        FieldRow<&S::horizontalScrollLocked>("horizontalScrollLocked"),
        FieldRow<&S::verticalScrollLocked>("verticalScrollLocked"),
        FieldRow<&S::slowFraction>("SlowFraction"),
        FieldRow<&S::stoppingVelocity>("stoppingVelocity"),
        FieldRow<&S::useSpring>("useSpring"),
        FieldRow<&S::springFraction>("springFraction"),
        AccessRow<&S::ScrollPosition, &S::SetScrollPosition>("scrollPosition"),
        AccessRow<&S::IsPaused>("IsPaused"),
    },
    {MethodRow<&S::ScrollByAmount>("ScrollByAmount"), MethodRow<&S::RemoveCurrentVelocity>("RemoveCurrentVelocity")});

// Made when first asked for, so the other methods can count on it even if the template has none.
ActorObject& ScrollableAreaObject::Content() {
  static const Value name = "scrollableBackground";
  if (!FindDirectChild(name)) Set(name, Table{{"class", "Actor"}});
  return *FindDirectChild(name);
}

// As far as its own size and what it holds reach.
Point ScrollableAreaObject::ContentSize() {
  // Starts from the content's own size, so children can only enlarge it. A child at y = 80 that is
  // 30 high makes it at least 110 high; a hidden one adds nothing.
  ActorObject& content = Content();
  Point size = content.Size();
  for (const Ref<ActorObject>& child : content.Children()) {
    if (!child->Visible()) continue;
    const Point corner = child->Position() + child->Size();
    size = {std::max(size.x, corner.x), std::max(size.y, corner.y)};
  }
  return size;
}

Point ScrollableAreaObject::Nearest(Point position) {
  // Content 300 high in an area 100 high hides 200, so y stays from -200 to 0. Content smaller
  // than the area hides nothing and stays at 0; without the max, the lower bound of the clamp
  // would lie above the upper one.
  const Point hidden = ContentSize() - Size();
  return {std::clamp(position.x, -std::max(hidden.x, 0.0), 0.0), std::clamp(position.y, -std::max(hidden.y, 0.0), 0.0)};
}

// Movement along a locked way becomes 0.
Point ScrollableAreaObject::OpenWays(Point movement) const {
  return {horizontalScrollLocked ? 0 : movement.x, verticalScrollLocked ? 0 : movement.y};
}

void ScrollableAreaObject::SetScrollPosition(Point position) { Content().SetPosition(Nearest(position)); }

// Content that was pulled beyond its end comes back step by step, but goes no farther out.
void ScrollableAreaObject::ScrollByAmount(double dx, double dy) {
  const Point from = ScrollPosition(), wanted = from + OpenWays({dx, dy}), rest = Nearest(wanted);
  // The result lies between where it was and where it may rest. Content pulled out to y = 10 goes
  // to 7 with a step of -3, but stays at 10 with a step of 5. From -195, with an end at -200, a
  // step of -10 stops at -200.
  Content().SetPosition({Between(wanted.x, from.x, rest.x), Between(wanted.y, from.y, rest.y)});
}

void ScrollableAreaObject::RemoveRows() {
  Content().DestroyAllChildren();
  SetScrollPosition({});
}

void ScrollableAreaObject::AddRow(ActorObject& row, double gap) {
  // Both are read before the row is added, or it would count itself. The first row goes to 0
  // without a gap; one after content that ends at 50 goes to 55 with a gap of 5.
  const Point end = ContentSize();
  const bool isFirst = Content().Children().empty();
  Content().AddChild(&row);
  row.SetPosition(verticalScrollLocked ? Point{isFirst ? 0 : end.x + gap, 0} : Point{0, isFirst ? 0 : end.y + gap});
}

// Moving

void ScrollableAreaObject::StopMoving() {
  // Goes through a copy, so that the loop holds even if killing a script changes the list.
  for (const Ref<ScriptObject>& script : std::vector(scripts)) {
    if (script->HasTag("SlowDownToStop") || script->HasTag("SpringToPosition")) script->Kill();
  }
}

bool ScrollableAreaObject::OnPointer(const PointerEvent& event) {
  switch (event.kind) {
    case PointerEvent::Down:
      // True claims the press, but the content isn't held yet: until OnDragWithin() says so, moves
      // are left to others.
      if (!active || !CollidesWithGlobalPoint(event.position)) return false;
      StopMoving();
      trail_.clear();
      return true;
    case PointerEvent::Move:
      if (isHeld_) Drag(ToLocal(event.position));
      return isHeld_;
    case PointerEvent::Up:
    case PointerEvent::Cancel:
      Release();
      return true;
    case PointerEvent::Wheel:
      if (!active || !CollidesWithGlobalPoint(event.position)) return false;
      StopMoving();
      // Goes through SetScrollPosition(), so the wheel can't pull the content beyond its end, even
      // with a spring.
      SetScrollPosition(ScrollPosition() + OpenWays(event.wheel * kWheelStep));
      return true;
    case PointerEvent::Leave:
      return false;
  }
  return false;
}

bool ScrollableAreaObject::OnDragWithin(Point from, Point to) {
  // Measured in the area's own frame and along open ways only: a way of 6 and 6 is about 8.5 and
  // takes hold, but with one of them locked it is 6 and does not.
  const Point way = OpenWays(ToLocal(to) - ToLocal(from));
  if (!active || std::hypot(way.x, way.y) < kDragBegins) return false;
  StopMoving();
  isHeld_ = true;
  // The grip is taken from where the pointer went down, so the content also makes up for the
  // points before the drag began.
  heldAt_ = ToLocal(from);
  grip_ = ScrollPosition() - heldAt_;
  trail_.clear();
  return true;
}

void ScrollableAreaObject::Drag(Point to) {
  // Reckoned from the grip and not from the last step, so the halving below doesn't add up from
  // move to move. With the end at 0, a wanted 40 is shown at 20. A locked way keeps its position.
  const Point wanted = ScrollPosition() + OpenWays(to + grip_ - ScrollPosition()), rest = Nearest(wanted);
  // Beyond its end the content follows the finger by half.
  Content().SetPosition(useSpring ? rest + (wanted - rest) * 0.5 : rest);
  heldAt_ = to;
  trail_.push_back({Clock::Milliseconds(), to});
}

// The way since the oldest step within the fling time, turned into points for one tick: 30 points
// in three ticks give 10. An empty trail, as after RemoveCurrentVelocity(), gives none.
Point ScrollableAreaObject::Velocity() const {
  const double now = Clock::Milliseconds();
  const auto first =
      std::find_if(trail_.begin(), trail_.end(), [&](const Step& step) { return now - step.time <= kFlingTime; });
  if (first == trail_.end()) return {};
  // With few frames a second, all of these moments may lie in one.
  const Step& from = first->time == trail_.back().time && first != trail_.begin() ? first[-1] : *first;
  // Time counts as one tick at least, which avoids a division by zero and keeps a very short move
  // from giving a huge speed.
  return OpenWays(heldAt_ - from.at) * (TICK_INTERVAL / std::max<double>(now - from.time, TICK_INTERVAL));
}

void ScrollableAreaObject::Release() {
  isHeld_ = false;
  const Point velocity = Velocity(), rest = Nearest(ScrollPosition());
  const auto move = [this](const char* script, std::vector<Value> parameters) {
    ScriptObject::Start(*this, {.script = script, .parameters = std::move(parameters), .withNextTick = true});
  };
  // Beyond its end the content has to come back however slow it is, so this goes before the test
  // of the speed, which is handed on to the spring.
  if (ScrollPosition() != rest) {
    move("SpringToPosition", {this, rest, springFraction, velocity.x, velocity.y, slowFraction});
  } else if (std::hypot(velocity.x, velocity.y) > stoppingVelocity) {
    move("SlowDownToStop", {this, velocity.x, velocity.y, stoppingVelocity, slowFraction});
  }
}

Value ScrollableAreaObject::CheckedRows() {
  const Value checked = new Record;
  const std::vector<Ref<ActorObject>>& rows = Content().Children();
  for (size_t i = 0; i < rows.size(); ++i) {
    // Hidden rows count too: ticks in the second and fourth row give 2 and 4.
    if (Actor(rows[i])["checkBox"].Call("GetChecked")) checked.AsRecord().Append(i + 1);
  }
  return checked;
}

void ScrollableAreaObject::CheckAllRows(bool checked) {
  for (const Ref<ActorObject>& row : Content().Children()) Actor(row)["checkBox"].Call("SetChecked", {checked});
}

bool ScrollableAreaObject::OnClickWithin(ActorObject& button) {
  // A button that can't be checked is left to its own click.
  if (!button.HasMethod("SetChecked")) return false;
  button.Call("SetChecked", {!button.Call("GetChecked", {}).first});
  return true;
}

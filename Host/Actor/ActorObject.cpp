/*
 * Implements the actor itself: its place in the tree, layout and transforms, fades, drawing,
 * fields, events and ticks. Parents hold counted references to their children, while a child
 * points back with a plain pointer that AddChild, RemoveChild and the destructor keep in step.
 * Scripts and event handlers can run in the middle of many of these methods and may destroy or
 * move actors, which is why methods hold a reference to the actor at work, loop over copies and
 * look at destroyed_ again afterwards. Destroying is a state, not a deletion: a destroyed actor
 * lives on while something refers to it.
 */
#include "Host/Actor/ActorObject.h"

#include <algorithm>

#include "Host/Actor/Alignment.h"
#include "Host/Actor/Colors.h"
#include "Host/Actor/Template.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Guarded.h"
#include "Host/Core/Log.h"
#include "Host/Core/Table.h"
#include "Host/Graphics/Canvas.h"

namespace {

// These references keep an actor alive; TickAll drops the ones that nothing else holds.
std::vector<Ref<ActorObject>> ticking;

// Maps an event to the name of the method that handles it; DeliverEvent and HandlesEvent look
// there.
Record& EventMap() {
  static Record& map = GlobalRecord("EventMap");
  return map;
}

// A single number scales both axes: 1.5 becomes {1.5, 1.5}.
Value ScaleValue(const Value& scale) { return scale.IsNumber() ? Value(Point{scale.Number(), scale.Number()}) : scale; }

// With all that stands in it.
Value CopyOf(const Value& value) {
  if (!value.IsRecord()) return value;
  const Ref<Record> copy = value.AsRecord().Copy();
  // Copy() leaves nested records shared, so each entry is replaced by a copy of its own.
  for (const Record::Entry& entry : copy->Entries()) copy->Set(entry.key, CopyOf(entry.value));
  return copy.get();
}

// What is neither an anchor's name nor a point is an error now, and not each time that the actor is drawn.
Value CheckedPivot(const Value& point) { return point.IsText() ? point : Value(As<Point>(point)); }

}  // namespace

ActorObject::~ActorObject() {
  // Children that are held elsewhere outlive their parent and must not keep a pointer to it.
  for (const Ref<ActorObject>& child : children_) child->parent = nullptr;
}

// The tree

void ActorObject::AddChild(ActorObject* child) {
  // Taking the child out of its old parent's list could otherwise drop the last reference to it.
  const Ref<ActorObject> kept = child;
  // The walk starts at this actor, so adding an actor to itself is refused as well as adding one
  // of its ancestors. A loop in the tree would make every walk up the parents endless.
  for (const ActorObject* above = this; above; above = above->parent) {
    if (above == child && !destroyed_) throw Error(Text() + " can't hold " + child->Text() + ", in which it stands");
  }
  // Observers hear of the move before it happens and may destroy either actor, hence the two
  // checks that follow.
  if (!destroyed_ && !child->destroyed_) child->TellOfNewParent(this);
  if (child->destroyed_) return;
  if (destroyed_) {
    if (!child->parent) child->Destroy();  // or its scripts would go on without a tree
    return;
  }
  // Adding a child again to the parent it already has moves it to the end of the list.
  if (child->parent) std::erase(child->parent->children_, kept);
  child->parent = this;
  children_.push_back(kept);
  OnChildAdded();
}

void ActorObject::TellOfNewParent(ActorObject* newParent) {
  if (observers_.empty() || parent == newParent) return;
  PostEvent("ORVO_ACTOR_PARENT_WILL_CHANGE", Table{{"oldParent", Value(parent)}, {"newParent", Value(newParent)}});
}

void ActorObject::RemoveChild(ActorObject* child) {
  const Ref<ActorObject> kept = child;
  if (child->parent == this) child->TellOfNewParent(nullptr);
  // Looked up only after the event, whose handlers may have changed the list.
  const auto found = std::find(children_.begin(), children_.end(), kept);
  if (found == children_.end()) return;
  child->parent = nullptr;
  children_.erase(found);
}

// Goes through scripts and children twice: first while the actor still counts as alive, then again
// for what was started or added during the first round. Setting destroyed_ between the two makes a
// nested call return at once and AddChild refuse newcomers.
void ActorObject::Destroy() {
  if (destroyed_) return;
  const Ref<ActorObject> self = this;
  KillScripts();
  DestroyAllChildren();
  if (destroyed_) return;  // a script's guard did it
  destroyed_ = true;
  KillScripts();  // those that guards started
  DestroyAllChildren();
  // Cleared before the actor leaves its parent, so that RemoveChild posts no event about a new
  // parent.
  observers_.clear();
  if (parent) parent->RemoveChild(this);
  OnDestroyed();
  fields_ = nullptr;  // they may hold the actor itself, or others that hold it
}

void ActorObject::KillScripts() {
  // Loops over a copy, because a script that is killed may change the list.
  for (const Ref<ScriptObject>& script : std::vector(scripts)) script->Kill();
}

void ActorObject::DestroyAllChildren() {
  for (const Ref<ActorObject>& child : std::vector(children_)) child->Destroy();
}

ActorObject* ActorObject::FindDirectChild(const Value& name) const {
  for (const Ref<ActorObject>& child : children_) {
    if (child->name == name) return child.get();
  }
  return nullptr;
}

// Searches level by level: if a view holds a panel and a score, and the panel holds a score too,
// the view's own is found. The starting actor itself is not tested. With onlyVisible a hidden
// child is skipped together with all below it.
ActorObject* ActorObject::FindChild(const Value& name, bool recursive, bool onlyVisible) {
  std::vector<ActorObject*> open{this};
  // Goes by index, since `open` grows during the loop and may move in memory.
  for (size_t i = 0; i < open.size(); ++i) {
    for (const Ref<ActorObject>& child : open[i]->children_) {
      if (onlyVisible && !child->visible_) continue;
      if (child->name == name) return child.get();
      if (recursive && !child->children_.empty()) open.push_back(child.get());
    }
  }
  return nullptr;
}

// Unlike FindChild this tests the actor itself and goes depth first, so a deep match in an early
// child comes before a shallow one in a later child.
ActorObject* ActorObject::FindTagged(const Value& wanted, bool limitToVisible) {
  if (limitToVisible && !visible_) return nullptr;
  if (tag == wanted) return this;
  for (const Ref<ActorObject>& child : children_) {
    if (ActorObject* found = child->FindTagged(wanted, limitToVisible)) return found;
  }
  return nullptr;
}

ActorObject* ActorObject::Screen() {
  for (ActorObject* actor = this; actor; actor = actor->parent) {
    if (actor->IsScreen()) return actor;
  }
  return nullptr;
}

// Stops just below the screen; without a screen it is the topmost actor.
ActorObject* ActorObject::TreeRoot() {
  ActorObject* root = this;
  while (root->parent && !root->parent->IsScreen()) root = root->parent;
  return root;
}

// Place and shape

Point ActorObject::LaidOutPosition() const {
  // Without a parent there is nothing to align to, and the offset alone is the position.
  if (!parent) return alignmentOffset_;
  const Point own = alignment_.IsNone() ? Point{} : AlignmentFraction(alignment_);
  const Point there = alignTo_.IsNone() ? own : AlignmentFraction(alignTo_);
  // Puts the actor's own anchor onto the parent's. With a parent of 800 x 600, a size of 200 x
  // 100, both fractions {0.5, 0.5} and an offset of {0, 20}, the result is {400 - 100, 300 - 50 +
  // 20} = {300, 270}.
  return parent->Size() * there + alignmentOffset_ - Size() * own;
}

Point ActorObject::Position() const { return laidOut_ ? LaidOutPosition() : static_cast<Point>(position_); }

// Ends the layout by alignment. Whichever is set last, position or alignment, decides.
void ActorObject::SetPosition(Point position) {
  laidOut_ = false;
  position_ = position;
}

void ActorObject::SlideTo(Point position, double milliseconds) {
  // A laid-out actor has no current value in position_, so its present place is written there as
  // the start of the slide.
  SetPosition(Position());
  position_.GoTo(position, milliseconds);
}

Point ActorObject::GlobalPosition() const { return parent ? parent->ToScreen()(Position()) : Position(); }

// A position is in the parent's frame, so it is the parent that converts it.
void ActorObject::SetGlobalPosition(Point position) { SetPosition(parent ? parent->ToLocal(position) : position); }

void ActorObject::SetAlignment(Value alignment) {
  // Any real alignment turns the layout on. Taking it away has to fix the place before alignment_
  // changes, since Position() still reads the old one.
  if (alignment != NoAlignment) laidOut_ = true;
  else if (parent) SetPosition(Position());  // it stays where it is
  alignment_ = std::move(alignment);
}

void ActorObject::SetAlignTo(Value alignTo) {
  alignTo_ = std::move(alignTo);
  laidOut_ = true;
}

void ActorObject::SetAlignmentOffset(Point offset) {
  alignmentOffset_ = offset;
  laidOut_ = true;
}

// While the actor fills its parent, size_ is kept but has no effect.
Point ActorObject::Size() const { return autoFillParent && parent ? parent->Size() : size_; }

void ActorObject::SetSize(Point size) {
  const Point old = Size();
  size_ = size;
  SizeChanged(old);
}

// Takes the size from before the change and compares it with Size(), so a change of size_ that is
// hidden by autoFillParent tells nobody.
void ActorObject::SizeChanged(Point oldSize) {
  if (Size() == oldSize) return;
  if (!observers_.empty()) PostEvent("ORVO_ACTOR_RESIZED", {});
  // Goes by index and holds each child, as handlers of the event may change the list.
  for (size_t i = 0; i < children_.size(); ++i) {
    const Ref<ActorObject> child = children_[i];
    // A child that fills its parent had the parent's old size, so the same value is right for it.
    if (child->autoFillParent) child->SizeChanged(oldSize);
  }
}

void ActorObject::SetExtraScale(Value scale) { extraScale_ = As<Point>(ScaleValue(scale)); }

// A named anchor follows the size: fraction {0.5, 0.5} of 200 x 100 is {100, 50}. A point is taken
// as it stands and stays put when the actor is resized.
Point ActorObject::PivotOf(const Value& point) const {
  return point.IsText() ? Size() * AlignmentFraction(point) : As<Point>(point);
}

void ActorObject::SetScalingPoint(Value point) { scalingPoint_ = CheckedPivot(point); }

void ActorObject::SetRotationPoint(Value point) { rotationPoint_ = CheckedPivot(point); }

// The rightmost factor acts first: a point is scaled about its pivot, then rotated about its own,
// then moved. With scale 2 about {100, 50}, the corner {0, 0} goes to {-100, -50}, while the pivot
// stays where it is.
Transform ActorObject::ToParent() const {
  Transform transform = Transform::Move(Position());
  if (const double degrees = rotation_; degrees != 0) {
    const Point pivot = PivotOf(rotationPoint_);
    transform = transform * Transform::Move(pivot) * Transform::Rotate(degrees) * Transform::Move(pivot * -1);
  }
  if (const Point scale = extraScale_; scale != Point{1, 1}) {
    const Point pivot = PivotOf(scalingPoint_);
    transform = transform * Transform::Move(pivot) * Transform::Scale(scale) * Transform::Move(pivot * -1);
  }
  return transform;
}

Transform ActorObject::ToScreen() const { return parent ? parent->ToScreen() * ToParent() : ToParent(); }

Point ActorObject::GlobalPoint(const Value& alignment) const {
  return ToScreen()(Size() * AlignmentFraction(alignment));
}

void ActorObject::SetGlobalPoint(const Value& alignment, Point point) {
  const Point here = GlobalPoint(alignment);
  const Transform toLocal = parent ? parent->ToScreen().Inverse() : Transform();
  // Both points are taken into the parent's frame, where positions are measured, and the actor
  // moves by their difference. Its own scale and rotation don't change and need no correction.
  SetPosition(Position() + toLocal(point) - toLocal(here));
}

Rect ActorObject::GlobalRect() const {
  const Transform toScreen = ToScreen();
  const Point size = Size();
  // All four corners are needed, since rotation can make any of them the outermost: 100 x 40
  // turned by 90 degrees covers 40 x 100.
  const Point a = toScreen({0, 0}), b = toScreen({size.x, 0}), c = toScreen({0, size.y}), d = toScreen(size);
  const auto [left, right] = std::minmax({a.x, b.x, c.x, d.x});
  const auto [top, bottom] = std::minmax({a.y, b.y, c.y, d.y});
  return {{left, top}, {right - left, bottom - top}};
}

bool ActorObject::CollidesWithGlobalPoint(Point global) const {
  const Point local = ToLocal(global), size = Size();
  if (!Rect{{}, size}.Contains(local)) return false;
  const Transform toScreen = ToScreen();  // for an actor that is scaled to nothing, all points are its origin
  // A zero determinant means that the actor is squashed to a line or a point and can't be hit.
  if (toScreen.a * toScreen.d == toScreen.b * toScreen.c) return false;
  if (!isNonrectangular || !imageInfo_) return true;
  // The point goes into the picture's frame, flips included, and is then divided by the size to
  // give a fraction of the picture.
  return IsOpaqueAt(*imageInfo_, frame, Mirror()(local) * Point{1 / size.x, 1 / size.y});
}

// Look

void ActorObject::SetVisible(bool visible) {
  // A running fade is left alone, unless the actor was hidden during it and the fade wasn't to
  // destroy it. Otherwise showing the actor puts the fade back to full.
  const bool endsFade = !fade_.IsMoving() || (!visible_ && !destroysAfterFade_);
  if (visible && endsFade) fade_ = 1;
  visible_ = visible;
}

void ActorObject::SetAlpha(double alpha) {
  // Without a running fade, what an earlier one left behind must not weaken the new alpha.
  if (!fade_.IsMoving()) fade_ = 1;
  alpha_ = alpha;
}

bool ActorObject::IsGloballyVisible() const {
  for (const ActorObject* actor = this; actor; actor = actor->parent) {
    if (!actor->visible_) return false;
  }
  return !destroyed_;
}

void ActorObject::FadeIn(double milliseconds, bool withChildren) {
  // Starts from 0 unless a visible actor is in the middle of a fade; then it turns round from the
  // value reached.
  const bool fromNothing = !visible_ || !fade_.IsMoving();
  visible_ = true;
  if (fromNothing) fade_ = 0;
  fade_.GoTo(1, milliseconds);
  fadeCoversChildren_ = withChildren;
  destroysAfterFade_ = false;
  // Makes the timer of an earlier FadeOut out of date, as its tag no longer matches.
  ++fades_;
}

void ActorObject::StopFade() {
  fade_.Stop();
  destroysAfterFade_ = false;
  ++fades_;
}

void ActorObject::FadeOut(double milliseconds, bool destroyAtEnd, bool withChildren) {
  fade_.GoTo(0, milliseconds);
  fadeCoversChildren_ = withChildren;
  destroysAfterFade_ = destroyAtEnd;
  if (milliseconds <= 0) return FadeEnded();
  // The count serves as the timer's tag, so only the latest fade can be ended by it.
  Clock::SetTimer(FromMilliseconds(milliseconds), this, ++fades_);
}

void ActorObject::OnTimer(uint32_t tag) {
  // SetVisible can put the fade back to 1 without raising the count; the target then tells that
  // there is nothing left to end.
  if (tag == fades_ && !destroyed_ && (destroysAfterFade_ || fade_.Target() == 0)) FadeEnded();
}

void ActorObject::FadeEnded() {
  if (destroysAfterFade_) return Destroy();
  visible_ = false;
  // The actor is hidden by visible_ now, and the fade returns to 1 so that it shows in full next
  // time.
  fade_ = 1;
}

void ActorObject::SetImage(Value name) {
  // Measured before anything changes, so that SizeChanged at the end sees the picture's size and
  // the limit as one step.
  const Point old = Size();
  image_ = std::move(name);
  imageInfo_ = image_.IsText() && !image_.View().empty() ? &FindImage(image_.View()) : nullptr;
  if (imageInfo_ && resizeOnSetImage) size_ = imageInfo_->size;
  if (imageInfo_) ShrinkToMaxDimensions();
  SizeChanged(old);
}

void ActorObject::SetMaxDimensions(Point size) {
  maxDimensions_ = size;
  ShrinkToMaxDimensions();
}

void ActorObject::ShrinkToMaxDimensions() {
  // A limit of 0 or less on either axis means no limit, and an empty size would lead to division
  // by zero.
  if (maxDimensions_.x <= 0 || maxDimensions_.y <= 0 || size_.x <= 0 || size_.y <= 0) return;
  // One factor for both axes keeps the proportions, and 1.0 keeps it from enlarging: 400 x 200
  // within 100 x 100 gives min(1, 0.25, 0.5) = 0.25, so 100 x 50.
  size_ = size_ * std::min({1.0, maxDimensions_.x / size_.x, maxDimensions_.y / size_.y});
}

void ActorObject::SetColor(Value color) {
  // Converted first, as the next line moves the value away.
  color_ = ToColor(color);
  colorValue_ = std::move(color);
}

int ActorObject::ImageFrameCount() const { return imageInfo_ ? imageInfo_->frames : 0; }

void ActorObject::FitImageToWidth(double width) {
  // Height follows width: 200 x 100 fitted to 50 becomes 50 x 25.
  if (const Point size = Size(); size.x > 0) SetSize(size * (width / size.x));
}

void ActorObject::DrawSelf(Canvas& canvas, const Transform& toScreen, const Paint& paint) {
  const Point size = Size();
  if (!imageInfo_) {
    // A colour without a picture is a plain area; the empty picture name shows nothing.
    if (image_.IsNone() && !colorValue_.IsNone()) canvas.FillRect({{}, size}, toScreen, paint);
    return;
  }
  // A frame out of range shows the nearest one: of 4 frames, 7 shows the last and -1 the first.
  canvas.DrawImage(*imageInfo_, std::clamp(frame, 0, imageInfo_->frames - 1), size, toScreen * Mirror(), paint);
}

// From the actor's frame to its picture's, and back.
Transform ActorObject::Mirror() const {
  // A flipped axis gets scale 1 - 2 = -1 and a shift by the full size, so in a width of 200, x =
  // 30 becomes 170. Doing it twice gives 30 again, which is why one transform serves both
  // directions.
  const Point flipped = {double(imageFlipX), double(imageFlipY)};
  return Transform::Move(Size() * flipped) * Transform::Scale(Point{1, 1} - flipped * 2);
}

bool ActorObject::OnPointer(const PointerEvent& event) {
  return rolloverable && event.kind != PointerEvent::Wheel && CollidesWithGlobalPoint(event.position);
}

// Fields and methods

Value ActorObject::FreeField(const Value& key) const {
  Value value = fields_ ? fields_->Get(key) : Value();
  // Only none falls back to the template; a false of the actor's own stops here and hides the
  // template's value.
  if (value.IsNone() && templateFields) value = templateFields->Get(key);
  return value;
}

void ActorObject::SetFreeField(const Value& key, const Value& value) {
  if (!fields_) fields_ = new Record;
  // What the template gave can't be taken away, only covered: by false, which reads as absent.
  const bool covers = value.IsNone() && templateFields && !templateFields->Get(key).IsNone();
  fields_->Set(key, covers ? Value(false) : value);
  if (key == "Tick") NeedTicks();
}

Value ActorObject::Get(const Value& key) {
  // Host properties come before free fields, and those before children, so a child that shares its
  // name with a field is not reached this way.
  if (const Property* property = actorClass->FindProperty(key)) return property->get(*this);
  if (Value value = FreeField(key); !value.IsNone()) {
    // Whoever gets a list may change it, and the template's own serves all its actors.
    const bool isShared = value.IsRecord() && templateFields && templateFields->Get(key) == value;
    // The first read replaces the template's list by a copy in the actor's own fields; later reads
    // find that copy.
    if (isShared) SetFreeField(key, value = CopyOf(value));
    return value;
  }
  if (ActorObject* child = FindDirectChild(key)) return child;
  return {};
}

// Records go to ApplyProperty, and a name without a host property becomes a free field. Setting
// none destroys the direct child of that name if there is one.
void ActorObject::Set(const Value& key, const Value& value) {
  if (value.IsRecord()) return ApplyProperty(*this, key, value);
  if (const Property* property = actorClass->FindSettable(key)) return property->set(*this, value);
  ActorObject* const child = value.IsNone() ? FindDirectChild(key) : nullptr;
  if (child) child->Destroy();
  else SetFreeField(key, value);
}

bool ActorObject::HasMethod(const Value& method) const {
  return FreeField(method).IsFunction() || actorClass->FindMethod(method);
}

Results ActorObject::Call(const Value& method, std::vector<Value> arguments) {
  // The method may destroy the actor or drop the last reference to it while it runs.
  const Ref<ActorObject> self = this;
  if (destroyed_) return {};
  // A function among the fields goes before a host method of the same name. It gets the actor as
  // first argument, while host methods get it separately.
  if (const Value own = FreeField(method); own.IsFunction()) {
    arguments.insert(arguments.begin(), this);
    return own.AsFunction().Call(arguments);
  }
  if (const Method* host = actorClass->FindMethod(method)) return host->call(*this, arguments);
  throw Error(Text() + " has no method " + Literal(method));
}

std::string ActorObject::Text() const {
  return std::string(actorClass->name) + " '" + (name.IsText() ? name.String() : "") + "'" +
         (destroyed_ ? " (destroyed)" : "");
}

// Events

ActorObject::Observer ActorObject::RowFor(const Value& event, ActorObject& observer) const {
  // An actor that observes itself is entered as null. Adding and removing both build their rows
  // here, so the rows compare equal.
  return {event, &observer == this ? nullptr : &observer};
}

void ActorObject::AddObserver(const Value& event, ActorObject& observer) {
  if (EventMap().Get(event).IsNone()) LogFault("Something observes the unknown event " + Literal(event) + ".");
  const Observer row = RowFor(event, observer);
  // The same row is entered once, so an event isn't delivered twice to one observer. An unknown
  // event is logged but still entered.
  if (std::ranges::count(observers_, row) == 0) observers_.push_back(row);
}

void ActorObject::RemoveObserver(const Value& event, ActorObject& observer) {
  std::erase(observers_, RowFor(event, observer));
}

bool ActorObject::PostEvent(const Value& event, const Value& fields,
                            const std::function<bool(ActorObject& observer)>& wasTold) {
  const Ref<ActorObject> kept = this;
  // Handlers may add or remove observers. Working on a copy, one added now hears only later
  // events, and one removed meanwhile is skipped by the check below.
  for (const Observer& row : std::vector(observers_)) {
    if (row.event != event) continue;
    // Destroying the sender clears its list, which doesn't count as removal: the other observers
    // are still told.
    const bool wasRemoved = !destroyed_ && std::ranges::count(observers_, row) == 0;
    if (wasRemoved) continue;
    ActorObject& observer = row.observer ? *row.observer : *this;
    if (wasTold && wasTold(observer)) continue;
    // A true answer uses up the event, and the remaining observers don't hear of it.
    if (observer.DeliverEvent(*this, event, fields)) return true;
  }
  std::erase_if(observers_, [](const Observer& row) { return row.observer && !row.observer->IsAlive(); });
  return false;
}

bool ActorObject::DeliverEvent(ActorObject& sender, const Value& event, const Value& fields) {
  if (destroyed_) return false;
  // Each observer gets a record of its own, so what one handler writes into it doesn't reach the
  // next.
  const Value data = fields.IsRecord() ? Value(fields.AsRecord().Copy().get()) : Value(new Record);
  data.Set("sender", &sender);
  data.Set("receiver", this);
  Value answer;
  Guarded(ToText(event) + " of", this, [&] {
    // A function stored under the event's own name goes before the method that the map gives for
    // it.
    const Value field = FreeField(event), method = EventMap().Get(event);
    if (field.IsFunction()) answer = field.Call({data});
    else if (method.IsText() && HasMethod(method)) answer = Call(method, {data}).first;
  });
  return static_cast<bool>(answer);
}

bool ActorObject::HandlesEvent(const Value& event) const {
  // Counts only functions among the fields; a host method that DeliverEvent would call doesn't
  // make this true.
  return FreeField(event).IsFunction() || FreeField(EventMap().Get(event)).IsFunction();
}

// Scripts and ticks

void ActorObject::SetTemplateScripts(const Value& names, int list) {
  // The old list is emptied before its scripts are killed, so nothing that runs then finds them in
  // it.
  for (const Ref<ScriptObject>& script : std::exchange(templateScripts_[list], {})) script->Kill();
  for (const Value& scriptName : As<std::vector<Value>>(names)) {
    if (scriptName.IsText() && !HasScript(scriptName.String())) {
      LogFault(Text() + " does without the script " + Literal(scriptName) + ", which does not exist.");
      continue;
    }
    templateScripts_[list].push_back(
        ScriptObject::Start(*this, {.script = scriptName, .parameters = {this}, .withNextTick = true}));
  }
}

void ActorObject::NeedTicks() {
  // The static initializer runs once, so TickAll is registered a single time, with the first actor
  // that needs it.
  static const bool asked = (Clock::OnTick(TickAll), true);
  (void)asked;
  if (!ticks_) ticking.push_back(this);
  ticks_ = true;
}

void ActorObject::TickAll() {
  // A count of 1 means that only this list still holds the actor.
  std::erase_if(ticking, [](const Ref<ActorObject>& actor) { return actor->destroyed_ || actor->references == 1; });
  // Actors that join during the pass wait for the next one. Nothing is erased meanwhile, so the
  // indices stay valid.
  const size_t count = ticking.size();
  for (size_t i = 0; i < count; ++i) {
    const Ref<ActorObject> actor = ticking[i];
    if (!actor->destroyed_) actor->TickOnce();
  }
}

// While gameplay is paused, only dialogs and what asks for it go on.
static bool StandsStill(const ActorObject& actor) {
  if (!Clock::IsDefaultGroupPaused()) return false;
  // One ancestor is enough, so all that stands in a dialog goes on with it.
  for (const ActorObject* above = &actor; above; above = above->parent) {
    if (above->ignoreGamePause || above->IsDialog()) return false;
  }
  return true;
}

void ActorObject::TickOnce() {
  static const Value tick = "Tick";
  if (StandsStill(*this)) return;
  Guarded("The Tick of", this, [this] {
    OnTick();
    // Looked up after OnTick, which may have changed the field. If it destroyed the actor, Call
    // does nothing.
    if (FreeField(tick).IsFunction()) Call(tick, {});
  });
}

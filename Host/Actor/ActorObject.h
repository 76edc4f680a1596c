// A node of the screen tree: the host's side of an actor. Scripts hold it through an `Actor`
// (Host/Actor/Actor.h), whose members stand for the getters and setters here.
//
// A place is either laid out (the actor's anchor lies on a point of its parent, moved by an offset) or
// free. Both are worked out when they are read, so assigning any of them takes effect at once.
#pragma once

#include <functional>
#include <vector>

#include "Host/Actor/ActorClass.h"
#include "Host/Actor/Angle.h"
#include "Host/Actor/PointerEvent.h"
#include "Host/Actor/Ramp.h"
#include "Host/Core/HostObject.h"
#include "Host/Graphics/Paint.h"
#include "Host/Script/ScriptObject.h"

class Canvas;
struct ImageInfo;

constexpr int kDialogLayer = 1000;  // among the layers of the screen: the top bar lies above

class ActorObject : public ScriptOwner {
 public:
  static const ActorClass kClass;

  ActorObject() = default;
  ~ActorObject() override;

  // The tree.
  const ActorClass* actorClass = &kClass;
  Value name;
  Value tag;
  ActorObject* parent = nullptr;
  const std::vector<Ref<ActorObject>>& Children() const { return children_; }
  void AddChild(ActorObject* child);
  void RemoveChild(ActorObject* child);  // keeps it alive
  void Destroy();                        // with its children and scripts; safe inside its own handlers
  void DestroyAllChildren();
  ActorObject* FindDirectChild(const Value& name) const;
  ActorObject* FindChild(const Value& name, bool recursive, bool onlyVisible = false);  // breadth first
  ActorObject* FindTagged(const Value& tag, bool limitToVisible);                       // itself or the first one below
  ActorObject* Screen();    // the screen that it is on, or null
  ActorObject* TreeRoot();  // the topmost actor below the screen or dialog

  // Place and shape. The position is the top left corner in the parent's frame.
  Point Position() const;
  void SetPosition(Point position);
  void SlideTo(Point position, double milliseconds);
  bool IsSliding() const { return position_.IsMoving(); }
  double X() const { return Position().x; }
  void SetX(double x) { SetPosition({x, Y()}); }
  double Y() const { return Position().y; }
  void SetY(double y) { SetPosition({X(), y}); }
  Point CenterPoint() const { return Position() + Size() * 0.5; }
  void SetCenterPoint(Point center) { SetPosition(center - Size() * 0.5); }
  Point GlobalPosition() const;
  void SetGlobalPosition(Point position);
  Value Alignment() const { return alignment_; }
  void SetAlignment(Value alignment);
  Value AlignTo() const { return alignTo_; }
  void SetAlignTo(Value alignTo);
  Point AlignmentOffset() const { return alignmentOffset_; }
  void SetAlignmentOffset(Point offset);
  virtual Point Size() const;
  virtual void SetSize(Point size);
  double Width() const { return Size().x; }
  void SetWidth(double width) { SetSize({width, Size().y}); }
  double Height() const { return Size().y; }
  void SetHeight(double height) { SetSize({Size().x, height}); }
  Point ExtraScale() const { return extraScale_; }
  void SetExtraScale(Value scale);  // a number for both axes, or a pair
  void SetScale(Point scale) { extraScale_ = scale; }
  Value ScalingPoint() const { return scalingPoint_; }
  void SetScalingPoint(Value point);  // an anchor's name, or a point in the actor's own frame
  Value RotationPoint() const { return rotationPoint_; }
  void SetRotationPoint(Value point);
  Angle Rotation() const { return {rotation_}; }
  void SetRotation(Angle angle) { rotation_ = angle.degrees; }

  Transform ToParent() const;
  Transform ToScreen() const;
  Point GlobalPoint(const Value& alignment) const;
  Point GlobalCenterPoint() const { return GlobalPoint("Center"); }
  void SetGlobalPoint(const Value& alignment, Point point);
  Rect GlobalRect() const;  // the upright one around it
  Point ToLocal(Point global) const { return ToScreen().Inverse()(global); }
  bool CollidesWithGlobalPoint(Point global) const;

  // Motions start and return. A new one replaces the running one of its kind.
  void ScaleBy(Point amount, double milliseconds) { extraScale_.GoTo(ExtraScale() + amount, milliseconds); }
  void StopScaling() { extraScale_.Stop(); }
  bool IsScaling() const { return extraScale_.IsMoving(); }
  void RotateBy(double degrees, double milliseconds) { rotation_.GoTo(rotation_ + degrees, milliseconds); }
  bool IsRotating() const { return rotation_.IsMoving(); }
  void FadeIn(double milliseconds, bool withChildren);
  void FadeOut(double milliseconds, bool destroyAtEnd, bool withChildren);
  void StopFade();  // it stays as faint as it is, until it is shown or given an alpha
  void RampAlpha(double alpha, double milliseconds) { alpha_.GoTo(alpha, milliseconds); }

  // Look.
  bool Visible() const { return visible_; }
  void SetVisible(bool visible);
  bool IsGloballyVisible() const;
  double Alpha() const { return alpha_; }
  void SetAlpha(double alpha);
  Value Image() const { return image_; }
  void SetImage(Value name);
  Value ColorValue() const { return colorValue_; }
  void SetColor(Value color);
  Color Tint() const { return color_; }
  Point MaxDimensions() const { return maxDimensions_; }
  void SetMaxDimensions(Point size);  // a larger picture is shown smaller, in its proportions
  int ImageFrameCount() const;
  void FitImageToWidth(double width);

  bool active = true;
  bool resizeOnSetImage = true;
  bool autoFillParent = false;
  bool imageFlipX = false;
  bool imageFlipY = false;
  bool isNonrectangular = false;  // it is hit only where its picture shows something
  bool additive = false;
  bool smoothImage = true;
  bool clipsChildren = false;
  bool ignoreGamePause = false;
  bool rolloverable = false;  // takes the pointer, so that nothing below gets it
  Point drawnOffset;          // moves the picture of it and its children, and nothing else
  int frame = 0;
  int zorder = 0;
  std::optional<int> layer;  // without one it is drawn with its parent
  void ClearLayer() { layer.reset(); }

  // Fields that scripts and templates add, and methods that templates define. What is stored may be a template:
  // it builds the child of that name, or changes it, as ApplyProperty tells.
  Value Get(const Value& key) override;
  void Set(const Value& key, const Value& value) override;
  Value FreeField(const Value& key) const;
  void SetFreeField(const Value& key, const Value& value);
  Ref<Record> templateFields;  // what its template gave it, shared with the others of that template
  Results Call(const Value& method, std::vector<Value> arguments);
  bool HasMethod(const Value& method) const;

  // Its scripts.
  void KillScripts();
  // In place of those that an earlier list under the same key started. A template has two such keys.
  void SetTemplateScripts(const Value& names, int list);

  // Events. One is named by an id of `EventMap`, such as ORVO_BUTTONCLICK. Observers register on the actor that sends
  // it, or on the hub (Host/Actor/Events.h). An observer handles it in a field named like the event, which gets the
  // event, or in the method that `EventMap` names for it, which gets the observer and the event; returning true
  // consumes it. The event is a record with `sender`, `receiver` (the observer) and the fields that the event adds.
  void AddObserver(const Value& event, ActorObject& observer);
  void RemoveObserver(const Value& event, ActorObject& observer);
  // Tells each observer of that event once, in the order of registration, until one consumes it. Those that were told
  // before can be left out.
  bool PostEvent(const Value& event, const Value& fields,
                 const std::function<bool(ActorObject& observer)>& wasTold = {});
  // Tells this actor, registered or not. True when it consumed the event.
  bool DeliverEvent(ActorObject& sender, const Value& event, const Value& fields);
  bool HandlesEvent(const Value& event) const;

  std::string Text() const override;
  bool IsAlive() const override { return !destroyed_; }
  void OnTimer(uint32_t tag) override;

  // For the classes built on this one.
  virtual bool IsScreen() const { return false; }
  virtual bool IsDialog() const { return false; }
  virtual void OnPropertySet() {}
  virtual void OnBuilt() {}  // its children exist, its template's OnPostSpawn comes next
  virtual void OnDestroyed() {}
  virtual void OnTick() {}                            // with every tick, for those that ask for it with NeedTicks
  virtual bool OnPointer(const PointerEvent& event);  // true takes the event
  virtual bool OnDragWithin(Point from, Point to) { return false; }  // true takes a drag that began on a child
  virtual bool OnClickWithin(ActorObject& button) { return false; }  // true takes a click that nobody handled
  virtual void OnChildAdded() {}
  virtual void DrawSelf(Canvas& canvas, const Transform& toScreen, const Paint& paint);
  void NeedTicks();

  double FadeFactor() const { return fade_; }
  bool FadeCoversChildren() const { return fadeCoversChildren_; }

 protected:
  void SizeChanged(Point oldSize);

 private:
  struct Observer {
    Value event;
    Ref<ActorObject> observer;  // null for the actor itself, which must not keep itself alive
    bool operator==(const Observer&) const = default;
  };

  static void TickAll();
  void TickOnce();
  Point LaidOutPosition() const;
  Point PivotOf(const Value& point) const;
  Transform Mirror() const;
  void FadeEnded();
  void ShrinkToMaxDimensions();
  void TellOfNewParent(ActorObject* newParent);
  Observer RowFor(const Value& event, ActorObject& observer) const;

  std::vector<Ref<ActorObject>> children_;
  Ref<Record> fields_;
  std::vector<Observer> observers_;
  Ramp<Point> position_{Point{}};
  Ramp<Point> extraScale_{Point{1, 1}};
  Ramp<double> rotation_{0};
  Value scalingPoint_ = "Center";
  Value rotationPoint_ = "Center";
  Ramp<double> alpha_{255};
  Ramp<double> fade_{1};
  Point size_;
  Point maxDimensions_;
  Value image_;
  Value colorValue_;
  Color color_;
  const ImageInfo* imageInfo_ = nullptr;
  Value alignment_;
  Value alignTo_;
  Point alignmentOffset_;
  bool laidOut_ = true;  // until a position is assigned
  bool visible_ = true;
  bool destroyed_ = false;
  bool ticks_ = false;
  bool fadeCoversChildren_ = false;
  bool destroysAfterFade_ = false;
  uint32_t fades_ = 0;
  std::vector<Ref<ScriptObject>> templateScripts_[2];
};

// How scripts and templates' methods hold an actor:
//
//   dialog.visible = true;                       the host's properties are members
//   dialog.position = {-dialog.width, 40};
//   dialog.SlideTo({40, 40}, 250);               and so are its methods
//   view["oldScale"] = 1.5;                      free fields and direct children stand in brackets
//   view["ScoreLabel"].text = "12";
//   dialog.Call("ShowPage", {"loginFailed"});    a template's own methods are called by name
//
// A handle to a destroyed actor reads as an empty actor; what is written to it or asked of it does nothing
// and is logged once; its children, its parent and its screen are as dead as itself. Using a child that was never there
// is an error that names it.
#pragma once

#include <string>

#include "Host/Actor/ActorObject.h"
#include "Host/Actor/Alignment.h"
#include "Host/Actor/Template.h"
#include "Host/Core/Table.h"

class ActorField;

namespace actor_details {

// What a member of Actor shares its place with: the value that holds the actor.
struct Member {
  Member() = delete;
  Member(const Member&) = delete;  // `const auto before = actor.alpha` would go on changing with the actor
  Value self;

  bool IsDestroyed() const { return self.IsObject() && !self.ObjectOrNull()->IsAlive(); }

  // For a destroyed actor an empty one, made for this use alone.
  ActorObject& Object() const;
  ActorObject& ObjectToChange() const;  // the same, but that is logged
};

// Stands for a getter and a setter of ActorObject.
template <class T, auto getter, auto setter>
struct Direct : Member {
  operator T() const { return (Object().*getter)(); }
  const Direct& operator=(T value) const {
    (ObjectToChange().*setter)(std::move(value));
    return *this;
  }
  const Direct& operator=(const Direct& other) const { return *this = static_cast<T>(other); }
};

// Stands for a plain field of ActorObject.
template <class T, auto field>
struct Plain : Member {
  operator T() const { return Object().*field; }
  const Plain& operator=(T value) const {
    ObjectToChange().*field = std::move(value);
    return *this;
  }
  const Plain& operator=(const Plain& other) const { return *this = static_cast<T>(other); }
};

// Points can also be read by their coordinates.
template <auto getter, bool isX>
struct Coordinate : Member {
  operator double() const { return isX ? (Object().*getter)().x : (Object().*getter)().y; }
};
template <auto getter, auto setter>
union PointMember {
  Direct<Point, getter, setter> point;
  Coordinate<getter, true> x;
  Coordinate<getter, false> y;

  PointMember() {}
  ~PointMember() {}
  operator Point() const { return point; }
  const PointMember& operator=(Point value) const {
    point = value;
    return *this;
  }
  const PointMember& operator=(const PointMember& other) const { return *this = static_cast<Point>(other); }
};

// Stands for a property that only some host classes have. It is found by name.
Value ReadNamed(const Member& member, const char* name);
void WriteNamed(const Member& member, const char* name, const Value& value);

template <size_t size>
struct Name {
  constexpr Name(const char (&text)[size]) { std::copy_n(text, size, characters); }
  char characters[size];
};

template <class T, Name name>
struct Named : Member {
  operator T() const { return IsDestroyed() ? T() : As<T>(ReadNamed(*this, name.characters)); }
  const Named& operator=(const Value& value) const {
    WriteNamed(*this, name.characters, value);
    return *this;
  }
  const Named& operator=(const Named& other) const { return *this = Value(ReadNamed(other, name.characters)); }
};

}  // namespace actor_details

class Actor {
 public:
  Actor() {}
  Actor(const Value& value) : self_(value) {}
  Actor(ActorObject* object) : self_(object) {}
  Actor(ActorObject& object) : self_(&object) {}
  template <class T>
  Actor(const Ref<T>& object) : self_(object.get()) {}
  Actor(const Actor& other) : self_(other.self_) {}
  Actor& operator=(const Actor& other) {
    self_ = other.self_;
    return *this;
  }
  ~Actor() { self_.~Value(); }

  operator const Value&() const { return self_; }
  const Value& AsValue() const { return self_; }
  explicit operator bool() const;  // whether it is there and alive
  friend bool operator==(const Actor& a, const Actor& b) { return a.self_ == b.self_; }
  friend bool operator==(const Actor& a, const Value& b) { return a.self_ == b; }

  ActorField operator[](const Value& key) const;

  // The host's side of it; for a destroyed actor an empty one.
  ActorObject& object() const { return member_.Object(); }

  // The tree
  // The shallowest of that name, or none.
  Actor FindChild(const Value& name, bool recursive = true, bool onlyVisible = false) const;
  Actor FindVisibleChild(const Value& name, bool recursive = true) const { return FindChild(name, recursive, true); }
  Actor parent() const;
  Actor screen() const;
  Actor GetTreeRoot() const { return object().TreeRoot(); }
  std::vector<Actor> children() const;  // a copy
  void AddChild(const Actor& child) const;
  void RemoveChild(const Actor& child) const;
  void Destroy() const { Change().Destroy(); }
  void DestroyAllChildren() const { Change().DestroyAllChildren(); }
  void ApplyProperties(const Value& properties) const { ::ApplyProperties(Change(), properties); }

  // Methods of templates and of particular host classes, by name
  Value Call(const Value& method, std::vector<Value> arguments = {}) const {
    return Change().Call(method, std::move(arguments)).first;
  }
  bool HasMethod(const Value& method) const { return object().HasMethod(method); }

  // Place
  Point GetGlobalPoint(const Value& alignment) const { return object().GlobalPoint(alignment); }
  Point GetGlobalCenterPoint() const { return object().GlobalCenterPoint(); }
  void SetGlobalPoint(const Value& alignment, Point point) const { Change().SetGlobalPoint(alignment, point); }
  Rect GlobalRect() const { return object().GlobalRect(); }
  Point GlobalToLocalCoord(Point global) const { return object().ToLocal(global); }
  bool CollidesWithGlobalPoint(Point global) const { return object().CollidesWithGlobalPoint(global); }
  bool IsGloballyVisible() const { return object().IsGloballyVisible(); }
  void FitImageToWidth(double width) const { Change().FitImageToWidth(width); }
  void ClearLayer() const { Change().ClearLayer(); }
  void ClipToSelf() const { Change().clipsChildren = true; }

  // Motions start and return; a new one replaces the running one of its kind
  void SlideTo(Point position, double milliseconds) const { Change().SlideTo(position, milliseconds); }
  bool IsSliding() const { return object().IsSliding(); }
  void FadeIn(double milliseconds, bool withChildren) const { Change().FadeIn(milliseconds, withChildren); }
  void FadeOut(double milliseconds, bool destroyAtEnd, bool withChildren) const {
    Change().FadeOut(milliseconds, destroyAtEnd, withChildren);
  }
  void StopFade() const { Change().StopFade(); }
  void ScaleBy(Point amount, double milliseconds) const { Change().ScaleBy(amount, milliseconds); }
  void StopScaling() const { Change().StopScaling(); }
  bool IsScaling() const { return object().IsScaling(); }
  void RotateBy(Angle angle, double milliseconds) const { Change().RotateBy(angle.degrees, milliseconds); }
  bool IsRotating() const { return object().IsRotating(); }

  // The dialogs on its screen: see Host/Screen/ScreenObject.h
  Actor StartDialog(const Value& templateName, const Value& name = {}, bool pausesGame = false) const;
  void StopDialog(const Value& nameOrDialog) const;
  bool IsDialogDisplaying(const Value& nameOrDialog = {}) const;
  Actor GetTopDialog(const Value& name = {}) const;

  // Scripts
  void AddScript(const Value& script, const Value& tag = {}) const;  // begins with the next tick
  void RunScript(const Value& script, const Value& tag = {}) const;  // begins at once
  bool HasTaggedScript(const Value& tag) const { return GetTaggedScriptCount(tag) > 0; }
  int GetTaggedScriptCount(const Value& tag) const;  // counts the asking script too
  std::vector<Ref<ScriptObject>> GetTaggedScripts(const Value& tag) const;
  void KillTaggedScripts(const Value& tag) const;
  void KillAllScripts() const;

  // Events
  void AddObserver(const Value& event) const { AddObserver(event, *this); }  // it observes itself
  void AddObserver(const Value& event, const Actor& observer) const { Change().AddObserver(event, observer.Change()); }

 private:
  friend class ActorField;
  ActorObject& Change() const { return member_.ObjectToChange(); }

  template <class T, auto getter, auto setter>
  using Direct = actor_details::Direct<T, getter, setter>;
  template <class T, auto field>
  using Plain = actor_details::Plain<T, field>;
  template <auto getter, auto setter>
  using PointMember = actor_details::PointMember<getter, setter>;
  template <class T, actor_details::Name name>
  using Named = actor_details::Named<T, name>;
  using O = ActorObject;

 public:
  // All members lie in the same place, where the handle's value is; each only adds a meaning to it.
  union {
    Value self_{};  // for the handle itself, like the next one
    actor_details::Member member_;

    PointMember<&O::Position, &O::SetPosition> position;
    PointMember<&O::GlobalPosition, &O::SetGlobalPosition> globalPosition;
    PointMember<&O::CenterPoint, &O::SetCenterPoint> center;
    PointMember<&O::Size, &O::SetSize> size;
    PointMember<&O::AlignmentOffset, &O::SetAlignmentOffset> alignmentOffset;
    PointMember<&O::ExtraScale, &O::SetScale> extraScale;
    Direct<double, &O::Width, &O::SetWidth> width;
    Direct<double, &O::Height, &O::SetHeight> height;
    Direct<Value, &O::Alignment, &O::SetAlignment> alignment;
    Direct<Value, &O::AlignTo, &O::SetAlignTo> alignTo;
    Direct<Angle, &O::Rotation, &O::SetRotation> rotationAngle;
    Direct<bool, &O::Visible, &O::SetVisible> visible;
    Direct<double, &O::Alpha, &O::SetAlpha> alpha;
    Direct<Value, &O::ColorValue, &O::SetColor> color;
    Direct<Value, &O::Image, &O::SetImage> image;
    Plain<Value, &O::name> name;
    Plain<Value, &O::tag> tag;
    Plain<bool, &O::active> active;
    Plain<int, &O::frame> frame;
    Plain<int, &O::zorder> zorder;
    Plain<std::optional<int>, &O::layer> layer;
    Plain<bool, &O::imageFlipX> imageFlipX;
    Plain<bool, &O::imageFlipY> imageFlipY;
    Plain<bool, &O::isNonrectangular> isNonrectangular;
    Plain<bool, &O::resizeOnSetImage> resizeOnSetImage;
    Plain<bool, &O::ignoreGamePause> ignoreGamePause;
    Direct<Value, &O::ScalingPoint, &O::SetScalingPoint> scalingPoint;
    Direct<Value, &O::RotationPoint, &O::SetRotationPoint> rotationPoint;

    // Of labels, buttons, counters and their kin
    Named<std::string, "text"> text;
    Named<Value, "font"> font;
    Named<double, "fontSize"> fontSize;
    Named<Value, "fgColor"> fgColor;
    Named<Value, "textColor"> textColor;
    Named<double, "widthLimit"> widthLimit;
    Named<double, "wrapLimit"> wrapLimit;
    Named<double, "score"> score;
  };
};

// What stands in brackets behind an actor: a free field or a direct child. It reads as the value that is
// there, and as an actor where that is one; assigning a template builds or changes the child.
class ActorField : public Actor {
 public:
  ActorField(const Actor& owner, const Value& key);
  const ActorField& operator=(const Value& value) const;
  const ActorField& operator=(const ActorField& other) const { return *this = other.AsValue(); }
  explicit operator bool() const;
  double Number() const { return AsValue().Number(); }
  int Integer() const { return AsValue().Integer(); }
  std::string String() const { return AsValue().String(); }

 private:
  Value owner_;
  Value key_;
};

template <>
struct Converter<Actor> {
  static Actor From(const Value& value) { return value; }
};

// Starts a script of the actor, which comes first among its arguments. Its first step comes at once.
Ref<ScriptObject> StartScript(const Actor& actor, const Value& script, std::vector<Value> arguments = {});

// The same for a running script, which goes on when that one has ended.
void AwaitScript(const Actor& actor, const Value& script, std::vector<Value> arguments = {});

// A new actor without a parent, from a template or the name of one.
Actor CreateInstance(const Value& properties);

// The template of that name, an error when there is none.
Value Resource(std::string_view name);

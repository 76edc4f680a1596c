// A bevelled frame of plain strips around an actor, lit from the top left.

#include "OrvoEngine/Scripts/Border.h"

#include "Host/Actor/Actor.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"

MODULE(Border)

namespace {

// One row for each strip. A strip with a null `width` or `height` starts with a length of 1 in
// that direction and is stretched later by the resize handlers.
struct Component {
  const char* name;
  const char* location;
  const char* width;  // the side of `thickness` that gives it; the others get theirs from the border's size
  const char* height;
  bool isLit;
  const char* opposite;  // its own point that touches the edge from outside
};

// The names are also the keys under which a border holds its strips. StretchUpright, StretchLevel
// and OnPostSpawn spell them out again, so a renamed row must be renamed there too.
constexpr Component kComponents[] = {
    {"left",     MidLeft,     "left",  nullptr,  true,  MidRight},
    {"right",    MidRight,    "right", nullptr,  false, MidLeft},
    {"top",      MidTop,      nullptr, "top",    true,  MidBottom},
    {"bottom",   MidBottom,   nullptr, "bottom", false, MidTop},
    {"topLeft",  TopLeft,     "left",  "top",    true,  BottomRight},
    {"topRight", TopRight,    "right", "top",    true,  BottomLeft},
    {"btmLeft",  BottomLeft,  "left",  "bottom", true,  TopRight},
    {"btmRight", BottomRight, "right", "bottom", false, TopLeft},
};

// Null for a location that isn't one of the eight points, Center included. Callers must check for
// it.
const Component* FindComponent(const Value& location) {
  for (const Component& component : kComponents) {
    if (location == component.location) return &component;
  }
  return nullptr;
}

// Only a missing value is replaced: 0, false and an empty text count as given.
Value Or(const Value& value, const Value& otherwise) { return value.IsNone() ? otherwise : value; }

// A number stands for all four sides.
Value Thickness(const Value& thickness) {
  if (thickness.IsNumber()) {
    return Table{{"left", thickness}, {"right", thickness}, {"top", thickness}, {"bottom", thickness}};
  }
  if (!thickness.IsRecord()) throw Error("Invalid Type specified for thickness values");
  // A copy, so that a border which changes its sides doesn't change the record it was given, which
  // may be the template's.
  return thickness.AsRecord().Copy().get();
}

// Built on the first call, so it is ready whichever load step or template asks first, and never
// destroyed.
const Value& DefaultThickness() {
  static const Value& thickness = *new Value(Thickness(2));
  return thickness;
}

}  // namespace

ON_LOAD { SetGlobal("DefaultThickness", DefaultThickness()); }

// With a thickness of 2, "left" comes out as {2, 1} and "topLeft" as {2, 2}. The result has
// `alignTo` but no `alignment`: AlignBorderComponent must add that. An unknown location is logged
// and gives an empty value.
FUNCTION(Value, LineBorderComponent, Value location, Value thickness, Value hiColor, Value loColor) {
  const Component* const component = FindComponent(Or(location, MidLeft));
  if (!component) {
    LogFault("Invalid location " + ToText(location) + " for BorderComponent");
    return {};
  }
  const Value sides = Thickness(Or(thickness, DefaultThickness()));
  const auto length = [&](const char* side) { return side ? sides[side].Number() : 1; };
  return Table{
      {"resource", "Actor"},
      {"name", component->name},
      {"size", {length(component->width), length(component->height)}},
      {"color", component->isLit ? Or(hiColor, "White") : Or(loColor, "Black")},
      {"zorder", 100},
      {"alignTo", component->location},
      {"shaderType", "SHADERTYPE_BLENDCOMBINEDALPHA"},
  };
}

// Changes the component it is given and returns the same one. Without a location it takes the
// component's own `alignTo`, and without that MidLeft.
FUNCTION(Value, AlignBorderComponent, Value component, Value location, Value borderAlignment) {
  location = Or(Or(location, component["alignTo"]), MidLeft);
  component.Set("alignmentOffset", Point{1, 1});
  if (borderAlignment == Inside) {
    // The strip's own point equals the border's point, so its whole thickness lies inward.
    component.Set("alignment", location);
  } else if (borderAlignment != Outside) {
    // Whatever is neither Inside nor Outside ends here, a missing value too, and straddles the
    // edge.
    component.Set("alignment", Center);
  } else if (const Component* const found = FindComponent(location)) {
    // For the left strip this lays its MidRight on the border's MidLeft, so it lies wholly
    // outside.
    component.Set("alignment", found->opposite);
  } else {
    LogFault("Invalid border component location '" + ToText(location) + "'");
  }
  return component;
}

// Sets the receiving actor's size to what the handler gives for the sending one.
FUNCTION(bool, BorderResizeHandler, Value eventData, Value componentResizeHandler) {
  if (eventData.IsNone()) return false;
  const Actor receiver = eventData["receiver"];
  // The sender goes first and the receiver second, as StretchUpright and StretchLevel take the
  // border and the side.
  receiver.size = As<Point>(componentResizeHandler.Call({eventData["sender"], receiver}));
  return true;
}

namespace {

// The sides reach from corner to corner.
Point StretchUpright(Actor border, Actor side) {
  // The side fills the gap between two corners. With topLeft at y = 0 and 2 high, and btmLeft at y
  // = 98, it becomes 98 - 0 - 2 = 96 high. The corners must be in place before this runs.
  const Actor above = border["topLeft"];
  return {side.width, border["btmLeft"].position.y - above.position.y - above.height};
}
Point StretchLevel(Actor border, Actor side) {
  const Actor before = border["topLeft"];
  return {border["topRight"].position.x - before.position.x - before.width, side.height};
}

// These don't consume the event, since the other sides want it too.
void ResizeUpright(Value eventData) { BorderResizeHandler(eventData, MakeFunction(StretchUpright)); }
void ResizeLevel(Value eventData) { BorderResizeHandler(eventData, MakeFunction(StretchLevel)); }

// Thickness and colours are read from the border at this moment, so they must be set before.
// SetThickness only stores its value: the strips take it when they are made here. New strips then
// need AlignBorder to place them.
void CreateComponents(Actor self) {
  for (const Component& component : kComponents) {
    self[component.name] = LineBorderComponent(component.location, self["thickness"], self["hiColor"], self["loColor"]);
  }
}

void AlignBorder(Actor self, Value borderAlignment) {
  Value alignment = Or(Or(borderAlignment, self["borderAlignment"]), Center);
  if (alignment != Center && alignment != Outside && alignment != Inside) {
    LogFault(ToText(alignment) + " is an invalid BorderAlignment. Setting to Center");
    alignment = Center;
  }
  // Kept, so that a later call without an alignment uses the same one again.
  self["borderAlignment"] = alignment;
  for (const Component& component : kComponents) {
    if (self[component.name]) AlignBorderComponent(self[component.name], component.location, alignment);
  }
  // The corners hang on the border's own size, so it is set before the event below makes the sides
  // measure them. Without a parent the size stays as it is.
  if (self.parent()) self.size = Point(self.parent().size);
  self.object().PostEvent("ORVO_ACTOR_RESIZED", {});  // the corners have moved, even if the size is the same
}

// No value means 255. Strips that aren't there are passed over.
void SetAlpha(Actor self, std::optional<double> alpha) {
  for (const Component& component : kComponents) {
    if (self[component.name]) self[component.name].alpha = alpha.value_or(255);
  }
}

void SetThickness(Actor self, Value thickness) {
  // A function is called without arguments and its result used. Either way a number becomes a
  // record of four sides, and anything else but a record throws.
  self["thickness"] = Thickness(thickness.IsFunction() ? thickness.Call({}) : thickness);
}

bool FollowOther(Value eventData) {
  // The border's own event, which AlignBorder posts, is ignored here. Otherwise the border would
  // lose {1, 1} each time. From another sender of 100 by 50 it takes 99 by 49.
  if (eventData.IsNone() || eventData["sender"] == eventData["receiver"]) return false;
  Actor(eventData["receiver"]).size = Point(Actor(eventData["sender"]).size) - Point{1, 1};
  return true;
}

// The order matters: the strips need the thickness, the observers need the strips, and AlignBorder
// comes last because the event it posts is what first stretches the sides.
void OnPostSpawn(Actor self) {
  SetThickness(self, self["thickness"]);  // its own, no longer the template's
  CreateComponents(self);
  const Value handlers = FindGlobal("BorderResizeHandlers");
  // Corners keep their size, so just the four sides observe the border.
  for (const char* side : {"left", "right", "bottom", "top"}) {
    self[side]["ORVO_ACTOR_RESIZED"] = handlers[side];
    self.AddObserver("ORVO_ACTOR_RESIZED", self[side]);
  }
  AlignBorder(self, {});
}

}  // namespace

ON_LOAD {
  SetGlobal("BorderResizeHandlers", Table{
      {"left", ResizeUpright},
      {"right", ResizeUpright},
      {"top", ResizeLevel},
      {"bottom", ResizeLevel},
  });
}

// OnPostSpawn calls the C++ functions directly, so a template that builds on this one and replaces
// CreateComponents or AlignBorder changes later calls by name, but not what happens at spawning.
TEMPLATE(Border) {
  return Table{
      {"resource", "Actor"},
      {"borderAlignment", Outside},
      {"thickness", DefaultThickness()},
      {"hiColor", "LightGray"},
      {"loColor", "DarkGray"},
      {"autoFillParent", true},
      {"shaderType", "SHADERTYPE_BLENDCOMBINEDALPHA"},
      {"OnPostSpawn", OnPostSpawn},
      {"CreateComponents", CreateComponents},
      {"AlignBorder", AlignBorder},
      {"SetAlpha", SetAlpha},
      {"SetThickness", SetThickness},
      {"ORVO_ACTOR_RESIZED", FollowOther},
  };
}

// Two borders: one around the whole, and one around the label's box in its middle.
ON_LOAD {
  SetGlobal("LabeledLineBorder", Table{
      {"resource", "Border"},
      {"label", Table{
          {"resource", "Actor"},
          {"size", {100, 25}},
          {"color", "Black"},
          {"alignment", Center},
          {"alignTo", Center},
          {"text", Table{
              {"resource", "Label"},
              {"text", "Label"},
              {"textColor", "White"},
              {"font", FontOfSize("Font", 20)},
              {"size", {100, 25}},
              {"alignment", Center},
              {"alignTo", Center},
          }},
          {"border", Table{{"resource", "Border"}}},
      }},
  });
}

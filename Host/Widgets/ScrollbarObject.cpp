// A slider between two values. With a `configProperty` it shows that setting and changes it.

#include <algorithm>
#include <cmath>

#include "Host/System/Settings.h"
#include "Host/System/Sound.h"
#include "Host/Widgets/Input.h"

namespace {

// The value is the one state that counts; the knob is placed after it. Slide() turns the pointer's
// place into a value, SetValue() clamps it and moves the knob, and Slide() then stores the setting
// and posts the event.
class ScrollbarObject : public ActorObject {
 public:
  ScrollbarObject() { rolloverable = true; }

  double minValue = 0;
  double maxValue = 100;
  std::string configProperty;
  std::string clickSound;        // when the player lets go
  bool playScrollSound = false;  // and on the way, at every tenth

  double ShownValue() const { return value_; }
  // Also holds when `minValue` is the larger one. A value set from here stores no setting and
  // posts no event.
  void SetValue(double value) {
    value_ = std::clamp(value, std::min(minValue, maxValue), std::max(minValue, maxValue));
    PlaceKnob();
  }

  void OnBuilt() override {
    if (ActorObject* track = FindDirectChild("track")) track->SetWidth(Width());
    const Value setting = configProperty.empty() ? Value() : Config().Get(configProperty);
    // Without a number in the settings the present value stays, but is still clamped and shown.
    SetValue(setting.IsNumber() ? setting.Number() : value_);
  }
  // The limits may have changed, so the value is clamped anew and the knob moved.
  void OnPropertySet() override { SetValue(value_); }

  bool OnPointer(const PointerEvent& event) override {
    switch (event.kind) {
      case PointerEvent::Down:
        if (!active || !ActorObject::OnPointer(event)) return false;
        isHeld_ = true;
        Slide(event.position);
        return true;
      case PointerEvent::Move:
        if (isHeld_) Slide(event.position);
        return isHeld_;
      case PointerEvent::Up:
      case PointerEvent::Cancel:
        isHeld_ = false;
        PlaySound(clickSound);
        // Each step of the slide only stores the value; the settings are written once, at the end.
        if (!configProperty.empty()) WriteConfig();
        return true;
      default:
        return false;
    }
  }

  // It slides itself, whatever lies around it.
  bool OnDragWithin(Point, Point) override { return true; }

 private:
  ActorObject* Knob() const { return FindDirectChild("knob"); }
  // The way that the knob can go, at least 1, since Slide() divides by it.
  double Room() const { return std::max(Width() - (Knob() ? Knob()->Width() : 0), 1.0); }

  void PlaceKnob() {
    if (!Knob() || maxValue == minValue) return;
    // In a width of 220 with a knob of 20 there is room for 200, so 25 of 0 to 100 lies at 50.
    Knob()->SetAlignmentOffset({Room() * (value_ - minValue) / (maxValue - minValue), 0});
  }

  void Slide(Point global) {
    const double before = value_;
    // Half the knob's width is taken off, so that its middle meets the pointer: in that same
    // slider, x = 60 gives (60 - 10) / 200, a quarter.
    const double part = (ToLocal(global).x - (Width() - Room()) / 2) / Room();
    SetValue(minValue + part * (maxValue - minValue));
    // A pointer that goes on past the end changes nothing and stays silent.
    if (value_ == before) return;
    if (!configProperty.empty()) CONFIG::Store(configProperty, value_);
    const double tenth = (maxValue - minValue) / 10;
    // From 19 to 21 of 100 the tenth goes from 1 to 2 and sounds; from 21 to 29 it doesn't.
    if (playScrollSound && std::floor(before / tenth) != std::floor(value_ / tenth)) PlaySound(clickSound);
    PostEvent("ORVO_VALUECHANGE", {});
  }

  double value_ = 0;
  bool isHeld_ = false;
};

using S = ScrollbarObject;

const ActorClass scrollbarClass(
    "Scrollbar", &ActorObject::kClass, NewActor<ScrollbarObject>,
    {
        FieldRow<&S::minValue>("minValue"),
        FieldRow<&S::maxValue>("maxValue"),
        AccessRow<&S::ShownValue, &S::SetValue>("value"),
        FieldRow<&S::configProperty>("configProperty"),
        FieldRow<&S::clickSound>("clickSound"),
        FieldRow<&S::playScrollSound>("playScrollSound"),
    });

}  // namespace

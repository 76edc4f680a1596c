/*
 * Turns pointer events, keys and script calls into clicks, and shows the button's state in its
 * picture, text and sounds. OnPointer keeps three flags: held since the Down, pressed while the
 * pointer is also over it, and highlighted while it hovers. The frame and the text colour are
 * worked out from these and `active` whenever they are asked for, while offsets and sounds change
 * as a flag is set. A click by any route ends in Click, which checks again that the button may
 * take one and then passes it on step by step.
 */
#include "Host/Widgets/ButtonObject.h"

#include <cctype>

#include "Host/Actor/Template.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Table.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Sound.h"

namespace {

using B = ButtonObject;
using L = LabelObject;

// For a button the alignment is the text's place on it.
Value TextAlignment(ActorObject& actor) { return static_cast<B&>(actor).Label().Alignment(); }
void SetTextAlignment(ActorObject& actor, const Value& alignment) {
  LabelObject& label = static_cast<B&>(actor).Label();
  label.SetAlignment(alignment == "Left" ? Value("MidLeft") : alignment == "Right" ? Value("MidRight") : alignment);
}

Value TextOffset(ActorObject& actor) { return static_cast<B&>(actor).Label().AlignmentOffset(); }
void SetTextOffset(ActorObject& actor, const Value& offset) {
  static_cast<B&>(actor).Label().SetAlignmentOffset(As<Point>(offset));
}

}  // namespace

// What concerns the text has a name of its own, and often that of the label too. Templates use both.
const ActorClass ButtonObject::kClass(
    "Button", &ActorObject::kClass, NewActor<ButtonObject>,
    {
        LabelRow<&L::text>("text"),
        LabelRow<&L::font>("font"),
        {"textAlignment", TextAlignment, SetTextAlignment},
        {"textAlignmentOffset", TextOffset, SetTextOffset},
        LabelRow<&L::textColor>("textColor"),
        LabelRow<&L::textColor>("fgColor"),
        LabelRow<&L::highlightColor>("textHighlightColor"),
        LabelRow<&L::highlightOffset>("textHighlightOffset"),
        LabelRow<&L::highlightAlpha>("textHighlightAlpha"),
        LabelRow<&L::highlightColor>("highlightColor"),
        LabelRow<&L::highlightOffset>("highlightOffset"),
        LabelRow<&L::highlightAlpha>("highlightAlpha"),
        LabelRow<&L::shadowColor>("textShadowColor"),
        LabelRow<&L::shadowOffset>("textShadowOffset"),
        LabelRow<&L::shadowAlpha>("textShadowAlpha"),
        LabelRow<&L::shadowColor>("shadowColor"),
        LabelRow<&L::shadowOffset>("shadowOffset"),
        LabelRow<&L::shadowAlpha>("shadowAlpha"),
        LabelRow<&L::widthLimit>("textWidthLimit"),
        LabelRow<&L::heightLimit>("textHeightLimit"),
        LabelRow<&L::wrapLimit>("textWrapLimit"),
        LabelRow<&L::centerWrap>("textCenterWrap"),
        LabelRow<&L::lineSpacing>("textLineSpacing"),
        FieldRow<&B::textRolloverColor>("textRolloverColor"),
        FieldRow<&B::textRolloverOffset>("textRolloverOffset"),
        FieldRow<&B::textDisabledColor>("textDisabledColor"),
        LabelPropertiesRow("label"),
        FieldRow<&B::useFrames>("useFrames"),
        AccessRow<&B::ShownFrame, &B::SetFrame>("frame"),
        FieldRow<&B::clickOffset>("clickOffset"),
        FieldRow<&B::alwaysUseClickOffset>("alwaysUseClickOffset"),
        FieldRow<&B::clickSound>("clickSound"),
        FieldRow<&B::clickUpSound>("clickUpSound"),
        FieldRow<&B::highlightSound>("highlightSound"),
        FieldRow<&B::shortcutKey>("shortcutKey"),
        FieldRow<&B::useAltShortcutKey>("useAltShortcutKey"),
        FieldRow<&B::enterKey>("enterKey"),
        FieldRow<&B::escapeKey>("escapeKey"),
        FieldRow<&B::spaceBar>("spaceBar"),
        FieldRow<&B::functionKey>("functionKey"),
        FieldRow<&B::buttonClosesDialog>("buttonClosesDialog"),
        FieldRow<&B::keyTipPosition>("keyTipPosition"),
    },
    {MethodRow<&B::Click>("Click")});

// Look

int ButtonObject::StateFrame() const {
  // Several states can hold at once, so the order decides: a button that is hovered and pressed
  // shows Pressed, and one that is made inactive while held shows Disabled.
  if (!active) return DefaultButtonFrame_Disabled;
  if (isPressed_) return DefaultButtonFrame_Pressed;
  return isHighlighted_ ? DefaultButtonFrame_Highlighted : DefaultButtonFrame_Active;
}

Value ButtonObject::LabelColor(const Value& own) const {
  // A pressed button has the rollover colour too. A state whose colour is not set falls back to
  // the text's own.
  const Value& other = !active ? textDisabledColor : isHighlighted_ || isPressed_ ? textRolloverColor : own;
  return other.IsNone() ? own : other;
}

int ButtonObject::ShownFrame() const {
  // A picture with too few frames falls back to the first: with two frames, a highlighted button
  // would need frame 2, so it shows 0.
  if (!useFrames) return frame;
  return HasFrame(StateFrame()) ? StateFrame() : DefaultButtonFrame_Active;
}

void ButtonObject::DrawSelf(Canvas& canvas, const Transform& toScreen, const Paint& paint) {
  // With `useFrames` this overwrites whatever SetFrame chose, at every drawing; without it,
  // `frame` stays as it is.
  frame = ShownFrame();
  ActorObject::DrawSelf(canvas, toScreen, paint);
}

void ButtonObject::SetPressed(bool pressed) {
  isPressed_ = pressed;
  // A picture needs four frames to show the press by itself. With fewer, or without `useFrames`,
  // the button moves instead; letting go always puts it back.
  const bool moves = alwaysUseClickOffset || !HasFrame(DefaultButtonFrame_Pressed);
  drawnOffset = pressed && moves ? clickOffset : Point{};
}

void ButtonObject::SetHighlighted(bool highlighted) {
  // Each Move over the button comes here, so without this the sound would play and the key tip be
  // rebuilt again and again.
  if (highlighted == isHighlighted_) return;
  isHighlighted_ = highlighted;
  if (highlighted) PlaySound(highlightSound);
  Label().drawnOffset = highlighted ? textRolloverOffset : Point{};
  ShowKeyTip(highlighted);
}

void ButtonObject::ShowKeyTip(bool show) {
  static const Value name = "keyTip";
  // The old tip goes first, also when a new one is to come, so that there are never two.
  if (ActorObject* tip = FindDirectChild(name)) tip->Destroy();
  if (!show || keyTipPosition.IsNone() || shortcutKey.IsNone()) return;
  const Ref<ActorObject> tip = BuildActor("KeyTip");
  tip->name = name;
  tip->SetPosition(As<Point>(keyTipPosition));
  const Value key = shortcutKey.IsNumber() ? Value(std::string(1, char(shortcutKey.Integer()))) : shortcutKey;
  tip->Get("KeyTipLabel").Set("text", key);
  AddChild(tip.get());
}

// Clicks

bool ButtonObject::TakesClicks() const { return active && IsGloballyVisible() && IsWithinReach(*this); }

bool ButtonObject::OnPointer(const PointerEvent& event) {
  const bool isOver = CollidesWithGlobalPoint(event.position);
  switch (event.kind) {
    case PointerEvent::Down:
      // A false lets the pointer's Down go on to the actor behind.
      if (!rolloverable || !isOver || !TakesClicks()) return false;
      isHeld_ = true;
      SetPressed(true);
      return true;
    case PointerEvent::Move:
      // Leaving a held button only lets it up; `isHeld_` stays, so coming back presses it again. A
      // true for hovering is what makes the input code remember the button and send it the Leave.
      if (isHeld_) SetPressed(isOver);
      else if (rolloverable && isOver && TakesClicks()) SetHighlighted(true);
      else return false;
      return true;
    case PointerEvent::Leave:
      SetHighlighted(false);
      return true;
    case PointerEvent::Up:
    case PointerEvent::Cancel: {
      // Worked out before the flags are cleared. Click comes last, so its handlers find a button
      // that is no longer pressed and may remove it.
      const bool clicks = isHeld_ && isOver && event.kind == PointerEvent::Up;
      if (isHeld_ && event.kind == PointerEvent::Up) PlaySound(clickUpSound);
      isHeld_ = false;
      SetPressed(false);
      if (clicks) Click();
      return true;
    }
    case PointerEvent::Wheel:
      return false;
  }
  return false;
}

void ButtonObject::Click() {
  // Keys and scripts come here without a Down, and a button that was held may have become inactive
  // before the Up.
  if (!TakesClicks()) return;
  // Keeps the button alive while its handlers run, for the steps after them still use it.
  const Ref<ActorObject> self = this;
  PlaySound(clickSound);
  // Who handles the click may take the button away, but the dialog is still to close.
  const Ref<DialogObject> toClose = buttonClosesDialog ? DialogOf(*this) : nullptr;
  // Read before anybody hears of the click, so a handler that changes it affects only the next
  // one.
  const Value action = FreeField("action");
  OnClicked();
  // Only a class above that takes the click stops the closing and the action. A handler that takes
  // it merely keeps it from those classes.
  if (!TellOfClick() && OfferClickAbove()) return;
  if (toClose) toClose->Close();
  if (action.IsText()) FindGlobal("PerformAction").Call({action});
}

bool ButtonObject::TellOfClick() {
  static const Value event = "ORVO_BUTTONCLICK";
  const Value fields = Table{{"button", Value(this)}};
  const auto isItself = [this](ActorObject& observer) { return &observer == this; };
  // The second call is made only when the first returns false, so a click taken there is not
  // posted as well.
  return DeliverEvent(*this, event, fields) || PostEvent(event, fields, isItself);
}

bool ButtonObject::OfferClickAbove() {
  // The dialog itself is still asked before the walk ends; nothing above it is. The reference
  // keeps each actor alive during its own call.
  for (Ref<ActorObject> above = parent; above; above = above->parent) {
    if (above->OnClickWithin(*this)) return true;
    if (above->actorClass->IsA(DialogObject::kClass)) break;
  }
  return false;
}

ButtonObject* FindButton(ActorObject& root, const std::function<bool(ButtonObject&)>& fits) {
  ButtonObject* found = nullptr;
  // Goes down level by level and finishes the level on which it finds something, since a later
  // button there may lie higher. With z-orders 1, 3 and 3 the second wins, because an equal one
  // doesn't replace it. The root itself is not tried, and what lies below a hidden child or a
  // dialog is skipped with it.
  for (std::vector<ActorObject*> level{&root}; !found && !level.empty();) {
    std::vector<ActorObject*> next;
    for (const ActorObject* actor : level) {
      for (const Ref<ActorObject>& child : actor->Children()) {
        if (!child->Visible() || child->IsDialog()) continue;
        next.push_back(child.get());
        auto* const button = dynamic_cast<ButtonObject*>(child.get());
        if (button && fits(*button) && button->TakesClicks() && (!found || button->zorder > found->zorder)) {
          found = button;
        }
      }
    }
    level = std::move(next);
  }
  return found;
}

bool ButtonObject::Answers(const KeyEvent& event) const {
  // These keys answer without Alt even where `useAltShortcutKey` is set. A `functionKey` of 0
  // means none.
  if ((enterKey && event.key == ORVOKEY_RETURN) || (escapeKey && event.key == ORVOKEY_ESCAPE) ||
      (spaceBar && event.key == ORVOKEY_SPACE) || (functionKey && event.key == functionKey)) {
    return true;
  }
  if (useAltShortcutKey && !event.alt) return false;
  // A number must equal the key's code, while a character is lowered first: "R" answers key 114,
  // the code of "r". A longer text answers nothing.
  if (shortcutKey.IsNumber()) return event.key == shortcutKey.Integer();
  return shortcutKey.IsText() && shortcutKey.View().size() == 1 &&
         event.key == std::tolower(static_cast<unsigned char>(shortcutKey.View()[0]));
}

#include "Host/Widgets/Input.h"

#include "Host/Actor/Drawing.h"
#include "Host/Actor/Events.h"
#include "Host/Core/Table.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Widgets/ButtonObject.h"
#include "Host/Widgets/TextBoxObject.h"

namespace {

Ref<ActorObject> captor;   // has taken the pointer
Ref<ActorObject> hovered;  // the pointer rests on it
Point downAt;
bool isDragging = false;
KeyEvent lastKey;  // whose text may follow
bool wasLastKeyAnswered = false;

Ref<ActorObject> Offer(const PointerEvent& event) {
  for (const Ref<ActorObject>& actor : FrontToBack(*CurrentScreenObject(), event.position)) {
    if (actor->IsAlive() && IsWithinReach(*actor) && actor->OnPointer(event)) return actor;
  }
  return {};
}

void Hover(const Ref<ActorObject>& actor, Point position) {
  const Ref<ActorObject> before = std::exchange(hovered, actor);
  if (before && before != actor && before->IsAlive()) before->OnPointer({PointerEvent::Leave, position, {}});
}

void EndPress(const PointerEvent& event) {
  const Ref<ActorObject> taker = std::exchange(captor, {});
  if (!taker) return;
  taker->OnPointer(event);
  // Meanwhile the pointer may have moved on, or the click may have opened a dialog.
  if (hovered && !(IsWithinReach(*hovered) && hovered->CollidesWithGlobalPoint(event.position))) {
    Hover({}, event.position);
  }
}

// A drag that began on a button may scroll the area around it.
void OfferDrag(Point position) {
  for (Ref<ActorObject> taker = captor; taker; taker = taker->parent) {
    if (!taker->OnDragWithin(downAt, position)) continue;
    isDragging = true;
    if (taker == captor) return;
    const Ref<ActorObject> before = std::exchange(captor, taker);
    before->OnPointer({PointerEvent::Cancel, position, {}});
    return;
  }
}

void Drag(const PointerEvent& event) {
  if (!isDragging) OfferDrag(event.position);
  const Ref<ActorObject> taker = captor;
  taker->OnPointer(event);
}

ButtonObject* FindAnswer(const KeyEvent& event) {
  const auto answers = [&](ButtonObject& button) { return button.Answers(event); };
  // Under a dialog, the screen has only those within reach that lie above it, like the window's own.
  ScreenObject& screen = *CurrentScreenObject();
  ButtonObject* const ofScreen = FindButton(screen, answers);
  return ofScreen ? ofScreen : FindButton(screen.Front(), answers);
}

// True when a button answered.
bool Press(const KeyEvent& event) {
  if (ButtonObject* const answer = FindAnswer(event)) {
    answer->Click();
    return true;
  }
  if (ActorObject& front = CurrentScreenObject()->Front(); IsWithinReach(front)) {
    DeliverToTree(front, "ORVO_KEYDOWN", Table{{"keyName", event.name}, {"key", event.key}});
  }
  return false;
}

}  // namespace

void SendPointer(const PointerEvent& event) {
  if (!CurrentScreenObject()) return;
  if (captor && !captor->IsAlive()) captor = {};
  switch (event.kind) {
    case PointerEvent::Down:
      EndPress({PointerEvent::Cancel, event.position, {}});  // one whose Up got lost
      downAt = event.position;
      isDragging = false;
      captor = Offer(event);
      break;
    case PointerEvent::Move:
      if (captor) Drag(event);
      else Hover(Offer(event), event.position);
      break;
    case PointerEvent::Up:
    case PointerEvent::Cancel:
      EndPress(event);
      break;
    case PointerEvent::Leave:
      Hover({}, event.position);
      break;
    case PointerEvent::Wheel:
      Offer(event);
      break;
  }
}

void ClickAt(Point position) {
  for (const auto kind : {PointerEvent::Down, PointerEvent::Up}) SendPointer({kind, position, {}});
}

bool IsPressing() { return captor && captor->IsAlive(); }

void SendKey(const KeyEvent& event) {
  if (!CurrentScreenObject()) return;
  lastKey = event;
  wasLastKeyAnswered = false;
  if (TextBoxObject* const textBox = TextBoxObject::InFocus(); textBox && textBox->OnKey(event)) return;
  if (!event.repeat) wasLastKeyAnswered = Press(event);
}

void SendText(const std::string& typed) {
  const KeyEvent key = std::exchange(lastKey, {});
  // The letter of a shortcut doesn't belong in the text box that it has just opened.
  if (!CurrentScreenObject() || (key.IsPrintable() && wasLastKeyAnswered)) return;
  if (TextBoxObject* const textBox = TextBoxObject::InFocus()) return textBox->Type(typed);
  // A sign such as "?" is on another key in every country; its key alone came as something else.
  const KeyEvent sign = KeyNamed(typed);
  if (typed.size() == 1 && sign.key != key.key && !key.repeat) Press(sign);
}

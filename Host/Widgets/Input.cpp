#include "Host/Widgets/Input.h"

#include <algorithm>
#include <cctype>

#include "Host/Actor/Drawing.h"
#include "Host/Actor/Events.h"
#include "Host/Core/Table.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Widgets/ButtonObject.h"
#include "Host/Widgets/Keys.h"
#include "Host/Widgets/TextBoxObject.h"

namespace {

Ref<ActorObject> captor;   // has taken the pointer
Ref<ActorObject> hovered;  // the pointer rests on it
Ref<ActorObject> focused;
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

int LayerOf(const ActorObject& actor) {
  const ActorObject* holder = &actor;
  while (!holder->layer && holder->parent) holder = holder->parent;
  return holder->layer.value_or(0);
}

// Of the buttons below the root that take clicks and fit, the nearest to the root, then the one with the higher
// z-order, then the first. Dialogs below the root are left out.
ButtonObject* FindButton(ActorObject& root, const std::function<bool(ButtonObject&)>& fits) {
  ButtonObject* found = nullptr;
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

// The topmost dialog, or the screen when there is none.
ActorObject& Front() {
  ScreenObject& screen = *CurrentScreenObject();
  if (DialogObject* dialog = screen.TopDialog()) return *dialog;
  return screen;
}

ButtonObject* FindAnswer(const KeyEvent& event) {
  const auto answers = [&](ButtonObject& button) { return button.Answers(event); };
  // Under a dialog, the screen has only those within reach that lie above it, like the window's own.
  ButtonObject* const ofScreen = FindButton(*CurrentScreenObject(), answers);
  return ofScreen ? ofScreen : FindButton(Front(), answers);
}

// True when a button answered.
bool Press(const KeyEvent& event) {
  if (ButtonObject* const answer = FindAnswer(event)) {
    answer->Click();
    return true;
  }
  if (IsWithinReach(Front())) {
    DeliverToTree(Front(), "ORVO_KEYDOWN", Table{{"keyName", event.name}, {"key", event.key}});
  }
  return false;
}

TextBoxObject* TextBoxInFocus() {
  auto* const chosen = static_cast<TextBoxObject*>(focused.get());
  if (chosen && chosen->IsAlive() && chosen->TakesClicks()) return chosen;
  const auto isTextBox = [](ButtonObject& button) { return button.actorClass->IsA(TextBoxObject::kClass); };
  return static_cast<TextBoxObject*>(FindButton(Front(), isTextBox));
}

}  // namespace

bool IsWithinReach(const ActorObject& actor) {
  const DialogObject* const top = CurrentScreenObject() ? CurrentScreenObject()->TopDialog() : nullptr;
  if (!top) return true;
  const DialogObject* const own = DialogOf(actor);
  return own ? own == top && !own->IsStopped() : LayerOf(actor) > LayerOfTopmostDialog(*top);
}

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

KeyEvent KeyNamed(std::string name) {
  std::transform(name.begin(), name.end(), name.begin(), [](unsigned char c) { return std::tolower(c); });
  KeyEvent event;
  event.name = name;
  if (name.size() == 1) event.key = static_cast<unsigned char>(name[0]);
  for (const NamedKey& key : kNamedKeys) {
    if (name == key.name) event.key = key.code;
  }
  if (name.size() > 1 && name[0] == 'f' && std::isdigit(name[1])) {
    event.key = ORVOKEY_F1 - 1 + std::stoi(name.substr(1));
  }
  return event;
}

void SendKey(const KeyEvent& event) {
  if (!CurrentScreenObject()) return;
  lastKey = event;
  wasLastKeyAnswered = false;
  if (TextBoxObject* const textBox = TextBoxInFocus(); textBox && textBox->OnKey(event)) return;
  if (!event.repeat) wasLastKeyAnswered = Press(event);
}

void SendText(const std::string& typed) {
  const KeyEvent key = std::exchange(lastKey, {});
  // The letter of a shortcut doesn't belong in the text box that it has just opened.
  if (!CurrentScreenObject() || (key.IsPrintable() && wasLastKeyAnswered)) return;
  if (TextBoxObject* const textBox = TextBoxInFocus()) return textBox->Type(typed);
  // A sign such as "?" is on another key in every country; its key alone came as something else.
  const KeyEvent sign = KeyNamed(typed);
  if (typed.size() == 1 && sign.key != key.key && !key.repeat) Press(sign);
}

void FocusTextBox(ActorObject& textBox) { focused = &textBox; }

bool HasTextFocus(const ActorObject& textBox) { return CurrentScreenObject() && TextBoxInFocus() == &textBox; }

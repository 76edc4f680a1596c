/*
 * Passes pointer, key and text events to the actors of the current screen, and drops them when
 * there is none. A Down chooses the captor, which gets the moves that follow until an Up or
 * Cancel; a Move without captor chooses what is hovered. Keys go first to the text box in focus,
 * then to a button that answers them, then as an event to the topmost dialog or the screen.
 * SendKey leaves the key's name in lastKey, which SendText compares.
 */
#include "Host/Screen/Input.h"

#include <algorithm>
#include <cctype>

#include "Host/Actor/Drawing.h"
#include "Host/Actor/Events.h"
#include "Host/Core/Table.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/Keys.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Widgets/ButtonObject.h"
#include "Host/Widgets/TextBoxObject.h"

namespace {

Ref<ActorObject> captor;   // has taken the pointer
Ref<ActorObject> hovered;  // the pointer rests on it
Ref<ActorObject> focused;
Point downAt;
bool isDragging = false;
std::string lastKey;

// Asks from front to back, and the first actor whose OnPointer returns true takes the event. An
// earlier one may refuse and still change the tree, hence the check of IsAlive at each step.
Ref<ActorObject> Offer(const PointerEvent& event) {
  for (const Ref<ActorObject>& actor : FrontToBack(*CurrentScreenObject(), event.position)) {
    if (actor->IsAlive() && IsWithinReach(*actor) && actor->OnPointer(event)) return actor;
  }
  return {};
}

// A drag that began on a button may scroll the area around it.
void OfferDrag(Point position) {
  // Climbs from the captor through its parents; the first that accepts the drag becomes captor,
  // and the old one gets a Cancel in place of its Up. If none accepts, isDragging stays false and
  // the next Move asks again.
  for (Ref<ActorObject> taker = captor; taker; taker = taker->parent) {
    if (!taker->OnDragWithin(downAt, position)) continue;
    isDragging = true;
    if (taker == captor) return;
    const Ref<ActorObject> before = std::exchange(captor, taker);
    before->OnPointer({PointerEvent::Cancel, position, {}});
    return;
  }
}

int LayerOf(const ActorObject& actor) {
  const ActorObject* holder = DialogOf(actor) ? DialogOf(actor) : &actor;
  while (!holder->layer && holder->parent) holder = holder->parent;
  return holder->layer.value_or(DialogOf(actor) ? DialogObject::kLayer : 0);
}

bool IsDialog(const ActorObject& actor) { return actor.actorClass->IsA(DialogObject::kClass); }

// Calls `visit` with the actors below the root, level by level, without the dialogs among them.
template <class Visit>
void VisitLevels(ActorObject& root, Visit visit) {
  std::vector<ActorObject*> level{&root};
  while (!level.empty()) {
    std::vector<ActorObject*> next;
    for (const ActorObject* actor : level) {
      for (const Ref<ActorObject>& child : actor->Children()) {
        if (child->Visible() && !IsDialog(*child)) next.push_back(child.get());
      }
    }
    if (visit(next)) return;
    level = std::move(next);
  }
}

// The level nearest the root wins, however high the zorder below it; within a level the highest
// zorder does, and of equals the first: of 2, 5 and 5 the second button answers.
ButtonObject* FindAnswer(ActorObject& root, const KeyEvent& event) {
  ButtonObject* answer = nullptr;
  VisitLevels(root, [&](const std::vector<ActorObject*>& level) {
    for (ActorObject* actor : level) {
      auto* const button = dynamic_cast<ButtonObject*>(actor);
      if (!button || !button->Answers(event) || !button->TakesClicks()) continue;
      if (!answer || button->zorder > answer->zorder) answer = button;
    }
    return answer != nullptr;
  });
  return answer;
}

TextBoxObject* FindTextBox(ActorObject& root) {
  TextBoxObject* found = nullptr;
  VisitLevels(root, [&](const std::vector<ActorObject*>& level) {
    for (ActorObject* actor : level) {
      auto* const textBox = dynamic_cast<TextBoxObject*>(actor);
      if (!found && textBox && textBox->TakesClicks()) found = textBox;
    }
    return found != nullptr;
  });
  return found;
}

// A chosen box that has died or takes no clicks is passed over for the first one that does, in the
// topmost dialog or else on the screen.
TextBoxObject* TextBoxInFocus() {
  auto* const chosen = static_cast<TextBoxObject*>(focused.get());
  if (chosen && chosen->IsAlive() && chosen->TakesClicks()) return chosen;
  ScreenObject& screen = *CurrentScreenObject();
  DialogObject* const dialog = screen.TopDialog();
  return FindTextBox(dialog ? static_cast<ActorObject&>(*dialog) : screen);
}

}  // namespace

// Without a dialog everything is; with one, its own actors until it is stopping, and others only
// on a strictly higher layer.
bool IsWithinReach(const ActorObject& actor) {
  const DialogObject* const top = CurrentScreenObject() ? CurrentScreenObject()->TopDialog() : nullptr;
  if (!top) return true;
  if (DialogOf(actor) == top) return !top->IsStopped();
  return LayerOf(actor) > LayerOf(*top);
}

void SendPointer(const PointerEvent& event) {
  if (!CurrentScreenObject()) return;
  if (captor && !captor->IsAlive()) captor = {};
  if (event.kind == PointerEvent::Down) {
    downAt = event.position;
    isDragging = false;
    captor = Offer(event);
  } else if (event.kind == PointerEvent::Wheel) {
    Offer(event);
  } else if (captor) {
    if (event.kind == PointerEvent::Move && !isDragging) OfferDrag(event.position);
    const Ref<ActorObject> taker = captor;
    if (event.kind != PointerEvent::Move) captor = {};
    taker->OnPointer(event);
  } else if (event.kind == PointerEvent::Move) {
    const Ref<ActorObject> before = std::exchange(hovered, Offer(event));
    if (before && before != hovered && before->IsAlive()) before->OnPointer({PointerEvent::Leave, event.position, {}});
  }
}

KeyEvent KeyNamed(std::string name) {
  std::transform(name.begin(), name.end(), name.begin(), [](unsigned char c) { return std::tolower(c); });
  KeyEvent event;
  event.name = name;
  if (name.size() == 1) event.key = static_cast<unsigned char>(name[0]);
  for (const NamedKey& key : kNamedKeys) {
    if (name == key.name) event.key = key.code;
  }
  // F12 gives ORVOKEY_F1 - 1 + 12, eleven codes after F1; a lone "f" stays a character.
  if (name.size() > 1 && name[0] == 'f' && std::isdigit(name[1]))
    event.key = ORVOKEY_F1 - 1 + std::stoi(name.substr(1));
  return event;
}

void SendKey(const KeyEvent& event) {
  ScreenObject* const screen = CurrentScreenObject();
  if (!screen) return;
  lastKey = event.name;
  if (TextBoxObject* const textBox = TextBoxInFocus(); textBox && textBox->OnKey(event)) return;
  if (event.repeat || !event.typed.empty()) return;
  // What lies above the dialogs answers before them.
  DialogObject* const dialog = screen->TopDialog();
  ButtonObject* answer = FindAnswer(*screen, event);
  if (!answer && dialog) answer = FindAnswer(*dialog, event);
  if (answer) return answer->Click();
  // A closing dialog swallows the key; it doesn't fall through to the screen below.
  if (dialog && dialog->IsStopped()) return;
  DeliverToTree(dialog ? static_cast<ActorObject&>(*dialog) : *screen, "ORVO_KEYDOWN",
                Table{{"keyName", event.name}, {"key", event.key}});
}

void SendText(const std::string& typed) {
  if (!CurrentScreenObject()) return;
  KeyEvent event;
  event.typed = typed;
  if (TextBoxObject* const textBox = TextBoxInFocus(); textBox && textBox->OnKey(event)) return;
  // A sign such as "?" is on another key in every country; its key alone came as something else.
  const KeyEvent key = KeyNamed(typed);
  // After the key "p" a typed "p" or "P" is dropped here, since KeyNamed lowers it and SendKey has
  // had it; "?" after another key is sent.
  if (typed.size() == 1 && key.name != lastKey) SendKey(key);
}

// Must be given a TextBoxObject: TextBoxInFocus casts it back without a check.
void FocusTextBox(ActorObject& textBox) { focused = &textBox; }

bool HasTextFocus(const ActorObject& textBox) { return CurrentScreenObject() && TextBoxInFocus() == &textBox; }

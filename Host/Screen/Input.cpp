#include "Host/Screen/Input.h"

#include <algorithm>
#include <cctype>

#include "Host/Actor/Drawing.h"
#include "Host/Actor/Events.h"
#include "Host/Core/Table.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/ScreenObject.h"

namespace {

Ref<ActorObject> captor;  // has taken the pointer

DialogObject* DialogOf(const ActorObject& actor) {
  for (const ActorObject* above = &actor; above; above = above->parent) {
    if (above->actorClass->IsA(DialogObject::kClass)) return static_cast<DialogObject*>(const_cast<ActorObject*>(above));
  }
  return nullptr;
}

void Offer(const PointerEvent& event) {
  for (const Ref<ActorObject>& actor : FrontToBack(*CurrentScreenObject())) {
    if (!IsWithinReach(*actor) || !actor->OnPointer(event)) continue;
    if (event.kind == PointerEvent::Down) captor = actor;
    return;
  }
}

}  // namespace

bool IsWithinReach(const ActorObject& actor) {
  const DialogObject* own = DialogOf(actor);
  if (own && own->IsStopped()) return false;
  const std::vector<DialogObject*> dialogs = CurrentScreenObject()->Dialogs();
  for (auto dialog = dialogs.rbegin(); dialog != dialogs.rend() && *dialog != own; ++dialog) {
    if ((*dialog)->enableVisibleUnderlay) return false;
  }
  return true;
}

void SendPointer(const PointerEvent& event) {
  if (!CurrentScreenObject()) return;
  if (!captor || !captor->IsAlive() || event.kind == PointerEvent::Wheel) return Offer(event);
  const Ref<ActorObject> taker = captor;
  if (event.kind == PointerEvent::Up || event.kind == PointerEvent::Cancel) captor = {};
  taker->OnPointer(event);
}

KeyEvent KeyNamed(std::string name) {
  static const std::pair<const char*, int> codes[] = {
      {"escape", 27}, {"return", 13}, {"space", 32}, {"tab", 9}, {"backspace", 8}, {"delete", 127},
      {"up", 273}, {"down", 274}, {"right", 275}, {"left", 276}};
  std::transform(name.begin(), name.end(), name.begin(), [](unsigned char c) { return std::tolower(c); });
  KeyEvent event;
  event.name = name;
  for (const auto& [key, code] : codes) {
    if (name == key) event.key = code;
  }
  if (name.size() == 1) event.key = static_cast<unsigned char>(name[0]);
  constexpr int kF1 = 282;
  if (name.size() > 1 && name[0] == 'f' && std::isdigit(name[1])) event.key = kF1 - 1 + std::stoi(name.substr(1));
  return event;
}

void SendKey(const KeyEvent& event) {
  ScreenObject* const screen = CurrentScreenObject();
  if (!screen) return;
  DeliverToTree(*screen, "ORVO_KEYDOWN", Table{{"keyName", event.name}, {"key", event.key}});
}

void SendText(const std::string&) {}

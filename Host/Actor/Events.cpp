#include "Host/Actor/Events.h"

#include <algorithm>

#include "Host/Actor/ActorObject.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Guarded.h"
#include "Host/Core/Log.h"

namespace {

Record& EventMap() {
  static Record& map = GlobalRecord("EventMap");
  return map;
}

ActorObject::Observer RowFor(const ActorObject& source, const Value& event, ActorObject& observer) {
  return {event, &observer == &source ? nullptr : &observer};
}

}  // namespace

ActorObject& EventHub() {
  static Ref<ActorObject>& hub = *new Ref<ActorObject>([] {
    Ref<ActorObject> hub = new ActorObject;
    hub->name = "EVENT_HUB";
    return hub;
  }());
  return *hub;
}

void DefineEvent(const Value& event, const Value& handlerMethod) { EventMap().Set(event, handlerMethod); }

void AddObserver(ActorObject& source, const Value& event, ActorObject& observer) {
  if (EventMap().Get(event).IsNone()) LogFault("Something observes the unknown event " + Literal(event) + ".");
  const ActorObject::Observer row = RowFor(source, event, observer);
  if (std::ranges::count(source.observers, row) == 0) source.observers.push_back(row);
}

void RemoveObserver(ActorObject& source, const Value& event, ActorObject& observer) {
  std::erase(source.observers, RowFor(source, event, observer));
}

bool HandlesEvent(const ActorObject& actor, const Value& event) {
  return actor.FreeField(event).IsFunction() || actor.FreeField(EventMap().Get(event)).IsFunction();
}

bool DeliverEvent(ActorObject& receiver, ActorObject& sender, const Value& event, const Value& fields) {
  if (!receiver.IsAlive()) return false;
  const Value data = fields.IsRecord() ? Value(fields.AsRecord().Copy().get()) : Value(new Record);
  data.Set("sender", &sender);
  data.Set("receiver", &receiver);
  Value answer;
  Guarded(ToText(event) + " of", &receiver, [&] {
    const Value field = receiver.FreeField(event), method = EventMap().Get(event);
    if (field.IsFunction()) answer = field.Call({data});
    else if (method.IsText() && receiver.HasMethod(method)) answer = receiver.Call(method, {data}).first;
  });
  return static_cast<bool>(answer);
}

bool PostEvent(ActorObject& sender, const Value& event, const Value& fields,
               const std::function<bool(ActorObject& observer)>& wasTold) {
  const Ref<ActorObject> kept = &sender;
  for (const ActorObject::Observer& row : std::vector(sender.observers)) {
    if (row.event != event) continue;
    ActorObject& observer = row.observer ? *row.observer : sender;
    if (wasTold && wasTold(observer)) continue;
    if (DeliverEvent(observer, sender, event, fields)) return true;
  }
  std::erase_if(sender.observers, [](const auto& row) { return row.observer && !row.observer->IsAlive(); });
  return false;
}

void ActorObject::Tell(const Value& event, const Value& fields) { PostEvent(*this, event, fields); }

void DeliverToTree(ActorObject& root, const Value& event, const Value& fields) {
  const Ref<ActorObject> kept = &root;
  if (HandlesEvent(root, event)) DeliverEvent(root, root, event, fields);
  for (const Ref<ActorObject>& child : std::vector(root.Children())) DeliverToTree(*child, event, fields);
}

void ListenToHub(const Value& event, void (*listener)()) {
  const Ref<ActorObject> observer = new ActorObject;  // which the hub keeps
  observer->SetFreeField(event, MakeFunction([listener](Value) { listener(); }));
  AddObserver(EventHub(), event, *observer);
}

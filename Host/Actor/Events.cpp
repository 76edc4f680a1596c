/*
 * Offers one hub actor, made at first use and kept for good, and hands events down whole trees.
 */
#include "Host/Actor/Events.h"

ActorObject& EventHub() {
  static Ref<ActorObject>& hub = *new Ref<ActorObject>([] {
    Ref<ActorObject> hub = new ActorObject;
    hub->name = "EVENT_HUB";
    return hub;
  }());
  return *hub;
}

void ListenToHub(const Value& event, void (*listener)()) {
  const Ref<ActorObject> observer = new ActorObject;  // which the hub keeps
  observer->SetFreeField(event, MakeFunction([listener](Value) { listener(); }));
  EventHub().AddObserver(event, *observer);
}

void DeliverToTree(ActorObject& root, const Value& event, const Value& fields) {
  const Ref<ActorObject> kept = &root;
  if (root.HandlesEvent(event)) root.DeliverEvent(root, event, fields);
  // The children are copied, since a handler may add or remove some while the loop runs.
  for (const Ref<ActorObject>& child : std::vector(root.Children())) DeliverToTree(*child, event, fields);
}

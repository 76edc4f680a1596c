// Notifications between the host and actors. An event is named by an id of `EventMap`, such as
// ORVO_BUTTONCLICK. Observers register on the actor that sends it, or on the hub for what concerns nobody
// in particular. An observer handles it in a field named like the event, which gets the event, or in the
// method that `EventMap` names for it, which gets the observer and the event; returning true consumes it.
//
// The event is a record with `sender`, `receiver` (the observer) and the fields that the event adds.
#pragma once

#include <functional>

#include "Host/Core/Value.h"

class ActorObject;

ActorObject& EventHub();

void AddObserver(ActorObject& source, const Value& event, ActorObject& observer);
void RemoveObserver(ActorObject& source, const Value& event, ActorObject& observer);

// Tells each observer of that event once, in the order of registration, until one consumes it. Those that
// were told before can be left out.
bool PostEvent(ActorObject& sender, const Value& event, const Value& fields,
               const std::function<bool(ActorObject& observer)>& wasTold = {});

// Tells one actor, registered or not. True when it consumed the event.
bool DeliverEvent(ActorObject& receiver, ActorObject& sender, const Value& event, const Value& fields);

// Whether the actor handles that event at all.
bool HandlesEvent(const ActorObject& actor, const Value& event);

// Tells every actor of the tree that handles the event, registered or not, each once.
void DeliverToTree(ActorObject& root, const Value& event, const Value& fields);

// For the host itself: calls the function with every such event of the hub, as long as the program runs.
void ListenToHub(const Value& event, void (*listener)());

// A row of `EventMap`: the event's id and the method that handles it.
void DefineEvent(const Value& event, const Value& handlerMethod);

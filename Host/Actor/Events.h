// Events that go beyond one actor and its observers, of which Host/Actor/ActorObject.h tells.
#pragma once

#include "Host/Actor/ActorObject.h"

// Sends what concerns no actor in particular.
ActorObject& EventHub();

// For the host itself: calls the function with every such event of the hub, as long as the program runs.
void ListenToHub(const Value& event, void (*listener)());

// Tells every actor of the tree that handles the event, registered or not, each once.
void DeliverToTree(ActorObject& root, const Value& event, const Value& fields);

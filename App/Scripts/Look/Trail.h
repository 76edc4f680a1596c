// The particles that something leaves behind as it flies.
#pragma once

#include <string>

#include "Host/Actor/Actor.h"

// As its child `particleTrail`, which has the method `Pause`.
void AddTrail(Actor actor, std::string effect);

// The bubbles that explain a thing on the map when the player first has one. Each tells whether it has come up.
#pragma once

#include <functional>

#include "Host/Actor/Actor.h"

// The target is sought only for a bubble that is due, since that moves the map. Without one it stays due.
bool Explain(const char* category, const char* key, const std::function<Actor()>& target);

bool ExplainTunnels();
bool ExplainQuickQuests();

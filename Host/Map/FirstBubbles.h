// The bubbles that explain a thing on the map when the player first has one. Each tells whether it has come up.
#pragma once

#include <functional>

#include "Host/Actor/Actor.h"

// The target is sought only for a bubble that is due, since that moves the map. Without one it stays due.
using Target = std::function<Actor()>;

// Waits for the bubble, and leads back to where the player has looked before.
bool Explain(const char* category, const char* key, const Target& target);

// To a tap on the target. The bubble is still up, and the map stays there.
bool Invite(const char* category, const char* key, const Target& target);

bool ExplainTunnels();
bool ExplainQuickQuests();

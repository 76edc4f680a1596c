// What dialogs celebrate with.
#pragma once

#include <initializer_list>
#include <string>

#include "Host/Actor/Actor.h"

// On the dialog's own particle layer.
void FireEffects(const Actor& dialog, const Actor& at, std::initializer_list<const char*> effects);

// From the upper edge of the dialog, or of a part of it; without a sound.
void FireConfetti(const Actor& dialog, const Actor& part = {});

// The same out of a cannon, and a crowd cheers.
void CheerWithConfetti(const Actor& dialog);

// A trail of particles that follows the actor, on its dialog's particle layer.
Actor AddTrail_dialog(Actor actor, std::string file);

// The children `Glow` and `Glow2`, which turn behind a picture so far from the dialog's centre.
Value Glows(Point offset);

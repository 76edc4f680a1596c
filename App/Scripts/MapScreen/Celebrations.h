// How the maps cheer when something has arrived or opened.
#pragma once

#include "Host/Actor/Actor.h"

inline constexpr const char* kMoveSound = "gamemachine09.ogg";  // plays while a token is on its way

void PlayPathCompleteSounds();

// Those sounds, and showers of stars from the actor.
void Celebrate(const Actor& actor);

void Wobble(const Actor& button);

// A spot wobbles and shines when the token comes.
void WelcomeAt(const Actor& button);

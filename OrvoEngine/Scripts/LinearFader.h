// Fading an actor's own alpha with a fader: a child `fader` that brings its parent to another alpha.
#pragma once

#include "Host/Actor/Actor.h"

void Fade(Actor target, double alpha, double milliseconds);
// Sleeps meanwhile, on the timer group "default" unless another is named.
void FadeAndWait(Actor target, double alpha, double milliseconds, Value timerGroup = {});

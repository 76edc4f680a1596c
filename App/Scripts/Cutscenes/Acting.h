// The acting of rigs that have a `Mouth` with a picture for each mood, and a voice.
#pragma once

#include "Host/Actor/Actor.h"

// From within a script: flaps the mouth for as long as one of the rig's `babbleSounds` plays.
void GenericBabble(Actor character);

// Acts a scene out, step by step, on the stage that the play screen has put up.
#pragma once

#include "App/Scripts/Cutscenes/SceneFile.h"
#include "Host/Actor/Actor.h"

// From within a script. Returns when the cast is gone.
void Perform(const Scene& scene, const Actor& screen);

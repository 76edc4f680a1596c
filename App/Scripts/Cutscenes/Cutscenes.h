// The short scenes before and after levels. Each is a named script that takes the play screen, and its lines stand
// in `Dialogue`. They are written as text, in the files under Lands.
#pragma once

#include "App/Scripts/Cutscenes/SceneFile.h"
#include "Host/Actor/Actor.h"

// Land by land.
const std::vector<Scene>& AllScenes();

// The one that was written for a level's definition, or null.
const Scene* FindSceneOf(std::string_view level, SceneTime time);

// From within a script: puts up the stage, plays the scene to its end or until the player skips it, and takes the stage
// down. Without a scene of that name it returns at once.
void PlayScene(const Actor& screen, SceneTime time, const std::string& name, int levelNumber);

// The short scenes before and after levels. Each is a named script that takes the play screen, and its lines stand
// in `Dialogue`. They are written as text, in the files under Lands. The play screen shows one by the script PlayScene.
#pragma once

#include "App/Scripts/Cutscenes/SceneFile.h"

// Land by land.
const std::vector<Scene>& AllScenes();

// The one that was written for a level's definition, or null.
const Scene* FindSceneOf(std::string_view level, SceneTime time);

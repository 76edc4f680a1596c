// The scenes of a land, read from their text. README.md, beside this file, tells how it is written.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "App/Scripts/Cutscenes/Scene.h"

// A mistake is an Error with a message like ["Land2.scenes"]:14: Otter speaks, but is not on the stage.
std::vector<Scene> ReadSceneFile(std::string_view content, std::string_view fileName);

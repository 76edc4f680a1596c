// The phrases of a scene file: stage directions, lists of names and places. A mistake is an Error.
#pragma once

#include "App/Scripts/Cutscenes/Scene.h"

// "Dedizo and Fox enter left; Crane enters right (300 ms)"
void ReadDirections(std::string_view text, std::vector<SceneStep>& steps);

// "Dedizo, Fox and Crane"
std::vector<std::string> ReadCastNames(std::string_view text);

// "-100,stageBottom; iphone5 -90,-35; iphoneX stageCenterLeft", of which this device's is chosen.
Point ReadPlace(std::string_view text);

// Takes what stands before the mark off the front, and the mark too. Without one it takes all.
std::string_view TakeUntil(std::string_view& text, std::string_view mark);

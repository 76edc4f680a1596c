// What each land is known for.
#pragma once

#include "App/Scripts/Levels/Generated/Themes.h"

std::vector<const Theme*> ThemesOfLand(int land);

// Pictures that tests leave for people to look at.
#pragma once

#include <string>

// Draws the game as it stands into <folder>/<name>.png. The folder is that of the variable
// TEST_PICTURES; without it nothing is saved.
void SavePicture(const std::string& name);

// The first 50 lands have pictures of their own, which the later ones use again.
#pragma once

#include <string>

std::string PictureOfLand(const char* format, int land);  // as in "Gate_%d.png"

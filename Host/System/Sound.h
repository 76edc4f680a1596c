// Sounds, by the names of their files. One that doesn't exist is silent and logged once.
#pragma once

#include <string>

// Plays it once, over what is heard already, as loud as the setting "sfx_volume" (0 to 100) says. The empty
// name is silence.
void PlaySound(const std::string& fileName);

#pragma once

#include <initializer_list>

// All at once.
void PlaySounds(std::initializer_list<const char*> fileNames);

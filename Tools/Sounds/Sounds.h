// All that the game can sound. Host/System/SoundNames.cpp says when each is heard.
#pragma once

#include <string>
#include <vector>

#include "Tools/Sounds/Wave.h"

struct Sound {
  std::string name;  // of its file, without the ending
  double loudness;   // see AtLoudness
  Wave wave;
  bool loops = false;
};

std::vector<Sound> Effects();
std::vector<Sound> Tunes();

// Makes every file of App/Sounds from the rows of Effects.cpp and Tunes.cpp:
//
//   build/sounds
//
// It needs oggenc (Debian's vorbis-tools). A row that is unchanged gives the same file again.

#include <cmath>
#include <cstdint>
#include <cstdio>
#include <filesystem>
#include <iostream>

#include "Host/Core/Error.h"
#include "Tools/Sounds/Sounds.h"

namespace {

void Write(const Sound& sound, int quality) {
  std::vector<int16_t> samples;
  for (const float sample : AtLoudness(sound.loudness, sound.loops ? sound.wave : Trimmed(sound.wave))) {
    samples.push_back(static_cast<int16_t>(std::lround(sample * INT16_MAX)));
  }
  const std::string command = "oggenc --quiet --serial 1 --raw --raw-chan 1 --raw-rate " + std::to_string(kSampleRate) +
                              " --quality " + std::to_string(quality) + " --output " + sound.name + ".ogg -";
  FILE* const encoder = popen(command.c_str(), "w");
  if (!encoder) throw Error("oggenc can't be started");
  const bool isWhole = std::fwrite(samples.data(), sizeof(int16_t), samples.size(), encoder) == samples.size();
  if (pclose(encoder) != 0 || !isWhole) throw Error("oggenc couldn't write " + sound.name + ".ogg");
}

}  // namespace

int main() {
  try {
    std::filesystem::current_path(REPOSITORY "/App/Sounds");
    for (const Sound& sound : Effects()) Write(sound, 5);
    for (const Sound& sound : Tunes()) Write(sound, 0);  // long, and soft enough for it
  } catch (const std::exception& error) {
    std::cerr << "sounds: " << error.what() << "\n";
    return 1;
  }
}

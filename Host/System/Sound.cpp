#include "Host/System/Sound.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <map>
#include <memory>

#include "Host/Core/Assets.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/System/Settings.h"

namespace {

struct ChunkDeleter {
  void operator()(Mix_Chunk* chunk) const { Mix_FreeChunk(chunk); }
};
using Chunk = std::unique_ptr<Mix_Chunk, ChunkDeleter>;

// Without a window there is no sound device either.
bool IsDeviceOpen() {
  static const bool open = SDL_WasInit(SDL_INIT_AUDIO) && Mix_OpenAudio(44100, MIX_DEFAULT_FORMAT, 2, 1024) == 0;
  return open;
}

Chunk LoadSound(const std::string& path) {
  const std::string content = ReadAsset(path);
  Chunk chunk(Mix_LoadWAV_RW(SDL_RWFromConstMem(content.data(), static_cast<int>(content.size())), /*freesrc=*/1));
  if (!chunk) LogLine("The sound " + path + " can't be played: " + Mix_GetError());
  return chunk;
}

int Volume() {
  const Value percent = Config().Get("sfx_volume");
  return percent.IsNumber() ? static_cast<int>(percent.Number() / 100 * MIX_MAX_VOLUME) : MIX_MAX_VOLUME;
}

}  // namespace

void PlaySound(const std::string& fileName) {
  if (fileName.empty()) return;
  const std::string path = PathOfFile(fileName);
  if (path.empty()) return LogLineOnce("There is no sound " + fileName + ".");
  if (!IsDeviceOpen()) return;
  static auto& chunks = *new std::map<std::string, Chunk>;
  const auto [sound, isNew] = chunks.try_emplace(path);
  if (isNew) sound->second = LoadSound(path);
  if (!sound->second) return;
  Mix_VolumeChunk(sound->second.get(), Volume());
  Mix_PlayChannel(-1, sound->second.get(), 0);
}

static const Publish publishing{{"PlaySound", PlaySound}};

#include "Host/System/Sound.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <memory>
#include <span>
#include <utility>
#include <vector>

#include "Host/Core/Assets.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Guarded.h"
#include "Host/Core/Log.h"
#include "Host/Script/Clock.h"
#include "Host/System/Settings.h"
#include "Host/System/SoundNames.h"

namespace {

constexpr int kChannels = 32;
constexpr int kForEver = -1;
constexpr int kFadeTime = 200;
constexpr int kMusicFadeTime = 300;
constexpr Microseconds kShortestGap = 60'000;  // between two starts of one file
constexpr float kRecovery = 1e-5f;             // of the loudness, with each sample

struct Deleter {
  void operator()(Mix_Chunk* chunk) const { Mix_FreeChunk(chunk); }
  void operator()(Mix_Music* music) const { Mix_FreeMusic(music); }
};
using Chunk = std::unique_ptr<Mix_Chunk, Deleter>;

bool isOpen = false;
std::array<std::string, kChannels> names;     // of what each channel plays or played last
std::string musicName = "Rillane_Theme.mp3";  // until the game asks for other music
std::string tune;                             // its file
bool isTuneNew = false;                       // and waits until the one before has faded out

std::set<std::string> loops;
bool areLoopsPaused = false, areSoundsPaused = false;

int Volume(const char* setting) {
  const Value percent = Config().Get(setting);
  return percent.IsNumber() ? static_cast<int>(std::clamp(percent.Number() / 100, 0.0, 1.0) * MIX_MAX_VOLUME)
                            : MIX_MAX_VOLUME;
}

void FollowSettings() {
  const int volume = Volume("sfx_volume");
  for (int channel = 0; channel < kChannels; ++channel) {
    if (Mix_FadingChannel(channel) == MIX_NO_FADING) Mix_Volume(channel, volume);
  }
  if (Mix_FadingMusic() == MIX_NO_FADING) Mix_VolumeMusic(Volume("music_volume"));
}

// What hums on the board is silent under the dialogs that pause it. They may have loops of their own.
void FollowPause() {
  const bool isPaused = Clock::IsDefaultGroupPaused();
  if (std::exchange(areLoopsPaused, isPaused) == isPaused) return;
  for (int channel = 0; channel < kChannels; ++channel) {
    if (!loops.contains(names[static_cast<size_t>(channel)])) continue;
    if (isPaused) Mix_Pause(channel);
    else Mix_Resume(channel);
  }
}

// What sounds together can exceed full scale. Then all of it gets quieter, and comes back within a second.
void HoldPeaks(void*, Uint8* stream, int length) {
  static float loudness = 1;
  for (float& sample : std::span(reinterpret_cast<float*>(stream), static_cast<size_t>(length) / sizeof(float))) {
    loudness = std::min(loudness + kRecovery, 1 / std::max(1.0f, std::abs(sample)));
    sample *= loudness;
  }
}

SDL_RWops* ReaderOf(const std::string& content) {
  return SDL_RWFromConstMem(content.data(), static_cast<int>(content.size()));
}

Chunk LoadSound(const std::string& path) {
  Chunk chunk(Mix_LoadWAV_RW(ReaderOf(ReadAsset(path)), /*freesrc=*/1));
  if (!chunk) LogFault("The sound " + path + " can't be played: " + Mix_GetError());
  return chunk;
}

// The path of what is to be heard now; "" for silence, whatever its reason.
std::string PathToPlay(const std::string& fileName) {
  if (fileName.empty()) return "";
  const std::string path = PathOfSound(fileName);
  if (path.empty()) LogFault("There is no sound " + fileName + ".");
  return isOpen ? path : "";
}

struct Effect {
  Chunk chunk;
  Microseconds begunAt = -kShortestGap, loopedAt = -kShortestGap;
};

void Play(const std::string& fileName, int repeats) {
  const std::string path = PathToPlay(fileName);
  if (path.empty()) return;
  static auto& effects = *new std::map<std::string, Effect>;
  const auto [found, isNew] = effects.try_emplace(path);
  Effect& effect = found->second;
  if (isNew) effect.chunk = LoadSound(path);
  if (!effect.chunk) return;
  // Several at once would be heard as one that is too loud, or that stutters.
  Microseconds& lastStart = repeats == 0 ? effect.begunAt : effect.loopedAt;
  if (Clock::Now() < lastStart + kShortestGap) return;
  lastStart = Clock::Now();
  const int channel = Mix_PlayChannel(-1, effect.chunk.get(), repeats);
  if (channel >= 0) names[static_cast<size_t>(channel)] = fileName;
}

void PlayTune() {
  static std::string content;  // read from while it plays
  static auto& music = *new std::unique_ptr<Mix_Music, Deleter>;
  music.reset();
  content = ReadAsset(tune);
  music.reset(Mix_LoadMUS_RW(ReaderOf(content), /*freesrc=*/1));
  if (!music || Mix_PlayMusic(music.get(), kForEver) != 0) {
    LogFault("The music " + tune + " can't be played: " + Mix_GetError());
  }
}

void FollowMusic() {
  if (!isTuneNew) return;
  if (Mix_PlayingMusic()) {
    if (Mix_FadingMusic() != MIX_FADING_OUT) Mix_FadeOutMusic(kMusicFadeTime);
    return;
  }
  isTuneNew = false;
  if (!tune.empty()) Guarded("The music", tune, PlayTune);
}

void OnTick() {
  if (!isOpen) return;
  FollowSettings();
  FollowPause();
  FollowMusic();
}

}  // namespace

void PlaySound(const std::string& fileName) { Play(fileName, 0); }

void LoopSound(const std::string& fileName) {
  if (loops.insert(fileName).second) Play(fileName, kForEver);
}

const std::set<std::string>& LoopingSounds() { return loops; }

void StopLoopingSounds() {
  while (!loops.empty()) StopSound(std::string(*loops.begin()));
}

void StopSound(const std::string& fileName) {
  loops.erase(fileName);
  for (int channel = 0; channel < kChannels; ++channel) {
    if (!isOpen || names[static_cast<size_t>(channel)] != fileName) continue;
    names[static_cast<size_t>(channel)].clear();
    // What is cut off where it stands clicks. What is silent can't fade.
    if (Mix_Paused(channel) || !Mix_FadeOutChannel(channel, kFadeTime)) Mix_HaltChannel(channel);
  }
}

bool IsPlaying(const std::string& fileName) {
  for (int channel = 0; channel < kChannels; ++channel) {
    if (isOpen && names[static_cast<size_t>(channel)] == fileName && Mix_Playing(channel)) return true;
  }
  return false;
}

void LoopSoundAsMusic(const std::string& fileName) {
  musicName = fileName;
  const std::string path = PathToPlay(musicName);
  if (!isOpen || (path == tune && Mix_PlayingMusic())) return;  // the next one may have another name for it
  tune = path;
  isTuneNew = true;
  FollowMusic();
}

const std::string& CurrentMusic() { return musicName; }

void PauseSounds(bool paused) {
  static std::vector<int> channels;  // that were heard until then
  if (!isOpen || std::exchange(areSoundsPaused, paused) == paused) return;
  for (const int channel : std::exchange(channels, {})) Mix_Resume(channel);
  for (int channel = 0; paused && channel < kChannels; ++channel) {
    if (Mix_Paused(channel)) continue;
    Mix_Pause(channel);
    channels.push_back(channel);
  }
}

void PauseMusic(bool paused) {
  if (isOpen) paused ? Mix_PauseMusic() : Mix_ResumeMusic();
}

bool OpenSound() {
  static const bool follows = (Clock::OnTick(OnTick), true);
  (void)follows;
  isOpen = SDL_WasInit(SDL_INIT_AUDIO) && Mix_OpenAudio(44100, AUDIO_F32SYS, 2, 1024) == 0;
  if (!isOpen) return false;
  Mix_SetPostMix(HoldPeaks, nullptr);
  Mix_AllocateChannels(kChannels);
  FollowSettings();
  LoopSoundAsMusic(musicName);
  for (const std::string& loop : loops) Play(loop, kForEver);
  return true;
}

void CloseSound() {
  if (isOpen) Mix_CloseAudio();
  isOpen = areLoopsPaused = areSoundsPaused = false;  // what is opened again sounds
}

static const Publish publishing{
    {"PlaySound", PlaySound},
    {"LoopSound", LoopSound},
    {"StopSound", StopSound},
    {"IsPlaying", IsPlaying},
    {"LoopSoundAsMusic", LoopSoundAsMusic},
};

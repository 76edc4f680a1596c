// Sounds, by the names of their files. A name without a file is heard as the one that the rules in
// SoundNames.cpp give it; one that no rule covers is silent and logged once, and the empty name is
// silence. Without a sound device all are silent, as they are until the window opens one.
//
// The settings "sfx_volume" and "music_volume" (0 to 100) say how loud they are, also while they
// play.
#pragma once

#include <set>
#include <string>

// Once, over what is heard already.
void PlaySound(const std::string& fileName);

// Until StopSound. One that loops already goes on alone.
void LoopSound(const std::string& fileName);

// Ends all that plays under this name.
void StopSound(const std::string& fileName);

bool IsPlaying(const std::string& fileName);

// The loops that were not stopped yet, heard or not. The music is none of them.
const std::set<std::string>& LoopingSounds();
void StopLoopingSounds();

// In place of the music that plays, which fades out. A name for the same file lets that play on.
void LoopSoundAsMusic(const std::string& fileName);
const std::string& CurrentMusic();  // heard or not

// While the game stands still. The music plays on, unless nobody sees the game.
void PauseSounds(bool paused);
void PauseMusic(bool paused);

// And begins the music, and what loops already. False when there is no sound device.
bool OpenSound();
void CloseSound();

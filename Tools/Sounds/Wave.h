// A stretch of sound, and the ways to make one out of others. Times are in seconds, pitches in hertz.
#pragma once

#include <initializer_list>
#include <vector>

inline constexpr int kSampleRate = 44100;  // the mixer's own

using Wave = std::vector<float>;

inline int Samples(double seconds) { return static_cast<int>(seconds * kSampleRate + 0.5); }

void AddTo(Wave& sum, const Wave& wave, double at = 0, double level = 1);
Wave Mix(std::initializer_list<Wave> waves);
Wave operator*(double level, const Wave& wave);
Wave After(double seconds, const Wave& wave);
Wave Backwards(Wave wave);

// So many times within that span, at random, each a little higher or lower and fainter than the one before.
Wave Scatter(int times, double span, const Wave& wave);

// With the echoes of a room.
Wave InRoom(const Wave& wave, double wetness = 0.2);

// What rings on beyond that length is heard at its start, so that it repeats without a seam.
Wave Loop(double seconds, const Wave& wave);

// Without the silence at its end.
Wave Trimmed(Wave wave);

// At that mean level below the full scale, or as near to it as its peaks allow.
Wave AtLoudness(double decibels, const Wave& wave);

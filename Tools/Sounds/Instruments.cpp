/*
 * Computes waves sample by sample. Glide adds up the sine waves of an instrument over one running
 * phase, and shapes them by attack, decay and release. Burst and Breath share the filtered noise
 * of Noise and differ in their envelope alone. Pitches slide by way of Between in both.
 */
#include "Tools/Sounds/Instruments.h"

#include <algorithm>
#include <cmath>

#include "Host/Core/Random.h"

namespace {

constexpr double kTurn = 2 * M_PI;

// Slides by equal ratios, as the ear hears pitch: half way from 220 to 880 is 440. Both ends must
// be above 0. Past the end the last pitch holds, which Glide needs while a note rings on.
double Between(double from, double to, double progress) { return from * std::pow(to / from, std::min(progress, 1.0)); }

// White noise through a state-variable band filter. `envelope` gives the level by the part of the time that is over.
Wave Noise(double from, double to, double seconds, double (*envelope)(double)) {
  constexpr double kDamping = 0.7;
  // Seeded by the starting pitch, so that each run gives the same samples.
  Random random(static_cast<uint64_t>(from));
  Wave wave(Samples(seconds));
  double low = 0, band = 0;
  for (size_t i = 0; i < wave.size(); ++i) {
    const double progress = static_cast<double>(i) / wave.size();
    const double tuning = 2 * std::sin(M_PI * Between(from, to, progress) / kSampleRate);
    low += tuning * band;
    band += tuning * (2 * random.Fraction() - 1 - low - kDamping * band);
    wave[i] = band / std::sqrt(tuning) * envelope(progress);  // as loud at every pitch
  }
  return wave;
}

}  // namespace

Wave Glide(const Instrument& instrument, double from, double to, double seconds) {
  constexpr double kVibratoRate = 5.2, kVibratoOnset = 0.4;
  Wave wave(Samples(seconds + instrument.release));
  double phase = 0;
  for (size_t i = 0; i < wave.size(); ++i) {
    const double time = static_cast<double>(i) / kSampleRate;
    const double vibrato = instrument.vibrato * std::min(time / kVibratoOnset, 1.0);
    const double pitch = Between(from, to, time / seconds) * (1 + vibrato * std::sin(kTurn * kVibratoRate * time));
    // Summed up step by step, since a phase taken from time times pitch would jump about as the
    // pitch slides.
    phase += kTurn * pitch / kSampleRate;
    double sample = 0;
    for (const auto& [ratio, level, decay] : instrument.overtones) {
      // Overtones from half the sample rate up would fold back as false lower tones.
      if (pitch * ratio < kSampleRate / 2) sample += level * std::exp(-decay * time) * std::sin(phase * ratio);
    }
    // Stays 1 until the note is over, then falls to 0 over the release. It is squared below, so
    // half way through a quarter of the level is left.
    const double left = std::min(1 - (time - seconds) / instrument.release, 1.0);
    wave[i] = sample * std::min(time / instrument.attack, 1.0) * left * left;
  }
  return wave;
}

Wave Burst(double from, double to, double seconds) {
  return Noise(from, to, seconds, [](double progress) { return std::min(progress * 80, std::pow(1 - progress, 3)); });
}

Wave Breath(double from, double to, double seconds) {
  return Noise(from, to, seconds, [](double progress) { return std::pow(std::sin(M_PI * progress), 2); });
}

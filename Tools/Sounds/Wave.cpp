/*
 * Builds and reshapes sounds as plain lists of samples. AddTo, which mixes one wave into another
 * in place, carries most of the rest: mixing, scaling, delaying, scattering and the room all go
 * through it. Levels add up without a limit until AtLoudness scales the result.
 */
#include "Tools/Sounds/Wave.h"

#include <algorithm>
#include <cmath>
#include <numeric>

#include "Host/Core/Random.h"

namespace {

// The largest by size may be a negative sample, hence the outer abs. The wave can't be empty.
double PeakOf(const Wave& wave) {
  return std::abs(std::ranges::max(wave, {}, [](float sample) { return std::abs(sample); }));
}

Wave AtSpeed(double speed, const Wave& wave) {
  Wave played;
  for (double at = 0; at + 1 < wave.size(); at += speed) {
    const size_t before = static_cast<size_t>(at);
    played.push_back(std::lerp(wave[before], wave[before + 1], at - before));
  }
  return played;
}

// The sound between two walls: it comes back again and again, each time fainter and duller.
Wave Echoes(const Wave& wave, double delay, double secondsToFade) {
  // The feedback is chosen so that the echoes fall to a thousandth within secondsToFade: a delay
  // of 0.0253 over 1.1 seconds gives about 0.85 per round.
  const double feedback = std::pow(0.001, delay / secondsToFade);
  const size_t lag = Samples(delay);
  Wave echoes(wave.size() + Samples(secondsToFade));
  double dull = 0;
  for (size_t i = lag; i < echoes.size(); ++i) {
    // Reads echoes already written a lag earlier, so the loop must run forwards. The running
    // average takes off some treble each round.
    dull = std::lerp(dull, echoes[i - lag], 0.6);
    echoes[i] = (i - lag < wave.size() ? wave[i - lag] : 0) + feedback * dull;
  }
  return echoes;
}

// An all-pass filter, which smears single echoes and leaves the timbre.
Wave Diffused(const Wave& wave, double delay) {
  constexpr double kGain = 0.6;
  const size_t lag = Samples(delay);
  Wave smeared(wave.size());
  for (size_t i = 0; i < wave.size(); ++i) {
    smeared[i] = -kGain * wave[i] + (i < lag ? 0 : wave[i - lag] + kGain * smeared[i - lag]);
  }
  return smeared;
}

}  // namespace

void AddTo(Wave& sum, const Wave& wave, double at, double level) {
  const size_t start = Samples(at);
  // The sum grows to fit and never shrinks, so an empty wave is a valid start.
  sum.resize(std::max(sum.size(), start + wave.size()));
  for (size_t i = 0; i < wave.size(); ++i) sum[start + i] += level * wave[i];
}

Wave Mix(std::initializer_list<Wave> waves) {
  Wave sum;
  for (const Wave& wave : waves) AddTo(sum, wave);
  return sum;
}

Wave operator*(double level, const Wave& wave) {
  Wave scaled;
  AddTo(scaled, wave, 0, level);
  return scaled;
}

Wave After(double seconds, const Wave& wave) {
  Wave late;
  AddTo(late, wave, seconds);
  return late;
}

Wave Backwards(Wave wave) {
  // Silence left at the end would become a delay at the start.
  wave = Trimmed(std::move(wave));
  std::ranges::reverse(wave);
  return wave;
}

Wave Scatter(int times, double span, const Wave& wave) {
  Random random(times);
  Wave sum;
  for (int i = 0; i < times; ++i) {
    // The first comes at once, and the others each get a slot of their own, span / times long.
    const double progress = i == 0 ? 0 : (i - 0.5 + random.Fraction()) / times;
    AddTo(sum, AtSpeed(0.8 + 0.45 * random.Fraction(), wave), progress * span, 1 - 0.75 * progress);
  }
  return sum;
}

Wave InRoom(const Wave& wave, double wetness) {
  constexpr double kDelays[] = {0.0253, 0.0297, 0.0331, 0.0371, 0.0411, 0.0437};
  Wave echoes;
  // The level is shared among the delays, so their number doesn't change the wetness.
  for (const double delay : kDelays) AddTo(echoes, Echoes(wave, delay, 1.1), 0, wetness / std::size(kDelays));
  return Mix({wave, Diffused(Diffused(echoes, 0.005), 0.0017)});
}

Wave Loop(double seconds, const Wave& wave) {
  Wave loop(Samples(seconds));
  for (size_t i = 0; i < wave.size(); ++i) loop[i % loop.size()] += wave[i];
  return loop;
}

Wave Trimmed(Wave wave) {
  // The loop below stops at the peak at the latest, as that can't be under a 150th of itself.
  const double silence = PeakOf(wave) / 150;
  while (std::abs(wave.back()) < silence) wave.pop_back();
  const size_t fade = wave.size() / 10;
  for (size_t i = 0; i < fade; ++i) wave[wave.size() - 1 - i] *= static_cast<float>(i) / fade;
  return wave;
}

Wave AtLoudness(double decibels, const Wave& wave) {
  constexpr double kHighestPeak = 0.7;  // several sound at once
  const double mean = std::sqrt(std::inner_product(wave.begin(), wave.end(), wave.begin(), 0.0) / wave.size());
  // For -20 decibels the target mean is 0.1. A wave with mean 0.05 and peak 0.5 would need a
  // factor of 2, but the peak allows 0.7 / 0.5 = 1.4, which wins.
  return std::min(std::pow(10, decibels / 20) / mean, kHighestPeak / PeakOf(wave)) * wave;
}

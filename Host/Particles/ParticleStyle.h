// How the particles of an effect look and move, and the effects that the game knows.
#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "Host/Core/Geometry.h"

struct ParticleStyle {
  std::string image;       // without one, a particle is a small square
  bool additive = false;   // light, added to what lies below
  double emission = 0;     // particles a second
  double duration = 0.1;   // for how many seconds they come
  double life = 0.8;       // of a particle, in seconds, at the longest
  double direction = -90;  // in degrees; -90 is up
  double spread = 360;     // in degrees, with the direction in the middle
  double speed = 0;        // points a second, at the highest
  double drag = 0;         // which part of the speed is gone at the end of its life
  double gravity = 0;      // points a second, more with every second
  double spin = 0;         // degrees a second, at the highest, either way
  double sizeStart = 1;    // 1 is the picture's own size
  double sizeEnd = 0;
  double alphaStart = 1;
  double alphaEnd = 0;
  Color colorStart;
  Color colorEnd;
  double startXMin = 0;  // where they come from, seen from the emitter
  double startXMax = 0;
  double startYMin = 0;
  double startYMax = 0;
};

constexpr double kWithoutEnd = 1e9;  // as a duration

// The effect of that name, with or without the ending ".orvo_particle". Nothing, and logged once,
// when no rule covers the name.
std::optional<ParticleStyle> FindParticleStyle(std::string_view effect);

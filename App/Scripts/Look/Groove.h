// How figures and buttons move with the music.
#pragma once

#include <climits>

#include "Host/Actor/Actor.h"

struct Dance {
  Point rest = {1, 1}, swell = {1, 1.025};  // scales
  double lean = 2;                          // degrees from one side to the other
  int beats = INT_MAX;
  const char* timers = "DialogTimers";
};

// Swells with each beat, and leans to the other side with every second. For a running script.
void Groove(const Actor& actor, const Dance& dance);

// What the board's animations agree on.
#pragma once

// Stretches the durations of the board's animations: 1 is the usual speed, 2 half of it.
inline double DemoAnimationSlowingFactor = 1;

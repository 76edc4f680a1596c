// What sets the pace of the board's animations: globals, which the controller and the console may change.
#pragma once

// "DemoAnimationSlowingFactor" stretches all durations: 1 is the usual speed, 2 half of it.
double Timing(const char* name);

// The rays that turn slowly behind something precious.
#pragma once

#include "Host/Actor/Actor.h"

// Children of a template, at its middle. The first adds its light to what lies below.
Value BrightGlow(double revolutionsPerSecond, const Value& more = {});
Value FaintGlow(double revolutionsPerSecond, const Value& more = {});

// A spawn script that turns its actor for as long as it lives.
Value Turning(double revolutionsPerSecond);

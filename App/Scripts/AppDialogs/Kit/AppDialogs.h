// The game's dialogs: what they share, and how they come and go.
#pragma once

#include "Host/Script/Clock.h"

constexpr int DIALOG_SLIDE_SPEED = TICK_INTERVAL * 8;  // milliseconds, of dialogs and of the bars that come with them

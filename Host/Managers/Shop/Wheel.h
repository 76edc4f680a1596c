// The prize wheel. A player who is signed in spins it once a day, and once more for a video.
#pragma once

#include <array>
#include <optional>

#include "Host/Managers/Player/Trade.h"
#include "Host/System/TimeOfDay.h"

// Clockwise from the wheel's top, an eighth of it each.
const std::array<Goods, 8>& WheelPrizes();

Seconds TimeToNextSpin();  // 0 while he has one, signed in or not
bool CanSpinWheel();

// Uses the spin up and gives the prize of a slot that is drawn by lot: its place in `WheelPrizes`, which also waits in
// `ToShow` as a "WheelPrize". Nothing without a spin.
std::optional<int> SpinWheel();

// The slot under the pin when the wheel has turned so far.
int SlotUnderPin(double degrees);

bool CanEarnSpinByVideo();
void GiveSpinForVideo();

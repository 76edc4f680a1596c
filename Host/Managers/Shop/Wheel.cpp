/*
 * Draws a prize by lot and books it as a trade, together with the spin that it costs. The day's
 * own spin is a trade marked with the date, so asking whether it was traded tells if it is still
 * to be had. After it, spins come from the extra ones that the player owns, and a video can add
 * one of those a day.
 */
#include "Host/Managers/Shop/Wheel.h"

#include <cmath>

#include "Host/Core/Random.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Shop/Videos.h"

namespace {

constexpr const char* kExtraSpin = "WheelSpin";

Once TodaysSpin() { return {"Wheel", Today()}; }
Once TodaysVideo() { return {"WheelVideo", Today()}; }

}  // namespace

const std::array<Goods, 8>& WheelPrizes() {
  // clang-format off
  static const std::array<Goods, 8> prizes = {{
      {"Gold", 5},  {"Hammer", 1},    {"ContinueToken", 1}, {"StartBurst", 1},
      {"Gold", 10}, {"SpinSaver", 1}, {"Shifter", 1},       {"Gold", 25},
  }};
  // clang-format on
  return prizes;
}

Seconds TimeToNextSpin() {
  return WasTraded(TodaysSpin()) && ThePlayer().Owned(kExtraSpin) == 0 ? TimeToTomorrow() : 0;
}

bool CanSpinWheel() { return IsSignedIn() && TimeToNextSpin() == 0; }

std::optional<int> SpinWheel() {
  if (!CanSpinWheel()) return {};
  const int slot = RandomInteger(0, std::ssize(WheelPrizes()) - 1);
  const Goods& prize = WheelPrizes()[slot];
  const OneWrite write;
  // The day's own spin is used first. An extra one is taken only once that is gone, so it keeps
  // for a later day.
  if (WasTraded(TodaysSpin())) Trade({.takes = {{kExtraSpin, 1}}, .gives = {prize}});
  else Trade({.gives = {prize}, .once = TodaysSpin()});
  ShowLater("WheelPrize", slot, prize.thing == "Gold" ? prize.amount : 0);
  return slot;
}

// It turns clockwise, so the pin meets its slots from the last to the first.
int SlotUnderPin(double degrees) {
  const auto slots = std::ssize(WheelPrizes());
  // At 50 degrees, -50 * 8 / 360 is -1.11, which floor makes -2. The remainder is still -2, and
  // adding 8 gives slot 6.
  const auto slot = static_cast<int64_t>(std::floor(-degrees * static_cast<double>(slots) / 360));
  return static_cast<int>((slot % slots + slots) % slots);
}

bool CanEarnSpinByVideo() { return IsSignedIn() && !CanSpinWheel() && !WasTraded(TodaysVideo()) && CanWatchVideo(); }

void GiveSpinForVideo() { Trade({.gives = {{kExtraSpin, 1}}, .once = TodaysVideo()}); }

/*
 * Splits seconds into clock digits, with negative time counted as 0: 3900 has 1 hour and 65 % 60 =
 * 5 minutes, so "1:05:00".
 */
#include "Host/Managers/Player/TimeText.h"

#include <algorithm>

namespace {

std::string TwoDigits(Seconds number) { return (number < 10 ? "0" : "") + std::to_string(number); }

}  // namespace

std::string Countdown(Seconds left) {
  left = std::max<Seconds>(0, left);
  const Seconds hours = left / 3600, minutes = left / 60 % 60;
  return (hours ? std::to_string(hours) + ":" + TwoDigits(minutes) : std::to_string(minutes)) + ":" +
         TwoDigits(left % 60);
}

std::string LongCountdown(Seconds left) {
  left = std::max<Seconds>(0, left);
  // Hours run on past a day: 176700 seconds give "49:05:00".
  return TwoDigits(left / 3600) + ":" + TwoDigits(left / 60 % 60) + ":" + TwoDigits(left % 60);
}

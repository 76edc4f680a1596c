/*
 * Prices and pays for purchases, with one flag shared by all of them to keep a second from
 * beginning too early.
 */
#include "Host/Services/Store.h"

#include <cmath>

#include "Host/Script/Clock.h"
#include "Host/Services/Network.h"

namespace {

constexpr Microseconds kRest = 500'000;

bool isBusy = false;

}  // namespace

std::string PriceText(double dollars) {
  if (!IsOnline()) return "";
  // Rounding to whole cents first keeps binary fractions out of the text: 4.99 becomes 499, then
  // "$4.99".
  const long cents = std::lround(dollars * 100);
  return "$" + std::to_string(cents / 100) + "." + std::to_string(cents / 10 % 10) + std::to_string(cents % 10);
}

bool BeginPurchase() { return !std::exchange(isBusy, true); }

void EndPurchase() {
  Clock::CallLater(kRest, [] { isBusy = false; });
}

bool PayInStore(std::function<void(Answer)> done, std::function<void()> started) {
  if (!BeginPurchase()) return false;
  const auto end = [done](Answer answer) {
    // The flag is still set while `done` runs, so a purchase begun in there is refused.
    EndPurchase();
    done(answer);
  };
  Request(Service::Store, end, started);
  return true;
}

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
  const long cents = std::lround(dollars * 100);
  return "$" + std::to_string(cents / 100) + "." + std::to_string(cents / 10 % 10) + std::to_string(cents % 10);
}

bool PayInStore(std::function<void(Answer)> done) {
  if (std::exchange(isBusy, true)) return false;
  Request(Service::Store, [done](Answer answer) {
    Clock::CallLater(kRest, [] { isBusy = false; });
    done(answer);
  });
  return true;
}

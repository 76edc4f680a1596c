#include "Host/Services/Store.h"

#include <cmath>

#include "Host/Core/Log.h"
#include "Host/Script/Clock.h"
#include "Host/Services/Network.h"

namespace {

constexpr Microseconds kTimeToPay = 1'000'000;

}  // namespace

std::string Store::PriceText(double dollars) const {
  if (!IsOnline()) return "";
  const long cents = std::lround(dollars * 100);
  return "$" + std::to_string(cents / 100) + "." + std::to_string(cents / 10 % 10) + std::to_string(cents % 10);
}

void Store::Purchase(const std::string& product, std::function<void()> deliver) {
  Clock::CallLater(kTimeToPay, [this, product, deliver = std::move(deliver)] {
    if (IsOnline() && sells) deliver();
    else LogLine("The purchase failed: " + product);
  });
}

Store& PlatformStore() {
  static Store store;
  return store;
}

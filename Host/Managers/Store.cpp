/*
 * Plays the part of a platform store with a timer: a purchase waits for a second and then either
 * delivers or leaves a line in the log.
 */
#include "Host/Managers/Store.h"

#include <cmath>

#include "Host/Core/HostObject.h"
#include "Host/Core/Log.h"
#include "Host/Managers/Network.h"
#include "Host/Script/Clock.h"

namespace {

constexpr Microseconds kTimeToPay = 1'000'000;

bool IsOnline() { return NetworkStatus_GetStatus() != "NotAvailable"; }

// The store's own screens, until the player is back in the game.
struct Payment : HostObject {
  Payment(std::string product, std::function<void()> deliver) : product(std::move(product)), deliver(std::move(deliver)) {}

  void OnTimer(uint32_t) override {
    // Checked when the time is up and not at the start, so a network lost during the wait fails
    // the purchase. `deliver` is then never called.
    if (IsOnline() && PlatformStore().sells) deliver();
    else LogLine("The purchase failed: " + product);
  }
  std::string Text() const override { return "the payment for " + product; }

  const std::string product;
  const std::function<void()> deliver;
};

}  // namespace

std::string Store::PriceText(double dollars) const {
  if (!IsOnline()) return "";
  // Rounds to whole cents before splitting, as a double times 100 may fall just beside the number
  // meant. 12.05 becomes 1205, and then 12, 0 and 5.
  const long cents = std::lround(dollars * 100);
  return "$" + std::to_string(cents / 100) + "." + std::to_string(cents / 10 % 10) + std::to_string(cents % 10);
}

void Store::Purchase(const std::string& product, std::function<void()> deliver) {
  Clock::SetTimer(kTimeToPay, new Payment(product, std::move(deliver)), 0);
}

Store& PlatformStore() {
  static Store store;
  return store;
}

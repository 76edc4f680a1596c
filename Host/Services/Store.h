// The platform's store, where players pay with money. This stand-in charges nothing: it names prices while the device
// is online, and delivers what is bought unless it is told to refuse.
#pragma once

#include <functional>
#include <string>

struct Store {
  bool sells = true;

  // "" until the store answers.
  std::string PriceText(double dollars) const;

  // Calls `deliver` once the purchase has gone through, and never when it failed.
  void Purchase(const std::string& product, std::function<void()> deliver);
};
Store& PlatformStore();

// What happens between a click on a price and the goods, in whichever dialog:
//
//   {"PriceButton", [](Actor dialog) { return Buy(dialog, ProductsOf("Hammer")[0]); }}
#pragma once

#include <functional>
#include <optional>

#include "Host/Actor/Actor.h"
#include "Host/Managers/Shop/Products.h"

struct BuyOptions {
  std::optional<Once> once;       // for what can't be bought again
  bool staysOpen = false;         // else the dialog closes once the goods are booked
  Actor shownOn;                  // pops, with coins and stars
  std::function<Traded()> trade;  // for gold that buys more than goods: takes the place of BuyWithGold
  std::function<void()> then;     // only after success
};

// A price in gold is confirmed first, or leads to the gold dialog when the player has too little; money is paid in the
// store. Does nothing while another purchase goes on. Always true: from a class, that keeps the button from closing.
bool Buy(const Actor& dialog, const Product& product, const BuyOptions& options = {});

// With the button's `GoldIcon`, if it has one. A price that the store hasn't given can't be clicked.
void ShowPrice(const Actor& button, const Product& product);
void ShowPrice(const Actor& button, const std::string& price);

// The children in which `Buy` tells how a purchase stands. Meanwhile it hides the dialog's `TextLabel`.
Value PurchaseLabels(const Value& alignment, Point offset, Point room);

// A child that strikes through the amount or price that no longer holds.
Value StrikeThrough(double width);

// A `PriceButton` in yellow letters that fits a ButtonBevel.
Value BevelledPriceButton(const Value& more = {});

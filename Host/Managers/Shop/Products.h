// All that can be bought outside the packs, with its price.
#pragma once

#include <functional>
#include <vector>

#include "Host/Managers/Player/Trade.h"
#include "Host/Services/StandIn.h"

struct Product {
  Goods goods;
  int gold = 0;        // its price is either this,
  double dollars = 0;  // or this
};

// The amounts in which a thing is sold, the smallest first. Tricks and boosts without prices of their own cost alike.
std::vector<Product> ProductsOf(const std::string& thing);

// The same as a dialog offers them side by side: both kinds of lives end in the same best one.
std::vector<Product> PackagesOf(const std::string& thing);

// How many come beyond what its price buys in the smallest amount.
int BonusOf(const Product& product);

// "" while the store gives none.
std::string PriceTextOf(const Product& product);

// The least that so much gold costs, in as many packages as it takes; and what that price buys in one.
double PriceOfGold(int amount);
int GoldFor(double dollars);

Traded BuyWithGold(const Product& product, const std::optional<Once>& once = {});

// Through the store. The goods are booked before `done` hears of it, and the player is thanked after. False while the
// store is busy.
bool BuyWithMoney(const Deal& deal, std::function<void(Answer)> done = {});

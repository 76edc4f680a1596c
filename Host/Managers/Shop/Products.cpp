/*
 * Holds the price list and sells from it. ProductsOf turns rows into products, and packages,
 * bonuses and the comparison prices for gold are derived from those. Purchases end in a Trade:
 * BuyWithGold makes it at once, BuyWithMoney only after the store has answered yes.
 */
#include "Host/Managers/Shop/Products.h"

#include <algorithm>
#include <limits>

#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/Store.h"
#include "Host/System/Settings.h"

namespace {

// Its rows price whatever has no rows of its own, so ProductsOf is never empty and its callers may
// take the first product.
constexpr const char* kAnyPowerup = "";

// A gold price of 0 means that the thing is sold for dollars. The rows of one thing must stand
// from least to most: BonusOf measures against the first, PackagesOf replaces the last, and
// GoldFor keeps the last that fits.
struct Row {
  std::string_view thing;
  int amount;
  int gold;
  double dollars = 0;
};
// clang-format off
constexpr Row kProducts[] = {
    {kAnyPowerup, 3, 15},      {kAnyPowerup, 7, 30},      {kAnyPowerup, 15, 60},
    {"SuperMatch", 3, 25},     {"SuperMatch", 7, 50},     {"SuperMatch", 15, 100},
    {"ContinueToken", 1, 10},  {"GatePass", 1, 30},
    {"Lives", 5, 12},          {"Lives", 11, 24},         {"Lives", 18, 36},
    {"Tickets", 5, 12},        {"Tickets", 11, 24},       {"Tickets", 18, 36},
    {"InfiniteLives", 30, 12}, {"InfiniteLives", 60, 20}, {"InfiniteLives", 120, 36},
    {"LifeRing", 1, 200},      {"HintRing", 1, 200},
    {"Gold", 50, 0, 0.99},     {"Gold", 100, 0, 1.99},    {"Gold", 300, 0, 4.99},
    {"Gold", 650, 0, 9.99},    {"Gold", 2500, 0, 29.99},  {"Gold", 12000, 0, 99.99},
};
// clang-format on

}  // namespace

std::vector<Product> ProductsOf(const std::string& thing) {
  const std::string_view priced = std::ranges::count(kProducts, thing, &Row::thing) ? thing.c_str() : kAnyPowerup;
  std::vector<Product> products;
  for (const Row& row : kProducts) {
    if (row.thing == priced) products.push_back({{thing, row.amount}, row.gold, row.dollars});
  }
  if (thing == "Lives") {  // the first is sold as a refill, and the others stay as much better
    // Taken before the loop changes the first amount. With a maximum of 8 it is 3, and 5, 11 and
    // 18 lives become 8, 17 and 27, as the addition grows with the price.
    const int more = lives.Maximum() - products[0].goods.amount;
    for (Product& product : products) product.goods.amount += more * product.gold / products[0].gold;
  }
  return products;
}

std::vector<Product> PackagesOf(const std::string& thing) {
  std::vector<Product> packages = ProductsOf(thing);
  const bool isBestInfinite = static_cast<bool>(CONFIG::RetrieveConst("IAP_InfiniteLivesWithMaxLivesBest"));
  // The largest package of lives gives way to the longest time of infinite lives; both cost 36
  // gold.
  if (thing == "Lives" && isBestInfinite) packages.back() = ProductsOf("InfiniteLives").back();
  return packages;
}

int BonusOf(const Product& product) {
  const Product least = ProductsOf(product.goods.thing).front();
  // What the product holds beyond the least one's rate. 15 SuperMatch cost 100, for which packs of
  // 3 at 25 would bring 12, so the bonus is 3. Things sold for dollars have none.
  return least.gold > 0 ? product.goods.amount - product.gold * least.goods.amount / least.gold : 0;
}

std::string PriceTextOf(const Product& product) {
  return product.gold > 0 ? Int2Comma(product.gold) : PriceText(product.dollars);
}

double PriceOfGold(int amount) {
  const std::vector<Product> packages = ProductsOf("Gold");
  std::vector<double> least(amount + 1);
  for (int gold = 1; gold <= amount; ++gold) {
    least[gold] = std::numeric_limits<double>::infinity();
    for (const Product& package : packages) {
      // A package may hold more than is needed; then nothing is left to buy and least[0], which is
      // 0, is added.
      const int rest = std::max(gold - package.goods.amount, 0);
      least[gold] = std::min(least[gold], package.dollars + least[rest]);
    }
  }
  return least[amount];
}

// The gold of the largest single package within the price, not of several together; 0 below the
// cheapest.
int GoldFor(double dollars) {
  int most = 0;
  for (const Product& package : ProductsOf("Gold")) {
    if (package.dollars <= dollars) most = package.goods.amount;
  }
  return most;
}

Traded BuyWithGold(const Product& product, const std::optional<Once>& once) {
  // Without this, a product priced in dollars would be handed over for 0 gold.
  if (product.gold <= 0) throw Error(product.goods.thing + " has no price in gold");
  return Trade({.takes = {{"Gold", product.gold}}, .gives = {product.goods}, .once = once});
}

bool BuyWithMoney(const Deal& deal, std::function<void(Answer)> done) {
  constexpr const char* kProgress = "StoreProgressDialog";
  // Holds copies of the deal and the callback, because it may run after this function has
  // returned.
  const auto end = [deal, done](Answer answer) {
    if (ScreenObject* const screen = CurrentScreenObject()) screen->StopDialog(kProgress);
    // A payment whose trade does not go through is reported as Fail, so the caller does not take
    // it for a success and no thanks are shown.
    if (answer == Answer::Yes && Trade(deal) != Traded::Done) answer = Answer::Fail;
    if (done) done(answer);
    // Names the first of the goods, so a deal must give at least one; at throws otherwise.
    if (answer == Answer::Yes) ShowDialog("ThanksForBuyingDialog", {deal.gives.at(0).thing, deal.gives.at(0).amount});
  };
  return PayInStore(end, [] { ShowDialog(kProgress, {}, /*pausesGame=*/true); });
}

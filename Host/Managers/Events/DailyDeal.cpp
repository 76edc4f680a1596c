/*
 * Builds the day's offer from the unlocked power-ups and stamps it with the day, so a purchase
 * ends it only until Today changes.
 */
#include "Host/Managers/Events/DailyDeal.h"

#include "Host/Managers/Road/Paths.h"
#include "Host/Managers/Road/Powerups.h"
#include "Host/System/TimeOfDay.h"

namespace {

constexpr int kFirstLevel = 8;
constexpr int kAmount = 5;

Once OnceToday() { return {"DailyDeal", Today()}; }

}  // namespace

DailyDeal DealOfToday() {
  const std::vector<std::string> powerups = UnlockedPowerups();
  // Day 10 with 4 power-ups picks index 2.
  Product product = ProductsOf(powerups.empty() ? "Hammer" : powerups[Today() % powerups.size()]).front();
  const int regularAmount = std::exchange(product.goods.amount, kAmount);
  return {product, regularAmount, OnceToday()};
}

bool IsDailyDealOn() { return IsOpen({kFirstLevel}) && !WasTraded(OnceToday()); }

/*
 * Carries out a deal in a fixed order: refuse bad amounts, see whether its stamp was used, see
 * whether he has everything, and only then take, give and stamp. Lives and tickets go through
 * their refills, and the other things are counts among his possessions. The card is saved when the
 * last open OneWrite ends, so a caller that holds one around several trades gets a single save.
 */
#include "Host/Managers/Player/Trade.h"

#include <algorithm>
#include <map>

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/ThePlayer.h"

namespace {

int openWrites = 0;

CardRecord Stamps() { return ThePlayer().Section("Trades"); }

const Refill* RefillOf(const std::string& thing) {
  return thing == "Lives" ? &lives : thing == "Tickets" ? &tickets : nullptr;
}

// Amounts of the same thing are added up first: two prices of 30 gold need 60, though 50 would
// cover either alone. The sums have 64 bits so that they can't overflow. Infinite lives cover any
// number.
bool HasAll(const std::vector<Goods>& wanted) {
  std::map<std::string, int64_t> sums;
  for (const Goods& goods : wanted) sums[goods.thing] += goods.amount;
  return std::ranges::all_of(sums, [](const auto& sum) {
    const Refill* const refill = RefillOf(sum.first);
    return refill ? refill->IsInfinite() || refill->Count() >= sum.second : ThePlayer().Owned(sum.first) >= sum.second;
  });
}

void ChangeOwned(const std::string& thing, int64_t by) {
  // The sum is made in 64 bits and capped before it is stored. It can't fall below 0 through a
  // price, because HasAll() ran first.
  ThePlayer().Section("Possessions").Set(thing, std::min<int64_t>(ThePlayer().Owned(thing) + by, kMostOwned));
}

void Spend(const Goods& goods) {
  const Refill* const refill = RefillOf(goods.thing);
  if (!refill) return ChangeOwned(goods.thing, -goods.amount);
  for (int spent = 0; spent < goods.amount; ++spent) refill->Spend();
}

void Give(const Goods& goods) {
  if (goods.thing == "InfiniteLives") return lives.MakeInfinite(Seconds{60} * goods.amount);
  if (const Refill* const refill = RefillOf(goods.thing)) return refill->Add(goods.amount);
  ChangeOwned(goods.thing, goods.amount);
  // Special gems that he was given count as seen from then on.
  if (goods.thing.starts_with("Special")) SetSeen("SpecialGems", goods.thing);
}

void CheckAmounts(const std::vector<Goods>& list) {
  for (const auto& [thing, amount] : list) {
    // A negative price would pass HasAll() and then add to what he owns.
    if (amount < 0) throw Error("a trade can't be about " + std::to_string(amount) + " " + thing);
  }
}

}  // namespace

Traded Trade(const Deal& deal) {
  CheckAmounts(deal.takes);
  CheckAmounts(deal.gives);
  if (deal.once && WasTraded(*deal.once)) return Traded::AlreadyDone;
  if (!HasAll(deal.takes)) return Traded::TooLittle;
  const OneWrite write;
  std::ranges::for_each(deal.takes, Spend);
  std::ranges::for_each(deal.gives, Give);
  // Set within the same write as the goods, so a payment and its stamp are saved together.
  if (deal.once) Stamps().Set(deal.once->source, deal.once->stamp);
  return Traded::Done;
}

// Only the last stamp is compared, so the stamps of a source must not go back to an earlier one.
bool WasTraded(const Once& once) { return Stamps().Get(once.source) == Value(once.stamp); }

GoldBalance CheckGold() {
  const Value gold = ThePlayer().Section("Possessions").Get("Gold");
  if (!gold.IsNumber()) return GoldBalance::Sound;
  return gold.Number() < 0            ? GoldBalance::Negative
         : gold.Number() > kMostOwned ? GoldBalance::TooHigh
                                      : GoldBalance::Sound;
}

// Any trade writes the bounded amount back.
bool MendGold() {
  constexpr int kConsolation = 10;
  const GoldBalance balance = CheckGold();
  if (balance == GoldBalance::Sound) return false;
  // A negative amount counts as 0 and becomes 10. One that is too high gets 0 added, which is
  // enough to store the capped amount.
  Trade({.gives = {{"Gold", balance == GoldBalance::Negative ? kConsolation : 0}}});
  return true;
}

OneWrite::OneWrite() { ++openWrites; }

OneWrite::~OneWrite() {
  // A trade inside an outer OneWrite brings the count from 2 to 1 and saves nothing; the outer one
  // brings it to 0 and saves.
  if (--openWrites == 0) SavePlayers();
}

static const Publish publishing{{"Debug_Give", [](std::string thing, int amount) {
                                   Trade({.gives = {{thing, amount}}});
                                 }}};

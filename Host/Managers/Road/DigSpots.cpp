/*
 * Buries a find on every third win, digs it up and pays or offers it. The "DigSpot" section of the
 * player's card holds the count of wins, the level, the number and the thing; a find is there as
 * long as `thing` is a text. CountWin() sets it, Buried() reads it and Dig() clears it. Gold that
 * was just dug up is also remembered in memory, for DoubleGold().
 */
#include "Host/Managers/Road/DigSpots.h"

#include <algorithm>

#include "Host/Core/Globals.h"
#include "Host/Core/Random.h"
#include "Host/Core/Table.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Road/Powerups.h"
#include "Host/Managers/Road/SpecialGems.h"
#include "Host/Managers/Shop/Videos.h"

namespace {

constexpr int kFirstLand = 3;
constexpr int kWinsForAFind = 3;
constexpr int kGems = 15, kGold = 3, kOffered = 4;

// The gold that may still be doubled. It is not on the card, so it does not outlast the program.
std::optional<BuriedFind> doublable;

CardRecord OnCard() { return ThePlayer().Section("DigSpot"); }

bool IsGem(const std::string& thing) { return std::ranges::count(kSpecialGems, thing) > 0; }

template <class Things>
std::string OneOf(const Things& things) {
  return things[RandomInteger(0, static_cast<int>(things.size()) - 1)];
}

// The first is always gems, which its help bubble speaks of.
std::string Draw(bool isFirst) {
  // Of ten lots six are special gems, three are gold and one is a powerup that is unlocked.
  const int lot = isFirst ? 1 : RandomInteger(1, 10);
  if (lot <= 6) return OneOf(kSpecialGems);
  return lot <= 9 ? "Gold" : OneOf(UnlockedPowerups());
}

}  // namespace

bool BuriedFind::IsOffer() const { return goods.thing != "Gold" && !IsGem(goods.thing); }

// Wins before land 3 are not counted at all. After that the count runs 1, 2, 0, and 0 is the win
// that buries.
void DigSpots::CountWin() {
  const int level = ThePlayer().ReachedLevel();
  if (LandOfLevel(level) < kFirstLand) return;
  const CardRecord card = OnCard();
  const int64_t wins = (card.Number("wins") + 1) % kWinsForAFind;
  card.Set("wins", wins);
  if (wins != 0) return;
  // Set before Buried() is asked, which needs a valid level, and set even when a find still waits:
  // that is how it moves along. Such a find keeps its number and thing.
  card.Set("level", level);
  if (Buried()) return;
  const int64_t number = card.Number("number") + 1;
  card.Set("number", number);
  card.Set("thing", Draw(number == 1));
}

// A level outside the lands that have finds counts as nothing buried, so a damaged card leads to
// no find.
std::optional<BuriedFind> DigSpots::Buried() {
  const CardRecord card = OnCard();
  const Value thing = card.Get("thing");
  const int64_t level = card.Number("level");
  if (!thing.IsText() || level < FirstLevelOfLand(kFirstLand) || level > LastLevelOfLand(TotalLands())) return {};
  const int amount = IsGem(thing.String()) ? kGems : thing == "Gold" ? kGold : kOffered;
  return BuriedFind{static_cast<int>(level), card.Count("number"), {thing.String(), amount}};
}

std::optional<BuriedFind> DigSpots::Dig() {
  const std::optional<BuriedFind> find = Buried();
  if (!find) return {};
  const OneWrite write;
  const auto& [thing, amount] = find->goods;
  // `find` is a copy, so its goods stay usable after the card is cleared.
  OnCard().Set("thing", {});
  if (find->IsOffer()) ShowLater("DigOffer", List{thing, amount});
  else Trade({.gives = {find->goods}});
  if (IsGem(thing)) ShowLater("Claim", Table{{"gems", Table{{thing, amount}}}});
  // Digging up anything but gold also ends the chance to double earlier gold.
  doublable = thing == "Gold" ? find : std::nullopt;
  return find;
}

// Takes over all of the first product but its goods, so its price stands for the 4 that were
// found. There must be at least one product of the thing.
Product DigSpots::OfferOf(const Goods& find) {
  Product offer = ProductsOf(find.thing).front();
  offer.goods = find;
  return offer;
}

void DigSpots::CollectGold() { doublable.reset(); }

void DigSpots::DoubleGold(const std::function<void()>& paid) {
  if (!doublable) return;
  // The find is copied because `doublable` may be reset or replaced while the video runs. Its
  // number is part of the `once`, so watching twice for find 7 pays only once, and `paid` is
  // called only when gold was given.
  WatchVideo([find = *doublable, paid](bool wasWatched) {
    const Deal onceMore{.gives = {find.goods}, .once = Once{"DigSpotVideo", find.number}};
    if (wasWatched && Trade(onceMore) == Traded::Done) paid();
  });
}

static const Publish publishing("DIG_SPOT_MGR", {
                                                    {"CollectGold", DigSpots::CollectGold},
                                                    {"ShowRV", [] { DigSpots::DoubleGold([] {}); }},
                                                });

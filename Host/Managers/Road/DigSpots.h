// What is buried on the map. From land 3 on every third win buries a find near the player's token, and a tap digs it
// up. There is one at a time.
#pragma once

#include <functional>
#include <optional>

#include "Host/Managers/Shop/Products.h"

struct BuriedFind {
  int level;   // of the main path; it lies at the free dig spot nearest to it
  int number;  // of all that were buried for this player, from 1
  Goods goods;

  // Gold and special gems are given. Anything else is only offered.
  bool IsOffer() const;
};

namespace DigSpots {

// When the win has been booked. A find that still waits follows the token.
void CountWin();

std::optional<BuriedFind> Buried();

// Takes the find out of the ground and pays it. Gems and offers wait in `ToShow`.
std::optional<BuriedFind> Dig();

// What a find that is only offered costs: as much as the smallest amount in the shop.
Product OfferOf(const Goods& find);

// The two answers to gold that was just dug up: he is content with it, or watches a video to get it once more.
void CollectGold();
void DoubleGold(const std::function<void()>& paid);

}  // namespace DigSpots

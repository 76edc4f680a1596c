/*
 * Starts one script for each kind of gem gained, on that gem's counter in the bar of special gems.
 */
#include "Host/Map/GemFlight.h"

#include <algorithm>

#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/SpecialGems.h"

void FlyGemsToBar(const Actor& from, const std::vector<Goods>& gems) {
  const Actor bar = from.screen().FindChild("TopBar_SpecialGems");
  int place = 0;
  for (const Goods& gained : gems) {
    const GemOnBar& gem = *std::ranges::find(kGemsOnBar, gained.thing, &GemOnBar::kind);
    const Actor counter = bar[gem.button]["NewMarker"];
    const int total = ThePlayer().Owned(gem.kind);
    // The total has the gain in it already: with 12 owned and 3 of them new, the counter starts at
    // 9.
    counter.score = std::max(total - gained.amount, 0);
    // Each script keeps the place from before the increment: 0, then 1.
    const auto script = [=, place = place++] {  // on the counter, which outlasts the land that they come from
      FindScript("BuildingScoreFlash")
          .Call({from, "+" + std::to_string(gained.amount), gem.color, total, counter, bar, place});
    };
    StartScript(counter, MakeFunction(script));
  }
}

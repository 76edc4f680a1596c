/*
 * Starts one flight for each gain, from the actor to the counter of gold or of that gem. FlyToBars
 * picks the counter, colour and total; Fly sets the counter back and runs the script on it.
 */
#include "Host/Map/Gains.h"

#include <algorithm>

#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Road/SpecialGems.h"

namespace {

// On the counter, which outlasts the land that it comes from. A bar that hides meanwhile comes for it.
void Fly(const Actor& from, int amount, const char* color, int total, const Actor& counter, const Actor& hiddenBar,
         int place) {
  // Lacks what is still in the air: with a total of 30 and a gain of 5, the counter starts at 25.
  counter.score = std::max(total - amount, 0);
  StartScript(counter, MakeFunction([=] {
                FindScript("BuildingScoreFlash")
                    .Call({from, "+" + std::to_string(amount), color, total, counter, hiddenBar, place});
              }));
}

}  // namespace

void FlyToBars(const Actor& from, const std::vector<Goods>& gains) {
  const Actor gemsBar = from.screen().FindChild("TopBar_SpecialGems");
  int place = 0;
  for (const auto& [thing, amount] : gains) {
    if (thing == "Gold") {
      const Actor counter = from.screen().FindChild("TopBar")["GoldButton"]["NewMarker"];
      Fly(from, amount, "Yellow", GoldOnCounters(), counter, {}, place++);
    } else {
      // Whatever is not gold must be a kind in kGemsOnBar, since the search is not checked.
      const GemOnBar& gem = *std::ranges::find(kGemsOnBar, thing, &GemOnBar::kind);
      Fly(from, amount, gem.color, GemsOnCounters(gem.kind), gemsBar[gem.button]["NewMarker"], gemsBar, place++);
    }
  }
}

#include "App/Scripts/Look/Treasure.h"

#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

void TossTreasure(const Actor& from, const std::string& thing, const Value& particleLayer) {
  constexpr std::pair<const char*, const char*> kBursts[] = {
      {"Gold", "Explosion4_yellow"},
      {"SpecialRed", "Explosion4_red"},
      {"SpecialBlue", "Explosion4_blue"},
      {"SpecialGreen", "Explosion4_green"},
  };
  FireParticle(from, thing + "Toss", Center, particleLayer);
  for (const auto& [treasure, burst] : kBursts) {
    if (thing == treasure) FireParticle(from, burst, Center, particleLayer);
  }
}

void LandOnCounter(const Actor& flier, const Actor& counter, double newTotal, const Actor& bar, const Actor& dialog) {
  PlaySound("coin_magic_06.ogg");
  FireParticle(counter, "StarToss1.bigger.yellow.less", Center, dialog["hgeParticles"]);
  flier["particleTrail"].Call("Pause");
  counter.Call("SetScore", {newTotal, false});
  bar.AddScript("Animate_UpAndDown");
  CorrectedPop(counter);
}

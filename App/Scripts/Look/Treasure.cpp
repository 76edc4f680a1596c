/*
 * Fires the particles of found treasure, dresses the gem buttons of the bar, and ends a flight at
 * its counter, where the trail pauses before the total and the pop come. HeldCounter keeps a
 * counter's own Tick from running during its lifetime by putting an empty function in its place.
 */
#include "App/Scripts/Look/Treasure.h"

#include "Host/Managers/Player/ThePlayer.h"
#include "Host/System/Settings.h"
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

Actor ShowOnGemsBar(const Actor& bar, const GemOnBar& gem, double total) {
  const Actor button = bar[gem.button];
  button.image = "HUD_Gems_" + std::string(gem.kind) + ".png";
  button.visible = !Config().Get("Map_ShowSpecialGemsWhenEncountered") || HasSeen("SpecialGems", gem.kind);
  button["NewMarker"].score = total;
  return button;
}

void LandOnCounter(const Actor& flier, const Actor& counter, double newTotal, const Actor& bar,
                   const Value& particleLayer, const Landing& landing) {
  PlaySound(landing.sound);
  FireParticle(counter, landing.effect, Center, particleLayer);
  // The flier must carry the child that AddTrail gives.
  flier["particleTrail"].Call("Pause");
  counter.Call("SetScore", {newTotal, false});
  bar.AddScript("Animate_UpAndDown");
  CorrectedPop(counter, PopTo({1.2, 1.2}, landing.popOut, landing.popBack));
}

// Members are set in the order of their declaration, so ownTick_ has the counter's own Tick before
// the body replaces it.
HeldCounter::HeldCounter(const Actor& dialog, const char* bar, const char* button, int value)
    : counter_(dialog.screen().FindChild(bar)[button]["NewMarker"]), ownTick_(counter_["Tick"]), value_(value) {
  counter_["Tick"] = MakeFunction([] {});
  counter_.Call("SetScore", {value, true});
}

HeldCounter::~HeldCounter() {
  // The counter may have gone by now. One that had no Tick of its own keeps the empty function.
  if (counter_ && ownTick_) counter_["Tick"] = ownTick_;
}

// Confetti, and the coins, stars and pop with which a counter shows that the player has got something.

#include "Host/Core/Log.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

// Receive is the common answer to a gain: a sound, two star bursts and a pop of the counter, and
// the Animate scripts differ mainly in what they log and where the stars fly. The confetti scripts
// share ThrowConfetti in the same way and pass it only the ending of the effect's name.
MODULE(AppGameAnimations)

namespace {

void ThrowConfetti(const Actor& screen, const char* form) {
  for (int number = 1; number <= 6; ++number) {
    // The number and the form make up the name: 3 with "_normal_shape_short" is
    // "Confetti3_normal_shape_short".
    AddParticles(screen["RootActor"], "Confetti" + std::to_string(number) + form, {0, -210});
  }
  PlaySound("air_cannon_pressure_release_02.ogg");
}

// Without a particle layer the stars fly on the screen's.
void Receive(const Actor& counter, const Value& particleLayer = {}) {
  PlaySound("coin_magic_06.ogg");
  for (const char* effect : {"StarBurst2", "StarBurst1.smaller.white"}) {
    FireParticle(counter, effect, Center, particleLayer);
  }
  CorrectedPop(counter);
}

}  // namespace

SCRIPT(Confetti, Actor screen) { ThrowConfetti(screen, "_normal_shape"); }
SCRIPT(Confetti_short, Actor screen) { ThrowConfetti(screen, "_normal_shape_short"); }

SCRIPT(Animate_GettingTricks, Actor counter) {
  LogLine("Animate_GettingTricks: " + ToText(counter.name));
  Receive(counter);
}

SCRIPT(Animate_GettingSpins, Actor counter) {
  LogLine("Animate_GettingSpins: " + ToText(counter.name));
  Receive(counter);
}

SCRIPT(Animate_GettingTicks, Actor counter) { Receive(counter); }
// The stars are put on the dialog's own particle layer.
SCRIPT(Animate_GettingBoosts_dialog, Actor counter, Actor dialog) { Receive(counter, dialog["hgeParticles"]); }
SCRIPT(Animate_GettingShopItem_dialog, Actor counter, Actor dialog) { Receive(counter, dialog["hgeParticles"]); }

SCRIPT(RefreshContinueToken, Actor, Actor token, Actor quantityLabel, int oldQuantity) {
  // Only a token that stood at 0 has to come in from the top. The script waits for the slide, so
  // that the burst and the pop happen where the token comes to rest.
  if (oldQuantity == 0) {
    PlaySound("catapult_release_small_01.ogg");
    SlideOn(token, 150, "top", "wait");
  }
  quantityLabel.visible = token.visible = true;
  Receive(token);
}

// Leaves a line in the log and shows nothing.
SCRIPT(PurchaseWasMade, Actor parentScreen, Value name) {
  LogLine("PurchaseWasMade: " + ToText(name) + " parentScreen " + ToText(parentScreen.name));
}

// Confetti, and the glows behind a gift.

#include "App/Scripts/AppDialogs/Kit/Festive.h"

#include "App/Scripts/Look/Glow.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

// Effects fired on a dialog need its child `hgeParticles`, which DialogCommon provides.
MODULE(AppDialogs)

namespace {

constexpr double kGlowScale = 1.75;

}  // namespace

void FireEffects(const Actor& dialog, const Actor& at, std::initializer_list<const char*> effects) {
  for (const char* effect : effects) FireParticle(at, effect, Center, dialog["hgeParticles"]);
}

// Without a part the confetti starts from the dialog itself. The loop fires six effects at once,
// from `Confetti1_normal_shape_short` to `Confetti6_normal_shape_short`, so all six must exist
// under these names.
void FireConfetti(const Actor& dialog, const Actor& part) {
  const Actor from = part ? part : dialog;
  for (int number = 1; number <= 6; ++number) {
    FireParticle(from, Format("Confetti%d_normal_shape_short", {number}), MidTop, dialog["hgeParticles"]);
  }
}

void CheerWithConfetti(const Actor& dialog) {
  PlaySound("air_cannon_pressure_release_02.ogg");
  FireConfetti(dialog);
  PlaySound("crowd_indoor_cheer_02.ogg");
}

// The trail is a child of the actor, but names its layer by tag, so the actor needs no reference
// to the dialog.
FUNCTION(Actor, AddTrail_dialog, Actor actor, std::string file) {
  const Actor trail = CreateInstance(Table{
      {"class", "hgeParticleSystemActor"},
      {"name", "particleTrail"},
      {"file", file},
      {"alignment", Center},
      {"targetTag", "hgeParticles_tag"},
  });
  actor.AddChild(trail);
  return trail;
}

// It has no end of its own. "wait" holds the loop until each scaling is done, so a full pulse,
// down to 0.8 and back to 1.75, takes 2 * 222 = 444.
SCRIPT(Glow_Pulse, Actor glow) {
  for (;;) {
    for (const double scale : {0.8, kGlowScale}) ScaleTo(glow, Point{scale, scale}, 222, "wait");
  }
}

// Both glows share one place and size, and only `Glow2` pulses. Its `scripts` list names the
// turning along with the pulse, so that it does both.
Value Glows(Point offset) {
  const Value place =
      Table{{"alignmentOffset", offset}, {"size", {170, 170}}, {"extraScale", kGlowScale}, {"zorder", 0}};
  return Table{
      {"Glow", BrightGlow(0.025, place)},
      {"Glow2", With(FaintGlow(0.015, place), Table{{"scripts", {Turning(0.015), "Glow_Pulse"}}})},
  };
}

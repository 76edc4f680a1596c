// Confetti, and the glows behind a gift.

#include "App/Scripts/AppDialogs/Shop/Festive.h"

#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

MODULE(AppDialogs)

namespace {

// Both the scale at which the glows start and the upper end of the pulse, so Glow_Pulse comes back
// to the size that Glows gave.
constexpr double kGlowScale = 1.75;

}  // namespace

void FireConfetti(const Actor& dialog) {
  for (int number = 1; number <= 6; ++number) {
    FireParticle(dialog, Format("Confetti%d_normal_shape_short", {number}), MidTop, dialog["hgeParticles"]);
  }
}

// The speed is a property of the glow, so one script serves both: 0.025 turns make 9 degrees a
// second, a full turn in 40 seconds, and 0.015 make 5.4 degrees.
SCRIPT(Glow_Turn, Actor glow) { RotateAtSpeed(glow, Degrees(360 * glow["turnsPerSecond"].Number())); }

SCRIPT(Glow_Pulse, Actor glow) {
  // The loop has no end of its own. Waiting for each scaling keeps the next one from starting over
  // it.
  for (;;) {
    for (const double scale : {0.8, kGlowScale}) ScaleTo(glow, Point{scale, scale}, 222, "wait");
  }
}

Value Glows(Point offset) {
  const auto glow = [&](int alpha, double turnsPerSecond, const Value& more) {
    return With(PlacedImage("Glow.png", Center, offset, Table{
        {"size", {170, 170}},
        {"alpha", alpha},
        {"extraScale", kGlowScale},
        {"turnsPerSecond", turnsPerSecond},
    }), more);
  };
  return Table{
      {"Glow", glow(200, 0.025, Table{{"shaderType", "SHADERTYPE_ADDITIVEALPHABLEND"}, {"scripts", {"Glow_Turn"}}})},
      {"Glow2", glow(100, 0.015, Table{{"scripts", {"Glow_Turn", "Glow_Pulse"}}})},
  };
}

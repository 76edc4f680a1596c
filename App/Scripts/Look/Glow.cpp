/*
 * Builds glow pictures with a turning script attached; the bright one is the faint one with other
 * properties laid over it.
 */
#include "App/Scripts/Look/Glow.h"

#include "App/Scripts/Look/Placed.h"
#include "OrvoEngine/Scripts/Rotator.h"

Value Turning(double revolutionsPerSecond) {
  return MakeFunction([=](Actor actor) { RotateAtSpeed(actor, Revolutions(revolutionsPerSecond)); });
}

Value FaintGlow(double revolutionsPerSecond, const Value& more) {
  return With(PlacedImage("Glow.png", Center, {},
                          Table{{"zorder", -1}, {"alpha", 100}, {"scripts", {Turning(revolutionsPerSecond)}}}), more);
}

// The caller's properties go on last: alpha 100 becomes 200, and an alpha in `more` replaces both.
Value BrightGlow(double revolutionsPerSecond, const Value& more) {
  return FaintGlow(revolutionsPerSecond,
                   With(Table{{"alpha", 200}, {"shaderType", "SHADERTYPE_ADDITIVEALPHABLEND"}}, more));
}

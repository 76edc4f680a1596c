// The counts on bombs, floor bombs and tornados. A bomb reddens and shivers as its count runs out, and a tornado
// gathers in three stages.

#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Play/Board/Board.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Format.h"
#include "Host/Script/Clock.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

// Writes a count onto a view and its decoration, and picks the look from that count. The CountDown
// scripts add sound and shaking to this, while the AtRest functions set the same look without
// them. Both go through ShowCount first, then ShowUrgency for a bomb or ShowTornadoStage for a
// tornado. The shivers are loops that end only from outside.
MODULE(AppMatchAnimations)

namespace {

Actor BombOf(const Actor& view) { return view[view["BombDecoration"] ? "BombDecoration" : "FloorBombDecoration"]; }

// Each round draws the picture 1 to the left, 1 to the right and in its place. A kill may leave it
// off its place, so ShowUrgency clears the offset itself.
void ShiverAround(const Actor& actor, double legTime) {
  for (;;) {
    for (const double x : {-1, 1, 0}) {
      actor.object().drawnOffset = {x, 0};
      ScriptDelay(legTime + TICK_INTERVAL, "DialogTimers");
    }
  }
}

void ShowUrgency(const Actor& view, int turns) {
  constexpr const char* kShivers[] = {"ShiverFastest", "ShiverFast", "Shiver"};
  const Actor bomb = BombOf(view);
  const bool isUrgent = turns >= 1 && turns <= 3;
  // The old shiver goes first, or two loops would write the same offset at different speeds.
  bomb.KillTaggedScripts("Shiver");
  bomb.object().drawnOffset = {};
  // Only 1 to 3 turns get here, which keeps the index within the array: 1 takes ShiverFastest, 3
  // takes Shiver.
  if (isUrgent) bomb.AddScript(kShivers[turns - 1], "Shiver");
  if (view["isFloorBomb"]) bomb.image = turns > 0 ? "Floorbomb_red2.png" : "Floorbomb_explode.png";
  else bomb.image = isUrgent ? Format("Bomb_red%d.png", {turns}) : "Bomb.png";
  bomb["TurnsLabel"].visible = turns > 0;
  bomb["explosion"] = turns > 0 ? Value() : PlacedImage("Explosion.png", Center);
}

// The count is kept as a number, too, since the label may be hidden.
void ShowCount(const Actor& view, const Actor& overlay, const char* field, int turns) {
  // Read before the field is overwritten below. On the first call the field is not set, so a new
  // count never looks like a risen one.
  const bool hasRisen = view[field] && turns > view[field].Integer();
  if (hasRisen) overlay["TurnsLabel"].AddScript("Animate_GettingTicks");
  view[field] = turns;
  for (const char* label : {"TurnsLabel", "TurnsLabelShadow"}) {
    if (overlay[label]) overlay[label].text = std::to_string(turns);
  }
}

void ShakeOnce(const Actor& overlay, const char* sound) {
  PlaySound(sound);
  if (!overlay.HasTaggedScript("Shake")) overlay.AddScript("Shake");
  RunAs(overlay, "Pop", [overlay] { PopToRest(overlay, {1.2, 1.2}, 250, 100); });
}

// 1 to 3. A short one begins further on.
int TornadoStage(int startingTurns, int turns) {
  if (startingTurns <= 2) return std::clamp(4 - turns, 1, 3);
  // Thirds of the starting count: from 9, turns 9 to 7 give stage 1, 6 to 4 stage 2, and 3 or
  // fewer stage 3. A start below 3 would make the divisor 0, and has returned above.
  return std::clamp(1 + (startingTurns - turns) / (startingTurns / 3), 1, 3);
}

void ShowTornadoStage(const Actor& cloud, int stage, int turns, double fadeTime) {
  for (int each = 1; each <= 3; ++each) {
    const Actor image = cloud[Format("Tornado%d", {each})];
    // Images that are already as they should be are left alone, so a turn within the same stage
    // starts no new fade.
    if (each == stage && !image.visible) FadeIn(image, fadeTime);
    if (each != stage && image.visible) FadeOut(image, fadeTime);
  }
  if (turns <= 1 && !cloud.HasTaggedScript("TornadoShake")) cloud.AddScript("TornadoShake");
}

}  // namespace

// They move only the picture, so that no slide of the actor is disturbed.
SCRIPT(Shiver, Actor actor) { ShiverAround(actor, 32); }
SCRIPT(ShiverFast, Actor actor) { ShiverAround(actor, 23); }
SCRIPT(ShiverFastest, Actor actor) { ShiverAround(actor, 13); }
SCRIPT(TornadoShake, Actor cloud) { ShiverAround(cloud.parent(), 18); }

// It has reached the floor, and counts from the next move on.
SCRIPT(UpdateFloorBombState, Actor, Actor view, int turns) {
  view["turnsToLoss"] = turns;
  BombOf(view).image = "Floorbomb_red1.png";
  BombOf(view).AddScript("Shiver");
}

SCRIPT(BombCountDown, Actor, Actor view, int turns) {
  const Actor bomb = BombOf(view);
  ShowCount(view, bomb, "turnsToLoss", turns);
  // This also creates the explosion that is scaled in below, so it must come first.
  ShowUrgency(view, turns);
  if (turns > 0) return ShakeOnce(bomb, "PHAT_A_short.ogg");
  PlaySound("Explo_Small_03_crop.ogg");
  ScaleIn(bomb["explosion"], Point{0, 0}, 50);
  ScriptDelay(300);
  PlaySound("horn_lose_05.ogg");
}

SCRIPT(TornadoCountDown, Actor, Actor view, int startingTurns, int turns) {
  const Actor cloud = view["TornadoDecoration_Front"];
  ShowCount(view, cloud, "turnsToVanish", turns);
  if (turns <= 0) return;
  ShakeOnce(cloud, "windgust02.ogg");
  ShowTornadoStage(cloud, TornadoStage(startingTurns, turns), turns, 300);
}

void ShowBombAtRest(const Actor& view, int turns, bool isJustArmed) {
  if (isJustArmed) return Script_UpdateFloorBombState({}, view, turns);
  ShowCount(view, BombOf(view), "turnsToLoss", turns);
  ShowUrgency(view, turns);
}

void ShowTornadoAtRest(const Actor& view, int startingTurns, int turns) {
  const Actor cloud = view["TornadoDecoration_Front"];
  ShowCount(view, cloud, "turnsToVanish", turns);
  // A count above its start is taken as the start: 5 turns with a start of 3 gives stage 1.
  ShowTornadoStage(cloud, TornadoStage(std::max(startingTurns, turns), turns), turns, 0);
}

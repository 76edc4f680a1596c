/*
 * Plays the rewards of an end dialog with sounds, effects and movement. `FlyGold` and `FlyStar`
 * pick the flier and its sounds and leave the flight to `FlyIntoCounter`, which adds the amount to
 * the `HeldCounter` on landing. Star numbers run from 1 to 3 and choose both the star goal and the
 * row of `kStarSounds`. The check marks and the voice lines stand apart from this and share no
 * state with it.
 */
#include "App/Scripts/AppDialogs/Level/Presentation.h"

#include <algorithm>

#include "App/Scripts/AppDialogs/Kit/Festive.h"
#include "App/Scripts/AppDialogs/Level/GoalPanel.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

namespace {

// Shrinking, sliding and the star's turn share this time, so that they end together.
constexpr double kFlightTime = 150;

struct StarSounds {
  const char *chime, *goldCoin, *starCoin, *goldEffect;
};
// Star 1 uses row 0, hence the `star - 1` wherever the table is read.
constexpr StarSounds kStarSounds[] = {
    {"slot_machine_win_05.ogg", "coin_magic_03.ogg", "coin_magic_05.ogg", "StarToss1.bigger.yellow.less"},
    {"slot_machine_win_06.ogg", "coin_magic_03_2.ogg", "coin_magic_05_2.ogg", "StarToss1.bigger.yellow"},
    {"slot_machine_win_03.ogg", "coin_magic_03_7.ogg", "coin_magic_05_7.ogg", "StarToss1.bigger.yellow.more"},
};

void FlyIntoCounter(const Actor& dialog, const Actor& flier, HeldCounter& held, int amount, const Landing& landing) {
  AddTrail_dialog(flier, "GoldSparkleTrail1");
  PlaySound("swish05.ogg");
  flier.layer = kFlightLayer;
  ScaleTo(flier, Point{0.25, 0.25}, kFlightTime);
  // The slide works in the coordinates of the flier's parent, so the counter's global centre is
  // converted first. Half the flier's size comes off because its position is a corner: a flier of
  // 40 by 40 bound for (200, 20) slides to (180, 0).
  const Point target = flier.parent().GlobalToLocalCoord(held.Counter().GetGlobalCenterPoint());
  SlideAndWait(flier, target - Point(flier.size) * 0.5, kFlightTime);
  flier.alpha = 0;  // its trail stays
  LandOnCounter(flier, held.Counter(), held.Add(amount), held.Bar(), dialog["hgeParticles"], landing);
}

}  // namespace

void PopWithBurst(const Actor& dialog, const Actor& actor, const char* effect) {
  PlaySound("pop_sparkle_01.ogg");
  FireEffects(dialog, actor, {effect});
  Pop(actor);
}

void LightStar(const Actor& dialog, int star, bool wobbles) {
  const Actor button = StarGoalOf(dialog, star)["Star"];
  PlaySound(kStarSounds[star - 1].chime);
  PopWithBurst(dialog, button);
  if (wobbles) button.AddScript("JelloSquare", "Star");
  button.AddScript("SparkleLoop", "Star");
}

void FlyGold(const Actor& dialog, int star, HeldCounter& gold, int amount) {
  const StarSounds& sounds = kStarSounds[star - 1];
  PlaySound(sounds.goldCoin);
  FlyIntoCounter(dialog, StarGoalOf(dialog, star)["Gold"], gold, amount,
                 {.effect = sounds.goldEffect, .popOut = 100, .popBack = 50});
}

void FlyStar(const Actor& dialog, int star, HeldCounter& stars) {
  // A copy flies, so the star that was lit stays in its place.
  const Actor copy = StarGoalOf(dialog, star)["FlyingStar"];
  copy.visible = true;
  RotateTo(copy, Revolutions(1), kFlightTime);
  PlaySound(kStarSounds[star - 1].starCoin);
  FlyIntoCounter(dialog, copy, stars, 1, {.sound = "slot_machine_win_07.ogg"});
}

void PopCheck(const Actor& dialog, const Actor& check) {
  FireEffects(dialog, check, {"StarToss1.smaller", "SparkleBurst1", "Shine2"});
  Pop(check);
  FireEffects(dialog, check, {"Sparks1"});
}

void BringCheckSlowly(const Actor& dialog, const Actor& check) {
  PlaySound("Magic_SpeedPickup.ogg");
  FadeIn(check, 500);
  // Fade and scaling both take 500, and the "wait" here holds the script for them. The sound is
  // then cut off just as the check lands.
  ScaleIn(check, Point{2, 2}, 500, "wait");
  StopSound("Magic_SpeedPickup.ogg");
  PlaySound("Magic_Respawn38.ogg");
  PopCheck(dialog, check);
  PlaySound("slot_machine_spin_04_short.ogg");
  ScriptDelay(1350);
  PlaySound("slot_machine_win_19.ogg");
}

// The first match wins, so the lines must run from the highest ratio down. With ratios 2, 1.5 and
// 1, a score of 3200 for a goal of 2000 misses 4000 but reaches 3000 and plays the second line. If
// no ratio is reached, nothing is played.
void Exclaim(int score, int goal, std::span<const VoiceLine> lines) {
  const auto line = std::ranges::find_if(lines, [=](const VoiceLine& row) { return score >= row.ratio * goal; });
  if (line != lines.end()) PlaySound(line->sound);
}

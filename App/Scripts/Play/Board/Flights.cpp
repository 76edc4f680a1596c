// Pulses, sparkles that fly to a point and burst there, and the parts that a broken thing throws about. What flies has
// the fields `destination`, in its parent's frame, and `duration`; perhaps also `waypoint` and `hangtime`.

#include "App/Scripts/Play/Board/Board.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Format.h"
#include "Host/Core/Random.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/LinearFader.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

// Moves, pulses and bursts actors by scripts that run on the actor itself and read their orders
// from its fields. SendSparkle makes a particle actor, writes `destination` and `duration` into it
// and adds FlyToDestination. AddBurstFor picks what happens at the far end: a second script on the
// same sparkle that waits for the same duration, or one on the vault. The pulses loop until they
// are stopped from outside.
MODULE(AppMatchAnimations)

namespace {

// The resting scale is read once, before the loop. Without `restScale` the present scale counts as
// rest, so a pulse begun on a swollen actor would keep that larger size as its base.
void Pulse(const Actor& actor, double factor, double time) {
  const Point rest = actor["restScale"] ? RestScale(actor) : Point(actor.extraScale);
  for (;;) {
    for (const Point scale : {rest * factor, rest}) {
      ScaleTo(actor, scale, Slowed(time));
      ScriptDelay(Slowed(time));
    }
  }
}

// A missing duration counts as 0. The value is used as it stands, so whoever sets it must have
// passed it through Slowed already.
double DurationOf(const Actor& actor) { return actor["duration"] ? actor["duration"].Number() : 0; }

// The waypoint splits the time, not the distance: with a duration of 200 each leg takes 100,
// however long it is, and the arrival stays at 200.
void Fly(const Actor& actor) {
  const double time = actor["waypoint"] ? DurationOf(actor) / 2 : DurationOf(actor);
  if (actor["waypoint"]) MoveAndWait(actor, As<Point>(actor["waypoint"]), time);
  MoveAndWait(actor, As<Point>(actor["destination"]), time);
}

// Its particles have time to go out.
void HangAndGo(const Actor& actor) {
  if (const Actor trail = actor.HasMethod("Pause") ? actor : actor.FindChild("particleTrail")) trail.Call("Pause");
  // A given hangtime is taken unslowed; the default of 500 is slowed.
  ScriptDelay(actor["hangtime"] ? actor["hangtime"].Number() : Slowed(500));
  actor.Destroy();
}

void Boom(const Actor& actor) { ParticlesAt(actor, {"StarToss1.smaller", "SparkleBurst1", "ColorBomb1"}); }

}  // namespace

SCRIPT(PulseContinuously, Actor actor) { Pulse(actor, 1.2, 150); }
SCRIPT(PulseUpAndDown, Actor actor) { Pulse(actor, actor.parent()["isTorch"] ? 1.25 : 1.5, 500); }

SCRIPT(PulseAlphaContinuously, Actor actor) {
  // A start put off by 0 to 800 in steps of 200 lets actors that begin together blink out of step.
  ScriptDelay(Slowed(200 * RandomInteger(0, 4)));
  for (;;) {
    for (const double alpha : {0, 255}) FadeAndWait(actor, alpha, Slowed(750));
    ScriptDelay(Slowed(300));
  }
}

SCRIPT(FlyToDestination, Actor actor) {
  Fly(actor);
  HangAndGo(actor);
}

SCRIPT(FlyToDestination_BURST, Actor actor) {
  Fly(actor);
  actor.alpha = 0;
  Boom(actor);
  HangAndGo(actor);
}

// This does not move the actor. It waits as long as the flight that another script makes on it,
// which is why both read the same field.
SCRIPT(BoomAtDestination, Actor actor) {
  ScriptDelay(DurationOf(actor));
  Boom(actor);
}

SCRIPT(BoomAtDestination_pattern, Actor actor) {
  ScriptDelay(DurationOf(actor));
  ParticlesAt(actor, {"Boom1_small"});
}

// The gem that the rock held flies out of it.
SCRIPT(BoomAtDestination_bedrock, Actor actor, std::string icon) {
  PlaySound("ice_pick_impact_05.ogg");
  ScriptDelay(DurationOf(actor));
  // An icon "GemRed.png" fires "GemRedToss"; the cut at the first dot drops the ending.
  if (icon.starts_with("Gem")) FireParticle(actor, icon.substr(0, icon.find('.')) + "Toss");
  ParticlesAt(actor, {"ColorBomb2", "StoneBreak4_dark"});
  PlaySound("cave_rocks_crashing_07.ogg");
}

// On the vault, so that it opens once, however many sparkles reach it.
SCRIPT(BoomAtDestination_vault, Actor vault) {
  if (RunsTwice(vault, "BoomAtDestination_vault")) return;
  PlaySound("ice_pick_impact_05.ogg");
  ScriptDelay(250);
  ShowChildren(vault, {"IconDecoration", "Front"}, false);
  PlaySounds({"slot_machine_win_19.ogg", "prison_door_open.ogg", "latch_open.ogg"});
  ParticlesAt(vault, {"DiamondToss_Lava", "SparkleBurst_MultiLava"});
  ScriptDelay(450);
  vault.Destroy();
}

// The vault runs its own script with its own wait of 250, not the sparkle's duration. The
// bedrock's icon is read here and handed over, so that the script need not look at the view after
// the flight.
void AddBurstFor(const Actor& sparkle, const Actor& view) {
  if (view["isVault"]) return view.RunScript("BoomAtDestination_vault");
  if (!view["isBedRock"]) return sparkle.AddScript("BoomAtDestination_pattern");
  const Value icon = view["IconDecoration"] ? Value(view["IconDecoration"].image) : Value("");
  AddScriptWithParams(sparkle, "BoomAtDestination_bedrock", icon);
}

// It sets out with the next tick.
Actor SendSparkle(const Actor& views, const std::string& effect, Point from, Point to, double milliseconds) {
  const Actor sparkle = CreateInstance(Table{
      {"class", "hgeParticleSystemActor"},
      {"file", effect + ".orvo_particle"},
      {"position", from},
      {"destination", to},
      {"duration", milliseconds},
      {"layer", 6},
  });
  views["AllMatchAnimations"].AddChild(sparkle);
  sparkle.AddScript("FlyToDestination");
  return sparkle;
}

void GiftBoxToss(const Actor& box) {
  // The spooky skin goes before the nature one where both flags are set.
  const std::string skin = box["isSpookyBox"] ? "SpookyGiftBox" : box["isNatureBox"] ? "NatureGiftBox" : "GiftBox";
  const std::pair<std::string, Point> parts[] = {{Format("LidOption%d", {RandomInteger(1, 3)}), {0, -11}},
                                                 {"Front", {0, 10}}, {"RightSide", {10, 0}}, {"LeftSide", {-10, 0}}};
  for (const auto& [part, offset] : parts) FireParticle(box, skin + part, Center, {}, offset);
}

// Numbered clockwise from the top left.
void TossCorners(const Actor& view, const std::string& effect, const std::string& ending, double spread) {
  int number = 0;
  for (const Point corner : {Point{-1, -1}, Point{1, -1}, Point{1, 1}, Point{-1, 1}}) {
    // The number is raised before use, so the names run from 1 to 4; a spread of 10 puts the first
    // piece at (-10, -10).
    FireParticle(view, effect + std::to_string(++number) + ending, Center, {}, corner * spread);
  }
}

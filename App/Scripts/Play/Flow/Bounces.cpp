// Short bounces for any actor, which end where they began, and the pointing hand.

#include "App/Scripts/Play/Flow/Flow.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(AppGameAnimations)

void HopAndReturn(const Actor& actor, double points) { Jolt(actor, {{{0, -points}, 40}, {{0, 0}, 60}}); }
void DipAndReturn(const Actor& actor, double points) { Jolt(actor, {{{0, points}, 60}, {{0, 0}, 100}}); }

SCRIPT(Animate_UpAndDown, Actor actor) {
  Jolt(actor, {{{0, -10}, 50}, {{0, 0}, 200}, {{0, 4}, 50}, {{0, 0}, 100}});
}

SCRIPT(Animate_DownAndUp, Actor actor) {
  Jolt(actor, {{{0, 10}, 50}, {{0, 0}, 200}, {{0, -4}, 50}, {{0, 0}, 100}});
}

SCRIPT(Bounce_UpAndBack, Actor actor, std::optional<double> amount) { HopAndReturn(actor, amount.value_or(6)); }
SCRIPT(Bounce_DownAndBack, Actor actor, std::optional<double> amount) { DipAndReturn(actor, amount.value_or(6)); }
SCRIPT(AnimateGoalUpdated, Actor, Actor goal) { DipAndReturn(goal, 6); }

// The fingertip reaches into the target, but leaves a small one to be seen.
SCRIPT(PointOutTap, Actor gameScreen, Value actorOrName) {
  const Actor pointer = gameScreen.FindChild("TapHerePointer");
  const Actor target = actorOrName.IsText() ? gameScreen.FindChild(actorOrName) : Actor(actorOrName);
  pointer.KillAllScripts();
  pointer.extraScale = {1, 1};  // a swing was perhaps broken off
  const double depth = std::clamp(target.height - 30, 8.0, 60.0);
  pointer.SetGlobalPoint(MidBottom, target.GetGlobalPoint(MidTop) + Point{4, depth});
  pointer.AddScript("TapHereAction");
  pointer.visible = true;
}

SCRIPT(PointOutTap_stop, Actor gameScreen) {
  const Actor pointer = gameScreen.FindChild("TapHerePointer");
  pointer.KillAllScripts();
  pointer.visible = false;
}

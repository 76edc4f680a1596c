// The badges of what is new, and of the daily challenge.

#include "App/Scripts/Menu/MenuParts.h"
#include "Host/Actor/Actor.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

MODULE(MenuScreen)

FUNCTION(void, MarkAsNew, Value item) {
  if (!item) return;
  const Actor actor = item;
  actor["NewMarker"] = Resource("NewMarker");
  if (const Value offset = actor["newOffset"]) actor["NewMarker"].alignmentOffset = As<Point>(offset);
}

FUNCTION(void, MarkAsOld, Value item) {
  if (!item) return;
  const Actor actor = item;
  actor["NewMarker"] = nullptr;
}

SCRIPT(NewMarkerScript, Actor badge) {
  badge.visible = false;
  if (badge.parent().IsGloballyVisible()) {
    ScaleIn(badge, Point{0, 0}, 200);
    PlaySound("slot_machine_win_23.ogg");
    FireParticle(badge, "SparkleBurst1");
    Pop(badge, badge["popAdjustments"]);
  }
  for (;;) {  // it stays attached as long as the badge is there
    ScriptDelay(10000);
    ScriptBreak();
  }
}

// The daily challenge: the bar of its button fills before a new one can be played.

SCRIPT(UpdateChallenge, Actor screen) {
  const Actor button = screen.FindChild("StartChallengeButton");
  const Actor progress = button["Progress"];
  button.active = false;
  button["CheckMark"].visible = false;
  progress.visible = true;
  ScriptDelay(550);
  constexpr int kSteps = 20;
  for (int step = 1; step <= kSteps; ++step) {
    ScriptBreak();
    progress["ProgressBar"].width = (progress.width - 2) * step / kSteps;
  }
  progress.visible = false;
  PlaySound("Rillane_Chimes.ogg");
  screen.Call("OnSimulatorFinish");
}

SCRIPT(BeatenChallenge, Actor screen) {
  const Actor button = screen["RootActor"]["StartChallengeButton"];
  if (!button) return;
  const Actor checkMark = button["CheckMark"];
  checkMark.visible = false;
  ScriptDelay(500);
  checkMark.visible = true;
  Pop(checkMark);
  FireParticle(checkMark, "StarBurst_Blue_Small");
  PlaySound("slot_machine_win_19.ogg");
}

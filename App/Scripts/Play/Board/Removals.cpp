// How pieces leave the board: after a match, under a slot gem, into a gem eater, or with a tornado.

#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Play/Board/Board.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Actor/Actor.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

// Gives each kind of leaving piece its farewell and destroys its view at the end. Matched pieces
// get a fixed time from FarewellTime or shrink. A gem eater is driven by three scripts: GemEater
// swallows a piece, GemEaterAttempt shows a bite that fails, and GemEaterUpdate waits for both
// before it sets the jaws for the next turn. SetGemEaterImage turns the state names they pass into
// images. Flags on `views` keep several eaters from sounding at once.
MODULE(AppMatchAnimations)

namespace {

// ScaleTo doesn't hold the script, so the delay of the same length does. `milliseconds` must come
// already slowed, as it is used as it stands in both.
void Shrink(const Actor& view, double milliseconds) {
  ScaleTo(view, Point{0, 0}, milliseconds);
  ScriptDelay(milliseconds);
  view.visible = false;
}

// How long the farewell of a piece takes that doesn't shrink.
std::optional<double> FarewellTime(const Actor& view) {
  // The first test that fits wins, so the order counts. The times are plain ones that the caller
  // slows. The last safe gets the opening time on top of the dial time.
  if (view["isSafe"]) return safeDialTime + (view["isLastSafe"] ? safeOpenTime : 0);
  if (view["isElevator"]) return elevatorDoorTime + elevatorWaitTime;
  if (view["isMultiLava"]) return 1000;
  if (HasAny(view, {"isTotem", "isTorch"}) || view["skinVariant"] == Value("Lantern")) return 200;
  if (view["isBoomerang"]) return 450;
  // Zero isn't the same as no value: these are destroyed without any wait, while nullopt makes the
  // caller shrink the piece.
  if (HasAny(view, kStones)) return 0;
  if (HasAny(view, {"isCrate", "isBarrel", "isBarrel2", "isRealBarrel", "isRealBarrel2"})) return 0;
  return std::nullopt;
}

}  // namespace

void RemoveMatchedPieceAnimation(const Actor& view) {
  ScriptBreak();
  view.zorder = -1;
  if (const auto time = FarewellTime(view)) {
    ScriptDelay(Slowed(*time));
  } else {
    // A toggle first has time to flip and then shrinks, so its view lasts for switchToggleTime +
    // 500 before slowing.
    if (view["isToggle"]) ScriptDelay(Slowed(switchToggleTime));
    Shrink(view, Slowed(500));
  }
  view.Destroy();
}

// The view is kept for a while, since the effects of the gem that covers it may read it.
SCRIPT(RemovePieceAnimation, Actor, Actor view) {
  RunAs(view, "RemovePieceAnimation", [view] {
    view.zorder = -1;
    if (view["isLockedLaser"]) ScriptDelay(Slowed(1000));
    else Shrink(view, Slowed(250));
    // Shrink has hidden the view already. This line is for the locked laser, which stays at full
    // size for its second and would otherwise show for two more.
    view.visible = false;
    ScriptDelay(2000);
    view.Destroy();
  });
}

SCRIPT(RemoveLockAnimation, Actor, Actor lock) {
  ScriptDelay(Slowed(50));
  PlaySound("jail_cell_door_metal_impact_14.ogg");
  ScriptDelay(Slowed(200));
  // Corners and particles are placed by the lock, so they have to start before it is destroyed.
  TossCorners(lock, "LockCorner", "", 9);
  PlaySounds({"slot_machine_win_19.ogg", "Rillane_Chimes.ogg"});
  ParticlesAt(lock, {"MagicPoof1", "StarBurst2"});
  if (lock["isOpalLock"]) ParticlesAt(lock, {"OpalParticle", "OpalParticle", "OpalParticle", "OpalParticle"});
  else ParticlesAt(lock, {"DiamondToss"});
  lock.Destroy();
}

// Gem eaters

FUNCTION(void, SetGemEaterImage, Actor eater, std::string state, Value skinVariant) {
  const bool isShark = skinVariant == "SharkEater";
  // A state that isn't listed, such as "retracted", leaves `jaws` empty, and both images are then
  // cleared. "open" gives "GemEater_Open.png", or "GemEater_Shark_Open.png" for the shark.
  const std::string jaws = state == "open" ? "Open" : state == "midway" ? "Midway" : state == "closed" ? "Closed" : "";
  const std::string image = (isShark ? "GemEater_Shark_" : "GemEater_") + jaws;
  eater["Front"].image = jaws.empty() ? "" : image + ".png";
  // The shark alone has a back image, and not with closed jaws.
  eater["Back"].image = isShark && !jaws.empty() && jaws != "Closed" ? image + "_Back.png" : "";
}

namespace {

// Several eaters of one move are heard as one.
bool IsFirst(const Actor& views, const char* hasSounded) {
  // The first caller sets the flag and gets true. Later ones find it set and get false, for as
  // long as it stays on `views`.
  if (views[hasSounded]) return false;
  views[hasSounded] = true;
  return true;
}

void LetWingsEscape(const Actor& view) {
  view["WingedGemDecoration"].AddScript("Flap");
  PopToRest(view, {1.5, 1.5}, Slowed(250), Slowed(250));
  PlaySound("pop_sparkle_02.ogg");
  ReleaseWings(view, "PopWings_GemEater");
}

Actor CloseJawsOver(const Actor& view, const Actor& eater, const Value& skin) {
  // The overlay is a child of the piece and takes on its scale, so that is divided out. With an
  // eater at 0.9 and a piece at 0.6 it gets 1.5, and 0.6 x 1.5 is 0.9 again.
  const double scale = eater.extraScale.x / RestScale(view).x;
  view["GemEaterOverlay"] = Placed("GemEaterView", Center, Point{}, Table{{"layer", 2}, {"extraScale", scale}});
  SetGemEaterImage(view["GemEaterOverlay"], "closed", skin);
  SetGemEaterImage(eater, "retracted", skin);
  return view["GemEaterOverlay"];
}

}  // namespace

SCRIPT(GemEater, Actor views, Actor view, Value skinVariant, Actor eater) {
  const bool isShark = skinVariant == "SharkEater";
  const bool crunches = !view["isGem"] || HasAny(view, {"isBomb", "isFloorBomb", "isHorizontalSplash",
                                                        "isVerticalSplash", "isAreaSplash"});
  // The flag is read here, ahead of TakeFlag below, so that the longer delay for wings is still
  // chosen.
  SetDropDelay(views, Slowed(view["isWinged"] ? 800 : 300));
  view.zorder = -1;
  if (TakeFlag(view, "isWinged")) LetWingsEscape(view);
  if (IsFirst(views, "hasEaterSounded")) {
    PlaySound("jail_cell_door_metal_impact_14.ogg");
    if (isShark || crunches) PlaySound(isShark ? "mouse_trap_release_04.ogg" : "cave_rocks_crashing_06.ogg");
  }
  const Actor jaws = CloseJawsOver(view, eater, skinVariant);
  if (crunches) ParticlesAt(view, {"Boom1", "Break", "WoodBreak4"});
  else ParticlesAt(view, {"Boom1_small"});
  if (isShark) jaws.AddScript("Shake");
  ScriptDelay(Slowed(isShark ? 200 : 100));
  // The jaws are a child of the view, so the shark shrinks away together with its prey.
  if (isShark) ScaleTo(view, Point{0, 0}, Slowed(200));
  if (view["isCannonball"]) PlaySound("low_frequency_impact_20c.ogg");
  ScriptDelay(Slowed(200));
  view.Destroy();
}

SCRIPT(GemEaterUpdate, Actor views, Actor eater, int turnsLeft, Value skinVariant) {
  ScriptBreak();
  // An attempt ends by setting the jaws to "open". Without this wait it could overwrite the image
  // that is set below.
  for (const char* bite : {"GemEaterAttempt", "GemEater"}) WaitForTaggedScriptCompletion(views, bite);
  if (!eater) return;
  // Worked out before the images change: an empty front means that the shark was under water until
  // now. Afterwards the front is filled and the test would fail.
  const bool surfaces = turnsLeft == 0 && skinVariant == "SharkEater" && Value(eater["Front"].image) == "";
  SetGemEaterImage(eater, turnsLeft == 0 ? "open" : "retracted", skinVariant);
  eater["Front"].layer = 2;
  if (!surfaces) return;
  if (IsFirst(views, "hasSharkSounded")) PlaySound("splash_small_01.ogg");
  // It starts flattened to 0.8 of its height, so the pop to 1.2 looks like a leap out of the
  // water.
  eater.extraScale = RestScale(eater) * Point{1, 0.8};
  WhileItLives(eater, [eater] { PopToRest(eater, {1, 1.2}, Slowed(125), Slowed(200)); });
}

// On nothing, or on what it can't swallow.
SCRIPT(GemEaterAttempt, Actor, Actor eater, bool isEmpty, Value skinVariant) {
  SetGemEaterImage(eater, isEmpty ? "closed" : "midway", skinVariant);
  if (!isEmpty) {
    PlaySound("metal_metal_hit_05.ogg");
    eater.AddScript("Shake");
  }
  ScriptDelay(Slowed(isEmpty ? 300 : 500));
  // The eater may have gone during the delay, so it is checked again.
  if (eater) SetGemEaterImage(eater, "open", skinVariant);
}

SCRIPT(Tornado, Actor views, Actor view) {
  const Actor cloud = view["TornadoDecoration_Front"];
  SetDropDelay(views, Slowed(350));
  ShowChildren(cloud, {"TurnsLabel", "TurnsLabelShadow"}, false);
  view.zorder = -1;
  // Just a cloud that shows Tornado3 tosses the gem. That branch takes 25 + 100 ms and the fade
  // 200, which is 325 in all and within the drop delay of 350.
  if (cloud["Tornado3"].visible) {
    PlaySounds({"pop2a.ogg", "windgust04.ogg"});
    ScaleTo(cloud["Tornado3"], Point{1.25, 1.25}, Slowed(25), "wait");
    ParticlesAt(view, {"MagicPoof1", "TornadoToss"});
    FireParticle(view, "GemToss").Set("image", view.image);
    ScriptDelay(Slowed(100));
  }
  FadeOutAndDestroy(view, Slowed(200));
}

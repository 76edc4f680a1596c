// How tricks are shown. The controller runs WaitFor<Trick> when one is armed, Perform<Trick> when its target is chosen,
// and CleanUp_<Trick> when it is done or given up. Aimed tricks are shot from a launcher that sways while the player
// picks.

#include "App/Scripts/Play/Flow/Flow.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Core/Random.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

// Shows a trick being armed, aimed, shot and cleared away. For the aimed ones, WaitFor raises the
// launcher, Perform turns it to the target through Release and sends the projectile, and CleanUp
// lets the shot finish, ends the waiting and slides the launcher off. All three share one launcher
// and one projectile, so raising it waits for earlier cleanups, and the home places are kept as
// `savePosition` on the actors themselves. Scripts are waited for and killed by names built from
// the trick's name, so the table and the SCRIPT names must agree.
MODULE(AppGameAnimations)

namespace {

// One tag for both kinds of sway, so that HoldAt can stop either without knowing the trick.
constexpr const char* kSway = "TrickLauncherScript";

struct AimedTrick {
  const char* name;
  double panelY;
  Word word;
  const char* sway;

  // For the Shifter, "WaitFor" gives WaitForShifter, and "Trick_" with ".png" gives
  // Trick_Shifter.png. Renaming a trick therefore means renaming its scripts, sound and picture
  // too.
  std::string Named(const char* before, const char* after = "") const { return before + std::string(name) + after; }
};
constexpr AimedTrick kShifter = {"Shifter", 30, {"goodjobshifter.png", "Shifter!"}, "RotateBackAndForth_wide"};
constexpr AimedTrick kSuperMatch = {"SuperMatch", 10, {"goodjobsupermatch.png", "Super Match!"}, "RotateBackAndForth"};
constexpr AimedTrick kHammer = {"Hammer", 10, {"Hammer.png", "Hammer!"}, "RotateBackAndForth"};

struct Launcher {
  explicit Launcher(const Actor& views)
      : panel(views["TrickLauncherPanel"]), arm(panel["TrickLauncher"]), projectile(panel["FlyingTrick"]) {}

  void Load(const AimedTrick& trick) const { projectile.image = trick.Named("Trick_", ".png"); }
  void Sway(const AimedTrick& trick) const {
    for (const Actor& part : {arm, projectile}) part.AddScript(trick.sway, kSway);
  }

  // The sway is killed before the angle is set, or it would go on turning the part. Both parts
  // take the same angle to stay in line.
  void HoldAt(Angle angle) const {
    for (const Actor& part : {projectile, arm}) {
      part.KillTaggedScripts(kSway);
      part.rotationAngle = angle;
    }
  }

  Actor panel, arm, projectile;
};

void SavePosition(const Actor& actor) { actor["savePosition"] = Point(actor.position); }
void RestorePosition(const Actor& actor) {
  if (actor["savePosition"]) actor.position = As<Point>(actor["savePosition"]);
}

void RaiseLauncher(const Actor& views, const AimedTrick& trick) {
  // Any of the three may still be sliding the shared launcher off, and a position saved in the
  // middle of that would be wrong.
  for (const AimedTrick& earlier : {kShifter, kSuperMatch, kHammer}) {
    WaitForTaggedScriptCompletion(views, earlier.Named("CleanUp_"));
  }
  const Launcher launcher(views);
  launcher.Load(trick);
  SavePosition(launcher.projectile);
  launcher.projectile.visible = true;
  launcher.panel.alignmentOffset = {0, trick.panelY};
  // Saved at the resting place, after the offset is set and before SlideOn moves the panel, so
  // that Release can put it there at once.
  SavePosition(launcher.panel);

  PlaySound(trick.Named("Rillane_", ".ogg"));
  FlashWord(views, trick.word, 500);
  LoopSound(kEnergyLoop);
  SlideOn(launcher.panel, 150, "bottom", "wait");
  HopAndReturn(launcher.panel, 2);
  DipAndReturn(launcher.panel, 4);
  launcher.Sway(trick);
}

void StopWaiting(const Actor& views, const AimedTrick& trick) {
  // WaitFor may still be raising the launcher, and the Shifter's loops until it is killed.
  views.KillTaggedScripts(trick.Named("WaitFor"));
  StopSound(kEnergyLoop);
}

// Turns the launcher to the target and lets go. Returns where the projectile is to fly.
Point Release(const Launcher& launcher, const Actor& target, const Actor& smokesAt) {
  RestorePosition(launcher.panel);  // a quick player shoots while it still rises
  // Reckoned after the panel is back in place, because the projectile is the panel's child and its
  // coordinates move with it.
  const Point place = PlaceFor(launcher.projectile, target.globalPosition);
  const Point way = place - launcher.projectile.position;
  // The pictures point up at angle 0, and y grows downwards. A target straight above gives -90 +
  // 90 = 0; one level to the right gives 0 + 90 = 90.
  launcher.HoldAt(Degrees(std::atan2(way.y, way.x) * 180 / M_PI + 90));
  PlaySound("catapult_release_small_01.ogg");
  FireParticle(smokesAt, "Launch1", MidBottom, {}, Point{0, -20});
  launcher.panel.AddScript("Animate_DownAndUp");
  ScriptDelay(150);
  return place;
}

void Shoot(const Actor& views, const AimedTrick& trick, const Actor& target, const char* hitSound) {
  StopWaiting(views, trick);
  const Launcher launcher(views);
  // Release runs first, as an argument, so the launcher has turned and its 150 of delay is over
  // before the projectile leaves.
  MoveAndWait(launcher.projectile, Release(launcher, target, launcher.panel), 150);
  ScriptDelay(100);
  PlaySound(hitSound);
  launcher.projectile.visible = false;
}

void FinishWaiting(const Actor& views, const AimedTrick& trick) {
  // A shot under way is seen to its end; a trick that was given up has none to wait for.
  WaitForTaggedScriptCompletion(views, trick.Named("Perform"));
  StopWaiting(views, trick);
}

void CleanUp_TrickLauncherPanel(const Actor& views) {
  const Launcher launcher(views);
  launcher.panel.KillTaggedScripts("Animate_DownAndUp");
  // The recoil may have been killed halfway, so the panel is set right before it slides off.
  RestorePosition(launcher.panel);
  // Stops the sway at the angle it has reached, so nothing snaps while the launcher is in view. It
  // is straightened below, once it is off the screen.
  launcher.HoldAt(launcher.arm.rotationAngle);
  SlideOff(launcher.panel, 150, "bottom", "wait");
  launcher.HoldAt(Degrees(0));
  RestorePosition(launcher.projectile);
}

// For the tricks that hit a piece of the board. `targets` lists those that it may hit, by `spot_x` and `spot_y`.
void AimAtBoard(const Actor& views, const AimedTrick& trick, const Value& targets) {
  RaiseLauncher(views, trick);
  if (targets) AddScriptWithParams(views["AllBoardCells"], "RandomSuperMatchShine", targets);
}

void StopAimingAtBoard(const Actor& views, const AimedTrick& trick) {
  FinishWaiting(views, trick);
  views["AllBoardCells"].KillTaggedScripts("RandomSuperMatchShine");
  // The killed shine leaves `isShining` set and perhaps a cell still lit; this script clears both.
  views["AllBoardCells"].AddScript("RandomSuperMatchShine_cleanup");
  CleanUp_TrickLauncherPanel(views);
}

}  // namespace

// Super Match and Hammer

SCRIPT(RandomSuperMatchShine, Actor cells, std::vector<Value> targets) {
  // Leaves before the flag is taken, so an empty list does not block other shines.
  if (targets.empty()) return;
  while (cells["isShining"]) ScriptBreak();
  // Held for as long as the tricks wait, since the loop has no end. BoardShine returns at once
  // meanwhile, and the cleanup script gives the flag back.
  cells["isShining"] = true;
  for (;;) {
    // The upper bound is included: 5 targets give the indices 0 to 4.
    const Value target = targets[RandomInteger(0, std::ssize(targets) - 1)];
    CellAt(cells, target["spot_x"].Integer(), target["spot_y"].Integer()).RunScript("CellShine");
    ScriptDelay(50);
  }
}

SCRIPT(RandomSuperMatchShine_cleanup, Actor cells) {
  for (const Actor& cell : ViewsOnCells(cells, "BoardCell_")) CellShine_cleanup(cell);
  cells["isShining"] = false;
}

SCRIPT(WaitForSuperMatch, Actor views, Value affectedPiecesChart) {
  AimAtBoard(views, kSuperMatch, affectedPiecesChart);
}
SCRIPT(PerformSuperMatch, Actor views, Actor pieceView) { Shoot(views, kSuperMatch, pieceView, "Magic_WandZap6.ogg"); }
SCRIPT(CleanUp_SuperMatch, Actor views) { StopAimingAtBoard(views, kSuperMatch); }

SCRIPT(WaitForHammer, Actor views, Value affectedPiecesChart) { AimAtBoard(views, kHammer, affectedPiecesChart); }
SCRIPT(PerformHammer, Actor views, Actor aligner) {
  Shoot(views, kHammer, aligner, "Hit_MetalRobotPunch1.ogg");
  ParticlesAt(aligner, {"BigBrightTrail_oneHit", "Boom1", "SparkBoom1"});
}
SCRIPT(CleanUp_Hammer, Actor views) { StopAimingAtBoard(views, kHammer); }

// The Shifter fetches the gem of one slot and shoots it into another.

SCRIPT(WaitForShifter, Actor views) {
  RaiseLauncher(views, kShifter);
  const Actor slots = views["AllSlotsCells"], reel = GameScreenOf(views).FindChild("ReelBackground");
  for (;;) {
    for (int x = 0; x < slots["boardWidth"].Integer(); ++x) {
      // Boxes count from 1 and cells from 0, so the cell at x = 2 goes with Box3.
      if (!reel.FindChild("Box" + std::to_string(x + 1)).visible) continue;
      if (const Actor cell = CellAt(slots, x, 0); cell && cell.visible) cell.RunScript("CellShine");
      ScriptDelay(100);
    }
    // Also keeps the loop pausing when every box is hidden and the inner delay is skipped.
    ScriptDelay(100);
  }
}

SCRIPT(Cell_UnShifterSelect, Actor cell, Value, Actor views, Actor slotView) {
  UnlightCell(cell);
  if (const Actor aura = cell.FindChild("SuperMatchGemDecoration", false)) aura.Destroy();
  // CleanUp_Shifter calls this for all cells without a slot view; it shows the gems and puts the
  // launcher away itself. With a view, the player is picking again, so the launcher gets back its
  // own picture and its sway.
  if (!slotView) return;
  slotView.visible = true;
  const Launcher launcher(views);
  launcher.Load(kShifter);
  launcher.Sway(kShifter);
}

SCRIPT(Cell_ShifterSelect, Actor cell, std::string colorName, Actor views, Actor slotView) {
  WaitForTaggedScriptCompletion(views, "CleanUp_Shifter");
  LightCell(cell, colorName);
  cell["SuperMatchGemDecoration"] = Resource("SuperMatchGemDecoration");
  const Launcher launcher(views);
  // Read before the flight, so that the projectile can bring the gem back to the same place on the
  // arm.
  const Point onArm = launcher.projectile.position;
  MoveAndWait(launcher.projectile, Release(launcher, cell, launcher.panel), 200);

  ParticlesAt(cell, {"BigBrightTrail_oneHit", "Boom1"});
  // Changed at the cell, so the projectile flies out as the trick and returns as the gem.
  launcher.projectile.image = slotView["isBoomerang"] ? Value("BoomerangPlusGemForShifter.png") : Value(slotView.image);
  MoveAndWait(launcher.projectile, onArm, 150);
  // The cell is emptied once the gem has arrived on the arm. The slot view may be missing, hence
  // the test.
  for (const Actor& taken : {slotView, Actor(cell["highlight"]), Actor(cell["SuperMatchGemDecoration"])}) {
    if (taken) taken.visible = false;
  }
  ScriptDelay(350);
}

// The gems change places as soon as the thrown one lands, and not when the board hears of it.
SCRIPT(PerformShifter, Actor views, Actor sourceCell, Actor destinationCell, Actor destinationView, Actor sourceView) {
  StopWaiting(views, kShifter);
  // With a view at both ends, the destination's gem shows and the source's hides while the
  // projectile carries its picture. With none at the source, the destination's gem is hidden.
  if (destinationView) destinationView.visible = static_cast<bool>(sourceView);
  if (destinationView && sourceView) sourceView.visible = false;
  const Launcher launcher(views);
  const Point place = Release(launcher, destinationCell, launcher.arm);
  RotateTo(launcher.projectile, Degrees(0), 150);
  MoveAndWait(launcher.projectile, place, 150);
  PlaySound("Magic_WandZap6.ogg");
  ScriptDelay(150);

  launcher.projectile.visible = false;
  ParticlesAt(destinationCell, {"BigBrightTrail_oneHit", "SparkBoom1"});
  // Each view goes to the centre of the other's cell, in global coordinates, so it does not matter
  // which parent it has.
  if (destinationView) destinationView.SetGlobalPoint(Center, sourceCell.GetGlobalCenterPoint());
  if (sourceView) {
    sourceView.SetGlobalPoint(Center, destinationCell.GetGlobalCenterPoint());
    sourceView.visible = true;
    ParticlesAt(sourceCell, {"BigBrightTrail_oneHit", "SparkBoom1"});
  }
  ScriptDelay(200);
}

SCRIPT(CleanUp_Shifter, Actor views, Actor slotView1, Actor slotView2) {
  FinishWaiting(views, kShifter);
  for (const Actor& cell : ViewsOnCells(views["AllSlotsCells"], "BoardCell_")) {
    Script_Cell_UnShifterSelect(cell, {}, views, {});
  }
  // Selecting or performing may have left these gems hidden; either view may be empty.
  for (const Actor& view : {slotView1, slotView2}) {
    if (view) view.visible = true;
  }
  CleanUp_TrickLauncherPanel(views);
}

// Those without a launcher

SCRIPT(WaitForMakeWild, Actor views) {
  LoopSound(kEnergyLoop);
  FlashWord(views, {"goodjobmakewild.png", "Make Wild!"}, 750);
}
SCRIPT(CleanUp_MakeWild, Actor) { StopSound(kEnergyLoop); }

SCRIPT(WaitForGemSwipe, Actor views) {
  LoopSound(kEnergyLoop);
  FlashWord(views, {"goodjobgemswipe.png", "Gem Swipe!"}, 750);
}
SCRIPT(PerformGemSwipe, Actor) {
  // The loop ends as the swipe is performed; CleanUp_GemSwipe stops it too, for a trick that was
  // given up.
  StopSound(kEnergyLoop);
  PlaySound("Magic_WandZap6.ogg");
}
SCRIPT(CleanUp_GemSwipe, Actor) { StopSound(kEnergyLoop); }

SCRIPT(MegaMatch, Actor views) {
  FlashWord(views, {"goodjobmegamatch.png", "Mega Match!"}, 750);
  PlaySound("Magic_SpiritBlast03.ogg");
}

SCRIPT(SpinNow, Actor views) {
  FlashWord(views, {"goodjobspinnow.png", "Spin Now!"}, 750);
  PlaySounds({"Rillane_SpinNow.ogg", "slot_machine_jackpot_lose_reverse.ogg"});
}

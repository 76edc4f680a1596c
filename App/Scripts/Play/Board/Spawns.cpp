// How the piece comes on that a destroyed one leaves in its cell. Its view is there already, hidden.

#include "App/Scripts/Play/Board/Board.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Actor/Actor.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

namespace {

// What the scripts here need of the old view, which may be gone before they end.
struct Old {
  // Reads the covered piece and the skin at once, while the view is still there. The scripts can
  // then use them after a delay without going through the view.
  explicit Old(const Actor& view)
      : view(view), covered(view["coveredPiece"]), skin(view["skinVariant"]) {}
  Actor view, covered;
  Value skin;
};

void BurstOut(const Actor& spawned, double peak) {
  spawned.visible = true;
  ScaleTo(spawned, RestScale(spawned) * peak, Slowed(250));
  // Shorter than the swelling of 250 ms, so the return to rest takes over 30 ms before the peak is
  // due. The whole takes 320 ms before slowing.
  ScriptDelay(Slowed(220));
  ScaleTo(spawned, RestScale(spawned), Slowed(100));
  ScriptDelay(Slowed(100));
}

// Slows both times itself, so callers pass plain ones. It holds the script until the piece has
// grown.
void Grow(const Actor& spawned, double wait, double milliseconds) {
  ScriptDelay(Slowed(wait));
  // The scale is set to zero before the view is shown, or the piece would flash up at full size.
  spawned.extraScale = {0, 0};
  spawned.visible = true;
  ScaleTo(spawned, RestScale(spawned), Slowed(milliseconds));
  ScriptDelay(Slowed(milliseconds));
}

// `side` is -1 for left and 1 for right, and gives the direction of both the spin and the flight.
void ThrowHalf(const Actor& spawned, const std::string& image, int side) {
  const Actor half = CreateInstance(Table{{"resource", "Actor"}, {"image", image}, {"layer", 4}});
  ViewsOf(spawned)["AllMatchAnimations"].AddChild(half);
  half.SetGlobalPoint(Center, spawned.GetGlobalCenterPoint());
  RotateAtSpeed(half, Revolutions(2 * side), Slowed(1000));
  RunAs(half, "ThrowHalf", [half, side] {
    // The x is a fixed place in the parent, 550 or -550, and not a distance from the piece. The
    // height doesn't change.
    MoveAndWait(half, {550.0 * side, half.position.y}, Slowed(1000));
    half.Destroy();
  });
}

void FromShell(const Old& old, const Actor& spawned) {
  // An empty skin means the coconut. The name also builds the image files, so "Discoball" leads to
  // "Discoball_open_left.png" and its right half.
  const std::string shell = old.skin == "" ? "Coconut" : old.skin.String();
  if (shell == "Discoball") {
    ParticlesAt(spawned, {"PartyConfetti_blue", "PartyConfetti_purple", "PartyConfetti_yellow"});
  }
  PlaySound(shell == "Discoball" ? "sparkle_little.ogg" : "Baseball_Bat_Crack13.ogg");
  ThrowHalf(spawned, shell + "_open_left.png", -1);
  ThrowHalf(spawned, shell + "_open_right.png", 1);
  ParticlesAt(spawned, {"MagicPoof1"});
  ScriptDelay(Slowed(50));
  BurstOut(spawned, 1.2);
}

void FromGiftBox(const Old& old, const Actor& spawned) {
  // Comes ahead of the delay, because the toss is given the old view.
  GiftBoxToss(old.view);
  PlaySounds({"bwv_sand_paper_set_down_01.ogg", "magicwand_up5.ogg"});
  ParticlesAt(spawned, {"MagicPoof1"});
  ScriptDelay(Slowed(50));
  BurstOut(spawned, 1.25);
}

void FromLockedGift(const Old& old, const Actor& spawned) {
  // A covered piece lends its skin if there is one, otherwise the old piece's own counts.
  const Value skin = old.covered ? Value(old.covered["skinVariant"]) : old.skin;
  const Actor target = CreateInstance(Table{
      {"resource", "Actor"}, {"image", skin == "" ? "LockedTarget_Clear.png" : "LockedTarget_Clear_Jungle.png"}});
  ViewsOf(spawned)["AllMatchAnimations"].AddChild(target);
  target.SetGlobalPoint(Center, spawned.GetGlobalCenterPoint());
  FadeOutAndDestroy(target, Slowed(100));
  PlaySound("big_hammer_01.ogg");
  TossCorners(spawned, "TargetCorner", skin == "Jungle" ? "_Jungle" : "", 10);
  ParticlesAt(spawned, {"ColorBurst1_yellow", "ColorBurst1_purple", "ColorBurst1_green"});
  ScriptDelay(Slowed(250));
  PlaySound("bell_ring_01.ogg");
  BurstOut(spawned, 1.25);
}

void FromLastSafe(const Actor& spawned) {
  ScriptDelay(Slowed(safeOpenTime / 2));
  PlaySounds({"Rillane_Chimes.ogg", "Rillane_SFX_MatchCoins.ogg"});
  // Half of the opening time has passed in the delay and half goes into the growth. It is passed
  // plain, since Grow slows it.
  Grow(spawned, 0, safeOpenTime / 2);
  PlaySound("Rillane_Ooo.ogg");
}

void FromLockedLaser(const Old& old, const Actor& spawned) {
  // A skin that ends in "_Rotating" holds the laser back for 300 ms with the sound of a dial. The
  // others show at once.
  if (old.covered["skinVariant"].String().ends_with("_Rotating")) {
    ScriptDelay(Slowed(300));
    PlaySound("bwv_safe_dial_turn_01_crop.ogg");
  }
  spawned.visible = true;
}

// The old one rumbles before the new one stands in its place.
void FromTotem(const Old& old, const Actor& spawned) {
  PlaySound("stone_med_impact_05.ogg");
  old.view.AddScript("ShakeSlide");
  ScriptDelay(Slowed(200));
  // The old view may have been destroyed during the delay: RemoveMatchedPieceAnimation gives a
  // totem the same 200 ms.
  if (old.view) old.view.visible = false;
  spawned.visible = true;
  if (spawned["skinVariant"] != Value("TotemTorch4")) return;
  PlaySound("welding_torch_light_01.ogg");
  ParticlesAt(spawned, {"ColorBurst1_yellow", "StarBurst2"});
}

void FromSwitch(const Old& old, const Actor& spawned) {
  spawned.visible = true;
  // Between two toggles the new view plays the flip, starting from the skin of the old one. Any
  // other change of a switch just flexes.
  if (old.view["isToggle"] && spawned["isToggle"]) FlipSwitch(spawned, old.skin.String(), Slowed(250));
  else spawned.AddScript("FlexOut");
}

// The first test that fits decides, so the order counts. The delays here match those in
// FarewellTime, as for the elevator, whose wait and door times add up to the same sum in both.
void BringOn(const Old& old, const Actor& spawned) {
  const Actor& view = old.view;
  const bool isGift = HasAny(view, {"isGiftBox", "isGiftBox2", "isGiftBox3"});
  if (view["isCoconut"]) return FromShell(old, spawned);
  if (isGift && !view["isLocked"]) return FromGiftBox(old, spawned);
  // A gift box that gets this far is locked, because the line above has taken the others.
  if (isGift || (old.covered && old.covered["isGiftBox"])) return FromLockedGift(old, spawned);
  if (view["isElevator"]) return Grow(spawned, elevatorWaitTime, elevatorDoorTime);
  if (view["isLastSafe"]) return FromLastSafe(spawned);
  if (old.covered && old.covered["isLockedLaser"]) return FromLockedLaser(old, spawned);
  if (HasAny(view, {"isRealBarrel", "isRealBarrel2"})) return Grow(spawned, 0, 250);
  if (HasAny(view, {"isTotem", "isTorch"})) return FromTotem(old, spawned);
  if (view["isSwitch"]) return FromSwitch(old, spawned);
  // A starstone that leaves one of its own kind behind spins when it appears.
  const bool hasFailed = (view["isLink"] && spawned["isLink"]) || (view["isJailedLink"] && spawned["isJailedLink"]);
  // The last safe has returned above, so this wait is for the earlier ones, whose dial turns
  // before the next stage shows.
  if (view["isSafe"]) ScriptDelay(Slowed(safeDialTime));
  spawned.visible = true;
  if (hasFailed) spawned.AddScript("SpinLink");
}

}  // namespace

void SpawnedPieceAnimation(const Actor& view, const Actor& spawned) {
  // Old is built while the lambda is made, before any of the script has run, so its reads come
  // before the delays. The script is tied to the new piece and not to the old one.
  WhileItLives(spawned, [old = Old(view), spawned] { BringOn(old, spawned); });
}

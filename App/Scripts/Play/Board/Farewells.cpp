// What a piece shows when a hit destroys it. Its view stays until RemoveMatchedPieceAnimation, whose waits give these
// effects their time.

#include "App/Scripts/Play/Board/Board.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Assets.h"
#include "Host/Core/Format.h"
#include "Host/Core/Random.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

namespace {

// Needs a matchColor, which names both the burst and the tossed gem. Without one nothing is shown.
void TossGoalGem(const Actor& view) {
  const Value color = view["matchColor"];
  if (!color) return;
  const std::string burst = "Explosion4_" + PlainName(color.View());
  ParticlesAt(view, {burst.c_str(), burst.c_str(), burst.c_str()});
  FireParticle(view, (view["isSpecial"] ? "GoalGemToss_Special" : "GoalGemToss_") + color.String());
}

void RingToss(const Actor& view) {
  PlaySound(Format("Rings%d.ogg", {RandomInteger(1, 3)}));
  ParticlesAt(view, {"ColorBurst1_yellow", "RingToss"});
  ShowChildren(view, {"IconDecoration"}, false);
}

void TornadoSave(const Actor& view) {
  PlaySounds({"pop_sparkle_03.ogg", "sparkle_little.ogg"});
  ParticlesAt(view, {"MagicPoof1", "ColorBurst1_green", "EmeraldToss"});
  ShowChildren(view, {"TornadoDecoration_Front", "TornadoDecoration_Back"}, false);
}

void Hide(const Actor& view) { view.visible = false; }

void OpenGiftBox(const Actor& view) {
  if (view["isLocked"]) return;  // its target flips, or the piece in it breaks out
  view.visible = false;
  PlaySounds({"bwv_sand_paper_drop_01.ogg", "bag_paper_small_open_02.ogg"});
  ParticlesAt(view, {"ColorBurst1_green", "ColorBurst1_purple", "ColorBurst1_yellow"});
}

// The icon in the holder turns by the same angle as the dial, the other way round.
void TurnDial(const Actor& safe, double degrees, double milliseconds) {
  RotateTo(safe["Dial"], Degrees(degrees), milliseconds);
  RotateTo(safe["GemHolder"]["IconDecoration"], Degrees(-degrees), milliseconds);
  PlaySounds({"safe_dial_turn.ogg", "bwv_safe_dial_turn_01_quick.ogg"});
}

// Turns the dial by the share of spawns done, and opens the door only for the last safe. With
// totalSpawns 4, an extraSpawns of 1 turns it to 90 degrees in 300 ms at the usual speed, and the
// last one to 360 in 150 ms.
void OpenSafe(const Actor& safe) {
  constexpr Point kAbove = {0, -20};
  const bool isLast = static_cast<bool>(safe["isLastSafe"]);
  // With no spawns to count the dial stays still, which also avoids a division by 0.
  if (const int steps = safe["totalSpawns"].Integer(); steps > 0) {
    // An extraSpawns of 0 still counts as one step, so that the dial visibly moves.
    const int step = isLast ? steps : std::max(1, safe["extraSpawns"].Integer());
    TurnDial(safe, 360.0 * step / steps, Slowed(isLast ? safeDialTime / 2 : safeDialTime));
  }
  // The wait is the full dial time even for the last safe, whose dial turns in half of it, so a
  // short pause comes before the opening.
  ScriptDelay(Slowed(safeDialTime));
  if (!isLast) return;
  PlaySounds({"slot_machine_win_19.ogg", "prison_door_open.ogg", "latch_open.ogg"});
  ShowChildren(safe, {"Dial", "GemHolder"}, false);
  ParticlesAt(safe, {"StarBurst1.smaller.white", "StarBurst2"});
  const Value skin = safe["skinVariant"];
  if (skin == "Casino") {
    ParticlesAt(safe, {"PokerChipToss1", "PokerChipToss2", "PokerChipToss3", "PokerChipToss4"}, kAbove);
  } else if (skin == "Opal") {
    ParticlesAt(safe, {"OpalParticle", "OpalParticle", "OpalParticle", "OpalParticle"}, kAbove);
  } else {
    ParticlesAt(safe, {skin == "Jungle" ? "EmeraldToss" : "DiamondToss"}, kAbove);
  }
  safe.image = safe["openImage"];
}

void Toggle(const Actor& view) {
  // FlipSwitch waits for the toggle time, so the farewell of a toggle returns only when its look
  // has changed back.
  if (view["isToggle"]) FlipSwitch(view, view["skinVariant"].String(), Slowed(switchToggleTime));
}

void OpenChest(const Actor& chest) {
  PlaySounds({"slot_machine_win_19.ogg", "Pickup_Key12_short.ogg", "Rillane_Chimes.ogg", "Rillane_Ooo.ogg"});
  chest.image = chest["isMarsChest"] ? "Chest_opened_25.png" : "Chest_opened.png";
  // PlayFarewell has already run TornadoSave for such a chest, with particles of its own, so only
  // the picture changes here.
  if (chest["isTornado"]) return;
  ParticlesAt(chest, {chest["isOpalChest"] ? "OpalParticle_Chest" : "DiamondToss"});
  if (chest["isPartyChest"]) ParticlesAt(chest, {"PartyConfetti_blue", "PartyConfetti_purple", "PartyConfetti_yellow"});
}

void OpenElevator(const Actor& elevator) {
  const Actor doors = elevator["DoorsContainer"];
  // Clipped before the doors slide, so that they disappear at the container's edge instead of
  // lying beside it.
  doors.ClipToSelf();
  for (const auto& [door, way] : {std::pair{"LeftDoor", -50.0}, {"RightDoor", 50.0}}) {
    // Counted from where each door stands now: the left one goes 50 to the left, the right one 50
    // to the right.
    doors[door].SlideTo(Point(doors[door].position) + Point{way, 0}, Slowed(elevatorDoorTime));
  }
  // A plain elevator is done once its doors are moving; the toss and the chimes are for fancy
  // ones.
  if (!elevator["isFancy"]) return;
  ParticlesAt(elevator, {"DiamondToss"});
  if (elevator["isMagicElevator"]) ParticlesAt(elevator, {"Explosion4_red", "Explosion4_green", "Explosion4_blue"});
  ScriptDelay(Slowed(75));
  PlaySounds({"slot_machine_win_19.ogg", "Rillane_Chimes.ogg"});
}

void PopEmptyBalloon(const Actor& view) {
  if (view["skinVariant"] == Value("Lantern")) {
    // The view is passed both as the piece and as the lantern, since an empty one is its own
    // lantern. It is hidden only afterwards, because its scale is still read for the size.
    ReleaseLantern(view, view, view.extraScale.x / 2);
    view.visible = false;
  } else {
    PopBalloonAt(view);
    FadeOutNoChildren(view, Slowed(1000));
  }
}

void CoolLava(const Actor& lava) {
  if (!lava["isMultiLava"]) return ParticlesAt(lava, {"Steam1"});
  PlaySound("Rillane_Chimes.ogg");
  ParticlesAt(lava, {"DiamondToss_Lava", "SparkleBurst_MultiLava"});
  // The loop is stopped before the fade, so that it does not go on animating lava that is
  // vanishing.
  lava.KillTaggedScripts("MultiLavaLoop");
  FadeOut(lava, Slowed(1000));
}

// The first row of which a piece has a flag.
const struct {
  // Order matters where a piece has flags of several rows, as the later ones are then ignored. A
  // row with empty lists still counts as found, and so keeps the default burst away. The function
  // in `more` runs last and may wait, as OpenSafe and OpenElevator do.
  Words flags, sounds, effects;
  void (*more)(const Actor& view) = nullptr;
} kFarewells[] = {
    {{"isDiamond"}, {"MagicSpell_Appear.ogg"}, {"DiamondGone1"}},
    {{"isKey"}, {"MagicSpell_Cast1.ogg", "Magic_SpeedPickup.ogg"}, {"StarToss1.smaller"}},
    {{"isCrate"}, {"crate_smash_01.ogg"}, {"Break", "WoodBreak4"}},
    {{"isBarrel", "isBarrel2", "isMarsBarrel", "isMarsBarrel2"}, {"cave_rocks_crashing_05.ogg"}, {"BoulderBreak3"}},
    {{"isOpalBarrel"}, {"cave_rocks_crashing_05.ogg"}, {"OpalParticleBoulder", "OpalParticleBoulder", "BoulderBreak3"}},
    {{"isRealBarrel", "isRealBarrel2"}, {"crate_smash_01.ogg"}, {"MagicPoof1", "WoodBreak4"}, Hide},
    {{"isGiftBox", "isGiftBox2", "isGiftBox3"}, {}, {}, OpenGiftBox},
    {{"isSafe"}, {}, {}, OpenSafe},
    {{"isSwitch"}, {"Click6.ogg", "Hit_SoftLargeStoneImpact2.ogg"}, {}, Toggle},
    {kStones, {"cave_rocks_crashing_07.ogg"}, {"StoneBreak4"}},
    {{"isChest", "isMarsChest", "isPartyChest", "isOpalChest"}, {}, {"StarBurst2"}, OpenChest},
    {{"isElevator"}, {"playful_navigation_09_shortened.ogg"}, {}, OpenElevator},
    {{"isCoconut"}, {}, {"StarBurst2"}, Hide},
    {{"isBoomerang"}, {}, {}},  // it lies over the gem that it has brought back
    {{"isHorizontalSplash", "isVerticalSplash"}, {"slot_machine_jackpot_win_hit1.ogg"}, {}},
    {{"isAreaSplash"}, {"Hit_MetalRobotPunch1.ogg", "slot_machine_win_05.ogg"}, {"Shoot1_burst"}},
    {{"isEmptyBalloon"}, {}, {}, PopEmptyBalloon},
    {{"isLava"}, {"boulder_impact_on_stones_14.ogg"}, {"StoneBreak4_dark"}, CoolLava},
};

}  // namespace

// Shows the "on" look for the given time and then the toggle look. Jungle has its own name for the
// first: JungleSwitchToggleOn, where Casino would give CasinoSwitchOn. The caller is held for that
// time.
void FlipSwitch(const Actor& view, const std::string& skin, double milliseconds) {
  view.AddScript("FlexOut");
  ApplyLook(view, skin + (skin == "Jungle" ? "SwitchToggleOn" : "SwitchOn"));
  ScriptDelay(milliseconds);
  ApplyLook(view, skin + "SwitchToggle");
}

// Effects come in two parts. Those for goals, marked gems, tornados, bombs and pickaxes add up, so
// a marked goal gem gets both tosses. After them exactly one farewell follows: the first matching
// row of kFarewells, or else the plain burst.
void PlayFarewell(const Actor& view) {
  if (view["isGoalTarget"]) TossGoalGem(view);
  if (view["isMarkedGem"]) RingToss(view);
  if (view["isTornado"]) TornadoSave(view);
  const bool isBomb = HasAny(view, {"isBomb", "isFloorBomb"});
  if (isBomb) PlaySounds({"Hit_MetalRobotPunch1.ogg", "slot_machine_win_01_crop2.ogg"});
  if (isBomb || view["isPickAxe"]) ParticlesAt(view, {"Poof1"});
  for (const auto& [flags, sounds, effects, more] : kFarewells) {
    if (!HasAny(view, flags)) continue;
    PlaySounds(sounds);
    ParticlesAt(view, effects);
    if (more) more(view);
    return;
  }
  // Reached only when no row matched. A bomb without any flag from the table gets this burst on
  // top of its Poof1.
  ParticlesAt(view, {"StarBurst2"});
}

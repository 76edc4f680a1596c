// What a hit shows on a piece: its coat breaks, and a piece that survives takes its next look.

#include "App/Scripts/Play/Board/Board.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Assets.h"
#include "Host/Core/Format.h"
#include "Host/Core/Random.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Interpolate.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

// Plays one hit on one piece, from PieceMatchAnimationStart downward. A covered piece is let go
// first, then bars, wings and vines break, and last the piece either plays its farewell or goes
// through Survive, which wears it down by one look. Flags on the view tell which coats it has, and
// a coat's flag is taken as it breaks. Several steps wait inside, so the later ones start only
// when the earlier have run their time.
MODULE(AppMatchAnimations)

namespace {

// A gem was played on a locked gift. With hits left, the gem's view plays the gift's part until the new one shows.
void HitLockedGift(const Actor& view, const Actor& gift) {
  // A covered piece that is no gift stays untouched.
  if (!HasAny(gift, {"isGiftBox", "isGiftBox2", "isGiftBox3"})) return;
  // The plain box is on its last layer, so the gem's view just vanishes with it. With layers left,
  // isGiftBox2 gives the look "LockedGift1" and isGiftBox3 "LockedGift2", each after the gift's
  // skin variant.
  if (gift["isGiftBox"]) {
    view.alpha = 0;
  } else {
    PlaySound("baseball_bottle_toss_03.ogg");
    CopySplashIcons(gift, view);
    ApplyLook(view, gift["skinVariant"].String() + (gift["isGiftBox2"] ? "LockedGift1" : "LockedGift2"));
    view.layer = 1;
    view.AddScript("AnimateTarget");
  }
  // The gift goes last, because its flags, skin variant and icons are read above.
  gift.Destroy();
}

void ReturnBoomerang(const Actor& views, const Actor& boomerang, const Actor& stolen) {
  const Point slot = CellAt(views["AllSlotsCells"], stolen["returnColumn"].Integer(), 0).GetGlobalCenterPoint();
  // Only the height counts: 900 units give 1000 milliseconds before slowing. Both flights and the
  // spin share this time.
  const double time = Slowed(std::abs(stolen.GetGlobalCenterPoint().y - slot.y) / 1800 * 2000);
  PlaySound(kReturnWhoosh);
  boomerang.layer = 5;
  boomerang["pulseDuration"] = time;
  boomerang.AddScript("SpinBoomerang");
  // The stolen piece flies in a script of its own, so that it travels beside the boomerang, whose
  // flight below holds this script until it lands.
  RunAs(stolen, "Stolen", [=] {
    stolen.layer = 4;
    QuadraticInterpolateGlobalPoint(stolen, Center, slot, time);
    stolen.ClearLayer();
  });
  QuadraticInterpolateGlobalPoint(boomerang, Center, slot, time);
  StopSound(kReturnWhoosh);
  PlaySound("CLEEP_B.ogg");
}

void Show(const Actor& view, Words sounds, Words effects) {
  PlaySounds(sounds);
  ParticlesAt(view, effects);
}

// The single jail comes before the double one, which becomes a single one.
void BreakBarsAndVines(const Actor& view) {
  constexpr const char* kClang = "jail_cell_door_metal_impact_09.ogg";
  if (TakeFlag(view, "isJailed")) {
    Show(view, {kClang}, {"JailBreak"});
    DestroyChild(view, "JailedGemDecoration");
  }
  if (TakeFlag(view, "isWinged")) {
    Show(view, {"playful_sweep_03.ogg", "SubtleFlutter.ogg", "twig_snap_01.ogg"}, {"JailBreak"});
    // The wings take over the view's scale as they leave, so this comes before the view grows.
    ReleaseWings(view, "PopWings");
    // The factor 1 / 0.7 takes a scale of 0.7 back to 1.
    GrowRestScale(view, 1 / 0.7, Slowed(100));
  }
  if (TakeFlag(view, "isInedible")) {
    Show(view, {kClang}, {"JailBreak", "BreakArmor"});
    DestroyChild(view, "InedibleBarDecoration");
    GrowRestScale(view, 1 / 0.7, Slowed(100));
  }
  if (TakeFlag(view, "isJailed2")) {
    Show(view, {kClang}, {"JailBreak"});
    DestroyChild(view, "DoubleJailedGemDecoration");
    // The single jail was tested further up, so the one set here outlasts this hit and breaks with
    // the next.
    view["JailedGemDecoration"] = Resource("JailedGemDecoration");
    view["isJailed"] = true;
  }
  if (TakeFlag(view, "isVines")) {
    Show(view, {"Magic_Respawn38_short.ogg", "large_wood_break_04.ogg"}, {"VineBreak1", "Break_vine1"});
    DestroyChild(view, "VinesGemDecoration");
  }
  // This flag is read and not taken, so the zap comes with each hit.
  if (view["isSuper"]) Show(view, {"Magic_CrystalBlast7.ogg"}, {"Zap1"});
}

// What a piece that survives becomes.
struct Wear {
  const char *flag, *next;
  Words sounds, effects;
  bool shakes = true;
};

constexpr const char* kRocks = "cave_rocks_crashing_06.ogg";
constexpr const char* kPaper = "bwv_sand_paper_set_down_01.ogg";

const Wear kWear[] = {
    {"isStoneHit4", "StoneHit3_", {kRocks}, {"StoneBreak4_dark"}},
    {"isStoneHit3", "StoneHit2_", {kRocks}, {"StoneBreak4_dark"}},
    {"isStoneHit2", "StoneHit1_", {kRocks}, {"StoneBreak4_dark"}},
    {"isMarsStoneHit4", "MarsStoneHit3_", {kRocks}, {"StoneBreak4_dark"}},
    {"isMarsStoneHit3", "MarsStoneHit2_", {kRocks}, {"StoneBreak4_dark"}},
    {"isMarsStoneHit2", "MarsStoneHit1_", {kRocks}, {"StoneBreak4_dark"}},
    {"isBarrel2", "Barrel", {"Hit_SoftLargeStoneImpact2.ogg"}, {"BoulderBreak3"}},
    {"isMarsBarrel2", "MarsBoulder", {"Hit_SoftLargeStoneImpact2.ogg"}, {"BoulderBreak3"}},
    {"isRealBarrel2", "RealBarrel", {"Hit_ChainFence7.ogg"}, {"MagicPoof1", "WoodBreak4"}, /*shakes=*/false},
    {"isGiftBox3", "GiftBox2", {kPaper, "magicwand_down5.ogg"}, {"ColorBurst1_purple"}},
    {"isGiftBox2", "GiftBox", {kPaper, "magicwand.ogg"}, {"ColorBurst1_purple"}},
};

// Stage 3 of the lava turns into "MultiLava2". At stage 1 nothing is left to step down to, and the
// piece is treated like the others. A locked piece only shakes and keeps its look.
void WearDown(const Actor& view) {
  if (view["isMultiLava"] && view["multiLavaStage"].Integer() > 1) {
    Show(view, {"boulder_impact_on_stones_14.ogg"}, {"Steam1", "StoneBreak4_dark"});
    ApplyLook(view, Format("MultiLava%d", {view["multiLavaStage"].Integer() - 1}));
    return view.AddScript("ShakeSlide");
  }
  if (view["isLocked"]) return view.AddScript("ShakeSlide");
  for (const Wear& wear : kWear) {
    if (!TakeFlag(view, wear.flag)) continue;
    Show(view, wear.sounds, wear.effects);
    // The skin goes in front of the name: a spooky box with isGiftBox3 becomes "SpookyGiftBox2".
    ApplyLook(view, (view["isSpookyBox"] ? "Spooky" : view["isNatureBox"] ? "Nature" : "") + std::string(wear.next));
    if (wear.shakes) view.AddScript("ShakeSlide");
    // One hit wears one step. Going on could take the flag of the look just applied, since the
    // rows run from the strongest to the weakest.
    return;
  }
}

void RestoreDarkGem(const Actor& view) {
  const Value color = view["matchColor"];
  // A gem without a match color bursts in white.
  const std::string burst = "Explosion4_" + (color ? PlainName(color.View()) : "white");
  Show(view, {"magic_crystal_interface_28.ogg"}, {burst.c_str(), burst.c_str(), "SparkleBurst1"});
  view.alpha = 255;
  ShowChildren(view, {"Overlay", "RegularGem"}, false);
  // The view is already opaque below; the bright picture lies over it and fades for 800 to uncover
  // the gem.
  view["BrightGem"].visible = true;
  FadeOut(view["BrightGem"], Slowed(800));
}

void BurstAmber(const Actor& view) {
  // The decoration that the view has decides between water and plain amber, and with it the sound,
  // the particles and whether the gem must grow back from 0.8.
  const bool isWater = static_cast<bool>(view["WaterAmberGemDecoration"]);
  const Actor amber = view[isWater ? "WaterAmberGemDecoration" : "AmberGemDecoration"];
  Show(view, {isWater ? "Splash_Water_Small2.ogg" : "Hit_KickPad2.ogg"},
      {isWater ? "ColorBurst1_green" : "AmberBurst1"});
  PopKeepScale(amber, PopTo({0.75, 0.75}, Slowed(100), Slowed(60)));
  if (isWater) GrowRestScale(view, 1 / 0.8, Slowed(30));
  else PlaySound("Smash_DistantBottle.ogg");
  // Growth and fade run together for 100, and the wait of 120 below lets both end before the
  // caller goes on.
  ScaleTo(amber, Point{1.5, 1.5}, Slowed(100));
  FadeOutAndDestroy(amber, Slowed(100));
  ScriptDelay(Slowed(120));
}

void ShatterIce(const Actor& view) {
  PlaySound("ice_clink05_hit.ogg");
  PopKeepScale(view["IceGemDecoration"], PopTo({1.1, 1.1}, Slowed(32), Slowed(64)));
  DestroyChild(view, "IceGemDecoration");
  Show(view, {"vase_smash_05.ogg"}, {"SparkleBurst1", "IceBreak1", "Boom1_small"});
}

void DropFromBalloon(const Actor& view) {
  const Actor balloon = view["BalloonsGemDecoration"];
  // A lantern of scale 1.4 gives its floating particle the size 0.5.
  if (balloon["skinVariant"] == Value("Lantern")) ReleaseLantern(view, balloon, balloon.extraScale.x / 2.8);
  else PopBalloonAt(balloon);
  // The balloon has to live until here, as its picture, color and place are read while it is
  // released.
  balloon.Destroy();
  GrowRestScale(view, 1 / 0.7, Slowed(100));
}

// Ice ends the hit at once; without it one hit may wear the look and also strip sap, amber and
// balloons. The auras appear when a single hit is left.
void Survive(const Actor& view, int hitsLeft) {
  if (hitsLeft == 1) ShowAuras(view, true);
  if (HasAny(view, {"isBomb", "isFloorBomb"})) view.AddScript("ShakeSlide");
  if (TakeFlag(view, "isIce")) return ShatterIce(view);  // which has shielded the rest
  WearDown(view);
  if (TakeFlag(view, "isSappedGem")) RestoreDarkGem(view);
  if (TakeFlag(view, "isAmber")) BurstAmber(view);
  if (TakeFlag(view, "isBalloons")) DropFromBalloon(view);
}

}  // namespace

void PieceMatchAnimationStart(const Actor& views, const Actor& view, bool destroys, int hitsLeft) {
  if (const Actor covered = view["coveredPiece"]) {
    // The link is cut before the piece is let go, so a later hit does not release it again.
    view["coveredPiece"] = Value();
    // This waits for the boomerang to land, so its own breaking or farewell follows the flight.
    if (view["isBoomerang"]) ReturnBoomerang(views, view, covered);
    else HitLockedGift(view, covered);
  }
  BreakBarsAndVines(view);
  if (destroys) PlayFarewell(view);
  else Survive(view, hitsLeft);
}

// The target of a locked gift flips three times and shrinks, while its lights blink.
SCRIPT(AnimateTarget, Actor gift) {
  const Actor target = gift["Target"];
  for (int step = 1; step <= 6; ++step) {
    const bool isEdgeOn = step % 2 == 1;
    // Odd steps squeeze the width to 0 and even ones open it again, while the scale falls from
    // 0.96 at step 1 to 0.76 at step 6. The two light frames swap with each step.
    const double scale = 1 - 0.04 * step;
    gift["FrameOn"].visible = isEdgeOn;
    gift["FrameOff"].visible = !isEdgeOn;
    ScaleTo(target, Point{isEdgeOn ? 0 : scale, scale}, Slowed(60), "wait");
  }
  ScriptDelay(Slowed(50));
  ScaleTo(target, Point{1, 1}, Slowed(30));
}

// Balloons and wings that come off

void PopBalloonAt(const Actor& balloon) {
  // A balloon without a color bursts as "BalloonClear".
  const std::string color = balloon["balloonColor"].String();
  PlaySound(Format("balloon_pop_1%d.ogg", {RandomInteger(1, 6)}));
  FireParticle(balloon, "Balloon" + (color.empty() ? "Clear" : color));
}

void ReleaseLantern(const Actor& view, const Actor& lantern, double size) {
  Show(lantern, {"magical_sweep_08.ogg"}, {"MagicPoof1"});
  ScriptDelay(Slowed(50));
  const Emitter floating = FireParticle(lantern, "LanternFloat");
  floating.Set("image", lantern["Glow"].image);
  // Start and end get the same size, so the lantern neither grows nor shrinks as it floats.
  for (const char* parameter : {"fSizeStart", "fSizeEnd"}) floating.Set(parameter, size);
  ScaleTo(view, RestScale(view) * 0.9, Slowed(60), "wait");
}

void ReleaseWings(const Actor& view, const char* script) {
  const Actor wings = view["WingedGemDecoration"];
  // On the shared layer the wings no longer hang on the view, which may be scaled or destroyed
  // while they still fly. The view's scale must therefore be copied to them.
  MoveToParent(wings, ViewsOf(view)["AllMatchAnimations"]);
  wings.extraScale = Point(view.extraScale);
  wings.alpha = 0;
  wings.layer = 3;
  wings.AddScript(script);
}

namespace {

// One beat has four frames of 25, so it lasts 100 before slowing, and it ends on frame 2.
void Flap(const Actor& wings, int times) {
  for (int beat = 0; beat < times; ++beat) {
    for (const int frame : {3, 2, 1, 2}) {
      ScriptDelay(Slowed(25));
      wings["actualWings"].frame = frame;
    }
  }
}

void FlyAway(const Actor& wings, Point way) {
  constexpr double popWingTime = 600;
  const Actor sparkles = AddParticles(wings, "WingSparkleMatch");
  wings.SlideTo(Point(wings.position) + way, Slowed(popWingTime));
  FadeOut(wings["actualWings"], Slowed(popWingTime));
  ScaleTo(wings["actualWings"], Point{1.3, 1.3}, Slowed(popWingTime));
  // The slide, the fade and the growth are only started above. Six beats last 600, the same as
  // popWingTime, and so serve as the wait for them.
  Flap(wings, 6);
  if (sparkles) sparkles.Call("Pause");
  ScriptDelay(2000);  // until the last sparkle has gone out
  wings.Destroy();
}

}  // namespace

SCRIPT(Flap, Actor wings) {
  // The frame is kept and put back, because a beat would otherwise leave the wings on frame 2.
  const int frame = wings["actualWings"].frame;
  Flap(wings, 2);
  wings["actualWings"].frame = frame;
}

SCRIPT(PopWings, Actor wings) { FlyAway(wings, {0, -60}); }

SCRIPT(PopWings_GemEater, Actor wings) {
  RotateTo(wings, Degrees(-90), Slowed(200));
  // Two beats fill the 200 of the turn, so the flight to the left starts when the wings have come
  // round.
  Flap(wings, 2);
  FlyAway(wings, {-60, 0});
}

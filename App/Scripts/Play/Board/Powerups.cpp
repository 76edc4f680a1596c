// Burst gems, super wilds, lasers, pick-axes and starstones don't go off when they are hit. They hum and pulse until
// the next stage of the chain reaction, and fire then.

#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Look/Trail.h"
#include "App/Scripts/Play/Board/Board.h"
#include "App/Scripts/Play/Splashes.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Actor/Actor.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

namespace {

using board::Reason;

constexpr const char* kLaserDoor = "futuristic_air_compression_door_open_01.ogg";

// A piece that covers nothing gives false, since the covered view is checked before its flag is
// read.
bool CoversLockedLaser(const Actor& view) {
  const Actor covered = view["coveredPiece"];
  return covered && covered["isLockedLaser"];
}

// Only its icon stays, lit.
void LightIcon(const Actor& view) {
  for (const Splash& splash : kSplashKinds) {
    if (!view[splash.decoration]) continue;
    view[splash.decoration]["Overlay"].visible = true;
    // Alpha is used and not `visible`, because the decoration is a child of this view and has to
    // go on showing.
    view.alpha = 0;
  }
  if (view["isPickAxe"]) view.alpha = 0;
}

// The gem sinks into the laser that it has unlocked.
void RevealLaser(const Actor& view) {
  // The copy takes the gem's image before the view itself switches to the laser's glow below. In
  // the other order the laser would shrink into itself.
  view["fakeGem"] = Filling(view.image, Table{{"layer", 4}});
  ScaleTo(view["fakeGem"], Point{0, 0}, Slowed(250));
  PlaySound(kLaserDoor);
  view.image = view["coveredPiece"]["Glow"].image;
  PopToRest(view, {0.85, 0.85}, Slowed(50), Slowed(50));
}

// Both kinds of starstone show the matched gem in place of the holder. The lit back and the
// turning glow are for a free one, not for a jailed one.
void LightStarstone(const Actor& view) {
  PlaySounds({"tinkle_rollover_06.ogg", "beam_me_up.ogg"});
  LoopSound(kLinkLoop);
  view.AddScript("ShakeSlide");
  if (view["isLink"]) {
    view.image = "StarGem_Back_Light.png";
    view["StarGlow"].layer = 2;
    FadeIn(view["StarGlow"], Slowed(250));
    // A speed has to be divided by the slowdown where a duration is multiplied by it. If Slowed(1)
    // gave 2, the glow would turn at 8 and not 16.
    RotateAtSpeed(view["StarGlow"], Revolutions(16 / Slowed(1)));
  }
  view["GemHolder"].object().RampAlpha(0, Slowed(250));
  view["MatchedGem"].layer = 2;
  FadeIn(view["MatchedGem"], Slowed(250));
}

// Neither the aura nor the pulse is given an end here: they go on for as long as the view they are
// put on.
void Charge(const Actor& pulsed) {
  pulsed["pieceCharge"] = Table{
      {"class", "hgeParticleSystemActor"}, {"file", "ActivatedPowerupAura.orvo_particle"}, {"alignment", Center}};
  pulsed.RunScript("PulseContinuously");
}

// The wave joins its parent first and is placed by its global centre after that, since its
// position is relative to the parent.
Actor AddWave(const Actor& views, const std::string& image, Point size, Point center) {
  const Actor wave = CreateInstance(Table{{"resource", "Actor"}, {"image", image}, {"size", size}, {"layer", 7}});
  views["AllMatchAnimations"].AddChild(wave);
  wave.SetGlobalPoint(Center, center);
  AddTrail(wave, "BigBrightTrail");
  return wave;
}

// Lane 0 is the piece's own line, 1 the one above or to the left, 2 the one on the other side.
void SendFronts(const Actor& views, const Staged& piece, const Splash& splash, Point way, double degrees,
                const std::array<int, 3>& lengths) {
  const Actor cells = views["AllBoardCells"];
  // Swapping the parts of `way` gives the step to the neighbouring lanes. For {-1, 0} it is {0,
  // 1}, so lane 1 lies at {0, -1}, above, and lane 2 at {0, 1}, below.
  const Point cell = CellAt(cells, 0, 0).size, across = {std::abs(way.y), std::abs(way.x)};
  const Value color = piece.pieceView["laserColor"];
  // A laser colour is put into the file name: "red" would give "SplashEffectLeft_red.png". Without
  // a colour the plain image is used.
  const std::string image = "SplashEffectLeft" + (color ? "_" + color.String() : "") + ".png";
  for (int lane = 0; lane < (splash.Is(board::AreaSplash) ? 3 : 1); ++lane) {
    const Point aside = across * (lane == 2 ? 1 : -lane);
    // A lane that falls where the board has no cell sends no front, as beside a piece at the edge.
    if (!CellAt(cells, piece.boardCoordinate.x + int(aside.x), piece.boardCoordinate.y + int(aside.y))) continue;
    const Actor front = AddWave(views, image, cell, piece.globalCenter + aside * cell);
    // The image points left, so 0 degrees serves the left, 90 up, 180 right and 270 down.
    front.rotationAngle = Degrees(degrees);
    front["destination"] = Point(front.position) + way * cell * lengths[lane];
    // Time grows with length, so fronts move at the same speed whether they go far or not: three
    // cells take 153 ms before slowing.
    front["duration"] = Slowed(51) * lengths[lane];
    front.RunScript("FlyToDestination_BURST");
  }
}

// The door sound that RevealLaser may have started is cut off, so that it doesn't run into the
// shot.
void PlayBlast(const Actor& view) {
  StopSound(kLaserDoor);
  PlaySound(view["isLaser"] || CoversLockedLaser(view) ? "Laser_Shot08.ogg" : "Magic_CrystalBlast7.ogg");
}

// A splash can be horizontal and vertical at once, hence two separate tests. The fronts fly on by
// themselves: the function returns 150 ms after launch, while a front of eight cells needs 408 ms.
void FireLines(const Actor& views, const Staged& piece, const Splash& splash) {
  const board::WaveFronts& lengths = piece.extraData.bursts;
  ScriptDelay(Slowed(50));
  PlayBlast(piece.pieceView);
  if (splash.Is(board::HorizontalSplash)) {
    SendFronts(views, piece, splash, {-1, 0}, 0, lengths.left);
    SendFronts(views, piece, splash, {1, 0}, 180, lengths.right);
  }
  if (splash.Is(board::VerticalSplash)) {
    SendFronts(views, piece, splash, {0, -1}, 90, lengths.up);
    SendFronts(views, piece, splash, {0, 1}, 270, lengths.down);
  }
  ScriptDelay(Slowed(150));
}

// The image is three cells wide and high and centred on the piece, so it covers the eight
// neighbours too. The burst runs as a script of its own and outlives this function, which waits
// for 150 ms alone.
void FireArea(const Actor& views, const Staged& piece) {
  PlayBlast(piece.pieceView);
  const Point cell = CellAt(views["AllBoardCells"], 0, 0).size;
  const Actor burst = AddWave(views, "AreaSplashEffect.png", cell * 3, piece.globalCenter);
  RunAs(burst, "AreaBurst", [burst] {
    // "wait" holds the burst here until it has grown. The scaling and the fade that follow then
    // run side by side.
    ScaleIn(burst, Point{0.25, 0.25}, Slowed(250), "wait");
    ScaleTo(burst, Point{1.2, 1.2}, 250);
    FadeOutAndDestroy(burst, 250);
  });
  ScriptDelay(Slowed(150));
}

// The start point comes from the staged piece and not from its view, so the sparkles fly even if
// the view is gone. Without targets there is no shot to hear, but the delay still passes.
void FireSuperWild(const Actor& views, const Staged& piece, const std::vector<StagedRef>& targets) {
  if (piece.pieceView) piece.pieceView["shaderType"] = "SHADERTYPE_ADDITIVEALPHABLEND";
  for (const StagedRef& target : targets) {
    SendSparkle(views, "SuperWildTrail2", piece.globalCenter, target->globalCenter, Slowed(250))
        .AddScript("BoomAtDestination");
  }
  if (!targets.empty()) PlaySound("laserShot1.ogg");
  // Shorter than the flight of 250 ms, so the caller goes on just before the sparkles land.
  ScriptDelay(Slowed(200));
}

}  // namespace

void QueuePowerupStartAnimation(const Actor& views, const Staged& piece) {
  const Actor view = piece.pieceView;
  DoRillaneScoreFlash(views, view, piece.extraData.score, piece.extraData.specialGemAmount);
  LightIcon(view);
  if (HasAny(view, {"isLink", "isJailedLink"})) {
    LightStarstone(view);
    // For a starstone the holder is charged and not the whole view. The return also skips the
    // sounds of the other powerups, since LightStarstone has played its own.
    return Charge(view["GemHolder"]);
  }
  if (CoversLockedLaser(view)) RevealLaser(view);
  LoopSound(kChargeLoop);
  PlaySound("slot_machine_win_08.ogg");
  Charge(view);
}

// Blocks until the shot has been fired, then finishes the piece whatever the reason was. A reason
// other than the two named here must have a Splash, because the result of SplashOf is dereferenced
// unchecked.
void QueuePowerupEndAnimation(const Actor& views, Staged& piece, Reason reason, const std::vector<StagedRef>& targets) {
  if (reason == Reason::SuperWild) FireSuperWild(views, piece, targets);
  else if (reason == Reason::AreaSplash) FireArea(views, piece);
  else FireLines(views, piece, *SplashOf(reason));
  FinishArmedPiece(views, piece);
}

// Bursts that go off together trade sparkles, and take the icon of what they have become.
void QueueCandyMixAnimation(const Actor& views, const std::vector<std::pair<StagedRef, Reason>>& mixing) {
  PlaySound("Magic_Respawn18.ogg");
  for (const auto& [from, reason] : mixing) {
    for (const auto& [to, other] : mixing) {
      // Each ordered pair gets a sparkle, so three bursts send 3 x 2 = 6.
      if (from != to) SendSparkle(views, "BigBrightTrail", from->globalCenter, to->globalCenter, Slowed(200));
    }
  }
  ScriptDelay(Slowed(200));
  for (const auto& [piece, reason] : mixing) {
    // Old icons of every kind go first, so that the piece ends up with one alone. The new one then
    // needs LightIcon for itself, as an overlay lit earlier went with its decoration.
    for (const Splash& splash : kSplashKinds) DestroyChild(piece->pieceView, splash.decoration);
    const char* const mixed = SplashOf(reason)->decoration;
    piece->pieceView[mixed] = Resource(mixed);
    LightIcon(piece->pieceView);
  }
}

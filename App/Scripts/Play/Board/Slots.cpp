// The gems of the slots: how they spin in, fly to the board, and come back from a move that doesn't match.

#include "App/Scripts/Play/Board/Board.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Format.h"
#include "Host/Core/Random.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Interpolate.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

// Moves the view of a slot gem through its life: Piece_Present shows it, Piece_Flyup takes it to
// the board, and AnimateFalseMove takes it there and back. Both flights use Fly, which hands its
// duration to PulseSize and SpinBoomerang through the view's "pulseDuration", so that has to be
// set before they start. A gem in flight is raised to layer 4, and the layer is cleared once it
// has landed.
MODULE(AppGameAnimations)

namespace {

constexpr double FalseMoveSlideTimeMS = 200;
constexpr const char* kThrowWhoosh = "twirl_whoosh_04_single_03_trimmed.ogg";

// Column by column, flickering through other colours. Its own look waits unseen behind them.
void SpinIn(const Actor& view, int column) {
  constexpr const char* kImages[] = {"GemBlue.png", "GemPurple.png", "GemRed.png", "GemGreen.png"};
  constexpr double kStep = 60;
  view.visible = false;
  // Each column starts 60 ms after the one before, so column 3 waits for 180 ms.
  ScriptDelay(Slowed(kStep * column));
  // A separate view does the spinning, in the same parent, place and scale. The real one isn't
  // turned or scaled and just has to be shown at the end.
  const Actor reel = CreateInstance(Table{{"resource", "GamePieceView"}, {"extraScale", RestScale(view)}});
  view.parent().AddChild(reel);
  reel.position = Point(view.position);
  RotateIn(reel, Revolutions(-2), Slowed(4 * kStep));
  ScaleIn(reel, Point{0.5, 0.5}, Slowed(4 * kStep));
  // Adding 1 to 3 modulo 4 can't give the same image twice in a row: from 2, adding 3 gives 1. The
  // four steps last as long as the turn and the growth above.
  for (int step = 0, image = RandomInteger(0, 3); step < 4; ++step, image = (image + RandomInteger(1, 3)) % 4) {
    reel.image = kImages[image];
    ScriptDelay(Slowed(kStep));
  }
  reel.Destroy();
  // The click climbs and falls again with the column: 0 gives Click1, 4 gives Click5, 7 gives
  // Click2, and 8 starts over with Click1.
  PlaySound(Format("Click%d.ogg", {5 - std::abs(4 - column % 8)}));
  view.visible = true;
}

void Reveal(const Actor& view, double hold, const char* sound) {
  ScriptDelay(hold);
  PlaySound(sound);
  AddParticles(view, "Shine2");
  RunAs(view, "Reveal", [view] { PopToRest(view, {1.15, 1.25}, 150, 250); });
}

// Columns count from 0 and boxes from 1, so column 0 moves Box1.
void BounceBox(const Actor& views, int column) {
  views.parent().FindChild("ReelBackground")[Format("Box%d", {column + 1})].AddScript("SlideUpAndDown");
}

void ThrowBoomerang(const Actor& view, bool isThrown) {
  view.image = isThrown ? "BoomerangThrow.png" : "BoomerangOverlay.png";
  ShowChildren(view, {"Aura", "GemBack"}, !isThrown);
  view["Trail"]["paused"] = !isThrown;
}

// It swells on the way.
void Fly(const Actor& view, Point destination, double milliseconds) {
  view["pulseDuration"] = milliseconds;
  view.RunScript("PulseSize");
  if (view["isBoomerang"]) view.RunScript("SpinBoomerang");
  // The pulse and the spin run beside this movement. Callers count on Fly to return at the
  // destination, since they clear the layer or turn back right after it.
  QuadraticInterpolateGlobalPoint(view, Center, destination, milliseconds);
}

}  // namespace

// `isSpecial` for a burst gem or a super wild.
SCRIPT(Piece_Present, Actor, Actor view, bool isSpecial, bool isReelSpin, int column) {
  if (isReelSpin) {
    // The spin comes before the special delay: a special gem on a reel spin skips that delay but
    // is still revealed below. An ordinary one gets no reveal after a spin.
    SpinIn(view, column);
  } else if (isSpecial || HasAny(view, {"isDiamond", "isKey"})) {
    view.visible = false;
    ScriptDelay(Timing("DelayOfSpecialPresent"));
    view.visible = true;
  }
  if (view["isDiamond"]) Reveal(view, 0, "Rillane_Chimes.ogg");
  else if (view["isKey"]) Reveal(view, 300, "slot_machine_bet_01.ogg");
  else if (isSpecial) Reveal(view, 50, "Magic_EnergyRingPass1.ogg");
  else if (!isReelSpin) Reveal(view, 50, "BlingBling.ogg");
}

SCRIPT(Piece_Flyup, Actor views, Actor view, Point destination, int column) {
  const Point way = destination - view.GetGlobalCenterPoint();
  BounceBox(views, column);
  PlaySound(view["isBoomerang"] ? kThrowWhoosh : "swish10.ogg");
  if (view["isBoomerang"]) ThrowBoomerang(view, true);
  view.layer = 4;
  // The speed is in units per second, hence the 1000. A way of 600 at a speed of 1200 takes 500 ms
  // before slowing.
  Fly(view, destination, Slowed(std::hypot(way.x, way.y) / Timing("SpeedOfGemFlying") * 1000));
  view.ClearLayer();
  StopSound(kThrowWhoosh);
  PlaySound("CLEEP_B.ogg");
}

// With `isBounce` the piece on the board shakes it off.
SCRIPT(AnimateFalseMove, Actor views, Actor boardView, Actor slotView, int column, bool isBounce) {
  if (!boardView || !slotView || RunsTwice(views, "AnimateFalseMove")) return;
  // Read before the flight, as the view itself moves and has to come back to this point.
  const Point home = slotView.GetGlobalCenterPoint();
  const bool isBoomerang = static_cast<bool>(slotView["isBoomerang"]);
  BounceBox(views, column);
  PlaySounds({isBoomerang ? kThrowWhoosh : "Move2_up.ogg", "swish10.ogg"});
  if (isBoomerang) ThrowBoomerang(slotView, true);
  slotView.layer = 4;
  // The first leg has to end before the board piece shakes and the second leg starts, so the
  // sounds and the shake fall at the turning point.
  Fly(slotView, boardView.GetGlobalCenterPoint(), Slowed(FalseMoveSlideTimeMS));
  if (isBounce) {
    PlaySound("Hit_KickPad2.ogg");
    boardView.AddScript("ShakeSlide");
  }
  StopSound(kThrowWhoosh);
  PlaySound(isBoomerang ? kReturnWhoosh : "Move2_down.ogg");
  Fly(slotView, home, Slowed(FalseMoveSlideTimeMS));
  StopSound(kReturnWhoosh);
  PlaySound("CLEEP_B.ogg");
  slotView.ClearLayer();
  if (isBoomerang) ThrowBoomerang(slotView, false);
}

SCRIPT(PulseSize, Actor view) {
  // Half the flight to swell and half to shrink, so the gem is back at its rest size when it
  // lands: 200 ms give 100 and 100.
  const double half = view["pulseDuration"].Number() / 2;
  PopToRest(view, {1.25, 1.25}, half, half);
}

SCRIPT(SpinBoomerang, Actor view) {
  RotateAtSpeed(view, Revolutions(5), view["pulseDuration"].Number(), "wait");
  // The flight needn't end on a whole turn, so the angle is set straight afterwards.
  view.rotationAngle = Degrees(0);
}

SCRIPT(SlideUpAndDown, Actor box) {
  // A second bounce must not start during the first, or it would take a position in mid-move for
  // the rest position.
  if (RunsTwice(box, "SlideUpAndDown")) return;
  const Point rest = box.position;
  PlaySound("pop3.ogg");
  FireParticle(box, "Launch1", MidBottom, {}, Point{0, -20});
  // Offsets are from the rest position: 10 down, back, 4 up, back. The last is 0, so the box ends
  // where it began, after 400 ms before slowing.
  for (const auto& [y, time] : {std::pair{10.0, 50}, {0, 200}, {-4, 50}, {0, 100}}) {
    MoveAndWait(box, rest + Point{0, y}, Slowed(time));
  }
}

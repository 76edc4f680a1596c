// What the board does by itself after a move: vines, lava and ice take pieces, and winged ones fly.

#include "App/Scripts/Play/Board/Board.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Format.h"
#include "Host/Play/Scripts.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

// Plays the changes that reach a piece without a match. PieceChangedScript picks one of three
// looks to lay over the view: ice, lava or vines. The mover scripts share Slide, which returns
// only when the glide's time is over, so what they do next happens at the destination.
MODULE(AppMatchAnimations)

namespace {

using board::Piece;

constexpr double kMoveTime = 200;

void GrowVines(const Actor& view) {
  view["VinesGemDecoration"] = Resource("VinesGemDecoration");
  const Actor vines = view["VinesGemDecoration"];
  vines["Glow"].visible = true;
  vines.AddScript("Wiggle", "wiggled");
  PlaySound("medium_wood_break_02.ogg");
  ScaleIn(vines, Point{0.8, 0.8}, Slowed(150), "wait");
  FadeOut(vines["Glow"], Slowed(500));
  ShowAuras(view, false);
  ScriptDelay(Slowed(250));
}

// The new look covers the old one, until the controller gives the piece a view of its own.
void FlowOver(const Actor& view, const Piece& lava, bool isNew) {
  // Valuable lava has a look for each number of hits, up to 3: extraHits 0 gives MultiLava1, and 2
  // or more gives MultiLava3.
  const std::string kind = lava.Is(board::Valuable) ? Format("MultiLava%d", {std::min(lava.extraHits + 1, 3)}) : "Lava";
  view["newLevelDecoration"] = Table{
      {"resource", "Gems_" + kind + "GamePieceView"}, {"alignment", Center}, {"zorder", 5}};
  const Actor look = view["newLevelDecoration"];
  PlaySound("volcano_lava_flow_short1.ogg");
  ParticlesAt(view, {"Steam1"});
  look["Glow"].visible = isNew;
  // Lava that was there before only fades to its next look, while new lava also grows and glows.
  if (isNew) ScaleIn(look, Point{0.75, 0.75}, Slowed(400));
  else FadeIn(look, Slowed(400));
  ScriptDelay(Slowed(400));
}

void Freeze(const Actor& view) {
  view["IceGemDecoration"] = Resource("IceGemDecoration");
  PlaySound("ice_freeze_crack_slow_01_01.ogg");
  FadeIn(view["IceGemDecoration"], Slowed(600));
  ScaleIn(view["IceGemDecoration"], Point{1.25, 1.25}, Slowed(600), "wait");
  ShowAuras(view, false);
}

// Blur, particles and the raised layer are switched on before the pop and off after it. Its two
// halves of 100 ms together last as long as the slide.
void MoverWinged(const Actor& view) {
  const Actor wings = view["WingedGemDecoration"], blur = wings["actualWings"]["motionBlur"];
  PlaySound("SubtleFlutter_move.ogg");
  blur.visible = true;
  wings["particles"].Call("Unpause");
  wings.RunScript("Flap");
  view.layer = 5;
  PopToRest(view, {1.3, 1.3}, Slowed(kMoveTime / 2), Slowed(kMoveTime / 2));
  view.ClearLayer();
  blur.visible = false;
  wings["particles"].Call("Pause");
}

// Group 0 moves by itself, any other is pushed aside.
void Slide(const Actor& view, Point destination, int movementGroup) {
  if (movementGroup == 0 && view["isWinged"]) RunAs(view, "MoverWinged", [view] { MoverWinged(view); });
  SlideCenterTo(view, destination, Slowed(kMoveTime));
  // Same time as the slide above. Without this wait, MoverSlideOffBoard would fade the view while
  // it still moves.
  ScriptDelay(Slowed(kMoveTime));
}

}  // namespace

SCRIPT(PieceChangedScript, Actor, Actor view, Carried<board::Changed> change) {
  const Piece& piece = change->piece;
  // The order decides: a change from ice freezes the piece whatever else it is. Lava counts as new
  // only if the old specials lacked SpreadAndConsume.
  if (change->fromIce) Freeze(view);
  else if (piece.Is(board::SpreadAndConsume)) FlowOver(view, piece, !(change->oldSpecials & board::SpreadAndConsume));
  else GrowVines(view);
}

SCRIPT(MovementReadiness, Actor, Actor view) {
  if (view["isWinged"]) ScriptDelay(kMoveTime);
}

SCRIPT(MoverSlide, Actor views, Actor view, Point destination, int movementGroup, std::optional<Point> newCell,
       std::optional<Point> oldCell) {
  Slide(view, destination, movementGroup);
  // The slide has waited, so the view is asked for again. Both cells are needed, since the scale
  // changes by the ratio between them.
  if (view && newCell && oldCell) PassSteelGlass(views, view, *oldCell, *newCell);
}

SCRIPT(MoverSlideOffBoard, Actor, Actor view, Point destination, int movementGroup) {
  Slide(view, destination, movementGroup);
  FadeOutAndDestroy(view, Slowed(kMoveTime));
}

SCRIPT(CoveredByMover, Actor, Actor view) {
  // The wait lets the view shrink to nothing before it is destroyed.
  ScaleOut(view, Point{0, 0}, Slowed(kMoveTime), "wait");
  view.Destroy();
}

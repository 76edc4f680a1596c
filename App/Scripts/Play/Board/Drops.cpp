// Pieces that fall, rise or pass a portal. All drops of a move start together with its match, wait until that has
// played, and then go through their steps one after the other. Cells are points of whole numbers here.

#include "App/Scripts/Play/Board/Board.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Globals.h"
#include "Host/Play/Scripts.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(AppMatchAnimations)

namespace {

constexpr double SteelGlassGemScaling = 0.8;

// The same for all that must begin on one tick.
void WaitForDrops(const Actor& views, double delay) {
  do ScriptBreak();
  while (!views["GlobalDropDelay"]);
  ScriptDelay(views["GlobalDropDelay"].Number() + Slowed(delay));
}

void SlideTo(const Actor& view, Point global, double speed = kFallSpeed) {
  const Point way = global - view.GetGlobalCenterPoint();
  const double time = Slowed(std::hypot(way.x, way.y) / speed * 1000);
  SlideCenterTo(view, global, time);
  if (time > 0) ScriptDelay(time);
}

// A window of one cell, in which alone the view is seen.
Actor PutInWindow(const Actor& view, Point center, double size) {
  const Actor window = CreateInstance(Table{{"resource", "Actor"}, {"size", {size, size}}});
  view.parent().AddChild(window);
  window.SetGlobalPoint(Center, center);
  window.ClipToSelf();
  MoveToParent(view, window);
  return window;
}

// A copy sinks into the entrance while the piece comes out of the exit.
void PassPortal(const Actor& view, const Fall::Portal& portal, double cell) {
  const auto& [entrance, exit, fake] = portal;
  const Point down = {0, cell};
  const Actor layer = view.parent();
  SlideTo(view, entrance);
  fake.SetGlobalPoint(Center, entrance);
  fake.visible = true;
  view.SetGlobalPoint(Center, exit - down);
  const Actor windows[] = {PutInWindow(fake, entrance, cell), PutInWindow(view, exit, cell)};
  SlideCenterTo(fake, entrance + down, Slowed(cell / kFallSpeed * 1000));
  SlideTo(view, exit);
  MoveToParent(view, layer);
  for (const Actor& window : windows) window.Destroy();
}

// It springs up a little, and settles.
void Land(const Actor& view, Point destination) {
  SlideTo(view, destination - Point{0, 2}, kFallSpeed / 20);
  SlideTo(view, destination, kFallSpeed / 12);
}

void PlayFalls(const Actor& views, const Actor& view) {
  const Value falls = view["dropDestinations"];
  Point destination;
  for (size_t next = 1; next <= falls.AsRecord().Length(); ++next) {
    const Carried<Fall> fall(falls[next]);
    PassSteelGlass(views, view, fall->from, fall->to);
    if (fall->portal) PassPortal(view, *fall->portal, CellAt(views["AllBoardCells"], 0, 0).height);
    SlideTo(view, destination = fall->destination);
  }
  Land(view, destination);
  view["dropDestinations"] = Value();
}

}  // namespace

void PassSteelGlass(const Actor& views, const Actor& view, Point fromCell, Point toCell) {
  const auto factor = [&](Point place) {
    const Actor cell = CellAt(views["AllBoardCells"], int(place.x), int(place.y));
    return cell && cell["SteelGlassDecoration"] ? SteelGlassGemScaling : 1;
  };
  if (const double change = factor(toCell) / factor(fromCell); change != 1) GrowRestScale(view, change, Slowed(50));
}

ON_LOAD { SetGlobal("SteelGlassGemScaling", SteelGlassGemScaling); }

// The first call for a piece plays the later ones' falls, too.
SCRIPT(Piece_Drop, Actor views, Actor view, Carried<Fall> fall, double delay) {
  if (const Value queue = view["dropDestinations"]) return queue.AsRecord().Append(fall);
  view["dropDestinations"] = Value(List{Value(fall)});
  WaitForDrops(views, delay);
  WhileItLives(view, [=] { PlayFalls(views, view); });
}

SCRIPT(DontShowUntilDrop, Actor view, double delay) {
  view.visible = false;
  WaitForDrops(ViewsOf(view), delay);
  view.visible = true;
}

SCRIPT(ShakeMaker, Actor maker, double delay) {
  WaitForDrops(ViewsOf(maker), delay);
  if (!maker["dropDestinations"] && !maker.HasTaggedScript("MakerOutput")) maker.AddScript("MakerOutput");
}

// A discovery's piece, which hovers in a glow. The piece's entry in `Buildings` adds its picture and its place.

#include "App/Scripts/Look/Glow.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Interpolate.h"

MODULE(Buildings)

TEMPLATE(DiscoveryPiece_Map) {
  // Only workerImage hovers; the shadow and the glows are its neighbours and keep their place,
  // which makes the piece seem to float. The names alignmentHelper and workerImage must match
  // those in the entry, which fills in the picture.
  return Table{
      {"class", "Button"},
      {"alignment", Center},
      {"size", {80, 80}},
      {"DropShadow", PlacedImage("Discovery_DropShadow@2x.png", Center, {0, 20},
                                 Table{{"zorder", -1}, {"extraScale", 0.75}})},
      {"SpinningGlow", BrightGlow(0.025, Table{{"extraScale", 0.35}})},
      {"SpinningGlow2", FaintGlow(0.015, Table{{"extraScale", 0.35}})},
      {"alignmentHelper", Table{
          {"class", "Actor"},
          {"alignment", Center},
          {"alpha", 0},
          {"workerImage", Table{{"class", "Actor"}, {"scripts", {"HoverSlowly"}}}},
      }},
  };
}

SCRIPT(HoverSlowly, Actor actor) {
  // Both ends of the swing are reckoned from this one point, so the piece cannot drift. From the
  // entry's {0, -3} it moves between -3 and 3.
  const Point home = actor.position;
  // The loop has no pause of its own and relies on each Interpolate to hold the script for its 500
  // ms, which makes one swing a second.
  while (true) {
    Interpolate(actor, "position", home + Point{0, 6}, 500);
    Interpolate(actor, "position", home, 500);
  }
}

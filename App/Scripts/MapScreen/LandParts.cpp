// What the art of a land may be put together from. The lands of today are drawn whole, and use none of it.

#include "App/Scripts/Look/Placed.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"

MODULE(MapScreen)

TEMPLATE(LandArea) {
  return Placed("Actor", BottomLeft, Point{}, Table{
      {"color", "White"},
      {"size", {280, 400}},
      {"alpha", 125},
      {"scripts", {"SparkleRandomly"}},
      {"StarsTexture", Filling("StarsTexture.png", Table{{"alpha", 0}})},
      {"BorderTexture", Hidden(Filling("BorderTexture.png", Table{{"zorder", 10}}))},
  });
}
TEMPLATE(LandArea_tall) { return Table{{"resource", "LandArea"}, {"size", {400, 280}}}; }

TEMPLATE(LandObject) { return Table{{"resource", "Actor"}, {"visible", false}, {"scripts", {"SparkleRandomly"}}}; }

TEMPLATE(MapResourceIcon) { return Table{{"resource", "Actor"}}; }

TEMPLATE(NoteLabel) {
  return Placed("Label", MidTop, {4, -70}, Table{
      {"alignTo", MidBottom},
      {"fgColor", "Black"},
      {"font", FontOfSize("DialogTitleFont", 20)},
  });
}

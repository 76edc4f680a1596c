// What scrolls on the map, and the things of a land: levels, tunnels, cave, gate and sign. Host/Map/LandView.h places
// them and shows the player's progress on them.

#include "App/Scripts/Look/Placed.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"

// Builds the records for what scrolls on the map: the scroll area with its layers, a land with its
// sign and gate, pieces of path, and the spots that can be played. Small helpers return partial
// records which the templates nest or join, so a template is mainly a choice of images, offsets
// and stacking. The names given to children matter, since other code finds the actors by them.
MODULE(MapScreen)

namespace {

Value Plain(const Value& more = {}) { return With(Table{{"resource", "Actor"}}, more); }

// A badge starts hidden, so whatever shows the player's progress has to turn it on.
Value Badge(const char* image, double size, const char* alignTo, Point offset) {
  return PlacedImage(image, Center, offset,
                     Table{{"alignTo", alignTo}, {"maxDimensions", {size, size}}, {"visible", false}, {"zorder", 2}});
}

// In an arc that bends by so much, down or up.
Value Stars(const char* alignment, double y, double size, double bend) {
  // The outer stars stand size - 1 from the middle, so neighbouring boxes overlap by one. With
  // size 19 and bend 4 the stars are at x -18, 0 and 18, the middle one 4 lower; a bend of -3
  // lifts it by 3 instead.
  const auto star = [&](double x, double down) {
    return PlacedImage("StarSmall.png", Center, {x, down}, Table{{"maxDimensions", {size, size}}});
  };
  return Placed("Actor", alignment, {0, y}, Table{
      {"zorder", 2},
      {"Star1", star(1 - size, 0)},
      {"Star2", star(0, bend)},
      {"Star3", star(size - 1, 0)},
  });
}

// The given record goes into MainButton, so stars and badges are children of the button and not of
// the spot. PathContainer has zorder -1 to lie behind the button.
Value Spot(const Value& button) {
  return Table{
      {"resource", "Actor"},
      {"zorder", 2},
      {"PathContainer", Plain(Table{{"zorder", -1}})},
      {"MainButton", With(Placed("AppMenuButton", Center, Point{}, Table{{"useFrames", false}}), button)},
  };
}

// The color is part of both the kind and the image's name, so a new color also needs a picture
// named to match.
Value Socket(const std::string& color, Point center) {
  return Placed("Actor", TopLeft, center, Table{
      {"kind", "Special" + color},
      {"filled_glow", PlacedImage("Glow.png", Center, {}, Table{{"size", {56, 56}}})},
      {"filled", PlacedImage("GemSpecial" + color + "_Small.png", Center)},
  });
}

// The sockets form a triangle: red at the top in the middle, green and blue 37 to either side of
// it.
Value Gate() {
  return Table{
      {"resource", "AppButton"},
      {"zorder", 3},
      {"Sockets", Plain(Table{
          {"Socket_Green", Socket("Green", {21, 66})},
          {"Socket_Red", Socket("Red", {58, 19})},
          {"Socket_Blue", Socket("Blue", {95, 66})},
      })},
  };
}

Value Sign() {
  return Table{
      {"resource", "AppButton"},
      {"image", "LandSign.png"},
      {"font", FontOfSize("MapButtonFont", 20)},
      {"textWidthLimit", 134},
      {"textAlignmentOffset", {0, -12}},
      {"clickOffset", {0, 0}},
      {"zorder", 1},
      {"PathContainer", Plain(Table{{"zorder", -1}})},
  };
}

}  // namespace

// TokenMove.cpp looks up LandMap, LevelPathLocations, GatePathLocations, dirtPath and PlayerToken
// by name, so renaming one breaks the token's moves. The token's own template puts it on layer 2,
// between the friends on 1 and the particles on 3.
TEMPLATE(LandMap) {
  return Plain(Table{
      {"autoFillParent", true},
      {"ScrollableArea", Table{
          {"resource", "ScrollableArea"},
          {"autoFillParent", true},
          {"horizontalScrollLocked", true},
          {"scrollableBackground", Plain(Table{
              {"Landscape", Table{{"class", "Landscape"}, {"zorder", -1}}},
              {"LevelPathLocations", Plain()},
              {"GatePathLocations", Plain()},
              {"dirtPath", Plain()},
              {"PathCrate", Table{{"resource", "PathCrate"}}},
              {"Friends", Plain(Table{{"layer", 1}})},
              {"PlayerToken", Table{{"resource", "PlayerToken"}}},
              {"hgeParticleLayer", Table{{"class", "hgeParticleLayer"}, {"tag", "MapParticleLayer"}, {"layer", 3}}},
          })},
      }},
  });
}

TEMPLATE(Land) {
  return Plain(Table{
      {"scripts", {"SparkleRandomly"}},
      {"dirtLayer", Plain()},
      {"Sign", Sign()},
      {"Gate", Gate()},
  });
}

// Position and rotation both refer to the middle of the lower edge, so turning a piece leaves that
// end where it was.
TEMPLATE(Path) {
  return PlacedImage("Path.png", MidBottom, {}, Table{{"alignTo", TopLeft}, {"rotationPoint", MidBottom}});
}

// PickAxe and QuestCup share nearly the same place at the top right, so they would overlap if both
// were shown.
TEMPLATE(DefaultLevelProperties) {
  return Spot(Table{
      {"image", "btnLevel.png"},
      {"font", FontOfSize("MapButtonFont", 26)},
      {"textWidthLimit", 46},
      {"textAlignmentOffset", {0, -3}},
      {"Stars", Stars(MidBottom, -7, 19, 4)},
      {"Lock", Badge("FeatureLock.png", 24, MidRight, {-8, 8})},
      {"PickAxe", Badge("PickAxe.png", 28, TopRight, {-10, 4})},
      {"QuestCup", Badge("Quest_Cup_53.png", 29, TopRight, {-8, 6})},
  });
}

// The text sits low here, which leaves the top edge to the stars, and their arc bends up.
TEMPLATE(SecretTunnel) {
  return Spot(Table{
      {"font", FontOfSize("MapButtonFont", 11)},
      {"textWidthLimit", 36},
      {"textAlignmentOffset", {0, 14.5}},
      {"Stars", Stars(MidTop, 3, 15, -3)},
      {"PickAxe", Badge("PickAxe.png", 24, TopRight, {-9, 6})},
  });
}

TEMPLATE(TreasureCave) { return Spot(Table{{"Prize", Badge("treasureCave_icon_prize.png", 34, TopRight, {-10, 8})}}); }

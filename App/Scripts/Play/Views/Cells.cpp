// The cells that place the pieces and take the player's taps, and what lies on a cell for good: the square that is to
// be matched on, a gem eater, steel glass, a portal's end.

#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

// Registers the templates for labels, cells and what lies on them, and the functions that put them
// to use. AddBoardCellViewsForBoard walks the grid, gets each cell from the caller's function or
// from CreateStandardBoardCellView, then names, sizes and places it; CellAt in Verbs.cpp relies on
// those names. The lists of shades and the portal skins are registered on load, and
// ShadePatternSquare picks from those lists by the matches still needed.
MODULE(AppGameViews)

// Labels

namespace {

// The label starts with its shadow and highlight at alpha 0. `more` has to win over these
// defaults: GameLabelChunky raises both alphas to 250 that way, and BigGameLabel changes the
// colour.
Value PlainLabel(const Value& font, const Value& more = {}) {
  return With(Table{{"resource", "Label"}, {"text", ""}, {"font", font}, {"fgColor", "Rillane_Black"},
                    {"shadowColor", "Rillane_Shadow"}, {"shadowAlpha", 0}, {"highlightAlpha", 0}}, more);
}

Value BoldLabel(double size) { return PlainLabel(FontOfSize("DialogBoldFont", size)); }

}  // namespace

TEMPLATE(GameLabel) { return PlainLabel("DialogBoldFont"); }
TEMPLATE(GameLabelBold) { return BoldLabel(24); }
TEMPLATE(GameLabelBold_small) { return BoldLabel(22); }
TEMPLATE(GameLabelBold_20) { return BoldLabel(20); }
TEMPLATE(GameLabelBold_smaller) { return BoldLabel(18); }
TEMPLATE(GameLabelText) { return BoldLabel(18); }
TEMPLATE(BigGameLabel) { return PlainLabel(FontOfSize("GameLabelFont", 24), Table{{"fgColor", "Black"}}); }

TEMPLATE(GameLabelChunky) {
  return PlainLabel(FontOfSize("AppButtonFont", 30), Table{
      {"fgColor", "Panel_DarkBrown"},
      {"highlightColor", "Panel_LightBrown"}, {"highlightOffset", {1, 1}}, {"highlightAlpha", 250},
      {"shadowColor", "Panel_ShadowBrown"}, {"shadowOffset", {-1, -1}}, {"shadowAlpha", 250},
  });
}

// Grids

TEMPLATE(BoardCell) { return Table{{"resource", "Button"}, {"size", {50, 50}}, {"color", "Black"}, {"alpha", 0}}; }

TEMPLATE(MissingSquare) {
  return Table{{"class", "Button"}, {"background", Table{{"alpha", 0}}}, {"active", false}, {"missingSquare", true}};
}

// Sets the same three fields as MissingSquare to the opposite values, so a cell can be switched
// either way. A field added to one belongs in the other as well.
TEMPLATE(PresentSquare) {
  return Table{{"class", "Button"}, {"background", Table{{"alpha", 255}}}, {"active", true}, {"missingSquare", false}};
}

FUNCTION(Actor, CreateStandardBoardCellView, Value cell) {
  // The highlight and the shine are two hidden copies of one picture, the shine above the
  // highlight, so each can be shown without the other.
  const auto light = [](int zorder) { return Hidden(Filling("slot_highlight.png", Table{{"zorder", zorder}})); };
  return CreateInstance(Table{
      {"resource", "BoardCell"},
      {"cellPosition", Point{cell["boardX"].Number(), cell["boardY"].Number()}},
      {"tag", "Clickable"},
      {"clickOffset", {0, 0}},
      {"background", Filling(cell["imageName"], Table{{"alpha", cell["backgroundImageAlpha"]}})},
      {"highlight", light(1)},
      {"shine", light(2)},
  });
}

// `look` is a function that makes a cell, the name of the cells' picture, or a list of names that take turns.
FUNCTION(void, AddBoardCellViewsForBoard, Actor container, int boardWidth, int boardHeight, Value look, Value alpha,
         bool areSlots) {
  // The cells divide the container evenly, so it must have its size before this call: 400 points
  // over 8 columns make cells 50 wide.
  const Point size = {container.width / boardWidth, container.height / boardHeight};
  for (int x = 0; x < boardWidth; ++x) {
    for (int y = 0; y < boardHeight; ++y) {
      // The half step leads to the middle of the cell: with cells of 50 by 50, x 2 and y 0 give
      // the point 125, 25.
      const Point center = size * Point{x + 0.5, y + 0.5};
      // Cells are counted down each column, and the 1 is added because the list counts from 1.
      // With two names and a height of 9, cell 0,0 takes the first name and 1,0 the second, which
      // makes a chequerboard; with a height of 8 both take the first, which makes rows. The list
      // needs at least one name, since its length is the divisor.
      const Value image = look.IsRecord() ? look[(x * boardHeight + y) % look.AsRecord().Length() + 1] : look;
      const Value parameters = Table{
          {"boardWidth", boardWidth}, {"boardHeight", boardHeight}, {"boardX", x}, {"boardY", y},
          {"cellSize", size}, {"centerX", center.x}, {"centerY", center.y},
          {"imageName", image.IsText() ? image : Value()}, {"backgroundImageAlpha", alpha},
      };
      // A function gets the same parameters as the standard maker, but with an empty imageName,
      // since the look is then no text.
      const Actor cell = look.IsFunction() ? Actor(look.Call({parameters})) : CreateStandardBoardCellView(parameters);
      if (areSlots) cell["RedX"] = Hidden(PlacedImage("Xred.png", Center, {}, Table{{"zorder", 2}, {"layer", 2}}));
      // Name, size and centre are set here and not by the makers, so a cell from the caller's
      // function also fits the grid and can be found by CellAt.
      cell.name = Format("BoardCell_%d_%d", {x, y});
      cell.size = size;
      cell.center = center;
      container.AddChild(cell);
    }
  }
}

// What lies on a cell

TEMPLATE(BoardSpaceMatchedView) {
  return Table{{"resource", "Actor"}, {"image", "PatternSquare_1.png"}, {"alpha", 200}, {"resizeOnSetImage", false}};
}

// ShadePatternSquare reads skinVariant to choose the list of cobweb pictures, so the two spellings
// must agree.
TEMPLATE(BoardSpaceMatchedView_Cobweb) {
  return Table{{"resource", "BoardSpaceMatchedView"}, {"image", "CobwebSquare_1.png"}, {"alpha", 255},
               {"skinVariant", "Cobweb"}};
}

// The shades of a square, from the last match that it needs to the first.
ON_LOAD {
  const auto define = [](const std::string& name, const char* image, std::initializer_list<int> shades) {
    // The order of the shades is the index that ShadePatternSquare uses, the first entry standing
    // for one match remaining. Append adds to what the record holds, so each name is defined just
    // once.
    for (const int shade : shades) GlobalRecord(name).Append(Format(image, {shade}));
  };
  constexpr const char* kPlain = "PatternSquare_%d.png";
  define("PatternImageTable", kPlain, {1, 2, 3, 4, 5});
  define("PatternImageTable1", kPlain, {3});
  define("PatternImageTable2", kPlain, {2, 4});
  define("PatternImageTable3", kPlain, {2, 3, 4});
  define("PatternImageTable4", kPlain, {1, 2, 3, 4});
  define("PatternImageTable5", kPlain, {1, 2, 3, 4, 5});
  define("SpreadingPatternImageTable", "CobwebSquare_%d.png", {2, 3, 4, 4, 4});
}

FUNCTION(void, ShadePatternSquare, Actor square, int required, int remaining) {
  const bool isCobweb = square["skinVariant"] == Value("Cobweb");
  // Up to 5 required matches have a list of their own, and more use the one without a number. With
  // 3 required and 2 remaining, the second entry of PatternImageTable3 gives PatternSquare_3.png.
  // A cobweb ignores `required`, and looks the same from 3 remaining upwards.
  const std::string plain = "PatternImageTable" + (required <= 5 ? std::to_string(required) : "");
  const Record& images = GlobalRecord(isCobweb ? "SpreadingPatternImageTable" : plain);
  // Only the upper end is capped: with 7 required and 7 remaining, the fifth and last shade is
  // shown until fewer than 5 remain. `remaining` counts from 1.
  square.image = images.At(std::min<size_t>(remaining, images.Length()));
}

TEMPLATE(GemEaterView) {
  // Both jaws start with the same picture, one at a zorder above 0 and one below, which leaves
  // room between them.
  const auto jaw = [](int zorder) { return PlacedImage("GemEater_Open.png", Center, {}, Table{{"zorder", zorder}}); };
  return Table{{"resource", "Actor"}, {"Front", jaw(1)}, {"Back", jaw(-1)}};
}

namespace {

// A negative count is no limit.
void UpdateAvailability(Actor badge, int count, bool showInfinite) {
  // At most one of the three marks is visible: 0 shows the first, 3 shows the text "3", and -1
  // shows the infinite mark, or nothing at all without showInfinite.
  badge["noSlotAvailability"].visible = count == 0;
  badge["finiteSlotAvailability"].visible = count > 0;
  badge["finiteSlotAvailability"].text = std::to_string(count);
  badge["infiniteSlotAvailability"].visible = count < 0 && showInfinite;
}

// The "X" is what the mark says until another text is set; for the finite mark, UpdateAvailability
// replaces it with the count.
Value AvailabilityMark(const char* font, double size, const char* color, const char* alignment) {
  return Hidden(PlacedText("Label", "X", alignment, {}, Table{
      {"font", FontOfSize(font, size)}, {"fgColor", color}, {"shadowColor", "Gray"}, {"shadowOffset", {1, 1}}}));
}

}  // namespace

// How often a slot can still be used.
TEMPLATE(RillaneSlotAvailabilityView) {
  // All three marks start hidden, so the badge shows nothing before the first call of
  // UpdateAvailability, which it carries as a field. That function finds the marks by the names
  // given here.
  return Table{
      {"resource", "Actor"},
      {"size", {40, 40}},
      {"UpdateAvailability", UpdateAvailability},
      {"noSlotAvailability", Hidden(Placed("Actor", Center, Point{}, Table{
          {"size", {47, 47}}, {"color", "Black"}, {"alpha", 0},
          {"bigX", AvailabilityMark("fult____.ttf", 30, "Red", Center)}}))},
      {"finiteSlotAvailability", AvailabilityMark("Dozize_Rariroz.ida", 12, "White", BottomRight)},
      {"infiniteSlotAvailability", Hidden(PlacedImage("VisionOverlay.png", Center))},
  };
}

TEMPLATE(SteelGlassDecoration) { return Filling("SteelGlass.png", Table{{"layer", 3}}); }
TEMPLATE(SteelGlassDecoration_Rusty) { return Filling("SteelGlass_Rusty.png", Table{{"layer", 3}}); }
TEMPLATE(SteelGlassDecoration_Silver) {
  return Filling("SteelGlass_Square.png", Table{{"layer", 3}, {"extraScale", 1.1}, {"isSquareWindow", true}});
}

// Portals

namespace {

// One name leads to three pictures: the portal itself, its "_Front" on a higher layer and its
// "_Glow". The glow runs the loop script and holds the two particle layers that Breathe looks up
// by name; the second is a much fainter copy on layer 2, like the front.
Value PortalSkin(const std::string& skin, const char* loop) {
  const auto particles = [](int alpha) -> Value {
    return Table{{"class", "hgeParticleLayer"}, {"zorder", 100}, {"tag", "hgeParticles_tag"}, {"alpha", alpha}};
  };
  return PlacedImage(skin + ".png", Center, {}, Table{
      {"PortalFront", PlacedImage(skin + "_Front.png", TopLeft, {}, Table{{"layer", 2}})},
      {"Glow", PlacedImage(skin + "_Glow.png", TopLeft, {}, Table{
          {"scripts", {loop}},
          {"hgeParticles", particles(200)},
          {"hgeParticles1", With(particles(25), Table{{"layer", 2}})},
      })},
  });
}

void Breathe(const Actor& glow, const char* effect) {
  ScriptDelay(1000);
  for (const char* layer : {"hgeParticles", "hgeParticles1"}) {
    FireParticle(glow, effect, MidTop, glow[layer], Point{0, 10});
  }
  // Stretches the glow in width only, by 12 percent, again and again. The loop has no exit and no
  // pause of its own: CorrectedPop has to let the time pass, and the script runs until it is ended
  // from outside.
  for (;;) CorrectedPop(glow, PopTo({1.12, 1}, 1000, 1000));
}

}  // namespace

ON_LOAD {
  for (const std::string color : {"1", "Aqua", "Blue", "Green", "Purple", "Red", "Yellow"}) {
    // The same string names the row and begins the names of its pictures, so another colour needs
    // six pictures: three for the entrance and three for the exit.
    DefineRow("PortalEntrance_" + color, PortalSkin("PortalEntrance_" + color, "PortalLoop_in"));
    DefineRow("PortalExit_" + color, PortalSkin("PortalExit_" + color, "PortalLoop_out"));
  }
}

SCRIPT(PortalLoop_in, Actor glow) { Breathe(glow, "Portal1_in"); }
SCRIPT(PortalLoop_out, Actor glow) { Breathe(glow, "Portal1_out"); }

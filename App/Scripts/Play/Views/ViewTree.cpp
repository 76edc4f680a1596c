// All that the play screen shows in front of its land: the tree `AllGameViews`. It fills the screen, as do its layers,
// so that their places are the screen's. Scripts find its children by name.

#include "App/Scripts/Look/EnglishArt.h"
#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Play/Verbs.h"
#include "App/Scripts/Play/Views/Views.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Globals.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

// Puts together the whole tree of views: the template makes a root of the screen's size and merges
// into it the tables from the other view functions and from the two here, for the buttons and the
// board. The board's grids are placed at once but get their cells only when InitWithBoardSize is
// called with the level's size. That call goes through the global AddBoardCellViewsForBoard, which
// must be set by then. The spin button has a large and a small form, and HasSmallSpinButton
// decides between them wherever they differ.
MODULE(AppGameViews)

namespace {

void AnimateIn(Actor button) {
  button.alignmentOffset = Point(button.alignmentOffset);  // back to its laid-out place
  button.visible = true;
  if (HasSmallSpinButton()) return;
  // The home position must be read after the offset is restored and before the button is moved
  // below the screen, since it is where the slide ends. The small button has already returned
  // above and simply appears in place.
  const Point home = button.position;
  button.rotationAngle = Degrees(0);
  button.SetGlobalPoint(MidBottom, {ScreenSize().x / 2, ScreenSize().y + button.width});
  MoveAndWait(button, home, Slowed(200));
}

void SpinButton_Reset(Actor button) {
  constexpr Point kArtSize = {382, 411};
  const bool isSmall = HasSmallSpinButton();
  button.alignmentOffset = isSmall ? Point{6, 0} : Point{0, -50};  // between the spins and the tricks
  // The large form is half the art, 191 by 205.5, and the small one a seventh, about 55 by 59. The
  // picture is a child with a size of its own, so it has to be given the same size as the button.
  button.size = kArtSize * (isSmall ? 1.0 / 7 : 0.5);
  button["ImageActor"].size = Point(button.size);
  button["ImageActor"]["Handle"].visible = !isSmall;
}

// The button has alpha 0 and only takes the clicks, while ImageActor draws the same art. Without
// the finished art a blank button is used, and the label supplies the translated word. It starts
// hidden and inactive.
Value SpinButton() {
  const char* const art = ShouldUseArt() ? "RillaneSpinButton.png" : "Button_SPIN_BLANK_.png";
  return Hidden(Placed("Button", MidBottom, Point{0, -68}, Table{
      {"image", art},
      {"useFrames", false},
      {"alpha", 0},
      {"tag", "Clickable"},
      {"layer", 8},
      {"enterKey", true},
      {"active", false},
      {"AnimateIn", AnimateIn},
      {"OnPostSpawn", [](Actor self) {
         // Only the small form is reset on spawning. The large one keeps the offset of -68 from
         // this table until a script calls the reset, which sets -50.
         if (HasSmallSpinButton()) SpinButton_Reset(self);
       }},
      {"ImageActor", Table{
          {"resource", "Actor"},
          {"image", art},
          {"localizedLabel", Placed("Label", Center, Point{}, Table{
              {"text", ShouldUseArt() ? "" : STRINGS("Spin")},
              {"font", FontOfSize("DialogBoldFont", HasSmallSpinButton() ? 15 : 40)},
              {"widthLimit", HasSmallSpinButton() ? 46 : 100},
              {"fgColor", {255, 233, 96}},
              {"highlightColor", "Rillane_DarkBrown"},
              {"showHighlight", true},
              {"shadowColor", "Rillane_White"},
              {"shadowAlpha", 50},
          })},
          {"Handle", PlacedImage("RillaneSpinButton_handle.png", MidTop, {0, -16}, Table{
              {"alignTo", MidBottom}, {"zorder", -1}})},
      }},
  }));
}

Value Buttons() {
  const Value menuOffset = PlayLayout({.iphone5 = {6, -4}, .iphoneX = {6, -30}, .ipad = {3, -1}, .otherwise = {6, 0}});
  return Table{
      {"MenuButton", Placed("Button", BottomLeft, menuOffset, Table{
          {"image", "OptionsButton.png"},
          {"maxDimensions", {44, 44}},
          {"useFrames", false},
          {"clickSound", "glossy_click_16.ogg"},
          {"tag", "Clickable"},
          {"layer", 3},
          {"escapeKey", true},
      })},
      {"SpinButton", SpinButton()},
  };
}

Value Grid(double top, Point size, const Value& init) {
  return Placed("Actor", MidTop, Point{0, top}, Table{{"size", size}, {"InitWithBoardSize", init}});
}

// The land of the level's spot may have pictures of its own for the cells.
Value InitCells(const char* imageKey, const char* plainImage, bool areSlots) {
  // The function is kept in the tree and runs long after InitCells has returned, so it captures by
  // copy. The two names are copied as pointers only and must therefore be string literals or live
  // as long.
  return MakeFunction([=](Actor cells, int width, int height, Value spot) {
    cells["boardWidth"] = width;
    cells["boardHeight"] = height;
    // The spot may be empty, so it is tested before its key. A spot without a "cellImage", for
    // example, gets the plain slot_6.png.
    const Value image = spot && spot[imageKey] ? spot[imageKey] : Value(plainImage);
    FindGlobal("AddBoardCellViewsForBoard").Call({cells, width, height, image, 255, areSlots});
  });
}

// A grid of height 1 gives one actor for each column. A function is passed where InitCells passes
// an image, and it makes each highlight with alpha 0.
void InitColumnHighlights(Actor columns, int width) {
  const Value column = MakeFunction([] {
    return CreateInstance(Table{{"resource", "Actor"}, {"color", "White"}, {"alpha", 0}});
  });
  FindGlobal("AddBoardCellViewsForBoard").Call({columns, width, 1, column});
}

Value BoardViews() {
  // Each call makes a new table, so that no two layers share one.
  const auto layer = []() -> Value { return Table{{"resource", "Actor"}, {"size", ScreenSize()}}; };
  return Table{
      {"AllBoardCells", Grid(BoardTop(), kBoardSize, InitCells("cellImage", "slot_6.png", false))},
      {"AllSlotsCells", Grid(SlotsTop(), {kBoardSize.x, kSlotRowHeight}, InitCells("slotImage", "", true))},
      {"AllColumnHighlights", Grid(BoardTop(), kBoardSize, MakeFunction(InitColumnHighlights))},
      {"AllUnmatchedSpaces", layer()},
      {"AllGemEaters", layer()},
      {"AllMatchAnimations", layer()},
      {"AllGamePieces", layer()},
      {"AllScoreFlashes", layer()},
  };
}

}  // namespace

// The function is local to this file, so other scripts can reach it only through this global name.
ON_LOAD { SetGlobal("Script.SpinButton_Reset", MakeFunction(SpinButton_Reset)); }

TEMPLATE(RillaneGameViewsIPhone) {
  const Value tree = Table{{"resource", "Actor"}, {"size", ScreenSize()}};
  for (const Value& part :
       {Buttons(), ScorePanels(), SpinAndTrickPanels(), TimeLimit(), BoardViews(), ScreenExtras()}) {
    // The result can be dropped because With adds the entries to the tree itself. All parts end up
    // in one table, so no two of them may use the same child name.
    With(tree, part);
  }
  return tree;
}

// The bottom of the heads-up display: the spins that are left, the tricks, and their launcher.

#include <algorithm>

#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Play/Views/Views.h"
#include "Host/Actor/Actor.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Utility.h"

// Describes the spins counter, the three trick slots and the trick launcher as tables that
// SpinAndTrickPanels hands to the view tree. The slots are all made from one template, so code can
// ask each of them the same questions by child name. The place of the spins counter is shared with
// the time limit, which takes it over in levels without a spin limit.
MODULE(AppGameViews)

// How many of a thing the player has, on a red dot.
TEMPLATE(QuantityLabel) {
  // The width limit of 14 keeps a longer number inside the dot, which is 18 wide.
  return Table{{"resource", "GameLabelBold"}, {"font", FontOfSize("DialogBoldFont", 16)}, {"fgColor", "White"},
               {"widthLimit", 14}};
}

// The outer actor holds the slot's place in the panel, while the button inside can be shown,
// hidden or locked on its own. HasOneTrick relies on the names Trick and Lock. The sale tag starts
// visible only if DebugSaleTags is true.
TEMPLATE(TrickContainer) {
  return Placed("Actor", Center, Point{}, Table{
      {"Trick", Placed("AppButton", Center, Point{}, Table{
          {"image", ""},
          {"maxDimensions", {40, 40}},
          {"useFrames", false},
          {"clickOffset", {1, 1}},
          {"tag", "Clickable"},
          {"clickSound", "glossy_click_26.ogg"},
          {"CheckMark", Hidden(PlacedImage("Check.png", Center))},
          {"Lock", Hidden(PlacedImage("FeatureLock.png", BottomRight, {}, Table{{"size", {22, 22}}}))},
          {"SaleTag", Placed("SaleTag", Center, Point{0, 5}, Table{
              {"alignTo", MidTop}, {"extraScale", 0.5}, {"visible", CONFIG::RetrieveConst("DebugSaleTags") == true}})},
          {"QuantityLabel", Hidden(Placed("QuantityLabel", BottomRight, Point{-4, 0}, Table{
              {"CircleBackground", PlacedImage("NumberMarker.png", Center, {}, Table{
                  {"size", {18, 18}}, {"zorder", -1}})},
          }))},
      })},
  });
}

namespace {

Value RemainingSpinsContainer() {
  const auto token = [](int number) {  // on its lower edge, since the slots lie close above it
    // The second token is in the middle: the offsets are -26, 0 and 26, which leaves a gap of 1
    // between pictures 25 wide.
    return Hidden(PlacedImage("Boost_SpinSaver.png", Center, {26.0 * (number - 2), 0},
                              Table{{"alignTo", MidBottom}, {"size", {25, 25}}, {"zorder", 1}}));
  };
  return Placed("Actor", BottomLeft, SpinsOffset(), Table{
      {"image", "GamePanel_Spins.png"},
      {"zorder", 2},
      {"isNeeded", true},
      {"FairyToken1", token(1)},
      {"FairyToken2", token(2)},
      {"FairyToken3", token(3)},
      {"SpinsText", PlacedText("GameLabelBold_small", "Spins:", MidLeft, {6, 0}, Table{{"widthLimit", 52}})},
      {"RemainingSpinsLabel", Placed("GameLabelBold_small", Center, Point{-14, 0}, Table{
          {"alignTo", MidRight}, {"widthLimit", 19}})},
  });
}

Value TrickPanel() {
  const Value offset = ConfigPick({
      .EnableCCLayout = PlayLayout({.iphone5 = {2, 40}, .iphoneX = {2, 70}, .ipad = {-2, 0}, .otherwise = {0, -6}}),
      .otherwise = PlayLayout({.iphone5 = {0, -4}, .iphoneX = {0, -30}, .ipad = {-2, 0}, .otherwise = {0, 0}})});
  // The steps of 42 leave at least 2 between buttons that are at most 40 wide. The first trick has
  // the positive offset and so stands on the right.
  const auto slot = [](double x) { return Placed("TrickContainer", Center, Point{x, 0}); };
  return Placed("Actor", ConfigPick({.EnableCCLayout = TopLeft, .otherwise = BottomRight}), offset, Table{
      {"image", "GamePanel1.png"},
      {"alpha", 0},
      {"layer", 6},
      {"Trick1Container", slot(42)},
      {"Trick2Container", slot(0)},
      {"Trick3Container", slot(-42)},
      {"HasOneTrick", [](Actor self) {
         // A trick that is visible but locked does not count. The test looks into every child of
         // the panel, so each child has to be a trick slot.
         return std::ranges::any_of(self.children(), [](const Actor& each) {
           return each["Trick"].visible && !each["Trick"]["Lock"].visible;
         });
       }},
  });
}

}  // namespace

Point SpinsOffset() {
  // Leaves room for the menu button in the same corner: on iPhone 5 that one starts at 6 and is at
  // most 44 wide, so it ends at 50, and the spins begin at 54.
  return As<Point>(PlayLayout({.iphone5 = {54, -13}, .iphoneX = {54, -38}, .ipad = {50, -11}, .otherwise = {54, -8}}));
}

Value SpinAndTrickPanels() {
  // The flying trick is hidden on its own as well, so showing the launcher does not show it.
  return Table{
      {"RemainingSpinsContainer", RemainingSpinsContainer()},
      {"TrickLauncherPanel", Hidden(PlacedImage("TrickLauncher_base.png", MidBottom, {0, 10}, Table{
          {"zorder", 2},
          {"TrickLauncher", PlacedImage("TrickLauncher.png", MidBottom, {0, -25}, Table{{"zorder", 1}})},
          {"FlyingTrick", Hidden(PlacedImage("Trick_SuperMatch.png", Center, {0, -15}, Table{{"layer", 2}}))},
          {"TrickLauncher_base", PlacedImage("TrickLauncher_base.png", MidBottom, {}, Table{{"zorder", 1}})},
      }))},
      {"TrickPanel", TrickPanel()},
  };
}

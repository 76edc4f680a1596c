// What comes over the board now and then: the flash word, the pointer, the offer of more spins, the line of a gem
// swipe, and the developers' buttons that end a level.

#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Play/Verbs.h"
#include "App/Scripts/Play/Views/Views.h"
#include "Host/Actor/Actor.h"
#include "Host/Board/Commands.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Scaler.h"

// Builds the extras as nested tables, which ScreenExtras gathers under the names that scripts look
// up, such as the "FlashWord" that MoveFlashWord in Verbs.cpp expects. Much of it starts hidden or
// with empty text and waits to be filled and shown. Places that depend on the device are worked
// out when the tables are built. What acts by itself here is little: the swinging of the pointer,
// the gold counter's tick and the click that opens the medals.
MODULE(AppGameViews)

TEMPLATE(GoodJobWord) { return Hidden(Placed("Actor", Center, Point{-3, -25}, Table{{"layer", 999}})); }

TEMPLATE(TapHerePointer) {
  return Table{{"resource", "Actor"}, {"image", "TapHere.png"}, {"rotationPoint", MidBottom}, {"layer", 900},
               {"visible", false}};
}

SCRIPT(TapHereAction, Actor arrow) {
  // The resting place is read once, and both swings aim at places worked out from it, so the
  // pointer doesn't drift however long the loop runs. It must stand in its place before this
  // script starts.
  const Point rest = arrow.position;
  const auto swing = [&](Point place, double revolutions, double scale, double time) {
    // The turn and the scaling are begun before MoveAndWait, because that sleeps for the whole
    // time. Were it first, they would start only after the slide.
    RotateTo(arrow, Revolutions(revolutions), time);
    ScaleTo(arrow, Point{scale, scale}, time);
    MoveAndWait(arrow, place, time);
  };
  arrow.extraScale = {1, 1};
  for (;;) {
    // One round takes 750 milliseconds: 500 to go down 10 points, shrink to 0.8 and turn to -18
    // degrees, then 250 to come back at full size and turn to 18 degrees on the other side.
    swing(rest + Point{0, 10}, -0.05, 0.8, 500);
    swing(rest, 0.05, 1, 250);
  }
}

// The thing that is dragged can't be seen, having alpha 0 and a size of 4 by 4; the picture of the
// swipe is GemSwipeLine, on the same layer.
TEMPLATE(GemSwipeDraggable) {
  return Table{{"resource", "Draggable"}, {"alpha", 0}, {"size", {4, 4}}, {"clickPointIsAnchorPoint", true},
               {"autoPosition", true}, {"clickOffset", {0, 0}}, {"layer", 10}};
}

TEMPLATE(GemSwipeLine) { return Table{{"resource", "Actor"}, {"image", "GemSwipeEffect.png"}, {"layer", 10}}; }

namespace {

Value OutOfSpinsBanner() {
  // The banner hangs 4 points above the top of the board. Its near-miss panel is hidden and the
  // near-miss text empty, so the plain banner shows neither; to show the message, a script has to
  // deal with both, as they are separate children of the title.
  return PlacedImage("OutOfSpinsBanner.png", MidTop, {0, BoardTop() - 4}, Table{
      {"DialogCharacter", Placed("Actor", MidBottom, Point{-118, 4}, Table{
          {"image", "Character_Explorer_sad1.png"}, {"maxDimensions", {80, 104}}, {"zorder", 1}})},
      {"titlePanel", PlacedText("AppTitleDialogLabel_small", "Out Of Spins", Center, {6, -6}, Wrapped(160, 60, Table{
          {"fontSize", 28},
          {"fgColor", "White"},
          {"IconLives_broken_panel", PlacedImage("IconLives_broken_panel.png", MidLeft, {6, 0}, Table{
              {"alignTo", MidRight}, {"maxDimensions", {44, 44}}})},
          {"nearMissPanel", Hidden(PlacedImage("NearMissBanner.png", Center, {-6, 72}, Table{{"extraScale", 1.1}}))},
          {"nearMissText", Placed("StartQuestGameDialogLabel", Center, Point{-6, 70}, Table{
              {"text", ""},
              {"font", FontOfSize("AppButtonFont", 20)},
              {"fgColor", "Rillane_DarkBrown"},
              {"widthLimit", 230},
          })},
      }))},
  });
}

Value PlayMoreButton() {
  // The caption is lifted by 16 to leave the lower part of the button to the spins and the token,
  // both at a height of 20. The number of spins comes from the board's own constant, so a value of
  // 5 would read "+5" without a change here. The sale tag shows from the start only if
  // DebugSaleTags is exactly true.
  return PlacedText("EndGameDialogBiggerButton", "Continue", MidBottom, {0, -212}, Table{
      {"image", "Button_Continue_Blank.png"},
      {"extraScale", 1.2},
      {"tag", "Clickable"},
      {"font", FontOfSize("AppButtonFont", 26)},
      {"textWidthLimit", 108},
      {"textColor", "White"},
      {"textAlignmentOffset", {0, -16}},
      {"clickSound", "slot_machine_jackpot_win_hit1.ogg"},
      {"SaleTag", Placed("SaleTag", Center, Point{-75, -20},
          Table{{"visible", CONFIG::RetrieveConst("DebugSaleTags") == true}})},
      {"BundleItemsTag", Hidden(Placed("BundleItemsTag", MidTop, Point{85, -70}, Table{
          {"alignTo", MidBottom}, {"extraScale", 0.8}}))},
      {"Spins", PlacedImage("FeatureIcon_Spins.png", Center, {-12, 20}, Table{
          {"maxDimensions", {30, 30}},
          {"Count", Placed("QuantityLabel", MidRight, Point{-3, 0}, Table{
              {"alignTo", MidLeft},
              {"font", FontOfSize("DialogBoldFont", 26)},
              {"widthLimit", 34},
              {"text", Format("+%d", {board::kSpinsOfContinue})}})},
      })},
      {"ContinueToken", PlacedImage("ContinueToken_small.png", Center, {32, 20}, Table{
          {"maxDimensions", {44, 36}},
          {"zorder", 1},
          {"scripts", {"QuickWiggleLoop"}},
          {"QuantityLabel", PlacedCounter(BottomRight, {0, 0},
              Table{{"resource", "QuantityLabel"}},
              Table{{"QuantityLabel_background", PlacedImage("NumberMarker.png", Center, {}, Table{
                  {"size", {18, 18}}, {"zorder", -1}})}})},
      })},
  });
}

Value OutOfSpinsButtons() {
  // Both buttons hang from the bottom edge of this box, Continue 102 points above End Game, so
  // moving the box for a device keeps them together. The positive offset pushes the box below its
  // parent's edge, by 32 on screens with a notch and by 52 on others.
  return Placed("Actor", MidBottom, Layout({.iphoneX = {0, 32}, .androidNotch = {0, 32}, .otherwise = {0, 52}}), Table{
      {"size", {310, 313}},
      {"zorder", -2},
      {"Post", PlacedImage("Button_BAR_VERT_big.png", MidTop, {0, 102}, Table{{"zorder", -1}})},
      {"PlayMoreButton", PlayMoreButton()},
      {"EndGameButton", PlacedText("EndGameDialogBiggerButton", "End Game", MidBottom, {0, -110}, Table{
          {"image", "QuitGameWood.png"},
          {"tag", "Clickable"},
          {"font", FontOfSize("AppButtonFont", 24)},
          {"textWidthLimit", 108},
          {"textAlignmentOffset", {0, -15}},
          {"enterKey", true},
          {"escapeKey", true},
          {"shortcutKey", "o"},
          {"zorder", 2},
      })},
      // The panel's script puts it beside a trick.
      {"UseTrickSign", PlacedImage("SmallCallOut.png", Center, {0, 40}, Table{
          {"size", {90, 50}},
          {"zorder", 3},
          {"scripts", {"JelloLoop"}},
          {"useTricks", PlacedText("GameLabelBold_smaller", "Use Tricks?", Center, {0, -6}, Wrapped(82, 38))},
      })},
  });
}

void ShowOwnedGold(Actor counter) {
  const int gold = GoldOnCounters();
  // This runs as a tick, so SetScore is called only when the counter differs from the gold that is
  // to be shown, and not over and over with the same number.
  if (counter.score != gold) counter.Call("SetScore", {gold, true});
}

// The gem counters have the middle of the bottom edge. A wide screen has room at its left edge instead.
Value DebugButton(const char* sign, double offset, const Value& more = {}) {
  // The offset runs along whichever edge is used: down the left edge from 384 points of width on,
  // and across the bottom edge below that. With -19 and 19, the two debug buttons stand on either
  // side of the middle, 38 points apart.
  const bool isWide = ScreenSize().x >= 384;
  return Placed("AppButton", isWide ? MidLeft : MidBottom, isWide ? Point{0, offset} : Point{offset, 0}, With(Table{
      {"image", "btnRoundBlank.png"},
      {"alpha", 50},
      {"zorder", 1},
      {"visible", IsDebugUIAllowed()},
      {"star", PlacedImage(sign, Center, {}, Table{{"alpha", 96}, {"maxDimensions", {24, 24}}})},
  }, more));
}

Value DebugWinOptions() {
  const auto medal = [](const char* image, const char* place) {
    return Placed("Button", place, Point{}, Table{{"image", image}, {"useFrames", false}, {"size", {60, 60}}});
  };
  return DebugButton("FeatureLock.png", -19, Table{
      {"OnButtonClick", OwnClick([](Actor self) {
         // Each click turns the panel over between hidden and shown; it starts hidden. Its width
         // of 180 is just enough for the three medals of 60.
         self["NumberOfStarsPanel"].visible = !self["NumberOfStarsPanel"].visible;
       })},
      {"NumberOfStarsPanel", Hidden(Placed("Actor", TopLeft, Point{0, -60}, Table{
          {"size", {180, 60}},
          {"layer", 9},
          {"Win1StarButton", medal("Medal_big_bronze.png", MidLeft)},
          {"Win2StarButton", medal("Medal_big_silver.png", Center)},
          {"Win3StarButton", medal("Medal_big_gold.png", MidRight)},
      }))},
  });
}

}  // namespace

// The panel takes the size of the whole screen so that its children can hang from the screen's
// edges, the banner from the top and the buttons from the bottom. It is hidden until a script
// shows it.
TEMPLATE(NoMoreSpinsPanel) {
  return Hidden(Placed("Actor", MidTop, Point{}, Table{
      {"size", ScreenSize()},
      {"layer", 5},
      {"MainPanel", OutOfSpinsBanner()},
      {"TopTenPanel", Placed("Actor", MidBottom, Point{}, Table{
          {"size", {313, 124}}, {"ButtonPanel", OutOfSpinsButtons()}})},
  }));
}

// An entry with a "resource" starts from the template of that name and adds or replaces fields,
// also deep inside: the TopBar entry gives only the marker in its gold button a tick, which also
// runs while the game is paused. The keys are the names by which scripts find the views, so
// renaming one here means changing its users as well.
Value ScreenExtras() {
  return Table{
      {"FlashWord", Table{
          {"resource", "GoodJobWord"},
          {"localizedLabel", Placed("AppDialogLabel", Center, Point{}, Table{
              {"text", ""},
              {"font", FontOfSize("DialogBoldFont", 46)},
              {"centerWrap", true},
              {"heightLimit", 120},
              {"fgColor", {255, 233, 96}},
              {"outlineWidth", 4},
              {"shadowColor", "#4a2a14"},
              {"shadowOffset", {0, 7}},
          })},
      }},
      {"TapHerePointer", Table{{"resource", "TapHerePointer"}}},
      {"NoMoreSpinsPanel", Table{{"resource", "NoMoreSpinsPanel"}}},
      {"TopBar", Table{
          {"resource", "TopBar"},
          {"visible", false},
          {"GoldButton", Table{{"NewMarker", Table{{"Tick", ShowOwnedGold}, {"ignoreGamePause", true}}}}},
      }},
      {"TopBar_SpecialGems", Table{
          {"resource", "TopBar_SpecialGems"},
          {"visible", false},
          {"alignmentOffset", PlayLayout({.iphone5 = {-2, 25}, .ipad = {-2, 25}, .otherwise = {-2, 20}})},
      }},
      {"DebugWinOptions", DebugWinOptions()},
      {"DebugLoseButton", DebugButton("btnClose.png", 19)},
  };
}

// The top of the heads-up display: the score with its star meter, the goal, the multiplier and the special gems.

#include "App/Scripts/Look/GameKinds.h"
#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Play/Views/Views.h"
#include "Host/Actor/Actor.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

// Describes the upper panels as nested tables of resources, places and click handlers, which
// ScorePanels gathers into one table for the view tree to merge. The templates are small parts
// that these tables refer to by name. Many parts start hidden, empty or with alpha 0, so other
// scripts have to show and fill them once a level is known. The click handlers take what they need
// from the screen at the moment of the click and start a dialog script there. Places and sizes
// depend on the device, on the configuration and on how high the board begins.
MODULE(AppGameViews)

TEMPLATE(InnerScoreLabel) { return Placed("GameLabelBold_small", Center); }

TEMPLATE(StarMeterStar) {
  return Table{
      {"resource", "Actor"},
      {"image", "GamePanel_ScoreMeter_Star_Silver.png"},
      {"alignment", Center},
      {"alignTo", MidLeft},
      {"alignmentOffset", Layout({.iphone4 = {40, -1}, .otherwise = {40, -2}})},
      {"maxDimensions", {18, 18}},
      {"zorder", 2},
      {"visible", false},
  };
}

// It has no image here. The size is fixed and resizeOnSetImage is off, so that a picture set later
// does not change the 12 by 12 box.
TEMPLATE(StarMeterWorker) {
  return Placed("Actor", BottomRight, Point{3, 3}, Table{{"size", {12, 12}}, {"resizeOnSetImage", false}});
}

TEMPLATE(QuickQuestCup) {
  return Hidden(PlacedImage("Quest_Cup_53.png", BottomLeft, {-4, 3}, Table{{"size", {10, 10}}}));
}

namespace {

constexpr const char* kBanner = "GamePanel_ScoreMeter_Banner.png";
constexpr const char* kMediumBanner = "GamePanel_ScoreMeter_Banner_medium.png";

// The size may come straight from Layout, which is why it is taken as a Value and turned into a
// number here. The entries of `more` are merged into the new label's table.
Value Bold(const Value& size, const Value& more = {}) {
  return With(Table{{"resource", "GameLabelBold"}, {"font", FontOfSize("DialogBoldFont", size.Number())}}, more);
}

// Both templates below share this shape, so scripts find the image and the label under the same
// names in either. The caller chooses where the gem stands and passes a label that is already
// placed.
Value GemCounter(const char* gemPlace, const Value& label) {
  return Table{
      {"resource", "Actor"},
      {"size", Layout({.iphone4 = {33, 20}, .ipad = {33, 20}, .otherwise = {44, 25}})},
      {"isPopping", false},
      {"SpecialGem_ImageHolder", Placed("Actor", gemPlace, Point{}, Table{
          {"size", {18, 18}}, {"SpecialGem_image", Filling("GemSpecialGreen.png")}})},
      {"SpecialGem_label", label},
  };
}

}  // namespace

// The count beside the gem, and over it.
TEMPLATE(SpecialGem_group1) {
  // The gem is 18 wide and stands at the left edge, so an offset of 19 leaves a gap of 1 before
  // the count.
  return GemCounter(MidLeft, PlacedCounter(MidLeft, {19, 1}, Bold(14, Table{{"widthLimit", 35}})));
}

TEMPLATE(SpecialGem_group3) {
  // The count lies on the gem's picture, and the white shadow and highlight set it off from the
  // gem.
  const Value outlined = Table{{"widthLimit", 30}, {"shadowColor", "White"}, {"shadowAlpha", 200},
                               {"shadowOffset", {1, 1}}, {"highlightColor", "White"}, {"highlightAlpha", 200}};
  const Value size = Layout({.iphone4 = 12, .otherwise = 16});
  return GemCounter(Center, PlacedCounter(Center, {0, 2}, Bold(size, outlined)));
}

namespace {

// Nothing before the level's start has told the screen what is played.
Value StatsFor(const Actor& screen) {
  const Value stats = screen["Stats"];
  // The land is written anew on each call, so that the dialog gets the LandNumber of the moment.
  // With no stats the empty value goes back, and the callers then open nothing.
  if (stats) stats.Set("land", screen["LandNumber"]);
  return stats;
}

void TellStars(Actor banner) {
  const Actor screen = banner.screen();
  if (const Value stats = StatsFor(screen)) {
    AddScriptWithParams(screen, "ShowStarsDialog", banner.GetTreeRoot(), banner, stats, screen["IsLevelGame"]);
  }
}

void TellGoal(Actor banner) {
  const Actor screen = banner.screen();
  if (const Value stats = StatsFor(screen)) {
    AddScriptWithParams(screen, "ShowGoalDialog", banner.GetTreeRoot(), screen["LevelGoalText1"],
                        screen["LevelGoalText2"], banner, stats, screen["IsLevelGame"]);
  }
}

// Needs no stats, so unlike the other two handlers it opens its dialog without that check.
void TellLabGoal(Actor button) {
  const Actor screen = button.screen();
  AddScriptWithParams(screen, "ShowLabEventGoalDialog", button.GetTreeRoot(), button, screen["LevelName"],
                      screen["EventScore"]);
}

Value StarMeter() {
  // A plain number is needed, since the meter and its tube must have the same width. The fill
  // inside starts 0 wide and has the whole tube to grow into.
  const double width = Value(Layout({.iphone4 = 88, .otherwise = 117})).Number();
  // The three stars share this one description, with the same offset, and start invisible. They
  // lie on one another until something gives them places of their own.
  const Value star = Table{{"resource", "StarMeterStar"},
                           {"workerImage", Table{{"resource", "StarMeterWorker"}}},
                           {"quickQuestCup", Table{{"resource", "QuickQuestCup"}}}};
  return Placed("Actor", MidBottom, Point{-3, 10}, Table{
      {"size", {width, 20}},
      {"zorder", 3},
      {"meterFrame", PlacedImage("GamePanel_ScoreMeter_Tube.png", Center, {0, -2}, Table{
          {"size", {width, 5}},
          {"alpha", 150},
          {"zorder", 1},
          {"meterBar", PlacedImage("GamePanel_ScoreMeter_Tube_Fill.png", TopLeft, {}, Table{{"size", {0, 5}}})},
      })},
      {"Star1", star},
      {"Star2", star},
      {"Star3", star},
  });
}

Value ScoreContainer() {
  // The offset belongs to the corner that the same setting picks below, so the two must change
  // together. On iPhone X it is 38 up from the bottom right corner with EnableCCLayout, and 44
  // down from the top right corner without it.
  const Value offset = ConfigPick({
      .EnableCCLayout = PlayLayout({.iphone5 = {-6, -13}, .iphoneX = {-6, -38}, .otherwise = {-6, -11}}),
      .otherwise = PlayLayout({.iphone5 = {-6, 12}, .iphoneX = {-6, 44}, .ipad = {-2, 10}, .android = {-6, 2},
                               .androidShort = {-2, 2}, .androidNotch = {-6, 37}, .otherwise = {-2, 2}})});
  return Placed("AppButton", ConfigPick({.EnableCCLayout = BottomRight, .otherwise = TopRight}), offset, Table{
      {"image", ScoreBanner()},
      {"useFrames", false},
      {"zorder", 2},
      {"OnButtonClick", OwnClick(TellStars)},
      {"ScoreLabel", PlacedCounter(MidRight, {-13, -3}, Bold(Layout({.iphone4 = 12, .otherwise = 18})))},
      {"StarMeter", StarMeter()},
  });
}

// The goal and today's score use the same banner and child names, so a script can fill either in
// the same way. Both start hidden, and PanelFlip switches between them.
Value ScoreToBeat(const char* heading) {
  return Hidden(PlacedImage(kBanner, Center, {}, Table{
      {"GoalText", PlacedText("GameLabelBold_smaller", heading, MidLeft, {6, 0}, Table{{"widthLimit", 40}})},
      {"InnerScoreLabel", PlacedCounter(MidRight, {-9, 0}, Bold(18, Table{{"widthLimit", 80}}))},
      {"InnerCheckMark", Hidden(PlacedImage("Check.png", MidLeft, {40, -5}, Table{{"zorder", 10}}))},
  }));
}

// The button's own banner has alpha 0. What the player sees is one of the three containers inside,
// which lie on the same spot and start hidden, while a click goes to the button around them.
Value TopScoresContainer() {
  const Value offset = ConfigPick({
      .EnableCCLayout = PlayLayout({.iphone5 = {-6, 12}, .iphoneX = {-6, 44}, .ipad = {-6, 6}, .otherwise = {-2, 2}}),
      .otherwise = PlayLayout({.iphone5 = {6, 12}, .iphoneX = {6, 44}, .ipad = {2, 10}, .android = {6, 2},
                               .androidShort = {2, 2}, .androidNotch = {6, 37}, .otherwise = {2, 2}})});
  return Placed("AppButton", ConfigPick({.EnableCCLayout = TopRight, .otherwise = TopLeft}), offset, Table{
      {"image", kBanner},
      {"useFrames", false},
      {"alpha", 0},
      {"zorder", 3},
      {"OnButtonClick", OwnClick(TellGoal)},
      {"LevelGoalContainer", Hidden(PlacedImage(Layout({.iphone4 = kMediumBanner, .otherwise = kBanner}), MidLeft, {},
          Table{
              {"InnerScoreLabel", Placed("InnerScoreLabel", Center, Point{0, -1}, Wrapped(124, 24))},
              {"InnerCheckMark", Hidden(PlacedImage("Check.png", Center, {-12, 10}, Table{
                  {"alignTo", MidRight}, {"extraScale", 0.7}, {"zorder", 10}}))},  // between text and multiplier
          }))},
      {"GoalContainer", ScoreToBeat("Goal:")},
      {"TodayContainer", ScoreToBeat("Today:")},
  });
}

// Between the spins and the tricks, since at the top it would cover a cell of a short screen.
Value LabGoalButton() {
  const Value offset = PlayLayout({.iphoneX = {4, -32}, .otherwise = {4, -2}});
  return Hidden(Placed("AppButton", MidBottom, offset, Table{
      {"useFrames", false},
      {"maxDimensions", {40, 40}},
      {"zorder", 2},
      {"OnPostSpawn", [](Actor self) {
         // The picture is chosen when the button is spawned, not when this table is built.
         self.image = Seasonal("LabLevelIcon.png", "LabLevelIcon_xmas.png", "BreastCancerIcon_Map.png");
       }},
      {"OnButtonClick", OwnClick(TellLabGoal)},
      {"helpLabel", With(Bold(20), Placed("GameLabelBold", Center, Point{0, 4}, Table{
          {"text", "?"},
          {"fgColor", "White"},
          {"highlightColor", "Rillane_DarkBlue"}, {"highlightOffset", {1, 1}}, {"highlightAlpha", 255},
          {"shadowColor", "Rillane_DarkBlue"}, {"shadowOffset", {-1, -1}}, {"shadowAlpha", 255},
      }))},
  }));
}

// The size serves as both font size and width limit, so a larger label also gets more room: 20 in
// the panel, 40 in the floating text.
Value MultiplierLabel(double size) {
  return Placed("GameLabelChunkier", Center, Point{}, Table{
      {"text", "1X"}, {"widthLimit", size}, {"font", FontOfSize("DialogBoldFont", size)}});
}

Value MultiplierPanel() {
  constexpr const char* kSmall = "GamePanel_Circle_alt_medium.png";
  // The panel's centre is aligned to the middle of the top edge, so the offset tells how far below
  // that edge the centre lies, for example 60 on iPhone X.
  return Table{
      {"resource", "Actor"},
      {"image", Layout({.iphone4 = kSmall, .ipad = kSmall, .otherwise = "GamePanel_Circle_alt.png"})},
      {"alignment", Center},
      {"alignTo", MidTop},
      {"alignmentOffset", PlayLayout({.iphone4 = {0, 15}, .iphone5 = {2, 28}, .iphoneX = {2, 60}, .ipad = {0, 25},
                                      .androidNotch = {0, 52}, .otherwise = {2, 18}})},
      {"zorder", 4},
      {"visible", false},
      {"MultiplierLabel", MultiplierLabel(20)},
  };
}

// There is a separate set of counters for one, two and three gems, because the places differ with
// the number shown. The first digit in a name is the size of the set, the second the place in it
// from left to right. All six start hidden.
Value SpecialGemPanel() {
  const auto counter = [](const char* look, const char* place, double x) {
    return Hidden(Placed(look, place, Point{x, 0}));
  };
  const bool fitsAboveBoard = BoardTop() >= 75;  // else it stands between the spins and the tricks
  const double width = fitsAboveBoard ? 134 : ScreenSize().x - 270;
  // Above the board the width is 134, and a pair has its counts beside the gems. Below it, a
  // screen 320 wide leaves 320 - 270 = 50, so the pair takes the narrow counters with the count
  // over the gem.
  const bool isWide = width > 100;
  const char* const pair = isWide ? "SpecialGem_group1" : "SpecialGem_group3";
  // The panel is 30 high and starts 35 above the board, which leaves a gap of 5. With the board at
  // 75 it reaches from 40 to 70.
  const Point offset = fitsAboveBoard ? Point{0, BoardTop() - 35} : Point{6, -10};
  return Placed("Actor", fitsAboveBoard ? MidTop : MidBottom, offset, Table{
      {"image", kMediumBanner},
      {"size", {width, 30}},
      {"zorder", 2},
      {"SpecialGem1_1", counter("SpecialGem_group1", Center, 0)},
      {"SpecialGem2_1", counter(pair, MidLeft, isWide ? 8 : -2)},
      {"SpecialGem2_2", counter(pair, MidRight, isWide ? -12 : 2)},
      {"SpecialGem3_1", counter("SpecialGem_group3", MidLeft, 0)},
      {"SpecialGem3_2", counter("SpecialGem_group3", Center, 0)},
      {"SpecialGem3_3", counter("SpecialGem_group3", MidRight, 0)},
      {"ResetPopping", [](Actor self) {
         // The flag sits on each counter, where GemCounter first sets it to false, and not on the
         // panel.
         for (const Actor& each : self.children()) each["isPopping"] = false;
       }},
  });
}

}  // namespace

// The look goes between the base name and the ending, so each look needs two pictures: one ending
// in ".png" for iPad and one in "_medium.png" for the rest.
std::string ScoreBanner(const std::string& look) {
  return "GamePanel_ScoreMeter_Banner" + look + (IsIPad() ? ".png" : "_medium.png");
}

Value ScorePanels() {
  return Table{
      {"FloatText", Hidden(PlacedImage("GamePanel_circle_alt2.png", Center, {}, Table{
          {"alignmentOffset", Layout({.iphone4 = {0, -120}, .otherwise = {0, -220}})},
          {"extraScale", 0.5},
          {"layer", 5},
          {"MultiplierLabel", MultiplierLabel(40)},
      }))},
      {"MultiplierPanel", MultiplierPanel()},
      {"ScoreContainer", ScoreContainer()},
      {"TopScoresContainer", TopScoresContainer()},
      {"LabGoalButton", LabGoalButton()},
      {"SpecialGemPanel", SpecialGemPanel()},
  };
}

// In a challenge the banner shows the goal and today's best score by turns.
SCRIPT(PanelFlip, Actor banner) {
  // Both sides are inverted at each turn, so exactly one must be visible when the script starts.
  // Both are built hidden, and from that state they would appear and vanish together. The wait
  // comes first, so the side shown at the start keeps its full turn.
  for (;;) {
    ScriptDelay(10000);
    for (const char* side : {"GoalContainer", "TodayContainer"}) banner[side].visible = !banner[side].visible;
  }
}

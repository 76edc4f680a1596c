// The bottom of the heads-up display: the spins or the time that are left, the tricks, and their launcher.

#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Play/Verbs.h"
#include "App/Scripts/Play/Views/Views.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Format.h"
#include "Host/Script/Clock.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(AppGameViews)

// How many of a thing the player has, on a red dot.
TEMPLATE(QuantityLabel) {
  return Table{{"resource", "GameLabelBold"}, {"font", FontOfSize("DialogBoldFont", 16)}, {"fgColor", "White"},
               {"widthLimit", 14}};
}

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
              {"alignTo", MidTop}, {"extraScale", 0.5}, {"visible", Config().Get("DebugSaleTags") == true}})},
          {"QuantityLabel", Hidden(Placed("QuantityLabel", BottomRight, Point{-4, 0}, Table{
              {"CircleBackground", PlacedImage("NumberMarker.png", Center, {}, Table{
                  {"size", {18, 18}}, {"zorder", -1}})},
          }))},
      })},
  });
}

namespace {

Value RemainingSpinsContainer() {
  const auto token = [](const char* place) {
    return Hidden(PlacedImage("Boost_SpinSaver.png", place, {0, -16}, Table{{"size", {30, 30}}, {"zorder", -1}}));
  };
  const Value offset =
      PlayLayout({.iphone5 = {54, -13}, .iphoneX = {54, -38}, .ipad = {50, -11}, .otherwise = {54, -8}});
  return Placed("Actor", BottomLeft, offset, Table{
      {"image", "GamePanel_Spins.png"},
      {"zorder", 2},
      {"FairyToken1", token(MidLeft)},
      {"FairyToken2", token(Center)},
      {"FairyToken3", token(MidRight)},
      {"SpinsPickaxe", Hidden(PlacedImage("PickAxe.png", Center, {}, Table{{"zorder", -1}}))},
      {"SpinsText", PlacedText("GameLabelBold_small", "Spins:", MidLeft, {6, 0}, Table{{"widthLimit", 52}})},
      {"RemainingSpinsLabel", Placed("GameLabelBold_small", Center, Point{-15, 0}, Table{
          {"alignTo", MidRight}, {"widthLimit", 19}})},
  });
}

void ApplyTimeLayout(Actor labels, std::string layout) {
  if (layout != "top" && layout != "bottom") return;
  const bool isTop = layout == "top";
  labels.ApplyProperties(Placed("Actor", isTop ? MidTop : MidBottom, isTop ? Point{50, 1} : Point{-123, -4}));
  labels.size = {70, isTop ? 30.0 : 40.0};
  labels["header"].fontSize = isTop ? 12 : 14;
  labels["body"].fontSize = isTop ? 16 : 20;
  labels["body"].alignmentOffset = {0, isTop ? 2.0 : 0.0};
}

// The last seconds are red, and tick.
void ShowTimeLeft(Actor labels, double secondsLeft, bool withEffects) {
  const int seconds = std::max(0, static_cast<int>(secondsLeft));
  const Value setting = Config().Get("time_left_highlighting");
  const bool isUrgent = secondsLeft <= (setting.IsNumber() ? setting.Number() : 15);
  labels["body"].text = Format("%d:%02d", {seconds / 60, seconds % 60});
  labels["body"].fgColor = isUrgent ? "Red" : "White";
  const Value tick = Clock::Now() / kTick;
  if (!withEffects || labels["lastAppTickOfEffects"] == tick) return;
  labels["lastAppTickOfEffects"] = tick;
  if (!isUrgent || secondsLeft < 0) return;
  PlaySound("click2.ogg");
  RunAs(labels["body"], "Pop", [body = Actor(labels["body"])] {
    Pop(body, Table{{"expandTime", 150}, {"shrinkTime", 80}});
  });
}

Value TimeLimitLabels() {
  const Value white = Table{{"fgColor", "White"}, {"shadowColor", "Black"}, {"shadowOffset", {1, 1}},
                            {"shadowAlpha", 100}, {"font", EngineFont("Dozize_Rariroz.ida", 20)}};
  return Table{
      {"resource", "Actor"},
      {"header", Hidden(PlacedText("Label", "TimeLeftHeader", MidTop, {}, white))},
      {"body", Placed("Label", MidBottom, Point{}, white)},
      {"ApplyLayout", ApplyTimeLayout},
      {"SetValue", ShowTimeLeft},
      {"OnPostSpawn", [](Actor self) { ApplyTimeLayout(self, "bottom"); }},
  };
}

Value TrickPanel() {
  const Value offset = ConfigPick({
      .EnableCCLayout = PlayLayout({.iphone5 = {2, 40}, .ipad = {-2, 0}, .otherwise = {0, -10}}),
      .otherwise = PlayLayout({.iphone5 = {0, -4}, .iphoneX = {0, -30}, .ipad = {-2, 0}, .otherwise = {0, 0}})});
  const auto slot = [](double x) { return Placed("TrickContainer", Center, Point{x, 0}); };
  return Placed("Actor", ConfigPick({.EnableCCLayout = TopLeft, .otherwise = BottomRight}), offset, Table{
      {"image", "GamePanel1.png"},
      {"alpha", 0},
      {"layer", 6},
      {"Trick1Container", slot(42)},
      {"Trick2Container", slot(0)},
      {"Trick3Container", slot(-42)},
      {"HasOneTrick", [](Actor self) {
         return std::ranges::any_of(self.children(), [](const Actor& each) -> bool { return each["Trick"].visible; });
       }},
  });
}

}  // namespace

Value SpinAndTrickPanels() {
  const Value activeOffset = PlayLayout({.iphone5 = {0, -2}, .iphoneX = {0, -30}, .otherwise = {0, 2}});
  return Table{
      {"RemainingSpinsContainer", RemainingSpinsContainer()},
      {"TimeLimitLabels", TimeLimitLabels()},
      {"TrickLauncherPanel", Hidden(PlacedImage("TrickLauncher_base.png", MidBottom, {0, 10}, Table{
          {"zorder", 2},
          {"TrickLauncher", PlacedImage("TrickLauncher.png", MidBottom, {0, -25}, Table{{"zorder", 1}})},
          {"FlyingTrick", Hidden(PlacedImage("Trick_SuperMatch.png", Center, {0, -15}, Table{{"layer", 2}}))},
          {"TrickLauncher_base", PlacedImage("TrickLauncher_base.png", MidBottom, {}, Table{{"zorder", 1}})},
      }))},
      {"TrickPanel", TrickPanel()},
      {"TrickActivePanel", Placed("Actor", MidBottom, activeOffset, Table{
          {"image", "GamePanel1.png"},
          {"alpha", 0},
          {"zorder", 2},
          {"TrickActiveContainer", Table{{"resource", "TrickContainer"}, {"visible", false}}},
      })},
  };
}

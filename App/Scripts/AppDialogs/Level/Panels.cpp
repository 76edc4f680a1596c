/*
 * Builds the frame that the level dialogs share and fills in its title. `TwoPanelDialog` covers
 * the screen with a main panel and a leaderboard, and `MainPanel` works out from the screen's
 * height and `LeaderboardHeight` where the first goes and how large it is. The other builders
 * return templates for children of the main panel. `ShowLevelTitle` later finds those children by
 * name, so it needs a dialog that has both `LevelNumberPanel` and `LevelNamePanel`.
 */
#include "App/Scripts/AppDialogs/Level/Panels.h"

#include "App/Scripts/AppDialogs/Kit/Buttons.h"
#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Texts/Translations.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Screen/ScreenObject.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Utility.h"

namespace {

// In the middle of what the top bar and the leaderboard leave, and smaller where that is too little.
Value MainPanel(const Value& children) {
  const double top = As<double>(Layout({.iphoneX = 96, .androidNotch = 96, .otherwise = 56}));
  const double bottom = ScreenSize().y - LeaderboardHeight() - 2;
  // On a screen 480 high without a notch the room runs from 56 to 354, which is 298 for a panel of
  // 356, so the scale is about 0.84. At 568 the room is 386 and the scale stays 1.
  const double scale = std::min(1.0, (bottom - top) / kMainPanelSize.y);
  // The offset counts from the middle of the screen: with a height of 568, (56 + 442 - 568) / 2
  // lifts the panel by 35.
  return With(PlacedImage("DialogGeneric_Small.png", Center, {0, (top + bottom - ScreenSize().y) / 2}, Table{
      {"size", kMainPanelSize},
      {"extraScale", scale},
      {"scalingPoint", Center},
      {"zorder", 1},
      {"CancelButton", Table{{"resource", "CancelButton"}}},
  }), children);
}

// Tunnel 2 of side land 3 reads "3-2". Cave levels are numbered after the land's side paths, so
// with 4 paths number 6 reads "2". Both are asked first, because the last line leaves any spot
// with a side land blank, as it does number 0.
std::string NumberOf(LevelSpot spot) {
  if (spot.IsTunnel()) return Format("%d-%d", {spot.sideLand, spot.number});
  if (spot.IsCaveLevel()) return std::to_string(spot.number - SidePathsInLand(spot.sideLand));
  return spot.sideLand || !spot.number ? "" : std::to_string(spot.number);
}

}  // namespace

double LeaderboardHeight() { return As<double>(Layout({.iphoneX = 150, .androidNotch = 150, .otherwise = 124})); }

Value TwoPanelDialog(const Value& mainPanel, const char* leaderboard, const Value& more) {
  return With(Placed("DialogCommon", Center, Point{}, Table{
      {"size", ScreenSize()},
      {"enableVisibleUnderlay", true},
      {"introScriptName", "SlideOnTwoPanelsDialog_TopBar"},
      {"dialogExitScriptName", "SlideOffTwoPanelsDialog_TopBar"},
      {"hgeParticles", Table{{"layer", 2010}}},  // its bursts lie on the top bar's counters
      {"MainPanel", MainPanel(mainPanel)},
      {"TopTenPanel", Table{{"resource", leaderboard}, {"layer", 1009}}},  // over the map's navigation bar
  }), more);
}

Value PlayButton() {
  return FramedButton("Play", Table{
      {"size", {172, 51}},
      {"alignmentOffset", {0, -5}},
      {"font", FontOfSize("MapButtonFont", 34)},
      {"enterKey", true},
      {"shortcutKey", "p"},
      {"scripts", {"SparkleLoop"}},
  });
}

// The bevel is 11 wider and 11 higher than the Play button, so the two sizes have to change
// together.
Value PlayButtonBevel() { return With(ButtonFrame(), Table{{"size", {183, 62}}, {"alignmentOffset", {0, 0}}}); }

Value LevelNumberPanel(const Value& more) {
  return With(Placed("Actor", TopLeft, {10, -3}, Table{
      {"size", {52, 68}},
      {"zorder", 5},
      {"SpecialGemFlag", PlacedImage("Dialog_SideFlag.png", Center, {}, Table{{"autoFillParent", true}})},
      {"LevelNumber", Placed("StartQuestGameDialogLabel", Center, {0, -7}, Table{
          {"font", FontOfSize("DialogBoldFont", 28)},
          {"fgColor", "White"},
          {"shadowColor", "Black"},
          {"shadowOffset", {1, 1}},
          {"shadowAlpha", 110},
          {"widthLimit", 40},
      })},
  }), more);
}

// The circle is a child of the label with a zorder of -1, which puts it behind the digits. The
// width limit of 17 keeps them inside its 24.
Value NumberBadge(const char* corner, Point offset) {
  return Hidden(Placed("AppDialogSmallLabel", Center, offset, Table{
      {"alignTo", corner},
      {"font", FontOfSize("DialogBoldFont", 14)},
      {"fgColor", "White"},
      {"widthLimit", 17},
      {"zorder", 2},
      {"NumberMarker", PlacedImage("NumberMarker.png", Center, {}, Table{{"size", {24, 24}}, {"zorder", -1}})},
  }));
}

void ShowLevelTitle(const Actor& dialog, LevelSpot spot, const std::string& levelName) {
  const Actor badge = dialog["MainPanel"]["LevelNumberPanel"];
  const bool isMountain = spot.Kind() == GameKind::Mountain;
  dialog["MainPanel"]["LevelNamePanel"]["LevelName"].text = LevelTitle(levelName);
  badge["LevelNumber"].text = NumberOf(spot);
  // A mountain shows its flag even without a number; elsewhere an empty number hides the flag.
  badge.visible = isMountain || !NumberOf(spot).empty();
  if (isMountain) badge["SpecialGemFlag"].image = "Mountain_Flag.png";
}

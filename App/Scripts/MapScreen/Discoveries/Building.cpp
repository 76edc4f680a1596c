// A discovery on the map, with all that it can show. Host/Map/DiscoveryView.cpp chooses what it does show.

#include "App/Scripts/Look/Placed.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Interpolate.h"

MODULE(Buildings)

namespace {

// Hidden until its visible property is set. It is scaled about its foot, so at half size it still
// stands on the same spot.
Value EmptySign() {
  return PlacedImage("LandSign.png", MidBottom, {}, Table{
      {"extraScale", 0.5},
      {"scalingPoint", MidBottom},
      {"visible", false},
      {"MinedOutLabel", PlacedText("AppDialogLabel", "Upgrade!", Center, {0, -10}, Table{
          {"font", FontOfSize("MapButtonFont", 26)},
          {"shadowColor", "White"},
          {"shadowAlpha", 180},
          {"widthLimit", 125},
          {"alpha", 225},
          {"rotationAngle", Degrees(-4)},
      })},
  });
}

// Starts hidden; the map's celebrations pop it up after a discovery is built. Its sale tag shows
// only when the constant DebugSaleTags is true.
Value UpgradeIcon() {
  return Placed("Button", MidBottom, Point{}, Table{
      {"image", "AddButton.png"},
      {"size", {30, 30}},
      {"useFrames", false},
      {"text", ""},
      {"clickSound", "glossy_click_08.ogg"},
      {"layer", 5},
      {"visible", false},
      {"SaleTag", Placed("SaleTag", MidBottom, {-10, 10}, Table{
          {"alignTo", MidBottom},
          {"extraScale", 0.75},
          {"visible", CONFIG::RetrieveConst("DebugSaleTags") == true},
      })},
  });
}

// Starts with alpha 0 rather than visible false, so it takes a change of alpha to show it. The
// zorders keep the filling above the backing but below the dividers and the rim, which stay in
// sight as it grows.
Value ProgressBar() {
  const auto stripe = [](double x, double width, const char* color, int zorder) {
    return Placed("Actor", MidLeft, {x, -1}, Table{{"size", {width, 15}}, {"color", color}, {"zorder", zorder}});
  };
  // The dividers mark thirds of maximumWidth. The filling starts at 2, so a third of 100 ends at
  // about 35.3, just past the first divider at 32 to 35, and two thirds end at about 68.7, just
  // past the second at 65 to 68.
  return Placed("Actor", MidBottom, Point{}, Table{
      {"alpha", 0},
      {"size", {98, 14}},
      {"maximumWidth", 100},
      {"layer", 4},
      {"barBacking", PlacedImage("DiscoveryMeter_Base.png", TopLeft, {-7, -4}, Table{{"zorder", 1}})},
      {"barFilling", stripe(2, 90, "White", 2)},
      {"divider1", stripe(32, 3, "Rillane_BrownRed", 3)},
      {"divider2", stripe(65, 3, "Rillane_BrownRed", 3)},
      {"barStroke", PlacedImage("DiscoveryMeter_OverlayStroke.png", TopLeft, {-1, -4}, Table{{"zorder", 4}})},
  });
}

Value CollectReminder() {
  // The three gems are 30 wide but only 10 apart, so they overlap in a slanting row.
  const auto gem = [](const char* image, Point offset) {
    return PlacedImage(image, Center, offset, Table{{"size", {30, 30}}});
  };
  return Placed("Button", MidTop, {0, -25}, Table{
      {"image", "Bubble_Blue.png"},
      {"useFrames", false},
      {"ignoreGamePause", true},
      {"clickSound", "Click6.ogg"},
      {"layer", 6},
      {"visible", false},
      {"scripts", {"Groove"}},
      {"specialGemImage", Placed("Actor", Center, {0, -7}, Table{
          {"size", {30, 30}},
          {"alpha", 0},
          {"gemImage1", gem("GemSpecialGreen.png", {10, 5})},
          {"gemImage2", gem("GemSpecialBlue.png", {0, 0})},
          {"gemImage3", gem("GemSpecialRed.png", {-10, -5})},
      })},
  });
}

}  // namespace

// All parts are made together with the building and start hidden, by visible or by alpha; other
// code finds them by these names to place, show and pop them. A renamed part must also be renamed
// in the basicProperties of `Buildings` and in the map's celebrations. The pieces' markers are
// looked up in "workers" as Worker1, Worker2 and Worker3.
TEMPLATE(Building) {
  return Table{
      {"resource", "Button"},
      {"text", ""},
      {"useFrames", false},
      {"zorder", 2},
      {"ignoreGamePause", true},
      {"clickSound", "glossy_click_08.ogg"},
      {"workers", Table{{"class", "Actor"}, {"alpha", 0}, {"autoFillParent", true}}},
      {"discoverIcon", PlacedImage("HUD_SpecialGems.png", Center, {},
                                   Table{{"zorder", 2}, {"visible", false}, {"scripts", {"Groove"}}})},
      {"emptySign", EmptySign()},
      {"upgradeIcon", UpgradeIcon()},
      {"progressBar", ProgressBar()},
      {"collectReminder", CollectReminder()},
  };
}

SCRIPT(ShowCollectReminder, Actor reminder) {
  // A reminder that shows already is left alone, so a repeated call does not start its fade again.
  if (!reminder.visible) FadeIn(reminder, 250);
}

// The fractions are of the whole bar.
SCRIPT(FillProgressBar, Actor building, double from, double to, double milliseconds) {
  const Actor bar = building["progressBar"], filling = bar["barFilling"];
  // Fractions outside 0 to 1 are clamped, so the filling neither outgrows the bar nor gets a
  // negative width: 0.5 gives 50 of 100, and 1.4 gives 100. The height stays as it is.
  const auto sizeAt = [&](double fraction) {
    return Point{bar["maximumWidth"].Number() * std::clamp(fraction, 0.0, 1.0), filling.height};
  };
  // Set at once, so that the growth starts at the given fraction and not at the width left from
  // before, which is 90 in a new bar.
  filling.size = sizeAt(from);
  Interpolate(filling, "size", sizeAt(to), milliseconds);
}

SCRIPT(FadeOutBuilding, Actor building) { FadeOut(building, 2000); }

/*
 * Lays out the tall dialog and supplies the tables from which its rows are put together. The
 * dialog's height follows from the screen, and the list gets what the head and the foot leave. The
 * row helpers just return properties for the caller to merge, while SparkleRow works on a row that
 * is already in the list.
 */
#include "App/Scripts/AppDialogs/Shop/TabbedDialog.h"

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/Lists.h"
#include "Host/Core/Random.h"
#include "Host/Screen/ScreenObject.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

namespace {

constexpr double kDialogWidth = 325, kTallestDialog = 476;
constexpr double kHeadHeight = 90, kFootHeight = 22;
constexpr double kNavigationBarHeight = 66;
constexpr double kRowTextWidth = 168;

}  // namespace

// It fills the room between the map's two bars.
Value TabbedDialog(const char* titleKey) {
  const double top = As<double>(Layout({.iphoneX = 100, .androidNotch = 100, .otherwise = 54}));
  // On a screen 568 high with a top of 54 this gives 568 - 54 - 66 = 448, and the list gets 448 -
  // 90 - 22 = 336. On one 700 high the room would be 580, so the limit of 476 holds and the list
  // gets 364.
  const double height = std::min(ScreenSize().y - top - kNavigationBarHeight, kTallestDialog);
  const double listHeight = height - kHeadHeight - kFootHeight;
  // The backing starts one above the list and is two taller, so it reaches one beyond the list at
  // both ends.
  return TitledDialog(titleKey, Table{
      {"alignment", MidTop},
      {"alignTo", MidTop},
      {"alignmentOffset", {0, top}},
      {"image", ""},
      {"size", {kDialogWidth, height}},
      {"introScriptName", "SlideUpDialog_TopBar"},
      {"dialogExitScriptName", "RaiseDownDialog_TopBar"},
      {"TestBacking", PlacedImage("ScrollAreaBacking.png", MidTop, {0, kHeadHeight - 1},
                                  Table{{"size", {kDialogWidth, listHeight + 2}}})},
      {"Backing_TopBar", PlacedImage("bannerTop.png", MidTop)},
      {"Backing_BottomBar", PlacedImage("bannerBottom.png", MidBottom)},
      {"FilterPanel", Placed("Actor", MidTop, {0, 50}, Table{{"size", {kDialogWidth, 36}}})},
      {"ScrollableArea", ScrollList(kHeadHeight, {kDialogWidth, listHeight}, Table{{"useSpring", true}})},
  });
}

Value HeaderRow() {
  return Table{
      {"resource", "Actor"},
      {"image", "categoryBar.png"},
      {"size", {kBannerWidth, 30}},
      {"MarginTop", 3},
      {"HeaderName", Placed("AppDialogBigBoldLabel_white", Center, {0, -2},
                            Table{{"font", FontOfSize("DialogTitleFont", 20)}, {"widthLimit", 170}})},
  };
}

Value BoxRow(double height) {
  return Table{
      {"resource", "Actor"},
      {"image", "ShopBox.png"},
      {"size", {kBannerWidth, height}},
      {"resizeOnSetImage", false},
      {"MarginTop", 3},
      {"MarginBottom", 2},
  };
}

Value RowTitle() {
  return Placed("AppTitleDialogLabel_smaller", MidLeft, {14, 21},
                Table{{"alignTo", TopLeft}, {"fontSize", 22}, {"widthLimit", kRowTextWidth}});
}

Value RowDescription(double height) {
  return Placed("TextLabel", TopLeft, {14, 38},
                Wrapped(kRowTextWidth, height, Table{{"font", FontOfSize("DialogFont", 17)}, {"centerWrap", false}}));
}

Value FramedRowButton(const char* name, const Value& alignment, Point offset, const Value& more) {
  // The button's middle, not its edge, is set against the row. Button and bevel share this place,
  // so the frame stays around the button whatever their sizes.
  const Value place = Table{{"alignment", Center}, {"alignTo", alignment}, {"alignmentOffset", offset}};
  const Value button = Table{
      {"resource", "EndGameDialogBigButton"},
      {"image", "ButtonPlastic_Small_Green.png"},
      {"font", FontOfSize("MapButtonFont", 20)},
      {"textWidthLimit", 70},
      {"zorder", 2},
  };
  const Value bevel = Table{{"resource", "Actor"}, {"image", "ButtonPlastic_Small_WoodOutline.png"}, {"zorder", 1}};
  // `more` goes to the button alone and is merged last. A new offset in it would pull the button
  // out of its frame; pass `offset` instead.
  return Table{{name, With(With(button, place), more)}, {"ButtonBevel", With(bevel, place)}};
}

// The wait is random, so a caller that goes through the rows lights them one after another at
// uneven intervals. Call it from a script that may wait.
void SparkleRow(const Actor& row, const char* picture) {
  FireParticle(row[picture], "GoldSparkle1", Center, row["hgeParticles"]);
  ScriptDelay(RandomInteger(30, 1000), "DialogTimers");
}

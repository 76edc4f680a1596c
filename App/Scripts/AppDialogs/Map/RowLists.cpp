/*
 * Builds the parts that list dialogs share and fixes the size of their banner rows. RowList makes
 * the scrolling area, AddListRow fills it one row at a time, and ScrollToRow turns a row's number
 * into a scroll position, which is right only while the rows keep to kRowSize and kRowGap.
 * CaveDialog makes a frame with a gate and titles in its head; NameCave finds them by the names
 * given there, so the two must change together.
 */
#include "App/Scripts/AppDialogs/Map/RowLists.h"

#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/Levels/Order/LandMap.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Widgets/ScrollableAreaObject.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

namespace {

constexpr Point kRowSize = {290, 65};
constexpr double kRowGap = 10;

}  // namespace

// The number in the file name is the land's art, as ArtOfLand gives it, not the land's own number.
std::string GatePicture(int land) { return "JumpGate_" + std::to_string(ArtOfLand(land)) + "_open_small.png"; }

Value RowList(double height, double top) { return ScrollList(top, {kRowSize.x, height}); }

Actor AddListRow(const Actor& dialog, const std::string& rowTemplate, std::vector<Value> data) {
  const Actor row = CreateInstance(rowTemplate);
  ListOf(dialog).AddRow(row.object(), kRowGap);
  // The Preshow_ script gets the row first and then the caller's values in their order, so its
  // parameters have to match that.
  data.insert(data.begin(), row);
  FindScript("Preshow_" + rowTemplate).AsFunction().Call(data);
  return row;
}

void ScrollToRow(const Actor& dialog, int row) {
  // A row takes 65 + 10 = 75, so row 3 comes to the top at -225.
  dialog["ScrollableArea"]["scrollPosition"] = Point{0, -(kRowSize.y + kRowGap) * row};
}

// The caller's table is merged last, so it can replace a default as well as add to it.
Value ListRowButton(const std::string& key, const Value& more) {
  return With(PlacedText("EndGameDialogBigButton", key, MidRight, {-8, 0}, Table{
      {"image", "ButtonPlastic_Small_Green.png"},
      {"font", FontOfSize("MapButtonFont", 22)},
      {"textWidthLimit", 68},
      {"buttonClosesDialog", true},
      {"zorder", 1},
  }), more);
}

Value CaveDialog(const std::string& titleKey, const Value& more) {
  const auto title = [](const std::string& key, double y, int fontSize) {
    return With(Placed("AppTitleDialogLabel_small", Center, {5, y}, Table{
        {"alignTo", MidTop},
        {"font", FontOfSize("DialogTitleFont_smaller", fontSize)},
        {"widthLimit", 200},
    }), Table{{"text", key.empty() ? "" : STRINGS(key)}});
  };
  return With(Table{
      {"resource", "LargeLongerDialog"},
      {"introScriptName", "SlideDownIntroDialog_TopBar"},
      {"dialogExitScriptName", "SlideOffIntroDialog_TopBar"},
      {"GateIconBack", PlacedImage("treasureCave_GateIconBack.png", TopLeft, {10, 2}, Table{
          {"size", {50, 50}},
          {"GateIcon", Placed("Actor", Center, Point{}, Table{{"size", {40, 40}}, {"resizeOnSetImage", false}})},
      })},
      {"landTitleText", title("", 10, 13)},
      {"titleText", title(titleKey, 31, 21)},
      {"CancelButton", Table{{"resource", "CancelButton"}}},
  }, more);
}

void NameCave(const Actor& dialog, int land) {
  dialog["landTitleText"].text = STRINGS("Land") + " " + std::to_string(land);
  dialog["GateIconBack"]["GateIcon"].image = GatePicture(land);
}

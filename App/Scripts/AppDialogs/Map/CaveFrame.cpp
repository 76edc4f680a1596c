/*
 * Builds the head that the dialogs about lands share, and fills it for one land. CaveDialog leaves
 * the land's line and the gate's picture empty, so NameCave must be called on the spawned dialog
 * to complete them.
 */
#include "App/Scripts/AppDialogs/Map/CaveFrame.h"

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/Levels/Order/LandMap.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

// The number in the file name is that of the land's art, which can differ from the land's own
// number in the title.
std::string GatePicture(int land) { return "JumpGate_" + std::to_string(ArtOfLand(land)) + "_open_small.png"; }

Value CaveDialog(const std::string& titleKey, const Value& more) {
  // An empty key gives an empty text without a lookup, for the line that NameCave writes later.
  const auto title = [](const std::string& key, double y, int fontSize) {
    return With(Placed("AppTitleDialogLabel_small", Center, {5, y}, Table{
        {"alignTo", MidTop},
        {"font", FontOfSize("DialogTitleFont_smaller", fontSize)},
        {"widthLimit", 200},
    }), Table{{"text", key.empty() ? "" : STRINGS(key)}});
  };
  // TitledDialog gets no title, since titleText is laid out here: lower, at 31, to leave room for
  // the land's line at 10.
  return With(TitledDialog("", Table{
      {"introScriptName", "SlideDownIntroDialog_TopBar"},
      {"dialogExitScriptName", "SlideOffIntroDialog_TopBar"},
      {"GateIconBack", PlacedImage("treasureCave_GateIconBack.png", TopLeft, {10, 2}, Table{
          {"size", {50, 50}},
          {"GateIcon", Placed("Actor", Center, Point{}, Table{{"size", {40, 40}}, {"resizeOnSetImage", false}})},
      })},
      {"landTitleText", title("", 10, 13)},
      {"titleText", title(titleKey, 31, 21)},
  }), more);
}

void NameCave(const Actor& dialog, int land) {
  dialog["landTitleText"].text = STRINGS("Land") + " " + std::to_string(land);
  dialog["GateIconBack"]["GateIcon"].image = GatePicture(land);
}

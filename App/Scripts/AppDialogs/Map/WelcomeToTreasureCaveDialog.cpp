// Tells what treasure caves are, when the first has opened.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/Look/Glow.h"
#include "OrvoEngine/Scripts/Font.h"

// Describes a dialog with fixed contents: a title, a closed chest in a glow, three texts and an
// okay button. The zorder values settle what covers what, with the glow at 0, the texts at 1 and
// the chest at 2.
MODULE(AppDialogs)

TEMPLATE(WelcomeToTreasureCaveDialog) {
  // Serves the two short headings. The longer text3 has to wrap within 250 by 100, so it is built
  // separately.
  const auto line = [](const char* key, double y, int fontSize) {
    return PlacedText("AppDialogDataLabel", key, Center, {0, y},
                      Table{{"font", FontOfSize("DialogTitleFont", fontSize)}, {"widthLimit", 250}, {"zorder", 1}});
  };
  return TitledDialog("Treasure Cave!", Table{
      {"introScriptName", "SlideDownIntroDialog_TopBar"},
      {"dialogExitScriptName", "SlideOffIntroDialog_TopBar"},
      {"DialogInsert", PlacedImage("Dialog_Filler_A.png", MidTop, {0, 60}, Table{{"size", {280, 290}}})},
      {"Glow", BrightGlow(0.025, Table{{"alignmentOffset", {0, -92}}, {"extraScale", 0.7},
                                       {"alpha", 120}, {"zorder", 0}})},
      {"ChestShadow", PlacedImage("treasureCave_chest_Shadow.png", Center, {0, -48}, Table{{"size", {110, 22}}})},
      {"Chest", PlacedImage("treasureCave_chest_LargeClosed.png", Center, {0, -95},
                            Table{{"size", {107, 100}}, {"zorder", 2}, {"scripts", {"DialogButtonGroove"}}})},
      {"text1", line("Explore Treasure Caves!", -20, 26)},
      {"text2", line("Find More Prizes!", 10, 22)},
      {"text3", PlacedText("AppDialogDataLabel", "Cave.Welcome", Center, {0, 78},
                           Wrapped(250, 100, Table{{"font", FontOfSize("DialogFont", 19)}, {"zorder", 1}}))},
  }, OkayFoot("okayButton"));
}

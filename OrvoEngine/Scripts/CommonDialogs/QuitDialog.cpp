// Asks whether the player wants to quit. Who opens it passes false when his progress will not be saved.

#include "Host/Actor/Actor.h"
#include "Host/Game.h"
#include "Host/Screen/DialogClass.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/CommonDialogs/StockParts.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

// Builds the quit dialog, which carries two wordings of its question on the same spot, and ties it
// by its class name to the code that picks one on opening and quits the game on yes.
MODULE(CommonDialogs)

namespace {

Value Question(const std::string& text) {
  return stock::Within({256, 100},
      stock::PlacedLabel(text, "Black", FontOfSize("DialogLabelFont", 20), Center, {0, 0}));
}

// The corner is the button's own and goes to the middle of the dialog's lower edge. Yes has its
// left corner 10 to the right of it and No its right corner 10 to the left, so No stands on the
// left with a gap of 20.
Value Answer(const char* resource, const char* text, const char* corner, Point offset) {
  return Table{
      {"resource", resource},
      {"text", STRINGS(text)},
      {"alignment", corner},
      {"alignTo", MidBottom},
      {"alignmentOffset", offset},
      {"buttonClosesDialog", true},
  };
}

// The two tests are opposites, so one label shows and never both.
void Fill(Actor dialog, Value saves) {
  dialog["saveLabel"].visible = saves != false;
  dialog["noSaveLabel"].visible = saves == false;
}

// NoButton needs no entry, since its field buttonClosesDialog is all that it does.
const DialogClass quitDialog("AreYouSureQuitDialog", {.open = Fill, .buttons = {{"YesButton", QuitGame}}});

}  // namespace

TEMPLATE(AreYouSureQuitDialog) {
  return Table{
      {"resource", "Dialog"},
      {"class", "AreYouSureQuitDialog"},
      {"title", ""},
      {"image", "bkgAreYouSureDlg.png"},
      {"alignment", Center},
      {"saveLabel", Question(STRINGS("Are you sure\nyou want to quit?\nYour progress will be saved."))},
      {"noSaveLabel", Question(STRINGS("Are you sure\nyou want to quit?"))},
      {"YesButton", Answer("YesButton", "Yes", BottomLeft, {10, -30})},
      {"NoButton", Answer("NoButton", "No", BottomRight, {-10, -30})},
  };
}

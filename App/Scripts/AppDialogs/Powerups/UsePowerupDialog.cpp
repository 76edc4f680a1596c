// Comes up from the bottom of the play screen and asks whether a trick is to be used. It is opened with the trick's
// name and a function that is called when the player says so.

#include "App/Scripts/AppDialogs/Shop/Goods.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/Guide/Help.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Screen/DialogClass.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

// Asks whether a trick is to be used and leaves the using to whoever opened it. Fill stores the
// trick's name and the given function on the dialog, because the button handlers receive just the
// dialog. "Use1Button" calls that function and "HelpButton" explains the trick. The panel itself
// takes nothing from the player's stock.
MODULE(AppDialogs)

namespace {

void Fill(Actor dialog, std::string trick, Value use) {
  dialog["powerupName"] = trick;
  dialog["use"] = use;
  dialog["titleText"].text = NameOf(trick);
  dialog["PowerupImage"].image = ImageOf(trick);
  dialog["TextLabel"].text = DescriptionOf(trick);
  // Read once on opening, so the number does not follow a change made while the panel is up.
  dialog["NumRemainingLabel"].text = Format(STRINGS("Powerup.Left"), {ThePlayer().Owned(trick)});
}

void Use(Actor dialog) {
  // An empty value is skipped, so without a function the button merely closes the panel.
  if (const Value use = dialog["use"]) use.Call({});
}

// Relies on the name stored by Fill. The button is not set to close the dialog, so the bubble has
// its picture to point at.
void Explain(Actor dialog) { ShowBubble("trickDefinitions", dialog["powerupName"].String(), dialog["PowerupImage"]); }

const DialogClass useDialog("UsePowerupDialog", {
    .open = Fill,
    .buttons = {{"Use1Button", Use}, {"HelpButton", Explain}},
});

}  // namespace

// It leaves the screen behind it undimmed.
TEMPLATE(BottomDialog) {
  return Table{
      {"resource", "DialogCommon"},
      {"image", "Leaderboard_Panel.png"},
      {"alignment", MidBottom},
      {"introScriptName", "SlideUpFromBottomDialog"},
      {"dialogExitScriptName", "SlideDownFromBottomDialog"},
      {"CancelButton", Table{{"resource", "CancelButton"}, {"alignmentOffset", {-8, 3}}}},
  };
}

TEMPLATE(UsePowerupDialog) {
  // "Use1Button" closes the dialog through its own property, so Use need not do it. Cancelling
  // never reaches the stored function.
  return Table{
      {"resource", "BottomDialog"},
      {"titleText", Placed("AppDialogBoldLabel_small", MidTop, {0, 7}, Table{{"widthLimit", 210}})},
      {"PowerupImage", GoodsPicture(70, TopLeft, {22, 54}, Table{{"scripts", {"DialogButtonGroove"}}})},
      {"TextLabel", Placed("AppDialogDataLabel_smaller", Center, {44, -16}, Wrapped(190, 56))},
      {"NumRemainingLabel", Placed("AppDialogSmallLabel", Center, {-100, 52}, Table{{"widthLimit", 86}})},
      {"Use1Button", PlacedText("EndGameDialogBigButton", "Use 1", MidBottom, {22, -20}, Table{
          {"font", FontOfSize("AppButtonFont", 28)},
          {"textWidthLimit", 115},
          {"enterKey", true},
          {"shortcutKey", "a"},
          {"buttonClosesDialog", true},
      })},
      {"HelpButton", Placed("AppButton", BottomRight, {-16, -30}, Table{
          {"image", "HelpButton.png"},
          {"size", {34, 34}},
          {"shortcutKey", "?"},
          {"functionKey", 282},
      })},
  };
}

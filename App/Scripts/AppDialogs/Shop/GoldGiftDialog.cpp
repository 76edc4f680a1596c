// A gift of gold from the publisher. It was booked before the dialog opened.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/Festive.h"
#include "App/Scripts/MapScreen/Winnings.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(AppDialogs)

namespace {

const DialogClass goldGift("PennlowGoldGiftDialog", {
    .open = [](Actor dialog, int gold) {
      // Kept in the dialog because the button's handler is given nothing but the dialog, and needs
      // the amount again.
      dialog["gold"] = gold;
      dialog["topText"].text = Format(STRINGS("Shop.FreeBars"), {gold});
    },
    .buttons = {{"OkayButton", [](Actor dialog) {
                   // Sends off the same amount that topText names, starting from the picture of
                   // the bars.
                   SendHome(dialog["GoldBarsImage"], {"Gold", dialog["gold"].Integer()});
                   // The gift counts as shown when the button is pressed, not when the dialog
                   // opens.
                   MarkShown("SignInGold");
                 }}},
});

}  // namespace

TEMPLATE(PennlowGoldGiftDialog) {
  // The cancel button is taken out, which leaves OkayButton, whose handler marks the gift as
  // shown. The glows share the offset of GoldBarsImage, so they stay centred behind it.
  return TitledDialog("Free!", With(Glows({0, -44}), Table{
      {"CancelButton", kNoChild},
      {"titleSubText", TextAt("AppTitleDialogLabel", "Rillane Gold!", 82, Table{{"widthLimit", 260}})},
      {"GoldBarsImage", PlacedImage("Gold_5bars_big.png", Center, {0, -44})},
      {"topText", TextAt("AppTitleDialogLabel_smaller", "", 250, Table{{"widthLimit", 260}})},
      {"text", TextAt("AppDialogDataLabel", "Pennlow sent you a free gold gift! Enjoy!", 296, Wrapped(250, 50))},
      {"OkayButton", With(OkayButton(), Table{
          {"text", STRINGS("Get it!")},
          {"image", "ButtonPlastic_Huge_Green.png"},
          {"size", {230, 62}},
          {"font", FontOfSize("DialogTitleFont", 40)},
          {"textWidthLimit", 170},
          {"clickSound", "coin_magic_03.ogg"},
          {"scripts", {"JelloLoop"}},
      })},
  }));
}

SCRIPT(Present_PennlowGoldGiftDialog, Actor dialog) {
  // The sparkle starts with the first sound, and the cheer and the last sound follow at 800 and
  // 1600. Nothing here hides the button, so the player needn't wait for them.
  PlaySound("slot_machine_win_02.ogg");
  FireEffects(dialog, dialog["GoldBarsImage"], {"Shine2", "GoldSparkle1"});
  ScriptDelay(800, "DialogTimers");
  CheerWithConfetti(dialog);
  ScriptDelay(800, "DialogTimers");
  PlaySound("slot_machine_win_01.ogg");
}

// The dialogs that hand something over, a star card or the publisher's gold. What they show was booked before they
// opened.

#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/AppDialogs/Kit/Festive.h"
#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Screen/DialogClass.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(AppDialogs)

namespace {

// Lays the keys over the button's own properties, so Enter, Escape and the shortcut do the same as
// a click, which closes the dialog.
Value WithEveryKey(const Value& button) {
  return With(button,
              Table{{"buttonClosesDialog", true}, {"enterKey", true}, {"escapeKey", true}, {"shortcutKey", "o"}});
}

// The button and its bevel change together, or an empty frame would stay behind.
void ShowClaim(const Actor& dialog, bool isShown) {
  dialog["OkayButton"].visible = dialog["ButtonBevel"].visible = isShown;
}

// Shows one cover and hides the other, so the card is never seen with both or with neither.
void ShowFace(const Actor& card, bool isFaceUp) {
  card["frontCover"].visible = isFaceUp;
  card["backCover"].visible = !isFaceUp;
}

// Squeezes the card until it has no height, swaps the covers while it is flat, and opens it again.
// Without the first wait the face would change in full view.
void TurnOver(const Actor& card) {
  PlaySound("card_deal01_fast.ogg");
  ScaleOut(card, Point{1, 0}, 50, "wait");
  ShowFace(card, true);
  ScaleIn(card, Point{1, 0}, 50, "wait");
}

// The tick shrinks from double size into its place. The sound, sparks and confetti come after that
// wait, so they go off as it lands.
void TickOff(const Actor& dialog, const Actor& tick) {
  ScaleIn(tick, Point{2, 2}, 300, "wait");
  PlaySound("slot_machine_bet_01.ogg");
  FireEffects(dialog, tick, {"StarToss1.smaller", "SparkleBurst1", "Shine2"});
  FireConfetti(dialog);
  Pop(tick);
}

}  // namespace

TEMPLATE(StarCardWonDialog) {
  // The filler, the glows and the card share the offset {0, -16}. Move one and the others must
  // follow, or the glows no longer sit behind the card.
  const Value dialog = With(Table{
      {"resource", "LargeLongerDialog"},
      {"DialogInsert", PlacedImage("Dialog_Filler_A.png", Center, {0, -16})},
      {"titleText", DialogHeading("New Star Card!")},
  }, Glows({0, -16}));
  return With(dialog, Table{
      {"StarRankCard", Placed("StarRankCard", Center, {0, -16}, Table{{"scripts", {"DialogButtonGroove"}}})},
      {"ButtonBevel", ButtonBevel()},
      {"OkayButton", WithEveryKey(BevelledButton("Claim", Table{
          {"clickSound", "slot_machine_win_19.ogg"},
          {"scripts", {"SparkleLoop"}},
      }))},
  });
}

SCRIPT(Preshow_StarCardWonDialog, Actor dialog, int number) {
  const Actor card = dialog["StarRankCard"];
  // The card's own Preshow runs first, so that the covers and the parts hidden below have the last
  // word.
  RunScriptWithParams(card, "Preshow_StarRankCard", number, StatisticOf(ThePlayer(), "stars"));
  ShowFace(card, false);
  // The tick stays hidden until TickOff brings it in at the end of the presentation.
  card.FindChild("ProgressBar").visible = card.FindChild("CheckMark_Full").visible = false;
  ShowClaim(dialog, false);
}

// "Claim" is the only way out, so the waits must go on should the game be paused.
SCRIPT(Present_StarCardWonDialog, Actor dialog) {
  // The delays add up to 1900, and TurnOver and TickOff wait for their own animations on top of
  // that. The steps run strictly one after another, so the card is face up before it is ticked
  // off.
  const Actor card = dialog["StarRankCard"];
  PlaySound("slot_machine_spin_04_short.ogg");
  ScriptDelay(1300, "DialogTimers");
  PlaySound("Rillane_SFX_Match.ogg");
  ScriptDelay(300, "DialogTimers");
  TurnOver(card);
  ScriptDelay(300, "DialogTimers");
  TickOff(dialog, card.FindChild("CheckMark_Full"));
  PlaySound("crowd_indoor_cheer_02.ogg");
  // This has to be reached, because Preshow hid the button and nothing else here brings it back. A
  // step added above must not end the script early.
  ShowClaim(dialog, true);
}

namespace {

// The number of bars comes from whoever opens the dialog and replaces the text that the template
// gave topText.
const DialogClass goldGift("PennlowGoldGiftDialog", {
    .open = [](Actor dialog, int gold) { dialog["topText"].text = Format(STRINGS("Shop.FreeBars"), {gold}); },
});

}  // namespace

TEMPLATE(PennlowGoldGiftDialog) {
  // The glows take the same offset as GoldBarsImage, so they turn around the middle of the gold.
  return With(Glows({0, -44}), Table{
      {"resource", "LargeLongerDialog"},
      {"class", "PennlowGoldGiftDialog"},
      {"titleText", DialogHeading("Free!")},
      {"titleSubText", TextAt("AppTitleDialogLabel", "Rillane Gold!", 82, Table{{"widthLimit", 260}})},
      {"GoldBarsImage", PlacedImage("Gold_5bars_big.png", Center, {0, -44})},
      {"topText", TextAt("AppTitleDialogLabel_smaller", "", 250, Table{{"widthLimit", 260}})},
      {"text", TextAt("AppDialogDataLabel", "Pennlow sent you a free gold gift! Enjoy!", 296, Wrapped(250, 50))},
      {"OkayButton", WithEveryKey(PlacedText("DialogButton", "Get it!", MidBottom, {0, -26}, Table{
          {"image", "ButtonPlastic_Huge_Green.png"},
          {"size", {230, 62}},
          {"font", FontOfSize("DialogTitleFont", 40)},
          {"textWidthLimit", 170},
          {"clickSound", "coin_magic_03.ogg"},
          {"scripts", {"JelloLoop"}},
      }))},
  });
}

SCRIPT(Present_PennlowGoldGiftDialog, Actor dialog) {
  // The button is not hidden meanwhile, unlike in the star card's dialog, so the player can take
  // the gift before the last sound.
  PlaySound("slot_machine_win_02.ogg");
  FireEffects(dialog, dialog["GoldBarsImage"], {"Shine2", "GoldSparkle1"});
  ScriptDelay(800, "DialogTimers");
  CheerWithConfetti(dialog);
  ScriptDelay(800, "DialogTimers");
  PlaySound("slot_machine_win_01.ogg");
}

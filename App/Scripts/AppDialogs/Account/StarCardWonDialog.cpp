// A star card that the player has just won is turned over before his eyes.

#include "App/Scripts/AppDialogs/Account/ProfileCards.h"
#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/Festive.h"
#include "App/Scripts/MapScreen/Winnings.h"
#include "Host/Managers/Player/Awards.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

// Preshow lays out the card of the given number face down and hides the claim button. Present then
// plays the turning, the tick and the confetti one after another, and shows the button at the end.
// Preshow has to come first, since it also stores the number from which Claim finds the gift to
// send home.
MODULE(AppDialogs)

namespace {

void ShowClaim(const Actor& dialog, bool isShown) {
  dialog["OkayButton"].visible = dialog["ButtonBevel"].visible = isShown;
}

void ShowFace(const Actor& card, bool isFaceUp) {
  card["frontCover"].visible = isFaceUp;
  card["backCover"].visible = !isFaceUp;
}

void TurnOver(const Actor& card) {
  PlaySound("card_deal01_fast.ogg");
  // "wait" holds the script until the card is scaled away, so the faces are swapped while it is
  // out of sight.
  ScaleOut(card, Point{1, 0}, 50, "wait");
  ShowFace(card, true);
  ScaleIn(card, Point{1, 0}, 50, "wait");
}

void TickOff(const Actor& dialog, const Actor& tick) {
  ScaleIn(tick, Point{2, 2}, 300, "wait");
  PlaySound("slot_machine_bet_01.ogg");
  FireEffects(dialog, tick, {"StarToss1.smaller", "SparkleBurst1", "Shine2"});
  FireConfetti(dialog);
  Pop(tick);
}

void Claim(Actor dialog) {
  const Actor reward = dialog["StarRankCard"].FindChild("rewardIcon");
  // A card for which GiftOfStarCard has nothing gives one "StarCard" instead.
  SendHome(reward, GiftOfStarCard(dialog["card"].Integer()).value_or(Goods{"StarCard", 1}));
}

const DialogClass starCardWonDialog("StarCardWonDialog", {.buttons = {{"OkayButton", Claim}}});

}  // namespace

TEMPLATE(StarCardWonDialog) {
  const Value panel = Table{{"DialogInsert", PlacedImage("Dialog_Filler_A.png", Center, {0, -16})}};
  return TitledDialog("New Star Card!", With(With(panel, Glows({0, -16})), Table{
      {"StarRankCard", Placed("StarRankCard", Center, {0, -16}, Swaying())},
  }), ClaimFoot("OkayButton", "Claim", Table{
      {"shortcutKey", "o"},
      {"clickSound", "slot_machine_win_19.ogg"},
      {"scripts", {"SparkleLoop"}},
  }));
}

SCRIPT(Preshow_StarCardWonDialog, Actor dialog, int number) {
  const Actor card = dialog["StarRankCard"];
  dialog["card"] = number;
  ShowStarCard(card, number, StatisticOf("stars"));
  // This must follow ShowStarCard, which lays a card face up once its stars are reached; the other
  // way round, the card would lie open before it is turned.
  ShowFace(card, false);
  card.FindChild("ProgressBar").visible = card.FindChild("CheckMark_Full").visible = false;
  ShowClaim(dialog, false);
}

// "Claim" is the only way out, so the waits must go on should the game be paused.
SCRIPT(Present_StarCardWonDialog, Actor dialog) {
  // The three delays add up to 1900, and the scalings in TurnOver and TickOff are waited for on
  // top. ShowClaim stays last so that the reward can't be claimed before the card is seen.
  const Actor card = dialog["StarRankCard"];
  PlaySound("slot_machine_spin_04_short.ogg");
  ScriptDelay(1300, "DialogTimers");
  PlaySound("Rillane_SFX_Match.ogg");
  ScriptDelay(300, "DialogTimers");
  TurnOver(card);
  ScriptDelay(300, "DialogTimers");
  TickOff(dialog, card.FindChild("CheckMark_Full"));
  PlaySound("crowd_indoor_cheer_02.ogg");
  ShowClaim(dialog, true);
}

// The dialogs that introduce a power-up: that it is unlocked, and that some are given.

#include "App/Scripts/AppDialogs/Lives/FreePowerup.h"

#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/AppDialogs/Shop/Goods.h"
#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Guide/Help.h"
#include "Host/Managers/Road/Powerups.h"
#include "Host/Screen/DialogClass.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

// Fills and shows two dialogs about a power-up, and leads the player from a gift to the slot where
// he can use it. Both dialogs take their layout from Introduction and their contents from
// ShowPowerup. OfferFreeBoost gives the boosts first and then starts PresentGift on the start
// dialog. That script shows the gift, waits until its dialog has gone, and lets the boost's slot
// bounce until it is checked.
MODULE(AppDialogs)

namespace {

// The name goes to the label that the caller picks: the title itself in FreePowerupDialog, but a
// label of its own in PowerupUnlockedDialog, whose title is a fixed heading.
void ShowPowerup(const Actor& dialog, const char* nameLabel, const std::string& powerup) {
  dialog[nameLabel].text = NameOf(powerup);
  dialog["PowerupImage"].image = ImageOf(powerup);
  dialog["TextLabel"].text = DescriptionOf(powerup);
}

void SetPowerupName(Actor dialog, std::string powerup, int quantity) {
  ShowPowerup(dialog, "titleText", powerup);
  dialog["powerupName"] = powerup;
  // The template starts with the heading for a trick; here it is set to fit what is really given.
  dialog["fakeTitle"].text = STRINGS(IsBoost(powerup) ? "Free Boost!" : "Free Trick!");
  dialog["PurchaseQuantityLabel"].text = AmountText({powerup, quantity});
}

const DialogClass freeDialog("FreePowerupDialog", {.open = SetPowerupName});
const DialogClass unlockedDialog("PowerupUnlockedDialog", {
    .open = [](Actor dialog, std::string powerup) { ShowPowerup(dialog, "PowerupName", powerup); },
});

// nameLabel becomes the key of the label in the table, so it must be the same name that the
// dialog's open handler passes to ShowPowerup.
Value Introduction(const char* className, const char* nameLabel, const Value& more) {
  return With(Table{
      {"resource", "LargeLongerDialog"},
      {"class", className},
      {"CancelButton", Table{{"resource", "CancelButton"}}},
      {"DialogInsert", DialogInsert(58, 272)},
      {nameLabel, Placed("AppTitleDialogLabel_smaller", MidTop, {0, 70}, Table{{"widthLimit", 250}})},
      {"PowerupImage", GoodsPicture(110, MidTop, {0, 116}, Table{{"scripts", {"DialogButtonGroove"}}})},
      {"TextLabel", Placed("AppDialogDataLabel", Center, {0, 66}, Wrapped(250, 80))},
  }, more);
}

Value Button(const char* key) {
  return BevelledButton(key, Table{{"enterKey", true}, {"escapeKey", true}, {"shortcutKey", "o"}});
}

}  // namespace

TEMPLATE(FreePowerupDialog) {
  return Introduction("FreePowerupDialog", "titleText", Table{
      {"dialogExitScriptName", "SlideDownDialogFreePowerup"},
      {"fakeTitle", DialogHeading("Free Trick!")},
      {"PurchaseQuantityLabel", Placed("AppTitleDialogLabel", MidTop, {96, 156}, Table{{"widthLimit", 70}})},
      {"ButtonBevel", ButtonBevel()},
      {"okayButton", With(Button("Claim"), Table{{"scripts", {"SparkleLoop"}}})},
  });
}

TEMPLATE(PowerupUnlockedDialog) {
  return Introduction("PowerupUnlockedDialog", "PowerupName", Table{
      {"titleText", DialogHeading("Boost Unlocked!")},
      {"ButtonBevel", ButtonBevel()},
      {"PriceButton", Button("Okay")},
  });
}

SCRIPT(DelayedShowFreePowerupDialog, Actor, std::string powerupName, int quantity, double delay) {
  ScriptDelay(delay, "DialogTimers");
  ShowDialog("FreePowerupDialog", {powerupName, quantity});
}

// It bounces now and then, until it is stopped and cleaned up.
SCRIPT(FreeBoost, Actor boost) {
  // The delay stands in the loop's step, so the first bounce comes at once and the pause follows
  // each round.
  for (;; ScriptDelay(10'000)) {
    // Wide and tall take turns and die down: 25, 15, 10 and then 5 percent.
    for (const Point squash : {Point{1.25, 1}, {1, 1.15}, {1.1, 1}, {1, 1.05}}) {
      CorrectedPop(boost, PopTo(squash, 100, 100));
    }
  }
}

// FreeBoost can be killed in the middle of a bounce. The scaling is stopped before the scale is
// put back, since one still running could change it again.
SCRIPT(CleanupFreeBoost, Actor boost) {
  StopScaling(boost);
  boost.extraScale = {1, 1};
}

namespace {

// Answers an empty actor if no slot holds the boost, which PresentGift tests for.
Actor SlotOf(const Actor& startDialog, const std::string& boost) {
  for (const Actor& slot : startDialog.FindChild("BoostPanel").children()) {
    if (slot["boostName"] == Value(boost)) return slot;
  }
  return {};
}

void PresentGift(Actor startDialog, std::string boost, int amount) {
  // Called directly, so it goes on only when the delay is over and the dialog was shown. Started
  // as a script of its own, it would let the wait below find no dialog and end at once.
  Script_DelayedShowFreePowerupDialog(startDialog.screen(), boost, amount, 600);
  while (startDialog.screen().IsDialogDisplaying("FreePowerupDialog")) ScriptBreak();
  WaitForTaggedScriptCompletion(startDialog, "BoostAcquired");
  const Actor slot = SlotOf(startDialog, boost);
  // There is nothing to point at without a slot, with one that is checked already, or once the
  // start dialog has stopped.
  if (!slot || slot["CheckMark"].visible || startDialog.Call("IsStopped")) return;
  slot.AddScript("FreeBoost");
  ShowBubble("tapFreeBoost", boost, slot);
  while (!slot["CheckMark"].visible) ScriptBreak();
  slot.KillTaggedScripts("FreeBoost");
  Script_CleanupFreeBoost(slot);
}

}  // namespace

void OfferFreeBoost(const Actor& startDialog, LevelSpot spot) {
  // The giving happens here and not in the script, so it doesn't depend on how far PresentGift
  // gets. Without a gift at this spot no script starts.
  if (const std::optional<Goods> gift = GiveBoostsAt(spot)) {
    AddScriptWithParams(startDialog, MakeFunction(PresentGift), gift->thing, gift->amount);
  }
}

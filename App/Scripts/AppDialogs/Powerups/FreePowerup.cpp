// The dialogs that introduce a power-up: that it is unlocked, and that some are given.

#include "App/Scripts/AppDialogs/Powerups/FreePowerup.h"

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Shop/Goods.h"
#include "App/Scripts/Look/Groove.h"
#include "Host/Guide/AccountPrompts.h"
#include "Host/Guide/Help.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Road/Powerups.h"
#include "Host/Screen/Showing.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

// Introduces power-ups and leads the player through the gift of a boost. OfferFreeBoost books the
// gift together with a note that there is news, then starts PresentGift on the start dialog if the
// note is pending. That script shows the gift, waits for it to fly into its slot and points the
// player to it. The note is kept apart from the gift, so a presentation cut off early is repeated
// without giving twice. Since the player may leave during a wait, the script asks IsStopped again
// before going on.
MODULE(AppDialogs)

namespace {

// Both dialogs share this and differ in the label that carries the name, which must match the one
// given to Introduction.
void ShowPowerup(const Actor& dialog, const char* nameLabel, const std::string& powerup) {
  dialog[nameLabel].text = NameOf(powerup);
  dialog["PowerupImage"].image = ImageOf(powerup);
  dialog["TextLabel"].text = DescriptionOf(powerup);
}

// The name kept on the dialog is read again by its exit script, which hands it to the flying
// picture when no start dialog is open.
void SetPowerupName(Actor dialog, std::string powerup, int quantity) {
  ShowPowerup(dialog, "titleText", powerup);
  dialog["powerupName"] = powerup;
  dialog["fakeTitle"].text = STRINGS(IsBoost(powerup) ? "Free Boost!" : "Free Trick!");
  dialog["PurchaseQuantityLabel"].text = AmountText({powerup, quantity});
}

// The values listed in ShowDialog arrive here after the dialog itself, so {powerup, quantity} must
// keep the order and types of SetPowerupName.
const DialogClass freeDialog("FreePowerupDialog", {.open = SetPowerupName});
const DialogClass unlockedDialog("PowerupUnlockedDialog", {
    .open = [](Actor dialog, std::string powerup) { ShowPowerup(dialog, "PowerupName", powerup); },
});

// Enter, Escape and "o" all press the single button, so leaving by Escape takes the same path as a
// tap.
Value Introduction(const Head& head, const char* nameLabel, const char* button, const char* buttonKey,
                   const Value& more = {}) {
  return MessageDialog({
      .head = head,
      .caption = {nameLabel},
      .picture = {"PowerupImage", "", Swaying()},
      .text = {"TextLabel"},
      .foot = FramedFoot(button, buttonKey, Table{{"enterKey", true}, {"escapeKey", true}, {"shortcutKey", "o"}}),
  }, more);
}

}  // namespace

TEMPLATE(FreePowerupDialog) {
  // This exit script starts the flight: it moves "PowerupImage" out of the dialog before the
  // dialog slides away. With the usual exit, nothing would fly to the slot.
  return Introduction({"Free Trick!", "fakeTitle"}, "titleText", "okayButton", "Claim", Table{
      {"dialogExitScriptName", "SlideDownDialogFreePowerup"},
      {"PurchaseQuantityLabel", Placed("AppTitleDialogLabel", MidTop, {96, 146}, Table{{"widthLimit", 70}})},
  });
}

TEMPLATE(PowerupUnlockedDialog) { return Introduction("Boost Unlocked!", "PowerupName", "PriceButton", "Okay"); }

SCRIPT(DelayedShowFreePowerupDialog, Actor, std::string powerupName, int quantity, double delay) {
  ScriptDelay(delay, "DialogTimers");
  ShowDialog("FreePowerupDialog", {powerupName, quantity});
}

// It bounces now and then, until it is stopped and cleaned up.
SCRIPT(FreeBoost, Actor boost) {
  // The delay stands in the loop's step, so the first bounce comes at once and the pause of 10,000
  // after it. The four pops alternate between wide and tall and grow weaker, from 1.25 down to
  // 1.05.
  for (;; ScriptDelay(10'000)) {
    for (const Point squash : {Point{1.25, 1}, {1, 1.15}, {1.1, 1}, {1, 1.05}}) {
      CorrectedPop(boost, PopTo(squash, 100, 100));
    }
  }
}

// The script may be stopped in the middle of a pop. Scaling is halted first, so that it cannot
// overwrite the scale set back here.
SCRIPT(CleanupFreeBoost, Actor boost) {
  StopScaling(boost);
  boost.extraScale = {1, 1};
}

// One that was ticked dances.
SCRIPT(ExcitedBoost, Actor boost) { Groove(boost, {}); }

// The dance can leave the boost turned as well as stretched, so the angle is reset on top of the
// other cleanup.
SCRIPT(CleanupExcitedBoost, Actor boost) {
  Script_CleanupFreeBoost(boost);
  boost.rotationAngle = Degrees(0);
}

namespace {

// Gives an empty Actor if no slot offers the boost, which the caller must test before use.
Actor SlotOf(const Actor& startDialog, const std::string& boost) {
  for (const Actor& slot : startDialog.FindChild("BoostPanel").children()) {
    if (slot["boostName"] == Value(boost)) return slot;
  }
  return {};
}

// What waits to be shown when a boost was given.
std::string NewsOf(const std::string& boost) { return "FreeBoost" + boost; }

// Who leaves before it comes is told the next time.
void PresentGift(Actor startDialog, std::string boost) {
  constexpr double kUntilAtRest = 600;
  ScriptDelay(kUntilAtRest, "DialogTimers");
  // Leaving here, before MarkShown, keeps the news pending for the next start dialog.
  if (startDialog.Call("IsStopped")) return;
  // Someone who already knows the boost skips the dialog but is still led to the slot below.
  if (!KnowsBoost(boost)) {
    ShowDialog("FreePowerupDialog", {boost, kGiftOfLesson});
    while (startDialog.screen().IsDialogDisplaying("FreePowerupDialog")) ScriptBreak();
  }
  // Marked only after the gift dialog has gone. The next line then waits for the flight, because
  // the slot is hidden until the picture lands.
  MarkShown(NewsOf(boost));
  WaitForTaggedScriptCompletion(startDialog, "BoostAcquired");
  const Actor slot = SlotOf(startDialog, boost);
  if (!slot || slot["CheckMark"].visible || startDialog.Call("IsStopped")) return;
  slot.AddScript("FreeBoost");
  ShowBubble("tapFreeBoost", boost, slot);
  while (!slot["CheckMark"].visible) ScriptBreak();
  // Killing the script can leave the slot stretched, hence the cleanup by hand right after it.
  slot.KillTaggedScripts("FreeBoost");
  Script_CleanupFreeBoost(slot);
  while (slot["boostTitle"]) ScriptBreak();  // its name would fly over the bubble
  if (HasSeen("packageSelected", "Play") || startDialog.Call("IsStopped")) return;
  // Noted before the tour opens, so this tour is given once and not with each later gift.
  SetSeen("packageSelected", "Play");
  ShowTour("packageSelected", startDialog.FindChild("OkayButton"));
}

}  // namespace

void OfferFreeBoost(const Actor& startDialog, LevelSpot spot) {
  const std::optional<std::string> boost = FreeBoostAt(spot);
  if (!boost) return;
  {
    // The braces end this object's life before the presentation starts, and both the gift and its
    // note fall within it.
    const OneWrite write;
    // The note is written only if the gift was really given now, so opening the same level again
    // does not announce it anew.
    if (GiveInLesson(spot.number, *boost)) ShowLater(NewsOf(*boost), true);
  }
  // Asks for the note and not for the result above, so news left over from an earlier visit is
  // also presented.
  if (NextToShow(NewsOf(*boost))) AddScriptWithParams(startDialog, MakeFunction(PresentGift), *boost);
}

// A video for one more spin of the wheel, or for a continue. The reward is booked when the video ends, whether or not
// its dialog is still there.

#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Managers/Shop/Videos.h"
#include "Host/Managers/Shop/Wheel.h"
#include "Host/Screen/DialogClass.h"
#include "Host/System/Module.h"

// Makes two offer dialogs from one layout and one kind of click handler. WatchFor turns a reward
// function into the handler that starts the video, and OfferDialog turns a row of strings into the
// dialog. When the video has ended, the callback gives the reward, then closes the dialog or makes
// its button active again.
MODULE(AppDialogs)

namespace {

DialogClass::Handler WatchFor(void (*reward)()) {
  return [reward](Actor dialog, Actor button) {
    // Off while the video is pending, so a second tap can't start another one.
    button.active = false;
    WatchVideo([=](bool wasWatched) {
      // This must stay above the test for the dialog, whose early return would otherwise skip the
      // reward.
      if (wasWatched) reward();
      if (!dialog) return;
      if (wasWatched) dialog.Call("Close");
      else button.active = true;
    });
  };
}

// A trade that only gives and names no price.
void GiveContinue() { Trade({.gives = {{"ContinueToken", 1}}}); }

const DialogClass wheelOffer("RewardedVideoPowerupWheelDialog",
                             {.buttons = {{"ViewPowerupWheelVideoButton", WatchFor(GiveSpinForVideo)}}});
const DialogClass continueOffer("RewardedVideoContinueDialog",
                                {.buttons = {{"ContinueButton", WatchFor(GiveContinue)}}});

// The fields are filled by position and share one type, so the compiler won't notice two that are
// swapped. `dialog` and `button` must match the names in the DialogClass entries above, or the tap
// finds no handler; `icon` is the picture's key and `image` its file.
struct Offer {
  const char *dialog, *text, *button, *icon, *image;
};

Value OfferDialog(const Offer& offer) {
  return AsSmall(TitledDialog(offer.dialog, "Special Offer", Table{
      {"alignment", Center},
      {"alignmentOffset", {0, 30}},
      {"introScriptName", "DropDialog_Delayed"},
      {"dialogExitScriptName", "RaiseDialog"},
      {"DialogInsert", With(DialogInsert(58, 180), Table{
          {offer.icon, PlacedImage(offer.image, MidTop, {0, 16},
                                   Table{{"size", {68, 68}}, {"scripts", {"QuickWiggleLoop"}}})},
          {"TextLabel", PlacedText("AppDialogDataLabel", offer.text, Center, {0, 42}, Wrapped(250, 76))},
      })},
      {offer.button, PlacedText("EndGameDialogBiggerButton", "Continue", MidBottom, {0, -26},
                                Table{{"enterKey", true}, {"clickSound", "slot_machine_jackpot_win_hit1.ogg"}})},
  }));
}

}  // namespace

TEMPLATE(RewardedVideoPowerupWheelDialog) {
  return OfferDialog({"RewardedVideoPowerupWheelDialog", "Watch a video to spin again!", "ViewPowerupWheelVideoButton",
                      "WheelIcon", "IconPowerupWheel.png"});
}

TEMPLATE(RewardedVideoContinueDialog) {
  return OfferDialog({"RewardedVideoContinueDialog", "Watch video to earn a free continue!", "ContinueButton",
                      "ContinueToken", "Prize_ContinueToken.png"});
}

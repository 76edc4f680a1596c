// A video for one more spin of the wheel, or for a continue. The reward is booked when the video ends, whether or not
// its dialog is still there.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "Host/Managers/Shop/Videos.h"
#include "Host/Managers/Shop/Wheel.h"

// Offers a reward for watching a video, in two dialogs that share one layout and one click
// handler. They differ in texts, picture and the reward function handed to WatchFor. Its callback
// may run after the dialog has gone, so booking the reward does not depend on the dialog.
MODULE(AppDialogs)

namespace {

DialogClass::Handler WatchFor(void (*reward)()) {
  return [reward](Actor dialog, Actor button) {
    // Blocks a second tap while the video is pending; the button comes back only if the video was
    // not watched.
    button.active = false;
    WatchVideo([=](bool wasWatched) {
      // The reward comes before the test of the dialog. The other way round, a player whose dialog
      // had gone would get nothing.
      if (wasWatched) reward();
      if (!dialog) return;
      if (wasWatched) dialog.Call("Close");
      else button.active = true;
    });
  };
}

const DialogClass wheelOffer("RewardedVideoPowerupWheelDialog",
                             {.buttons = {{"ViewPowerupWheelVideoButton", WatchFor(GiveSpinForVideo)}}});
const DialogClass continueOffer("RewardedVideoContinueDialog",
                                {.buttons = {{"ContinueButton", WatchFor(GiveContinueForVideo)}}});

// The button's name becomes a key in the foot and must match the one in the DialogClass above, or
// the tap starts no video.
Value Offer(const char* text, const char* button, const char* icon, const char* image) {
  const Value watch = PlacedText("EndGameDialogBiggerButton", "Continue", MidBottom, {0, kFootY},
                                 Table{{"enterKey", true}, {"clickSound", "slot_machine_jackpot_win_hit1.ogg"}});
  return MessageDialog({.head = "Special Offer",
                        .picture = {icon, image, Table{{"scripts", {"QuickWiggleLoop"}}}},
                        .text = {"TextLabel", text},
                        .foot = {Table{{button, watch}}, kLargeFoot},
                        .isSmall = true}, Table{
      {"alignment", Center},
      {"alignmentOffset", {0, 30}},
      {"introScriptName", "DropDialog_Delayed"},
      {"dialogExitScriptName", "RaiseDialog"},
  });
}

}  // namespace

TEMPLATE(RewardedVideoPowerupWheelDialog) {
  return Offer("Watch a video to spin again!", "ViewPowerupWheelVideoButton", "WheelIcon", "IconPowerupWheel.png");
}

TEMPLATE(RewardedVideoContinueDialog) {
  return Offer("Watch video to earn a free continue!", "ContinueButton", "ContinueToken", "Prize_ContinueToken.png");
}

// The daily spin. The prize is drawn and booked when the wheel begins to turn, which then stops there.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/SignIn.h"
#include "App/Scripts/AppDialogs/Shop/Goods.h"
#include "App/Scripts/Look/Treasure.h"
#include "App/Scripts/MapScreen/Winnings.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Shop/Wheel.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

// Runs the dialog of the prize wheel from its opening to its close. A tap starts a script tagged
// `Spin`, which draws the slot, turns the wheel, brings it to rest and reveals the prize. That tag
// is the state the handlers share: while it runs, the tick leaves buttons and labels alone and
// taps do nothing. `prizeSlot` carries the drawn slot to the stopping script and to the X button.
// A prize waits to be shown until `MarkShown`, so one whose spin was cut short is revealed at the
// next opening.
MODULE(AppDialogs)

SCRIPT(ShowPowerupWon, Actor dialog, Actor, Value powerupImage, Value powerupText) {
  const Actor prize = dialog["PowerupWon"];
  prize["PowerupImage"].image = powerupImage;
  prize["PowerupText"].text = powerupText;
  // Set here because `ShowState` changes nothing while the script that reveals the prize still
  // runs.
  dialog["WheelCover"].visible = true;
  PlaySound("slot_machine_spin_04_short.ogg");
  ScaleIn(prize, Point{0, 0}, 100);
  ScriptDelay(1200, "DialogTimers");
  PlaySound("pop_sparkle_01.ogg");
  FireParticle(prize, "ConfettiPowerupWheel", Center, dialog["hgeParticles"]);
  Pop(prize, PopTo({1.2, 1.2}, 100, 50));
  PlaySound("air_cannon_pressure_release_02.ogg");
  prize["PowerupImage"].AddScript("DialogButtonGroove");
}

namespace {

constexpr const char* kSpin = "Spin";
constexpr const char* kPrize = "WheelPrize";  // until it was named
constexpr double kTimeAtFullSpeed = 2000;
constexpr Point kWheelOffset = {0, 18};

bool IsSpinning(const Actor& dialog) { return dialog.HasTaggedScript(kSpin); }

// With each tick, since the sign-in, a video and midnight all bring a spin.
void ShowState(Actor dialog) {
  // The spin is booked when the wheel starts, so without this the cover and the texts for a used
  // spin could lie over a wheel that still turns.
  if (IsSpinning(dialog)) return;
  // A prize on show comes first: it needs the button as "Okay" even when no spin is left. Once it
  // is tapped away, a signed-in player without a spin gets the cover, the hint and the countdown
  // instead.
  const bool showsPrize = dialog["PowerupWon"].visible, isUsed = IsSignedIn() && !CanSpinWheel() && !showsPrize;
  dialog["StopButton"].visible = showsPrize || CanSpinWheel();
  dialog["StopButton"].text = STRINGS(showsPrize ? "Okay" : "Start!");
  dialog["WheelCover"].visible = showsPrize || isUsed;
  dialog["WheelText"].visible = dialog["timeToSpinText"].visible = isUsed;
  if (!isUsed) return;
  dialog["WheelText"].text = STRINGS(CanEarnSpinByVideo() ? "Wheel.TapForVideo" : "Come back later for another spin!");
  dialog["timeToSpinText"].text = Format(STRINGS("Wheel.TimeToNext"), {LongCountdown(TimeToNextSpin())});
}

std::string DescribePrize(const Goods& prize) { return AmountText(prize) + " " + NameOf(prize.thing); }

// Its picture stays until he has had enough of it, and a second one flies.
void SendPrizeHome(const Actor& dialog, const Goods& prize) {
  const Actor copy = dialog["PowerupWon"]["FlyingImage"];
  copy.image = PrizeImageOf(prize.thing);
  copy.visible = true;
  SendHome(copy, prize);
}

// The bar tells of the gold no sooner than the wheel.
void Reveal(const Actor& dialog, int slot) {
  const Goods& prize = WheelPrizes()[slot];
  // Held until this function returns, after the prize has been sent home. A screen without a top
  // bar has no counter to hold.
  std::optional<HeldCounter> gold;
  if (dialog.screen().FindChild("TopBar")) gold.emplace(dialog, "TopBar", "GoldButton", GoldOnCounters());
  // Marked before the show, not after it: closing the dialog kills this script midway, and the
  // prize would then come up again at the next opening.
  MarkShown(kPrize, slot);
  Script_ShowPowerupWon(dialog, dialog["Wheel"], PrizeImageOf(prize.thing), DescribePrize(prize));
  SendPrizeHome(dialog, prize);
}

void Spin(Actor dialog) {
  const Actor wheel = dialog["Wheel"];
  const std::optional<int> slot = SpinWheel();
  if (!slot) return;
  // Must be set before the stop, which draws its number of steps until the wheel would end in this
  // slot.
  dialog["prizeSlot"] = *slot;
  dialog["StopButton"].visible = false;
  // The turning loops without end, so it gets a script and a tag of its own. The stop kills that
  // tag and slows down from the speed left in `wheelSpeed`.
  dialog.RunScript(MakeFunction([=] { FindScript("PowerupWheelBeginSpinning").Call({dialog, wheel}); }),
                   "SpinWheelAnimation");
  ScriptDelay(kTimeAtFullSpeed, "DialogTimers");
  // Called within this script, so the reveal waits until the wheel rests.
  FindScript("PowerupWheelBeginStopping").Call({dialog, wheel});
  Reveal(dialog, *slot);
}

// With the slot of a prize whose wheel was still turning when the game was closed.
void Open(Actor dialog, std::optional<int> wonBefore) {
  // Comes before `ShowState`, which then puts up "Okay" and the cover. `ShowState` in turn must
  // come before the script below, whose tag would make it return at once.
  dialog["PowerupWon"].visible = wonBefore.has_value();
  ShowState(dialog);
  if (!wonBefore) return;
  dialog["prizeSlot"] = *wonBefore;
  dialog.RunScript(MakeFunction([=] { Reveal(dialog, *wonBefore); }), kSpin);
}

// The wheel and the button under it do the same.
bool Tap(Actor dialog) {
  if (IsSpinning(dialog)) return true;
  // This tap only puts the prize away. The next tick shows what is left, and a new spin takes
  // another tap.
  if (dialog["PowerupWon"].visible) dialog["PowerupWon"].visible = false;
  else if (CanSpinWheel()) dialog.RunScript(MakeFunction(Spin), kSpin);
  else if (CanEarnSpinByVideo()) ShowDialog("RewardedVideoPowerupWheelDialog");
  return true;
}

// Who doesn't wait for the wheel is told at once.
void TellPrize(Actor dialog) {
  if (!IsSpinning(dialog) || dialog["PowerupWon"].visible) return;
  const int slot = dialog["prizeSlot"].Integer();
  TellOnSheet(DescribePrize(WheelPrizes()[slot]));
  // Otherwise the next opening would reveal the same prize again.
  MarkShown(kPrize, slot);
}

// Two scripts may be running: the spin, and the turning it started under another tag. Killing the
// first would leave the second and its looped sound, which the call ends.
void BreakOff(Actor dialog) {
  dialog.KillTaggedScripts(kSpin);
  FindScript("PowerupWheelCancelSpin").Call({dialog});
}

// `TellPrize` looks for the running spin, so it has to come before `BreakOff`, which kills it.
const DialogClass wheelDialog("PowerupWheelDialog", {
    .open = Open,
    .buttons = {{"StopButton", Tap}, {"WheelButton", Tap}, {"XButton", TellPrize}},
    .close = BreakOff,
});

Value LightText(double fontSize, Point offset, const Value& more) {
  return With(Placed("AppTitleDialogLabel", Center, offset, Table{
      {"font", FontOfSize("DialogTitleFont", fontSize)},
      {"fgColor", "Rillane_White"},
      {"highlightColor", "Rillane_DarkBrown"},
      {"highlightAlpha", 255},
      {"shadowColor", "Rillane_DarkBrown"},
      {"shadowAlpha", 255},
  }), more);
}

// One offset for the wheel, its bumpers and its cover keeps them on one middle, about which the
// motion turns the first two by the same angle.
Value OnWheel(const char* image, int zorder, const Value& more) {
  return With(PlacedImage(image, Center, kWheelOffset, Table{{"zorder", zorder}}), more);
}

// A slot is as large as the wheel and turned about its middle, with the prize at its top.
Value Wheel() {
  const Value wheel = OnWheel("Wheel.png", 1, Table{{"rotationAngle", Degrees(20)}});
  int slot = 0;
  for (const Goods& prize : WheelPrizes()) {
    // At 45 degrees each, eight slots fill the circle: index 0 lies at 22, index 2 at 112. The
    // angle is taken first because `++slot` below makes the names count from 1, so index 2 becomes
    // `PowerupSlot3`.
    const Angle angle = Degrees(22 + 45 * slot);
    wheel.Set(Format("PowerupSlot%d", {++slot}), Placed("Actor", Center, Point{}, Table{
        {"size", {272, 272}},
        {"rotationAngle", angle},
        {"Prize", GoodsPicture(44, MidTop, {0, 24}, Table{{"image", PrizeImageOf(prize.thing)}})},
        {"Amount", LightText(18, {0, -56}, Table{{"text", AmountText(prize)}})},
    }));
  }
  return wheel;
}

}  // namespace

TEMPLATE(PowerupWheelDialog) {
  // From back to front the zorder gives wheel, pin, bumpers, cover, particles, and at 6 the hint
  // and the prize. `WheelButton` has alpha 0 and only takes the taps on the wheel. `FlyingImage`
  // has the place and size of `PowerupImage`, so the copy sets out from the picture that stays.
  return TitledDialog({"The Daily Spin!", "titleText", "XButton"}, Table{
      {"introScriptName", "SlideUpDialog_TopBar"},
      {"dialogExitScriptName", "RaiseDownDialog_TopBar"},
      {"Tick", ShowState},
      {"hgeParticles", Table{{"zorder", 5}}},
      {"Wheel", Wheel()},
      {"WheelButton", Placed("AppButton", Center, kWheelOffset, Table{{"size", {250, 250}}, {"alpha", 0}})},
      {"WheelPin", PlacedImage("wheelPin.png", Center, {0, 90}, Table{{"alignTo", MidTop}, {"zorder", 2}})},
      {"WheelBumpers", OnWheel("WheelBumpers.png", 3, Table{{"rotationAngle", Degrees(20)}})},
      {"WheelCover", OnWheel("WheelCover.png", 4, Table{{"visible", false}})},
      {"WheelText", LightText(26, kWheelOffset, Wrapped(200, 150, Table{{"zorder", 6}}))},
      {"PowerupWon", Placed("Actor", Center, {0, 30}, Table{
          {"zorder", 6},
          {"visible", false},
          {"PowerupImage", GoodsPicture(110, Center, {0, 12})},
          {"FlyingImage", GoodsPicture(110, Center, {0, 12}, Table{{"visible", false}})},
          {"PowerupText", LightText(28, {0, -68}, Table{{"widthLimit", 200}})},
      })},
      {"timeToSpinText", Placed("AppDialogSmallLabel", Center, {0, 174}, Table{{"widthLimit", 280}})},
      {"StopButton", Placed("DialogButton", MidBottom, {0, -18}, Table{{"enterKey", true}})},
      {"facebookConnectButton", SignInButton(Table{{"alignmentOffset", {0, -14}}, {"GoldArea", GoldArea()}})},
  });
}

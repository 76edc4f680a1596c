// Sells the two rings. A tap on the ring of hints, once he has it, switches it off and on.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Shop/Buying.h"
#include "App/Scripts/AppDialogs/Shop/Goods.h"
#include "Host/Guide/Help.h"
#include "Host/Managers/Player/Rings.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Paths.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"

// Sells the two rings, with one button for each that carries its ring's name in "ring". ShowState
// works out the button's look from ownership and lock on spawning and on every Tick, so neither a
// purchase nor a switch has to refresh anything. Tap makes the matching choice: explain a locked
// ring, switch an owned one, or buy.
MODULE(AppDialogs)

namespace {

// Owning wins over the level: a ring already owned counts as unlocked even if its level is not
// open.
bool IsLocked(const std::string& ring) { return ThePlayer().Owned(ring) == 0 && !IsOpen({UnlockLevelOfRing(ring)}); }

void ShowState(Actor button) {
  const std::string ring = button["ring"].String();
  const bool isBought = ThePlayer().Owned(ring) > 0;
  button["CheckMark"].visible = isBought;
  // The condition is evaluated as a whole before the choice, so the mark is half faded, 128, only
  // for the ring of hints while hints are off.
  button["CheckMark"].alpha = ring != kHintRing || HasInstantHints() ? 255 : 128;
  button["Lock"].visible = IsLocked(ring);
  button["Price"].visible = !isBought && !IsLocked(ring);
  // A bought ring of life goes inactive, which is why Tap can switch the hints for an owned ring
  // without asking which one it is.
  button.active = !isBought || ring == kHintRing;
}

// The purchase uses the first product of the ring, the same one whose price RingButton shows, so
// each ring needs at least one product.
void Tap(Actor button) {
  const std::string ring = button["ring"].String();
  const char* const help = ring == kHintRing ? "rillaneVision" : "extraLife";
  if (IsLocked(ring)) ShowBubble("ringBubbles", help, button, UnlockLevelOfRing(ring));
  else if (ThePlayer().Owned(ring) > 0) SwitchInstantHints();
  else Buy(button.parent(), ProductsOf(ring)[0], {.once = Once{ring}, .staysOpen = true, .shownOn = button["Icon"]});
}

Value RingButton(const char* ring, double y) {
  return Placed("AppMenuBiggerButton", MidTop, {0, y}, Table{
      {"text", NameOf(ring)},
      {"ring", ring},
      {"font", FontOfSize("AppButtonFont", 24)},
      {"textWidthLimit", 140},
      {"OnPostSpawn", ShowState},
      {"Tick", ShowState},
      {"OnButtonClick", OwnClick(Tap)},
      {"Icon", GoodsPicture(48, MidLeft, {10, -2}, Table{{"image", ImageOf(ring)}})},
      {"CheckMark", PlacedImage("Check.png", MidRight, {-14, -2})},
      {"Lock", PlacedImage("FeatureLock.png", MidRight, {-14, -2}, Table{{"size", {28, 28}}})},
      {"Price", Placed("AppDialogLabel", MidRight, {-16, 11}, Table{
          {"text", PriceTextOf(ProductsOf(ring)[0])},
          {"fontSize", 18},
          {"GoldIcon", PlacedImage("Gold_1bar_small.png", MidBottom, {0, 4}, Table{{"alignTo", MidTop}})},
      })},
  });
}

Value Description(const char* ring, double y) {
  return Placed("AppDialogSmallLabel", MidTop, {0, y}, Wrapped(260, 70, Table{{"text", DescriptionOf(ring)}}));
}

}  // namespace

TEMPLATE(RingStoreDialog) {
  return TitledDialog("Ring Store", Table{
      {"rillaneVisionButton", RingButton(kHintRing, 78)},
      {"rillaneVisionText", Description(kHintRing, 156)},
      {"extraLifeButton", RingButton(kLifeRing, 240)},
      {"extraLifeText", Description(kLifeRing, 318)},
  });
}
